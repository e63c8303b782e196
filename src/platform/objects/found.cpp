/*
 * Each FoundBase queues itself when constructed, and FindAll later resolves the queue against the
 * current scene's root. Find puts each index into the path and hands the object to the derived
 * class through Take; a failure is logged and the rest go on.
 */
#include "platform/objects/found.h"
#include <algorithm>
#include "platform/objects/log.h"
#include "platform/objects/scene_state.h"

static std::vector<FoundBase*>& Waiting() {
  static std::vector<FoundBase*> all;
  return all;
}

FoundBase::FoundBase(std::string p, int n) : path(std::move(p)), count(n) { Waiting().push_back(this); }
FoundBase::~FoundBase() { std::erase(Waiting(), this); }

void FoundBase::FindAll() {
  std::vector<FoundBase*> all;
  // Emptied by the swap, so a later call looks up only what was constructed since.
  all.swap(Waiting());
  for (FoundBase* f : all) f->Find();
}

void FoundBase::Find() {
  Object& root = Scene::Current().root;
  for (int i = 0; i < count; ++i) {
    std::string at = path;
    if (auto hash = at.find('#'); hash != at.npos) at.replace(hash, 1, std::to_string(i));
    Object* object = root.Find(at).get();
    if (object && Take(i, *object)) continue;
    std::string known = at, there;
    Object* last = object;
    // Cuts one step at a time: after "A/B/C" it tries "A/B", then "A".
    while (!last && known.rfind('/') != known.npos) {
      known.resize(known.rfind('/'));
      last = root.Find(known).get();
    }
    for (Object* child : (last ? last : &root)->Children()) there += " " + child->name;
    LogError(object ? at + " is of another kind" : "there is no " + at + "; " + (last ? known : "the scene") + " has" + there);
  }
}
