// The hero's numbers: level, experience, gold and Vyre, health and mana, powers, and the one entry for damage to the hero.
// Every combat number has an operation that computes it from scratch; the owner of an input calls it when the input changes.
#pragma once
#include <array>
#include <glm/vec2.hpp>
#include "platform/objects/big_int.h"
#include "platform/objects/component.h"
#include "platform/objects/news.h"
#include "platform/widgets/widget.h"

struct HeroFell {   // or is back
  bool dead;
};

class CharController;
class HyperArmorHelper;
class SpriteRenderer;

class PlayerInfo : public Component {
 public:
  static constexpr int maxLevel = 500, maxVyres = 2'000'000'000;

  // ---- money (player_money.cpp)
  BigInt GetHaveGolds() const { return haveGolds; }
  bool CheckGold(const BigInt& g) const { return haveGolds >= g; }
  bool UseGold(const BigInt& g);   // false and no change when it is too little or g is not above 0
  void GetGolds(const BigInt& g);
  void GetGoldsWithMonster(const BigInt& g);   // times the gold multiplier
  int GetHaveVyres() const { return haveVyres; }
  bool CheckVyre(int j) const { return haveVyres >= j; }
  bool UseVyre(int j);
  void ShowVyres();   // also in another language
  void GetVyres(int j);
  void SetMulGold();
  std::string GetMulGoldString() const;

  // ---- experience and level (player_level.cpp)
  void GetExps(const BigInt& e);   // times the experience multiplier
  void LevelUp();
  void SetLevelMaxExp();
  BigInt GetNowExp() const { return curExps; }
  int GetLevel() const { return level; }
  float GetExpPer() const;   // 0 to 100
  std::string GetExpPerString() const;
  void SetMulExp();
  std::string GetMulExpString() const;

  // ---- combat numbers (player_numbers.cpp)
  void SetAmountHP();
  void SetChangedHp();
  void SetAmountMP();
  void SetChangedMp();
  void SetAmountPower();
  void SetAmountCritical();
  void SetAmountEvasion();
  void SetAmountSkillDelayDown();
  void SetDecreaseSkillMp();
  void SetAmountHpStealChancePer();
  void SetAmountHpStealPercent();
  void SetAmountMpStealChancePer();
  void SetAmountMpStealPercent();
  void SetAmountDefence();
  void SetAmountDecreaseDamagePer();
  void RecoverySet();

  BigInt GetAmountPower(int slot) const { return amountPower.at(slot); }   // weapon slot 0 to 2
  BigInt GetAmountSkillPower(int slot) const { return amountSkillPower.at(slot); }
  BigInt GetAmountAttackPower(int slot) const { return amountAttackPower.at(slot); }   // of normal shots
  BigInt GetAmountDefence() const { return amountDefence; }
  int64_t GetMaxHP() const { return maxHP; }
  int GetMaxMP() const { return maxMP; }
  int GetMaxHpPer(float per) const;
  int GetMaxMpPer(float per) const;
  int GetHpRecovery() const { return hpRecovery; }
  int GetMpRecovery() const { return mpRecovery; }
  float GetCriticalPer() const { return criticalPer; }
  float GetCriticalMul() const { return criticalMul; }
  float GetAmountSkillDelayDown() const { return skillDelayDown; }
  float GetDecreaseSkillMp() const { return decreaseSkillMP; }
  float GetAmountHpStealChancePer() const { return hpStealChance; }
  float GetAmountHpStealPercent() const { return hpStealPercent; }
  float GetAmountMpStealChancePer() const { return mpStealChance; }
  float GetAmountMpStealPercent() const { return mpStealPercent; }
  std::string GetHpString() const;
  std::string GetMpString() const;
  std::string GetEvasionString() const;
  std::string GetSkillUpPer() const;

  // ---- health, mana, their bars, seals (player_bars.cpp)
  void RecoveryHP(int healHP, bool effectOn);
  void RecoveryMP(int healMP, bool effectOn);
  void RecoveryBothHpMp(int healHP, int healMP);
  bool UseMana(int useMp);
  int GetCurHP() const;   // at most what an int holds
  int GetCurMP() const { return curMP; }
  bool CheckFullHpMax() const { return curHP >= maxHP; }
  bool CheckFullMpMax() const { return curMP >= maxMP; }
  void SetSealStatus(int type);   // 1 skills, 2 potions, 3 both; counted
  void UnsetSealStatus(int type);
  bool GetSealStatus(int type) const;
  void ResetSealCnt();
  void SetAttackBtSeal(bool on);
  void SetSkillBtSeal(bool on);
  void SetPotionBtSeal(bool on);
  void SetFireArmor();

  // ---- hits (player_damage.cpp)
  // push: direction x force; powerPush interrupts the hero's attack; freeze: seconds, -1 for none. Damage of 0 or less
  // only pushes; kLeaveOneHealth leaves the hero with 1 health.
  void TakenDamage(const BigInt& dam, vec2 direc, bool powerPush, float fTime);
  static constexpr int64_t kLeaveOneHealth = INT64_MAX;
  void FrozenPlayer(bool on, float time);
  void SetDivine(bool on);   // on: only while a skill or a dash runs
  bool GetDivine() const { return divineOn; }
  bool IsDead() const { return isDead; }
  void SetVelocityZero();
  void SetHyperArmorHelper(Ref<HyperArmorHelper> helper) { hyperArmorHelper = helper; }
  void SetModelSprites(std::vector<Ref<SpriteRenderer>> sprites) { sprs = std::move(sprites); }

