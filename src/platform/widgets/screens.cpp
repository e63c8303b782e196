/*
 * Keeps the scene's widget trees laid out for the current size, draws them from back to front and
 * turns fingers, mouse, wheel and keys into presses, drags, scrolling and clicks. Step advances
 * the time, Layout uses it up and gives each visible widget its view, and drawing and hit tests
 * both read those views, so a Layout has to come before them. Spots lists what can be hit, At
 * picks one of these, and the finger's record then carries it from PutDown through Drag to Lift.
 * Faults checks the same boxes for overlaps and overflow.
 */
#include "platform/widgets/screens.h"
#include <algorithm>
#include "platform/objects/scene_state.h"
#include "platform/widgets/screen_painter.h"

static constexpr float kFinger = 114;   // units; smaller controls also take a press a little beside them
static constexpr float kScrollStart = 18;
static constexpr float kRushes = 200;        // units a second: a tap on a list that moves faster only stops it
static constexpr float kSecondTap = 0.25f;   // seconds
static constexpr vec2 kNowhere{-1e6f};

static Screens* current = nullptr;
Screens& Screens::Current() { return *current; }
Screens::Screens() : painter(std::make_unique<ScreenPainter>()) { current = this; }
Screens::~Screens() { current = nullptr; }

std::vector<Widget*> Screens::Roots() const {
  std::vector<Widget*> roots;
  for (Object* o : Scene::Current().root.Children())
    if (auto w = Widget::Of(*o)) roots.push_back(w);
  return roots;
}
Box Screens::BoxOf(const Widget& w) { return {w.view.origin, w.view.origin + w.extent * w.view.scale}; }

void Screens::Resize(ivec2 size, float newShrunk) {
  // layouts is 0 until the first layout, so the first call does its work even if the size is
  // already right.
  if (size == pixels && layouts) return;
  const vec2 s(size), before = vec2(pixels) / shrunk, full = s / newShrunk;
  for (auto& [id, f] : fingers)   // they stay where they are on the glass
    for (vec2* at : {&f.start, &f.last, &f.stepped}) *at *= s / vec2(pixels);
  pixels = size;
  shrunk = newShrunk;
  // The tighter side decides, so at least 1920 by 1080 units fit: 2340 x 1080 pixels give a unit
  // of 1 and a width of 2340 units, 1920 x 1440 a unit of 1 and a height of 1440.
  unit = s.x / s.y > 1.7777f ? s.y / 1080 : s.x / 1920;
  // Dividing by shrunk gives the full size. Going from 1920 x 1080 to 960 x 540 with shrunk 0.5
  // leaves it as it was: unit falls to 0.5, sharp stays 1, and the sprites and letters can be
  // kept.
  if (glm::distance(before, full) > 3 || !layouts) {   // else it is only drawn smaller for a while
    sharp = unit / shrunk;
    Forget();
  }
  auto place = [](auto& self, Widget& w) -> void {   // places in hidden screens can be read too
    w.PlaceChildren();
    w.EachChild([&](Widget& child) { self(self, child); });
  };
  for (Widget* root : Roots()) {
    root->extent = s / unit;
    place(place, *root);
  }
  Layout();
}

