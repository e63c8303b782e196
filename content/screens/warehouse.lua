-- The warehouse: its tabs on the left, the bag on the right.
local UI = "StorageUI."
local tabs = { "TapMenu", row = 6 }
for n = 0, 9 do
  tabs[n + 2] = image { "S" .. n, picture = "frame/tab-off", size = { 0, 0 }, click = { UI .. "ClickChangeStorageNumber", n }, text { "Text", text = n + 1 .. "", font = 42, edge = 4 } }
end
local function half(name, x, tabs, several, move, caption, ...)
  return item_half { name, x = x, tabs = tabs,
    image { "Count", picture = "frame/well", topleft = { 36, -36, 270, 84 }, text { "Text", sample = "48 / 60", font = 36 } },
    button { "Several", key = "ShopUI/Several", bottomleft = { 36, 36, 258, 117 }, dye = "slate", font = 33, click = UI .. several },
    button { "Move", key = "ShopUI/" .. caption, bottomright = { -36, 36, 306, 117 }, off = true, click = UI .. move },
    image { "SelectNum", picture = "frame/level", bottomright = { 0, 117, 84, 84 }, over = true, off = true, text { "Text", sample = "24", font = 36, edge = 4 } }, ... }
end

scene("Canvas", panel { "StoragePanel", off = true, click = { UI .. "SetStoragePanel", false },
  half("PopupStorage", -471, tabs, "SetSelectedModeWithStorage", "ClickRetrieveItems", "StorageLoad",
    text { key = "ShopUI/StorageTitle", topright = { -60, -48, 480, 60 }, font = 48, color = gold, align = "right" }),
  half("PopupInventory", 471, filters(UI .. "SetInvenItemTypeView", "bag", "bow", "armour", "potion-health", "stone"), "SetSelectedModeWithInventory", "ClickStoreItems", "StorageSave",
    button { "Sort", sample = "Newest last", topright = { -120, -27, 360, 102 }, dye = "slate", font = 36, click = UI .. "ChangeInventoryItemSorting" },
    button { "SelectAll", key = "ShopUI/Ticked", bottomleft = { 303, 36, 144, 117 }, dye = "slate", font = 30, off = true, click = UI .. "ClickSelectAll" },
    icon { "SelectItemType", icon = "icon/gear", bottomleft = { 453, 36, 117, 117 }, off = true, click = { UI .. "ClickSelectItemTypePanelOn", true } },
    ticks("SelectItemTypePanel", UI .. "ClickSelectItemType", UI .. "ClickSelectItemTypePanelOn", { { "ShopUI/Weapons" }, { "ShopUI/Equipment" }, { "ShopUI/ToUse" }, { "ShopUI/Materials" } }),
    close(UI .. "SetStoragePanel", false)),
  panel { "BuyStoragePopup", off = true, click = UI .. "CancelBuyStoragePopup", image { "Popup", picture = "frame/popup", center = { 0, 0, 810, 450 },
    text { "ContentsTx", sample = "Warehouse 2 has 60 more places.", top = { 0, -72, -180, 150 }, font = 42, wrap = true },
    trade { "BuyItem", key = "ShopUI/Buy", bottom = { 0, 60, 420, 117 }, click = UI .. "BuyStorageVyreOk" },
    button { "BuyCash", key = "ShopUI/Buy", bottom = { 0, 60, 420, 117 }, dye = "gold", off = true, click = UI .. "BuyStorageCashOk" }, close(UI .. "CancelBuyStoragePopup") } } })

texts("ShopUI", {
  { "StorageTitle", en = "Warehouse", ko = "창고", ja = "倉庫", ru = "Склад" }, { "StorageSave", en = "Put in", ko = "보관", ja = "預ける", ru = "Сдать" }, { "StorageLoad", en = "Take out", ko = "꺼내기", ja = "取り出す", ru = "Взять" },
  { "StorageIsFull", en = "This part of the warehouse is full.", ko = "창고가 가득 찼습니다.", ja = "倉庫がいっぱいです。", ru = "Эта часть склада полна." },
  { "StorageExpansion", en = "{TARGET0} {N} has {TARGET1} more places.", ko = "{TARGET0} {N}: {TARGET1}칸이 늘어납니다.", ja = "{TARGET0}{N}：{TARGET1}枠増えます。", ru = "{TARGET0} {N}: ещё {TARGET1} мест." },
  { "Weapons", en = "Weapons", ko = "무기", ja = "武器", ru = "Оружие" }, { "Equipment", en = "Equipment", ko = "방어구", ja = "防具", ru = "Снаряжение" },
  { "ToUse", en = "Potions", ko = "소모품", ja = "消耗品", ru = "Зелья" }, { "Materials", en = "Materials", ko = "재료", ja = "素材", ru = "Материалы" } })
texts("CashShop", { { "BuyCompleteMent", en = "{TARGET} is yours!", ko = "{TARGET} 구매 완료!", ja = "{TARGET}を購入しました！", ru = "{TARGET}: куплено!" } })
