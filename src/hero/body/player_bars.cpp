// Health and mana with their bars, what restores them, and the seals on the buttons that need them.
#include "hero/bag/auto_use_potion.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/quick_items.h"
#include "hero/body/player_info.h"
#include "hero/learnt/fire_armor_skill.h"
#include "platform/objects/scene.h"

static std::string OutOf(int64_t now, int64_t most) { return std::to_string(now) + " / " + std::to_string(most); }
// A maximum of 0 gives an empty bar instead of a division by zero.
static float Share(int64_t now, int64_t most) { return most > 0 ? static_cast<float>(now) / most : 0; }

// ---- the bars ease towards their value; the orange one behind the red one trails after a hit
void PlayerInfo::EaseBar(Bar& bar, float to) {
  bar.target = to;
  // A running bar gets more time instead of a second routine: at step 25 with longer 10 it goes
  // back to 15. It never falls to 0 here, which would mean that no routine runs.
  if (bar.step > bar.longer) bar.step -= bar.longer;
  // The index comes from the place in the array, so the bar passed in must be an element of bars,
  // not a copy.
  if (bar.step == 0) BarRoutine(static_cast<int>(&bar - bars.data()));
}
Routine PlayerInfo::BarRoutine(int which) {
  Bar& bar = bars[which];
  // Marks the bar as running before the delay, so a change during the wait only moves the target.
  bar.step = 1;
  if (bar.delay > 0) co_await Seconds(bar.delay);
  while (bar.step <= bar.steps) {
    co_await Seconds(bar.wait);
    // Each tick closes a share of the gap that is left. With a share of 0.5, a bar going from 1 to
    // 0 shows 0.5, then 0.25.
    bar.shown += (bar.target - bar.shown) * bar.share;
    bar.slider->value = bar.shown;
    ++bar.step;
  }
  // Easing alone need not arrive exactly, so the last step sets the target itself.
  bar.slider->value = bar.shown = bar.target;
  bar.step = 0;
}
// Too little health: he, his bar, his potions and the picture's sides say so.
void PlayerInfo::ShowWhetherLow() {
  const bool low = Share(curHP, maxHP) < 0.3f;
  // The objects are switched only when the answer changes, not on each health update.
  if (low == showsLow) return;
  showsLow = low;
  Find("Low")->SetActive(low);
  const Object& hud = *FindInScene("Canvas/NormalPanel");
  hud.Find("Low")->SetActive(low);
  hud.Find("UserInfo/Slider_Red/Low")->SetActive(low);
  for (const char* set : {"Pc", "Mob"})
    for (const char* potion : {"UseItemBt0", "UseItemBt1"})
      hud.Find("RightBottom/" + std::string(set) + "/Buttons/" + potion + "/Low")->SetActive(low);
}
void PlayerInfo::ShowHealth() {
  healthTx->text = OutOf(curHP, maxHP);
  ShowWhetherLow();
  EaseBar(bars[Red], Share(curHP, maxHP));
  Bar& trail = bars[Orange];
  // The orange bar gets the new target but is not started here, so healing alone does not set it
  // moving, while a trail under way heads for the right place.
  trail.target = Share(curHP, maxHP);
  if (trail.step > trail.longer) trail.step -= trail.longer;
}
void PlayerInfo::ShowLostHealth() {
  Bar& trail = bars[Orange];
  if (trail.step == 0) trail.shown = std::max(trail.shown, bars[Red].shown);   // it starts where the red one was
  ShowHealth();
  EaseBar(trail, Share(curHP, maxHP));
}
void PlayerInfo::ShowMana() {
  manaTx->text = OutOf(curMP, maxMP);
  EaseBar(bars[Mana], Share(curMP, maxMP));
}
void PlayerInfo::StopBars() {
  Stop("BarRoutine");
  // A stopped routine never reaches its own reset; with step left above 0, EaseBar would not start
  // another.
  for (Bar& bar : bars) bar.step = 0;
}
void PlayerInfo::FillBars() {
  StopBars();
  // The bars go to full without a look at curHP or curMP, so both must have been filled before the
  // call.
  for (Bar& bar : bars) bar.slider->value = bar.shown = bar.target = 1;
  healthTx->text = OutOf(curHP, maxHP);
  manaTx->text = OutOf(curMP, maxMP);
  ShowWhetherLow();
}

void PlayerInfo::SetChangedHp() {
  int64_t before = maxHP;
  SetAmountHP();
  // If the maximum falls from 1000 to 800, a hero with 900 keeps 800; a higher maximum does not
  // heal him.
  curHP = std::min(curHP, maxHP);
  if (maxHP == before) return;
  ShowHealth();
  Bar& trail = bars[Orange];
  // No hit took this health, so a resting orange bar jumps to the new share instead of trailing.
  if (trail.step == 0) trail.slider->value = trail.shown = trail.target;
}
void PlayerInfo::SetChangedMp() {
  int before = maxMP;
  SetAmountMP();
  curMP = std::min(curMP, maxMP);
  if (maxMP != before) ShowMana();
}

