#include "hero/effect_manager.h"
#include "hero/learnt/skill_manager.h"
#include "monsters/monster_info.h"
#include "platform/bodies/collider.h"
#include "platform/bodies/walls.h"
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
  void TakenDamage(BigInt dam, vec2, bool, bool, Ref<Object> knight) override {
    if (!knight) ++(dam > 0 ? hits : pushes);
  }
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

Object& CopyOf(const std::string& shot) {
  return Copy("Prefabs/Skill/" + shot, *FindInScene("Effects"), the<PlayerInfo>().object().Position());
}

int MostHits(SkillName skill) {   // on one monster: what its text says, but for three that say less
  switch (skill) {
    case SkillName::ThreeShot: return 3;
    case SkillName::LightningFiveShot: return 5;
    case SkillName::FlameFloorArrow: return 10;   // it burns on
    default: return SkillManager::InfoOf(static_cast<int>(skill)).attackCnt;
  }
}

// The hero in the middle of the room, or touching the wall above it.
struct Shots : testing::Test {
  TestGame game;
  CharController& hero = the<CharController>();
  vec2 middle{0}, atWall{0};
  void SetUp() override {
    game.Run(0.2);
    middle = atWall = hero.object().Position() - vec2(3, 0);
    while (!Walls().Solid(atWall + vec2(0, 0.31f))) atWall.y += 0.01f;
  }
  void Stand(vec2 place, vec2 looks) {
    hero.object().SetPosition(place);
    game.Run(0.04);
    hero.SetMoveVecDirection(looks);
  }
};
}   // namespace

// Also along a wall that his bow would reach into.
TEST_F(Shots, EachHitsWhoStandsAheadAndIsFreeAgain) {
  for (vec2 place : {middle, atWall})
    for (int skill = 1; skill < SkillManager::skillMaxNum; ++skill) {
      const std::string name = NameOf(static_cast<SkillName>(skill));
      SCOPED_TRACE(name + (place == middle ? "" : " along a wall"));
      EXPECT_TRUE(HasDrawing("UI/SkillIcon/WeaponSkill/" + name) && HasText("Skill/" + name));
      Stand(place, {1, 0});
      Target& target = MakeTarget(place + vec2(2.5f, -0.1f));
      Object& copy = CopyOf(name);
      hero.SetSkill(0);
      copy.Get<SkillBase>()->SetAttack(100);
      EXPECT_TRUE(game.RunUntil([&] { return !copy.Active(); }, 8));
      EXPECT_GT(target.hits, 0);
      EXPECT_LE(target.hits, MostHits(static_cast<SkillName>(skill)));
      target.object().Destroy();
      copy.Destroy();
      game.Run(1);   // its fires go out
    }
}

TEST_F(Shots, HisOwnArrowFliesAlongAWallToo) {
  Stand(atWall, {1, 0});
  Target& target = MakeTarget(atWall + vec2(4.5f, 0));
  the<EffectManager>().CreateNormalArrow(hero.BowCenter(), 0);
  game.Run(1);
  EXPECT_EQ(target.hits, 1);
}

// Shot at the wall that he touches.
TEST_F(Shots, ComeOffWallsOrFlyThroughThem) {
  struct {
    const char* skill;
    bool rebounds;
  } cases[] = {{"BounceArrow", true}, {"MultiBounceShot", true}, {"FlameFloorArrow", true}, {"PowerLightShot", false}};
  for (auto [skill, rebounds] : cases) {
    SCOPED_TRACE(skill);
    Stand(atWall, {0, 1});
    Object& copy = CopyOf(skill);
    copy.Get<SkillBase>()->SetAttack(100);
    bool inWall = false;
    float lowest = atWall.y;
    for (int step = 0; step < 60; ++step) {
      game.Run(kStepSeconds);
      for (auto& body : copy.AllInChildren<Body>()) {
        vec2 place = body->object().Position();
        inWall = inWall || (body->object().Active() && Walls().Solid(place));
        lowest = std::min(lowest, place.y);
      }
    }
    EXPECT_EQ(inWall, !rebounds);
    EXPECT_TRUE(!rebounds || lowest < atWall.y - 5) << lowest;
    copy.Destroy();
  }
}

TEST_F(Shots, ThoseThatNoSkillHasYetFlyAndStrike) {
  vec2 ahead(1, 0);
  auto cast = [](Object& shot, Object&) { shot.Get<SkillBase>()->SetAttack(1); };
  struct {
    const char* shot;
    int atLeast, atMost;
    std::function<void(Object& shot, Object& target)> shoot;
  } cases[] = {
      {"ThrowArrow", 1, 1, [&](Object& shot, Object&) { shot.Get<SkillThrowArrowObj>()->SetAttack(1, ahead); }},
      {"MoveToTargetArrow", 1, 1, [&](Object& shot, Object& target) { shot.Get<SkillMoveToTargetArrow>()->SetAttack(1, ahead, &target); }},
      {"MoveToVectorArrow", 1, 1,
       [&](Object& shot, Object&) { shot.Get<SkillMoveToVectorArrowObj>()->SetAttack(1, middle + ahead * 4.0f, 3); }},
      {"GuideArrow1", 2, 20,
       [&](Object& shot, Object&) {
         shot.Get<SkillGuideArrowObj1>()->SetInit();
         shot.Get<SkillGuideArrowObj1>()->SetAttack(1, ahead);
       }},
      {"LightningBounceShot", 2, 2, cast},
      {"LightningBounceShot1", 1, 5, cast},
  };
  for (auto& each : cases) {
    SCOPED_TRACE(each.shot);
    Stand(middle, ahead);
    Target& target = MakeTarget(middle + vec2(2.5f, 0.3f));
    Object& shot = CopyOf(each.shot);
    each.shoot(shot, target.object());
    game.Run(6);
    EXPECT_GE(target.hits, each.atLeast);
    EXPECT_LE(target.hits, each.atMost);
    EXPECT_FALSE(shot.Active());
    target.object().Destroy();
    shot.Destroy();
  }
}
