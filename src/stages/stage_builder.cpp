/*
 * Carries a stage from its end to the next one's beginning, driven by three events that Wake
 * subscribes to. StageLeft clears the old floor and resets the hero's spent helps, StageEntered
 * lays out the map and its monsters from StageManager's tables, and FloorCleared opens portals and
 * rolls for extras. Build also starts OneSecondLater, which opens the first portal and shows hints
 * once the floor has stood for a second. What is built depends on whether StageManager says the
 * hero is in another world.
 */
#include "stages/stage_builder.h"
#include "core/global_light_setting.h"
#include "core/message_popup_ui.h"
#include "core/world_view_ui.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/learnt/skill_manager.h"
#include "hero/pet_manager.h"
#include "hero/quest_manager.h"
#include "input/gamepad_manager.h"
#include "input/input_manager.h"
#include "input/keyboard_checker.h"
#include "monsters/map_check_manager.h"
#include "monsters/monster_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "stages/slime_monster_regen_system.h"

COMPONENT(StageBuilder, FIELDS(), OPERATIONS());

void StageBuilder::Wake() {
  Listen<StageLeft>(*this, &StageBuilder::End);
  Listen<StageEntered>(*this, &StageBuilder::Build);
  Listen<FloorCleared>(*this, &StageBuilder::Reward);
}

void StageBuilder::End() {
  auto& rooms = the<MapCheckManager>();
  rooms.AllRoomCheckerRemove();
  rooms.ClearQuestMonsterData();
  the<MonsterManager>().AllDisableMonstersWithStageEnd();
  the<EffectManager>().AllDisableEffectsWithStageEnd();
  the<WorldVIewUI>().ForceDisableAllText();

  // What the hero may use up on one floor is given back here, so that the next floor starts with
  // full counts.
  Ref<Object> player = FindInScene("Player");
  player->Get<CharController>()->ResetManaOrb();
  auto hero = player->Get<PlayerInfo>();
  hero->ResetUsedResurrection();
  hero->ResurrectionCharSkillSet();
  hero->ResurrectionEquipmentSet();
  hero->SetDivine(false);
  hero->ResetSealCnt();
  hero->ResetResurrectionCnt();
  the<SkillManager>().StageChangeDisableSkills();
}

void StageBuilder::Build() {
  using S = StageManager;
  auto& stage = the<StageManager>();
  auto& dungeon = the<DungeonGenerationSystem>();
  if (stage.nowStatusInOtherWorld) {
    size_t world = static_cast<size_t>(stage.other.type);
    // The side way keeps the look of the tower it branches from. The other worlds have styles of
    // their own, counted from 100.
    int style = stage.InOtherWay() ? S::towerStyle[stage.GetTowerType(false)] : S::otherStyle[world] + 100;
    dungeon.SettingMap(S::otherRoomNum, S::otherRoomNum, S::otherRoomSize[world], style, true);
    // Does nothing unless a slime run is going on.
    if (auto run = SlimeMonsterRegenSystem::Running()) run->SetRegenOn();
    the<MonsterManager>().SetRoomMonster(static_cast<int>(world), S::otherNormalMonNum[world], S::otherSpecialMonNum[world], true);
  } else {
    int t = stage.GetTowerType(false);
    dungeon.SettingMap(S::towerRoomNum[t], S::towerRoomNum[t], glm::ivec2(S::towerRoomSize[t]), S::towerStyle[t], false);
    the<MonsterManager>().SetRoomMonster(t, S::towerNormalMonNum[t], S::towerSpecialMonNum[t], false);
    // Quests are made ready on tower floors only.
    the<QuestManager>().SetAllQuestReadyList();
  }
  Stop("OneSecondLater");   // of a floor that has gone meanwhile
  // Not awaited: the paths and the light below are set without waiting for its second.
  OneSecondLater();
  dungeon.SetAstarPath();
  the<GlobalLightSetting>().ChangeLightIntensity();
}
Routine StageBuilder::OneSecondLater() {
  auto& stage = the<StageManager>();
  if (stage.nowStatusInOtherWorld && !stage.InOtherWay()) {
    // Read before the wait, so the hint speaks of the world that has just been built.
    const bool shielded = stage.other.type <= OtherWorldType::OtherWorld4;
    co_await Seconds(1);
    if (shielded) Inform("Stage/HintShield");   // else he only sees that nothing hurts its lord
    co_return;
  }
  co_await Seconds(1);
  // Reached by tower floors and the side way. The other worlds have returned above and get no
  // portal here.
  the<DungeonGenerationSystem>().SettingPortal(0);
  if (!the<StageManager>().nowStatusInOtherWorld) Tell(TradersCome{});
  if (the<StageManager>().GetHighLevel() > 0) co_return;   // he has won before
  auto& hero = the<PlayerInfo>();
  // A hero of level 1 without any experience counts as new.
  const bool hasFought = hero.GetLevel() > 1 || hero.GetNowExp() > 0;   // then he knows how to walk
  if (!hasFought && KeyboardChecker::isPC && !the<GamepadManager>().Playing())
    Inform("Stage/HintWalk", InputManager::KeysOf(the<InputManager>().GetCurrentScheme()));
  Inform("Stage/HintGoal");
  if (hasFought) co_return;
  auto place = [] { return the<PlayerInfo>().object().Position(); };
  // The start is captured when the lambda is made, and the message stays until he is more than 1
  // unit away from it.
  the<MessagePopupUI>().stayUntil = [place, start = place()] { return glm::distance(place(), start) > 1; };   // he looks around first
}

