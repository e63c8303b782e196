// Which options an item gets when it is made, and what an option is worth. All sums are doubles, cut off at the end.
#include "core/scaling_tables.h"
#include "core/stage_tables.h"
#include "items/item_info.h"
#include "items/skill_names.h"
#include "platform/objects/random.h"

using Item = ItemInfo::Item;
using Op = ItemOption;
// Grades 0 to 4. Grade 5 has no entry: both users of the table handle it before they look up.
static constexpr double kGradeShare[] = {0.9, 0.925, 0.95, 0.975, 1};

// value x (1 + rate x what the level is above `from`), for each row
struct ValueGrowth {
  int from;
  double rate;
};
static double Grown(double value, int level, std::initializer_list<ValueGrowth> rows) {
  // Rows multiply one another. With {200, 0.002} and {250, 0.003}, level 260 gives 1.12 x 1.03 =
  // 1.1536 times the value.
  for (auto& row : rows)
    if (level > row.from) value *= 1 + row.rate * (level - row.from);
  return value;
}
// A larger divisor makes a weaker item. Rarities outside the table use entry 4, so the lookup
// can't leave the array.
static double ByRarity(const std::array<double, 6>& divisors, int rarity) { return divisors[rarity >= 0 && rarity <= 5 ? rarity : 4]; }
static double Graded(double value, int grade, double legend) {
  if (grade == 5) return value * legend;
  return value * (grade >= 0 && grade < 5 ? kGradeShare[grade] : 0.95);
}

// ---- the main stat
double ItemInfo::TowerFactor(int level) {
  const auto stage = StageTables::GetTowerTypeWithItemLevel(level);
  // step numbers the towers through all difficulties, so the first tower of a new difficulty
  // follows the last of the one before.
  const int tower = static_cast<int>(stage.type), step = stage.difficult * StageTables::towerNum + tower;
  if (step < 1) return 1;
  const double before = ScalingTables::TowerValue(step - 1);
  // Goes in a straight line from the value of the step before to that of this one: with 10 and 14,
  // half the floors give 12. The cast keeps the floor share a fraction; between integers it would
  // be 0 below the top.
  return before + (ScalingTables::TowerValue(step) - before) * (static_cast<float>(stage.floor) / StageTables::towerMaxFloor[tower]);
}
int64_t ItemInfo::GetItemOptionNumWeaponAttack(int lv, int rarity, int grade) {
  double value = (12 * lv + 40) * TowerFactor(lv) * ScalingTables::LevelValue(lv);
  value = Grown(value, lv, {{200, 0.002}, {250, 0.003}, {300, 0.003}});
  // Normal divides by 8 and legend by 4.2, so a legend weapon has about 1.9 times the attack at
  // the same level and grade. The 1 is added after grading and is not scaled.
  return static_cast<int64_t>(Graded(value / ByRarity({8, 7.4, 4.6, 4.2, 8, 4.2}, rarity), grade, 1.06) + 1);
}
static double Defence(double base, int lv, double rise, int grade, const std::array<double, 6>& divisors, int rarity) {
  // The linear rise comes first, then the rows compound: at level 160 they give 1.78 x 1.21, about
  // 2.15.
  const double value =
      Grown(base * ItemInfo::TowerFactor(lv) * (1 + rise * lv), lv, {{100, 0.013}, {150, 0.021}, {200, 0.033}, {250, 0.003}});
  return Graded(value / ByRarity(divisors, rarity), grade, 1.08);
}
int64_t ItemInfo::GetItemOptionNumArmorDefence(int lv, int rarity, int grade) {
  return static_cast<int64_t>(Defence(3 * lv + 12, lv, 0.00888, grade, {5.2, 3.8, 2.4, 1.8, 5.6, 1.8}, rarity) + 1);
}
int64_t ItemInfo::GetItemOptionNumHeadAndShoesDefence(int lv, int rarity, int grade) {
  return static_cast<int64_t>(Defence(2.55 * lv + 11, lv, 0.0088, grade, {5.8, 4.2, 2.6, 2.2, 6, 2.2}, rarity));
}
int64_t ItemInfo::MainStat(int grade) const {
  // Works with the shown level and the effective rarity, while the other options use the stored
  // level. Slots other than Weapon and Armor end in the last line, so callers must not ask for
  // jewellery, which has no main stat.
  const int lv = GetItemLevel(), rarity = ThisItemRarity();
  if (equipType == EquipmentType::Weapon) return GetItemOptionNumWeaponAttack(lv, rarity, grade);
  if (equipType == EquipmentType::Armor) return GetItemOptionNumArmorDefence(lv, rarity, grade);
  return GetItemOptionNumHeadAndShoesDefence(lv, rarity, grade);
}

