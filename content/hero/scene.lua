scene("GameManager", {
  EffectManager {}, DamageExpression {}, WorldVIewUI {}, NotifyManager {}, LocalizationManager {}, AutoSellRatingUI {},
  InventoryManager {}, StorageManager {}, EquipmentManager {}, DurationSystem {}, ArtifactManager {},
  InAppPurchaseManager {}, InventoryUI {}, AutoUsePotion {}, ShopUI {}, DarkShopUI {},
  SkillManager {}, CharSkillManager {}, PetManager {}, PlayerDeath {}, AdService {}, AdsInitializer {},
})
