/*
 * Loads the player's settings from Preferences into static values, applies those for screen,
 * camera and arrow, and counts the play time. Most whole-number settings stand in one table that
 * ties key, variable and standard value together, so loading, lookup and the choice for the cloud
 * all go through it. A few yes-or-no settings are handled by hand beside it.
 */
#include "core/environment_set.h"
#include <algorithm>
#include "platform/devices/device.h"
#include "platform/devices/storage.h"
#include "platform/drawing/camera.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnvironmentSet, FIELDS(MaxRate), OPERATIONS());

using Set = EnvironmentSet;
static constexpr float kWide = 1.7777f;
struct Number {
  const char* key;
  // A reference to the static itself: writing through the table changes the setting, even though
  // the table is const.
  int& value;
  int standard;
  bool inCloud = false;
};
static constexpr bool travels = true;   // with the save, to the player's other devices
static const Number numbers[] = {
    {"FxLv", Set::fxLv, 5, travels},
    {"BgmLv", Set::bgmLv, 5, travels},
    {"LightLv", Set::lightLv, 3, travels},
    {"CameraSizeLv", Set::cameraSizeLv, 2},
    {"FixedJoystick", Set::fixedJoystick, 1, travels},
    {"Shake", Set::shake, 1, travels},
    {"SmartDrop", Set::smartDrop, 1, travels},
    {"Vibration", Set::vibration, 1, travels},
    {"ItemUniqueNotify", Set::itemUniqueNotify, 1, travels},
    {"ItemEquipmentNotify", Set::itemEquipmentNotify, 1, travels},
    {"ItemEtcNotify", Set::itemEtcNotify, 0, travels},
    {"SkillPointNotify", Set::skillPointNotify, 1, travels},
    {"LanguageSetNum", Set::languageSetNum, 0, travels},
    {"ResolutionLv", Set::resolutionLv, 0},
    {"ViewArrow", Set::viewArrow, 0},
    {"SmartDropNormal", Set::smartDropNormal, 1},
    {"SmartDropRare", Set::smartDropRare, 1},
    {"SmartDropUnique", Set::smartDropUnique, 1},
    {"SmartDropLegend", Set::smartDropLegend, 1},
    {"PlayTime", Set::playTime, 0},
};

void EnvironmentSet::Wake() {
  const float aspect = Device::Aspect();
  for (auto& n : numbers) n.value = Preferences::GetInt(n.key, n.standard);
  lightErrerForceFixed = Preferences::GetBool("LightErrerForceFixed");
  // With nothing stored yet, the shape of the screen decides this and the next setting.
  quickRetryBottom = Preferences::GetBool("QuickRetryBottom", aspect > kWide);
  expValueTopView = Preferences::GetBool("ExpValueTopView", Device::Apple() && aspect > 1.8f);
  nowInvenSlotNumView = Preferences::GetBool("NowInvenSlotNumView");

  Device::SetFrameRate(MaxRate);
  ChangeWindowResolution();
  if (auto camera = theOrNone<Camera>()) camera->size = CameraSize(cameraSizeLv);
  if (auto arrow = FindInScene("Player/Arrow")) arrow->SetActive(viewArrow != 0);
  PlayTimeChecker();
}
void EnvironmentSet::SetInfoWithCloud() {
  // Wake starts PlayTimeChecker again; if the old one went on, each second would be counted twice.
  StopAll();
  Wake();
}

static int& ValueOf(std::string_view key) {
  auto number = std::ranges::find(numbers, key, &Number::key);
  // An unknown key is a mistake in the caller, so it throws and doesn't pass for a setting of 0.
  if (number == std::end(numbers)) throw std::logic_error("there is no setting " + std::string(key));
  return number->value;
}
int EnvironmentSet::Get(std::string_view key) {
  if (key == "LightErrerForceFixed") return lightErrerForceFixed;
  return ValueOf(key);
}
// Sets the value and stores it, no more: a new ResolutionLv, for instance, shows only after
// ChangeWindowResolution.
void EnvironmentSet::Change(std::string_view key, int value) {
  if (key == "LightErrerForceFixed") return Preferences::SetBool(key, lightErrerForceFixed = value != 0);
  ValueOf(key) = value;
  Preferences::SetInt(key, value);
}
void EnvironmentSet::EachThatTravels(const std::function<void(const char* key, int standard)>& use) {
  for (auto& n : numbers)
    if (n.inCloud) use(n.key, n.standard);
}
void EnvironmentSet::ChangeWindowResolution() {
  // Level 0 means 720 lines, 1 means 1080, any other 480. The width follows the device's aspect:
  // 2.0 at level 1 gives 2160 by 1080.
  const int lines = resolutionLv == 0 ? 720 : resolutionLv == 1 ? 1080 : 480;
  Device::SetResolution(static_cast<int>(Device::Aspect() * lines), lines);
}
// Level 1 gives 5, level 3 gives 7, any other 6. Narrower screens get 1 more; 16:9 is just above
// kWide and gets none.
float EnvironmentSet::CameraSize(int level) { return (level == 1 ? 5.0f : level == 3 ? 7.0f : 6.0f) + (Device::Aspect() > kWide ? 0 : 1); }

void EnvironmentSet::ShakeCamera(int preset) {
  if (shake == 1) the<Camera>().Shake(preset);
}

Routine EnvironmentSet::PlayTimeChecker() {
  while (true) {
    co_await RealSeconds(1);
    // Capped before the 1 is added, so the count stops at INT32_MAX and can't overflow.
    Preferences::SetInt("PlayTime", playTime = std::min(playTime, INT32_MAX - 1) + 1);
  }
}
