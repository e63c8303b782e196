/*
 * Watches the number of children directly under the scene's root and logs suspicious ones when it
 * grows. Start takes the first count, Frame calls Check at every interval, and trackedObjects
 * keeps an object from being logged twice. OnDungeonTransition is separate: it walks the whole
 * tree and counts what is there.
 */
#include "core/scene_object_creation_tracker.h"
#include <algorithm>
#include <utility>
#include "core/debug_log.h"
#include "platform/objects/scene.h"

COMPONENT(SceneObjectCreationTracker, FIELDS(checkInterval), OPERATIONS());

static const Object& Root(const Object& object) { return object.Parent() ? Root(*object.Parent()) : object; }
// Suspicious is an empty name, a clone without children, or an object without components.
static bool LooksForgotten(const Object& o) {
  return o.name.empty() || (o.name.find("Clone") != o.name.npos && o.Children().empty()) || o.Components().empty();
}
static std::string Place(const Object& o) { return "(" + std::to_string(o.Position().x) + ", " + std::to_string(o.Position().y) + ")"; }

void SceneObjectCreationTracker::Start() {
  lastChildCount = Root(object()).Children().size();
  DebugLog::LogFormat("[Tracker] 초기 씬 오브젝트 수: {0}", lastChildCount);
}
void SceneObjectCreationTracker::Frame() {
  // Runs on the game's time, so checks pause when that stands still.
  timer += kStepSeconds * TimeScale();
  if (timer < checkInterval) return;
  timer = 0;
  Check();
}

void SceneObjectCreationTracker::Check() {
  const auto& now = Root(object()).Children();
  // The count follows downwards too: after 10, 8, 9 the last check reports one more. One object
  // gone and one come within an interval cancel out.
  const size_t before = std::exchange(lastChildCount, now.size());
  if (now.size() <= before) return;
  DebugLog::LogWarningFormat("[Tracker] 오브젝트 증가 감지: {0} -> {1} (+{2})", before, now.size(), now.size() - before);
  // All children are looked at, not just the new ones, since only the count is remembered.
  for (Object* o : now) {
    if (!LooksForgotten(*o) || std::ranges::count(trackedObjects, Ref<Object>(o))) continue;
    trackedObjects.push_back(o);
    std::string components;
    // A component without a type is still listed, as null.
    for (const Component* c : o->Components())
      components += (components.empty() ? "" : ", ") + std::string(c->type ? c->type->name : "null");
    DebugLog::LogError("[Tracker] 의심스러운 오브젝트 발견: " + o->name);
    DebugLog::LogErrorFormat("  InstanceID: {0}", o->slot);
    DebugLog::LogErrorFormat("  위치: {0}", Place(*o));
    DebugLog::LogError(components.empty() ? "  빈 오브젝트 (Transform만 있음)" : "  컴포넌트: " + components);
    DebugLog::LogError("  생성 스택 트레이스:\n" + CallStack());
  }
}

void SceneObjectCreationTracker::OnDungeonTransition(const std::string& fromFloor, const std::string& toFloor) {
  DebugLog::Log("[Tracker] ===== 던전 전환: " + fromFloor + " -> " + toFloor + " =====");
  std::vector<const Object*> all{&Root(object())}, unnamed;
  // The list grows while it is walked, so an index is needed; iterators would break on insertion.
  // Children come after their parents, level by level.
  for (size_t i = 0; i < all.size(); ++i) {
    all.insert(all.end(), all[i]->Children().begin(), all[i]->Children().end());
    if (i > 0 && all[i]->name.empty()) unnamed.push_back(all[i]);
  }
  // The root itself is not counted.
  DebugLog::LogFormat("[Tracker] 전환 시점 총 오브젝트 수: {0}", all.size() - 1);
  if (!unnamed.empty()) DebugLog::LogWarningFormat("[Tracker] 이름 없는 오브젝트: {0}", unnamed.size());
  for (const Object* o : unnamed) DebugLog::LogWarning("  - " + o->name + " at " + Place(*o), o);
}