  // ---- ways back (player_resurrection.cpp)
  void Resurrection(bool immediately);
  void ReviveOnTheSpot();   // with the protection window and the shock wave
  void ResurrectionCharSkillSet();
  void ResurrectionEquipmentSet();
  void ResetUsedResurrection();
  void SecondChanceSet();
  void ResetResurrectionCnt() { curResurrectionCnt = 0; }
  void PlusRessurectCnt() { ++curResurrectionCnt; }
  int GetResurrectionCnt() const { return curResurrectionCnt; }
  void ResetResurrectionEquipmentCnt() { curResurrectionEquipmentCnt = 0; }
  void PlusRessurectEquipmentCnt() { ++curResurrectionEquipmentCnt; }
  int GetResurrectionEquipmentCnt() const { return curResurrectionEquipmentCnt; }
  bool GetUsedAdsResurrection() const { return usedAdsResurrection; }
  void SetUsedAdsResurrectionOk() { usedAdsResurrection = true; }

  // ---- life cycle (player_info.cpp)
  void SetInfoWithCloud();   // reads everything that is stored again
  void KeyboardSet();        // picks the HUD buttons of this platform
  void SetRoomPos(glm::ivec2 room) { nowPos = room; }
  glm::ivec2 GetRoomPos() const { return nowPos; }

  glm::ivec2 nowPos{0};   // the room of the floor the hero stands in
  int level = 1;
  BigInt curExps, maxExps = 100;
  Ref<Text> goldsTx, vyresTx;   // the HUD's; the pause menu copies them

 protected:
  void Wake() override;
  void Start() override;

 private:
  // ---- the save
  void LoadGold();
  void SetGolds(const BigInt& golds);
  void ShowGolds();
  void SetVyres(int vyres);
  void LoadLevel();
  void LoadExps(bool migrate);
  void ShowExps();
  void FillUp();
  Routine FillUpLater();
  void SetCharPower();
  void StartWave(Object& wave);

  // ---- bars: eased, so that a change can be seen
  enum BarName { Red, Orange, Mana };
  struct Bar {
    float delay, wait, share;   // seconds, and the part of the gap that each of its steps closes
    int steps, longer;          // a change while it runs makes it this much longer
    Ref<Slider> slider;
    float target = 1, shown = 1;
    int step = 0;   // 0: at rest
  };
  void EaseBar(Bar& bar, float to);
  Routine BarRoutine(int which);
  void ShowHealth();
  void ShowWhetherLow();
  void ShowLostHealth();
  void ShowMana();
  void StopBars();
  void FillBars();
  void ShowNextEffect(std::string_view name, int& count);
  Routine RecoveryRoutine();
  Routine LessMpAlertRoutine();
  void DrinkAutomatically(int type);
  void ShowLock(const std::string& path, bool on);

  // ---- hits
  vec2 HitPoint(vec2 direc) const;
  BigInt Reduced(const BigInt& dam) const;
  bool CounterAttack(const BigInt& dam);
  void PushAfterHit(vec2 direc, bool powerPush);
  bool AutomaticResurrection();
  void Die();
  void SetMaterial(const char* material);
  Routine DamagedRoutine();
  Routine FrozenRoutine(float time);
  void EndFreeze();
  Routine DivineCheckRoutine();
  bool PetShieldTakes();
  Routine PetDivineTimer();
  Routine ResurrectionRoutine();

  int64_t maxHP = 0, curHP = 0, charPower = 0;   // charPower: the attack that comes from the level alone
  int maxMP = 0, curMP = 0;
  std::array<BigInt, 3> amountPower, amountSkillPower, amountAttackPower;
  BigInt amountDefence, haveGolds;
  int haveVyres = 0, hpRecovery = 0, mpRecovery = 0;
  float evation = 0, skillDelayDown = 0, hpStealChance = 0, mpStealChance = 0, hpStealPercent = 0, mpStealPercent = 0;
  float amountDecreaseDamagePer = 0, decreaseSkillMP = 0, criticalMul = 1.5f, criticalPer = 0.05f, mulExp = 1;
  double mulGold = 1;
  bool isDead = false, divineOn = false, petDivineOn = false;
  bool damagIng = false;   // just hit or just revived: hits only push
  bool resurrectionCharSkill = false, resurrectionEquipment = false;
  bool usedCharResurrection = false, usedAdsResurrection = false, usedEquipmentResurrection = false;
  int secondChanceLv = 0, curResurrectionCnt = 0, curResurrectionEquipmentCnt = 0, sealSkillCnt = 0, sealPotionCnt = 0;
  int petDivineCnt = 0, manaWaveCnt = 0, redCounterAttackCnt = 0, hpHealCnt = 0, mpHealCnt = 0, bothHealCnt = 0;
  std::array<Bar, 3> bars{{{0, 0.03f, 0.18f, 20, 5}, {0.1f, 0.04f, 0.1f, 30, 10}, {0, 0.03f, 0.18f, 20, 5}}};
  Ref<HyperArmorHelper> hyperArmorHelper;   // on the costume model, as these
  std::vector<Ref<SpriteRenderer>> sprs;
  Ref<Text> healthTx, manaTx, levelTx, expTx;
  Ref<Slider> expFill;
  bool showsLow = false;
  Ref<Object> buttons;   // the HUD's of this platform
};
