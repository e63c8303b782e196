#include "hero/learnt/skill_manager.h"
#include "monsters/monster_info.h"
#include "platform/bodies/collider.h"
#include "platform/drawing/drawings.h"
#include "platform/objects/content.h"
#include "platform/objects/texts.h"
#include "skills/skill_free_arrow.h"
#include "skills/skill_guide_arrow_obj.h"
#include "skills/skill_lightning_bounce_shot.h"
#include "test_game.h"

namespace {
struct Target : MonsterInfo {   // lives for ever, and counts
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

// What content has for one class, with another in its place.
Object& MakeWith(const char* component, const std::string& skill, const char* child, const char* instead) {
  ObjectModel model = *Content::Current().Template("Prefabs/Skill/" + skill);
  if (*child) model = ObjectModel(*model.Find(child));
  for (auto& part : model.components)
    if (part.type == TypeInfo::Find(instead)) part = {TypeInfo::Find(component), {}};
  model.on = true;
  return Content::Current().Make(model, *FindInScene("Effects"), component, the<PlayerInfo>().object().Position());
}
}   // namespace

TEST(SkillShots, EachHitsWhoStandsAheadAndIsFreeAgain) {
  TestGame game;
  game.Run(0.2);
  auto& hero = the<CharController>();
  vec2 place = hero.object().Position();
  hero.SetMoveVecDirection({1, 0});
  for (int skill = 1; skill < SkillManager::skillMaxNum; ++skill) {
    const std::string name = NameOf(static_cast<SkillName>(skill));
    SCOPED_TRACE(name);
    EXPECT_TRUE(HasDrawing("UI/SkillIcon/WeaponSkill/" + name) && HasText("Skill/" + name));
    hero.object().SetPosition(place);
    Target& target = MakeTarget(place + vec2(2.5f, 0.3f));
    Object& copy = Copy("Prefabs/Skill/" + name, *FindInScene("Effects"));
    hero.SetSkill(0);
    copy.Get<SkillBase>()->SetAttack(100);
    game.Run(6);
    EXPECT_GT(target.hits, 0);
    EXPECT_FALSE(copy.Active());
    target.object().Destroy(), copy.Destroy();
  }
}

TEST(SkillShots, ThoseThatNoSkillHasYetFlyAndStrike) {
  TestGame game;
  game.Run(0.2);
  auto& hero = the<CharController>();
  vec2 place = hero.object().Position(), ahead(1, 0);
  auto cast = [](Object& shot, Object&) { shot.Get<SkillBase>()->SetAttack(1); };
  struct {
    const char *type, *skill, *child, *instead;
    int atLeast, atMost;
    std::function<void(Object& shot, Object& target)> shoot;
  } cases[] = {
      {"SkillThrowArrowObj", "ThreeFireShot", "0", "SkillArrowObj", 1, 1,
       [&](Object& shot, Object&) {
         shot.Find("TopArrow")->name = "BaseEffect";
         shot.Get<SkillThrowArrowObj>()->SetAttack(1, ahead);
       }},
      {"SkillMoveToTargetArrow", "ThreeFireShot", "0", "SkillArrowObj", 1, 1,
       [&](Object& shot, Object& target) { shot.Get<SkillMoveToTargetArrow>()->SetAttack(1, ahead, &target); }},
      {"SkillMoveToVectorArrowObj", "ThreeFireShot", "0", "SkillArrowObj", 1, 1,
       [&](Object& shot, Object&) { shot.Get<SkillMoveToVectorArrowObj>()->SetAttack(1, place + ahead * 4.0f, 3); }},
      {"SkillGuideArrowObj1", "ThreeMultiFireShot", "0", "SkillGuideArrowObj", 2, 20,
       [&](Object& shot, Object&) {
         shot.Get<SkillGuideArrowObj1>()->SetInit();
         shot.Get<SkillGuideArrowObj1>()->SetAttack(1, ahead);
       }},
      {"SkillLightningBounceShot", "ChainLightningShot", "", "SkillChainLightningShot", 2, 2, cast},
      {"SkillLightningBounceShot1", "BounceArrow", "", "SkillBounceArrow", 1, 5, cast},
  };
  for (auto& each : cases) {
    SCOPED_TRACE(each.type);
    hero.object().SetPosition(place), hero.SetMoveVecDirection(ahead);
    Target& target = MakeTarget(place + vec2(2.5f, 0.3f));
    Object& shot = MakeWith(each.type, each.skill, each.child, each.instead);
    each.shoot(shot, target.object());
    game.Run(6);
    EXPECT_GE(target.hits, each.atLeast);
    EXPECT_LE(target.hits, each.atMost);
    EXPECT_FALSE(shot.Active());
    target.object().Destroy(), shot.Destroy();
  }
}
