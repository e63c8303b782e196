// What using an item from the bag does.
#include "core/message_popup_ui.h"
#include "core/stage_manager.h"
#include "hero/bag/auto_use_potion.h"
#include "hero/bag/duration_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

using Item = ItemInfo::Item;
// What one piece restores. A field left at 0 also tells Heal which kind of recovery to call.
struct Healing {
  int health = 0, mana = 0;
};

static Healing HealingOf(Item item) {
  static constexpr float elixirs[] = {0.2f, 0.25f, 0.3f, 0.35f, 0.4f, 0.45f, 0.6f, 0.7f, 0.9f};
  // The last two digits of the item code are the index into the tables. An elixir ending in 03
  // restores 0.35 of the maximum of both; with nine entries, elixir codes may end in 00 to 08.
  const int strength = static_cast<int>(item) % 100;
  auto& hero = the<PlayerInfo>();
  switch (ItemInfo::IsPotionType(item)) {
    case 0: return {ItemInfo::hpRecovery[strength], 0};
    case 1: return {0, ItemInfo::mpRecovery[strength]};
    case 2: return {hero.GetMaxHpPer(elixirs[strength]), hero.GetMaxMpPer(elixirs[strength])};
    default: return {};
  }
}
static void Heal(Healing h, int times) {
  auto& hero = the<PlayerInfo>();
  // Multiplied in 64 bits and capped, since a big stack times a strong potion could overflow an
  // int.
  const auto most = [times](int one) { return static_cast<int>(std::min<int64_t>(int64_t{one} * times, INT32_MAX)); };
  if (!h.mana) hero.RecoveryHP(most(h.health), true);
  else if (h.health) hero.RecoveryBothHpMp(most(h.health), most(h.mana));
  else hero.RecoveryMP(most(h.mana), true);
}

// End means that the item is not a timed potion.
static DurationSystem::CheckType BuffOf(Item item) {
  using Buff = DurationSystem::CheckType;
  return item == Item::MoveSpeedPotion ? Buff::MoveSpeedPotion
         : item == Item::ExpPotion     ? Buff::ExpPotion
         : item == Item::GoldPotion    ? Buff::GoldPotion
         : item == Item::DropPotion    ? Buff::DropPotion
                                       : Buff::End;
}

void InventoryManager::ApplyEffect(Item item) {
  if (BuffOf(item) != DurationSystem::CheckType::End) return the<DurationSystem>().SetValueAndCheckDuration(BuffOf(item));
  if (ItemInfo::IsPotionType(item) < 3) return Heal(HealingOf(item), 1);
  // The tens digit of n is the type and the ones digit the last number of the target: n = 23 gives
  // type 2 and number 3. Ones digits 8 and 9 lead nowhere.
  if (const int n = item - Item::OtherWorldItem00; n >= 0 && n < 50 && n % 10 < 8) {
    const StageTables::OtherWorld target{static_cast<OtherWorldType>(n / 10), 1, n % 10};
    the<StageManager>().SetOtherInfo(target);
    Tell(PortalWanted{the<PlayerInfo>().object().Position() + vec2(0, 0.5f), target});
  }
  if (item != Item::BowEmblem && item != Item::SwordEmblem) return;
  Preferences::SetInt(item == Item::BowEmblem ? "UsedBowEmblem" : "UsedSwordEmblem", 1);
  the<EquipmentManager>().SetWeaponNumber();
  Tell(WeaponSlotOpened{});
}

bool InventoryManager::UseInventoryItem(Item item) {
  // This comes before the search in the bag. The resurrection potion is exempt, here and from the
  // check for death below.
  if (the<PlayerInfo>().GetSealStatus(2) && item != Item::ResurrectionPotion) return false;
  return UseInventoryItem(GetItemInfo(GetItemFirstIndex(item)));
}
bool InventoryManager::UseInventoryItem(const ItemPtr& item) {
  auto& hero = the<PlayerInfo>();
  if (!item || item->itemType != ItemType::UsingItem) return false;
  // Copied now, because the item is not to be read once DeleteItem has taken a piece of it.
  const Item code = item->item;
  if (code != Item::ResurrectionPotion && (hero.GetSealStatus(2) || hero.IsDead())) return false;
  if (ItemList::Pieces(*item) < 1) return false;
  // At 60 another potion may still be added, at 61 it is refused. This has to be settled before
  // DeleteItem, or the potion would be lost without effect.
  if (BuffOf(code) != DurationSystem::CheckType::End && the<DurationSystem>().GetValueDuration(BuffOf(code)) >= 61) {
    Refuse("Inventory/AlreadyUsedPotion");
    return false;
  }
  if (!DeleteItem(item, 1)) return false;
  ApplyEffect(code);
  return true;
}

void InventoryManager::UseAutoUsePotion(Item item, int recoveryType) {
  UseAutoUsePotion(GetItemInfo(GetItemFirstIndex(item)), recoveryType);
}
void InventoryManager::UseAutoUsePotion(const ItemPtr& item, int recoveryType) {
  if (!item || recoveryType < 0 || recoveryType > 1 || item->itemType != ItemType::UsingItem) return;
  auto& hero = the<PlayerInfo>();
  auto& marks = the<AutoUsePotion>();
  const Healing one = HealingOf(item->item);
  struct Level {
    int gains, now;
    int64_t mark, most;   // most: less than the mark if he wears less than then
  };
  // Both kinds of recovery are brought into one form, so the sum below is written once.
  const Level level = recoveryType == 0 ? Level{one.health, hero.GetCurHP(), marks.GetTargetHp(), hero.GetMaxHP()}
                                        : Level{one.mana, hero.GetCurMP(), marks.GetTargetMp(), hero.GetMaxMP()};
  const int missing = static_cast<int>(std::min(level.mark, level.most)) - level.now;
  // Besides avoiding a division by zero, this turns away a potion that restores nothing of the
  // wanted kind. Exactly at the mark, missing is 0 and one piece is still drunk.
  if (level.gains < 1 || missing < 0) return;
  // The count goes past the mark if the stack allows. With the mark at 800, 500 now and 120 a
  // piece, missing is 300 and 300 / 120 + 1 = 3 pieces lead to 860.
  const int count = std::min(missing / level.gains + 1, ItemList::Pieces(*item));
  // The pieces leave the bag together and heal in one call, and if they can't be removed he gets
  // nothing.
  if (count > 0 && DeleteItem(item, count)) Heal(one, count);
}
