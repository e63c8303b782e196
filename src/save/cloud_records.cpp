// The whole save as named texts, and back. One list of what belongs to each record serves both ways.
#include "core/environment_set.h"
#include "core/stage_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/pet_manager.h"
#include "hero/quest_manager.h"
#include "platform/objects/scene.h"
#include "save/orvask_cloud_save_data.h"
#include "save/record_link.h"
#include "screens/bag/inventory_ui.h"
#include "screens/menu/setting_ui.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/town/quest_ui.h"

// ---- the records
static void Skills(RecordLink& r) {
  r.Array("UseCharSkillPoint", 5, Numbered("UseCharSkillPoint"));
  r.Array("HaveCharSkillPoint", 5, Numbered("HaveCharSkillPoint"));
  // The preset's number ends the key: preset 2 of a skill is that skill's name followed by
  // "CharLv2".
  r.Table("CharLv", 5, static_cast<int>(CharSkill::End),
          [](int preset, int skill) { return NameOf(static_cast<CharSkill>(skill)) + "CharLv" + std::to_string(preset); });
}
static void Settings(RecordLink& r) {   // what was never set is kept as it reads
  EnvironmentSet::EachThatTravels([&](const char* key, int standard) { r.Int(key, standard); });
  r.Int("QuickQuestViewCnt", QuestUI::viewQuestNum);
}
static void Store(RecordLink& r) {
  r.Ints({"RewardPass", "AutoUsePotion", "PVInApp", "PVAmount", "PVInAppCnt", "PGInAppCnt", "StartingPotionSetInAppCnt", "BuyGem0Cnt",
          "BuyGem1Cnt", "BuyGem2Cnt", "BuyGem3Cnt", "BuyGem4Cnt", "BuyGem5Cnt"});
}
static void Costumes(RecordLink& r) {
  static constexpr const char* names[] = {"JoseonCharacter", "HolyArcher0",    "DarkArcher0",    "HolyArcher1",
                                          "DarkArcher1",     "GoldArcher0",    "GoldArcher1",    "RangerArcher",
                                          "ArcherGod",       "HalfMaskArcher", "ChristmasArcher"};
  r.Int("NowEquipedModel");
  // The position in names is also the position in the saved list, so a new costume can only go at
  // the end, with the count raised. An index past the names falls back to its number: 11 would
  // give "Have11".
  r.List("HaveCostumes", 11, [](int i) { return std::string("Have") + (i < 11 ? names[i] : std::to_string(i).c_str()); });
}
static void Pets(RecordLink& r) {
  r.Array("NowSetPetNum", 5, Numbered("NowSetPetNum"), -1);
  r.List("havePets", PetManager::maxPetNum, [](int i) { return "Have" + NameOf(static_cast<PetType>(i)); });
}
static void Drops(RecordLink& r) {
  constexpr int difficulties = StageManager::DifficultLvMax, all = difficulties * StageManager::towerNum;
  using enum ItemCode;
  auto gear = [&](ItemCode family, int rarity) {
    // The first item of a family and rarity names the list as well as starting it, so renaming
    // that item would also rename the list in the cloud.
    const ItemCode first = Gear(family, rarity, 0);
    r.List(NameOf(first), all, ItemsFrom(first));
  };
  for (int rarity : {Unique, Legend})
    for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000}) gear(family, rarity);
  for (const char* counter : {"LastBossKillAndGet", "GetLastBossKillAndGet", "OtherWorldItem"})
    r.List(counter, difficulties, Numbered(counter));
  // Each world's items begin ten codes after those of the world before: world 2 has the list
  // "OtherWorldItem20", which starts at OtherWorldItem00 + 20.
  for (int world = 0; world < 5; ++world)
    r.List("OtherWorldItem" + std::to_string(world) + "0", difficulties, ItemsFrom(OtherWorldItem00 + 10 * world));
  r.List("BowOther0003", StageManager::otherNum, ItemsFrom(WorldGear(Bow0000, 0)));
  r.List("NecklaceOther0003", StageManager::otherNum, ItemsFrom(WorldGear(Necklace0000, 0)));
  for (int rarity : {Unique, Legend}) gear(Necklace0000, rarity);
}
static void ArtifactState(RecordLink& r) {
  constexpr int count = ArtifactManager::artifactNum;
  const KeyOf notice = Numbered("Artifact", "NotificationOn"), level = Numbered("Artifact", "Lv");
  r.Flag("AllArtifactNotificationOn");
  r.Array("MainArtifact", 5, Numbered("MainArtifact"), -1);
  r.Flags("ArtifactNotificationOn", count, notice);
  r.List("ArtifactLv", count, level);
  // A save made with fewer artifacts has a shorter list. The indexes it doesn't reach get level 0
  // and their notification on, rather than keep what this device has under those keys.
  r.Rest("ArtifactLv", count, [&](int i) {   // artifacts that there weren't yet
    r.Write(level(i), 0);
    r.Write(notice(i), true);
  });
}
static void Hero(RecordLink& r) {
  r.Ints({"PlayerLevel", "HaveVyres"});
  r.Long("HaveGoldsLong");
  r.Long("CurExps");
  r.Ints({"BowEmblem",      "UsedBowEmblem",  "GetBowEmblem",       "NowPresetNum",    "PlayTime",         "KilledMonster",
          "SaveLoadCnt",    "UseSkillNumber", "InvenPlusSlot",      "InvenOrderType",  "QuickItemSlot0",   "QuickItemSlot1",
          "QuickItemSlot2", "QuickItemSlot3", "QuickItemSlot4",     "StageVersionNum", "HighLevel",        "TowerType",
          "TowerFloor",     "TowerDifficult", "LastClearTowerBoss", "KilledDarkLord",  "KilledDarkDragon", "KilledDarkGod",
          "FirstBows",      "FirstPotions",   "FirstBossKill",      "GetBossItem"});
}
static void HeroTexts(RecordLink& r) {
  r.Text("HaveGoldsStr", "HaveGoldsStr");
  r.Text("CurExpsStr", "CurExpsStr");
}
static void Quests(RecordLink& r) {
  for (const char* part : {"QuestType", "QuestLevel", "QuestTower", "QuestCurNum", "QuestMaxNum", "QuestReward", "QuestTowerDifficult"})
    r.Array(part, 3, Numbered(std::string(part) + "0"));
}
static void OldAccounts(RecordLink& r) {
  r.Text("playgameId", "PlaygameId");
  r.Text("iosId", "IosId");
}
static void Warehouse(RecordLink& r) { r.List("StorageNum", 10, Numbered("StorageNum")); }

