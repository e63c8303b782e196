-- The artifact tab: the list on the left, the chosen artifact on the right, and the popup with its price.
local UI = "ArtifactUI."
local abilities = ("HP MP ATK DEF AttackSpeed MoveSpeed"):gsub("%a+", "{Informations/%0} +35%%"):gsub(" {", "\n{")

local function watch(key, operation)
  return box { "Notify", bottom = { 0, 21, -72, 96 }, click = UI .. operation,
    image { "Tick", picture = "frame/tick-on", left = { 0, 0, 72, 72 } },
    text { key = "Artifacts/" .. key, left = { 90, 0, -102, 84 }, font = 30, color = soft, wrap = true } }
end
scene("Canvas/OptionPanel", box { "ArtifactPanel", center = { 0, 0, 1884, 1044 }, off = true,
  image { "ListPopup", picture = "frame/well", topleft = { 48, -168, 1128, 828 },
    scroll { "ScrollRect", center = { 0, 0, -24, -24 }, box { "Contents", pad = 9, grid = { 8, 16 } } } },
  image { "InfoPopup", picture = "frame/well", topright = { -48, -168, 648, 828 },
    image { picture = "Artifact/GoldenCrystal", top = { 0, -60, 210, 210 } },
    text { key = "Artifacts/Artifact", top = { 0, -294, -72, 60 }, font = 48, color = gold },
    text { key = "Artifacts/About", top = { 0, -378, -72, 318 }, wrap = true, align = "top" },
    watch("WatchAll", "SetAllArtifactNotificationButton") },
  image { "ContentsPopup", picture = "frame/well", topright = { -48, -168, 648, 828 }, off = true,
    image { picture = "hud/sparkle", topleft = { 111, -111, 300, 300 }, pivot = "center", over = true,
      Animator { set = "sparkle", realTime = true } },
    image { "ItemBox", picture = "frame/slot-normal", topleft = { 111, -111, 150, 150 }, pivot = "center",
      Animator { set = "forged", realTime = true }, image { "Item", center = { 0, -3, 114, 114 } } },
    text { "Text_ItemName", sample = "{artifact} +4", topleft = { 210, -87, 402, 90 }, font = 39, wrap = true,
      align = "left" },
    text { "Text_ItemLv", sample = "4 / 5", topleft = { 210, -177, 330, 42 }, color = soft },
    text { "AbilText", sample = abilities, top = { 0, -228, -84, 318 }, wrap = true, align = "topleft" },
    box { "MenuButtons", bottom = { 0, 126, -60, 114 }, row = 12,
      button { "BuyBt", sample = "UpgradeUI/Upgrade", size = { 0, 0 }, dye = "gold", click = { UI .. "ClickBuyReadyButton", true } },
      button { "SetMainBt", key = "Artifacts/SetMain", size = { 0, 0 }, dye = "slate", off = true,
        click = { UI .. "ClickSetMainArtifact", true } },
      button { "UnsetMainBt", key = "Artifacts/UnsetMain", size = { 0, 0 }, dye = "slate", off = true,
        click = { UI .. "ClickSetMainArtifact", false } } },
    watch("Watch", "SetArtifactNotificationButton"), close(UI .. "ClickArtifactInfoButton", true, false) } })

local function materials(y, amount)                        -- amount: none if code writes them
  local needs = {}
  for i = 0, 14 do
    needs[i + 1] = image { "NeedItem" .. i, picture = "frame/well", size = { 384, 84 }, off = i > 2,
      click = not amount and { UI .. "SetItemNameBox", i } or nil,
      image { "Img", picture = "icon/gold", left = { 12, 0, 66, 66 } },
      text { "Text_Value", text = amount, sample = not amount and "(1,999,999,999 / 2,000,000)" or nil,
        left = { 84, 0, 294, 72 }, font = 27, wrap = true, align = "left" } }
  end
  return box { "Needs", top = { 0, y, 1182, 444 }, grid = { 3, 6 }, fit = 0, needs }
end
scene("Canvas2", popup { "UpgardePopup", box = { 1290, 1020 }, fit = 186, closes = { UI .. "ClickBuyReadyButton", false },
  text { "Text_Title", sample = "{artifact} +5", top = { 0, -42, -240, 60 }, font = 48, color = gold },
  box { "Body", top = { 0, -120, -108, 726 }, column = 30, fit = 0,
    text { "AbilText", sample = abilities:gsub("%%", "%% (+35)"), size = { 1170, 252 }, fit = 0, wrap = true, align = "top" },
    box { "Price", size = { 1182, 444 }, fit = 0, materials(0) } },
  button { "UpgradeBt", sample = "UpgradeUI/Upgrade", bottom = { 0, 42, 540, 114 }, dye = "gold", click = UI .. "ClickTryBuyButton",
    first = true },
  icon { "Button_Buy", icon = "icon/shop", bottomright = { -54, 42, 114, 114 }, off = true, click = { UI .. "BuyMatPopupOn", true } },
  image { "ItemNameBox", picture = "frame/toast", center = { 0, 0, 0, 78 }, hug = 36, off = true, over = true,
    click = { UI .. "SetItemNameBox", -1 }, text { "Text", sample = "{item}" } } })

scene("Canvas2", popup { "BuyMatPopup", box = { 1290, 780 }, fit = 183, title = "CashShop/ArtifactMaterials",
  closes = { UI .. "BuyMatPopupOn", false }, materials(-132, "200"),
  button { "Buy", text = "US$ 4.99", bottom = { 0, 39, 540, 114 }, dye = "gold", click = "InAppPurchaseManager.BuyArtMatEvilStones",
    first = true } })

texts("CashShop", {
  ArtifactMaterials = "Materials for the last level",
})
texts("Artifacts", {
  About = "Artifacts make you stronger for ever. Make them from Vyre and from what bosses and other worlds leave behind. " ..
    "Your main artifact counts one and a half times.",
  WatchAll = "Tell me when one can be made or upgraded",
  Watch = "Tell me when it can be upgraded",
  SetMain = "Set as main",
  UnsetMain = "Remove as main",
})
