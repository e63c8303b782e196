/*
 * Does for the bot what a player does between fights: learns skills, changes equipment, sees to
 * quests, sells, and spends gold and Vyre. It works through the game's own managers and panels,
 * opening a panel before it touches anything on it. Run sets the order, in which each step leaves
 * the bag or the purse ready for the next. Purchases are weighed by one estimate of what an item
 * is worth to the hero, and the gold left over is remembered from visit to visit to judge his
 * income. Prepare stands apart: it lifts a hero straight to the strength of a given floor.
 */
#include "errands.h"
#include <algorithm>
#include <map>
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/upgrade_costs.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/skill_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "screens/bag/inventory_ui.h"
#include "screens/town/quest_ui.h"
#include "screens/town/shop_ui.h"
#include "screens/town/upgrade_item_ui.h"

// Learning and dressing need no town, so they come before the check. Wear runs again after Quests,
// so that whatever came into the bag there is tried on before Sell clears it out. Invest is last
// and gets the gold that the potions left.
void Errands::Run() {
  Learn();
  Wear();
  const bool town = the<DungeonGenerationSystem>().shopNPC->ActiveSelf();   // above the last tower that he conquered nobody lives
  if (!town || the<StageManager>().nowStatusInOtherWorld) return;
  Quests();
  Wear();
  Sell();
  Artifacts();
  Potions();
  Invest();
}

// ---- quests and skills
void Errands::Quests() {
  auto& board = the<QuestUI>();
  auto& manager = the<QuestManager>();
  board.SetQuestPanel(true);
  // The steps for one quest level build on each other, so the manager is asked anew after the
  // clicks: an old quest may leave the place, then a new one is looked for, then the button is
  // clicked if there is still none.
  for (int n = 0; n < QuestManager::maxQuestListNum; ++n) {
    auto level = static_cast<QuestManager::QuestLevel>(n);
    if (manager.GetQuestStatus(level) == 2) board.ClickButton(n);
    auto* quest = manager.GetQuestWithLevel(level);
    if (quest && !quest->Done() && quest->tower != the<StageManager>().GetTowerType(false)) {   // he won't come back there
      // This click picks the quest, as ClickGiveUpQuest isn't told which one is meant.
      board.ClickButton(n);
      board.ClickGiveUpQuest();
    }
    if (!manager.IsQuestExists(level) && !manager.GetReadyQuestWithLevel(level)) board.TryRefreshQuest(n);
    if (!manager.IsQuestExists(level)) board.ClickButton(n);
  }
  board.SetQuestPanel(false);
}
void Errands::Learn() {
  using enum CharSkill;
  struct Goal {
    CharSkill skill;
    int level;
  };
  // Levels are totals to reach, not steps: {AttackSpeedUp, 3} after {AttackSpeedUp, 1} means two
  // more upgrades. The list is walked from its start each time, and goals already reached cost
  // nothing. The first upgrade that fails ends the visit, so the order is also the priority.
  static constexpr Goal plan[] = {{MoveSpeedUp, 1},      {AttackSpeedUp, 1},       {PiercingUp, 1},   {CriticalUp, 1},
                                  {AttackDistanceUp, 1}, {AttackSpeedUp, 3},       {MpUp, 1},         {MpRecovery, 1},
                                  {SixShot, 1},          {MultiShot, 1},           {SecondChance, 1}, {Resurrection, 1},
                                  {AttackDistanceUp, 2}, {CriticalUp, 3},          {Dash, 1},         {DashCooldownTime, 1},
                                  {DecreaseSkillMp, 1},  {IncreaseSkillDamage, 3}, {MpRecovery, 2},   {DecreaseSkillDelay, 3},
                                  {PiercingUp, 3},       {AttackDistanceUp, 3},    {DashAccumNum, 1}, {Evasion, 3}};
  auto& skills = the<CharSkillManager>();
  for (auto [skill, level] : plan)
    while (skills.GetCharSkillLv(skill) < level)
      if (!skills.UpgradeCharSkill(skill)) return;   // he saves for it
}

