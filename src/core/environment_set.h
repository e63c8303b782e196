// The player's settings, read by everybody. The settings screens write them, and store the key of the same name at once.
#pragma once
#include <functional>
#include "platform/objects/component.h"

class EnvironmentSet : public Component {
 public:
  // Switches that are whole numbers are 1 or 0.
  static inline int fxLv = 0, bgmLv = 0, lightLv = 0, cameraSizeLv = 0;   // levels
  static inline int fixedJoystick = 0;                                    // 0 half fixed, 1 fixed, 2 floating
  static inline int shake = 0, vibration = 0, viewArrow = 0;
  static inline int smartDrop = 0;                                                                      // picks up by itself
  static inline int smartDropNormal = 0, smartDropRare = 0, smartDropUnique = 0, smartDropLegend = 0;   // what is picked up at all
  static inline int itemUniqueNotify = 0, itemEquipmentNotify = 0, itemEtcNotify = 0, skillPointNotify = 0;
  static inline int languageSetNum = 0;              // only kept for the cloud
  static inline int resolutionLv = 0;                // 0: 720 lines, 1: 1080, 2: 480
  static inline bool lightErrerForceFixed = false;   // soft light
  static inline bool quickRetryBottom = false, expValueTopView = false, nowInvenSlotNumView = false;
  static inline int playTime = 0;   // seconds

  int MaxRate = 60;   // pictures a second

  static int Get(std::string_view key);                                                         // by its key in the preferences: "Shake"
  static void Change(std::string_view key, int value);                                          // and stores it
  static void EachThatTravels(const std::function<void(const char* key, int standard)>& use);   // with the save
  void ChangeWindowResolution();
  void SetInfoWithCloud();   // the cloud has written new settings: reads all again
  int GetPlayTime() const { return playTime; }
  static float CameraSize(int level);    // half of the height that is seen, in units
  static void ShakeCamera(int preset);   // if the player wants that

 private:
  void Wake() override;
  Routine PlayTimeChecker();
};
