-- The pause menu: its frame, and a tab for each screen that there is.
scene("Canvas", panel { "OptionPanel", off = true,
  image { picture = "frame/panel", center = { 0, 0, 1884, 1044 } },
  box { "TopBar", center = { 0, 0, 1884, 1044 },
    box { "Status_All", topright = { -114, -54, 750, 84 }, row = 12, scale = 0.93,
      -- to the store's pets
      icon { "MovePet", icon = "pet/little-angel", size = { 84, 84 }, off = true, click = "InAppShopUI.ClickMovePetBt" },
      balance("StatusGold", "icon/gold", longest.amount, gold, "InAppShopUI.ClickGoldPlusBt"),
      balance("StatusVyre", "icon/vyre", longest.vyre, cyan, "InAppShopUI.ClickVyrePlusBt") },
    close("MainCenterUI.SetOptionPanelOn", false) } })

local function tab(name, n, picture, notify)
  return image { name, picture = "frame/tab-off", size = { 150, 0 }, hug = 12, click = { "MainCenterUI.SetTab", n },
    image { picture = picture, top = { 0, -21, 54, 54 } },
    text { "TabFocus", key = "MenuTitle/" .. name, bottom = { 0, 3, -24, 36 }, font = 30, color = 0xeae6ff }, notify and dot(),
    -- code moves it to the chosen tab
    n == 4 and box { "TabFocusLine", image { picture = "frame/plain", top = { 0, -6, -78, 6 }, color = gold } } }
end
scene("Canvas2", box { "OptionPanel", off = true,
  box { "TabMenu", center = { -888, 411, 1107, 114 }, pivot = "left", row = 6,
    tab("InfoTab", 0, "icon/scroll"), tab("SkillTab", 1, "icon/star", true), tab("InvenTab", 2, "icon/bag", true),
    tab("ShopTab", 3, "icon/shop"), tab("SettingTab", 4, "icon/gear"), tab("ArtifactTab", 5, "icon/necklace", true) } })

texts("MenuTitle", {
  InfoTab = "Hero",
  SkillTab = "Skills",
  InvenTab = "Bag",
  ShopTab = "Store",
  SettingTab = "Settings",
  ArtifactTab = "Artifacts",
})
texts("Inventory", {
  EquipPresetTitle = "Set",
  EmptySet = "Set {TARGET} is empty. Press again to take everything off.",
})
