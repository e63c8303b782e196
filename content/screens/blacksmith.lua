-- The blacksmith: what can be upgraded on the right, the chosen item and what it would become on the left.
local UI = "UpgradeItemUI."

local function item(n, x)
  return box { "Item" .. n, top = { x, -126, 480, 198 },
    image { picture = "hud/sparkle", center = { 0, 18, 300, 300 }, over = true, Animator { set = "sparkle", realTime = true } },
    slot { "Icon", size = { 120, 120 }, center = { 0, 18, 120, 120 }, scale = 1.25, off = true,
      Animator { set = "forged", realTime = true } },
    text { "Level", sample = "Lv." .. longest.level, bottom = { 0, 0, 240, 36 }, font = 36 } }
end
animations("forged", { first = "Rest", Rest = { seconds = 1, loop = true, keys = { { at = 0 } } },       -- the item after an upgrade
  on = { keys = { { at = 0 }, { at = 0.07, grown = 1.3, shift = { 0, 24 } }, { at = 0.2, grown = 0.94 }, { at = 0.3 } } } })
animations("sparkle", { first = "Rest", Rest = { seconds = 1, loop = true, keys = { { at = 0, fade = 0 } } },
  on = { keys = { { at = 0, grown = 0.5 }, { at = 0.25, grown = 1.1 }, { at = 0.5, grown = 1.25, fade = 0 } } } })
local function list(n, x) return scroll { "Options" .. n, top = { x, -348, 495, 435 }, options(27) } end
local function cost(n, icon, sample)
  return image { "CostBar" .. n, picture = "frame/well", size = { 0, 0 }, off = n > 0,
    image { "Icon", picture = "icon/" .. icon, left = { 15, 0, 54, 54 } },
    text { "Text", sample = sample, left = { 78, 0, -93, 48 }, font = 36 } }
end

scene("Canvas", panel { "UpgradeItemPanel", off = true, click = { UI .. "SetUpgradeItemPanel", false },
  image { "PopupUpgradeItem", picture = "frame/popup", center = { -369, 0, 1134, 1038 },
    image { picture = "town/blacksmith", topleft = { 30, 0, 120, 132 } },
    box { "Status", topright = { -36, -36, 672, 84 }, row = 12, balance("StatusGold", "icon/gold", longest.amount, gold),
      balance("StatusVyre", "icon/vyre", longest.vyre, cyan) },
    image { picture = "frame/well", top = { -271, -336, 531, 459 } }, image { picture = "frame/well", top = { 271, -336, 531, 459 } },
    item(0, -271), item(1, 271),
    image { "Arrow", picture = "icon/arrow-right", top = { 0, -168, 102, 102 } },
    text { "Choose", key = "UpgradeUI/Choose", top = { 0, -126, 960, 198 }, font = 42, wrap = true, align = "center" },
    list(0, -271), list(1, 271),
    box { "Cost", bottom = { 0, 162, -60, 72 }, row = 12, cost(0, "gold", longest.amount), cost(1, "vyre", "12,500"),
      cost(2, "stone", "820") },
    button { "UpgradeItemBt", key = "UpgradeUI/Upgrade", bottom = { 0, 36, 600, 117 }, dye = "gold", press = UI .. "OnUpgradeButtonDown",
      release = UI .. "OnUpgradeButtonUp" } },
  item_half { "PopupInventory", x = 573, wide = 726, tall = 759, grid = { 5, 6 },
    tabs = filters(UI .. "SetInvenItemTypeView", "bag", "bow", "armour"),
    button { "Sort", sample = "Inventory/RarityOrder", topright = { -120, -27, 360, 102 }, dye = "slate", font = 36,
      click = UI .. "ChangeInventoryItemSorting" },
    close(UI .. "SetUpgradeItemPanel", false) } })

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
