-- The controls: where the touch buttons stand, or which keys do what.
local UI, KEYS = "ControllerSettingUI.", "KeyChanger."
local switches = { "Switches", picture = "frame/popup", topleft = { 36, -24, 612, 1032 }, text { key = "Settings/Controls", top = { 0, -42, -150, 60 }, font = 48, color = gold } }
for n, name in ipairs { "AttackWithOptionFunction", "GetItemRightView", "SetSmallButtons", "ChangeQuickEquipment", "ChangeExpValueTopView", "ChangeQuickRetryBottom", "ChangeNowInvenSlotNumView" } do
  switches[#switches + 1] = image { name, picture = "frame/tick-off", topleft = { 36, -12 - 108 * n, 90, 90 }, click = { UI .. "Flip", name } }
  switches[#switches + 1] = text { key = "Settings/" .. name, topleft = { 144, -12 - 108 * n, 432, 90 }, font = 33, wrap = true, align = "left" }
end
switches[#switches + 1] = button { "Ok", key = "Settings/Ok", bottomleft = { 36, 36, 330, 114 }, click = UI .. "OkAndChangeNowButtonsPosition" }
switches[#switches + 1] = button { "Cancel", key = "Settings/Cancel", bottomright = { -36, 36, 198, 114 }, dye = "slate", font = 33, click = { UI .. "SetControllerSettingPanel", false } }

-- ---- touch: copies of the buttons to be moved
local function copy(name, x, y, size, picture, ...) return image { name, picture = picture, bottomright = { x, y, size, size }, pivot = "center", ... } end
local function skill(n, x, y) return copy("WeaponSkillBt" .. n, x, y, 144, "hud/skill-disc", text { "Text", key = "Settings/KeySkill" .. n + 1, font = 33, edge = 5 }) end
local editor = box { "RightBottom", box { "Mob", copy("AttackBtReal", -174, 149, 216, "hud/act-attack"), image { "RightPlusOptionBts", picture = "hud/act-talk", bottomright = { -43, 404, 144, 144 } },
  box { "Buttons", skill(0, -355, 125), skill(1, -313, 302), skill(2, -133, 326),
    copy("UseItemBt0", -650, 105, 120, "hud/act-potion-health"), copy("UseItemBt1", -514, 105, 120, "hud/act-potion-mana"), copy("QuickShopBt", -784, 105, 114, "frame/square", image { picture = "icon/shop", center = { 0, 6, 66, 66 } }),
    copy("DashBt", -475, 270, 144, "hud/act-dash") } } }
local presets = { "Presets", topleft = { 684, -24, 780, 108 }, row = 12 }
for n = 0, 3 do presets[#presets + 1] = button { "Preset" .. n, sample = "Layout 1", size = { 0, 0 }, font = 33, dye = "slate", click = { UI .. "SetButtonPositionsPreset", n } } end
local arrows = { "MoveAllPosion", topleft = { 684, -150, 780, 108 }, row = 12 }
for n, sign in ipairs { "←", "→", "↑", "↓" } do
  arrows[#arrows + 1] = button { "" .. n, text = sign, size = { 0, 0 }, dye = "slate", press = { UI .. "ChangeAllButtonPositionDirec", n - 1 }, release = UI .. "StopAllButtonPositionDirec" }
end

-- ---- keys: a row for each action
local function row(name, key, click) return image { name, picture = "frame/well", size = { 0, 105 }, text { key = "Settings/" .. key, left = { 24, 0, 270, 90 }, font = 33, wrap = true, align = "left" },
  image { "Key", picture = "frame/button-slate", right = { -12, 0, 240, 90 }, click = click, text { "Tx", sample = "Space", font = 36, edge = 4, center = { 0, 3, -18, 54 } } } } end
local rows = { "Content", grid = { 2, 12 } }
for slot, key in ipairs { "KeyAttack", "KeySkill1", "KeySkill2", "KeySkill3", "KeyPotion1", "KeyPotion2", "KeyTalk", "KeyPortal", "KeyPickUp", "KeyEquipment", "KeyDash", "KeyShop" } do
  rows[#rows + 1] = row("" .. slot, key, { KEYS .. "ChangeTargetKeyOn", slot })
end
rows[#rows + 1] = row("MovementScheme", "KeysOption", UI .. "OnMovementSchemeButtonClick")
local keys = image { "KeySettingPopup", picture = "frame/popup", topleft = { 672, -24, 1212, 1032 }, off = true, text { key = "Settings/KeySetting", top = { 0, -42, -150, 60 }, font = 48, color = gold },
  scroll { "ScrollRect", top = { 0, -120, -84, 738 }, box(rows) }, button { "Reset", key = "Settings/KeyReset", bottom = { 0, 36, 480, 114 }, dye = "slate", click = KEYS .. "ResetAllShortKeyToBasic" } }

scene("Canvas2", panel { "ControllerSettingPanel", off = true, box(presets), box(arrows), editor, image(switches), keys })

texts("Settings", {
  { "Controls", en = "Controls", ko = "조작 설정", ja = "操作", ru = "Управление" }, { "Cancel", en = "Cancel", ko = "취소", ja = "戻る", ru = "Отмена" },
  { "AttackWithOptionFunction", en = "One button to shoot, talk, pick up and use portals", ko = "공격 버튼으로 대화, 줍기, 포탈 사용", ja = "攻撃ボタンで会話・拾う・ポータルも", ru = "Одна кнопка: стрелять, говорить, брать, входить" },
  { "GetItemRightView", en = "Found items on the right", ko = "획득 아이템을 오른쪽에 표시", ja = "拾った物を右側に表示", ru = "Находки справа" },
  { "SetSmallButtons", en = "Small buttons", ko = "작은 버튼", ja = "小さいボタン", ru = "Мелкие кнопки" },
  { "ChangeQuickEquipment", en = "A button for the next set of equipment", ko = "장비 세트 변경 버튼", ja = "装備セットの切替ボタン", ru = "Кнопка смены набора" },
  { "ChangeExpValueTopView", en = "Experience beside its bar", ko = "경험치를 위쪽에 표시", ja = "経験値を上に表示", ru = "Опыт рядом с полосой" },
  { "ChangeQuickRetryBottom", en = "Quick retry at the bottom", ko = "빠른 재도전을 아래에 표시", ja = "再挑戦を下に表示", ru = "Быстрый повтор внизу" },
  { "ChangeNowInvenSlotNumView", en = "Show how full the bag is", ko = "가방 칸 수 표시", ja = "バッグの空きを表示", ru = "Показывать место в сумке" },
  { "Preset", en = "Layout", ko = "배치", ja = "配置", ru = "Вид" },
  { "KeySetting", en = "Keys", ko = "키 설정", ja = "キー設定", ru = "Клавиши" }, { "KeyReset", en = "As at first", ko = "초기화", ja = "初期設定", ru = "Сбросить" },
  { "AlreadyKeyError", en = "Another action has this key.", ko = "이미 사용 중인 키입니다.", ja = "そのキーは使われています。", ru = "Эта клавиша занята." },
  { "KeyAttack", en = "Shoot", ko = "공격", ja = "攻撃", ru = "Выстрел" }, { "KeySkill1", en = "Skill 1", ko = "스킬 1", ja = "スキル1", ru = "Навык 1" }, { "KeySkill2", en = "Skill 2", ko = "스킬 2", ja = "スキル2", ru = "Навык 2" },
  { "KeySkill3", en = "Skill 3", ko = "스킬 3", ja = "スキル3", ru = "Навык 3" }, { "KeyPotion1", en = "Potion 1", ko = "물약 1", ja = "薬1", ru = "Зелье 1" }, { "KeyPotion2", en = "Potion 2", ko = "물약 2", ja = "薬2", ru = "Зелье 2" },
  { "KeyTalk", en = "Talk", ko = "대화", ja = "会話", ru = "Говорить" }, { "KeyPortal", en = "Portal", ko = "포탈", ja = "ポータル", ru = "Портал" }, { "KeyPickUp", en = "Pick up", ko = "줍기", ja = "拾う", ru = "Подобрать" },
  { "KeyEquipment", en = "Next set", ko = "장비 변경", ja = "装備切替", ru = "Набор" }, { "KeyDash", en = "Dash", ko = "대시", ja = "ダッシュ", ru = "Рывок" }, { "KeyShop", en = "Fairy's shop", ko = "빠른 상점", ja = "妖精の店", ru = "Лавка феи" } })
