// What the bosses of a stage can drop, and how likely. The drops themselves, and the counters that make an item likelier with every
// kill without it, belong to the monsters.
#include <algorithm>
#include "core/colored.h"
#include "core/reward_levels.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/texts.h"
#include "screens/town/drop_rows.h"
#include "screens/town/portal_ui.h"

using enum ItemCode;
using Item = ItemCode;
using Drop = PortalUI::Drop;
using Drops = std::vector<Drop>;
// The scene lists have rows named 0 to 29, and drops past kDropRows would not be shown. Item
// numbers from kSecondList on mean the second list, so 103 is its row 3.
constexpr int kTowers = StageManager::towerNum, kDropRows = 30, kSecondList = 100;

static int Missed(Item counted) { return Preferences::GetInt(NameOf(counted)); }
// The last entry stands for every higher difficulty: By(5, {3, 2, 2, 1}) is 1. The list must not
// be empty.
static int By(int difficulty, std::initializer_list<int> chances) {
  return chances.begin()[std::min<size_t>(difficulty, chances.size() - 1)];
}
// These chances are in hundredths of a per cent and have no counter, unlike the whole per cents of
// the equipment, stones and tokens. The last flag tells ChanceText which unit it has.
static void AddAll(Drops& drops, std::initializer_list<Item> items, Rarity frame, int hundredths) {
  for (Item item : items) drops.push_back({item, frame, hundredths, false, true});
}

// ---- towers
static void AddPiece(Drops& drops, Item family, Rarity rarity, int t, int d, int chance) {
  // The counter is looked up by tower and difficulty together, while the row shows the piece by
  // tower alone. Using t for both would mix the misses of all difficulties.
  const int missed = Missed(Gear(family, rarity, kTowers * d + t));
  drops.push_back({Gear(family, rarity, t), rarity, chance + missed, family == Bow0000});   // a bow with its skill
}
static void AddEquipment(Drops& drops, Rarity rarity, int t, int d, int chance) {
  for (Item family : {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000, Earring0000}) AddPiece(drops, family, rarity, t, d, chance);
}
static void AddReinforceStone(Drops& drops, int chance) { drops.push_back({ReinforceStone, Unique, Missed(ReinforceStone) + chance}); }

static Drops OfGatekeepers(int t, int d) {
  Drops drops;
  AddEquipment(drops, Unique, t, d, By(d, {3, 2, 2, 1}));
  // By is asked from difficulty 3 on, hence d - 3. Tower 2 at difficulty 4 gives 2 * 4 + 51 = 59,
  // plus the misses.
  if (d >= 3) AddReinforceStone(drops, t * By(d - 3, {3, 4}) + By(d - 3, {15, 51, 99}));
  AddAll(drops, {DemonsBone, DemonsFang, DemonsHorn, DemonsCore}, Unique, By(d, {100, 200, 300, 350, 400}));
  AddAll(drops, {JewelOfFate, JewelOfPotential, JewelOfChaos}, Legend, 10 * d + 10);
  return drops;
}

static void AddToken(Drops& drops, int t, int d) {   // for the goddess; only the last tower has one of its own difficulty
  // At difficulty 0 the other towers arrive at -1 and so add no token.
  int n = t == kTowers - 1 ? d : d - 1;
  // The counter is named after the difficulty of the token, so the last tower at n and the other
  // towers at n + 1 read the same one. Only the last tower has n equal to d and starts from 12.
  if (n >= 0)
    drops.push_back({OtherWorldItem + n, Unique, (n == d ? 12 : 7) + Preferences::GetInt("GetLastBossKillAndGet" + std::to_string(n))});
}

struct JewelChances {
  // Hundredths of a per cent, multiplied by d + 1 in OfMaster; often serves both JewelOfFate and
  // JewelOfChaos.
  int often, potential, rare;
};
static Drops OfMaster(int t, int d, JewelChances jewels) {
  Drops drops;
  int chance = By(d, {3, 2, 2, 2, 2, 1}), parts = By(d, {200, 400, 600, 900, 1200});
  AddEquipment(drops, Legend, t, d, chance);
  if (d >= 1) AddPiece(drops, Necklace0000, d >= 4 ? Legend : Unique, t, d, chance);
  if (d >= 3) AddReinforceStone(drops, t * By(d - 3, {7, 8, 10}) + By(d - 3, {30, 114, 210}));
  AddToken(drops, t, d);
  AddAll(drops, {DemonsBone, DemonsFang, DemonsHorn, DemonsCore}, Unique, parts);
  AddAll(drops, {DemonsEmblem}, Unique, parts / 2);
  if (d >= 2) AddAll(drops, {DemonsBrightHorn, GoldenScroll, ExperienceBook}, Unique, 200 * d - 200);
  // The last tower splits its energy over two kinds at a lower chance each: at difficulty 1 both
  // have 0.3%, where another tower gives its single kind 0.5%.
  if (t == kTowers - 1) AddAll(drops, {LightningEnergy, SoulEnergy}, Legend, 15 * d + 15);
  else AddAll(drops, {EnergyOfTower(t)}, Legend, 25 * d + 25);
  AddAll(drops, {JewelOfFate}, Legend, jewels.often * (d + 1));
  AddAll(drops, {JewelOfPotential}, Legend, jewels.potential * (d + 1));
  AddAll(drops, {JewelOfChaos}, Legend, jewels.often * (d + 1));
  AddAll(drops, {JewelOfChance, JewelOfAbyss}, Legend, jewels.rare * (d + 1));
  return drops;
}

