scene("GameManager", {
  KeyboardChecker {}, InputManager {}, GamepadManager {}, MoveInputReader {}, MessagePopupUI {}, MainCenterUI {}, CharControlUI {}, KeyChanger {},
  ControllerSettingUI {}, SettingUI {}, InformationUI {}, CharSkillUI {}, ArtifactUI {}, InAppShopUI {}, AutoUsePotionUI {}, EventShopUI {}, StorageUI {}, UpgradeItemUI {},
})