// ---- every other option
static bool IsSkillLevel(Op op) { return op >= Op::FireSkUp && op <= Op::AllSkUp; }
static bool IsStat(Op op) { return op == Op::Attack || op == Op::Defence || op == Op::HP || op == Op::MP; }

// The value before grade, slot and place are applied. Kinds without a formula give -1.
static double BaseValue(Op op, int lv) {
  // Critical at level 100 is 0.05 x 100 + 1.5 = 6.5, and it reaches its limit of 10 at level 170.
  const auto capped = [lv](double rate, double start, double most) { return std::min(rate * lv + start, most); };
  switch (op) {
    case Op::Attack:
      // Level 50 gives 25 x 3.5 x 1.875 x 1.25, about 205, plus 1; the first row starts above 50.
      // The 1 stays outside Grown, so it does not grow with the level.
      return Grown(lv * 0.5 * (0.05 * lv + 1) * (1 + 0.0175 * lv) * (1 + 0.005 * lv), lv,
                   {{50, 0.07}, {100, 0.07}, {150, 0.06}, {200, 0.04}, {250, 0.016}, {300, 0.008}}) +
             1;
    case Op::Defence:
      return Grown(lv * 0.4 * (0.04 * lv + 1) * (1 + 0.015 * lv) * (1 + 0.003 * lv), lv,
                   {{50, 0.06}, {100, 0.06}, {150, 0.045}, {200, 0.04}, {250, 0.015}, {300, 0.0075}}) +
             1;
    case Op::HP:
    case Op::MP: {
      const bool health = op == Op::HP;
      return Grown(lv * (health ? 0.5 : 0.25) * (1 + 0.008 * lv) * (1 + 0.004 * lv), lv,
                   {{100, 0.006}, {200, 0.009}, {300, 0.01}, {400, 0.01}}) +
             (health ? 3 : 2.5);
    }
    case Op::Evasion: return std::min(1 + 0.0125f * lv, 4.0f);
    case Op::Critical: return capped(0.05, 1.5, 10);
    case Op::SkillDelay: return capped(0.02, 2, 7);
    case Op::HpSteal:
    case Op::MpSteal: return capped(0.035, 1, 8);
    // The limit is applied before Grown, so it does not bound the result. Level 200 gives 305 x 2
    // = 610.
    case Op::HpRecovery: return Grown(capped(1.5, 5, 5000), lv, {{100, 0.01}});
    case Op::MpRecovery: return Grown(capped(1, 3, 4000), lv, {{100, 0.01}});
    case Op::AttackSpeed: return capped(0.03, 2, 7);
    case Op::MoveSpeed: return capped(0.05, 3.5, 11);
    case Op::ExpUp:
    case Op::GoldUp: return capped(0.07, 4, 60);
    case Op::NormalAttack: return capped(0.06, 5, 60);
    case Op::SkillAtacck: return capped(0.04, 3, 35);
    case Op::DecreaseMP: return capped(0.01, 3, 8);
    case Op::FireSp:
    case Op::LightningSp:
    case Op::IceSp:
    case Op::NormalSp: return capped(0.05, 5, 40);
    case Op::DecreaseDamage: return capped(0.01, 4, 10);
    case Op::DontFrozen:
    case Op::RedCounterAttack:
    case Op::FireArmor:
    case Op::Resurrection: return 1;
    default: return IsSkillLevel(op) ? capped(0.008, 1, 7) : -1;
  }
}

