// The focus: arrows, the cross and the stick choose a control, and the confirming button presses it. Lists move along with it.
#include <algorithm>
#include "platform/widgets/screens.h"

static constexpr float kRim = 12;   // units between a control and its frame

bool Screens::Inside(const Widget& w, const Object& outer) {
  for (const Object* o = &w.object(); o; o = o->Parent().get())
    if (o == &outer) return true;
  return false;
}
static bool OnlyCloses(const Widget& w) { return w.object().name == "Close"; }
static std::vector<Scroll*> ListsAround(Widget& w) {   // the inner one first
  std::vector<Scroll*> lists;
  for (Object* o = &w.object(); o; o = o->Parent().get())
    if (auto list = o->Get<Scroll>()) lists.push_back(list.get());
  return lists;
}

// ---- where it can stand
bool Screens::IsStop(Widget& w) { return w.usable && !w.surface && w.Reacts() && !dynamic_cast<Panel*>(&w); }
Panel* Screens::Front() {
  for (auto& [w, seen] : Spots())
    if (auto panel = dynamic_cast<Panel*>(w)) return panel;   // nothing from behind it is a spot
  return nullptr;
}
std::vector<Screens::Seen> Screens::Stops() {   // a list that is only read is one, too
  std::vector<Seen> stops;
  auto spots = Spots();
  for (auto& spot : spots) {
    auto list = dynamic_cast<Scroll*>(spot.widget);
    auto inList = [&](const Seen& other) { return IsStop(*other.widget) && Inside(*other.widget, list->object()); };
    if (list ? list->Hidden() != vec2(0) && std::ranges::none_of(spots, inList) : IsStop(*spot.widget)) stops.push_back(spot);
  }
  return stops;
}
std::vector<Widget*> Screens::FocusStops() {
  std::vector<Widget*> stops;
  if (Front())
    for (auto& stop : Stops()) stops.push_back(stop.widget);
  return stops;
}

// The nearest one that way: in the same row or column, else aslant. Downwards and upwards what lies in between comes first.
// crossing: only what stands in the same row or column. steep: how far that way it is at least, for each unit aside.
static Widget* Nearest(const Box& from, vec2 way, bool crossing, const auto& stops, float steep = 0.2f) {
  struct Choice {
    Widget* widget = nullptr;
    float cost = 1e9f, begins = 1e9f, ends = 1e9f;   // how far away
  } straight, aslant;
  for (auto& [w, box] : stops) {
    const vec2 touch = glm::min(from.Size(), box.Size()) * 0.15f;   // so much of a row isn't the same row yet
    // What lies between them, to its right and upwards positive; 0 where they stand in the same column or row.
    const vec2 gap = glm::max(box.low + touch - from.high, vec2(0)) + glm::min(box.high - touch - from.low, vec2(0));
    const vec2 to = box.Middle() - from.Middle();
    const float aside = glm::length(gap - gap * glm::abs(way)), cost = glm::length(gap) + 2 * aside + glm::length(to) * 0.1f;
    const float begins = glm::dot(gap, way), along = glm::dot(to, way), across = glm::length(to - way * along);
    if (along < std::max(1.f, across * steep) || (aside > 0 && (crossing || begins <= 0))) continue;
    Choice& best = aside > 0 ? aslant : straight;
    if (cost < best.cost) best = {w, cost, begins, begins + glm::dot(box.Size(), glm::abs(way))};
  }
  const bool between = way.x == 0 && aslant.ends <= straight.begins && aslant.cost < straight.cost;
  return straight.widget && !between ? straight.widget : aslant.widget;
}

// ---- lists
static bool StandsBeside(const Box& b, const Box& list) {   // neither below its last row nor above its first
  const float y = b.Middle().y;
  return y > list.low.y && y < list.high.y && (b.high.x < list.low.x || b.low.x > list.high.x);
}
static vec2 Into(const Box& window, const Box& b) {   // the way until it is inside, or its beginning is
  const vec2 down = window.high - b.high, up = window.low - b.low;
  return {down.x < 0 ? std::max(down.x, up.x) : std::max(up.x, 0.f), down.y < 0 ? down.y : std::max(std::min(up.y, down.y), 0.f)};
}
bool Screens::MoveList(Scroll& list, vec2 by) {   // pixels; false: it has come to its end
  const vec2 hidden = list.Hidden(), old = list.Offset();
  list.SetOffset(glm::clamp(old + by / list.view.scale, vec2(-hidden.x, 0), vec2(0, hidden.y)));
  return glm::distance(list.Offset(), old) > 1;
}
bool Screens::Reveal(Scroll& list, const Widget& w) {   // never further than the player can follow: what lies between is read, too
  const Box window = BoxOf(list);
  const vec2 way = Into(window, BoxOf(w).Grown(2 * kRim * unit)), most = window.Size() * 0.8f, step = glm::clamp(way, -most, most);
  return !MoveList(list, step) || step == way;
}

