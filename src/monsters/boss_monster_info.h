// A boss's numbers: an enemy with a name and its health on the HUD. Nothing freezes it, and it is always after the hero.
#pragma once
#include "monsters/monster_info.h"
#include "platform/objects/news.h"

struct BossHurt {   // shares of its health
  float now, before;
  Ref<Object> boss;
};

class BossMonsterInfo : public MonsterInfo {
 public:
  int bossNameNum = -1;         // from content: its own name, "Stage/OtherWorldBoss0"; below 0 it is the master of its tower
  std::string bossName;         // as its health bar shows it
  virtual void SetBossName();   // rebuilds it in the language of now
  void SetMonster(bool elite, bool haveItem) override;
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;
  void SetHealthBar() override;

 protected:
  void Disable() override;
  Routine DeathRoutine() override;
  void SetHealthBarInfo() override { SetBossName(); }
  void CountDeath() override;   // also the tower's clear
  virtual void ShowDeath();

 private:
  void SetBodyOn(bool on);
  void LieDown(bool lies);   // on the floor: loot and the way on are seen
  bool RecordTowerClear();
  bool OfHell() const;
  void PraiseClear() const;
  BigInt latestDamage;
  bool ofTower = false;      // it stands on a tower's floor
  bool clearedAll = false;   // its fall was the difficulty's first clear, and he hasn't heard all of that yet
};

// Who isn't a tower's own: its fall counts for its floor alone. What it has raised goes with it.
class ForeignBossMonsterInfo : public BossMonsterInfo {
 protected:
  void CountDeath() override { CountForFloor(); }
  void ShowDeath() override;
  void EndDeath() override;
};

class BonusMonsterInfo : public ForeignBossMonsterInfo {   // comes by chance, in any room
 public:
  void SetBossName() override;

 protected:
  void CountDeath() override;
};
