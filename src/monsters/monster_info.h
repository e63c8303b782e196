// An enemy's numbers and life. Everything that fights the hero carries one, beside its MonsterAction.
#pragma once
#include <array>
#include <string>
#include <vector>
#include "core/stage_tables.h"
#include "hero/enemy.h"
#include "monsters/monster_kinds.h"
#include "platform/drawing/sprite_renderer.h"

class MonsterAction;

class MonsterInfo : public Enemy {
 public:
  // ---- from content
  MonsterKind monType = MonsterKind::Plain;
  int monTower = 0;   // a boss's tower

  // ---- this life
  bool eliteMonster = false, itemDrop = false, clearCondition = false;
  int level = 0, difficultItem = 0, haveVyres = 0;
  BigInt maxHP = 50, curHP = 50, amountPower = 3, haveGolds, haveExps;   // amountPower: its attack
  StageTables::Tower nowTowerStatus;                                     // the tower stage that its level stands for
  static constexpr glm::ivec2 nowhere{-100, -100};
  glm::ivec2 nowRoom = nowhere;
  Ref<MonsterAction> mAction;
  Ref<Object> targetObj;   // who hurt it last, if that wasn't the hero's side

  virtual void SetMonster(bool elite, bool haveItem);   // revives it with the numbers of this stage
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;
  virtual void DeadMonster();   // its rewards, once per life
  virtual void SetHealthBar();

  int GetMonsterType() const { return static_cast<int>(monType); }
  MonsterRank Rank() const { return RankOf(monType); }
  bool IsBoss() const { return Rank() >= MonsterRank::MiddleBoss; }
  void SetRoom(int x, int y) { nowRoom = {x, y}; }
  glm::ivec2 GetRoom() const { return nowRoom; }
  bool IsAlive() const { return isAlive; }
  bool GetFrozenStatus() const { return frozenStatus; }
  BigInt GetAmountPower() const { return amountPower; }
  BigInt GetMaxHP() const { return maxHP; }
  double GetCurHpPercent() const { return curHP.AsDouble() / maxHP.AsDouble(); }
  bool GetEliteMonster() const { return eliteMonster; }
  void SetClearConditionMon() { clearCondition = true; }
  bool GetClearConditionMon() const { return clearCondition; }
  Ref<Object> GetTargetObj();   // none: the hero
  void HealMonster(double per);
  void Bleeding(int cnt);                // loses some health each second, for cnt seconds
  vec2 RandomItemDropPosition() const;   // near it, inside its room

  bool frozenStatus = false, damagIng = false;

 protected:
  void Wake() override;
  void Disable() override;
  virtual Routine DeathRoutine();
  virtual void SetHealthBarInfo();
  virtual Routine HealthBarCount();   // until it hides
  BigInt MaybeCritical(BigInt dam);   // of the hero's side
  void ShowDamage(const BigInt& dam) const;
  void ShowHit(bool frozen);           // flashes, and freezes
  virtual double Resistance() const;   // the share of a skill's damage that this difficulty takes, 0 to 1
  void EndHitFlash();
  Routine BleedingRoutine();
  virtual void CountDeath();   // once for each death, also if its floor is left meanwhile
  void CountForFloor();        // what every death counts for; a plain one is also a kill
  virtual void EndDeath();
  virtual bool Fights() const { return true; }   // a chest doesn't: its end is no kill
  void SetMaterial(const char* material);        // "": as it is drawn, or the look of an elite
  int Revive(bool elite, bool haveItem);         // monster_numbers.cpp. The level of its stage
  void SetBaseNumbers();
  void SetCarried();
  void ScaleNumbers(double experience);
  float AniSpeed() const;
  void DropCarried();           // gold, Vyre and experience; monster_loot.cpp
  virtual void DropRewards();   // these, and items

  std::vector<Ref<SpriteRenderer>> sprs;
  Ref<Object> healthBar;
  bool criOn = false, deathRoutineIng = false, deathCounted = false;

 private:
  struct Bleed {
    int seconds = 0;
    BigInt damage;
  };
  std::array<Bleed, 5> bleeds;   // a new one takes the place of the oldest
  int bleedingNum = 0;
  Routine DamagedRoutine();
  Routine FrozenRoutine();
  void HeroHit(BigInt dam, bool skill);
  double ResistanceAgainstSkills() const;
  void Freeze();
};
