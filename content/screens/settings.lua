-- The settings tab: rows of four kinds, and the small popups beside it.
local UI = "SettingUI."

local function row(name, ...)
  return image { name, picture = "frame/well", size = { 0, 132 }, text { key = "Settings/" .. name, left = { 24, 0, 216, 96 }, wrap = true }, ... }
end
local function level(name, key, least, most, sound)
  return row(name,
    sound and image { "IconOn", picture = "icon/lyre", left = { 243, 0, 57, 57 } },
    sound and image { "IconOff", picture = "icon/lock", left = { 243, 0, 57, 57 }, off = true },
    slider { "Slider", picture = "frame/slider-track", bar = "frame/slider-fill", knob = "frame/slider-knob", right = { -90, 0, 450, 36 }, value = least,
      least = least, most = most, change = { UI .. "ChangeLevel", key }, text { "NowTx", sample = "" .. most, right = { 72, 0, 60, 48 }, over = true } })
end
local function tick(name, operation, constant)
  return box { size = { 0, 0 }, image { name, picture = "frame/tick-off", top = { 0, -6, 72, 72 }, click = { UI .. operation, constant } },
    text { key = "Settings/" .. name, bottom = { 0, 6, 0, 36 }, font = 30, color = soft } }
end
local function ticks(name, ...) return row(name, box { "Ticks", right = { -12, 0, 624, 120 }, row = 0, ... }) end
local function switch(name, key, x)                  -- exactly one of the two is shown
  return button { name .. "On", key = "Settings/On", right = { x, 0, 150, 114 }, click = { UI .. "Flip", key } },
    button { name .. "Off", key = "Settings/Off", right = { x, 0, 150, 114 }, click = { UI .. "Flip", key }, dye = "slate", off = true }
end
local function action(key, operation, dye) return button { key = "Settings/" .. key, size = { 0, 0 }, dye = dye or "slate", click = operation } end

local filter = { button { key = "Settings/Filter", right = { -180, 0, 240, 114 }, dye = "slate", click = UI .. "ClickSmartDropRatingPanel" }, switch("Switch", "SmartDrop", -18) }
local shake = { switch("ShakeSwitch", "Shake", -180) }
shake[3], shake[4] = switch("VibrationSwitch", "Vibration", -18)
scene("Canvas/OptionPanel", box { "SettingPanel", center = { 0, 0, 1884, 1044 }, off = true,
  scroll { "Panel", top = { 0, -168, 1788, 714 }, box { "List", grid = { 2, 12 },
    level("FxOption", "FxLv", 0, 10, true), level("BgmOption", "BgmLv", 0, 10, true),
    level("LightOption", "LightLv", 0, 10), level("CameraSizeOption", "CameraSizeLv", 1, 3),
    row("SmartDropOption", table.unpack(filter)), row("ShakeAndVibrationOption", table.unpack(shake)),
    ticks("ItemDropNotifyOption", tick("SpecialBt", "Flip", "ItemUniqueNotify"), tick("EquipmentBt", "Flip", "ItemEquipmentNotify"),
      tick("EtcBt", "Flip", "ItemEtcNotify"), tick("MagicBt", "Flip", "SkillPointNotify")),
    ticks("FixedJoystickOption", tick("HalfFixed", "ChangeJoystick", 0), tick("Fixed", "ChangeJoystick", 1), tick("Floating", "ChangeJoystick", 2),
      tick("ViewArrow", "Flip", "ViewArrow")),
    ticks("ResolutionOption", tick("480p", "ChangeResolution", 2), tick("720p", "ChangeResolution", 0), tick("1080p", "ChangeResolution", 1)),
    ticks("KeysOption", tick("Arrows", "ChangeMovementKeys", 0), tick("WASD", "ChangeMovementKeys", 1)) } },
  box { "Buttons", bottom = { 0, 36, 1788, 114 }, row = 12, button { "AccountBt", key = "CloudTable/Account", size = { 0, 0 }, dye = "slate", off = true, click = { "CloudUI.SetCloudPanelOn", true } },
    action("Controls", { "ControllerSettingUI.SetControllerSettingPanel", true }), action("Language", "LocalizationManager.SetLocalizationPanel"), action("SoftLight", UI .. "LightErrorForceFixedPopup"),
    action("Contact", UI .. "ClickContectButton"), action("Help", UI .. "ClickLinkHomepageQnA"), action("Exit", UI .. "ClickExitGame", "red") } })

local function ask(name, operation, ...)             -- a sentence over a line of ticks or buttons
  scene("Canvas2/OptionPanel", popup { name, box = { 900, 420 }, closes = operation,
    text { key = "Settings/" .. name, top = { 0, -48, -240, 132 }, font = 39, wrap = true }, box { "Ticks", bottom = { 0, 60, -96, 132 }, row = 0, ... } })
