// Going from one stage to the next, and what clearing a floor opens.
#include <algorithm>
#include "core/background_music_manager.h"
#include "core/global_light_setting.h"
#include "core/stage_manager.h"
#include "core/world_view_ui.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/char_controller.h"
#include "hero/effect_manager.h"
#include "hero/pet_manager.h"
#include "hero/player_info.h"
#include "hero/quest_manager.h"
#include "hero/skill_manager.h"
#include "monsters/map_check_manager.h"
#include "monsters/monster_manager.h"
#include "platform/random.h"
#include "platform/storage.h"
#include "save/orvask_cloud_save_data.h"
#include "screens/dark_shop_ui.h"
#include "screens/main_center_ui.h"
#include "screens/quest_ui.h"
#include "screens/shop_ui.h"
#include "screens/slime_dungeon_popup_ui.h"

// What was stored may come from another version or a broken file: it is used as an index.
static StageManager::Tower StoredStage() {
  // The type is clamped first because it picks the floor limit of its own tower. A stored floor of
  // 0 becomes 1.
  int type = std::clamp(Preferences::GetInt("TowerType"), 0, StageManager::towerNum - 1);
  return {static_cast<TowerType>(type), std::clamp(Preferences::GetInt("TowerFloor", 1), 1, StageManager::towerMaxFloor[type]),
          std::clamp(Preferences::GetInt("TowerDifficult"), 0, StageManager::DifficultLvMax - 1)};
}

// Builds the stored floor directly, without ChangeStage: there is no earlier stage to end and no
// target to commit.
void StageManager::Start() {
  highLevel = Preferences::GetInt("HighLevel");
  tower = StoredStage();
  SettingStage();
}

// Builds whichever stage the fields now name: other if nowStatusInOtherWorld is set, else tower.
// They must be committed before the call. The map is laid out before the monsters are placed and
// the paths are made.
void StageManager::SettingStage() {
  auto& dungeon = the<DungeonGenerationSystem>();
  if (nowStatusInOtherWorld) {
    size_t world = static_cast<size_t>(other.type);
    // Only the side way borrows the tower's style. The rest take their own, shifted by 100.
    int style = other.type == OtherWorldType::OtherWay ? towerStyle[GetTowerType(false)] : otherStyle[world] + 100;
    dungeon.SettingMap(otherRoomNum, otherRoomNum, otherRoomSize[world], style, true);
    the<MonsterManager>().SetRoomMonster(static_cast<int>(world), otherNormalMonNum[world], otherSpecialMonNum[world], true);
  } else {
    // One index picks the room number, size, style and monsters, so these tables have to keep the
    // same order.
    int t = GetTowerType(false);
    dungeon.SettingMap(towerRoomNum[t], towerRoomNum[t], glm::ivec2(towerRoomSize[t]), towerStyle[t], false);
    the<MonsterManager>().SetRoomMonster(t, towerNormalMonNum[t], towerSpecialMonNum[t], false);
    the<QuestManager>().SetAllQuestReadyList();
  }
  Stop("OneSecondLater");                                  // of a floor that has gone meanwhile
  OneSecondLater();
  dungeon.SetAstarPath();
  the<GlobalLightSetting>().ChangeLightIntensity();
}

Routine StageManager::OneSecondLater() {
  // Other worlds get no portal at their start. The side way goes on and gets one.
  if (nowStatusInOtherWorld && !InOtherWay()) co_return;
  co_await Seconds(1);
  the<DungeonGenerationSystem>().SettingPortal(0);
  // The side way stops here, so only a tower floor renews the stock of the two shops.
  if (nowStatusInOtherWorld) co_return;
  the<ShopUI>().SetStageShopItemsPlusSet(), the<ShopUI>().SetStageShopItems();
  the<DarkShopUI>().SetStageShopItemsPlusSet(), the<DarkShopUI>().SetStageShopItems();
}

// ---- changes
void StageManager::ChangeStage(Tower t) {
  // Stored even if it is None, so such a call drops a pending target and changes nothing else.
  changeTarget = t;
  if (t.type == TowerType::None) return;
  Change(false);
}

void StageManager::ChangeStage(OtherWorld o) {
  // Goes only where changeTargetOtherWorld already points. Type and difficulty have to match,
  // while the floor isn't compared.
  if (!IsTargetOtherWorldValid() || o.type != changeTargetOtherWorld.type || o.difficult != changeTargetOtherWorld.difficult) return;
  // The type is used as an index into the tables of the other worlds.
  if (static_cast<size_t>(o.type) >= otherRoomSize.size()) return;
  Change(true);
}

void StageManager::Change(bool toOtherWorld) {
  // Set before the routine starts, because CommitTarget and SettingStage choose their branch by
  // it.
  nowStatusInOtherWorld = toOtherWorld;
  Stop("ChangeStageRoutine");                              // else the end of an earlier change would lift this one's cover
  ChangeStageRoutine();
}

// Takes up the stored progress anew. With false, the coming change skips one cloud save, after
// which CommitTarget turns saving on again.
void StageManager::ChangeStageInfoWithCloud(bool cloudSave) {
  cloudAutoSave = cloudSave;
  highLevel = Preferences::GetInt("HighLevel");
  ChangeStage(StoredStage());
}

