/*
 * Opens a trigger strip along the aim for a moment, collects the monsters in it and then works
 * through them by distance. Fall sets the order: TriggerEnter fills targetMonsters while the range
 * is active, and only after it is closed is the list sorted and handed to ChristmasShotRoutine.
 * Gifts are only for show and have limits of their own, so a monster may be struck without getting
 * one.
 */
#include "skills/skill_christmas_shot.h"
#include "core/directions.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillChristmasShot, FIELDS(), OPERATIONS());

// Measured from the last gift only, so a new one may still land close to an earlier one.
static constexpr float kGiftDistance = 2.2f;

void SkillChristmasShot::Start() { the<EffectManager>().CreateChristmasShotMinTweny(); }
void SkillChristmasShot::Reset() {
  SkillUpShot::Reset();
  targetMonsters.clear();
  gifts.clear();
  Find("Range")->SetActive(false);
}

Routine SkillChristmasShot::Fall() {
  auto range = Find("Range");
  co_await Seconds(0.03f);
  range->SetAngle(AngleOf(direcVec));
  range->SetActive(true);
  co_await Seconds(0.05f);
  range->SetActive(false);
  // ChristmasShotRoutine compares neighbours in the list to form its groups, so it needs the
  // nearest first.
  std::sort(targetMonsters.begin(), targetMonsters.end(), [](auto& a, auto& b) { return a.distance < b.distance; });
  Find("ShotSound")->Get<SoundSource>()->Play();
  ChristmasShotRoutine();
  co_await Seconds(2);
  object().SetActive(false);
}
void SkillChristmasShot::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (monster && attackedColList.Add(other))
    targetMonsters.push_back({monster, glm::distance(monster->object().Position(), object().Position())});
}

Routine SkillChristmasShot::ChristmasShotRoutine() {
  constexpr float groupDepth = 1.4f;
  float groupStart = targetMonsters.empty() ? 0 : targetMonsters[0].distance;
  for (size_t i = 0; i < targetMonsters.size(); ++i) {
    // Monsters less than 1.4 units behind the first of their group are handled together. Distances
    // 1, 2 and 2.5 give the groups 1, 2 and 2.5 alone, since 2.5 - 1 is 1.5; the second group
    // comes 0.06 seconds later.
    if (targetMonsters[i].distance - groupStart >= groupDepth) {
      groupStart = targetMonsters[i].distance;
      co_await Seconds(0.06f);
    }
    auto monster = targetMonsters[i].monster;
    if (!monster || !monster->isAlive || !monster->object().Active()) continue;
    // The result is ignored: the damage follows even where the gift was left out.
    DropGift(monster->object().Position());
    DelayDamageRoutine(monster);
  }
  // The first gift is never refused, so an empty list means that no living monster was reached.
  if (gifts.empty()) ProcessEmptySpaceEffects();
}
Routine SkillChristmasShot::DelayDamageRoutine(Ref<Enemy> monster) {
  co_await Seconds(0.12f);
  // Checked again, as the monster may have died or gone while the gift fell.
  if (monster && monster->isAlive) monster->Strike(damage, direcVec * 1100.0f, {.skill = true, .freezes = true});
}

bool SkillChristmasShot::DropGift(vec2 place) {
  if (gifts.size() >= 25 || (!gifts.empty() && glm::distance(gifts.back(), place) < kGiftDistance)) return false;
  gifts.push_back(place);
  the<EffectManager>().CreateChristmasShotObj(place, direcVec);
  return true;
}
Routine SkillChristmasShot::ProcessEmptySpaceEffects() {   // nobody there: the strip is shown all the same
  vec2 size = Find("Range")->Get<Collider>()->size, aside(-direcVec.y, direcVec.x);
  constexpr float row = 2.5f;
  std::vector<vec2> spots;   // from the hero
  // Rows lie at 1.25, 3.75, 6.25 and so on, three spots in each: the middle and a third of the
  // width to either side. A strip 10 long gets four rows, so 12 spots.
  for (float along = row / 2; along < size.x - 1; along += row)
    for (int column = -1; column <= 1; ++column) spots.push_back(direcVec * along + aside * (size.y / 3 * column));
  std::ranges::stable_sort(spots, {}, [](vec2 spot) { return glm::length(spot); });
  // A spot too close to the last gift is skipped without a wait.
  for (vec2 spot : spots)
    if (DropGift(object().Position() + spot)) co_await Seconds(0.03f);
}
