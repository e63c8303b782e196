/*
 * Counts down the hero's timed buffs in tenths of a second and shows the time left on the HUD.
 * SetValueAndCheckDuration() starts or restarts a buff, DurationChecker() takes a tenth from each
 * running one, and at 0 End() has the hero's numbers worked out again and may start the buff anew.
 * Apply() serves both start and end, so tenths has to be changed before it is called.
 */
#include "hero/bag/duration_system.h"
#include "core/message_popup_ui.h"
#include "hero/bag/auto_use_potion.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/pet_manager.h"
#include "platform/drawing/effects.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

COMPONENT(DurationSystem, FIELDS(), OPERATIONS());

using Buff = DurationSystem::CheckType;
// Other pets get Buff::End, which equals no running buff, so nothing is renewed for them.
Buff DurationSystem::OfPet(PetType pet) {
  switch (pet) {
    case PetType::SoulFairy: return Buff::PetSoulDamageUp;
    case PetType::FireFairy: return Buff::PetFireDamageUp;
    case PetType::WaterFairy: return Buff::PetWaterDamageUp;
    case PetType::LightningFairy: return Buff::PetLightningDamageUp;
    case PetType::LittleDemonDragon: return Buff::PetBossDamageUp;
    case PetType::TornadoFairy: return Buff::PetMoveSpeedUp;
    case PetType::LittleRudolph: return Buff::PetChristmasMoveSpeedUp;
    default: return Buff::End;
  }
}
// None also tells the callers that a buff doesn't come from a potion.
static ItemCode PotionOf(Buff type) {
  return type == Buff::MoveSpeedPotion ? ItemCode::MoveSpeedPotion
         : type == Buff::DropPotion    ? ItemCode::DropPotion
         : type == Buff::ExpPotion     ? ItemCode::ExpPotion
         : type == Buff::GoldPotion    ? ItemCode::GoldPotion
                                       : ItemCode::None;
}

void DurationSystem::Start() {
  DurationChecker();
  DotOneCheckStartUseBuffPotion();
}

// ---- on the HUD
Ref<Object> DurationSystem::Entry(Buff type) const { return FindInScene("Canvas/NormalPanel/DurationPanel/" + NameOf(type)); }
// 65 seconds read 1:05; at 0 the entry is hidden.
void DurationSystem::Show(Buff type) {
  auto entry = Entry(type);
  const int left = GetValueDuration(type), seconds = left % 60;
  entry->Find("Text")->Get<Text>()->text = std::to_string(left / 60) + (seconds < 10 ? ":0" : ":") + std::to_string(seconds);
  if (type == Buff::PetShield) entry->Find("Gauge")->Get<Image>()->amount = static_cast<float>(left) / shieldTime;
  entry->SetActive(left > 0);
}

// ---- start and end
void DurationSystem::Apply(Buff type) {
  auto& hero = the<PlayerInfo>();
  if (type == Buff::MoveSpeedPotion) the<CharController>().SetMoveSpeedMul();
  if (type == Buff::ExpPotion) hero.SetMulExp();
  if (type == Buff::GoldPotion) hero.SetMulGold();
  if (type != Buff::TimeOfArcher) return;
  hero.SetAmountPower();
  auto glow = hero.Find("TimeOfArcher")->Get<Particles>();
  if (GetValueDuration(type) > 0) glow->Play();
  else glow->Stop();
}
void DurationSystem::SetValueAndCheckDuration(Buff type) {
  int seconds = PotionOf(type) != ItemCode::None ? durationStandTime : type == Buff::PetShield ? shieldTime : petStandTime;
  // Levels 1 and 2 give 2 seconds, higher ones 3; without the skill nothing starts.
  if (type == Buff::TimeOfArcher) {
    const int level = the<CharSkillManager>().GetCharSkillLv(CharSkill::TimeOfArcher);
    if (level < 1) return;
    seconds = level < 3 ? 2 : 3;
  }
  // Sets the time instead of adding to it, so starting a running buff again only brings it back to
  // its full time.
  tenths.at(static_cast<int>(type)) = 10 * seconds;
  Apply(type);
  Entry(type)->MoveToLast();
  Show(type);
}
// DurationChecker() passes over what stands at 0, so End() doesn't follow: no Apply(), no new
// potion, no renewal by a pet.
void DurationSystem::ForceZeroDuration(Buff type) {
  if (type < Buff::MoveSpeedPotion || type >= Buff::End || !GetValueDuration(type)) return;
  tenths[static_cast<int>(type)] = 0;
  Show(type);
}

void DurationSystem::End(Buff type) {
  Apply(type);
  if (PotionOf(type) != ItemCode::None && the<AutoUsePotion>().autoReUseBuffOk) UsePotion(PotionOf(type));
  // A pet's buff starts again for as long as the pet is in one of the slots.
  for (int slot = 0; slot < PetManager::maxSetNum; ++slot)
    if (OfPet(static_cast<PetType>(the<PetManager>().GetNowSetPetNum(slot))) == type) SetValueAndCheckDuration(type);
}
Routine DurationSystem::DurationChecker() {
  while (true) {
    co_await Seconds(0.1f);
    for (int i = 0; i < durationChkNum; ++i) {
      // Goes on only at whole seconds: from 20, nine ticks pass unseen, the tenth shows 1 second
      // left, and the twentieth shows 0 and ends the buff.
      if (!tenths[i] || --tenths[i] % 10) continue;
      Show(static_cast<Buff>(i));
      if (!tenths[i]) End(static_cast<Buff>(i));
    }
  }
}

// ---- potions that the player lets the game drink
void DurationSystem::UsePotion(ItemCode potion) {
  if (the<InventoryManager>().UseInventoryItem(potion)) return;
  const std::string name = ItemInfo::New(0, potion, 1)->GetItemName();
  Refuse("CashShop/FailedAutoReUseBuff", name);
}
Routine DurationSystem::DotOneCheckStartUseBuffPotion() {
  co_await Seconds(0.1f);
  // Read after the wait, so a choice loaded in the meantime counts.
  if (!the<AutoUsePotion>().autoStartUseBuffOk) co_return;
  // Each potion is tried by itself: one that can't be used brings its message, and the next still
  // has its turn.
  for (ItemCode potion : {ItemCode::MoveSpeedPotion, ItemCode::ExpPotion, ItemCode::GoldPotion, ItemCode::DropPotion}) UsePotion(potion);
}