// ---- healing
void PlayerInfo::ShowNextEffect(std::string_view name, int& count) {
  // Three effect objects take turns, so one heal soon after another does not restart the effect
  // still playing.
  count = (count + 1) % 3;
  Find(std::string(name) + std::to_string(count))->Restart();
}
void PlayerInfo::RecoveryHP(int healHP, bool effectOn) {
  curHP = std::min(curHP + healHP, maxHP);
  if (effectOn) ShowNextEffect("HpHeal", hpHealCnt);
  ShowHealth();
}
void PlayerInfo::RecoveryMP(int healMP, bool effectOn) {
  // The sum is made in 64 bits, since two large ints could overflow before the maximum caps them.
  curMP = static_cast<int>(std::min<int64_t>(int64_t{curMP} + healMP, maxMP));
  if (effectOn) ShowNextEffect("MpHeal", mpHealCnt);
  ShowMana();
}
// Both heal without their own effects, so only the joint one shows.
void PlayerInfo::RecoveryBothHpMp(int healHP, int healMP) {
  RecoveryHP(healHP, false);
  RecoveryMP(healMP, false);
  ShowNextEffect("BothHeal", bothHealCnt);
}
// Health and mana take turns 1.5 s apart, so each comes back every 3 s. A full bar or a recovery
// below 1 is passed over.
Routine PlayerInfo::RecoveryRoutine() {
  while (true) {
    co_await Seconds(1.5f);
    if (hpRecovery >= 1 && !CheckFullHpMax()) RecoveryHP(hpRecovery, true);
    co_await Seconds(1.5f);
    if (mpRecovery >= 1 && !CheckFullMpMax()) RecoveryMP(mpRecovery, true);
  }
}

// Drinks from the quick slots while too little is left; type 0 health, 1 mana.
void PlayerInfo::DrinkAutomatically(int type) {
  auto& potions = the<AutoUsePotion>();
  int64_t limit = type == 0 ? potions.GetTargetHp() : potions.GetTargetMp();
  auto full = [&] { return type == 0 ? CheckFullHpMax() : CheckFullMpMax(); };
  auto now = [&] { return type == 0 ? curHP : int64_t{curMP}; };
  // With a limit of 300 and 100 health, potions of 150 lead to 250 and then 400, so two are drunk.
  // A limit of 0 turns this off, and a refused potion ends the loop.
  while (limit > 0 && now() <= limit && the<QuickItems>().ForceUsePotionType(type) && !full()) {}
}

bool PlayerInfo::UseMana(int useMp) {
  // The saving is rounded up: 25% off a cost of 10 saves 3 and leaves 7. The price never falls
  // below 1.
  int cost = std::max(useMp - static_cast<int>(std::ceil(decreaseSkillMP * useMp)), 1);
  if (curMP < cost) {
    if (!Runs("LessMpAlertRoutine")) LessMpAlertRoutine();
    return false;
  }
  curMP -= cost;
  ShowMana();
  // Mana is checked only after the price is paid, so a potion cannot help with a skill that was
  // just refused.
  DrinkAutomatically(1);
  return true;
}
Routine PlayerInfo::LessMpAlertRoutine() {
  manaTx->color = {0.925f, 0.093f, 0.093f, 0.902f};
  co_await Seconds(0.08f);
  manaTx->color = {1, 1, 1, 0.902f};
}

// Health is kept in 64 bits; a larger value is reported as INT_MAX instead of wrapping round.
int PlayerInfo::GetCurHP() const { return static_cast<int>(std::min<int64_t>(curHP, INT_MAX)); }

// ---- seals: counted, since several may lie on the same buttons
void PlayerInfo::SetSealStatus(int type) {
  // Type 1 seals skills, 2 potions and 3 both. After types 1 and 3 the skill count is 2, so the
  // locks stay until both have ended.
  if ((type == 1 || type == 3) && sealSkillCnt++ == 0) SetSkillBtSeal(true);
  if ((type == 2 || type == 3) && sealPotionCnt++ == 0) SetPotionBtSeal(true);
}
void PlayerInfo::UnsetSealStatus(int type) {   // one that comes after ResetSealCnt changes nothing
  if ((type == 1 || type == 3) && sealSkillCnt > 0 && --sealSkillCnt == 0) SetSkillBtSeal(false);
  if ((type == 2 || type == 3) && sealPotionCnt > 0 && --sealPotionCnt == 0) SetPotionBtSeal(false);
}
bool PlayerInfo::GetSealStatus(int type) const { return type == 1 ? sealSkillCnt > 0 : type == 2 ? sealPotionCnt > 0 : type != 0; }
void PlayerInfo::ResetSealCnt() {
  if (sealSkillCnt == 0 && sealPotionCnt == 0) return;
  sealSkillCnt = sealPotionCnt = 0;
  SetAttackBtSeal(false);
  SetSkillBtSeal(false);
  SetPotionBtSeal(false);
}
void PlayerInfo::ShowLock(const std::string& path, bool on) { buttons->Find(path)->SetActive(on); }
void PlayerInfo::SetAttackBtSeal(bool on) { ShowLock("AttackBtReal/Lock", on); }
void PlayerInfo::SetSkillBtSeal(bool on) {
  for (char slot : {'0', '1', '2'}) ShowLock(std::string("Buttons/WeaponSkillBt") + slot + "/Lock", on);
}
void PlayerInfo::SetPotionBtSeal(bool on) {
  for (char slot : {'0', '1'}) ShowLock(std::string("Buttons/UseItemBt") + slot + "/Lock", on);
}

void PlayerInfo::SetFireArmor() {
  auto& equipment = the<EquipmentManager>();
  auto aura = Find("FireArmor");
  // A positive value restarts the aura at the level of the worn armour. Otherwise only an aura
  // that is showing is told to end.
  if (equipment.fireArmor > 0) {
    aura->Restart();
    aura->Get<FireArmorSkill>()->SetFireArmor(equipment.GetEquipedArmorLevel());
  } else if (aura->Active()) {
    aura->Get<FireArmorSkill>()->UnsetFireArmor();
  }
}