// ---- the clear
void StageBuilder::Reward() {
  auto& stage = the<StageManager>();
  auto& dungeon = the<DungeonGenerationSystem>();
  // Must be read before RaiseHighLevel, which would lift the 0 that marks a first clear.
  const bool newcomer = stage.GetHighLevel() == 0;
  // Done before the early return below, so a scene that ends still keeps the progress.
  if (!stage.nowStatusInOtherWorld) stage.RaiseHighLevel();
  if (SceneEnds()) return;
  if (!stage.nowStatusInOtherWorld) {
    dungeon.SettingPortal(1);
    if (newcomer) Inform("Stage/HintDoor");
    RollClearRewards();
    if (the<MapCheckManager>().CheckMapInStatus(dungeon.bossPos)) dungeon.CheckAndSetBossRoomActiveQuickHomePortal(dungeon.bossPos);
  } else if (stage.InOtherWay()) {
    dungeon.SettingPortal(1);
  } else if (stage.other.type == OtherWorldType::OtherWorld8) {
    the<MonsterManager>().SetSpecialTreasureChest();
  }
}

// At most one of three things appears in the boss room. Each clear without it makes it likelier.
void StageBuilder::RollClearRewards() {
  auto& stage = the<StageManager>();
  auto& dungeon = the<DungeonGenerationSystem>();
  struct Luck {
    const char* key;
    int waited;
    // Coming resets the count to 0. Missing adds one, also when the thing was passed over because
    // an earlier one came.
    void Set(bool came) const { Preferences::SetInt(key, came ? 0 : waited + 1); }
  };
  auto luck = [](const char* key) { return Luck{key, Preferences::GetInt(key)}; };
  Luck slimes = luck("SlimeDungeonPer"), sideFloor = luck("OtherWayPer"), darkShop = luck("DarkShopPer");

  // After 5 clears without it a roll of 6 is enough, and after 11 it comes whatever the roll.
  bool slimesCome = slimes.waited + RandomInt(0, 9) >= 11;
  bool sideFloorComes = !slimesCome && sideFloor.waited + RandomInt(0, 8) >= 9;
  bool darkShopComes = !slimesCome && !sideFloorComes && darkShop.waited + RandomInt(0, 8) >= 9;
  slimes.Set(slimesCome);
  sideFloor.Set(sideFloorComes);
  darkShop.Set(darkShopComes);

  int difficult = stage.tower.difficult;
  if (slimesCome) {
    // The upper bound is itself rolled, so the lower worlds come up more often. Difficulty widens
    // the choice up to slimeWorldNum.
    int worlds = std::min(difficult + 1, StageManager::slimeWorldNum), b = RandomInt(0, RandomInt(0, worlds) + 1);
    StageManager::OtherWorld world{static_cast<OtherWorldType>(static_cast<int>(OtherWorldType::SlimeWorld00) + b), 1, difficult};
    dungeon.CreateSlimeDungeonPortal(dungeon.GetBossPosCenter(), world);
    Tell(SlimePortalOpens{world});
  }
  if (sideFloorComes) {
    // The target has to be set first, as the portal below is made from it.
    stage.SetOtherInfo({OtherWorldType::OtherWay, 1, difficult});
    dungeon.CreateOtherWayPortal(dungeon.GetBossPosCenter(), stage.changeTargetOtherWorld);
  }
  if (darkShopComes) dungeon.DarkShopNpcOn(true);
}