end
ask("SmartDropRatingPanel", UI .. "ClickSmartDropRatingPanel", tick("NormalBt", "Flip", "SmartDropNormal"), tick("RareBt", "Flip", "SmartDropRare"),
  tick("UniqueBt", "Flip", "SmartDropUnique"), tick("LegendBt", "Flip", "SmartDropLegend"))
ask("LightErrerForceFixedPanel", UI .. "LightErrorForceFixedPopup", tick("FixBt", "Flip", "LightErrerForceFixed"))
ask("ContectPanel", UI .. "ClickContectButton")
ask("ResetJoystickPosPopup", { UI .. "ResetFixedJoystickPosPopup", false }, action("Ok", UI .. "ResetFixedJoystickPosOkButton"))

texts("Settings", {
  { "FxOption", en = "Sounds", ko = "효과음", ja = "効果音", ru = "Звуки" },
  { "BgmOption", en = "Music", ko = "배경음악", ja = "音楽", ru = "Музыка" },
  { "LightOption", en = "Light", ko = "밝기", ja = "明るさ", ru = "Яркость" },
  { "CameraSizeOption", en = "View size", ko = "시야", ja = "視野", ru = "Обзор" },
  { "FixedJoystickOption", en = "Joystick", ko = "조이스틱", ja = "スティック", ru = "Джойстик" },
  { "SmartDropOption", en = "Pick up by itself", ko = "자동 줍기", ja = "自動で拾う", ru = "Подбирать самому" },
  { "ShakeAndVibrationOption", en = "Shake and vibration", ko = "흔들림과 진동", ja = "揺れと振動", ru = "Тряска и вибрация" },
  { "ItemDropNotifyOption", en = "Notices", ko = "알림", ja = "お知らせ", ru = "Уведомления" },
  { "KeysOption", en = "Walk with", ko = "이동 키", ja = "移動キー", ru = "Ходить" }, { "Arrows", en = "Arrows", ko = "방향키", ja = "矢印", ru = "Стрелки" }, { "WASD", en = "WASD" },
  { "ResolutionOption", en = "Picture", ko = "해상도", ja = "画質", ru = "Экран" },
  { "HalfFixed", en = "Half fixed", ko = "반고정", ja = "半固定", ru = "Мягко" },
  { "Fixed", en = "Fixed", ko = "고정", ja = "固定", ru = "Жёстко" },
  { "Floating", en = "Floating", ko = "유동", ja = "移動", ru = "Везде" },
  { "ViewArrow", en = "Aim arrow", ko = "조준선", ja = "照準", ru = "Прицел" },
  { "SpecialBt", en = "Unique", ko = "고유", ja = "ユニーク", ru = "Редкие" },
  { "EquipmentBt", en = "Gear", ko = "장비", ja = "装備", ru = "Оружие" },
  { "EtcBt", en = "Other", ko = "기타", ja = "その他", ru = "Прочее" },
  { "MagicBt", en = "Skills", ko = "스킬", ja = "スキル", ru = "Навыки" },
  { "480p", en = "480p" }, { "720p", en = "720p" }, { "1080p", en = "1080p" },
  { "On", en = "On", ko = "켜짐", ja = "オン", ru = "Вкл" }, { "Off", en = "Off", ko = "꺼짐", ja = "オフ", ru = "Выкл" },
  { "Filter", en = "What", ko = "필터", ja = "選ぶ", ru = "Фильтр" },
  { "SoftLight", en = "Light trouble", ko = "화면 문제", ja = "画面の問題", ru = "Сбои света" },
  { "Contact", en = "Contact", ko = "문의", ja = "連絡", ru = "Связь" },
  { "Help", en = "Help", ko = "도움말", ja = "ヘルプ", ru = "Помощь" },
  { "Exit", en = "Quit", ko = "종료", ja = "終了", ru = "Выход" }, { "Ok", en = "Ok", ko = "확인", ja = "はい", ru = "Да" },
  { "NormalBt", en = "Normal", ko = "일반", ja = "普通", ru = "Обычные" }, { "RareBt", en = "Rare", ko = "희귀", ja = "レア", ru = "Редкие" },
  { "UniqueBt", en = "Unique", ko = "고유", ja = "ユニーク", ru = "Особые" }, { "LegendBt", en = "Legend", ko = "전설", ja = "伝説", ru = "Легенды" },
  { "FixBt", en = "Soft light", ko = "약한 조명", ja = "柔らかい光", ru = "Мягче" },
  { "SmartDropRatingPanel", en = "Which items shall be picked up?",
    ko = "어떤 아이템을 주울까요?", ja = "どのアイテムを拾いますか？", ru = "Какие предметы подбирать?" },
  { "LightErrerForceFixedPanel", en = "Does the picture flicker? Try the soft light.", ko = "화면이 깜박이면 약한 조명을 켜 보세요." },
  { "ContectPanel", en = "Write to us: support@example.org", ko = "문의: support@example.org" },
  { "ResetJoystickPosPopup", en = "The joystick goes back to its first place and stays there.", ko = "조이스틱이 처음 자리로 돌아가 고정됩니다." } })
