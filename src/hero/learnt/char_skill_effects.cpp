// What reaches the hero when a passive skill changes, and the skill's texts.
#include "core/numbers.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/skill_manager.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

// Call it after the new level is in place: methods such as SecondChanceSet and
// ResurrectionCharSkillSet read the level themselves instead of getting it passed. It serves lost
// levels as well as gained ones, so level 0 has to undo the effect, as ChangeNormalArrowType(0)
// does by going back to the single arrow.
void CharSkillManager::ResetCharSkillAbility(CharSkill cs) {
  auto& hero = the<PlayerInfo>();
  auto& controller = the<CharController>();
  switch (cs) {
    using enum ::CharSkill;
    case MoveSpeedUp: controller.SetMoveSpeedMul(); break;
    case AttackSpeedUp: controller.SetSpeedAttackEquipment(); break;
    case CriticalUp: hero.SetAmountCritical(); break;
    case SecondChance: hero.SecondChanceSet(); break;
    case Resurrection: hero.ResurrectionCharSkillSet(); break;
    case SixShot: controller.SetMaxAttackStep(); break;
    case MultiShot: the<EffectManager>().ChangeNormalArrowType(GetCharSkillLv(cs)); break;
    case Dash: controller.SetDashInit(); break;
    case DashCooldownTime: controller.ResetDashCoolDownTime(); break;
    case DashAccumNum: controller.ResetDashAccumMax(); break;
    case Evasion: hero.SetAmountEvasion(); break;
    case DashDistance: controller.ResetDashDistance(); break;
    case MpUp:
    case MpPerUp: hero.SetChangedMp(); break;
    case MpRecovery: hero.RecoverySet(); break;
    case DecreaseSkillMp: hero.SetDecreaseSkillMp(); break;
    case IncreaseSkillDamage:
    case DamagePerUp: hero.SetAmountPower(); break;
    case DecreaseSkillDelay: hero.SetAmountSkillDelayDown(); break;
    case SupportOrb: controller.SetManaOrb(); break;
    case ManaVestige: the<EffectManager>().ResetCreateManaVestige(); break;
    case DefencePerUp: hero.SetAmountDefence(); break;
    case HpPerUp: hero.SetChangedHp(); break;
    case AllSkillUp: the<SkillManager>().AllResetSkillLevels(); break;
    default: break;   // read by whoever needs it at that moment
  }
}

// The next level when the player can buy it, so that he sees what he gets.
int CharSkillManager::ShownLevel(CharSkill cs) const {
  int level = GetCharSkillLv(cs);
  if (SkillLevelIsMax(cs)) return level;
  // An unlearnt skill shows level 1 even when it is locked or too dear, so its text never speaks
  // of level 0.
  if (level == 0) return 1;
  // Points alone don't settle it for AllSkillUp, whose needed hero level rises with its own level,
  // so its full status is asked. For the others a next step that costs 2 turns level 1 into 2 with
  // 2 points in hand, and leaves it at 1 with 1 point.
  bool next = cs == CharSkill::AllSkillUp ? CheckUpgradeSkillStatus(cs) == Possible : Now().have >= GetNeadsSkillPoint(cs);
  return next ? level + 1 : level;
}

std::string CharSkillManager::GetCharSkillTitle(CharSkill cs, bool viewLv) const {
  static constexpr const char* roman[] = {"", " I", " II", " III", " IV", " V", " VI", " VII", " VIII", " IX", " X"};
  if (cs < CharSkill{} || cs >= CharSkill::End) return "???";
  std::string title = Say("MagicPassiveTitle", NameOf(cs));
  // A skill with a single level gets no number.
  if (!viewLv || MaxLevel(cs) <= 1) return title;
  int n = ShownLevel(cs);
  // Relies on the enum's order: the skills from DamagePerUp on can go up to 40 levels, past the
  // end of the roman numerals.
  if (cs >= CharSkill::DamagePerUp) return title + " Lv." + std::to_string(n);
  return title + (n <= 10 ? roman[n] : "");
}

std::string CharSkillManager::GetCharSkillMent(CharSkill cs) const {
  if (cs < CharSkill{} || cs >= CharSkill::End) return "???";
  int n = ShownLevel(cs);
  auto times = [n](int amount) { return std::to_string(amount * n); };
  // The text at place n belongs to level n, and the first one stands in for levels outside 1 to 3.
  // PiercingUp at level 2 gives 26.
  auto oneOf = [n](std::initializer_list<const char*> texts) {
    return std::string(n >= 1 && n <= 3 ? texts.begin()[n] : texts.begin()[0]);
  };
  std::string value, seconds;
  switch (cs) {
    using enum ::CharSkill;
    case MoveSpeedUp: value = times(10); break;
    case AttackSpeedUp:
    case CriticalUp:
    case DecreaseSkillDelay: value = times(5); break;
    case PiercingUp: value = oneOf({"12", "18", "26", "40"}); break;
    case SecondChance: value = times(2); break;
    case MultiShot:
    // Counts the one there is without the skill: level 1 gives 2.
    case DashAccumNum: value = std::to_string(n + 1); break;
    // Falls with the level: 2.0 at level 1, 1.5 at level 2.
    case DashCooldownTime: value = Fixed(2.5 - 0.5 * n, 1); break;
    case Evasion:
    case DecreaseSkillMp:
    case DamagePerUp:
    case DefencePerUp:
    case HpPerUp:
    case MpPerUp: value = times(3); break;
    case TimeOfArcher:
      value = Fixed(1.2 + 0.1 * n, 1);
      // The cast drops the fraction, so levels 1, 2 and 3 give 2, 3 and 3, next to values of 1.3,
      // 1.4 and 1.5.
      seconds = std::to_string(static_cast<int>(n * 0.50001f) + 2);
      break;
    // The third level is a percentage, so this text brings its own sign.
    case MpUp: value = oneOf({"?", "30", "70", "10%"}); break;
    case MpRecovery: value = oneOf({"?", "5", "15", "30"}); break;
    case IncreaseSkillDamage: value = oneOf({"?", "5", "10", "20"}); break;
    case ManaVestige: value = times(25); break;
    default: value = std::to_string(n); break;
  }
  std::string text = Say("MagicPassiveContents", NameOf(cs));
  // The mark with braces must come before the bare TARGET0. The other way round, the inner part
  // would be replaced first and the braces would stay around the number.
  for (auto mark : {"{TARGET0}", "TARGET0", "{TARGET}", "{PER}"}) text = Filled(text, mark, value);
  return Filled(text, "{SEC}", seconds);
}
