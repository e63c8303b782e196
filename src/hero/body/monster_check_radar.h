// Keeps the living monsters in its circle, the nearest first.
#pragma once
#include <vector>
#include "hero/enemy.h"
#include "platform/bodies/collider.h"

class MonsterCheckRadar : public Component {
 public:
  struct MonsterDistInfo {
    Ref<Object> tf;
    Ref<Enemy> info;
    float dist = 0;
  };

  Ref<Object> GetMonsterInRadar(int n) const;   // none if there are fewer
  int GetNowMonNumInRadar() const { return nowMonNumInRadar; }
  void ReCheckRadar();
  virtual void CheckMinDistanceWithMonArray();

  Ref<Object> myTf;   // the centre; without one it sees nothing
  int maxMonNumInRadar = 7, nowMonNumInRadar = 0;

 protected:
  void Wake() override;
  void Enable() override;
  void TriggerEnter(Collider& other) override;
  void TriggerExit(Collider& other) override;

 private:
  Routine MonsterDistCheckLoopRoutine();
  void Remove(size_t n);
  std::vector<MonsterDistInfo> monInRadars;
};