// Ties a record's name in the cloud to the function that goes through its members. Snapshot and
// Restore call the same function and differ only in the RecordLink they hand it, so a member added
// there is both sent and taken back.
struct Record {
  const char* name;
  void (*members)(RecordLink&);
};
// These names are looked up in saves already made. Under a new name Restore would find no text,
// skip the record and leave this device's values as they are.
static constexpr Record records[] = {{"CharSkillDatas", Skills},
                                     {"EnvironmentDatas", Settings},
                                     {"InAppPurchaseDatas", Store},
                                     {"CostumeDatas", Costumes},
                                     {"PetDatas", Pets},
                                     {"AccumDropPerItems", Drops},
                                     {"ArtifactInfoDatas", ArtifactState},
                                     {"PlayerInfoDatas", Hero},
                                     {"PlayerInfoNewDatas", HeroTexts},
                                     {"QuestDatas", Quests},
                                     {"OldCloudID", OldAccounts},
                                     {"StorageNumDatas", Warehouse}};

// Tab 0 has no number: 0 gives "StorageItems" and 3 gives "StorageItems3". PutBack builds the same
// names out of file names, so the two must agree.
std::string OrvaskCloudSaveData::TabItem(int tab) { return tab ? "StorageItems" + std::to_string(tab) : "StorageItems"; }

