// Experience and level.
#include "core/numbers.h"
#include "hero/body/level_up_attack.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"

// The need of a level is (120 + k x level), times one factor after another that joins at its level: 1 + slope x (level - its
// first level + 1). Slopes are thousandths and the sum is exact: doubles would give other numbers from level 300 on.
void PlayerInfo::SetLevelMaxExp() {
  // At the last level the need is a fixed huge number, which also keeps maxExps above 0 for the
  // divisions.
  if (level >= maxLevel) {
    maxExps = BigInt(int64_t{999'999'999'999'999'999}) * 10'000;
    return;
  }
  constexpr int kGrows = 0;   // with the level
  struct Factor {
    int from, slope;
  };
  // Sorted by first level, because the loop below stops at the first factor that has not joined
  // yet.
  static constexpr Factor factors[] = {{1, 300},  {1, kGrows}, {1, 25},   {30, 25},  {50, 10},  {70, 15},  {90, 10},  {110, 15},
                                       {130, 10}, {170, 20},   {210, 20}, {250, 25}, {300, 30}, {350, 40}, {400, 40}, {450, 40}};
  int growing = level < 50 ? 100 : level < 70 ? 120 : level < 90 ? 140 : 150;
  int k = level < 30 ? 40 : level < 50 ? 45 : level < 70 ? 50 : level < 90 ? 55 : level < 210 ? 60 : level < 250 ? 65 : 70;
  // Level 1: 120 + 40 = 160, times 1300, 1100 and 1025, divided by 1000 three times, is 234.52, so
  // the need is 234. The one division at the end means that only one fraction is dropped.
  BigInt need = 120 + k * level, thousands = 1;
  for (auto& factor : factors) {
    if (level < factor.from) break;
    need *= 1000 + (factor.slope == kGrows ? growing : factor.slope) * (level - factor.from + 1);
    thousands *= 1000;
  }
  maxExps = need / thousands;
}

void PlayerInfo::GetExps(const BigInt& e) {
  if (level >= maxLevel) return;
  curExps += e.Scaled(mulExp);
  // LevelUp saves and shows the experience itself, hence the return.
  if (curExps >= maxExps) {
    LevelUp();
    return;
  }
  ShowExps();
  Preferences::SetText("CurExpsStr", curExps.Text());
}

void PlayerInfo::LevelUp() {
  int before = level;
  // One gain can bring several levels, and the rest carries over. At level 1 with 700: 700 - 234 =
  // 466, the need of level 2 is 403, so level 3 begins with 63. The need must be renewed in each
  // round.
  while (level < maxLevel && curExps >= maxExps) {
    curExps -= maxExps;
    ++level;
    SetLevelMaxExp();
  }
  if (level == before) return;
  Preferences::SetInt("PlayerLevel", level);
  Preferences::SetText("CurExpsStr", curExps.Text());
  levelTx->text = std::to_string(level);
  ShowExps();

  // Both maxima depend on the level and must be new before health and mana are filled to them.
  SetAmountHP();
  SetAmountMP();
  curHP = maxHP, curMP = maxMP;
  ShowHealth();
  ShowMana();
  the<CharSkillManager>().LevelUpSetSkillPoint();
  SetCharPower();
  SetAmountPower();
  StartWave(*Find("LevelUpEffect"));
}

void PlayerInfo::StartWave(Object& wave) {
  // A wave that is still active is left to finish; another level gained meanwhile does not start
  // it again.
  if (wave.Active()) return;
  wave.SetActive(true);
  wave.Get<LevelUpAttack>()->SetAttack();
}

float PlayerInfo::GetExpPer() const {
  return level >= maxLevel || maxExps <= 0 ? 0 : static_cast<float>(curExps.AsDouble() / maxExps.AsDouble() * 100);
}
std::string PlayerInfo::GetExpPerString() const {
  return level >= maxLevel ? "-" : Fixed(curExps.AsDouble() / maxExps.AsDouble() * 100, 2) + "%";
}
void PlayerInfo::ShowExps() {
  // The parent holds the whole box, so at the last level it disappears together with its text.
  expTx->object().Parent()->SetActive(level < maxLevel);
  expTx->text = Fixed(GetExpPer(), 2) + "%";
  expFill->value = GetExpPer() / 100;
}
