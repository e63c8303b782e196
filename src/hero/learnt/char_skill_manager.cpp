/*
 * Keeps several presets of passive skill levels, together with the points spent and left in each,
 * and stores them in Preferences. The hero's level sets the number of points, and every preset has
 * that full number to itself. In a valid preset the spent points equal the price of its levels,
 * and spent and left together equal PointsInAll. Load and ChangePreset test this. Only the chosen
 * preset acts on the hero: after a change of levels ResetCharSkillAbility carries it to those
 * concerned, who read the level back from here, so levels must be updated before that call.
 */
#include "hero/learnt/char_skill_manager.h"
#include "core/environment_set.h"
#include "hero/bag/notify_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(CharSkillManager, FIELDS(), OPERATIONS());

namespace {
using enum CharSkill;
struct SkillRow {
  int max;
  std::array<int, 3> costs;          // of the first three levels; later ones cost as much as the third
  CharSkill needs[2] = {End, End};   // must have a level first
};
// The enum value is the index, so rows must stand in the order of CharSkill. Costs left out are 0
// and aren't read, because max ends before them: {1, {8}} has one step, for 8 points.
constexpr SkillRow tree[CharSkillManager::charSkillTypeNum] = {{3, {1, 2, 3}},
                                                               {3, {1, 2, 3}, {MoveSpeedUp, End}},
                                                               {3, {1, 2, 3}},
                                                               {3, {1, 2, 3}, {PiercingUp, End}},
                                                               {3, {3, 3, 4}, {AttackSpeedUp, CriticalUp}},
                                                               {3, {4, 5, 6}, {AttackDistanceUp, End}},
                                                               {1, {8}, {SecondChance, End}},
                                                               {1, {5}, {AttackDistanceUp, End}},
                                                               {1, {6}, {SixShot, End}},
                                                               {1, {1}},
                                                               {2, {2, 3}, {Dash, End}},
                                                               {2, {3, 4}, {DashCooldownTime, End}},
                                                               {3, {4, 4, 4}, {DashAccumNum, End}},
                                                               {1, {6}, {Evasion, End}},
                                                               {1, {5}, {DashAccumNum, End}},
                                                               {3, {4, 5, 6}, {DashDistance, End}},
                                                               {3, {1, 2, 3}},
                                                               {3, {1, 2, 3}, {MpUp, End}},
                                                               {3, {1, 2, 3}},
                                                               {3, {1, 2, 3}, {DecreaseSkillMp, End}},
                                                               {3, {2, 4, 4}, {MpRecovery, IncreaseSkillDamage}},
                                                               {1, {5}, {DecreaseSkillDelay, End}},
                                                               {2, {5, 5}, {SupportOrb, End}},
                                                               {1, {7}, {SupportOrb, End}},
                                                               {40, {3, 3, 3}},
                                                               {40, {3, 3, 3}},
                                                               {40, {3, 3, 3}},
                                                               {40, {3, 3, 3}},
                                                               {10, {30, 30, 30}}};

// End fails this test, so the unused places in needs are passed over, and no such value reaches
// the table through the getters that ask here first.
bool Exists(CharSkill cs) { return cs >= MoveSpeedUp && cs < End; }
const SkillRow& RowOf(CharSkill cs) { return tree[static_cast<int>(cs)]; }
// A step from level 25 reads the third cost, as does the one from level 2.
int CostOf(const SkillRow& row, int level) { return row.costs[std::min(level, 2)]; }   // of the step from this level to the next
// With costs 4, 5 and 6, level 2 comes to 9. A negative level costs nothing and one above max is
// counted as max.
int CostUpTo(const SkillRow& row, int level) {
  int cost = 0;
  for (int l = 0; l < std::min(level, row.max); ++l) cost += CostOf(row, l);
  return cost;
}
std::string LevelKey(int skill, int preset) { return NameOf(static_cast<CharSkill>(skill)) + "CharLv" + std::to_string(preset); }
// One point for each level after the first: a hero of level 10 has 9.
int PointsInAll() { return the<PlayerInfo>().GetLevel() - 1; }
}   // namespace

