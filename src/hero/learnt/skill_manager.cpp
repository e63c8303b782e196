#include "hero/learnt/skill_manager.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/skill_base.h"
#include "input/keyboard_checker.h"
#include "platform/devices/storage.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillManager, FIELDS(), OPERATIONS());

static std::string TargetKey(SkillName skill) { return "SkillTargetOn" + std::to_string(static_cast<int>(skill)); }

void SkillManager::Wake() {
  Listen<ButtonsChanged>(*this, &SkillManager::KeyboardSet);
  for (int n = 1; n < skillMaxNum; ++n)
    if (auto skill = static_cast<SkillName>(n); !Preferences::Has(TargetKey(skill)))
      Preferences::SetBool(TargetKey(skill), InfoOf(skill).aims);
}
void SkillManager::Start() { KeyboardSet(); }

// ---- the buttons
void SkillManager::KeyboardSet() {
  std::string buttons = std::string("Canvas/NormalPanel/RightBottom/") + (KeyboardChecker::isPC ? "Pc" : "Mob") + "/Buttons/WeaponSkillBt";
  for (int sk = 0; sk < slotNum; ++sk) {
    SkillSet& set = skillSet[sk];
    set.button = FindInScene(buttons + std::to_string(sk));
    set.delayTx = set.button->Find("Text")->Get<Text>();
    set.delayImg = set.button->Find("Gauge")->Get<Image>();
    ShowDelay(set);
    SetSkillImage(sk);
  }
}
void SkillManager::SetSkillImage(int sk) {
  SkillSet& set = skillSet.at(sk);
  if (!set.button) return;   // before the first KeyboardSet
  set.button->SetActive(set.nowSkill != SkillName::None);
  if (set.nowSkill != SkillName::None)
    set.button->Find("Mask/Img")->Get<Image>()->picture = "UI/SkillIcon/WeaponSkill/" + NameOf(set.nowSkill);
}

// ---- filling and emptying a slot
void SkillManager::SetSkill(int sk) {
  UnsetSkillAndEffects(sk, false);
  SkillSet& set = skillSet.at(sk);
  SkillName skill = the<EquipmentManager>().GetWeaponSkill(sk);
  set.nowSkill = IsSkill(skill) ? skill : SkillName::None;
  ResetSkillLevels(sk);
  for (int i = 0; i < InfoOf(set.nowSkill).poolNum; ++i) {
    Object& copy = Copy("Prefabs/Skill/" + NameOf(set.nowSkill), *FindInScene("Effects"));
    set.skills.push_back(copy.Get<SkillBase>());
    copy.SetActive(false);
  }
  if (set.nowSkill != SkillName::None) the<EffectManager>().CreateHitEffectPool(set.nowSkill);
  SetSkillImage(sk);
  StartDelay(set);   // a weapon just put on can't be used at once
  ResetTargetOn(sk);
}
void SkillManager::UnsetSkillAndEffects(int sk, bool imgSet) {
  SkillSet& set = skillSet.at(sk);
  SkillName skill = std::exchange(set.nowSkill, SkillName::None);
  for (auto& copy : set.skills)
    if (copy) copy->object().Destroy();
  set.skills.clear();
  set.delayCount = set.damageMul = 0;
  set.neadsMp = 0;
  bool elsewhere = std::any_of(skillSet.begin(), skillSet.end(), [skill](auto& other) { return other.nowSkill == skill; });
  if (!elsewhere) the<EffectManager>().DestroyHitEffectPool(skill);
  if (imgSet) SetSkillImage(sk);
}