void Screens::Step() {
  stepSeconds += kStepSeconds;
  constexpr auto step = static_cast<float>(kStepSeconds);
  // Half old, half new: a single jerk or a short stop just before letting go does not decide the
  // glide alone.
  for (auto& [id, f] : fingers) f.speed = glm::mix(f.speed, (f.last - f.stepped) / step, 0.5f), f.stepped = f.last;
  // A glide loses 7 % of its speed each step and ends below 30 units a second; from 1000 that
  // takes 49 steps. It also ends when its list is gone.
  std::erase_if(glides, [&](Glide& g) {
    if (!g.scroll || Speed(g) < 30) return true;
    g.scroll->SetOffset(g.at = g.scroll->Offset() + g.speed * step / unit);
    g.speed *= 0.93f;
    return false;
  });
  if ((refusal.left -= step) <= 0) refusal = {};
  turned.left -= step;
  KeepFocusInFront();
}
// Scroll::Arrange clamps the offset between two steps. If it is half a unit or more from where the
// glide put it, the list has met an edge on that axis and that part of the speed is dropped.
float Screens::Speed(Glide& g) const {
  g.speed *= vec2(glm::lessThan(glm::abs(g.scroll->Offset() - g.at), vec2(0.5f)));   // at its edge it stands
  return glm::length(g.speed) / unit;
}
float Screens::Shaking(const Widget& w) const {
  // Swings up to 6 units to each side and fades out over the last eighth of a second.
  return refusal.button.get() == &w ? 6 * std::sin(refusal.left * 52) * std::min(1.f, refusal.left * 8) : 0;
}
void Screens::Layout() {
  // Widgets note this number when they are arranged. By comparing it they know whether they were
  // there in the layout before.
  ++layouts;
  for (Widget* root : Roots()) {
    if (!root->Visible()) continue;
    root->extent = vec2(pixels) / unit, root->low = vec2(0);
    root->view = root->RootView({{0, 0}, unit, sharp, 1});
    root->PlaceChildren();
    root->ArrangeChildren(root->view);
  }
  // The time is used up here, so further layouts before the next Step do not move the panels'
  // animations.
  stepSeconds = 0;
}

// ---- drawing
void Screens::Draw(Painter& to) {
  if (to.size != pixels) Resize(to.size, to.shrunk);
  // This comes after Resize, which may forget all sprites, and before DrawAll, so that what has
  // just been finished is seen in this picture.
  painter->TakeFinished();
  Layout();
  painter->to = &to;
  DrawAll();
  if (Box b = Framed(); b.Size().x > 0 && b.Size().y > 0)
    painter->Picture("frame/focus", {b.low, unit, sharp, 1}, {{0, 0}, b.Size() / unit});
  to.SetNoClip();
}
bool Screens::HidesWorld() const {
  bool hides = false;
  for (Widget* root : Roots())
    root->EachChild([&](Widget& w) {
      auto panel = dynamic_cast<Panel*>(&w);
      hides = hides || (panel && panel->covers && panel->object().Active());
    });
  return hides;
}
bool Screens::Busy() const { return painter->Busy(); }
void Screens::Forget() {
  painter->Forget();
  ++textEdition;
}
void Screens::Measure(ivec2 size) {
  Resize(size);
  stepSeconds = 1;   // panels stand open: one that still opens shows no letters
  Layout();
  // Without a painter pictures return at once, but texts are still set, whatever time is left.
  // Their ink is what Faults measures.
  painter->to = nullptr;
  DrawAll();
}
void Screens::DrawAll() {
  painter->clips = {{vec2(0), vec2(pixels)}};
  for (Widget* root : Roots())
    if (root->Visible()) DrawTree(*root);
}
void Screens::DrawTree(Widget& w) {
  if (w.view.alpha <= 0.003f) return;
  auto panel = dynamic_cast<Panel*>(&w);
  if (!panel) return DrawParts(w);
  // Both flags hold for all that lies in the panel and are put back afterwards, so its neighbours
  // are not affected. A covering panel waits for its pictures, so it does not appear with gaps.
  const bool closed = std::exchange(closing, closing || !w.object().ActiveSelf());
  const bool waited = std::exchange(painter->waits, painter->waits || panel->covers);
  DrawParts(w);
  closing = closed, painter->waits = waited;
}
void Screens::DrawParts(Widget& w) {
  w.Draw(*painter);
  auto window = dynamic_cast<Scroll*>(&w);
  if (!window)
    return w.EachChild([&](Widget& child) {
      if (child.Visible()) DrawTree(child);
    });
  // A list within a list shows only what both let through. DrawAll puts the whole screen at the
  // bottom, so there is always a last clip to cut and to return to.
  Box seen = painter->clips.back().Cut(BoxOf(w));
  painter->clips.push_back(seen);
  painter->Clip(seen);
  if (Widget* inner = window->Content()) {
    inner->Draw(*painter);
    inner->EachChild([&](Widget& child) {
      Box b = BoxOf(child);
      if (child.Visible() && b.high.y > seen.low.y && b.low.y < seen.high.y) DrawTree(child);
    });
  }
  DrawRest(*window);
  painter->clips.pop_back();
  painter->Clip(painter->clips.back());
}
void Screens::DrawRest(const Scroll& list) {   // sideways a cut picture tells it
  // With 600 seen and 1200 hidden the bar is 600 * 600 / 1800 = 200 long. At offset 0 it ends at
  // the top; at 1200 its upper end is at 200, so it rests on the bottom.
  const float hidden = list.Hidden().y, all = list.extent.y, length = all * all / (all + hidden);
  if (hidden <= 0) return;
  const float high = all - (all - length) * list.Offset().y / hidden;
  const View& v = list.view;
  painter->Plain({v.origin + vec2(list.extent.x - 9, high - length) * v.scale, v.origin + vec2(list.extent.x - 3, high) * v.scale},
                 {0.57f, 0.65f, 0.86f, 0.6f * v.alpha});
}