// ---- equipment
using Slot = EquipmentManager::EquipmentSlot;
// Weapons and rings have two slots each, so a type alone doesn't say where an item goes.
struct Place {
  Slot slot;
  EquipmentType type;
  const char* name;
};
// Take counts icons along this order, so moving a line would make it upgrade the wrong piece. Wear
// also picks the first place that fits from here.
static constexpr Place kPlaces[] = {   // in the smith's order
    {Slot::Weapon0, EquipmentType::Weapon, "bow"},     {Slot::Weapon1, EquipmentType::Weapon, "bow"},
    {Slot::Armor, EquipmentType::Armor, "armour"},     {Slot::Head, EquipmentType::Head, "hat"},
    {Slot::Shoes, EquipmentType::Shoes, "shoes"},      {Slot::Ring0, EquipmentType::Ring, "ring"},
    {Slot::Ring1, EquipmentType::Ring, "ring"},        {Slot::Necklace, EquipmentType::Necklace, "necklace"},
    {Slot::Earring, EquipmentType::Earring, "earring"}};

// Null for an empty slot; Worth takes that as 0.
static ItemPtr Worn(Slot slot) { return the<EquipmentManager>().GetItemInfoWithEquipSlot(slot); }

// Adds up the item's options, each weighted by its share of what the hero has now. With a power of
// 500, 50 Attack count 0.1, and 10 AttackSpeed add 0.06. The same item is therefore worth less to
// a stronger hero, and values should be compared at the same moment. Options not in the table
// count nothing.
static double Worth(const ItemPtr& item) {   // how much stronger it makes the hero, as a share
  if (!item) return 0;
  using enum ItemOption;
  auto& hero = the<PlayerInfo>();
  const double power = hero.GetAmountPower(0).AsDouble() + 1, health = static_cast<double>(hero.GetMaxHP());
  // The 250 keeps the first points of defence from counting out of all proportion.
  const double defence = 250 + hero.GetAmountDefence().AsDouble();
  const std::map<ItemOption, double> each{
      {Attack, 1 / power},      {NormalAttack, 0.01}, {AttackSpeed, 0.006}, {Critical, 0.005}, {SkillAtacck, 0.003},
      {Defence, 0.9 / defence}, {HP, 0.8 / health},   {Evasion, 0.008},     {HpSteal, 0.03},   {HpRecovery, 2 / health},
      {MoveSpeed, 0.003},       {GoldUp, 0.002},      {ExpUp, 0.003},       {MP, 0.0003},      {MpRecovery, 0.002}};
  double sum = 0;
  for (int n = 0; n < item->GetItemHaveOptionNum() + item->GetPlusHaveOptionNum(); ++n)
    if (auto share = each.find(item->GetItemOption(n)); share != each.end())
      sum += share->second * static_cast<double>(item->GetItemOptionValue(n));
  if (item->equipType != EquipmentType::Weapon) return sum;
  const auto& skill = SkillManager::InfoOf(static_cast<SkillName>(item->GetItemOptionValue(Skill)));
  // The skill's damage over its delay: a multiplier of 2 with 3 attacks and a delay of 6 adds 0.15
  // * 2 * 3 / 6 = 0.15. An attack count of 0 is taken as 1, and a skill without a delay adds
  // nothing, which avoids dividing by zero.
  return skill.delayBase > 0 ? sum + 0.15 * skill.damageMul * std::max(skill.attackCnt, 1) / skill.delayBase : sum;
}
void Errands::Wear() {
  auto& bag = the<InventoryManager>();
  for (int round = 0; round < 2; ++round)   // what he takes off may suit the other place
    for (int i = bag.GetCurInvenNum() - 1; i >= 0; --i) {
      ItemPtr item = bag.GetItemInfo(i);
      // The small margin keeps two equal items from changing places again and again.
      auto better = [&](const Place& place) { return place.type == item->equipType && Worth(item) > Worth(Worn(place.slot)) + 1e-6; };
      // Takes the first place where the item is better, not the weakest one. With rings of 0.05
      // and 0.02 on, one of 0.06 replaces the 0.05, which can then replace the 0.02 in the second
      // round.
      auto place = std::ranges::find_if(kPlaces, better);
      if (place != std::end(kPlaces)) the<EquipmentManager>().EquipItem(place->slot, item);
    }
}
// Must come after Wear, or better equipment still in the bag would be sold. The loop touches the
// pieces one by one, and a single click after it sells them.
void Errands::Sell() {   // all equipment that he doesn't wear
  auto& shop = the<ShopUI>();
  shop.SetShopPanel(true);
  shop.SetSelectedMode();
  for (int n = 0; n < static_cast<int>(shop.bag.shown.size()); ++n)
    if (shop.bag.shown[n]->itemType == ItemType::Equipment) shop.TouchIcon(n);
  shop.ClickSellBt();
  shop.SetShopPanel(false);
}
std::string Errands::Gear() const {
  static constexpr const char* rarities[] = {"normal", "rare", "unique", "legendary"};
  std::string text;
  for (const Place& place : kPlaces)
    if (ItemPtr item = Worn(place.slot)) {
      // Rarities above 3 are called legendary too, which keeps the index inside the array.
      const char* rarity = rarities[std::min(item->ThisItemRarity(), 3)];
      text += (text.empty() ? "" : ", ") + std::string(place.name) + " " + std::to_string(item->GetItemLevel()) + " " + rarity;
    }
  return text;
}