void SkillManager::ResetSkillLevels(int sk) {
  SkillSet& set = skillSet.at(sk);
  auto weapon = the<EquipmentManager>().Weapon(sk);
  if (set.nowSkill == SkillName::None || !weapon) return;
  int skillLv = the<CharSkillManager>().GetCharSkillLv(CharSkill::AllSkillUp) + weapon->GetItemLevel() / 10 +
                the<ArtifactManager>().GetAmountPlusAllSkillLevel() + GetEquipmentSkUpWithElemental(set.nowSkill);
  set.neadsMp = ManaAt(set.nowSkill, skillLv);
  set.damageMul = DamageAt(set.nowSkill, skillLv);
}
void SkillManager::AllResetSkillLevels() {
  for (int sk = 0; sk < slotNum; ++sk) ResetSkillLevels(sk);
}
void SkillManager::ResetTargetOn(int sk) {
  if (sk < 0 || sk >= slotNum || skillSet[sk].nowSkill == SkillName::None) return;
  SkillName skill = skillSet[sk].nowSkill;
  bool on = Preferences::GetBool(TargetKey(skill), InfoOf(skill).aims);
  for (auto& set : skillSet)
    if (set.nowSkill == skill)
      for (auto& copy : set.skills) copy->SetTargetingOn(on);
}

// ---- casting
void SkillManager::UseSkill(int sk) {
  if (Cast(sk)) return;
  const double last = std::exchange(refusedAt, GameTime());
  if (GameTime() - last < 0.3) return;   // a held button tries ten times a second, and hears of it once
  skillSet.at(sk).button->GetInChildren<Animator>()->SetTrigger("Fail");
  the<SoundEffectManager>().UseFailUseSkillSound();
}
bool SkillManager::Cast(int sk) {
  SkillSet& set = skillSet.at(sk);
  auto& hero = the<PlayerInfo>();
  auto& controller = the<CharController>();
  if (hero.IsDead() || set.nowSkill == SkillName::None || !CheckSkillDelayZero(sk) || !controller.PossibleUseSkill()) return false;
  if (hero.GetSealStatus(1) || !hero.UseMana(set.neadsMp)) return false;
  auto free = std::find_if(set.skills.begin(), set.skills.end(), [](auto& copy) { return !copy->object().Active(); });
  if (free == set.skills.end()) return true;   // all still fly: the mana is gone

  controller.SetSkill(sk);
  (*free)->object().SetActive(true);
  (*free)->SetAttack(hero.GetAmountSkillPower(sk).Scaled(set.damageMul));
  StartDelay(set);
  return true;
}

// ---- cool-downs
float SkillManager::FullDelay(const SkillSet& set) const {
  float delay = InfoOf(set.nowSkill).delayBase * (1 - decreaseSkillDelay);
  return delay > 0.01f ? delay : 0;
}
void SkillManager::ShowDelay(SkillSet& set) {
  if (!set.delayTx) return;
  bool waits = set.delayCount > 0;
  set.delayTx->text = waits ? Fixed(set.delayCount, 1) : "";
  set.delayImg->amount = waits ? set.delayCount / FullDelay(set) : 0;
}
void SkillManager::StartDelay(SkillSet& set) {
  set.delayCount = FullDelay(set);
  ShowDelay(set);
  if (!Runs("SkillDelayCounter")) SkillDelayCounter();
}
Routine SkillManager::SkillDelayCounter() {
  for (bool waits = true; waits;) {
    co_await PhysicsStep();
    waits = false;
    for (auto& set : skillSet) {
      if (set.delayCount == 0) continue;
      set.delayCount -= kStepSeconds;
      if (set.delayCount < 0.01f) set.delayCount = 0;
      ShowDelay(set);
      waits = waits || set.delayCount > 0;
    }
  }
}
void SkillManager::SetDecreaseSkillDelay() {
  decreaseSkillDelay = std::min(the<PlayerInfo>().GetAmountSkillDelayDown(), 1.0f);
  for (auto& set : skillSet) {
    set.delayCount = std::min(set.delayCount, FullDelay(set));
    ShowDelay(set);
  }
}

void SkillManager::DisableSkills() {
  for (int sk = 0; sk < 2; ++sk) {
    SkillSet& set = skillSet[sk];
    for (auto& copy : set.skills) copy->object().SetActive(false);
    set.delayCount = 0;
    ShowDelay(set);
  }
}
void SkillManager::StageChangeDisableSkills() {
  for (auto& set : skillSet)
    for (auto& copy : set.skills) copy->object().SetActive(false);
}