// ---- other worlds
static Drops CommonOfWorld(int w, int d) {
  Drops drops;
  // Ends at difficulty 1 because RareOfWorld lists a legend necklace from 2 on.
  if (d <= 1) AddPiece(drops, Necklace0000, Unique, kTowers - 1, d, 2);
  // Ten codes are set aside for each world: world 2 at difficulty 3 is 23 past OtherWorldItem00.
  Item token = OtherWorldItem00 + (10 * w + d);
  drops.push_back({token, Unique, std::min(Missed(token) + 5, 100)});
  if (d >= 2) AddReinforceStone(drops, By(d - 2, {75, 200, 350, 500}));
  int parts = By(d, {300, 600, 900, 1200, 1500});
  AddAll(drops, {DemonsBone, DemonsFang, DemonsHorn, DemonsCore}, Unique, parts);
  AddAll(drops, {DemonsEmblem}, Unique, parts / 2);
  // The cap by parts takes hold only above difficulty 7, where both sides are 1500.
  if (d >= 2) AddAll(drops, {DemonsBrightHorn}, Unique, std::min(250 * d - 250, parts));
  if (d >= 1) AddAll(drops, {GoldenScroll, ExperienceBook}, Unique, 200 * d);
  return drops;
}

static Drops RareOfWorld(int w, int d) {
  Drops drops;
  // Counted for each difficulty, though the item shown is the same for all of them.
  for (Item family : {Bow0000, Earring0000})
    drops.push_back({WorldGear(family, w), Legend, 2 + Missed(WorldGear(family, w, d)), family == Bow0000});
  if (d >= 4) drops.push_back({WorldGear(Necklace0000, w), Legend, 2 + Missed(WorldGear(Necklace0000, w))});
  else if (d >= 2) AddPiece(drops, Necklace0000, Legend, kTowers - 1, d, 2);
  // Offered only while weaponNum is at most 2 and no BowEmblem lies in the inventory, so the list
  // can change between two openings.
  if (the<EquipmentManager>().weaponNum <= 2 && !the<InventoryManager>().ExistsInventoryItem(BowEmblem))
    drops.push_back({BowEmblem, Legend, Missed(BowEmblem) + 3});
  // Indexed by world number, so the order matters. World 4 gets all four energies, each at a third
  // of what worlds 0 to 3 give for their one.
  constexpr std::array energies{FireEnergy, LightningEnergy, IceEnergy, SoulEnergy};
  if (w < 4) AddAll(drops, {energies[w]}, Legend, 150 * (d + 1));
  if (w == 4) AddAll(drops, {FireEnergy, IceEnergy, LightningEnergy, SoulEnergy}, Legend, 50 * (d + 1));
  AddAll(drops, {JewelOfFate}, Legend, 100 * (d + 1));
  AddAll(drops, {JewelOfPotential}, Legend, 40 * (d + 1));
  AddAll(drops, {JewelOfChaos}, Legend, 100 * (d + 1));
  AddAll(drops, {JewelOfChance, JewelOfAbyss}, Legend, 10 * (d + 1));
  return drops;
}

// ---- rows
static std::string ChanceText(const Drop& drop) {
  if (!drop.hundredths) return std::to_string(drop.per) + "%";
  std::string text = std::to_string(drop.per / 100);
  // The tenths digit is written even when it is 0, and a trailing 0 is dropped: 1005 becomes
  // 10.05%, 1050 becomes 10.5% and 1000 just 10%.
  if (int rest = drop.per % 100; rest) text += "." + std::to_string(rest / 10) + (rest % 10 ? std::to_string(rest % 10) : "");
  return Colored("F9717B", text + "%");
}

// Rows left over from a longer list are switched off, so a list can be refilled without clearing
// it first.
static void Fill(Object& list, const Drops& drops) {
  for (int i = 0; i < kDropRows; ++i) {
    Ref<Object> row = list.Find(std::to_string(i));
    bool shown = i < static_cast<int>(drops.size());
    row->SetActive(shown);
    if (!shown) continue;
    ShowDrop(*row, drops[i].item, drops[i].frame, drops[i].skill);
    row->Find("Text")->Get<Text>()->text = ChanceText(drops[i]);
  }
}