// ---- gold
static void BuyPotions(int kind, int wanted, double share) {   // share: of the gold, at most
  auto& shop = the<ShopUI>();
  for (size_t n = 0; n < shop.shop.shown.size(); ++n) {
    ItemPtr stack = shop.shop.shown[n];
    if (ItemInfo::IsPotionType(stack->item) != kind) continue;
    // With 1000 gold, a share of 0.4 and a price of 20 he can afford 20; if he wants 30 and has
    // 18, he buys the missing 12.
    const double affordable = the<PlayerInfo>().GetHaveGolds().AsDouble() * share / static_cast<double>(stack->GetCostGold(1));
    const int missing = wanted - the<InventoryManager>().GetItemAmountNum(stack->item);
    // Compared as doubles before the cast, so a huge fortune can't overflow the int.
    const int count = static_cast<int>(std::min<double>(missing, affordable));
    // Covers having more than enough, where missing is negative. A stack too small for the whole
    // count is passed over for the next one.
    if (count < 1 || count > stack->GetItemOptionValue(ItemOption::Number)) continue;
    shop.TouchIconWithShopPanel(static_cast<int>(n));
    shop.Trade(count);
    return;
  }
}
// Each share is of the gold at that moment: of 1000, health may take 400 and mana then 5 percent
// of the remaining 600, so more than half is left for Invest.
void Errands::Potions() {   // a boss costs a dozen
  the<ShopUI>().SetShopPanel(true);
  BuyPotions(0, 30, 0.4);    // health
  BuyPotions(1, 10, 0.05);   // mana
  the<ShopUI>().SetShopPanel(false);
  auto& bag = the<InventoryManager>();
  for (int n = 0; n < bag.GetCurInvenNum(); ++n) the<InventoryUI>().SetQuickItemWithDropItem(bag.GetItemInfo(n)->item);
}

// The first Vyre is saved for this artifact: it doubles the health of a young hero.
static constexpr int kFeather = static_cast<int>(ArtifactName::RedFeather);

// Picks the most gain per gold among the shop's goods and the smith's upgrades: 0.1 for 200 beats
// 0.3 for 1000. If nothing qualifies the offer has no item, which Invest checks.
Errands::Offer Errands::BestOffer() {
  Offer best;
  auto consider = [&](Offer offer) {
    if (offer.slot == Slot::Weapon1) offer.gain *= 0.15;   // that bow only serves its skill
    if (offer.gain / offer.price > best.gain / best.price) best = offer;
  };
  for (auto& item : the<ShopUI>().shop.shown) {   // as it was last seen
    const auto gold = item->GetCostGold(0);
    // A full bag rules out the shop, since a purchase needs room there before it is put on. Goods
    // that cost Vyre are left alone.
    if (item->GetCostVyre(0) > 0 || !the<PlayerInfo>().CheckGold(gold) || the<InventoryManager>().IsFull()) continue;
    for (const Place& place : kPlaces)
      if (place.type == item->equipType)
        consider({Worth(item) - Worth(Worn(place.slot)), static_cast<double>(gold), item, place.slot, true});
  }
  // Until the feather has level 2, the first goal in Artifacts, upgrades that cost Vyre are passed
  // over.
  const bool saves = the<ArtifactManager>().GetArtifactLevel(kFeather) < 2;
  for (const Place& place : kPlaces) {
    ItemPtr item = Worn(place.slot);
    auto cost = UpgradeCosts::GetUpgradeCost(item);
    if (UpgradeCosts::CheckItemPossible(item) && (cost.vyre < 1 || !saves))
      consider({Worth(item->GetUpgradeThisItemInfo()) - Worth(item), cost.gold.AsDouble(), item, place.slot});
  }
  return best;
}
void Errands::Take(const Offer& offer) {
  if (offer.ofShop) {
    auto& shop = the<ShopUI>();
    shop.SetShopPanel(true);
    // Finds the position by the item itself, so the offer must come from the list that the shop
    // still shows.
    shop.TouchIconWithShopPanel(static_cast<int>(std::ranges::find(shop.shop.shown, offer.item) - shop.shop.shown.begin()));
    shop.Trade(0);
    shop.SetShopPanel(false);
    the<EquipmentManager>().EquipItem(offer.slot, offer.item);
    return;
  }
  auto& smith = the<UpgradeItemUI>();
  int icon = 0;   // what is worn comes first
  // Empty slots have no icon: with a first bow and armour but no second bow, the hat is icon 2.
  for (const Place* place = kPlaces; place->slot != offer.slot; ++place) icon += Worn(place->slot) != nullptr;
  smith.SetUpgradeItemPanel(true);
  smith.TouchIcon(icon);
  smith.TryUpgradeOnce();
  smith.SetUpgradeItemPanel(false);
}
void Errands::Invest() {   // what gives little for its price can wait for the next floor
  auto& hero = the<PlayerInfo>();
  // What came in since the last visit, net of potions, or nine tenths of the old estimate if that
  // is more. With 200 left and 1200 now it is 1000; if the next visit brings 300, it falls just to
  // 900, so one poor floor doesn't stop his spending.
  income = std::max(income * 0.9, hero.GetHaveGolds().AsDouble() - left);
  // Offers are worked out anew after each purchase, as it changes what the next is worth. A round
  // that leaves the gold as it was ends the loop, whether no offer was good enough or the trade
  // didn't come about.
  for (BigInt before = 0; before != hero.GetHaveGolds();) {   // until nobody takes his gold
    before = hero.GetHaveGolds();
    // With an income of 1000, a gain of 0.03 justifies a price below 2000.
    if (Offer offer = BestOffer(); offer.item && offer.gain * income > 0.015 * offer.price) Take(offer);
  }
  left = hero.GetHaveGolds().AsDouble();
}

