#include "../test_game.h"
#include "monsters/monster_info.h"
#include "platform/collider.h"
#include "platform/content.h"
#include "skills/skill_base.h"
#include "skills/skill_manager.h"

namespace {
struct Target : MonsterInfo {                      // lives for ever, and counts
  int hits = 0, pushes = 0;
  void Wake() override { isAlive = true; }
  void TakenDamage(BigInt dam, vec2, bool, bool, Ref<Object>) override { ++(dam > 0 ? hits : pushes); }
};
COMPONENT(Target, FIELDS(), OPERATIONS());

Target& MakeTarget(vec2 place) {
  auto type = [](const char* name) { return TypeInfo::Find(name); };
  ObjectModel model{.name = "Target"}, hitBox{.name = "HitBox", .tag = "MonsterHitBox"};
  hitBox.components.push_back({type("Collider"), {{type("Collider")->FindField("kind"), Value(std::string("MonsterHurt"))}}});
  model.components.push_back({type("Target"), {}});
  model.children.push_back(hitBox);
  return *Content::Current().Make(model, *FindInScene("Monsters"), "Target", place).Get<Target>();
}
}  // namespace

TEST(SkillShots, EachHitsWhoStandsAheadAndIsFreeAgain) {
  TestGame game;
  game.Run(0.2);
  auto& hero = the<CharController>();
  vec2 place = hero.object().Position();
  hero.SetMoveVecDirection({1, 0});
  for (int skill = 1; skill < SkillManager::skillMaxNum; ++skill) {
    SCOPED_TRACE(NameOf(static_cast<SkillName>(skill)));
    hero.object().SetPosition(place);
    Target& target = MakeTarget(place + vec2(2.5f, 0.3f));
    Object& copy = Copy("Prefabs/Skill/" + NameOf(static_cast<SkillName>(skill)), *FindInScene("Effects"));
    hero.SetSkill(0);
    copy.Get<SkillBase>()->SetAttack(100);
    game.Run(6);
    EXPECT_GT(target.hits, 0);
    EXPECT_FALSE(copy.Active());
    target.object().Destroy(), copy.Destroy();
  }
}
