/*
 * Sets the ambient light from the kind of stage and the player's light level. A style number,
 * looked up for the tower or for the other world, picks tint, lamps and exposure; soft light takes
 * a path of its own with milder tints. Wake must have fetched gLight before the first change.
 */
#include "core/global_light_setting.h"
#include "core/environment_set.h"
#include "core/stage_manager.h"
#include "platform/objects/registration.h"

COMPONENT(GlobalLightSetting, FIELDS(), OPERATIONS(ChangeLightIntensity));

static const glm::vec3 softTints[] = {
    {1, 1, 1},         {0.8742138f, 0.9048742f, 1}, {1, 0.8942252f, 0.8836478f}, {0.93f, 1, 0.93f}, {0.8981338f, 0.8364779f, 1},
    {1, 1, 0.827044f}, {0.7530693f, 0.6477987f, 1}};
static const glm::vec3 tints[] = {{1, 1, 1},
                                  {0.3742138f, 0.5265433f, 1},
                                  {1, 0.6245619f, 0.572327f},
                                  {0.7232704f, 1, 0.727168f},
                                  {0.5917158f, 0.3459119f, 1},
                                  {1, 1, 0.6289308f},
                                  {0.4813127f, 0.3553458f, 1},
                                  {1, 1, 1},
                                  {0.0802776f, 0.2115346f, 0.7735849f}};

void GlobalLightSetting::Wake() { gLight = Get<AmbientLight>(); }

void GlobalLightSetting::ChangeLightIntensity() {
  auto& stage = the<StageManager>();
  const int style = stage.nowStatusInOtherWorld ? StageTables::otherStyle[static_cast<int>(stage.other.type)]
                                                : StageTables::towerStyle[static_cast<int>(stage.tower.type)];
  const int level = EnvironmentSet::lightLv;
  gLight->lamps = style == 7 ? 0.2f : style == 8 ? 0.6f : EnvironmentSet::lightErrerForceFixed ? 0.6f : 1;
  if (EnvironmentSet::lightErrerForceFixed) {
    // Level 5 gives 0.95.
    gLight->intensity = level * 0.05f + 0.7f;
    if (style < static_cast<int>(std::size(softTints))) tint = softTints[style];   // else the last one stays
    gLight->color = tint;
    // The other path sets a higher exposure, which would stay on after a switch to soft light.
    gLight->exposure = glm::vec3(1);
    return;
  }
  // Level 5 gives 0.5, or 0.7 for style 6.
  gLight->intensity = level * 0.06f + (style == 6 ? 0.4f : 0.2f);
  if (style < static_cast<int>(std::size(tints))) tint = tints[style];
  const bool pale = style >= 8 || stage.InOtherWay();   // nights under the sky, and the tower's own stones under another world's light
  // Only the colour is paled, not the kept tint, so repeated calls don't wash it out. The last
  // tint's red of 0.08 becomes 1 - 0.92 * 0.4 = 0.63.
  gLight->color = pale ? glm::mix(glm::vec3(1), tint, 0.4f) : tint;
  constexpr glm::vec3 night{1.5f, 1.65f, 2.05f};                                // white light is cool in pictures, so that fire is warm
  gLight->exposure = style == 0 ? night : glm::vec3(style < 7 ? 1.7f : 2.4f);   // slimes live in daylight
}