int64_t ItemInfo::GetItemOptionNum(ItemOption op, int lv, int grade, bool subOption, bool plusOption) const {
  const bool attribute = IsAttribute(op) && op < Op::OverCritical;
  double value = BaseValue(op, lv);
  if (!IsSkillLevel(op) && !attribute) {
    if (grade == 5) value = IsStat(op) ? value * 1.05 : value + 1;
    else if (grade >= 0 && grade < 5) value *= kGradeShare[grade];
  }
  if (equipType == EquipmentType::Necklace || equipType == EquipmentType::Earring) value *= 0.5;
  // As main option a skill level gains a whole point. It is added after the halving for necklaces
  // and earrings, so they get it in full.
  if (!subOption && IsSkillLevel(op)) value += 1;
  else if (!subOption && !attribute) value *= 1.5;
  if (plusOption) value *= 0.5;
  // The lower bound of 1 matters for attributes: one on a necklace is 1 x 0.5, which the cut would
  // turn into 0.
  return value < 0 ? 0 : std::max<int64_t>(1, static_cast<int64_t>(value));
}
ChangeLongToShortString::Vector2Long ItemInfo::GetOptionMinAndMax(int n) const {
  if (n < 0 || n >= itemOptionNum || itemType != ItemType::Equipment || itemOptions[n] == Op::Skill) return {};
  if (n < FirstRandomOption()) return {MainStat(0), MainStat(5)};
  const bool sub = n != FirstRandomOption();
  return {GetItemOptionNum(itemOptions[n], itemLevel, 0, sub, false), GetItemOptionNum(itemOptions[n], itemLevel, 5, sub, false)};
}

// ---- which kind of option turns up: the first band that ends above the draw. FireSp stands for any of the four elements.
struct OptionBand {
  // Bands are cumulative: {10, HP}, {20, MP} gives each a share of 10. They must stand in rising
  // order.
  float below;
  Op option;
};
// Adds an offset to FireSp, so the four elements must stay next to one another in ItemOption.
static Op Element() { return static_cast<Op>(static_cast<int>(Op::FireSp) + RandomInt(0, 4)); }
static Op SkillLevel() { return static_cast<Op>(static_cast<int>(Op::FireSkUp) + RandomInt(0, 5)); }
// Draws by number: reordering ItemOption would change which kinds can come up here.
static Op Common() { return static_cast<Op>(RandomInt(2, 20)); }
static Op Pick(float draw, std::initializer_list<OptionBand> bands) {
  for (auto& band : bands)
    if (draw < band.below) return band.option == Op::FireSp ? Element() : band.option;
  // A draw that no band covers gets the last kind, so a list must not be empty.
  return (bands.end() - 1)->option;
}
static float Percent() { return RandomFloat(0, 100); }

bool ItemInfo::HasBefore(int position, ItemOption from, ItemOption to) const {
  // Looks at lower places alone, so options have to be rolled from the first place on. Both ends
  // of the range count.
  for (int i = 0; i < position; ++i)
    if (itemOptions[i] >= from && itemOptions[i] <= to) return true;
  return false;
}