// ---- to the cloud. A warehouse tab goes along when it has changed, or when the cloud lacks it.
Json OrvaskCloudSaveData::Snapshot(const Json& inCloud) {
  Json items{{"PlayTime", EnvironmentSet::playTime}, {"VersionNum", VersionNum}};
  for (auto& [name, members] : records) {
    Json record = Json::object();
    RecordLink link(record);
    members(link);
    items[name] = record.dump(-1, ' ', false, Json::error_handler_t::replace);   // a damaged save may hold any bytes
  }
  items["InventoryItems"] = the<InventoryManager>().GetSaveInventoryStringWithOrvaskCloud();
  items["EquipmentItems"] = the<EquipmentManager>().GetSaveEquipmentStringWithCloud();
  // A tab left out here isn't lost, as CloudService::Save lays these items over those already
  // there. With an empty object as inCloud each tab goes along. The mark of change stays until
  // SendRecords knows that the save has arrived.
  for (int tab = 0; tab < StorageManager::maxStorageNum; ++tab)
    if (Preferences::GetBool(ChangedKey(tab)) || (inCloud.is_object() && !inCloud.contains(TabItem(tab))))
      items[TabItem(tab)] = the<StorageManager>().GetSaveStorageStringWithOrvaskCloud(tab);
  return items;
}

// ---- and back: first all is read, then all is written, then everybody looks again
void OrvaskCloudSaveData::ReadAgain() {
  // The queued writes must have run before this. Restore loads the items only after it, so that
  // the plus slots and storage numbers are set by then.
  the<InventoryManager>().SetPlusSlotLvWithPP();
  the<PlayerInfo>().SetInfoWithCloud();
  the<CharController>().SetModelNum();
  the<CharController>().ResetModel();
  the<EquipmentManager>().ResetAdvancedOptions();
  the<EnvironmentSet>().SetInfoWithCloud();
  the<CharSkillManager>().SetInfoWithCloud();
  the<StorageManager>().SetStorageNumbers();
  the<QuestManager>().SetInfoWithCloud();
  the<QuestManager>().AllQuestSet();
  the<QuestUI>().SetInfoWithCloud();
  the<InAppPurchaseManager>().FirstCheckNoAds();
  the<ArtifactManager>().SetInfoWithCloud();
  the<PetManager>().SetInfoWithCloud();
  the<SettingUI>().ApplyAll();
  the<StageManager>().ChangeStageInfoWithCloud(false);
}
static std::string TextIn(const Json& items, const std::string& name) {   // an empty one is like one that is missing
  auto found = items.find(name);
  return found != items.end() && found->is_string() ? found->get<std::string>() : "";
}
int OrvaskCloudSaveData::LevelInCloud() const {
  // The record is a text within the items and has to be parsed first. A missing or damaged record
  // gives 1, as does a level that is no whole number or is below 1: 0 becomes 1, 37 stays 37.
  const Json hero = ParseRecord(TextIn(inCloud, "PlayerInfoDatas")), level = hero.is_object() ? hero.value("PlayerLevel", Json()) : Json();
  return level.is_number_integer() ? std::max(level.get<int>(), 1) : 1;
}
// Takes over a whole save or nothing: each return before the first write leaves this device as it
// was. False means that something couldn't be read or that no record gave anything to write.
bool OrvaskCloudSaveData::Restore(const Json& items) {
  auto text = [&](const std::string& name) { return TextIn(items, name); };
  RecordLink::Writes writes;
  for (auto& [name, members] : records) {
    // A record that the save lacks is passed over, and its values here stay. One that is there but
    // can't be read refuses the whole save.
    if (text(name).empty()) continue;
    Json record = ParseRecord(text(name));
    if (!record.is_object()) return false;
    // Given writes, the link only queues what the members would set. Snapshot's link has none and
    // fills the record instead.
    RecordLink link(record, writes);
    members(link);
    if (!link.Sound()) return false;
  }
  const std::string bag = text("InventoryItems"), equipment = text("EquipmentItems");
  // The lists are read here only to see whether they can be. The managers get the texts themselves
  // further down.
  if (!bag.empty() && !ItemList::FromCopy(bag, "invenItemInfos")) return false;
  if (!equipment.empty() && !EquipmentManager::CanRead(equipment)) return false;
  for (int tab = 0; tab < StorageManager::maxStorageNum; ++tab)
    if (auto stored = text(TabItem(tab)); !stored.empty() && !ItemList::FromCopy(stored, "storageItemInfos")) return false;
  // A save with items but without any of the records ends here, too: a bag alone isn't loaded.
  if (writes.empty()) return false;

  for (auto& write : writes) write();
  ReadAgain();
  the<InventoryManager>().LoadInventoryWithOrvaskCloud(bag);
  the<EquipmentManager>().LoadEquipmentWithCloud(equipment);
  for (int tab = 0; tab < StorageManager::maxStorageNum; ++tab) the<StorageManager>().LoadStorageWithOrvaskCloud(text(TabItem(tab)), tab);
  the<InventoryUI>().SetInfoWithCloud();
  return true;
}