// ---- moving it
// To the side: what belongs to it comes first. Aslant upwards is only a short list, not the tabs or his gold.
static Widget* Beside(const Widget& w, const Box& from, vec2 way, bool crossing, const auto& stops) {
  for (const Object* part = &w.object(); part; part = part->Parent().get()) {
    auto near = stops;
    std::erase_if(near, [&](const auto& stop) {
      const bool above = !crossing && stop.box.low.y > from.high.y && ListsAround(*stop.widget).empty();
      return above || OnlyCloses(*stop.widget) || !Screens::Inside(*stop.widget, *part);
    });
    if (Widget* next = Nearest(from, way, crossing, near)) return next;
  }
  return nullptr;
}
bool Screens::MoveFocus(vec2 way, bool held) {
  Layout();
  if (!Front()) return false;
  KeepFocusInFront();
  auto stops = Stops();
  if (focus) Walk(way, std::move(stops), held);
  else Begin(stops);
  return true;
}
void Screens::Walk(vec2 way, std::vector<Seen> stops, bool held) {
  if (auto slider = dynamic_cast<Slider*>(focus.get()); slider && way.x != 0) return slider->Nudge(way.x, held);
  const Box from = BoxOf(*focus);
  std::erase_if(stops, [this](const Seen& stop) { return stop.widget == focus.get(); });
  bool ends = false;                           // at a row's end he stays, and doesn't slip up to the cross
  for (Scroll* list : ListsAround(*focus)) {   // first to the end of the list, whatever lies beside it
    std::vector<Seen> inList;
    for (auto& stop : stops)
      if (Inside(*stop.widget, list->object())) inList.push_back({stop.widget, BoxOf(*stop.widget)});
    const bool along = glm::dot(list->Hidden(), glm::abs(way)) > 0;
    Widget* next = Nearest(from, way, !along, inList, 0.1f);   // the last row may be short
    if (next && Reveal(*list, *next)) Stand(*next);
    if (next || MoveList(*list, -way * BoxOf(*list).Size() * 0.4f)) return;
    if (held && along) return;
    ends = ends || (along && way.x != 0);
    if (way.x == 0) std::erase_if(stops, [&, window = BoxOf(*list)](const Seen& stop) { return StandsBeside(stop.box, window); });
  }
  std::erase_if(stops, [](const Seen& stop) { return stop.box.Size().x * stop.box.Size().y <= 0; });   // lists hide them
  if (way.x == 0) {
    if (Widget* next = Nearest(from, way, false, stops)) Enter(*next);
    return;
  }
  Widget* next = Beside(*focus, from, way, true, stops);
  if (!next && !ends) next = Beside(*focus, from, way, false, stops);
  if (!next) next = Nearest(from, way, true, stops);   // the cross comes last
  if (next) Enter(*next);
}
void Screens::Enter(Widget& w) {   // a list that shows only a part of it moves along
  for (Scroll* list : ListsAround(w)) Reveal(*list, w);
  Stand(w);
}
// Where content says, else in a list, else in the upper left corner; what only closes comes last.
void Screens::Begin(const std::vector<Seen>& stops) {
  Panel* front = Front();
  auto rank = [front](Widget& w) {
    for (Object* o = &w.object(); o; o = o->Parent().get())
      if (auto outer = Widget::Of(*o); outer && outer->first) return 0;
    if (!Inside(w, front->object())) return 4;   // tabs lie over their panel
    if (OnlyCloses(w)) return 3;
    return ListsAround(w).empty() ? 2 : 1;
  };
  Widget* best = nullptr;
  float least = 1e9f;
  for (auto& [w, box] : stops) {
    if (box.Size().x * box.Size().y <= 0) continue;
    const float cost = rank(*w) * 1e6f + glm::length(vec2(box.low.x, 2 * (pixels.y - box.high.y)));
    if (cost < least) least = cost, best = w;
  }
  if (best) Enter(*best);
}
void Screens::Confirm(bool down) {
  KeepFocusInFront();   // its panel may just have closed
  const vec2 at = focus ? BoxOf(*focus).Middle() : vec2(-1e6f);
  if (!down) Point(kKeys, Up, at);              // also when what was pressed is gone
  else if (!focus) MoveFocus({0, -1}, false);   // it appears, so that the next press does something
  else if (!dynamic_cast<Slider*>(focus.get())) Point(kKeys, Down, at);
}

// ---- each open panel remembers its place
void Screens::Stand(Widget& w) {
  focus = &w;
  Panel* front = Front();
  std::erase_if(places, [&](const Place& place) { return place.panel.get() == front; });
  places.push_back({front, &w, BoxOf(w)});
}
void Screens::KeepFocusInFront() {
  std::erase_if(places, [](const Place& place) { return !place.panel || !place.panel->object().Active(); });
  focus = nullptr;
  if (places.empty()) return;
  auto place = std::ranges::find(places, Front(), [](const Place& p) { return p.panel.get(); });
  if (place == places.end()) {   // a panel has opened over the one it was in: it goes along
    Layout();
    if (Front()) Begin(Stops());
    return;
  }
  auto stops = Stops();
  if (std::ranges::find(stops, place->on.get(), &Seen::widget) == stops.end()) {   // it is gone: on to what has taken its place
    Layout();
    stops = Stops();
    auto distance = [&](const Seen& stop) {
      return glm::distance(BoxOf(*stop.widget).Middle(), place->box.Middle()) + (OnlyCloses(*stop.widget) ? 1e6f : 0);
    };
    auto nearest = std::ranges::min_element(stops, {}, distance);
    place->on = nearest == stops.end() ? nullptr : nearest->widget;
  }
  focus = place->on;
  if (focus) place->box = BoxOf(*focus);
}
Box Screens::Framed() const {
  if (!focus) return {};
  Box b = BoxOf(*focus);
  focus->EachChild([&](Widget& w) {   // with its key cap
    if (w.over && w.Visible() && !dynamic_cast<Text*>(&w)) b = {glm::min(b.low, BoxOf(w).low), glm::max(b.high, BoxOf(w).high)};
  });
  if (!dynamic_cast<Scroll*>(focus.get())) b = b.Grown(kRim * unit);        // a list is large, and titles stand close above it
  const vec2 more = glm::max(vec2(96 * unit) - b.Size(), vec2(0)) * 0.5f;   // room for its rounded corners
  b = {b.low - more, b.high + more};
  for (Scroll* list : ListsAround(*focus)) b = b.Cut(BoxOf(*list).Grown(kRim * unit));
  return b;
}
