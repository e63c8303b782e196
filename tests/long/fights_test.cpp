// Every enemy fights the hero while things happen that cut its routines short.
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "hero/learnt/skill_base.h"
#include "hero/learnt/skill_manager.h"
#include "monsters/monster_action.h"
#include "monsters/monster_manager.h"
#include "platform/objects/content.h"
#include "platform/objects/random.h"
#include "test_game.h"

// Makes a copied template a registered monster of the first room, so that it can fight at once.
// Some templates may have no mAction, so that is checked before the patterns are switched on.
static Ref<MonsterInfo> Join(const std::string& path, vec2 place, bool elite) {
  ivec2 room = the<DungeonGenerationSystem>().firstPos;
  auto monster = Copy(path, *FindInScene("Monsters"), place).Get<MonsterInfo>();
  monster->SetMonster(elite, true);
  monster->SetRoom(room.x, room.y);
  the<MonsterManager>().RegisterMonster(&monster->object(), false);
  if (monster->mAction) {
    monster->mAction->SpecialMonsterPatternOn();
    monster->mAction->SetPattern(true);
  }
  return monster;
}

TEST(Fights, MayBeCutShortAtAnyMoment) {
  TestGame game;
  game.Run(1);
  auto& hero = the<PlayerInfo>();
  auto aside = [] { return vec2(RandomFloat(-4, 4), RandomFloat(-3, 3)); };
  int fights = 0;
  for (auto& path : Content::Current().TemplatePaths()) {
    const ObjectModel& model = *Content::Current().Template(path);
    if (!path.starts_with("Prefabs/Monster/") || model.tag != "Monster") continue;
    SCOPED_TRACE(path);
    // Taken anew for each template, so that a logged error is blamed on the path being traced and
    // not on later ones.
    int errors = loggedErrors;
    vec2 place = hero.object().Position();
    std::vector<Ref<MonsterInfo>> monsters;
    for (bool elite : {false, true, false}) monsters.push_back(Join(path, place + aside(), elite));
    for (int step = 0; step < 60; ++step) {
      game.Run(0.02 * RandomInt(1, 12));
      // Healed at each step, so that the hero outlasts all sixty.
      hero.RecoveryHP(hero.GetMaxHP(), false);
      auto monster = monsters[RandomInt(0, 3)];
      // The reference turns false once its monster is gone, which the later steps bring about.
      if (!monster) continue;
      // The upper bound is left out: 0 to 11 come up, so four steps in twelve only let time pass.
      switch (RandomInt(0, 12)) {
        case 0: monster->Strike(1, {RandomFloat(-3000, 3000), 0}, {.skill = true, .freezes = true}); break;
        case 1: monster->Strike(monster->maxHP.Scaled(0.3), {0, 2000}); break;
        case 2: monster->object().Restart(); break;
        case 3:
          // Deadly blows wait until step 41 and plain removal until step 51, so that the routines
          // are disturbed many times before their owner disappears.
          if (step > 40) monster->Strike(monster->maxHP * 3);
          break;
        case 4:
          if (step > 50) monster->object().Destroy();
          break;
        case 5: hero.object().SetPosition(place + aside()); break;
        case 6: hero.TakenDamage(hero.GetMaxHP() * 9, {0, 0}, false, 0), hero.Resurrection(true); break;
        case 7:
          Copy("Prefabs/Skill/" + NameOf(static_cast<SkillName>(RandomInt(1, SkillManager::skillMaxNum))), *FindInScene("Effects"))
              .Get<SkillBase>()
              ->SetAttack(1);
          break;
        default: break;
      }
    }
    // After every third template the floor changes while survivors are still about, so their
    // routines are cut short by that too.
    if (++fights % 3 == 0) {
      the<StageManager>().ChangeStage(StageTables::Tower{static_cast<TowerType>(RandomInt(0, 13)), RandomInt(1, 20), 0});
      game.Run(1.2);
    }
    for (auto& monster : monsters)
      if (monster) monster->object().Destroy();
    EXPECT_EQ(loggedErrors, errors);
  }
  // Without this the test would pass even if the filter above matched no template.
  EXPECT_GT(fights, 150);
}
