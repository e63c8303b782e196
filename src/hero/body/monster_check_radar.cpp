/*
 * Holds a short list of living monsters, sorted by distance from myTf. Trigger events add and
 * remove entries, while a loop drops the dead, measures again and sorts on each physics step.
 * GetMonsterInRadar(0) is therefore the nearest one as of the last check. nowMonNumInRadar has to
 * follow the size of the list on each change, since the lookup trusts it as its bound.
 */
#include "hero/body/monster_check_radar.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"

COMPONENT(MonsterCheckRadar, FIELDS(myTf, maxMonNumInRadar), OPERATIONS());

void MonsterCheckRadar::Wake() {
  if (!myTf) Get<Collider>()->SetOn(false);
}
void MonsterCheckRadar::Enable() {
  if (myTf) MonsterDistCheckLoopRoutine();
}
Routine MonsterCheckRadar::MonsterDistCheckLoopRoutine() {
  while (true) {
    CheckMinDistanceWithMonArray();
    co_await PhysicsStep();
  }
}
Ref<Object> MonsterCheckRadar::GetMonsterInRadar(int n) const { return n >= 0 && n < nowMonNumInRadar ? monInRadars[n].tf : nullptr; }
void MonsterCheckRadar::ReCheckRadar() {
  monInRadars.clear();
  nowMonNumInRadar = 0;
  Get<Collider>()->Rearm();
}

void MonsterCheckRadar::Remove(size_t n) {
  monInRadars.erase(monInRadars.begin() + n);
  nowMonNumInRadar = static_cast<int>(monInRadars.size());
  if (monInRadars.empty()) Get<Collider>()->Rearm();   // whoever was inside while it was full comes in now
}
void MonsterCheckRadar::TriggerEnter(Collider& other) {
  if (!other.Tagged("MonsterHitBox")) return;
  auto monster = other.object().Parent();
  auto info = monster->GetInParents<Enemy>();
  for (auto& held : monInRadars)
    if (held.tf == monster) return;
  if (!info || !info->isAlive) return;
  // The list is sorted, so its back is the farthest. With seven held, a newcomer at 4 replaces one
  // at 6, but one at 6 or more is turned away.
  if (nowMonNumInRadar == maxMonNumInRadar) {   // the farthest makes room for a nearer one
    if (glm::distance(monster->Position(), myTf->Position()) >= monInRadars.back().dist) return;
    monInRadars.pop_back();
  }
  monInRadars.push_back({monster, info});
  nowMonNumInRadar = static_cast<int>(monInRadars.size());
  // The new entry still has distance 0, so it is measured and sorted before anyone reads the list.
  CheckMinDistanceWithMonArray();
}
void MonsterCheckRadar::TriggerExit(Collider& other) {
  if (!other.Tagged("MonsterHitBox")) return;
  auto monster = other.object().Parent();
  for (size_t n = 0; n < monInRadars.size(); ++n)
    if (monInRadars[n].tf == monster) {
      Remove(n);
      return;
    }
}
void MonsterCheckRadar::CheckMinDistanceWithMonArray() {
  // Going backwards, an erased entry shifts only those already checked.
  for (size_t n = monInRadars.size(); n-- > 0;)
    if (!monInRadars[n].tf || !monInRadars[n].info || !monInRadars[n].info->isAlive) Remove(n);
  for (auto& held : monInRadars) held.dist = glm::distance(held.tf->Position(), myTf->Position());
  std::stable_sort(monInRadars.begin(), monInRadars.end(), [](auto& a, auto& b) { return a.dist < b.dist; });
}
