-- The language panel: each language in its own words.
local buttons = { "Languages", top = { 0, -141, 990, 480 }, grid = { 3, 30 } }
for _, row in ipairs { { "en", "English" }, { "ko", "한국어" }, { "ja", "日本語" }, { "zh-CN", "简体中文" }, { "zh-TW", "繁體中文" },
  { "ru", "Русский" }, { "es", "Español" }, { "fr", "Français" }, { "vi", "Tiếng Việt" } } do
  buttons[#buttons + 1] = button { row[1], size = { 310, 132 }, dye = "slate", text = row[2],
    click = { "LocalizationManager.LoadLocale", row[1] } }
end
scene("Canvas2/OptionPanel", popup { "LocalizationPanel", box = { 1110, 690 }, title = "Settings/Language",
  closes = "LocalizationManager.SetLocalizationPanel", box(buttons) })

texts("Settings", {
  Language = "Language",
})