// ---- what is stored. A preset that doesn't add up is emptied and gets its points back.
void CharSkillManager::Start() {
  for (int p = 0; p < maxPresetNum; ++p) Load(p);
  // Clamped because it is used as an index into presets.
  nowCharSkillPreset = std::clamp(Preferences::GetInt("NowCharSkillPreset"), 0, maxPresetNum - 1);
  // Applied now and again one step later, so effects must bear being set twice.
  // ChangeNormalArrowType returns for an unchanged level, and ResetCreateManaVestige fills only an
  // empty pool.
  ApplyNow();
  OneFrameLater();
}
Routine CharSkillManager::OneFrameLater() {   // others have started by then
  co_await NextStep();
  ApplyNow();
}
void CharSkillManager::Load(int n) {
  Preset& preset = presets[n];
  std::string suffix = std::to_string(n);
  // A value out of range is cut to one just outside it, so it still fails the tests below but
  // can't overflow the sums. With 9 points in all, 5000 becomes 10 and -7 becomes -1.
  auto points = [&](const char* key) { return std::clamp(Preferences::GetInt(key + suffix), -1, PointsInAll() + 1); };
  preset.use = points("UseCharSkillPoint"), preset.have = points("HaveCharSkillPoint");
  bool sound = preset.use >= 0 && preset.have >= 0;
  for (int s = 0; s < charSkillTypeNum; ++s) {
    // Read on even after a bad value was found: Empty overwrites only the stored levels that
    // aren't 0 in the preset.
    preset.lv[s] = Preferences::GetInt(LevelKey(s, n));
    sound = sound && preset.lv[s] >= 0 && preset.lv[s] <= tree[s].max;
  }
  // Points the hero has earned since the last save are added before the test, or AddsUp would fail
  // and the preset be emptied. With 9 in all, 4 used and 3 left, 2 are added and 5 are left.
  int missing = PointsInAll() - preset.use - preset.have;
  if (missing > 0) preset.have += missing;   // stored with the next change
  if (!sound || !AddsUp(preset)) Empty(n);
}
// For a hero of level 10, levels that cost 1 + 2 need use 3 and have 6.
bool CharSkillManager::AddsUp(const Preset& preset) const {
  int cost = 0;
  for (int s = 0; s < charSkillTypeNum; ++s) cost += CostUpTo(tree[s], preset.lv[s]);
  return preset.use == cost && preset.use + preset.have == PointsInAll();
}
// Leaves the hero as he is. When the preset is the chosen one, the caller must run
// ResetCharSkillAbility afterwards for the skills that lost their level.
void CharSkillManager::Empty(int n) {
  Preset& preset = presets[n];
  preset.use = 0;
  preset.have = PointsInAll();
  SavePoints(n);
  for (int s = 0; s < charSkillTypeNum; ++s)
    if (std::exchange(preset.lv[s], 0) != 0) Preferences::SetInt(LevelKey(s, n), 0);
}
void CharSkillManager::SavePoints(int n) const {
  Preferences::SetInt("HaveCharSkillPoint" + std::to_string(n), presets[n].have);
  Preferences::SetInt("UseCharSkillPoint" + std::to_string(n), presets[n].use);
}
// Passes over skills at level 0, so it can't take an effect away; SetInfoWithCloud, ChangePreset
// and ResetAllCharSkills see to that themselves.
void CharSkillManager::ApplyNow() {
  for (int s = 0; s < charSkillTypeNum; ++s)
    if (Now().lv[s] > 0) ResetCharSkillAbility(static_cast<CharSkill>(s));
}

void CharSkillManager::SetInfoWithCloud() {
  // The old levels are kept because a skill that drops to 0 with the loaded data must be reset as
  // well.
  auto before = Now().lv;
  for (int p = 0; p < maxPresetNum; ++p) Load(p);
  nowCharSkillPreset = std::clamp(Preferences::GetInt("NowCharSkillPreset"), 0, maxPresetNum - 1);
  for (int s = 0; s < charSkillTypeNum; ++s)
    if (before[s] > 0 || Now().lv[s] > 0) ResetCharSkillAbility(static_cast<CharSkill>(s));
}

