/*
 * Content describes sets of states, which are kept in one table for the whole program, and an
 * animator plays one state of its set at a time. StepAll moves the animators that are shown; each
 * step advances the time, makes the calls that fall due, then loops, goes on to another state or
 * stays, and last lays the result on the widget. New states begin in Begin, which sets time,
 * length and the counter together. The animator keeps a pointer into the table, not a copy of the
 * state.
 */
#include "platform/drawing/animator.h"
#include <map>
#include "platform/drawing/poses.h"
#include "platform/objects/content.h"
#include "platform/objects/log.h"
#include "platform/objects/scene_state.h"
#include "platform/widgets/widget.h"

struct WidgetKey {
  float at = 0;
  vec2 shift{0};
  float fade = 1, grown = 1;
};
struct TimedCall {
  float at = 0;
  std::string operation;
  Value constant;
};
struct AnimationState {
  std::string clip, next, trigger;
  float seconds = 0;   // 0: as long as its clip
  // From the first second to the second the figure vanishes; with the second at 0 it never does.
  vec2 fades{0};
  std::vector<vec2> beats;   // seconds, share of the clip
  bool loop = false, stays = false;
  std::vector<TimedCall> calls;
  std::vector<WidgetKey> keys;
};
struct AnimationSet {
  std::string first;
  std::map<std::string, AnimationState, std::less<>> states;
};

// Made at its first use, so that animationsFunction and others can rely on it whatever the order
// in which static objects start. Adding entries to a map moves none of the others, and the
// animators' pointers need that.
static std::map<std::string, AnimationSet, std::less<>>& Sets() {
  static std::map<std::string, AnimationSet, std::less<>> all;
  return all;
}
template <> struct FromValue<TimedCall> {   // { seconds, "Component.Operation", constant }
  static TimedCall Get(const Value& v) {
    return {FromValue<float>::Get(v.list.at(0)), FromValue<std::string>::Get(v.list.at(1)), v.list.size() > 2 ? v.list[2] : Value()};
  }
};
READS(WidgetKey, at, shift, fade, grown);
READS(AnimationState, clip, next, trigger, seconds, beats, fades, loop, stays, calls, keys);
static ContentFunction animationsFunction("animations", [](const std::vector<Value>& arguments) {
  AnimationSet& set = Sets()[FromValue<std::string>::Get(arguments.at(0))];
  if (auto like = arguments.at(1).Find("like")) {
    auto other = Sets().find(like->text);
    if (other == Sets().end()) throw ContentFault("there are no animations " + like->text);
    // A copy, taken before the loop below: a state written here replaces the copied one as a
    // whole, its fields are not merged. The other set must have been described earlier.
    set = other->second;
  }
  for (auto& [name, written] : arguments.at(1).fields) {
    if (name == "like") continue;
    if (name == "first") set.first = FromValue<std::string>::Get(written);
    else set.states[name] = FromValue<AnimationState>::Get(written);
  }
  // Checked last, because the fields may name the first state before it is read, or `like` may
  // bring it.
  if (!set.states.contains(set.first)) throw ContentFault("the first state of " + arguments[0].text + " is missing");
});

bool HasAnimations(const std::string& set) { return Sets().contains(set); }
const AnimationSet* Animator::Set() const {
  auto found = Sets().find(set);
  return found == Sets().end() ? nullptr : &found->second;
}
const std::string& Animator::ClipName() const {
  static const std::string none;
  return now ? now->clip : none;
}
// The first of these that is given decides: `seconds`, the last beat, the last key, the clip's own
// time. With 0 the state has no end, and Step leaves it running.
float Animator::FindLength() const {
  if (!now) return 0;
  if (now->seconds > 0) return now->seconds;
  if (!now->beats.empty()) return now->beats.back().x;
  if (!now->keys.empty()) return now->keys.back().at;
  auto clip = FindClip(family, now->clip);
  return clip ? clip->time : 0;
}

// Beats are joined by straight lines from 0 at second 0. With { 0.62, 0.3 } and { 0.9, 1 }, at
// 0.76 s half of the second stretch is over, which gives 0.65. They must stand in rising order.
float Animator::Share() const {
  vec2 last(0);
  if (now)
    for (vec2 beat : now->beats) {
      if (time < beat.x) return glm::mix(last.y, beat.y, (time - last.x) / (beat.x - last.x));
      last = beat;
    }
  return last.x > 0 ? last.y : std::min(1.f, time / std::max(0.01f, Length()));
}
float Animator::Alpha() const {
  if (!now || now->fades.y <= 0) return 1;
  return 1 - glm::clamp((time - now->fades.x) / (now->fades.y - now->fades.x), 0.f, 1.f);
}

