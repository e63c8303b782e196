/*
 * Gives PlayerInfo bodies that change no state and answers that don't depend on it. Requests to
 * spend gold, Vyre or mana return false, numbers read 0, texts are empty and no seal is reported.
 * Parameters are left unnamed because nothing reads them. The component is registered with empty
 * field and operation lists.
 */
#include "hero/player_info.h"
#include "platform/registration.h"

// False whatever the amount, zero included; no balance is read or changed.
bool PlayerInfo::UseGold(const BigInt&) { return false; }
// Returns nothing, so a caller can't learn the outcome. QuestManager ends a quest right after this
// call.
void PlayerInfo::GetGolds(const BigInt&) {}
void PlayerInfo::GetGoldsWithMonster(const BigInt&) {}
bool PlayerInfo::UseVyre(int) { return false; }
void PlayerInfo::GetVyres(int) {}
void PlayerInfo::SetMulGold() {}
std::string PlayerInfo::GetMulGoldString() const { return ""; }
void PlayerInfo::GetExps(const BigInt&) {}
void PlayerInfo::LevelUp() {}
void PlayerInfo::SetLevelMaxExp() {}
// A constant, so no division by a maximum takes place, and the text form below is empty rather
// than "0".
float PlayerInfo::GetExpPer() const { return 0; }
std::string PlayerInfo::GetExpPerString() const { return ""; }
void PlayerInfo::SetMulExp() {}
std::string PlayerInfo::GetMulExpString() const { return ""; }
void PlayerInfo::SetAmountHP() {}
void PlayerInfo::SetChangedHp() {}
void PlayerInfo::SetAmountMP() {}
void PlayerInfo::SetChangedMp() {}
void PlayerInfo::SetAmountPower() {}
void PlayerInfo::SetAmountCritical() {}
void PlayerInfo::SetAmountEvasion() {}
void PlayerInfo::SetAmountSkillDelayDown() {}
void PlayerInfo::SetDecreaseSkillMp() {}
void PlayerInfo::SetAmountHpStealChancePer() {}
void PlayerInfo::SetAmountHpStealPercent() {}
void PlayerInfo::SetAmountMpStealChancePer() {}
void PlayerInfo::SetAmountMpStealPercent() {}
void PlayerInfo::SetAmountDefence() {}
void PlayerInfo::SetAmountDecreaseDamagePer() {}
void PlayerInfo::RecoverySet() {}
// The share passed in has no effect: 0.5 and 1 both give 0.
int PlayerInfo::GetMaxHpPer(float) const { return 0; }
int PlayerInfo::GetMaxMpPer(float) const { return 0; }
std::string PlayerInfo::GetHpString() const { return ""; }
std::string PlayerInfo::GetMpString() const { return ""; }
std::string PlayerInfo::GetEvasionString() const { return ""; }
std::string PlayerInfo::GetSkillUpPer() const { return ""; }
void PlayerInfo::RecoveryHP(int, bool) {}
void PlayerInfo::RecoveryMP(int, bool) {}
void PlayerInfo::RecoveryBothHpMp(int, int) {}
// False even for a cost of 0, so a caller that tests the result goes the way of a failed payment.
bool PlayerInfo::UseMana(int) { return false; }
int PlayerInfo::GetCurHP() const { return 0; }
void PlayerInfo::SetSealStatus(int) {}
void PlayerInfo::UnsetSealStatus(int) {}
// False for any number, also after SetSealStatus was called with it.
bool PlayerInfo::GetSealStatus(int) const { return false; }
void PlayerInfo::ResetSealCnt() {}
void PlayerInfo::SetAttackBtSeal(bool) {}
void PlayerInfo::SetSkillBtSeal(bool) {}
void PlayerInfo::SetPotionBtSeal(bool) {}
void PlayerInfo::SetFireArmor() {}
void PlayerInfo::TakenDamage(const BigInt&, vec2, bool, float) {}
void PlayerInfo::FrozenPlayer(bool, float) {}
void PlayerInfo::SetDivine(bool) {}
void PlayerInfo::SetVelocityZero() {}
void PlayerInfo::Resurrection(bool) {}
void PlayerInfo::ReviveOnTheSpot() {}
void PlayerInfo::ResurrectionCharSkillSet() {}
void PlayerInfo::ResurrectionEquipmentSet() {}
void PlayerInfo::ResetUsedResurrection() {}
void PlayerInfo::SecondChanceSet() {}
void PlayerInfo::SetInfoWithCloud() {}
void PlayerInfo::KeyboardSet() {}
COMPONENT(PlayerInfo, FIELDS(), OPERATIONS());
void PlayerInfo::Wake() {}
void PlayerInfo::Start() {}
