/*
 * Brings an old Play Games save, one long text of several parts, into this device's preferences
 * and bags. LoadFromCloud starts a routine that waits for the text and gives it to
 * ProcessCloudData, which returns an empty string for success or else what the error message is to
 * show. The functions named after months, and MainRecord, list the members of each part, and
 * RecordLink gathers what is to be written. Nothing is stored until every part has been checked;
 * then the managers load theirs and the screens follow.
 */
#include "save/play_cloud_data_manager.h"
#include "core/message_popup_ui.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "save/cloud_ui.h"
#include "save/orvask_cloud_save_data.h"
#include "save/record_link.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/main_center_ui.h"

COMPONENT(PlayCloudDataManager, FIELDS(), OPERATIONS());

// Puts the name of Play Games above the message, which sets it apart from those of CloudUI::Toast.
static void Toast(const char* key, int style, const std::string& target = "") {
  the<MessagePopupUI>().SetMessagePopup(Say("CloudTable", "PlayGames") + "\n" + Filled(Say("CloudTable", key), "{TARGET}", target), style);
}

// ---- its records. Passive skills had no presets then: their points are free again.
static void MainRecord(RecordLink& r) {
  r.Remove("HaveGoldsStr");   // newer forms of the next two
  r.Remove("CurExpsStr");
  r.Long("HaveGoldsLong");
  r.Long("CurExps");
  r.Ints({"PlayerLevel", "HaveVyres", "StageVersionNum", "HighLevel", "TowerType", "TowerFloor", "TowerDifficult", "LastClearTowerBoss"});
  r.Ints({"FxLv", "BgmLv", "LightLv", "FixedJoystick", "Shake", "SmartDrop", "Vibration", "ItemUniqueNotify", "ItemEquipmentNotify",
          "ItemEtcNotify", "SkillPointNotify", "LanguageSetNum", "PlayTime"});
  r.Ints({"RewardPass", "AutoUsePotion", "PVInApp", "PVAmount", "PVInAppCnt", "PGInAppCnt", "StartingPotionSetInAppCnt", "BuyVyre3Cnt"});
  r.Ints({"InvenPlusSlot", "InvenOrderType", "QuickItemSlot0", "QuickItemSlot1"});
  for (const char* part :
       {"QuestType", "QuestLevel", "QuestTower", "QuestCurNum", "QuestMaxNum", "QuestReward", "QuestRewardNum", "QuestTowerDifficult"})
    r.Array(part, 3, Numbered(std::string(part) + "0"));
  r.Ints({"QuickQuestViewCnt", "SaveLoadCnt", "KilledMonster", "FirstSwords", "FirstPotions", "FirstBossKill", "GetBossItem"});

  using enum ItemCode;
  // Two rarities of five families make ten arrays, each with 819 entries and named after its first
  // item.
  for (int rarity : {Unique, Legend})
    for (ItemCode family : {Sword0000, Armor0000, Head0000, Shoes0000, Ring0000}) {
      const ItemCode first = Gear(family, rarity, 0);
      r.Array(NameOf(first), 819, ItemsFrom(first));
    }
  // The digit is counted as a character and added to the name: LastBossKillAndGet0 to
  // LastBossKillAndGet3, then the same for the other counter.
  for (const char* counter : {"LastBossKillAndGet", "GetLastBossKillAndGet"})
    for (char boss = '0'; boss < '4'; ++boss) r.Int(std::string(counter) + boss);
  // The function makes an item's name from its world and its place there: world 2 and place 3 give
  // the code 23 after OtherWorldItem00. The codes of the worlds must therefore stay ten apart.
  r.Turns({"OtherWorldItem00", "OtherWorldItem10", "OtherWorldItem20", "OtherWorldItem30", "OtherWorldItem40"}, 63,
          [](int world, int i) { return NameOf(OtherWorldItem00 + (10 * world + i)); });
  r.Turns({"SwordOther0003", "SwordOther0103", "SwordOther0203", "SwordOther0303", "SwordOther0403"}, 63,
          [](int kind, int i) { return NameOf(WorldGear(Sword0000, kind, i)); });

  r.Ints({"SwordEmblem", "UsedSwordEmblem", "GetSwordEmblem", "NowEquipedModel", "HaveSatgatCharacter", "HaveHolyArcher0",
          "HaveHolyArcher1", "HaveDarkArcher0", "HaveDarkArcher1", "HaveGoldArcher0", "HaveGoldArcher1", "HaveRangerArcher",
          "HaveArcherGod", "NowPresetNum"});
  r.Ints({"HaveLittleAngel", "HaveLittleDevil", "HaveLittleGrimReaper", "HaveSoulFairy", "HaveFireFairy", "HaveWaterFairy",
          "HaveLightningFairy", "NowSetPetNum"});
  r.Array("MainArtifact", 3, Numbered("MainArtifact"));
  r.Array("ArtifactLvs", 42, Numbered("Artifact", "Lv"));
  r.Int("KilledDarkLord");

  static constexpr const char* skills[] = {"MoveSpeedUp",        "AttackSpeedUp", "PiercingUp",  "CriticalUp",      "AttackDistanceUp",
                                           "SecondChance",       "Resurrection",  "SixShot",     "MultiShot",       "Dash",
                                           "DashCooldownTime",   "DashAccumNum",  "Evasion",     "EvasionAttack",   "DashDistance",
                                           "DashAndAttack",      "MpUp",          "MpRecovery",  "DecreaseSkillMp", "IncreaseSkillDamage",
                                           "DecreaseSkillDelay", "SupportOrb",    "ManaVestige", "ManaWave",        "DamagePerUp",
                                           "DefencePerUp",       "HpPerUp",       "MpPerUp"};
  // The record and the preferences use different names here: MoveSpeedUp belongs to
  // MoveSpeedUpCharLv. The copy as std::string is what lets + join the two.
  for (const std::string skill : skills) r.Int(skill, skill + "CharLv", 0);
  r.Ints({"UseCharSkillPoint", "HaveCharSkillPoint"});
}
// The later parts have an ArtifactLvs of their own that begins at 0 again, so the number is
// shifted. MainRecord covers 0 to 41, July 42 to 45, September 46 to 57, and November adds 58; a
// wrong `first` would overwrite the levels of other artifacts.
static KeyOf ArtifactsFrom(int first) {
  return [first](int i) { return "Artifact" + std::to_string(first + i) + "Lv"; };
}
static void OfJuly(RecordLink& r) {
  r.Ints({"HaveLittleDemonDragon", "KilledDarkDragon", "NowSetPetNum1"});
  r.Array("ArtifactLvs", 4, ArtifactsFrom(42));
}
static void OfSeptember(RecordLink& r) {
  r.Array("ArtifactLvs", 12, ArtifactsFrom(46));
  r.Ints({"BuyGem0Cnt", "BuyGem1Cnt", "BuyGem2Cnt", "BuyGem3Cnt", "BuyGem4Cnt"});
}
static void OfOctober(RecordLink& r) { r.Ints({"BowEmblem", "UsedBowEmblem", "GetBowEmblem"}); }
static void OfNovember(RecordLink& r) { r.Int("Artifact58Lv"); }

