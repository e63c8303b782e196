scene("GameManager", {
  KeyboardChecker {}, InputManager {}, GamepadManager {}, MoveInputReader {}, MessagePopupUI {}, MainCenterUI {}, CharControlUI {},
  KeyChanger {}, IPhoneResetExpTxPosition {},
  IPhoneRePositionPanel { leftRTs = { "Canvas/NormalPanel/UserInfo", "Canvas/NormalPanel/TopBar/Status_All" },
    rightRTs25 = { "Canvas/NormalPanel/MapInfo", "Canvas/NormalPanel/MapTitle" },
    rightRTs10 = { "Canvas/NormalPanel/RightBottom" } },
  ControllerSettingUI {}, SettingUI {}, InformationUI {}, CharSkillUI {}, ArtifactUI {}, InAppShopUI {}, AutoUsePotionUI {}, EventShopUI {},
  StorageUI {}, UpgradeItemUI {},
})
