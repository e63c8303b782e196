/*
 * Fires the hero's skills, arrows and hit boxes in a real room and checks whom they strike, how
 * often, how hard and what walls do to them. Most tests place the hero with Stand, put up a
 * Target, copy a shot's prefab into the scene with CopyOf and start it with SetAttack. They then
 * run the game and read the target's hits or strikes. Targets and copies are destroyed after a
 * round, or they would get in the way of the next one.
 */
#include <set>
#include "core/directions.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_attack.h"
#include "hero/effect_manager.h"
#include "hero/learnt/mana_vestige_char_skill.h"
#include "hero/learnt/skill_manager.h"
#include "platform/bodies/collider.h"
#include "platform/bodies/walls.h"
#include "platform/drawing/drawings.h"
#include "platform/objects/content.h"
#include "platform/objects/registration.h"
#include "platform/objects/texts.h"
#include "skills/skill_free_arrow.h"
#include "skills/skill_guide_arrow_obj.h"
#include "skills/skill_lightning_bounce_shot.h"
#include "target.h"
#include "test_game.h"

namespace {
// The copy starts where the hero is at that moment, so Stand has to come first.
Object& CopyOf(const std::string& shot) {
  return Copy("Prefabs/Skill/" + shot, *FindInScene("Effects"), the<PlayerInfo>().object().Position());
}

// An upper bound, since a shot may well strike a single monster less often.
int MostHits(SkillName skill) {   // on one monster: what its text says, but for three that say less
  switch (skill) {
    case SkillName::ThreeShot: return 3;
    case SkillName::LightningFiveShot: return 5;
    case SkillName::FlameFloorArrow: return 10;   // it burns on
    default: return SkillManager::InfoOf(skill).attackCnt;
  }
}

// The hero in the middle of the room, or touching the wall above it.
struct Shots : testing::Test {
  TestGame game;
  CharController& hero = the<CharController>();
  vec2 middle{0}, atWall{0};
  void SetUp() override {
    game.Run(0.2);
    // Both begin 3 to the left of where the hero appears. The loop lifts atWall by 0.01 at a time
    // until the point 0.31 above it is solid, which leaves him within a hundredth of touching the
    // wall. The game must have run before, or there would be no room to measure.
    middle = atWall = hero.object().Position() - vec2(3, 0);
    while (!Walls().Solid(atWall + vec2(0, 0.31f))) atWall.y += 0.01f;
  }
  // The direction is set last, after the short run, so that a shot made right afterwards finds him
  // looking that way.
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
      // A shot is free again once its object is inactive, and it has 8 seconds to get there.
      EXPECT_TRUE(game.RunUntil([&] { return !copy.Active(); }, 8));
      EXPECT_GT(target.Hits(), 0);
      EXPECT_LE(target.Hits(), MostHits(static_cast<SkillName>(skill)));
      target.object().Destroy();
      copy.Destroy();
      game.Run(1);   // its fires go out
    }
}

TEST_F(Shots, AVestigeSpringsOutBehindHim) {   // wherever its target stands
  for (float way : {0.0f, 90.0f, 180.0f, 270.0f}) {
    Target& target = MakeTarget(middle + Towards(way) * 4.0f);
    // Sums how far ten vestiges have moved towards the target after 0.08 s. Movement away from it
    // counts as negative, so a sum below -3 means that they sprang out more than 0.3 behind him on
    // average. One shot may stray; the sum evens that out.
    float ahead = 0;
    for (int i = 0; i < 10; ++i) {
      Stand(middle, {1, 0});
      Object& shot = Copy("Prefabs/CharSkill/ManaVestige", *FindInScene("Effects"));
      shot.Get<ManaVestigeCharSkill>()->SetManaVestige();
      game.Run(0.08);
      ahead += glm::dot(shot.Position() - middle, Towards(way));
      // Time for the vestige to turn round and strike, so that ten shots make ten hits.
      game.Run(2);
    }
    EXPECT_LT(ahead, -3) << way;
    EXPECT_EQ(target.Hits(), 10);
    target.object().Destroy();
  }
}

TEST_F(Shots, HisOwnArrowFliesAlongAWallToo) {
  // Arrow and target are both close under the wall, which must not catch the arrow on its way.
  Stand(atWall, {1, 0});
  Target& target = MakeTarget(atWall + vec2(4.5f, 0));
  the<EffectManager>().CreateNormalArrow(hero.BowCenter(), 0);
  game.Run(1);
  EXPECT_EQ(target.Hits(), 1);
}