// ---- pointer
std::vector<Screens::Seen> Screens::Spots() {
  std::vector<Seen> spots;
  auto walk = [&](auto& self, Widget& w, Box window) -> void {
    if (!w.object().ActiveSelf()) return;
    Box seen = BoxOf(w).Cut(window);
    bool isPanel = dynamic_cast<Panel*>(&w), isScroll = dynamic_cast<Scroll*>(&w);
    if (isPanel) spots.clear();
    if (isPanel || isScroll || w.Reacts()) spots.push_back({&w, seen});
    if (isPanel && !w.usable) return;   // it still opens
    w.EachChild([&](Widget& child) { self(self, child, isScroll ? seen : window); });
  };
  for (Widget* root : Roots()) walk(walk, *root, {vec2(0), vec2(pixels)});
  return spots;
}
bool Screens::Covers(Widget& w, vec2 p) {
  if (!w.object().ActiveSelf()) return false;
  bool covers = dynamic_cast<Image*>(&w) && BoxOf(w).Has(p);
  w.EachChild([&](Widget& child) { covers = covers || Covers(child, p); });
  return covers;
}
Widget* Screens::At(vec2 p) {   // the front-most control under the pointer, else a small one close to it
  Widget* best = nullptr;
  float nearest = 1e9f;
  for (auto& [w, seen] : Spots()) {
    float distance = glm::length(glm::max(glm::max(seen.low - p, p - seen.high), vec2(0))),
          smaller = std::min(seen.Size().x, seen.Size().y);
    if (dynamic_cast<Panel*>(w)) best = w;
    else if (!dynamic_cast<Scroll*>(w) && smaller > 0 && distance <= std::max(0.f, kFinger * unit - smaller) / 2 && distance <= nearest)
      best = w, nearest = distance;
  }
  // With no control hit, the front panel itself takes the tap, but only beside its images and once
  // it is usable.
  return best && dynamic_cast<Panel*>(best) && (!best->usable || Covers(*best, p)) ? nullptr : best;
}