// ---- levels
int CharSkillManager::GetCharSkillLv(CharSkill cs) const { return Exists(cs) ? Now().lv[static_cast<int>(cs)] : 0; }
int CharSkillManager::MaxLevel(CharSkill cs) { return Exists(cs) ? RowOf(cs).max : 0; }
// Also true for a value that is no skill, as 0 >= 0. CheckUpgradeSkillStatus relies on it to
// return before it looks up a row.
bool CharSkillManager::SkillLevelIsMax(CharSkill cs) const { return GetCharSkillLv(cs) >= MaxLevel(cs); }
// At max there is no next step to price, so callers sort out full skills before they compare this
// with their points.
int CharSkillManager::GetNeadsSkillPoint(CharSkill cs) const {
  if (!Exists(cs)) return 9999;
  return SkillLevelIsMax(cs) ? 999 : CostOf(RowOf(cs), GetCharSkillLv(cs));
}

bool CharSkillManager::WaitsForTheHero(CharSkill cs) const { return cs == AllSkillUp && GetCharSkillLv(cs) >= 3; }
int CharSkillManager::GetNeededHeroLevel(CharSkill cs) const {
  // From its level 3 on AllSkillUp asks for 50 hero levels more each time: 300 at level 3, 400 at
  // 5, 750 at 9.
  if (WaitsForTheHero(cs)) return 300 + 50 * (GetCharSkillLv(cs) - 3);
  return cs >= DamagePerUp ? 100 : 1;
}
CharSkillManager::UpgradeStatus CharSkillManager::CheckUpgradeSkillStatus(CharSkill cs) const {
  if (SkillLevelIsMax(cs)) return Never;
  // Every skill named in needs must be learnt, but one level of it is enough.
  for (CharSkill need : RowOf(cs).needs)
    if (Exists(need) && GetCharSkillLv(need) == 0) return Locked;
  // A hero level that is too low reads as Never for AllSkillUp from level 3 on, and as Locked
  // otherwise.
  if (the<PlayerInfo>().GetLevel() < GetNeededHeroLevel(cs)) return WaitsForTheHero(cs) ? Never : Locked;
  return Now().have >= GetNeadsSkillPoint(cs) ? Possible : TooFewPoints;
}

bool CharSkillManager::UpgradeCharSkill(CharSkill cs) {
  if (CheckUpgradeSkillStatus(cs) != Possible) return false;
  Preset& preset = presets[nowCharSkillPreset];
  // The cost must be taken before the level goes up, or it would be the price of the step after
  // this one.
  int skill = static_cast<int>(cs), cost = GetNeadsSkillPoint(cs);
  preset.have -= cost;
  preset.use += cost;
  Preferences::SetInt(LevelKey(skill, nowCharSkillPreset), ++preset.lv[skill]);
  SavePoints(nowCharSkillPreset);
  // Comes after the new level is set, since the effect is worked out from it.
  ResetCharSkillAbility(cs);
  return true;
}

// Each preset gets the new points, not just the chosen one. It adds the difference to PointsInAll,
// so several levels gained at once are covered, and a second call at the same level adds nothing.
void CharSkillManager::LevelUpSetSkillPoint() {
  for (int p = 0; p < maxPresetNum; ++p) {
    int missing = PointsInAll() - presets[p].use - presets[p].have;
    if (missing <= 0) continue;
    presets[p].have += missing;
    Preferences::SetInt("HaveCharSkillPoint" + std::to_string(p), presets[p].have);
  }
  if (EnvironmentSet::skillPointNotify == 1) the<NotifyManager>().CheckSkillPoint();
}

bool CharSkillManager::ChangePreset(int n) {
  if (n == nowCharSkillPreset || n < 0 || n >= maxPresetNum) return false;
  nowCharSkillPreset = n;
  Preferences::SetInt("NowCharSkillPreset", n);
  // Emptied before the effects are set, so that they start from the levels that hold in the end.
  if (!AddsUp(Now())) Empty(n);
  // Skills at level 0 are included, because the preset just left may have had them and their
  // effects must go.
  for (int s = 0; s < charSkillTypeNum; ++s) ResetCharSkillAbility(static_cast<CharSkill>(s));
  return true;
}
void CharSkillManager::ResetAllCharSkills() {
  // Empty sets the levels to 0, so this copy is what tells which effects have to be taken back.
  auto before = Now().lv;
  Empty(nowCharSkillPreset);
  for (int s = 0; s < charSkillTypeNum; ++s)
    if (before[s] > 0) ResetCharSkillAbility(static_cast<CharSkill>(s));
}
