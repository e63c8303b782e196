// Finds what the hero aims at: the nearest monster around him.
#pragma once
#include "hero/body/monster_check_radar.h"

class PlayerRadar : public MonsterCheckRadar {
 public:
  PlayerRadar() { maxMonNumInRadar = 15; }
  void ResetRadarRange();   // by the passive skill AttackDistanceUp; only when the scene starts
  void CheckMinDistanceWithMonArray() override;

 protected:
  void Start() override { ResetRadarRange(); }
  void TriggerExit(Collider& other) override;

 private:
  void SetTarget(Ref<Object> target);
  Ref<Object> tempTargetTf;
};
