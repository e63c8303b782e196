/*
 * Fills the hero's information tab with text. SetInfoPanel(true) calls SetInfos before it shows
 * the panel; SetInfos reads the managers of body, equipment, artifacts, pets and purchases, turns
 * each value into a string and writes it into the row of the same name. Nothing is kept between
 * calls, so the numbers are a snapshot that stands until SetInfos runs again. Percent and Plus
 * shape numbers that come raw, while DropBonus adds up its bonus here.
 */
#include "screens/menu/information_ui.h"
#include <cmath>
#include "core/change_long_to_short_string.h"
#include "core/environment_set.h"
#include "core/numbers.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/store/in_app_purchase_manager.h"

COMPONENT(InformationUI, FIELDS(), OPERATIONS());

// Takes a fraction, not percent points: 0.25 becomes "25%". Values already in points must be
// divided by 100 first.
static std::string Percent(float share) { return std::to_string(RoundHalfEven(share * 100)) + "%"; }
// Zero and negative counts both read "0"; 3 reads "+3".
static std::string Plus(int count) { return count < 1 ? "0" : "+" + std::to_string(count); }
// In percent points, added and not multiplied: a running drop potion (20), haveHolyArcher0 (15)
// and an artifact share of 0.1 (10) give 45. The artifact share is the one fraction among them,
// hence its factor of 100.
static int DropBonus() {
  auto& bought = the<InAppPurchaseManager>();
  return 20 * (the<DurationSystem>().GetValueDuration(DurationSystem::CheckType::DropPotion) >= 1) + 15 * bought.haveHolyArcher0 +
         20 * bought.haveHolyArcher1 + 25 * bought.haveGoldArcher0 + 10 * bought.haveChristmasArcher +
         static_cast<int>(RoundHalfEven(the<ArtifactManager>().amountDropPlusPer * 100));
}

void InformationUI::SetInfoPanel(bool on) {
  // Written before the panel appears, so old numbers don't flash up. Hiding it computes nothing.
  if (on) SetInfos();
  FindInScene("Canvas/OptionPanel/InformationPanel")->SetActive(on);
}
void InformationUI::SetInfos() {
  auto& hero = the<PlayerInfo>();
  auto& body = the<CharController>();
  auto& worn = the<EquipmentManager>();
  auto& gifts = the<ArtifactManager>();
  auto& pets = the<PetManager>();
  const std::string seconds = Say("Informations", "Sec");
  // Narrows the equipment's numbers to float, so that the sums below stay in the type Percent
  // takes.
  auto part = [](double x) { return static_cast<float>(x); };
  // The first of each pair is the name of an object under Contents, so renaming one here means
  // renaming it in the scene too; the order of the pairs is free. Shares from several sources are
  // added before Percent rounds, so rounding happens once. NormalAttack comes from the equipment
  // in points: an option of 15 with an artifact share of 0.1 is 0.15 + 0.1, "25%". AllSkUp joins
  // artifacts, equipment and a skill, while the four element rows below it count equipment alone.
  const std::pair<const char*, std::string> rows[] = {
      {"Level", std::to_string(hero.GetLevel())},
      {"Exp", hero.GetExpPerString()},
      {"Hp", hero.GetHpString()},
      {"Mp", hero.GetMpString()},
      {"Attack", ChangeLongToShortString::GetString(hero.GetAmountPower(0))},
      {"NormalAttackDamage", Percent(gifts.amountNormalAttackPlusPer + part(worn.GetEquipmentOption(ItemOption::NormalAttack)) / 100)},
      {"Defence", ChangeLongToShortString::GetString(hero.GetAmountDefence())},
      {"DecreaseDamage", Percent(gifts.amountDecreaseDamagePlusPer + part(worn.decreaseDamagePer))},
      {"CriticalPer", Percent(hero.GetCriticalPer())},
      {"CriticalMul", Percent(hero.GetCriticalMul())},
      {"AttackSpeed", body.GetAttackSpeedString()},
      {"MoveSpeed", body.GetMoveSpeedMulString()},
      {"Evasion", hero.GetEvasionString()},
      {"ExpUp", hero.GetMulExpString()},
      {"MagicResistance", Percent(gifts.amountMagicResistanceIgnorePlusPer + (the<InAppPurchaseManager>().haveRangerArcher ? 0.1f : 0))},
      {"SkillDamageUp", hero.GetSkillUpPer()},
      {"NormalSkillDamageUp", Percent(gifts.amountNormalSpDamagePlusPer + pets.GetSoulSpDamagePlusPer() + part(worn.normalSpPlusPer))},
      {"FireSkillDamageUp", Percent(gifts.amountFireSpDamagePlusPer + pets.GetFireSpDamagePlusPer() + part(worn.fireSpPlusPer))},
      {"IceSkillDamageUp", Percent(gifts.amountIceSpDamagePlusPer + pets.GetIceSpDamagePlusPer() + part(worn.iceSpPlusPer))},
      {"LightningSkillDamageUp",
       Percent(gifts.amountLightningSpDamagePlusPer + pets.GetLightningSpDamagePlusPer() + part(worn.lightningSpPlusPer))},
      {"AllSkUp", Plus(gifts.GetAmountPlusAllSkillLevel() + worn.allSkUp + the<CharSkillManager>().GetCharSkillLv(CharSkill::AllSkillUp))},
      {"NormalSkUp", Plus(worn.normalSkUp)},
      {"FireSkUp", Plus(worn.fireSkUp)},
      {"IceSkUp", Plus(worn.iceSkUp)},
      {"LightningSkUp", Plus(worn.lightningSkUp)},
      {"DecreaseMP", Percent(hero.GetDecreaseSkillMp())},
      {"SkillDelayDown", Percent(hero.GetAmountSkillDelayDown())},
      {"HpRecovery", std::to_string(hero.GetHpRecovery()) + " / 3" + seconds},
      {"MpRecovery", std::to_string(hero.GetMpRecovery()) + " / 3" + seconds},
      {"HpStealChance", Percent(hero.GetAmountHpStealChancePer())},
      {"MpStealChance", Percent(hero.GetAmountMpStealChancePer())},
      {"HpStealPercent", Percent(hero.GetAmountHpStealPercent())},
      {"MpStealPercent", Percent(hero.GetAmountMpStealPercent())},
      {"GoldUp", hero.GetMulGoldString()},
      {"DropUp", std::to_string(DropBonus()) + "%"},
      {"PlayTime", Grouped(EnvironmentSet::playTime) + seconds},
      {"KilledMonster", Grouped(Preferences::GetInt("KilledMonster"))},
      {"UseSkillNumber", Grouped(Preferences::GetInt("UseSkillNumber"))}};
  // Each row is looked up by its path, and its child "Value" gets the text.
  for (auto& [row, value] : rows)
    FindInScene(std::string("Canvas/OptionPanel/InformationPanel/Panel/ScrollRect/Contents/") + row + "/Value")->Get<Text>()->text = value;
}