static Op WeaponOption(const ItemInfo& item, int n, float draw) {
  // A draw from 98 up to 100 leads to the special branch, two percent if the draw spans 0 to 100.
  // A draw of exactly 100 goes to this table, whose last band covers it.
  if (draw < 98 || draw >= 100)
    return Pick(draw, {{10, Op::HP},
                       {20, Op::MP},
                       {30, Op::Critical},
                       {40, Op::ExpUp},
                       {50, Op::GoldUp},
                       {60, Op::HpSteal},
                       {70, Op::MpSteal},
                       {80, Op::AttackSpeed},
                       {90, Op::NormalAttack},
                       {94, Op::DecreaseMP},
                       {98, Op::FireSp},
                       {101, Op::NormalAttack}});
  // A weapon gets no second skill level from here: once one stands before this place, a new draw
  // chooses among the kinds below.
  if (!item.HasBefore(n, Op::FireSkUp, Op::AllSkUp)) return SkillLevel();
  return Pick(Percent(), {{10, Op::HP},
                          {20, Op::MP},
                          {35, Op::Critical},
                          {50, Op::FireSp},
                          {65, Op::AttackSpeed},
                          {70, Op::NormalAttack},
                          {85, Op::ExpUp},
                          {101, Op::GoldUp}});
}
static Op ArmorOption(const ItemInfo& item, int n, float draw) {
  if (draw < 98 || draw >= 100)
    return Pick(draw, {{15, Op::HP},
                       {30, Op::MP},
                       {40, Op::HpRecovery},
                       {50, Op::MpRecovery},
                       {65, Op::ExpUp},
                       {75, Op::GoldUp},
                       {83, Op::MoveSpeed},
                       {98, Op::Defence},
                       {101, Op::MpRecovery}});
  // A new draw is needed, as the first one lies between 98 and 100 here and would hit the last
  // band each time.
  const float second = Percent();
  if (item.HasBefore(n, Op::DontFrozen, Op::Resurrection))
    return Pick(second, {{15, Op::HP},
                         {30, Op::MP},
                         {40, Op::HpRecovery},
                         {50, Op::MpRecovery},
                         {60, Op::Defence},
                         {75, Op::ExpUp},
                         {90, Op::GoldUp},
                         {101, Op::MoveSpeed}});
  return Pick(second,
              {{25, Op::RedCounterAttack}, {50, Op::FireArmor}, {60, Op::Resurrection}, {75, Op::DecreaseDamage}, {101, Op::DontFrozen}});
}
static Op HeadOption(const ItemInfo& item, int n, float draw) {
  if (draw < 99 || draw >= 100)
    return Pick(draw, {{12.5f, Op::HP},
                       {25, Op::MP},
                       {35, Op::HpRecovery},
                       {45, Op::MpRecovery},
                       {55, Op::MoveSpeed},
                       {70, Op::ExpUp},
                       {85, Op::GoldUp},
                       {87.5f, Op::DecreaseMP},
                       {90, Op::SkillDelay},
                       {92.5f, Op::NormalAttack},
                       {99, Op::FireSp},
                       {101, Op::MpRecovery}});
  // The range runs from the skill levels to DontFrozen, so a head piece that has either one gets
  // neither again. Otherwise both have half the chance.
  if (!item.HasBefore(n, Op::FireSkUp, Op::DontFrozen)) return RandomInt(0, 100) < 50 ? Op::DontFrozen : SkillLevel();
  return Pick(Percent(), {{15, Op::HP},
                          {30, Op::MP},
                          {40, Op::HpRecovery},
                          {50, Op::MpRecovery},
                          {65, Op::ExpUp},
                          {80, Op::GoldUp},
                          {90, Op::FireSp},
                          {95, Op::DecreaseMP},
                          {101, Op::SkillDelay}});
}
static Op ShoesOption(const ItemInfo& item, int n, float draw) {
  if (draw < 99 || draw >= 100)
    return Pick(
        draw,
        {{15, Op::HP}, {30, Op::MP}, {40, Op::HpRecovery}, {50, Op::MpRecovery}, {65, Op::ExpUp}, {75, Op::GoldUp}, {101, Op::MoveSpeed}});
  // Shoes have this one special kind, so the range starts and ends with it.
  if (!item.HasBefore(n, Op::DontFrozen, Op::DontFrozen)) return Op::DontFrozen;
  return Pick(
      Percent(),
      {{15, Op::HP}, {30, Op::MP}, {40, Op::HpRecovery}, {50, Op::MpRecovery}, {60, Op::ExpUp}, {70, Op::GoldUp}, {101, Op::MoveSpeed}});
}

static Op RareJewelOption(const ItemInfo& item, int n, int commonShare) {
  if (!item.HasBefore(n, Op::FireSkUp, Op::AllSkUp)) return SkillLevel();
  return RandomInt(0, 100) < commonShare ? Common() : Element();
}
static Op RingOption(const ItemInfo& item, int n, float draw) {
  return draw < 99 ? Common() : draw >= 100 ? Op::MoveSpeed : RareJewelOption(item, n, 90);
}
// The jewellery of an other world begins with its element.
static Op PendantOption(const ItemInfo& item, int n, float draw) {
  const bool necklace = item.equipType == EquipmentType::Necklace;
  if (n > 0) return draw < 99 ? Common() : RareJewelOption(item, n, necklace ? 90 : 95);
  // The offset from the first world gear of this slot; a lower code is no such gear and comes out
  // negative.
  const int world = item.item - WorldGear(necklace ? Item::Necklace0000 : Item::Earring0000, 0);
  if (world < 0) return Common();
  const bool top = draw >= (necklace ? 95 : 99);
  static constexpr Op elements[] = {Op::FireSp, Op::LightningSp, Op::IceSp, Op::NormalSp};
  // Worlds 0 to 3 have their own kind: world 2 gives IceSp, or in the top band the kind two after
  // FireSkUp. The skill levels must therefore stand in the same order as the elements. Later
  // worlds draw one.
  if (world < 4) return top ? static_cast<Op>(static_cast<int>(Op::FireSkUp) + world) : elements[world];
  return top ? SkillLevel() : Element();
}