// ---- damaged files of this device. What was found since then stays, too.
static std::string Joined(const std::string& there, const std::string& here, const char* list) {
  Json all = ParseRecord(there);
  const Json since = ParseRecord(here);
  // Without a readable list from the cloud the result is empty. Otherwise entries are added
  // without comparing them: 30 there and 2 here make 32.
  if (!all.is_object() || !all[list].is_array()) return "";
  for (auto& item : since[list]) all[list].push_back(item);
  return all.dump();
}
static void PutOn(const std::string& there) {
  auto& worn = the<EquipmentManager>();
  // Has to be taken before the cloud's equipment is loaded in its place, or there would be nothing
  // left to move into the bag.
  const Json since = ParseRecord(worn.GetSaveEquipmentStringWithCloud());
  if (!EquipmentManager::CanRead(there)) return;
  worn.LoadEquipmentWithCloud(there);
  for (auto& preset : since)   // into the bag
    for (auto& entry : preset) the<InventoryManager>().GetItem(ItemInfo::FromJson(entry["itemInfo"]), false);
}
void OrvaskCloudSaveData::PutBack(const Json& items) {
  auto& bag = the<InventoryManager>();
  auto& warehouse = the<StorageManager>();
  // The name is cut at "Data", which is at 11 in "QVL-StorageData3": kind is the 7 letters from 4
  // on, "Storage", and number is "3". A name that ends with "Data" gives tab 0 and an item without
  // a number.
  for (const std::string& file : LostFiles()) {   // "QVL-StorageData3" is "StorageItems3" there
    const size_t data = file.find("Data");
    if (data == file.npos) continue;
    const std::string kind = file.substr(4, data - 4), number = file.substr(data + 4), there = TextIn(items, kind + "Items" + number);
    const int tab = std::atoi(number.c_str());
    // The bag is asked for its present contents whenever its own file comes up, so what PutOn has
    // moved into it is kept, whichever file is first.
    if (kind == "Equipment") PutOn(there);
    else if (kind == "Storage")
      warehouse.LoadStorageWithOrvaskCloud(Joined(there, warehouse.GetSaveStorageStringWithOrvaskCloud(tab), "storageItemInfos"), tab);
    else bag.LoadInventoryWithOrvaskCloud(Joined(there, bag.GetSaveInventoryStringWithOrvaskCloud(), "invenItemInfos"));
  }
  // A file still listed would be joined again by the next PutBack, and its items would be there
  // twice.
  ForgetLostFiles();
  the<InventoryUI>().SetInfoWithCloud();
}