TEST_F(Shots, MirrorImagesShootTheirArrowsHeadFirst) {
  for (vec2 looks : {vec2(1, 0), vec2(-1, 0)}) {
    Stand(middle, looks);
    Object& copy = CopyOf("MirrorBowMan");
    copy.Get<SkillBase>()->SetAttack(100);
    auto arrow = copy.Find("Mirror0/Arrow0/TopArrow");
    ASSERT_TRUE(game.RunUntil([&] { return arrow->Active(); }, 2));
    // The arrow's own x axis as it lies in the world, which is where its head points. Two opposite
    // directions would be 2 apart, so an arrow that flies backwards fails by far.
    const vec2 head = arrow->World() * vec2(1, 0) - arrow->Position();
    EXPECT_NEAR(glm::distance(Unit(head), looks), 0, 0.1f);
    copy.Destroy();
  }
}

TEST_F(Shots, SpreadAsFarAsTheyShould) {
  struct {
    const char* skill;
    std::set<int> degrees;   // of a fan from 50 to -50, in tens
  } cases[] = {{"DoubleShot", {0}}, {"MultiShot", {-20, -10, 0, 10, 20}}, {"LightningFiveShot", {-20, -10, 0, 10, 20}}};
  Stand(middle, {1, 0});
  for (auto& [skill, degrees] : cases) {
    std::map<int, Target*> fan;
    // Eleven targets stand on an arc 6 away from the bow, 10 degrees apart, and the key of each is
    // its angle. DoubleShot may strike the middle one alone.
    for (int degree = -50; degree <= 50; degree += 10) fan[degree] = &MakeTarget(hero.BowCenter() + Towards(degree) * 6.0f);
    Object& copy = CopyOf(skill);
    copy.Get<SkillBase>()->SetAttack(100);
    game.Run(1.5);
    std::set<int> hit;
    for (auto& [degree, target] : fan) {
      // Two arrows in one target still count as one angle.
      if (target->Hits()) hit.insert(degree);
      target->object().Destroy();
    }
    EXPECT_EQ(hit, degrees) << skill;
    copy.Destroy();
    Stand(middle, {1, 0});
    game.Run(1);
  }
}

TEST_F(Shots, ASkillHasItsPriceItsForceAndItsPause) {
  ItemPtr bow = ItemInfo::New(1, ItemCode::Bow0000, 1);
  bow->itemOptionValues[0] = static_cast<int>(SkillName::DoubleShot);   // each of two arrows with 1.25 of his power, 6 mana, 3.2 s
  the<InventoryManager>().GetItem(bow, false);
  the<EquipmentManager>().EquipItem(EquipmentManager::EquipmentSlot::Weapon0, bow);
  Stand(middle, {1, 0});
  // Longer than the pause of 3.2 s, so the skill is ready for the first press.
  game.Run(4);
  // This hides the fixture's hero: below, the name means the PlayerInfo and no longer the
  // CharController.
  auto& hero = the<PlayerInfo>();
  Target& target = MakeTarget(middle + vec2(3, 0));
  game.Run(0.1);
  std::vector<double> casts;
  // Presses Q over and over for 4 seconds. A press after which the mana isn't lower was no cast
  // and is passed over. With a pause of 3.2 s there is room for two casts, at about 0 and 3.2.
  for (double began = GameTime(); GameTime() < began + 4;) {
    const int mana = hero.GetCurMP();
    game.Tap(Key::Q);
    if (hero.GetCurMP() >= mana) continue;
    EXPECT_EQ(mana - hero.GetCurMP(), 6);
    casts.push_back(GameTime());
  }
  // Lets the last arrows arrive: two casts of two arrows make the four hits.
  game.Run(0.5);
  ASSERT_EQ(casts.size(), 2u);
  EXPECT_NEAR(casts[1] - casts[0], 3.2, 0.1);
  EXPECT_EQ(target.Hits(), 4);
  for (auto& strike : target.strikes) EXPECT_EQ(strike.damage, hero.GetAmountSkillPower(0).Scaled(1.25));
}

