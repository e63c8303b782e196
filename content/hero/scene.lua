scene("GameManager", {
  EffectManager {}, DamageExpression {}, NotifyManager {}, LocalizationManager {}, AutoSellRatingUI {},
  CharControlUI {}, MoveInputReader {},
  InventoryManager {}, EquipmentManager {}, DurationSystem {}, ArtifactManager {},
  InAppPurchaseManager {}, InventoryUI {}, AutoUsePotion {}, ShopUI {}, DarkShopUI {},
  SkillManager {}, CharSkillManager {}, PetManager {}, PlayerDeath {}, AdService {}, AdsInitializer {},
})

-- The parts of the HUD and of the death panel that the hero writes to, until the screens are drawn.
local function label(name, ...) return object { name, Text {}, ... } end
local function picture(name, ...) return object { name, Image {}, ... } end
local function lock() return object { "Lock", off = true } end
local function skill(i) return label("WeaponSkillBt" .. i, label "Text", picture "Gauge", object { "Mask", picture("Img", lock()) }) end
local function buttons(set)
  return object { set, object { "AttackBtReal", lock() }, object { "Buttons", skill(0), skill(1), skill(2),
    object { "UseItemBt0", lock() }, object { "UseItemBt1", lock() }, object { "QuickShopBt", off = true },
    object { "DashBt", Animator {}, label "Text", label "AccumTx", picture "Gauge" } } }
end
local function slot(i) return picture("" .. i, picture("GradeFrame", picture "Item"), picture "SkillImg", label "Text") end
scene("", {
  object { "Canvas",
    object { "NormalPanel",
      object { "UserInfo", object { "Slider_Orange", Slider {} }, object { "Slider_Red", Slider {}, label "Tx" },
        object { "Slider_Blue", Slider {}, label "Tx" }, object { "Level", label "Text" } },
      object { "TopBar", object { "Status_All", object { "StatusGold", label "Text" }, object { "StatusVyre", label "Text" } } },
      object { "ExpFill", Slider {} }, object { "ExpBox", label "Text" },
      object { "RightBottom", buttons "Pc", buttons "Mob" } },
    object { "DeathPanel", off = true,
      object { "DeathPopup", object { "Popup", label "Text_Info", picture "RetryBt", picture("ItemBox", picture "Item", label "Text"),
        picture("AdsBox", picture "AdsIcon", label "Text") } },
      object { "ResurrectionPopup", off = true, object { "Popup", label "CountTx", object { "ItemBox", object { "NumberArea", label "Text" } } } },
      object { "AdsResurrectionPopup", off = true, object { "AdsBt", Image {}, ReloadRewardedAdsButton { adsType = 3 } } },
      object { "PastDropInfoPopup", off = true, object { "Popup", label "BossTx", object { "RetryBt", label "Text" },
        object { "DropItems", slot(0), slot(1), slot(2), slot(3), slot(4), slot(5), slot(6) } } } } },
  object { "Canvas2", object { "AdPanel", off = true, object { "Time", Slider {} } } },
})
