-- The stage's shop and the dark trader's: what is for sale on the left, the bag on the right.
local function half(name, UI, tabs, goods, ...)            -- goods: true for sale, false to sell, "shown" for neither
  local sale = goods == true
  return item_half { name, x = sale and -471 or 471, tabs = tabs,
    trade { "Trade", key = "ShopUI/" .. (sale and "Buy" or "Sell"), bottomright = { -36, 36, 330, 117 }, off = true,
      click = UI .. (sale and "ClickBuyBt" or "ClickSellBt"),
      not sale and keycap(caps.sell) },
    goods ~= "shown" and button { "Several", key = "ShopUI/Several", bottomleft = { 36, 36, sale and 480 or 258, 117 }, dye = "slate",
      font = 33, click = UI .. (sale and "SetSelectedModeWithShopPanel" or "SetSelectedMode"),
      not sale and keycap(caps.sell) }, ... }
end
local function shop(name, class, adsType, portrait, status)        -- status: of a shop that only sells
  local UI = class .. "."
  local ticks = ticks("SelectItemGradePanel", UI .. "ClickSelectItemGrade", UI .. "ClickSelectItemGradePanelOn",
    { { "ShopUI/Normal", 0xd5dbe6 }, { "ShopUI/Rare", 0x86c4ff }, { "ShopUI/Unique", 0xd0a0ff }, { "ShopUI/Legend", 0xffb95e } })
  scene("Canvas", panel { name, off = true, click = { UI .. "SetShopPanel", false },
    half("PopupShop", UI, filters(UI .. "SetShopItemTypeView", "shop", "bow", "armour", "potion-health", "reload"), true,
      image { picture = portrait, topleft = { 30, 0, 120, 132 } },
      status or box { "Status", topright = { -30, -36, 660, 84 }, row = 12, balance("StatusGold", "icon/gold", longest.amount, gold),
        balance("StatusVyre", "icon/vyre", longest.vyre, cyan) }),
    half("PopupInventory", UI, filters(UI .. "SetInvenItemTypeView", "bag", "bow", "armour", "potion-health", "stone"), status and "shown",
      image { "Count", picture = "frame/well", topleft = { 36, -36, 270, 84 }, text { "Text", sample = "48 / 60", font = 36 } },
      button { "Sort", sample = "{Inventory/RarityOrder}", topright = { -120, -27, 360, 102 }, dye = "slate", font = 36,
        click = UI .. "ChangeInventoryItemSorting" },
      button { "SelectNormalAndRare", key = "ShopUI/Ticked", bottomleft = { 303, 36, 138, 117 }, dye = "slate", font = 30, off = true,
        click = UI .. "SetSelectNormalAndRareEquipment", keycap(caps.all) },
      icon { "SelectItemGrade", icon = "icon/gear", bottomleft = { 447, 36, 111, 117 }, off = true,
        click = { UI .. "ClickSelectItemGradePanelOn", true } },
      ticks, close(UI .. "SetShopPanel", false)),
    panel { "ReloadCheckPanel", off = true, click = { UI .. "SetReloadPopup", false },
      image { "Popup", picture = "frame/popup", center = { 0, 0, 840, 480 },
        text { "Text_Title", sample = "{RewardAds/ShopReloadTitle {ShopUI/Shop}}", top = { 0, -48, -180, 60 }, font = 48, color = gold },
        text { "Text_Info", sample = "{RewardAds/ShopReloadContents}", center = { 0, 30, -120, 150 }, font = 39, wrap = true },
        button { "Button_OK", sample = "{RewardAds/AdsRewardResetBt}", bottom = { 0, 54, 420, 114 }, dye = "gold",
          click = UI .. "ClickAdsButton",
          ReloadRewardedAdsButton { adsType = adsType }, WhyNot { key = "DeathUI/AdvertisementLeft" } },
        close(UI .. "SetReloadPopup", false) } } })
end
shop("ShopPanel", "ShopUI", 1, "world/keeper")
shop("DarkShopPanel", "DarkShopUI", 2, "town/dark-trader")
shop("EventShopPanel", "EventShopUI", 1, "icon/snowflake",
  box { "Status", topright = { -36, -36, 630, 84 }, row = 12, balance("Snowflake", "icon/snowflake", "12,500", cyan),
    image { "Timer", picture = "frame/well", size = { 0, 0 },
      text { "Text", sample = "Event Ended! Thank you!", center = { 0, 0, -24, 78 }, font = 33, wrap = true } } })

texts("ShopUI", {
  Shop = "Shop",
  Buy = "Buy",
  Sell = "Sell",
  Several = "Select",
  Ticked = "All",
  ImpossibleSellLockItem = "It is locked. Unlock it first.",
})
texts("Inventory", {
  NotEnoughGem = "Not enough Vyre.",
})
texts("RewardAds", {
  ShopReloadTitle = "{TARGET}: new stock",
  ShopReloadContents = "Watch an advertisement to see new goods.",
  ShopReloadFreeContents = "New goods arrive at once.",
  AdsRewardResetBt = "Watch",
})
texts("MenuTitle", {
  Reset = "New stock",
})
