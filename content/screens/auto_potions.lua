-- Potions that are drunk by themselves: from which health and mana on, and which buffs.
local UI = "AutoUsePotionUI."
local function mark(name, icon, y, operation)
  return slider { name, picture = "frame/slider-track", bar = "frame/slider-fill", knob = "frame/slider-knob", top = { 42, y, 720, 36 },
    least = 1, most = 1500, value = 700, change = UI .. operation,
    image { picture = "icon/" .. icon, left = { -105, 0, 78, 78 }, over = true },
    text { "Text_Value", sample = "<color=#FFA92D>15000</color> / 30000", top = { 0, 76, 480, 48 }, over = true } }
end
local function option(name, y)
  return box { name, top = { 0, y, 816, 96 }, click = UI .. "ChangeOption" .. name,
    image { "Tick", picture = "frame/tick-off", left = { 0, 0, 72, 72 } },
    text { key = "CashShop/" .. name, left = { 96, 0, 720, 84 }, wrap = true, align = "left" } }
end
scene("Canvas2/OptionPanel", popup { "AutoUsePotionPanel", box = { 960, 780 }, title = "CashShop/AutoUsePotionTilte",
  closes = { UI .. "SetAutoUsePotionPanelOn", false },
  mark("HpSlider", "potion-health", -204, "ChangeValueHp"), mark("MpSlider", "potion-mana", -342, "ChangeValueMp"),
  option("AutoUseActive", -420), option("AutoReUseBuffOk", -522), option("AutoStartUseBuffOk", -624) })

texts("CashShop", {
  AutoUseActive = "Drink when health or mana falls to its mark",
  AutoReUseBuffOk = "Keep potions of speed, experience, gold and fortune going",
  AutoStartUseBuffOk = "Drink them when the game begins",
  FailedAutoReUseBuff = "TARGET0 could not be drunk.",
})