// Shot at the wall that he touches.
TEST_F(Shots, ComeOffWallsOrFlyThroughThem) {
  struct {
    const char* skill;
    bool rebounds;
  } cases[] = {{"BounceArrow", true}, {"MultiBounceShot", true}, {"FlameFloorArrow", true}, {"PowerLightShot", false}};
  for (auto [skill, rebounds] : cases) {
    SCOPED_TRACE(skill);
    // He looks straight up at the wall he touches, so a shot that comes back has to fly down.
    Stand(atWall, {0, 1});
    Object& copy = CopyOf(skill);
    copy.Get<SkillBase>()->SetAttack(100);
    bool inWall = false;
    float lowest = atWall.y;
    for (int step = 0; step < 60; ++step) {
      game.Run(kStepSeconds);
      for (auto& body : copy.AllInChildren<Body>()) {
        vec2 place = body->object().Position();
        // A part that is switched off may lie inside the wall and doesn't count.
        inWall = inWall || (body->object().Active() && Walls().Solid(place));
        lowest = std::min(lowest, place.y);
      }
    }
    EXPECT_EQ(inWall, !rebounds);
    // The depth matters only for shots that rebound: they must come at least 5 below the hero. The
    // one that flies through is held to having been seen inside the wall.
    EXPECT_TRUE(!rebounds || lowest < atWall.y - 5) << lowest;
    copy.Destroy();
  }
}

TEST_F(Shots, HisHitBoxesStrikeEachMonsterOnce) {
  const BigInt power = the<PlayerInfo>().GetAmountAttackPower(0);
  struct {
    const char* box;
    int level;
    // The dash deals half of his power per level: 0.5 at level 1 and 1.5 at level 3.
    BigInt damage;
  } cases[] = {{"PlayerAttack", 0, power}, {"ArcherDashAttack", 1, power.Scaled(0.5)}, {"ArcherDashAttack", 3, power.Scaled(1.5)}};
  for (auto& each : cases) {
    SCOPED_TRACE(each.box);
    const TypeInfo* collider = TypeInfo::Find("Collider");
    // Builds the hit box in code, from the box itself and a collider of the kind Shot.
    const ObjectModel model{
        .name = "Blow",
        .components = {{TypeInfo::Find(each.box), {}}, {collider, {{collider->FindField("kind"), Value(std::string("Shot"))}}}}};
    Target& target = MakeTarget(middle);
    Object& blow = Content::Current().Make(model, *FindInScene("Effects"), "Blow", middle + vec2(0, 0.5f));
    if (auto box = blow.Get<PlayerAttack>()) box->SetAttack();
    else blow.Get<ArcherDashAttack>()->SetAttack(each.level);
    game.Run(0.1);
    // Lets the collider touch the same target anew. The count must still be 1, so the box has to
    // remember whom it has struck.
    blow.Get<Collider>()->Rearm();
    game.Run(0.1);
    // Stops here when nothing was struck, as the next line reads the first strike.
    ASSERT_EQ(target.Hits(), 1);
    EXPECT_EQ(target.strikes[0].damage, each.damage);
    target.object().Destroy();
    blow.Destroy();
  }
}

TEST_F(Shots, ThoseThatNoSkillHasYetFlyAndStrike) {
  vec2 ahead(1, 0);
  // Serves the shots that need nothing but SetAttack; the others want a direction, a target or a
  // point as well.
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
         // This arrow has to be set up by SetInit before it can be sent off.
         shot.Get<SkillGuideArrowObj1>()->SetInit();
         shot.Get<SkillGuideArrowObj1>()->SetAttack(1, ahead);
       }},
      {"LightningBounceShot", 2, 2, cast},
      {"LightningBounceShot1", 1, 5, cast},
  };
  for (auto& each : cases) {
    SCOPED_TRACE(each.shot);
    Stand(middle, ahead);
    // It stands 2.5 ahead, so the arrow that is sent to a point 4 ahead has to strike it in
    // passing.
    Target& target = MakeTarget(middle + vec2(2.5f, 0.3f));
    Object& shot = CopyOf(each.shot);
    each.shoot(shot, target.object());
    // Six seconds are enough for each of these shots to end, which the check for an inactive
    // object relies on.
    game.Run(6);
    EXPECT_GE(target.Hits(), each.atLeast);
    EXPECT_LE(target.Hits(), each.atMost);
    EXPECT_FALSE(shot.Active());
    target.object().Destroy();
    shot.Destroy();
  }
}