template <class Call> static void WhilePointed(Widget& w, Call call) { Guarded(w, "pointer", call); }
void Screens::Point(long long finger, Phase phase, vec2 p) {
  if (phase == Down) return PutDown(finger, p);
  const bool down = fingers.contains(finger);
  if (finger == kMouse) hover = down ? nullptr : At(p);
  if (!down) return;
  if (phase == Move) Drag(fingers.at(finger), p);
  else Lift(finger, p);
}
void Screens::Answer(Widget& w, vec2 p, const std::function<void()>& call) {
  // The call may destroy the panel, so a Ref is kept. If another panel is in front afterwards,
  // quick taps near p are held back for a while.
  const Ref<Panel> front = Front();
  WhilePointed(w, call);
  if (front.get() != Front()) turned = {p, kSecondTap};
}
void Screens::Press(Widget& w, vec2 p) {
  w.held = true;
  Answer(w, p, [&] {
    w.Pressed(p);
    if (w.press) w.press(Units(p));
    if (w.onPress) w.onPress(Units(p));
  });
}
void Screens::PutDown(long long finger, vec2 p) {
  if (fingers.contains(finger)) Point(finger, Up, kNowhere);
  // The scene may have changed since the last picture; Spots needs the boxes as they are now.
  Layout();
  Finger f{finger == kKeys ? focus.get() : At(p), {}, p, p, false, p};
  const bool second = finger != kKeys && turned.left > 0 && glm::distance(p, turned.at) < kFinger / 2 * unit;
  if (second && Front()) turned.left = kSecondTap;      // and so are all that follow it as quickly, until he plays again
  if (f.on && (second || f.on->held)) f.on = nullptr;   // it belongs to the finger that came first
  // Later entries overwrite earlier ones, so the front-most list or stick remains. A list with
  // nothing hidden is passed over.
  for (auto& [w, seen] : Spots()) {
    if (!seen.Has(p)) continue;
    if (auto window = dynamic_cast<Scroll*>(w); window && window->Hidden() != vec2(0)) f.scroll = window;
    if (w->press && w->drag) f.behind = w;
  }
  std::erase_if(glides, [&](Glide& g) {
    if (g.scroll != f.scroll) return false;
    if (f.on && g.scroll && Speed(g) > kRushes && f.on->GetInParents<Scroll>() == g.scroll) f.on = nullptr;
    return true;
  });
  if (finger != kKeys) HideFocus();
  if (f.on && !f.on->usable) {
    refusal = {f.on, 0.24f};
    if (refusedPress) refusedPress(f.on->object());
    f.on = nullptr;
  }
  // The finger is stored before Press, as the code called there may open screens or release all
  // fingers.
  fingers[finger] = f;
  if (Widget* w = f.on.get()) Press(*w, p);
}
bool Screens::TakesFromWhoRests(const Finger& f) {   // a hand that holds the phone may lie on the stick, to the left of its thumb
  // The resting finger has moved less than 28.5 units and started further left; the new one must
  // have gone 57 units before it takes over.
  const auto rests = std::ranges::find_if(
      fingers, [&](auto& one) { return one.second.on == f.behind && one.second.way < kFinger / 4 && one.second.start.x < f.start.x; });
  if (f.way < kFinger / 2 || rests == fingers.end()) return false;
  Lift(rests->first, kNowhere);
  return true;
}
void Screens::Drag(Finger& f, vec2 p) {
  Widget* w = f.on.get();
  // A control that only has a click gives its finger up after 18 units, first to a list, else to
  // what lies behind. That one is pressed at the start of the finger, so it gets the whole way
  // since then.
  bool keeps = w && (w->press || w->drag || w->onPress || w->onDrag || dynamic_cast<Slider*>(w));   // what is held is not scrolled away
  f.way = std::max(f.way, glm::distance(p, f.start) / unit);
  const bool wanders = !keeps && !f.scrolling && glm::distance(p, f.start) > kScrollStart * unit;
  if (wanders && f.scroll) {
    if (w) w->held = false;
    f.on = nullptr, f.scrolling = true;
  } else if (wanders && f.behind && ((w && !f.behind->held) || TakesFromWhoRests(f))) {   // the stick lies behind some buttons
    if (w) w->held = false;
    f.on = f.behind, keeps = true;
    Press(*f.on, f.start);
  }
  if (f.scrolling && f.scroll) f.scroll->SetOffset(f.scroll->Offset() + (p - f.last) / unit);
  f.last = p;
  if (!(w = f.on.get())) return;
  // A plain button is held only while the finger is on it; one that follows the finger stays held
  // anywhere.
  w->held = keeps || At(p) == w;
  WhilePointed(*w, [&] {
    if (dynamic_cast<Slider*>(w)) w->Pressed(p);
    if (w->drag) w->drag(Units(p));
    if (w->onDrag) w->onDrag(Units(p));
  });
}
void Screens::Lift(long long finger, vec2 p) {
  auto found = fingers.find(finger);
  const Finger& f = found->second;
  if (f.scrolling && f.scroll) glides.push_back({f.scroll, f.speed, f.scroll->Offset()});
  Ref<Widget> on = f.on;
  fingers.erase(found);   // first: what is called below may open other screens
  if (!on) return;
  on->held = false;
  // Decided before the release is called, since that may move or close what lies under the finger.
  // The handlers may also destroy the widget, hence the repeated checks of on.
  bool clicked = finger == kKeys ? p.x > 0 && focus == on : At(p) == on.get();
  WhilePointed(*on, [&] {
    if (on->release) on->release(Units(p));
    if (on && on->onRelease) on->onRelease(Units(p));
  });
  if (!clicked || !on) return;
  Answer(*on, p, [&] {
    if (on->click) on->click(Units(p));
    if (on && on->onClick) on->onClick();
  });
}
void Screens::Wheel(vec2 p, vec2 turns) {
  Scroll* under = nullptr;
  for (auto& [w, seen] : Spots())
    if (auto window = dynamic_cast<Scroll*>(w); window && seen.Has(p)) under = window;
  if (!under) return;
  // A list that cannot move up or down is moved sideways by an ordinary wheel. Offsets beyond the
  // edges are clamped at the next layout.
  const bool sideways = under->Hidden().y <= 0;
  under->SetOffset(under->Offset() + 120.f * (sideways ? vec2(turns.y - turns.x, 0) : vec2(0, -turns.y)));
}
void Screens::ReleaseAll() {
  while (!fingers.empty()) Point(fingers.begin()->first, Up, kNowhere);
}