ItemOption ItemInfo::RollOption(int position) const {
  const bool arms = equipType == EquipmentType::Weapon || equipType == EquipmentType::Armor;
  // The limits 98 and 99 are where the special branches of the functions above begin, so a change
  // to one needs a change to the other.
  const float draw = RandomFloat(0, ThisItemRarity() > 1 ? 100 : arms ? 98 : 99);   // only unique ones and better get special options
  switch (equipType) {
    case EquipmentType::Weapon: return WeaponOption(*this, position, draw);
    case EquipmentType::Armor: return ArmorOption(*this, position, draw);
    case EquipmentType::Head: return HeadOption(*this, position, draw);
    case EquipmentType::Shoes: return ShoesOption(*this, position, draw);
    case EquipmentType::Ring: return RingOption(*this, position, draw);
    default: return PendantOption(*this, position, draw);
  }
}

// ---- the skills of bows
SkillName ItemInfo::FixedSkill(Item item) {
  using enum SkillName;
  struct Row {   // one for each tower or world
    Item first;
    std::vector<SkillName> skills;
  };
  static const Row rows[] = {
      {Gear(Item::Bow0000, Unique, 0),
       {GreenBigShot, PurpleWaveShot, FireArrowJr, IceArrowJr, LightningStormShot, ChainLightningShotJr, ThreeMultiFireShot, ThreeFireShot,
        PowerBlueShot, LightImpactArrow, BombFireArrow, IceFlowerArrow, DragonLightningShot}},
      {Gear(Item::Bow0000, Legend, 0),
       {PushBigShot, GreenWaveShot, FireArrow, IceArrow, LightningSniperShot, ChainLightningShot, FiveMultiFireShot, FlameFloorArrow,
        PowerLightShot, MultiBounceShot, FireRainShot, IceRainShot, MirrorBowMan}},
      {Item::BowEvent0003, {ChristmasShot}},
      {WorldGear(Item::Bow0000, 0), {FireDropShot, LightningFiveShot, BigIceThrowArrow, StarDropShot, PamaArrow}},
  };
  // The offset from first is the index: offset 2 in the legend row is FireArrow. A code beyond a
  // row's list goes on to the next row, and after the last one the result is None.
  for (auto& row : rows)
    if (const int n = item - row.first; n >= 0 && n < static_cast<int>(row.skills.size())) return row.skills[n];
  return None;
}
std::string ItemInfo::GetFixedBaseWeaponSkillName(Item item) {
  const SkillName skill = FixedSkill(item);
  // Falls back to the same skill as SettingEquipment, so the name fits a weapon made without a
  // rolled skill.
  return NameOf(skill != SkillName::None ? skill : SkillName::GreenBigShot);
}
// Four plain skills have the same share each; what is left over brings one of the rare ones.
static SkillName RollBowSkill(int rarity, int tier) {
  using enum SkillName;
  struct Row {
    int belowTier;
    float share;
    std::vector<std::pair<float, SkillName>> rare;   // the first that ends above a second draw
  };
  static const Row rows[] = {
      {3, 21, {{101, ShotgunShot}}},
      {6, 20, {{33, PowerBlueShot}, {66, ShotgunShot}, {101, GreenBigShot}}},
      {9, 19, {{25, ChainLightningShotJr}, {50, PowerBlueShot}, {75, ShotgunShot}, {101, GreenBigShot}}},
      {1000, 18, {{40, ChainLightningShotJr}, {60, PowerBlueShot}, {80, ShotgunShot}, {101, GreenBigShot}}},
  };
  static constexpr SkillName plain[] = {DoubleShot, ThreeShot, BounceArrow, MultiShot};
  // The last row matches whatever tier SettingEquipment passes, since that is a remainder of %
  // 1000. Without a match there would be nothing to dereference.
  auto& row = *std::ranges::find_if(rows, [tier](auto& r) { return tier < r.belowTier; });
  const float share = rarity == 0 ? 25 : row.share, draw = Percent();
  // Tier 4 on a rare bow has share 20: draw 45 gives 45 / 20 = 2, BounceArrow, and from 80 on a
  // rare skill follows. A normal bow has share 25, so the four plain ones fill the whole 100.
  if (draw < 4 * share) return plain[static_cast<int>(draw / share)];
  const float second = Percent();
  return std::ranges::find_if(row.rare, [second](auto& r) { return second < r.first; })->second;
}

