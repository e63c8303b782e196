/*
 * Common steps for fights in the start room: the other monsters are switched off, one enemy is put
 * in with its pattern running, and time then advances step by step while the hero is held in place
 * and his losses are counted.
 */
#include "fight.h"

void Fight::Alone() {
  for (const char* folder : {"Monsters", "Town"})
    for (auto& other : FindInScene(folder)->AllInChildren<MonsterInfo>()) other->object().SetActive(false);
}

Object& Fight::Enter(const std::string& name, vec2 at, int power) {
  auto& enemy = Copy("Prefabs/Monster/" + name, *FindInScene("Monsters"), at);
  auto info = enemy.Get<MonsterInfo>();
  info->SetMonster(false, false);
  if (power > 0) info->amountPower = power;
  info->SetRoom(floor.firstPos.x, floor.firstPos.y);
  auto action = enemy.Get<MonsterAction>();
  action->SpecialMonsterPatternOn();
  action->SetPattern(true);
  return enemy;
}

vec2 Fight::UnderAWall() {
  hero.object().SetPosition(middle + vec2(3, 0));
  PressKey(Key::UpArrow, true);
  game.Run(3);
  PressKey(Key::UpArrow, false);
  EXPECT_GT(hero.object().Position().y, middle.y + 3);
  return hero.object().Position();
}

bool Fight::HitInThisStep() {
  // Healing first makes a loss in this step show as less than full health, whatever earlier steps
  // took.
  hero.RecoveryHP(1000, false);
  game.Run(kStepSeconds);
  return hero.GetCurHP() < hero.GetMaxHP();
}

Fight::Blows Fight::Feel(MonsterAction& enemy, const bool& acts, double seconds, const std::function<vec2(double)>& stands) {
  Blows blows;
  for (double passed = 0; passed < seconds; passed += kStepSeconds) {
    // Once the action has ended no further one may start, yet what is already under way still
    // counts until the time is up.
    if (!acts) enemy.SetPattern(false);
    hero.object().SetPosition(stands(passed));
    if (HitInThisStep() && ++blows.hits == 1) blows.first = passed;
  }
  return blows;
}