// ---- taking it back
void PlayCloudDataManager::LoadFromCloud() {
  // A second press while the first still waits for its answer is dropped without a message.
  if (!the<OrvaskCloudSaveData>().playGamesLinkedOn) Toast("NeedLinkMent", MessagePopupUI::Error);
  else if (!isProcessing) Load();
}
Routine PlayCloudDataManager::Load() {
  isProcessing = true;
  Toast("LoadDataTryMent", MessagePopupUI::Normal);
  auto answer = the<CloudService>().OldSave();
  while (answer->Waits()) co_await NextStep();
  // May be free again already: nothing below waits, so no other load can come between.
  isProcessing = false;
  const bool opened = answer->failure == CloudService::None;
  // "0" tells the player that the cloud gave no answer, "1" that a part can't be read. Data that
  // is no text is treated as empty; that makes a single part, too few for a save, and ends in
  // NoDataError.
  const std::string refused = opened ? ProcessCloudData(answer->data.is_string() ? answer->data.get<std::string>() : "") : "0";
  if (!refused.empty()) Toast("PrivateCloudDataLoadError", MessagePopupUI::Error, refused);
  else Toast("PrivateCloudDataLoadSuccess", MessagePopupUI::Special);
}

// The bag, the equipment and the main record are always there; the others came with later versions.
std::string PlayCloudDataManager::ProcessCloudData(const std::string& text) {
  // The order is that of the parts in the text, so an entry can't be moved or put in between
  // without misreading old saves.
  enum Part { Bag, Equipment, Main, Warehouse, July, September, October, November, PartCount };
  constexpr std::string_view separator = "!*-*!";
  std::vector<std::string> parts;
  // With "a!*-*!b" the first turn finds the separator at 1 and takes "a"; the next begins at 1 + 5
  // = 6, finds none and takes "b". The length is then far too large, but substr stops at the end
  // of the text, and `to` ends the loop.
  for (size_t from = 0, to = 0; to != text.npos; from = to + separator.size())
    parts.push_back(text.substr(from, (to = text.find(separator, from)) - from));
  if (parts.size() <= Main) return Say("CloudTable", "NoDataError");
  // Parts that an older save lacks become empty texts, so each can be asked for by its name below;
  // surplus ones are dropped.
  parts.resize(PartCount);

  struct {
    Part part;
    void (*members)(RecordLink&);
  } static constexpr records[] = {
      {October, OfOctober}, {Main, MainRecord}, {July, OfJuly}, {September, OfSeptember}, {November, OfNovember}};
  constexpr const char* damaged = "1";
  RecordLink::Writes writes;   // all or nothing
  for (auto& [part, members] : records) {
    // An empty main record isn't passed over like the others but goes on to the checks, as no save
    // is complete without it.
    if (parts[part].empty() && part != Main) continue;
    Json record = ParseRecord(parts[part]);
    if (!record.is_object()) return damaged;
    RecordLink link(record, writes);
    members(link);
    if (!link.Sound()) return damaged;
    // Only a save with at least this device's time is taken: 3000 seconds against 5000 here is
    // refused, equal times pass. A record without PlayTime counts as 0. Sound comes first, so a
    // damaged record is reported as such.
    if (part == Main && record.value("PlayTime", 0) < Preferences::GetInt("PlayTime")) return Say("CloudTable", "PlayTimeError");
  }
  // Only a trial reading: the managers get the same texts again below, when it is too late to
  // refuse. The warehouse may be missing, the other two may not.
  if (!ItemList::FromCopy(parts[Bag], "invenItemInfos") || !EquipmentManager::CanRead(parts[Equipment])) return damaged;
  if (!parts[Warehouse].empty() && !ItemList::FromCopy(parts[Warehouse], "storageItemInfos")) return damaged;

  // No return for an error may come after this line, or the device would be left with half of each
  // save.
  for (auto& write : writes) write();
  Preferences::SetText("PlaygameId", the<OrvaskCloudSaveData>().GetPlayerID());
  // The writes have gone past whatever was read from the preferences earlier, so this comes before
  // the managers and screens work with the new values.
  OrvaskCloudSaveData::ReadAgain();
  the<InventoryManager>().LoadInventoryWithCloud(parts[Bag]);
  the<EquipmentManager>().LoadEquipmentWithCloud(parts[Equipment]);
  the<StorageManager>().LoadStorageWithCloud(parts[Warehouse], 0);
  the<InventoryUI>().SetInfoWithCloud();
  the<CloudUI>().SetCloudPanelOn(false);
  the<MainCenterUI>().ShowBalances();   // the closing menu leaves its own on the screen
  the<MainCenterUI>().SetOptionPanelOn(false);
  return "";
}

void PlayCloudDataManager::DeleteDatas() {
  // Silent on purpose of its callers' needs: CloudUI::DeleteCloudDatas calls this for every
  // account, linked or not, while DeletePrivateCloudDatas tells the player about a missing link
  // itself.
  if (!the<OrvaskCloudSaveData>().playGamesLinkedOn) return;
  the<CloudService>().DeleteOldSave();
  Toast("PrivateCloudDataDeleteSuccess", MessagePopupUI::Normal);
}
