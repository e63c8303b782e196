-- The blacksmith: what can be upgraded on the right, the chosen item and what it would become on the left.
local UI = "UpgradeItemUI."

local function item(n, x)
  return box { "Item" .. n, top = { x, -48, 480, 198 },
    image { picture = "hud/sparkle", center = { 0, 18, 300, 300 }, over = true, Animator { set = "sparkle", realTime = true } },
    slot { "Icon", size = { 120, 120 }, center = { 0, 18, 120, 120 }, scale = 1.25, off = true,
      Animator { set = "forged", realTime = true } },
    text { "Level", sample = "Lv.120", bottom = { 0, 0, 240, 36 }, font = 36 } }
end
animations("forged", { first = "Rest", Rest = { seconds = 1, loop = true, keys = { { at = 0 } } },       -- the item after an upgrade
  on = { keys = { { at = 0 }, { at = 0.07, grown = 1.3, shift = { 0, 24 } }, { at = 0.2, grown = 0.94 }, { at = 0.3 } } } })
animations("sparkle", { first = "Rest", Rest = { seconds = 1, loop = true, keys = { { at = 0, fade = 0 } } },
  on = { keys = { { at = 0, grown = 0.5 }, { at = 0.25, grown = 1.1 }, { at = 0.5, grown = 1.25, fade = 0 } } } })
local function list(n, x) return scroll { "Options" .. n, top = { x, -270, 498, 474 }, options(498) } end
local function cost(n, icon, sample)
  return image { "CostBar" .. n, picture = "frame/well", size = { 0, 0 }, off = n > 0,
    image { "Icon", picture = "icon/" .. icon, left = { 15, 0, 54, 54 } },
      text { "Text", sample = sample, left = { 78, 0, -93, 48 }, font = 36 } }
end
local tabs = filters(UI .. "SetInvenItemTypeView", "bag", "bow", "armour")
tabs.topleft = { 36, -132, 306, 96 }

scene("Canvas", panel { "UpgradeItemPanel", off = true, click = { UI .. "SetUpgradeItemPanel", false },
  image { "PopupUpgradeItem", picture = "frame/popup", center = { -357, 0, 1176, 996 },
    image { picture = "frame/well", top = { -282, -252, 552, 510 } }, image { picture = "frame/well", top = { 282, -252, 552, 510 } },
    item(0, -282), item(1, 282),
    image { "Arrow", picture = "icon/arrow-right", top = { 0, -90, 102, 102 } },
    text { "Choose", key = "UpgradeUI/Choose", top = { 0, -48, 960, 198 }, font = 42, wrap = true, align = "center" },
    list(0, -282), list(1, 282),
    box { "Cost", bottom = { 0, 153, -72, 72 }, row = 12, cost(0, "gold", longest.amount), cost(1, "vyre", "12,500"),
      cost(2, "stone", "820") },
    button { "UpgradeItemBt", key = "UpgradeUI/Upgrade", bottom = { 0, 30, 600, 114 }, dye = "gold", press = UI .. "OnUpgradeButtonDown",
      release = UI .. "OnUpgradeButtonUp" } },
  image { "PopupInventory", picture = "frame/popup", center = { 591, 0, 708, 996 }, box(tabs),
    button { "Sort", sample = "Inventory/RarityOrder", topright = { -36, -123, 318, 102 }, dye = "slate", font = 36,
      click = UI .. "ChangeInventoryItemSorting" },
    image { picture = "frame/well", bottom = { 0, 36, -60, 732 } },
    scroll { "ScrollRect", bottom = { 0, 48, -84, 708 }, box { "Contents", grid = { 5, 6 } } }, close(UI .. "SetUpgradeItemPanel", false) },
  box { "Status", center = { 549, 414, 639, 84 }, row = 12, scale = 0.87, balance("StatusGold", "icon/gold", longest.amount, gold),
    balance("StatusVyre", "icon/vyre", "12,500", cyan) } })

texts("UpgradeUI", {
  Upgrade = "Upgrade",
  UpgradeOk = "One level stronger!",
  UpgradeFail = "First choose a piece of equipment.",
  UpgradeImppossible = "You can't upgrade this yet.",
  UpgradeMax = "It can't get any stronger.",
  UpgradePossibleTower = "First reach TARGET0.",
  Choose = "Choose a piece of equipment, and I'll make it stronger.",
})
texts("Inventory", {
  NotEnoughGold = "Not enough gold.",
  NotEnoughMaterial = "Not enough materials.",
})