// ---- playing
void Animator::Enable() {
  Show(this);
  if (auto s = Set()) Begin(s->first);
}
void Animator::Disable() { Hide(); }
void Animator::StepAll(bool paused) {
  std::vector<Ref<Animator>> now(All().begin(), All().end());   // calls may hide and show others
  for (auto& a : now)
    if (a && a->IsShown() && (!paused || a->realTime)) a->Step();
}

// A state that the set lacks is logged, and the current one goes on. Without a set the name is
// still kept, so Plays answers, but nothing moves.
void Animator::Begin(std::string_view name) {
  const AnimationSet* s = Set();
  const AnimationState* begun = nullptr;
  if (s) {
    auto found = s->states.find(name);
    if (found == s->states.end()) return LogError("the animations \"" + set + "\" have no state " + std::string(name));
    begun = &found->second;
  }
  now = begun;
  state = name, time = 0, length = FindLength(), ++started;
  ShowWidget();
}
void Animator::Play(std::string_view name) {
  if (state != name) Begin(name);
}
void Animator::Replay(std::string_view name) { Begin(name); }
bool Animator::Plays(std::string_view name) const { return state == name; }
// Several states may have the same trigger: the first by name wins. Unlike SetBool, this starts
// the state again even if it plays already.
void Animator::SetTrigger(std::string_view name) {
  if (auto s = Set())
    for (auto& [key, st] : s->states)
      if (st.trigger == name) return Begin(key);
  Begin(name);
}
void Animator::SetBool(std::string_view name, bool on) { Play(on ? name : std::string_view("Off")); }

void Animator::Step() {
  if (!now || speed <= 0) return;
  const float before = time;
  // Compared after each call: the name alone wouldn't tell that the same state was begun again.
  const uint32_t began = started;
  time += kStepSeconds * speed;
  for (const TimedCall& call : now->calls) {
    // The start of a step belongs to it and its end to the next, so a call on the border isn't
    // made twice. One at 0 comes with the first step.
    if (call.at < before || call.at >= time) continue;
    auto dot = call.operation.rfind('.');
    // Just the part after the last dot counts: "CharController.Release" calls the first Release
    // found, going from this object upwards, whatever component has it.
    std::string_view name = std::string_view(call.operation).substr(dot == call.operation.npos ? 0 : dot + 1);
    bool called = false;
    for (Object* o = &object(); o && !called; o = o->Parent().get())
      for (size_t i = 0; i < o->Components().size() && !called; ++i) {
        Component& c = *o->Components()[i];
        auto operation = c.type->FindOperation(name);
        if (!operation) continue;
        called = true;
        Guarded(c, "animation", [&] { operation->call(c, call.constant); });
      }
    if (!called) LogError("nothing above " + object().name + " has the operation " + std::string(name));
    if (!Alive() || !IsShown() || started != began) return;   // the call hid it or began another state
  }
  if (length > 0 && time >= length) {
    const std::string& next = now->next.empty() ? Set()->first : now->next;
    // What is left over is kept, so loops don't drift: 0.51 s in a loop of 0.5 s becomes 0.01 s.
    if (now->loop) time = std::fmod(time, length);
    else if (!now->stays && state != next) return Begin(next);
  }
  ShowWidget();
}

// Mixes the last key that has passed with the next one, slow at both ends: between keys at 0 and
// 0.2 s, at 0.05 s, t is 0.25 and smooth about 0.16. Before the first key and after the last, a
// and b are the same key, which is then held.
void Animator::ShowWidget() const {
  auto widget = now && !now->keys.empty() ? Get<Widget>() : nullptr;
  if (!widget) return;
  const auto& keys = now->keys;
  size_t next = 0;
  while (next < keys.size() && keys[next].at <= time) ++next;
  const WidgetKey &a = keys[next ? next - 1 : 0], &b = keys[std::min(next, keys.size() - 1)];
  const float t = b.at > a.at ? (time - a.at) / (b.at - a.at) : 1, smooth = t * t * (3 - 2 * t);
  widget->shift = a.shift + (b.shift - a.shift) * smooth;
  widget->fade = a.fade + (b.fade - a.fade) * smooth;
  widget->grown = a.grown + (b.grown - a.grown) * smooth;
}

COMPONENT(Animator, FIELDS(set, family, speed, realTime), OPERATIONS());
