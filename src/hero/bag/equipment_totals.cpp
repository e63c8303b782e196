// The sums of what the hero wears, and who has to know when they change.
#include "hero/bag/equipment_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/skill_manager.h"
#include "platform/objects/scene.h"

int64_t EquipmentManager::GetEquipmentOption(ItemOption option) const {
  int64_t sum = 0;
  // An option below zero counts as nothing: 5 and -3 make 5, not 2.
  for (auto& worn : Now()) sum += std::max<int64_t>(0, worn.item->GetAmountItemOptionValue(option));
  return sum;
}
int64_t EquipmentManager::GetEquipmentPower(ItemOption option, int slot) const {
  // A weapon slot that is not open gives 0, even if a weapon lies in it.
  if (option != ItemOption::Attack || slot < 0 || slot >= weaponNum) return 0;
  int64_t sum = 0;
  for (auto& worn : Now()) {
    // Leaves out the weapons of other slots but keeps everything else. With weapons of 100 and 80
    // and a ring of 10, slot 0 gives 110 and slot 1 gives 90.
    const bool other = worn.item->equipType == EquipmentType::Weapon && worn.slot != weaponSlots[slot];
    sum += other ? 0 : std::max<int64_t>(0, worn.item->GetAmountItemOptionValue(option));
  }
  return sum;
}

// The item only says which options to work out again; the values come from all that is worn now.
// So the list must be changed before the call, and an item just taken off is welcome. With null
// only the skill levels are reset.
void EquipmentManager::SetItemOption(const ItemPtr& item) {
  for (int i = 0; item && i < item->itemOptionNum + item->plusOptionNum; ++i) ForceResetOption(item->GetItemOption(i));
  the<SkillManager>().AllResetSkillLevels();   // they follow the weapon's own level too
}
void EquipmentManager::CheckAndSetOptions(const ItemPtr& item, ItemOption beforeOption) {
  // Looks for the very object in the present preset; items in the bag or in other presets don't
  // count towards the totals.
  if (!item || std::ranges::find(Now(), item, &Worn::item) == Now().end()) return;
  // The old option may no longer be on the item, so SetItemOption alone would miss it and leave
  // its total too high.
  ForceResetOption(beforeOption);
  SetItemOption(item);
}
void EquipmentManager::ResetChangeEquipmentOptions() {
  for (auto& worn : Now()) SetItemOption(worn.item);
}

// Some options are kept in fields here, the others are passed on to the hero or his controller.
// Fields are set from the full sum, not added to, so repeating a call for an option that two items
// share doesn't count it twice.
void EquipmentManager::ForceResetOption(ItemOption option) {
  auto& hero = the<PlayerInfo>();
  const int64_t total = GetEquipmentOption(option);
  const int count = static_cast<int>(total);
  switch (option) {
    case ItemOption::Attack:
    case ItemOption::NormalAttack:
    case ItemOption::SkillAtacck: return hero.SetAmountPower();
    case ItemOption::Defence: return hero.SetAmountDefence();
    case ItemOption::HP: return hero.SetChangedHp();
    case ItemOption::MP: return hero.SetChangedMp();
    case ItemOption::Evasion: return hero.SetAmountEvasion();
    case ItemOption::Critical: return hero.SetAmountCritical();
    case ItemOption::SkillDelay: return hero.SetAmountSkillDelayDown();
    // The comma runs both setters, left to right, before returning.
    case ItemOption::HpSteal: return hero.SetAmountHpStealChancePer(), hero.SetAmountHpStealPercent();
    case ItemOption::MpSteal: return hero.SetAmountMpStealChancePer(), hero.SetAmountMpStealPercent();
    case ItemOption::HpRecovery:
    case ItemOption::MpRecovery: return hero.RecoverySet();
    case ItemOption::AttackSpeed: return the<CharController>().SetSpeedAttackEquipment();
    case ItemOption::MoveSpeed: return the<CharController>().SetMoveSpeedMul();
    case ItemOption::ExpUp: return hero.SetMulExp();
    case ItemOption::GoldUp: return hero.SetMulGold();
    case ItemOption::DecreaseMP: return hero.SetDecreaseSkillMp();
    // Percent becomes a share: a total of 25 gives 0.25.
    case ItemOption::FireSp: fireSpPlusPer = total * 0.01; return;
    case ItemOption::LightningSp: lightningSpPlusPer = total * 0.01; return;
    case ItemOption::IceSp: iceSpPlusPer = total * 0.01; return;
    case ItemOption::NormalSp: normalSpPlusPer = total * 0.01; return;
    case ItemOption::FireSkUp: fireSkUp = count; return;
    case ItemOption::LightningSkUp: lightningSkUp = count; return;
    case ItemOption::IceSkUp: iceSkUp = count; return;
    case ItemOption::NormalSkUp: normalSkUp = count; return;
    case ItemOption::AllSkUp: allSkUp = count; return;
    // The field is set before the hero is called, so a reader during that call finds the new
    // count.
    case ItemOption::DontFrozen: dontFrozen = count; return hero.FrozenPlayer(false, 0);
    case ItemOption::DecreaseDamage: decreaseDamagePer = total * 0.01; return hero.SetAmountDecreaseDamagePer();
    case ItemOption::RedCounterAttack: redCounterAttack = count; return;
    case ItemOption::FireArmor: fireArmor = count; return hero.SetFireArmor();
    case ItemOption::Resurrection: resurrection = count; return hero.ResurrectionEquipmentSet();
    default: return;
  }
}
