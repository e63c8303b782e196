/*
 * Brings monsters, bosses, knights and the training dummy to life in a running game and checks
 * their numbers, blows, drops and deaths. The Monsters cases work through the manager, which lists
 * creatures by room, and most of them use the floor's first room, where the hero starts. The Fight
 * cases place enemies with Meet, and those about blows measure when and how often he is hurt with
 * Feel. Some results show at once, such as experience, while others, such as gold, need the game
 * to run on after a death.
 */
#include "belongings.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "fight.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/loot/drop_item_info.h"
#include "monsters/boss_monster_info.h"
#include "monsters/monster_action.h"
#include "monsters/monster_manager.h"
#include "platform/bodies/collider.h"
#include "platform/bodies/physics_world.h"
#include "platform/devices/storage.h"
#include "screens/hud/char_control_ui.h"
#include "test_game.h"

namespace {
struct Monsters : testing::Test {
  TestGame game;
  MonsterManager& monsters = the<MonsterManager>();
  DungeonGenerationSystem& floor = the<DungeonGenerationSystem>();
  PlayerInfo& hero = the<PlayerInfo>();
  void SetUp() override { game.Run(0.2); }
  void Go(ivec2 room) {
    hero.object().SetPosition(floor.RoomCenter(room));
    game.Run(0.1);
  }
  void RunSafely(double seconds) {
    // The condition is there for its side effects: it renews both protections whenever it is asked
    // and returns false, so the run lasts the full time.
    game.RunUntil([&] { return the<CharController>().skillIng = true, hero.SetDivine(true), false; }, seconds);
  }
  Ref<MonsterInfo> Beside(vec2 way) {   // a plain monster there
    monsters.CreateNormalMonsterTargetPos(floor.firstPos, hero.object().Position() + way, false);
    // Takes the last in the room's list, which must be the one just made, so nothing else may be
    // created in between.
    return monsters.GetActiveMonsters(floor.firstPos).back()->Get<MonsterInfo>();
  }
};

TEST_F(Monsters, HaveTheNumbersOfTheirStage) {
  auto goblin = Beside({3, 0});
  EXPECT_EQ(goblin->maxHP, 49);
  EXPECT_EQ(goblin->amountPower, 5);
  EXPECT_EQ(goblin->haveGolds, 1);
  EXPECT_EQ(goblin->haveExps, 2);
}

// Whatever they were before: a copy lives many lives.
TEST_F(Monsters, AllHaveTheLevelOfTheirDifficulty) {
  // The highest difficulty stands at both ends, so levels have to fall as well as rise: a monster
  // used again must not keep the level of its former life.
  struct {
    int difficulty, level;
  } stages[] = {{7, 909}, {3, 210}, {0, 1}, {7, 909}};
  for (auto [difficulty, level] : stages) {
    SCOPED_TRACE(difficulty);
    the<StageManager>().ChangeStage(StageTables::Tower{TowerType::Tower0, 1, difficulty});
    RunSafely(0.1);
    std::map<int, int> there;
    // Bosses and whatever isn't tagged as a monster are left out, as they needn't share the plain
    // level.
    for (auto& [slot, monster] : monsters.GetAllMonstersDict())
      if (auto info = monster->Get<MonsterInfo>(); monster->Tagged("Monster") && !info->IsBoss()) ++there[info->level];
    // The map has one entry per level found, so a size of 1 means that all of them agree.
    EXPECT_EQ(there.size(), 1u);
    EXPECT_EQ(there.begin()->first, level);
  }
}

TEST_F(Monsters, FillEveryRoomButTheFirst) {
  for (int x = 0; x < floor.width; ++x)
    for (int y = 0; y < floor.height; ++y) {
      ivec2 room{x, y};
      int number = monsters.GetNowAmountMonsterNum(room);
      if (room == floor.firstPos) EXPECT_LE(number, 2);   // the knights
      else if (room == floor.bossPos) EXPECT_EQ(number, 3);
      else EXPECT_GE(number, 46);
    }
  EXPECT_TRUE(monsters.IsBossAlive());
}

// When, how far and how often the towers' plain and special kinds hurt him.
TEST_F(Fight, EveryKindHasItsBlow) {
  // Also the time Feel must report when no blow lands, so a miss goes through the same comparison
  // as a hit.
  constexpr double never = -1;
  constexpr vec2 stays{0, 0}, aside{0, 1.2f}, back{1.5f, 0}, farBack{3, 0};
  struct {
    const char *monster, *kind;
    vec2 then;   // from a third of a second on, when it has aimed
    double first;
  } cases[] = {
      {"TowerMon0000", "rams", stays, 0.7},       {"TowerMon0000", "rams", aside, never},   {"TowerMon0000", "rams", back, never},
      {"TowerMon0002", "dashes", stays, 0.6},     {"TowerMon0002", "dashes", aside, never}, {"TowerMon0002", "dashes", back, 0.68},
      {"TowerMon0002", "dashes", farBack, never}, {"TowerMon0003", "shoots", stays, 0.58},  {"TowerMon0003", "shoots", aside, never},
      {"TowerMon0003", "shoots", farBack, 0.96},
  };
  Alone();
  const vec2 stands = middle + vec2(1.2f, 0);
  for (auto& c : cases) {
    SCOPED_TRACE(std::string(c.kind) + " at " + std::to_string(c.then.x) + ", " + std::to_string(c.then.y));
    hero.object().SetPosition(stands);
    auto& monster = Meet<MonsterAction>(c.monster, middle - vec2(0.5f, 0), 10);
    // The clock of each case starts with the attack itself, not with the meeting, so the time
    // spent coming closer doesn't count.
    ASSERT_TRUE(game.RunUntil([&] { return monster.attackOn; }, 2));
    // He stands still for the first 0.34 seconds so that the enemy aims at him, then jumps to the
    // new place. Against the shooter, 3 units further back delays the hit from 0.58 to 0.96
    // seconds; a step of 1.2 aside avoids it.
    Blows blows = Feel(monster, monster.attackOn, 1.5, [&](double passed) { return passed < 0.34 ? stands : stands + c.then; });
    EXPECT_NEAR(blows.first, c.first, 0.05);
    // The comparison gives 1 or 0, so a blow that lands must land exactly once within the 1.5
    // seconds.
    EXPECT_EQ(blows.hits, c.first != never);
    // The enemy has to be gone before the next case, or two of them would strike at him.
    monster.object().Destroy();
    game.Run(1);
  }
}

TEST_F(Fight, ShotsFlyCloseUnderAWall) {
  Alone();
  const vec2 stands = UnderAWall();
  // The shooter stands two units to the left and slightly lower, so its shot runs along the wall.
  auto& monster = Meet<MonsterAction>("TowerMon0003", stands - vec2(2, 0.15f), 10);
  ASSERT_TRUE(game.RunUntil([&] { return monster.attackOn; }, 2));
  EXPECT_EQ(Feel(monster, monster.attackOn, 2, stands).hits, 1);
}

TEST_F(Fight, AFrozenMonsterStandsForAWhile) {
  Alone();
  auto& goblin = *Meet<MonsterInfo>("TowerMon0000", place + vec2(1.5f, 0)).mAction;
  // Enough health to outlive the strike; only the freezing is wanted here.
  goblin.mInfo->maxHP = goblin.mInfo->curHP = 1000;
  goblin.mInfo->Strike(1, {0, 0}, {.skill = true, .freezes = true});
  const double began = GameTime();
  const vec2 stands = goblin.object().Position();
  ASSERT_TRUE(game.RunUntil([&] { return !goblin.mInfo->frozenStatus; }, 5));
  EXPECT_NEAR(GameTime() - began, 2.4, 0.05);
  // Allows for a small push, but not for walking on towards the hero.
  EXPECT_LT(glm::distance(goblin.object().Position(), stands), 0.1f);
  // He stood within reach the whole time, so full health shows that a frozen monster doesn't
  // attack.
  EXPECT_EQ(hero.GetCurHP(), hero.GetMaxHP());
}

// What a ring with one option makes of a hit for 100.
TEST_F(Fight, CriticalHitsHurtMoreAndStolenHealthHeals) {
  WearRing(ItemOption::Critical, 20);
  auto& goblin = Meet<MonsterInfo>("TowerMon0000", place + vec2(6, 0));
  int plain = 0, critical = 0;
  // Health is filled up before each hit, so what is missing from 1000 belongs to that hit alone
  // and the goblin lives through all of them.
  auto hit = [&] {
    goblin.curHP = goblin.maxHP = 1000;
    goblin.Strike(100);
    const double lost = 1000 - goblin.curHP.AsDouble();
    // A plain hit takes exactly 100; a critical one takes half as much again, with less than 4
    // either way allowed.
    plain += lost == 100, critical += std::abs(lost - 150) < 4;
  };
  for (int i = 0; i < 400; ++i) hit();
  // No hit may fall between the two kinds.
  EXPECT_EQ(plain + critical, 400);
  // 20 percent of 400 is 80. The usual spread is the root of 400 * 0.2 * 0.8, which is 8, so 25
  // leaves a little over three times that.
  EXPECT_NEAR(critical, 80, 25);

  WearRing(ItemOption::HpSteal, 100);
  // The level goes into the preferences first, and SetInfoWithCloud is called after it to bring
  // the hero up to it.
  Preferences::SetInt("PlayerLevel", 40);
  hero.SetInfoWithCloud();
  // He must be hurt before he can heal: five hits give back 20 points, well below the 60 of this
  // blow, so full health doesn't cut them short.
  hero.TakenDamage(60, {0, 0}, false, -1);
  const int hurt = hero.GetCurHP();
  for (int i = 0; i < 5; ++i) hit();
  // A hundredth of 412 is 4.12, and the fraction is dropped at each hit, which makes 20 in all.
  EXPECT_EQ(hero.GetCurHP(), hurt + 5 * 4) << "a hundredth of 412 each time";
}

TEST_F(Monsters, ComeForTheHeroAndHurtHim) {
  Beside({4, 0});
  // Remembered before the game runs, so that any loss ends the wait; eight seconds are the limit
  // for walking four units and striking.
  BigInt whole = hero.GetCurHP();
  EXPECT_TRUE(game.RunUntil([&] { return hero.GetCurHP() < whole; }, 8));
}

TEST_F(Monsters, LeaveGoldAndExperienceOnce) {
  auto goblin = Beside({2, 0});
  BigInt gold = hero.GetHaveGolds(), experience = hero.GetNowExp();
  goblin->Strike(1000);
  // The goblin fell to the first blow; this one must not pay out again.
  goblin->Strike(1000);
  EXPECT_EQ(hero.GetNowExp(), experience + 2);
  // Experience is there at once, but the gold needs this time to reach him.
  game.Run(4);
  EXPECT_EQ(hero.GetHaveGolds(), gold + 1);
  EXPECT_FALSE(goblin->object().Active());
  EXPECT_EQ(Preferences::GetInt("KilledMonster"), 1);
}

TEST_F(Monsters, WalkBetweenRoomsAndAreFoundThere) {
  auto goblin = Beside({2, 0});
  ivec2 next = floor.GetNextRoom(floor.firstPos);
  int there = monsters.GetNowAmountMonsterNum(next);
  // Moves it in the manager's lists, and the monster's own idea of its room must change along with
  // them.
  monsters.ChangeRoom(next.x, next.y, &goblin->object());
  EXPECT_EQ(monsters.GetNowAmountMonsterNum(next), there + 1);
  EXPECT_EQ(goblin->GetRoom(), next);
}

TEST_F(Monsters, ABossWaitsForTheHeroAndItsDeathOpensTheWay) {
  // The boss is given a second in which to start by itself before the hero enters its room.
  game.Run(1);
  Go(floor.bossPos);
  Ref<MonsterInfo> boss;
  for (auto& monster : monsters.GetActiveMonsters(floor.bossPos))
    if (auto info = monster->Get<MonsterInfo>(); info->IsBoss()) boss = info;
  ASSERT_TRUE(boss);
  // With the boss alive the floor must not count as cleared, even though the hero is already
  // there.
  EXPECT_FALSE(the<StageManager>().ClearConditionMonNumZero());
  game.Run(1);
  EXPECT_TRUE(boss->mAction->patternOn);
  // Written as text because the number is too big for a 32-bit int; it ends any boss in one blow.
  boss->Strike(BigInt("999999999999"));
  game.Run(3);
  EXPECT_TRUE(the<StageManager>().ClearConditionMonNumZero());
  EXPECT_EQ(the<StageManager>().GetHighLevel(), 1);
}

// Every kind of enemy of every tower meets the hero, fights, and dies. Errors fail the test.
TEST_F(Monsters, AllKindsFightAndFall) {
  for (int tower = 0; tower < 13; ++tower) {
    the<StageManager>().ChangeStage(StageTables::Tower{static_cast<TowerType>(tower), 1, 0});
    RunSafely(0.1);
    ivec2 room = floor.firstPos;
    // Six plain and six special ones; only the first of each is made with the last argument true.
    for (int i = 0; i < 6; ++i) {
      monsters.CreateNormalMonster(room, hero.object().Position(), i == 0);
      monsters.CreateSpecialMonster(room, hero.object().Position(), i == 0);
    }
    monsters.CreateBossMonster(room, hero.object().Position());
    // Four seconds in which they may attack, with the hero's protection renewed throughout.
    RunSafely(4);
    for (int round = 0; round < 2; ++round) {   // some call others while they fall
      for (auto& monster : monsters.GetActiveMonsters(room)) {
        auto info = monster->Get<MonsterInfo>();
        info->Strike(-1, {900, 0}, {.freezes = true});
        RunSafely(0.02);
        // Three times its own full health, so the blow is deadly whatever the tower's numbers are.
        info->Strike(info->maxHP * 3, {900, 0}, {.skill = true, .freezes = true});
      }
      RunSafely(2.5);
    }
    // Two may be left, because the first room can hold the two knights.
    EXPECT_LE(monsters.GetActiveMonsters(room).size(), 2u) << "tower " << tower;
  }
}

// Their dice hold at every difficulty, and none goes away with empty hands.
TEST_F(Monsters, EveryBossLeavesItems) {
  for (int difficulty = 0; difficulty < 8; ++difficulty) {
    the<StageManager>().ChangeStage(StageTables::Tower{TowerType::Tower12, 1, difficulty});
    game.Run(0.1);
    for (const char* name : {"TowerBoss0000", "TowerBoss1202", "OtherBoss0000", "OtherBoss0300", "OtherBoss0400", "OtherBoss0600",
                             "OtherBoss0700", "OtherBoss0900"}) {
      // Counts the active drops by the name a copy of the DropItem prefab gets, so hidden ones are
      // left out.
      auto lying = [] {
        return std::ranges::count_if(FindInScene("Effects")->Children(),
                                     [](Object* o) { return o->Active() && o->name == "DropItem(Clone)"; });
      };
      // Items of the bosses before still lie around, so only the increase counts; more than two
      // above it means at least three new ones.
      auto before = lying();
      auto boss =
          Copy("Prefabs/Monster/" + std::string(name), *FindInScene("Monsters"), floor.RoomCenter(floor.firstPos)).Get<MonsterInfo>();
      // The copy is made by hand and not by the manager, so its life and its room have to be set
      // before it can die properly.
      boss->SetMonster(false, true);
      boss->SetRoom(floor.firstPos.x, floor.firstPos.y);
      boss->DeadMonster();
      EXPECT_GT(lying(), before + 2) << name << " at difficulty " << difficulty;
    }
  }
}

TEST_F(Monsters, OfChristmasLeaveSnowflakes) {
  auto& guest = Copy("Prefabs/Monster/ChristmasMon0000", *FindInScene("Monsters"), floor.RoomCenter(floor.firstPos));
  auto info = guest.Get<MonsterInfo>();
  info->SetMonster(false, true);
  info->SetRoom(floor.firstPos.x, floor.firstPos.y);
  info->DeadMonster();
  int flakes = 0;
  // A guest may leave other things too; only the snowflakes are counted.
  for (auto& drop : FindInScene("Effects")->AllInChildren<DropItemInfo>())
    flakes += drop->itemInfo && drop->itemInfo->item == ItemCode::Snowflake;
  EXPECT_GE(flakes, 1);
}

// A monster that dies in the middle of its dash hurts nobody any more, nor does its copy in the next life.
TEST_F(Monsters, StopHurtingWhenTheyDie) {
  auto goblin = Beside({1.5f, 0});
  auto box = goblin->object().Find("AttackBox")->Get<Collider>();
  // The box is switched on only while the attack can hurt, so this waits for the middle of the
  // dash.
  ASSERT_TRUE(game.RunUntil([&] { return box->on; }, 5));
  goblin->Strike(1000);
  // Checked with no step of the game in between: the box must go off with the death itself.
  EXPECT_FALSE(box->on);
}

TEST_F(Monsters, KnightsFightForTheHeroAndGoBack) {
  auto& knight = *floor.knightNPC0;
  // Taken before the fight, since he leaves this place and has to come back to it.
  vec2 post = knight.Position();
  monsters.CreateNormalMonsterTargetPos(floor.firstPos, post + vec2(-4, 0), false);
  auto goblin = monsters.GetActiveMonsters(floor.firstPos).back()->Get<MonsterInfo>();
  // The goblin may be gone altogether by then, which empties the reference, so that is asked
  // first.
  EXPECT_TRUE(game.RunUntil([&] { return !goblin || !goblin->isAlive; }, 25));
  EXPECT_TRUE(game.RunUntil([&] { return glm::distance(knight.Position(), post) < 0.6f; }, 12));
  // Read after the goblin's death, so that only the knight's own could change it.
  int killed = Preferences::GetInt("KilledMonster");
  knight.Get<MonsterInfo>()->DeadMonster();
  game.Run(1.1);
  EXPECT_EQ(Preferences::GetInt("KilledMonster"), killed) << "his own death is no kill";
}

TEST_F(Monsters, TheDummyCountsHitsAndFallsAtLast) {
  auto dummy = floor.puppetNPC->Get<MonsterInfo>();
  dummy->Strike(1000000, {0, 0}, {.skill = true});
  // A blow of a million may cost the dummy just a few points, so it must still have 397.
  EXPECT_GE(dummy->curHP, 397);
  for (int hit = 0; hit < 200; ++hit) dummy->Strike(5, {0, 0}, {.skill = true});
  EXPECT_FALSE(dummy->IsAlive());
  // A new level may set the experience back, so each level counts for 1000: level 1 with nothing
  // gives exactly 1000, level 1 with 5 gives 1005, and level 2 with nothing 2000. Any gain thus
  // passes.
  EXPECT_GT(hero.GetNowExp() + hero.GetLevel() * 1000, 1000);
  game.Run(0.5);   // it still falls when he leaves
  // Switching the room off and on stands for the hero leaving and returning, which must not bring
  // the dummy back.
  floor.SetActiveMagicCircle(floor.firstPos, false);
  floor.SetActiveMagicCircle(floor.firstPos, true);
  EXPECT_FALSE(dummy->object().Active()) << "it stays away until the next floor";
  // Entering the same stage again builds the floor anew, and the dummy with it.
  the<StageManager>().ChangeStage(the<StageManager>().GetNowStage());
  game.Run(0.1);
  EXPECT_TRUE(dummy->object().Active() && dummy->IsAlive());
}

TEST_F(Monsters, TheTownTalks) {
  auto& hud = the<CharControlUI>();
  hero.object().SetPosition(floor.questNPC->Position() + vec2(0, -0.8f));
  game.Run(0.1);
  // Near the quest giver the talk must be of kind 2; back in the middle of the room it must return
  // to 0.
  EXPECT_EQ(hud.conversationType, 2);
  hero.object().SetPosition(floor.RoomCenter(floor.firstPos));
  game.Run(0.1);
  EXPECT_EQ(hud.conversationType, 0);
}
}   // namespace
