scene("GameManager", {
  KeyboardChecker {}, InputManager {}, GamepadManager {}, MoveInputReader {}, MessagePopupUI {}, MainCenterUI {}, CharControlUI {},
  KeyChanger {},
  IPhoneRePositionPanel { leftRTs = { "Canvas/NormalPanel/UserInfo", "Canvas/NormalPanel/ExpFill",
      "Canvas/NormalPanel/TopBar/Status_All", "Canvas/NormalPanel/QuickQuestPanel", "Canvas/NormalPanel/DurationPanel" },
    rightRTs25 = { "Canvas/NormalPanel/MapInfo", "Canvas/NormalPanel/MapTitle", "Canvas/NormalPanel/MinimapPanel",
      "Canvas/NormalPanel/TopBar/Button_Menu" },
    rightRTs10 = { "Canvas/NormalPanel/RightBottom" } },
  IPhoneResetExpTxPosition {},        -- after the bar has moved
  ControllerSettingUI {}, SettingUI {}, InformationUI {}, CharSkillUI {}, ArtifactUI {}, InAppShopUI {}, AutoUsePotionUI {}, EventShopUI {},
  StorageUI {}, UpgradeItemUI {},
})