// ---- making one
int ItemInfo::OptionCount(int rarity, int now) const {
  static constexpr int counts[] = {1, 2, 3, 4, 0, 4};
  if (rarity < 0 || rarity > 5 || rarity == 4) return now;
  // A legend bow gets 5: Skill, Attack, the main option and two more.
  return counts[rarity] + (equipType == EquipmentType::Weapon ? 1 : 0);
}
void ItemInfo::RollInto(int position) {
  const ItemOption kind = RollOption(position);
  // Special kinds get a set grade instead of a roll, except DecreaseDamage, whose value depends on
  // its grade.
  const bool fixed = IsSpecialOption(kind) && kind != Op::DecreaseDamage;
  itemOptions[position] = kind;
  itemOptionGrades[position] = fixed ? 4 : RandomInt(0, gradeTypeNum);
  equipmentOptionValues[position] = GetItemOptionNum(kind, itemLevel, itemOptionGrades[position], position != FirstRandomOption(), false);
}

ItemPtr ItemInfo::New(int itemLv, Item item, int num) {
  auto made = std::make_shared<ItemInfo>();
  made->SettingItem(itemLv, item, num);
  return made;
}
void ItemInfo::SettingItem(int itemLv, Item setItem, int num) {
  item = setItem;
  itemType = GetItemType(item);
  if (itemType == ItemType::Equipment) SettingEquipment(itemLv);
  else if (itemType != ItemType::Unknown) {
    itemOptionNum = 1;
    itemOptions = {Op::Number}, itemOptionValues = {num}, itemOptionGrades = {0}, gradeLocks = {0};
  }
  ForceSetCost();
  isLock = false;
  versionNum = nowVersionNum;
}
void ItemInfo::SettingEquipment(int itemLv) {
  equipType = GetItemEquipmentType(item);
  // Comes before the values, which read it. A legend of shown level 50 is stored as 53, and
  // GetItemLevel takes the 3 off again.
  itemLevel = itemLv + ThisItemRarity();
  itemOptionNum = OptionCount(ThisItemRarity(), 1);
  itemOptions = SharedArray<Op>(itemOptionNum);
  equipmentOptionValues = SharedArray<int64_t>(itemOptionNum);
  itemOptionGrades = SharedArray<int>(itemOptionNum);
  gradeLocks = SharedArray<int>(itemOptionNum);

  if (equipType == EquipmentType::Weapon) {
    // Normal and rare bows of the first 13 tiers roll their skill; swords, whose codes lie below
    // Bow0000, and all other weapons take the fixed one.
    const bool rolls = ItemRarity(item) < 2 && item >= Item::Bow0000 && static_cast<int>(item) % 10000 % 1000 < 13;
    const SkillName fixed = FixedSkill(item);
    itemOptions[0] = Op::Skill;
    SkillName skill = fixed != SkillName::None ? fixed : SkillName::GreenBigShot;
    if (rolls) skill = RollBowSkill(ItemRarity(item), static_cast<int>(item) % 1000);
    itemOptionValues = {static_cast<int>(skill)};
    itemOptionGrades[0] = rolls ? 2 : 0;
  }
  // The main stat stands right before the main option: place 1 on a weapon, 0 on armour, and -1,
  // so none, on jewellery.
  if (const int stat = FirstRandomOption() - 1; stat >= 0) {
    itemOptions[stat] = equipType == EquipmentType::Weapon ? Op::Attack : Op::Defence;
    itemOptionGrades[stat] = RandomInt(0, gradeTypeNum);
    equipmentOptionValues[stat] = MainStat(itemOptionGrades[stat]);
  }
  // In rising order, because RollOption asks HasBefore about the places already filled.
  for (int i = FirstRandomOption(); i < itemOptionNum; ++i) RollInto(i);
}
void ItemInfo::SettingBasicWeapon(Item weapon) {
  item = weapon, itemType = ItemType::Equipment, equipType = EquipmentType::Weapon;
  itemOptionNum = 2;
  // Nothing is rolled here. The leading 0 keeps Attack at place 1 of the 64-bit array; place 0 of
  // a weapon is read from itemOptionValues instead.
  itemOptions = {Op::Skill, Op::Attack}, itemOptionValues = {static_cast<int>(SkillName::DoubleShot)}, equipmentOptionValues = {0, 5};
  itemOptionGrades = {1, 0}, gradeLocks = {0, 0};
  costType = 0, costGold = 1, costVyre = 0, isLock = false;
}
