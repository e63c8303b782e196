-- The quest board, and the quests on the main screen.
local UI = "QuestUI."

local function reward(place)                               -- what a quest pays: a picture in a frame, a number for money
  place[1], place.picture = "ItemBox", "frame/slot-back"
  table.move({
    image { "GradeFrame", picture = "frame/slot-unique", center = { 0, 0, 132, 132 }, image { "Item", center = { 0, 0, 96, 96 } } },
    image { "SkillImg", topleft = { -6, 6, 57, 57 }, over = true },
    box { "NumberArea", bottom = { 0, -9, 132, 48 }, over = true, text { "Text", sample = "12.05 K", font = 36, edge = 5 } } }, 1, 3, #place + 1, place)
  return image(place)
end

local function quest(level)
  return image { "PopupQuest" .. level, picture = "frame/well", size = { 0, 690 },
    text { "Text_QuestLevel", top = { 0, -30, -96, 54 }, font = 48, color = gold },
    text { "ContentsTx", sample = "Defeat elite monsters of the Overgrown Garden (Transcendence) ( 0 / 20 )", top = { 0, -90, -60, 186 }, font = 36, wrap = true },
    reward { top = { 0, -276, 144, 144 } },
    button { "Button", bottom = { 0, 141, 360, 108 }, click = { UI .. "ClickButton", level } },
    button { "Refresh", key = "QuestUI/Refresh", bottom = { 0, 24, 360, 108 }, dye = "slate", click = { UI .. "TryRefreshQuest", level } },
    image { "Button_Close", picture = "frame/close", topright = { 0, 0, 102, 102 }, off = true, click = { UI .. "SetQuestPanel", false } } }
end
local function question(name, closes, ...)
  return panel { name, off = true, click = closes,
    image { "Popup", picture = "frame/popup", center = { 0, 0, 1020, 540 },
      text { "Text_Title", top = { 0, -48, -210, 60 }, font = 48, color = gold }, text { "Text_Info", top = { 0, -120, -120, 150 }, wrap = true },
      close(table.unpack(closes)), { ... } } }
end

scene("Canvas", {
  panel { "QuestPanel", off = true, click = { UI .. "SetQuestPanel", false },
    image { picture = "frame/panel", center = { 0, 0, 1740, 960 },
      text { key = "QuestUI/Title", top = { 0, -42, 600, 72 }, font = 60, color = gold }, close(UI .. "SetQuestPanel", false) },
    box { "List", center = { 0, 6, 1560, 690 }, row = 24, quest(0), quest(1), quest(2) },
    image { "OffEvilStoneMission", picture = "frame/tick-on", center = { -720, -402, 78, 78 }, click = UI .. "OffEvilStoneMissionBt" },
    text { key = "QuestUI/NoEvilStones", center = { -300, -402, 720, 60 }, align = "left", color = soft },
    question("CheckPanel", { UI .. "SetGiveUpQuestPanel", false },
      box { bottom = { 0, 54, -108, 114 }, row = 12,
        button { key = "QuestUI/Keep", size = { 0, 0 }, dye = "slate", click = { UI .. "SetGiveUpQuestPanel", false } },
        button { key = "QuestUI/GiveUpBt", size = { 0, 0 }, dye = "red", click = UI .. "ClickGiveUpQuest" } }) },
  question("QuickQuestCheckPanel", { UI .. "CancelQuickQuestPopup" },
    button { "GiveUpAndGetQuestBt", key = "QuestUI/GiveUpBt", bottomleft = { 54, 54, 360, 114 }, dye = "red", click = UI .. "QuickOneQuestPopupAndClickFunction" },
    button { "MoveTowerBt", bottomright = { -54, 54, 528, 114 }, click = UI .. "QuickMoveTowerBt" },
    button { "RewardAndGetQuestBt", off = true, key = "QuestUI/GetRewarded", bottom = { 0, 54, 480, 114 }, click = UI .. "QuickOneQuestPopupAndClickFunction",
      reward { top = { 0, 156, 144, 144 }, over = true } }) })

animations("quick-quest", { first = "Rest", Rest = { seconds = 1, loop = true, keys = { { at = 0 } } },
  on = { keys = { { at = 0, grown = 1 }, { at = 0.08, grown = 1.06 }, { at = 0.25, grown = 1 } } } })
local function row(level)
  return image { "Info" .. level, picture = "frame/shade", size = { 480, 99 }, off = true, click = { UI .. "ClickQuickQuestBt", level },
    Animator { set = "quick-quest", realTime = true },
    image { "Image", left = { 6, 0, 66, 66 } }, dot(),
    text { "Text", left = { 81, 0, -87, 99 }, font = 27, edge = 4, wrap = true, align = "left" } }
end
scene("Canvas/NormalPanel", {
  box { "QuickQuestPanel", topleft = { 18, -258, 480, 309 }, column = 6, MakesWay {}, row(0), row(1), row(2) } })

texts("QuestUI", {
  { "Title", en = "Quests", ko = "퀘스트", ja = "クエスト", ru = "Задания", zh = "任务", es = "Misiones", fr = "Quêtes", vi = "Nhiệm vụ" },
  { "BeginnerMission", en = "Beginner", ko = "초급", ja = "初級", ru = "Лёгкое", zh = "初级", es = "Fácil", fr = "Débutant", vi = "Sơ cấp" },
  { "IntermediateMission", en = "Intermediate", ko = "중급", ja = "中級", ru = "Среднее", zh = "中级", es = "Media", fr = "Intermédiaire", vi = "Trung cấp" },
  { "AdvancedMission", en = "Advanced", ko = "고급", ja = "上級", ru = "Сложное", zh = "高级", es = "Difícil", fr = "Avancé", vi = "Cao cấp" },
  { "killedMonster", en = "TARGET0: defeat monsters", ko = "TARGET0: 몬스터 처치", ja = "TARGET0：魔物を倒す", ru = "TARGET0: убить монстров", zh = "TARGET0：击败怪物", es = "TARGET0: vence monstruos", fr = "TARGET0 : vaincre des monstres", vi = "TARGET0: hạ quái vật" },
  { "killedSpMonster", en = "TARGET0: defeat special monsters", ko = "TARGET0: 특수 몬스터 처치", ja = "TARGET0：特殊な魔物を倒す", ru = "TARGET0: убить особых монстров", zh = "TARGET0：击败特殊怪物", es = "TARGET0: vence monstruos especiales", fr = "TARGET0 : vaincre des monstres spéciaux", vi = "TARGET0: hạ quái đặc biệt" },
  { "gettedEvilStone", en = "TARGET0: collect evil stones", ko = "TARGET0: 악의 돌 모으기", ja = "TARGET0：邪石を集める", ru = "TARGET0: собрать злые камни", zh = "TARGET0：收集邪石", es = "TARGET0: reúne piedras malignas", fr = "TARGET0 : réunir des pierres maléfiques", vi = "TARGET0: thu thập tà thạch" },
  { "killedMiddleBoss", en = "TARGET0: defeat gatekeepers", ko = "TARGET0: 문지기 처치", ja = "TARGET0：門番を倒す", ru = "TARGET0: победить стражей", zh = "TARGET0：击败守门人", es = "TARGET0: vence guardianes", fr = "TARGET0 : vaincre des gardiens", vi = "TARGET0: hạ lính gác" },
  { "killedBoss", en = "TARGET0: defeat its master", ko = "TARGET0: 주인 처치", ja = "TARGET0：主を倒す", ru = "TARGET0: победить хозяина", zh = "TARGET0：击败塔主", es = "TARGET0: vence a su amo", fr = "TARGET0 : vaincre son maître", vi = "TARGET0: hạ chúa tể" },
  { "killedEliteMonster", en = "TARGET0: defeat elite monsters", ko = "TARGET0: 정예 몬스터 처치", ja = "TARGET0：精鋭を倒す", ru = "TARGET0: убить элиту", zh = "TARGET0：击败精英", es = "TARGET0: vence élites", fr = "TARGET0 : vaincre des élites", vi = "TARGET0: hạ quái tinh anh" },
  { "Accept", en = "Accept", ko = "수락", ja = "受ける", ru = "Принять", zh = "接受", es = "Aceptar", fr = "Accepter", vi = "Nhận" },
  { "Proceeding", en = "Under way", ko = "진행 중", ja = "進行中", ru = "Идёт", zh = "进行中", es = "En curso", fr = "En cours", vi = "Đang làm" },
  { "GetRewarded", en = "Claim", ko = "보상 받기", ja = "受け取る", ru = "Награда", zh = "领取", es = "Reclamar", fr = "Récolter", vi = "Nhận thưởng" },
  { "Refresh", en = "Another one", ko = "새로 고침", ja = "別の依頼", ru = "Другое", zh = "换一个", es = "Otra", fr = "Une autre", vi = "Đổi khác" },
  { "GiveUpBt", en = "Give up", ko = "포기", ja = "あきらめる", ru = "Отказаться", zh = "放弃", es = "Abandonar", fr = "Abandonner", vi = "Bỏ" },
  { "Keep", en = "Keep it", ko = "계속", ja = "続ける", ru = "Оставить", zh = "保留", es = "Seguir", fr = "Garder", vi = "Giữ" },
  { "QuestGiveUp", en = "Give up: TARGET0", ko = "포기: TARGET0", ja = "あきらめる：TARGET0", ru = "Отказ: TARGET0", zh = "放弃：TARGET0", es = "Abandonar: TARGET0", fr = "Abandonner : TARGET0", vi = "Bỏ: TARGET0" },
  { "QuestGiveUpQuestion", en = "Its progress will be lost.", ko = "진행 상황이 사라집니다.", ja = "進み具合は失われます。", ru = "Прогресс будет потерян.", zh = "进度将会丢失。", es = "Se perderá el progreso.", fr = "La progression sera perdue.", vi = "Tiến độ sẽ mất." },
  { "QuestComplete", en = "Quest complete", ko = "퀘스트 완료", ja = "クエスト達成", ru = "Задание выполнено", zh = "任务完成", es = "Misión cumplida", fr = "Quête accomplie", vi = "Hoàn thành nhiệm vụ" },
  { "QuestCompleteQuestion", en = "Claim the reward now?", ko = "지금 보상을 받을까요?", ja = "報酬を受け取りますか？", ru = "Получить награду?", zh = "现在领取奖励？", es = "¿Reclamar la recompensa?", fr = "Prendre la récompense ?", vi = "Nhận thưởng ngay?" },
  { "QuestImpossible", en = "Not here", ko = "여기가 아닙니다", ja = "ここではありません", ru = "Не здесь", zh = "不在此处", es = "Aquí no", fr = "Pas ici", vi = "Không phải ở đây" },
  { "QuestImpossibleQuestion", en = "This quest counts in TARGET0.", ko = "이 퀘스트는 TARGET0에서 진행됩니다.", ja = "このクエストはTARGET0で進みます。", ru = "Это задание: TARGET0.", zh = "此任务在TARGET0进行。", es = "Esta misión cuenta en TARGET0.", fr = "Cette quête compte dans TARGET0.", vi = "Nhiệm vụ này tính ở TARGET0." },
  { "MoveToTower", en = "Go to TARGET0", ko = "TARGET0(으)로 이동", ja = "TARGET0へ行く", ru = "Идти: TARGET0", zh = "前往TARGET0", es = "Ir a TARGET0", fr = "Aller : TARGET0", vi = "Đến TARGET0" },
  { "NoEvilStones", en = "No quests for evil stones", ko = "악의 돌 퀘스트 제외", ja = "邪石の依頼を出さない", ru = "Без заданий на злые камни", zh = "不要邪石任务", es = "Sin misiones de piedras", fr = "Pas de quêtes de pierres", vi = "Không nhận nhiệm vụ tà thạch" },
  { "GetMission", en = "Quest accepted", ko = "퀘스트를 수락했습니다", ja = "クエストを受けました", ru = "Задание принято", zh = "已接受任务", es = "Misión aceptada", fr = "Quête acceptée", vi = "Đã nhận nhiệm vụ" },
  { "RewardOk", en = "Reward received", ko = "보상을 받았습니다", ja = "報酬を受け取りました", ru = "Награда получена", zh = "已领取奖励", es = "Recompensa recibida", fr = "Récompense reçue", vi = "Đã nhận thưởng" },
  { "GiveUp", en = "Quest given up", ko = "퀘스트를 포기했습니다", ja = "クエストをあきらめました", ru = "Вы отказались от задания", zh = "已放弃任务", es = "Misión abandonada", fr = "Quête abandonnée", vi = "Đã bỏ nhiệm vụ" },
})
