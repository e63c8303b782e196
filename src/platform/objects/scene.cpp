/*
 * Runs the passes over the scene's components and gives game code its free functions for finding,
 * copying and timing. The lists hold raw pointers or Refs, and handlers may change them during a
 * pass, so each pass is written to bear that. Exceptions thrown by a step end in the log through
 * Guarded, and the pass goes on.
 */
#include "platform/objects/scene.h"
#include "platform/objects/content.h"
#include "platform/objects/log.h"
#include "platform/objects/scene_state.h"

Scene* Scene::current = nullptr;

Scene::Scene() : onlyOf(TypeInfo::All().size()) {
  current = this;
  root.active = true;
}
Scene::~Scene() {
  ending = true;
  while (!root.children.empty()) root.children.back()->Destroy();
  clock.FreeEnded();
  FreeDestroyed();
  current = nullptr;
}

void LogStepFault(const Component& c, const char* step, const char* what) {
  std::string fault = std::string(c.type ? c.type->name : "?") + "::" + step + " on " + c.object().name + ": " + what;
  if (!lastMissing.empty()) fault += "; the last look-up found nothing at " + lastMissing;
  LogError(fault);
}

void Scene::RunStarts() {
  // Takes the list away first: what a Start adds to toStart waits for the next call and cannot
  // disturb this loop.
  std::vector<Ref<Component>> now;
  now.swap(toStart);
  for (auto& ref : now)
    if (Component* c = ref.get(); c && !c->started && c->enabled) {
      c->started = true;
      Guarded(*c, "Start", [&] { c->Start(); });
    }
}

void Scene::RunFrames() {   // a hidden component leaves the list here, not when it is hidden
  // Only the first count entries are run and packed. What handlers append lies behind them and
  // survives the erase: with 5 entries of which 2 leave, and 1 new, places 3 and 4 go and the new
  // one moves to 3.
  size_t count = frames.size(), kept = 0;
  for (size_t i = 0; i < count; ++i) {
    Component* c = frames[i];
    if (c->enabled && c->started && c->type->uses & Component::kFrame) Guarded(*c, "Frame", [&] { c->Frame(); });
    bool stays = c->enabled && c->type->uses & (Component::kFrame | Component::kAfterAnimation);
    if (stays) frames[kept++] = c;
    else c->inFrames = false;
  }
  frames.erase(frames.begin() + kept, frames.begin() + count);
}

void Scene::RunAfterAnimation() {
  for (size_t i = 0; i < frames.size(); ++i) {
    Component* c = frames[i];
    if (c->enabled && c->started && c->type->uses & Component::kAfterAnimation) Guarded(*c, "AfterAnimation", [&] { c->AfterAnimation(); });
  }
}

void Scene::FreeDestroyed() {
  if (graves.empty()) return;
  // Alive() reads the component, so frames is swept before the graves are deleted.
  std::erase_if(frames, [](Component* c) { return !c->Alive(); });
  for (size_t i = 0; i < graves.size(); ++i) delete graves[i];
  graves.clear();
}

Component* OnlyOrNone(const TypeInfo& type) { return type.name.empty() ? nullptr : Scene::Current().onlyOf[type.index]; }
Component& OnlyOf(const TypeInfo& type) {
  if (Component* c = OnlyOrNone(type)) return *c;
  throw Gone("there is no " + std::string(type.name) + " in the scene");
}

Ref<Object> FindInScene(std::string_view path) { return Scene::Current().root.Find(path); }
bool SceneEnds() { return Scene::Current().ending; }

Object& Copy(std::string_view path, Object& parent, vec2 at) {
  // The name is what follows the last slash. Without a slash, npos + 1 wraps to 0 and the whole
  // path is the name.
  std::string name(path.substr(path.rfind('/') + 1));
  if (auto model = Content::Current().Template(path)) return Content::Current().Make(*model, parent, name + "(Clone)", at);
  LogError("no template " + std::string(path));
  return Content::Current().Make(ObjectModel(), parent, name + "(Clone)", at);
}
Object& CopyAt(std::string_view path, Object& parent, vec2 world) { return Copy(path, parent, parent.World().Inverse() * world); }
bool HasTemplate(std::string_view path) { return Content::Current().Template(path); }

float TimeScale() { return Scene::Current().paused ? 0 : 1; }
// Only paused or running is kept: a scale of 0.5 reads back as 1.
void SetTimeScale(float scale) { Scene::Current().paused = scale <= 0; }
double GameTime() { return Scene::Current().clock.game * 1e-6; }
double RealTime() { return Scene::Current().clock.real * 1e-6; }