// ---- checks of the layout
static std::string PathOf(const Widget& w) {
  std::string path = w.object().name;
  for (Ref<Object> o = w.object().Parent(); o && o->Parent(); o = o->Parent())
    if (!o->name.empty()) path = o->name + "/" + path;
  return path;
}
std::vector<std::string> Screens::Faults() {
  std::vector<std::string> faults;
  std::vector<Widget*> seen;   // texts and controls in front of the last panel
  auto fault = [&](Widget& w, const std::string& what) { faults.push_back(PathOf(w) + " " + what); };
  auto area = [](Widget* w) {   // what is seen of it
    auto text = dynamic_cast<Text*>(w);
    Box box = text ? Box{text->Covered().low, text->Covered().high} : BoxOf(*w);
    auto list = w->GetInParents<Scroll>();
    return list && list.get() != w ? box.Cut(BoxOf(*list)) : box;
  };
  auto walk = [&](auto& self, Widget& w, Widget* parent, bool scrolls) -> void {
    if (!w.object().ActiveSelf()) return;
    auto text = dynamic_cast<Text*>(&w);
    if (parent && !scrolls) {
      // Four units of overhang are allowed. A widget marked over only has to touch its parent,
      // grown by 30.
      Box own{w.low, w.low + w.extent}, common = own.Cut(Box{{0, 0}, parent->extent}.Grown(w.over ? 30 : 4));
      if (w.over ? common.Size().x * common.Size().y <= 0 : common.Size() != own.Size()) fault(w, "sticks out of its parent");
    }
    if (dynamic_cast<Panel*>(&w)) seen.clear();
    else if (w.Reacts() || (text && !text->Shown().empty())) {
      seen.push_back(&w);
      if (text && text->TooLong()) fault(w, "is too long: " + text->Shown());
      if (!scrolls && area(&w).Cut(Box{{0, 0}, vec2(pixels)}.Grown(2)) != area(&w)) fault(w, "lies partly outside the screen");
    }
    w.EachChild([&](Widget& child) { self(self, child, &w, scrolls || dynamic_cast<Scroll*>(&w)); });
  };
  for (Widget* root : Roots()) walk(walk, *root, nullptr, false);
  auto backdrop = [&](Widget* behind, Widget* front) {   // a tap beside what lies on it
    vec2 a = area(behind).Size(), b = area(front).Size();
    return !dynamic_cast<Text*>(behind) && area(behind).Cut(area(front)) == area(front) && a.x * a.y > 9 * b.x * b.y;
  };
  for (size_t i = 0; i < seen.size(); ++i)
    for (size_t k = i + 1; k < seen.size(); ++k) {
      if (backdrop(seen[i], seen[k])) continue;
      // Boxes of 100 x 40 and 60 x 80 are measured against 60 x 40 = 2400, so more than 360 in
      // common is a fault, unless one belongs to the other.
      vec2 common = area(seen[i]).Cut(area(seen[k])).Size(), small = glm::min(area(seen[i]).Size(), area(seen[k]).Size());
      if (!Inside(*seen[i], seen[k]->object()) && !Inside(*seen[k], seen[i]->object()) && common.x * common.y > 0.15f * small.x * small.y)
        fault(*seen[i], "and " + PathOf(*seen[k]) + " cover each other");
    }
  return faults;
}
