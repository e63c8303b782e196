// Where the touch HUD's buttons stand and how large they are, and a few switches of the HUD. With keys or a gamepad the same panel
// binds keys instead. The player moves copies of the buttons; the real ones follow when he confirms.
#pragma once
#include <array>
#include "input/input_manager.h"
#include "platform/widgets/widget.h"

class ControllerSettingUI : public Component {
 public:
  static constexpr int buttonNum = 9;
  bool panelOn = false;
  bool smallButtons = true;
  bool attackWithOptionFunction = false;   // the attack button also does what the place offers
  bool getItemTopView = true;              // picked up items are listed beside the map, else below the menu button
  bool changeQuickEquipment = true;        // the HUD has a button for the next set of equipment

  void KeyboardSet();   // another input device counts
  void ResetButtonsSize();
  void ShowSizes(const std::string& set) const;   // of one set of buttons
  void SetControllerSettingPanel(bool on);
  void OkAndChangeNowButtonsPosition();
  void SetButtonPositionsPreset(int n);       // 0 to 3
  void ChangeAllButtonPositionDirec(int n);   // left, right, up, down, until
  void StopAllButtonPositionDirec();
  void Flip(std::string name);   // of a switch
  void OnMovementSchemeButtonClick();

 private:
  void Wake() override;
  static bool UsesKeys();
  void ShowSwitches() const;
  void ShowScheme() const;
  void PlaceFeed() const;
  void ShowEditor();
  void ShowPositions() const;
  void FollowFinger(int n);
  Routine ChangeAllButtonPositionRoutine(vec2 step);

  std::array<vec2, buttonNum> now{};   // in the editor
  vec2 grabbed{0};                     // from the finger to the button's middle
  InputManager::MovementScheme pendingScheme = InputManager::Arrows;
};
