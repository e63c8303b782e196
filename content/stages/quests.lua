-- The quest board, and the quests on the main screen.
local UI = "QuestUI."

local function reward(place)                               -- what a quest pays: a picture in a frame, a number for money
  place[1], place.picture = "ItemBox", "frame/slot-back"
  table.move({
    image { "GradeFrame", picture = "frame/slot-unique", center = { 0, 0, 132, 132 }, image { "Item", center = { 0, 0, 96, 96 } } },
    image { "SkillImg", topleft = { -6, 6, 57, 57 }, over = true },
    box { "NumberArea", bottom = { 0, -9, 210, 48 }, over = true, text { "Text", sample = longest.amount, font = 36, edge = 5 } } }, 1, 3,
    #place + 1, place)
  return image(place)
end

local function quest(level)
  return image { "PopupQuest" .. level, picture = "frame/well", size = { 504, 690 },
    text { "Text_QuestLevel", sample = "{QuestUI/IntermediateMission}", top = { 0, -30, -96, 54 }, font = 48, color = gold },
    text { "ContentsTx", sample = "{quest}", top = { 0, -90, -60, 186 },
      font = 36, wrap = true, align = "center" },
    reward { top = { 0, -276, 144, 144 } },
    button { "Button", bottom = { 0, 141, 360, 108 }, click = { UI .. "ClickButton", level } },
    button { "Refresh", key = "QuestUI/Refresh", bottom = { 0, 24, 360, 108 }, dye = "slate", click = { UI .. "TryRefreshQuest", level } },
    image { "Button_Close", picture = "frame/close", topright = { 18, 18, 102, 102 }, over = true, off = true,
      click = { UI .. "SetQuestPanel", false } } }
end
local function question(name, closes, ...)
  return panel { name, off = true, click = closes,
    image { "Popup", picture = "frame/popup", center = { 0, 0, 1020, 540 },
      text { "Text_Title", sample = "{QuestUI/QuestGiveUp {QuestUI/IntermediateMission}}", top = { 0, -48, -210, 60 }, font = 48,
        color = gold },
      text { "Text_Info", sample = "{QuestUI/QuestImpossibleQuestion " .. longest.tower .. "}", top = { 0, -117, -120, 120 }, wrap = true,
        align = "center" },
      close(table.unpack(closes)), { ... } } }
end

scene("Canvas", {
  panel { "QuestPanel", off = true, click = { UI .. "SetQuestPanel", false },
    image { picture = "frame/panel", center = { 0, 0, 1740, 960 },
      text { key = "QuestUI/Title", top = { 0, -42, 600, 72 }, font = 60, color = gold }, close(UI .. "SetQuestPanel", false) },
    box { "List", center = { 0, 6, 1560, 690 }, row = 24, quest(0), quest(1), quest(2) },
    image { "OffEvilStoneMission", picture = "frame/tick-on", center = { -720, -402, 78, 78 }, click = UI .. "OffEvilStoneMissionBt" },
    text { key = "QuestUI/NoEvilStones", center = { -300, -402, 720, 78 }, align = "left", color = soft,
      click = UI .. "OffEvilStoneMissionBt", surface = true },
    question("CheckPanel", { UI .. "SetGiveUpQuestPanel", false },
      box { bottom = { 0, 54, -108, 114 }, row = 12,
        button { key = "QuestUI/Keep", size = { 0, 0 }, dye = "slate", click = { UI .. "SetGiveUpQuestPanel", false }, first = true },
        button { key = "QuestUI/GiveUpBt", size = { 0, 0 }, dye = "red", click = UI .. "ClickGiveUpQuest", keycap(caps.shoot) } }) },
  question("QuickQuestCheckPanel", { UI .. "CancelQuickQuestPopup" },
    button { "GiveUpAndGetQuestBt", key = "QuestUI/GiveUpBt", bottomleft = { 54, 54, 360, 114 }, dye = "red",
      click = UI .. "QuickOneQuestPopupAndClickFunction" },
    button { "MoveTowerBt", sample = "{QuestUI/MoveToTower " .. longest.tower .. "}", bottomright = { -54, 54, 528, 114 }, font = 33,
      wrap = true, click = UI .. "QuickMoveTowerBt", first = true },
    button { "RewardAndGetQuestBt", off = true, key = "QuestUI/GetRewarded", bottom = { 0, 54, 480, 114 },
      click = UI .. "QuickOneQuestPopupAndClickFunction",
      reward { top = { 0, 156, 144, 144 }, over = true } }) })

animations("quick-quest", { first = "Rest", Rest = { seconds = 1, loop = true, keys = { { at = 0 } } },
  on = { keys = { { at = 0, grown = 1 }, { at = 0.08, grown = 1.06 }, { at = 0.25, grown = 1 } } } })
local function row(level)
  return image { "Info" .. level, picture = "frame/shade", size = { 576, 108 }, off = true, click = { UI .. "ClickQuickQuestBt", level },
    Animator { set = "quick-quest", realTime = true },
    image { "Image", left = { 6, 0, 66, 66 } },
    text { "Text", sample = "{quest}", left = { 81, 0, -87, 108 }, font = 27, edge = 4, wrap = true, align = "left",
      image { "Notify", picture = "frame/chip", bottomleft = { 225, 3, 1, 39 }, hug = 27, off = true,      -- beside "( 400 / 400 )"
        text { key = "QuestUI/GetRewarded", center = { 0, 3, 0, 0 }, font = 25, edge = 4 } } } }
end
scene("Canvas/NormalPanel", {
  box { "QuickQuestPanel", topleft = { 18, -258, 576, 336 }, column = 6, MakesWay {}, row(0), row(1), row(2) } })
scene("Canvas/NormalPanel/TopBar/Status_All", {
  image { "QuickQuestCount", picture = "frame/square", size = { 84, 0 }, off = true, click = UI .. "ChangeQuickQuestViewCnt",
    image { picture = "icon/scroll", center = { -6, 6, 57, 57 } },
    text { "Text", sample = "3", bottomright = { -3, 3, 42, 45 }, font = 36, edge = 5 } } })

texts("QuestUI", {
  Title = "Quests",
  BeginnerMission = "Beginner",
  IntermediateMission = "Intermediate",
  AdvancedMission = "Advanced",
  killedMonster = "TARGET0: defeat monsters",
  killedSpMonster = "TARGET0: defeat special monsters",
  gettedEvilStone = "TARGET0: collect evil stones",
  killedMiddleBoss = "TARGET0: defeat gatekeepers",
  killedBoss = "TARGET0: defeat its master",
  killedEliteMonster = "TARGET0: defeat elite monsters",
  Accept = "Accept",
  Proceeding = "Under way",
  GetRewarded = "Claim",
  Refresh = "New quest",
  GiveUpBt = "Give up",
  Keep = "Keep it",
  QuestGiveUp = "Give up: TARGET0",
  QuestGiveUpQuestion = "Its progress will be lost.",
  QuestComplete = "Quest complete",
  QuestCompleteQuestion = "Claim the reward now?",
  QuestImpossible = "Not here",
  QuestImpossibleQuestion = "This quest only counts in TARGET0.",
  MoveToTower = "Go to TARGET0",
  NoEvilStones = "No quests for evil stones",
  GetMission = "Quest accepted!",
  RewardOk = "The reward is yours!",
  GiveUp = "Quest given up",
})