// ---- Vyre
void Errands::Artifacts() {
  using enum ArtifactName;
  auto& artifacts = the<ArtifactManager>();
  auto raise = [&](int n) { return artifacts.GetUpgradePossibleArtifact(n) && artifacts.TryBuyArtifact(n); };
  static constexpr std::pair<ArtifactName, int> plan[] = {{RedFeather, 2}, {BlackFeather, 1}, {RedCrystal, 1},   {YellowCrystal, 1},
                                                          {RedFeather, 3}, {BlackFeather, 2}, {RedCrystal, 2},   {YellowCrystal, 2},
                                                          {RedFeather, 4}, {RedCrystal, 4},   {YellowCrystal, 4}};
  // Stops at the first goal he can't reach, so that Vyre is saved for it and not spent on later
  // ones.
  for (auto [artifact, level] : plan) {
    const int n = static_cast<int>(artifact);
    while (artifacts.GetArtifactLevel(n) < level && raise(n)) {}
    if (artifacts.GetArtifactLevel(n) < level) break;
  }
  for (int n = static_cast<int>(GoldenTwig); n < ArtifactManager::artifactNum; ++n) {   // what takes only things found on the way
    auto* price = artifacts.GetUpgradeMatInfo(n, artifacts.GetArtifactLevel(n));
    // One level a visit at most, and nothing that asks for Vyre, so this doesn't draw on the
    // savings for the plan.
    if (price && std::ranges::none_of(*price, [](auto& part) { return part.item == ItemCode::Vyre; })) raise(n);
  }
  // Set on every visit because the level is passed along and may have risen.
  if (int level = artifacts.GetArtifactLevel(kFeather); level > 0) artifacts.SetMainArtifact(kFeather, level);
}

// Levels him up by granting the experience his current level asks for, again and again. The cap at
// maxLevel matters: beyond it the loop could not end. highLevel is raised in the manager and in
// the preferences alike, and an easier floor doesn't lower it.
void Errands::Prepare(int stageLevel) {
  auto& hero = the<PlayerInfo>();
  the<StageManager>().highLevel = std::max(the<StageManager>().highLevel, stageLevel);
  Preferences::SetInt("HighLevel", the<StageManager>().highLevel);
  while (hero.GetLevel() < std::min(stageLevel, PlayerInfo::maxLevel)) hero.GetExps(hero.maxExps);
  for (ItemCode kind : {ItemCode::Bow0000, ItemCode::Armor0000, ItemCode::Head0000, ItemCode::Shoes0000, ItemCode::Ring0000})
    the<InventoryManager>().GetItem(ItemInfo::New(stageLevel, ::Gear(kind, Legend, RandomInt(0, 13)), 1), true);
  // Has to come before the bag is cleared, or the new equipment would be lost with the rest. What
  // he took off goes too.
  Wear();
  the<InventoryManager>().DeleteAllDatas();
}
