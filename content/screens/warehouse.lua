-- The warehouse: its tabs on the left, the bag on the right.
local UI = "StorageUI."
local tabs = { "TapMenu", row = 6 }
for n = 0, 9 do
  tabs[n + 2] = image { "S" .. n, picture = "frame/tab-off", size = { 0, 0 }, click = { UI .. "ClickChangeStorageNumber", n },
    text { "Text", text = n + 1 .. "", font = 42, edge = 4 } }
end
local function half(name, x, tabs, several, move, caption, cap, ...)
  return item_half { name, x = x, tabs = tabs,
    image { "Count", picture = "frame/well", topleft = { 36, -36, 270, 84 }, text { "Text", sample = "48 / 60", font = 36 } },
    button { "Several", key = "ShopUI/Several", bottomleft = { 36, 36, 258, 117 }, dye = "slate", font = 33, click = UI .. several,
      cap and keycap(cap) },
    button { "Move", key = "ShopUI/" .. caption, bottomright = { -36, 36, 306, 117 }, off = true, click = UI .. move,
      cap and keycap(cap) },
    image { "SelectNum", picture = "frame/level", bottomright = { 0, 117, 84, 84 }, over = true, off = true,
      text { "Text", sample = "300", font = 36, edge = 4 } }, ... }
end

scene("Canvas", panel { "StoragePanel", off = true, click = { UI .. "SetStoragePanel", false },
  half("PopupStorage", -471, tabs, "SetSelectedModeWithStorage", "ClickRetrieveItems", "StorageLoad", nil,
    text { key = "ShopUI/StorageTitle", topright = { -60, -48, 480, 60 }, font = 48, color = gold, align = "right" }),
  half("PopupInventory", 471, filters(UI .. "SetInvenItemTypeView", "bag", "bow", "armour", "potion-health", "stone"),
    "SetSelectedModeWithInventory", "ClickStoreItems", "StorageSave", caps.store,
    button { "Sort", sample = "Inventory/RarityOrder", topright = { -120, -27, 360, 102 }, dye = "slate", font = 36,
      click = UI .. "ChangeInventoryItemSorting" },
    button { "SelectAll", key = "ShopUI/Ticked", bottomleft = { 303, 36, 144, 117 }, dye = "slate", font = 30, off = true,
      click = UI .. "ClickSelectAll", keycap(caps.all_to_store) },
    icon { "SelectItemType", icon = "icon/gear", bottomleft = { 453, 36, 117, 117 }, off = true,
      click = { UI .. "ClickSelectItemTypePanelOn", true } },
    ticks("SelectItemTypePanel", UI .. "ClickSelectItemType", UI .. "ClickSelectItemTypePanelOn",
      { { "ShopUI/Weapons" }, { "ShopUI/Equipment" }, { "ShopUI/ToUse" }, { "ShopUI/Materials" } }),
    close(UI .. "SetStoragePanel", false)),
  popup { "BuyStoragePopup", box = { 810, 450 }, closes = UI .. "CancelBuyStoragePopup", careful = true,   -- a pad's cross opens it, too
    text { "ContentsTx", sample = "{ShopUI/StorageExpansion {ShopUI/StorageTitle}}", top = { 0, -72, -180, 150 }, font = 42, wrap = true },
    trade { "BuyItem", key = "ShopUI/Buy", bottom = { 0, 60, 420, 117 }, click = UI .. "BuyStorageVyreOk" },
    button { "BuyCash", sample = "ShopUI/Buy", bottom = { 0, 60, 420, 117 }, dye = "gold", off = true, click = UI .. "BuyStorageCashOk" } } })

texts("ShopUI", {
  StorageTitle = "Warehouse",
  StorageSave = "Put in",
  StorageLoad = "Take out",
  StorageIsFull = "This part of the warehouse is full.",
  StorageExpansion = "{TARGET0} {N} has room for {TARGET1} items.",
  Weapons = "Weapons",
  Equipment = "Equipment",
  ToUse = "Potions",
  Materials = "Materials",
})
texts("CashShop", {
  BuyCompleteMent = "{TARGET} is yours!",
})
