// What the dark lord and the dark dragon share: they fight in phases, a hit takes only a small share of them, and each skill has
// things of its own.
#pragma once
#include "bosses/boss_monster_action.h"
#include "hero/arrows/hits.h"
#include "monsters/boss_monster_info.h"

class FinalBossMonsterInfo : public ForeignBossMonsterInfo {
 public:
  // ---- from content
  std::vector<float> phases;        // below these shares of its health the next phase begins
  std::vector<float> caps{0.02f};   // by phase: what a hit can take at most. A skill takes twice as much
  std::string kills;                // counted under this key
  std::vector<float> resistances;   // by difficulty, to skills, where it has its own: the share that is lost. Beyond them nothing
  bool dodges = false;              // in its last phase

  int nowPhase = 0;
  bool changePhasing = false;   // nothing hurts it
  void SetMonster(bool elite, bool haveItem) override;
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;

 protected:
  void CountDeath() override;
  double Resistance() const override;

 private:
  void ReactToHit();
  float steadyAt = 1;   // its health at the last phase or dodge
};

class FinalBossMonsterAction : public BossMonsterAction {
 public:
  bool SetDodgeOn();   // false: not in super armour

 protected:
  int Phase() const { return lord->nowPhase; }
  // of an EnemyHitArea; struck: whom its cast has already hurt
  void StrikeAt(const char* path, vec2 place, double damage, vec2 push, float angle = 0, std::shared_ptr<HitList> struck = nullptr);
  enum Rune { Pulls, Pushes, Explodes };
  Routine SummonDarkRune(vec2 place, int kind);   // 0.4 s after its sign
  void SummonDarkRune();                          // any, near it
  struct Show {
    float gathers, lasts;   // seconds until its shock wave, and in all
  };
  virtual Show ShowTimes(int phase) const = 0;   // of a new phase
  virtual int ShowRunes(int /*phase*/) const { return 0; }
  virtual int MostRunes() const { return 10; }    // of a kind
  virtual float Rhythm() const { return 0.5f; }   // seconds between its decisions
  virtual float RuneVolume() const { return 0.45f; }

  void Wake() override;
  void Disable() override;
  bool Busy() const override { return lord->changePhasing; }
  Routine CheckPattern() override;

 private:
  void ShowPhase();   // its picture and the pose of the show: "monster/OtherBoss0700-1", "Phase1"
  Routine PhaseRoutine();
  Routine DodgePattern();
  Ref<FinalBossMonsterInfo> lord;
  std::string picture;     // in its first phase
  int saveNowPhase = -1;   // the last one that it has shown
};