// ---- the drops of this floor
void PortalUI::SetThisDropInfoPopup(bool on) {
  thisDropInfoPopupOn = on;
  if (on) {
    // ExampleLevel reads selected, so the current floor takes its place while this popup is open
    // and the former choice is put back on closing. Open and close must alternate: a second
    // opening in a row would save the current floor over that choice.
    shownTower = selected;
    selected = now;
    int t = static_cast<int>(now.type);
    bool master = now.floor == StageManager::towerMaxFloor[t];
    itemList0 = master ? OfMaster(t, now.difficult, {40, 40, 2}) : OfGatekeepers(t, now.difficult);
    // This popup has one list only; with the second empty, item numbers from 100 on find no row
    // and close the box.
    itemList1.clear();
    Fill(*thisDropList, itemList0);
    thisDropBoss->text = Filled(Say("Stage", master ? "Owner" : "Gatekeeper"), "TARGET0", StageManager::GetTowerName(now.type, 0, false));
    thisDropRetry->text = Filled(Say("Stage", "Floor"), "TARGET0", std::to_string(now.floor)) + " - " + Say("DeathUI", "Retry");
  } else {
    selected = shownTower;
    SetItemInfoBox(-1);
    the<SoundEffectManager>().UseButtonSound();
  }
  thisDropPanel->object().SetActive(on);
}

// ---- the drops of the tower or world shown
void PortalUI::ClickDropInfoPopupOn(bool on) {
  clickDropInfoPopupOn = on;
  if (on) {
    // Both popups share itemList0 and itemList1, so they are rebuilt at each opening, before the
    // rows are filled.
    if (ShowsWorld()) FillWorldDrops();
    else FillTowerDrops();
    Fill(*uniqueList, itemList0);
    Fill(*legendList, itemList1);
    the<SoundEffectManager>().UsePopupOnSound();
  } else {
    SetItemInfoBox(-1);
    the<SoundEffectManager>().UseButtonSound();
  }
  dropPanel->object().SetActive(on);
}

bool PortalUI::ShowsWorld() const { return otherWorldOn && the<StageManager>().GetTargetOtherWorldType() != OtherWorldType::OtherWay; }

void PortalUI::FillTowerDrops() {
  int t = static_cast<int>(selected.type), d = selected.difficult;
  itemList0 = OfGatekeepers(t, d), itemList1 = OfMaster(t, d, {50, 40, 5});
  dropTitle->text = StageManager::GetDifficultColorTxPortalUI(d, StageManager::GetTowerName(selected.type, d, true));
  dropContents->text = Say("Stage", "PortalInfoMain");
  uniqueTitle->text = Say("Stage", "PortalInfoUnique"), legendTitle->text = Say("Stage", "PortalInfoLegend");
}

void PortalUI::FillWorldDrops() {
  auto& stages = the<StageManager>();
  auto type = stages.GetTargetOtherWorldType();
  int w = static_cast<int>(type), d = stages.GetTargetOtherWorldDifficult();
  itemList0 = CommonOfWorld(w, d), itemList1 = RareOfWorld(w, d);
  std::string boss = Say("Stage", "OtherWorldBoss" + std::to_string(w));
  dropTitle->text = StageManager::GetTowerName(type, d, true);
  dropContents->text = Say("Stage", "OtherPortalInfoMain");
  uniqueTitle->text = Filled(Say("Stage", "OtherPortalInfoUnique"), "{TARGET}", boss);
  legendTitle->text = Filled(Say("Stage", "OtherPortalInfoLegend"), "{TARGET}", boss);
}

// ---- an example of one item
int PortalUI::ExampleLevel(bool secondList) const {
  // Takes the higher of the content's level and the level reached, the latter held to the top
  // floor of the tower, and goes one below it.
  int d = selected.difficult, top = StageManager::LevelOf({selected.type, StageManager::towerMaxFloor[static_cast<int>(selected.type)], d});
  int reached = std::min(top, the<StageManager>().GetHighLevel());
  int level = ShowsWorld() ? StageManager::towerDifficultMax + d * StageManager::levelsPerDifficulty + 2 : StretchLevel(top, d);
  int example = std::max(level, reached) - 1;
  // Gatekeepers stand below the master, so their example is lowered by the floors not yet open,
  // and by at least 1. With 10 floors and 7 open, 3 come off; with all 10 open, still 1.
  if (!secondList && level >= reached && !ShowsWorld()) {
    int floors = StageManager::towerMaxFloor[static_cast<int>(selected.type)];
    example -= std::max(floors - OpenFloors(), 1);
  }
  return CompressLevel(example);
}

void PortalUI::SetItemInfoBox(int itemNum) {
  bool second = itemNum >= kSecondList;
  const Drops& drops = second ? itemList1 : itemList0;
  size_t row = static_cast<size_t>(second ? itemNum - kSecondList : itemNum);
  // The sign is tested on itemNum because row is unsigned: -1 turns into a huge number there. A
  // number past the end closes the box as -1 does, and the return below keeps drops[row] within
  // range.
  bool on = itemNum >= 0 && row < drops.size();
  itemBox->object().SetActive(on);
  if (!on) return;
  const Object& list = thisDropInfoPopupOn ? *thisDropList : second ? *legendList : *uniqueList;
  ShowItemExample(*itemBox, *ItemInfo::New(ExampleLevel(second), drops[row].item, 1), 2 + second,
                  *list.Find(std::to_string(row))->Get<Widget>());
}
