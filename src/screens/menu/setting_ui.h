// The settings tab. Every control acts at once: the value is stored, shown, and whoever applies it is told.
// Options go by their key in the preferences: "Shake".
#pragma once
#include <string>
#include "platform/objects/component.h"

class SettingUI : public Component {
 public:
  void SettingPanelOn(bool on);
  void AllResetOptionValueUIs();
  void ApplyAll();   // they came with a save from elsewhere

  // ---- the rows
  void ChangeLevel(std::string key);   // its slider was moved
  void Flip(std::string key);          // its tick or switch was pressed
  void ChangeJoystick(int mode);       // 0 half fixed, 1 fixed (asks first), 2 floating
  void ChangeResolution(int level);
  void ChangeValueBigButton();   // larger buttons in the HUD
  void ResetBigButtonToggle();   // shows whether they are
  void ChangeMovementKeys(int scheme);

  // ---- the popups; the first three open and close
  void ClickSmartDropRatingPanel();
  void ClickContectButton();
  void LightErrorForceFixedPopup();
  void ResetFixedJoystickPosPopup(bool on);   // closed, it makes the joystick fixed
  void ResetFixedJoystickPosOkButton();
  void LeaveJoystick();   // closes it, and the joystick is as it was

  void ClickLinkHomepageQnA();
  void ClickExitGame();

 private:
  void Wake() override;
  void Toggle(const char* popup, bool popupSound = true);
  void SetJoystick(int mode);
};
