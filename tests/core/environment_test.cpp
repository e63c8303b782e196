/*
 * Checks the settings and the light of the scene. The settings are static values that a restart
 * reads again from the preferences. The light is worked out from the stage manager's place, so the
 * test changes that place and then calls ChangeLightIntensity by hand.
 */
#include "core/environment_set.h"
#include "core/global_light_setting.h"
#include "core/stage_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/camera.h"
#include "test_game.h"

TEST(Environment, SettingsAreReadWithTheirStandards) {
  TestGame game;
  EXPECT_EQ(EnvironmentSet::fxLv, 5);
  EXPECT_EQ(EnvironmentSet::itemEtcNotify, 0);
  EXPECT_TRUE(EnvironmentSet::quickRetryBottom) << "the display is wide";
  EXPECT_FLOAT_EQ(EnvironmentSet::CameraSize(1), 5);

  SetTimeScale(0);
  // Of 3.1 seconds only the 3 whole ones are counted.
  game.Run(3.1);
  EXPECT_EQ(EnvironmentSet::playTime, 3) << "the clock runs in a pause";
  Preferences::SetInt("FxLv", 9);
  game.Run(0.02);
  // Only the restart shows that both values were stored and not just held in memory.
  game.Restart();
  EXPECT_EQ(EnvironmentSet::fxLv, 9);
  EXPECT_EQ(EnvironmentSet::playTime, 3);
}

TEST(Environment, TheLightFollowsThePlaceAndTheLevel) {
  TestGame game;
  auto& setting = the<GlobalLightSetting>();
  auto& light = the<AmbientLight>();
  the<StageManager>().tower.type = TowerType::Tower2;   // style 2
  EnvironmentSet::lightErrerForceFixed = true;
  setting.ChangeLightIntensity();
  EXPECT_FLOAT_EQ(light.intensity, 0.85f);
  EXPECT_FLOAT_EQ(light.color.y, 0.8942252f);

  // From here on the other world's type decides, though the tower's type is still set.
  the<StageManager>().nowStatusInOtherWorld = true;
  the<StageManager>().other.type = OtherWorldType::SlimeWorld00;   // style 7 has no soft tint of its own
  setting.ChangeLightIntensity();
  EXPECT_FLOAT_EQ(light.color.y, 0.8942252f);

  EnvironmentSet::lightErrerForceFixed = false;
  the<StageManager>().other.type = OtherWorldType::OtherWorld7;   // style 6 is brighter
  setting.ChangeLightIntensity();
  EXPECT_FLOAT_EQ(light.intensity, 0.58f);
}