// The order matters. The old stage is cleared while its data still stands, then the target becomes
// the current stage, and only then is the new one built from it. The cover hides this and stays
// for 0.9 real seconds.
Routine StageManager::ChangeStageRoutine() {
  Ref<Object> cover = FindInScene("Canvas2/ChangeStagePanel");
  if (cover) cover->Restart();
  EndStage();
  CommitTarget();
  SettingStage();
  the<MainCenterUI>().ForceDisableBossHealth();
  the<PetManager>().ChangeStageEffect();
  co_await RealSeconds(0.9f);
  if (cover) cover->SetActive(false);
  // Spent now, so a later commit can't take it for a new target.
  changeTarget.type = TowerType::None;
  the<BackgroundMusicManager>().SetChangeStage();
}

// Removes what belongs to the floor being left and gives the hero back what he can use up on one,
// such as his resurrections.
void StageManager::EndStage() {
  auto& rooms = the<MapCheckManager>();
  rooms.AllRoomCheckerRemove();
  rooms.ClearQuestMonsterData();
  the<MonsterManager>().AllDisableMonstersWithStageEnd();
  the<EffectManager>().AllDisableEffectsWithStageEnd();
  the<WorldVIewUI>().ForceDisableAllText();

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

void StageManager::CommitTarget() {
  if (nowStatusInOtherWorld) {
    // The target is emptied once it is used. Returning here also leaves the stored tower, floor
    // and difficulty alone, so a restart leads back to the tower.
    other = changeTargetOtherWorld, changeTargetOtherWorld = {};
    return;
  }
  if (changeTarget.type != TowerType::None) {
    tower = changeTarget;
    Preferences::SetInt("TowerType", static_cast<int>(tower.type));
    Preferences::SetInt("TowerFloor", tower.floor);
    Preferences::SetInt("TowerDifficult", tower.difficult);
  }
  if (cloudAutoSave) the<OrvaskCloudSaveData>().SaveDatas();
  // The skipped save counts for one change only.
  cloudAutoSave = true;
  the<QuestUI>().ChangeQuickQuestInfoWithStage();
}

// ---- the clear
void StageManager::ClearConditionMinusAndCheck(int t) {
  // Only 0 takes one off the count. Other values merely ask whether the floor is cleared.
  if (t == 0) --clearConditionMonNum;
  // Until the count has come down to zero nothing below opens.
  if (clearConditionMonNum > 0) return;
  auto& dungeon = the<DungeonGenerationSystem>();
  if (!nowStatusInOtherWorld) {
    dungeon.SettingPortal(1);
    RaiseHighLevel();
    RollClearRewards();
    if (the<MapCheckManager>().CheckMapInStatus(dungeon.bossPos)) dungeon.CheckAndSetBossRoomActiveQuickHomePortal(dungeon.bossPos);
  } else if (InOtherWay()) {
    dungeon.SettingPortal(1);
  } else if (other.type == OtherWorldType::OtherWorld8) {
    the<MonsterManager>().SetSpecialTreasureChest();
  }
  the<BackgroundMusicManager>().SetChangeBossBgm(false);
}

void StageManager::RaiseHighLevel() {
  int level = GetStageLevel();
  // Clearing a floor at or below the best one changes nothing.
  if (level <= highLevel) return;
  // On that top floor a level of 65 would be stored as 70. The comparison above uses the unraised
  // 65, so clearing it again returns early.
  if (tower.type == TowerType::Tower12 && IsTopFloor()) level += 5;   // the next level is the next difficulty's first floor
  highLevel = level;
  Preferences::SetInt("HighLevel", level);
}

// At most one of three things appears in the boss room. Each clear without it makes it likelier.
void StageManager::RollClearRewards() {
  auto& dungeon = the<DungeonGenerationSystem>();
  struct Luck { const char* key; int waited; void Set(bool came) const { Preferences::SetInt(key, came ? 0 : waited + 1); } };
  auto luck = [](const char* key) { return Luck{key, Preferences::GetInt(key)}; };
  Luck slimes = luck("SlimeDungeonPer"), sideFloor = luck("OtherWayPer"), darkShop = luck("DarkShopPer");

  // With 4 clears waited, a roll of 7 brings the slimes. From 11 on they come without luck.
  bool slimesCome = slimes.waited + RandomInt(0, 9) >= 11;
  // The earlier winner shuts out the later ones, whose rolls aren't even made. Their counts still
  // grow by one below.
  bool sideFloorComes = !slimesCome && sideFloor.waited + RandomInt(0, 8) >= 9;
  bool darkShopComes = !slimesCome && !sideFloorComes && darkShop.waited + RandomInt(0, 8) >= 9;
  slimes.Set(slimesCome), sideFloor.Set(sideFloorComes), darkShop.Set(darkShopComes);

  if (slimesCome) {
    // A roll within a roll favours the low numbers. At difficulty 0 the inner bound is 1, or less
    // if maxSlimeNum is.
    int worlds = std::min(tower.difficult + 1, SlimeDungeonPopupUI::maxSlimeNum), b = RandomInt(0, RandomInt(0, worlds) + 1);
    OtherWorld world{static_cast<OtherWorldType>(static_cast<int>(OtherWorldType::SlimeWorld00) + b), 1, tower.difficult};
    dungeon.CreateSlimeDungeonPortal(dungeon.GetBossPosCenter(), world);
    the<SlimeDungeonPopupUI>().FirstSetSlimeDungeonNum(world);
  }
  if (sideFloorComes) {
    // ChangeStage compares the portal's world with this target, so it must be set before the hero
    // can go through.
    changeTargetOtherWorld = {OtherWorldType::OtherWay, 1, tower.difficult};
    dungeon.CreateOtherWayPortal(dungeon.GetBossPosCenter(), changeTargetOtherWorld);
  }
  if (darkShopComes) dungeon.DarkShopNpcOn(true);
}
