// Gold, which has no limit, and Vyre. Every change is saved at once.
#include "core/change_long_to_short_string.h"
#include "core/colored.h"
#include "core/numbers.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"

// Gold of the time of 64-bit numbers counts when it is more; it goes away with the first change (SetGolds).
void PlayerInfo::LoadGold() {
  haveGolds = BigInt(Preferences::GetText("HaveGoldsStr"));
  BigInt old = Preferences::GetLong("HaveGoldsLong");
  if (haveGolds < 0) haveGolds = 0;
  // SetGolds stores the old amount under the new key and removes the old key, so it cannot be
  // counted twice.
  if (old > haveGolds) SetGolds(old);
  ShowGolds();
}
void PlayerInfo::SetGolds(const BigInt& golds) {
  haveGolds = golds;
  // The new key is written before the old one is deleted, so the amount is held by at least one of
  // them throughout.
  Preferences::SetText("HaveGoldsStr", haveGolds.Text());
  Preferences::Delete("HaveGoldsLong");
  ShowGolds();
}
void PlayerInfo::ShowGolds() {
  // While the scene ends the label is left alone; the amount is already saved by then.
  if (!SceneEnds()) goldsTx->text = ChangeLongToShortString::GetString(haveGolds);
}

void PlayerInfo::GetGolds(const BigInt& g) { SetGolds(haveGolds + g); }
void PlayerInfo::GetGoldsWithMonster(const BigInt& g) { SetGolds(haveGolds + g.Scaled(mulGold)); }
bool PlayerInfo::UseGold(const BigInt& g) {
  // Refusing 0 and less matters, since subtracting a negative price would add gold.
  if (g <= 0 || haveGolds < g) return false;
  SetGolds(haveGolds - g);
  return true;
}

void PlayerInfo::SetVyres(int vyres) {
  haveVyres = vyres;
  Preferences::SetInt("HaveVyres", vyres);
  ShowVyres();
}
void PlayerInfo::ShowVyres() {
  std::string text = Grouped(haveVyres);
  if (!SceneEnds()) vyresTx->text = haveVyres < maxVyres ? text : Colored("FF8736", text);
}
// The sum is made in 64 bits: 1,900,000,000 + 500,000,000 does not fit an int, but here it is cut
// to 2,000,000,000 before the cast.
void PlayerInfo::GetVyres(int j) { SetVyres(static_cast<int>(std::min<int64_t>(int64_t{haveVyres} + j, maxVyres))); }
bool PlayerInfo::UseVyre(int j) {
  if (j <= 0 || haveVyres < j) return false;
  SetVyres(haveVyres - j);
  return true;
}

void PlayerInfo::SetMulGold() {
  // Bonuses add up instead of multiplying: a worn option of 20, 0.1 from artifacts and the potion
  // give 1 + 0.2 + 0.1 + 0.4 = 1.7, shown as 70%.
  mulGold = 1 + 0.01 * the<EquipmentManager>().GetEquipmentOption(ItemOption::GoldUp) + the<ArtifactManager>().amountGoldPlusPer;
  if (the<DurationSystem>().GetValueDuration(DurationSystem::CheckType::GoldPotion) > 0) mulGold += 0.4;
}
// Rounding is needed because 1.4f lies just under 1.4, and plain cutting would show 39%.
static std::string BonusText(float factor) { return std::to_string(RoundHalfEven((factor - 1) * 100)) + "%"; }
std::string PlayerInfo::GetMulGoldString() const { return BonusText(static_cast<float>(mulGold)); }

void PlayerInfo::SetMulExp() {
  mulExp = 1 + 0.01f * the<EquipmentManager>().GetEquipmentOption(ItemOption::ExpUp);
  if (the<DurationSystem>().GetValueDuration(DurationSystem::CheckType::ExpPotion) > 0) mulExp += 0.4f;
  mulExp += the<ArtifactManager>().amountExpPlusPer;
}
std::string PlayerInfo::GetMulExpString() const { return BonusText(mulExp); }
