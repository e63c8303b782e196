/*
 * Gives the widgets their boxes, their looks and their answers to presses, and reads actions,
 * spots and colors from content. A layout goes down the tree: a parent's PlaceChildren sets low
 * and extent of its children in its own units, then Arrange turns these into a view with origin,
 * scale and alpha and goes on with their children. Draw and the pointer code use only the finished
 * view, so changes to position or size show after the next layout. Lists, panels, images and rows
 * adapt single steps of this path.
 */
#include "platform/widgets/widget.h"
#include <algorithm>
#include "platform/drawing/camera.h"
#include "platform/drawing/picture_time.h"
#include "platform/objects/content.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/screen_painter.h"
#include "platform/widgets/screens.h"

static const NodeKind box("box", "Widget"), image("image", "Image"), text("text", "Text"), slider("slider", "Slider"),
    scroll("scroll", "Scroll"), panel("panel", "Panel"), worldCanvas("world_canvas", "WorldCanvas");

// ---- from content
Action FromValue<Action>::Get(const Value& v) {
  Action action;
  const Value& name = v.kind == Value::List && !v.list.empty() ? v.list[0] : v;
  if (v.kind == Value::List && v.list.size() > 1) action.constant = v.list[1];
  std::string whole = FromValue<std::string>::Get(name);
  auto dot = whole.find('.');
  action.type = TypeInfo::Find(whole.substr(0, dot));
  action.operation = action.type && dot != whole.npos ? action.type->FindOperation(whole.substr(dot + 1)) : nullptr;
  if (!action.operation) throw ContentFault("names no operation: " + whole);
  try {
    action.operation->fits(action.constant.kind == Value::None ? Value(vec2(0)) : action.constant);
  } catch (const ContentFault& fault) { throw ContentFault("calls " + whole + " with something that " + fault.what()); }
  return action;
}
void Action::operator()(vec2 pointer) const {
  if (!operation) return;
  // The target is looked up at each call, not kept, so the action itself holds no pointer to a
  // component.
  Component& target = OnlyOf(*type);
  operation->call(target, constant.kind == Value::None ? Value(pointer) : constant);
}
Spot FromValue<Spot>::Get(const Value& v) {
  static const std::map<std::string, vec2> spots{{"topleft", {0, 1}},    {"top", {0.5f, 1}},       {"topright", {1, 1}},
                                                 {"left", {0, 0.5f}},    {"center", {0.5f, 0.5f}}, {"right", {1, 0.5f}},
                                                 {"bottomleft", {0, 0}}, {"bottom", {0.5f, 0}},    {"bottomright", {1, 0}}};
  auto found = spots.find(FromValue<std::string>::Get(v));
  if (found == spots.end()) throw ContentFault("cannot be " + v.text);
  return found->second;
}
Color FromValue<Color>::Get(const Value& v) {
  if (v.kind != Value::Number) return FromValue<glm::vec4>::Get(v);
  auto c = static_cast<uint32_t>(v.number);
  // A number holds red, green and blue, a byte each: 0xff8000 becomes (1, 0.502, 0) and is opaque.
  return glm::vec4(c >> 16 & 255, c >> 8 & 255, c & 255, 255) / 255.f;
}

// ---- layout
Widget* Widget::Of(const Object& o) { return o.Components().empty() ? nullptr : dynamic_cast<Widget*>(o.Components()[0]); }

void Widget::Place(Spot spot, const std::vector<float>& place) {
  if (place.size() != 4) throw ContentFault("must be { x, y, width, height }");
  position = {place[0], place[1]}, size = {place[2], place[3]}, pivot = spot;
  for (int axis : {0, 1})
    if (size[axis] > 0) anchorLow[axis] = anchorHigh[axis] = spot[axis];
}

float Widget::TextWidth() const {
  float widest = 0;
  EachChild([&](Widget& w) {
    if (w.Visible()) widest = std::max(widest, w.TextWidth());
  });
  return widest;
}

float Widget::Depth() {
  PlaceChildren();
  float deepest = 0;
  EachChild([&](Widget& w) {
    // Only what hangs from the upper edge counts, as the rest moves with the height that is being
    // found. In a box 400 high a child with low 250 reaches 150 deep.
    if (w.Visible() && w.anchorLow.y == 1) deepest = std::max(deepest, extent.y - w.low.y);
  });
  return deepest + pad;
}

void Widget::TakeSize(vec2 room) {   // room: what is there beyond a size of 0
  extent = size + room;
  // The width comes first, since Depth places the children in it. fit can only make the widget
  // lower than the room it was given.
  if (hug >= 0) extent.x = std::max(size.x, TextWidth() + 2 * hug);
  if (fit >= 0) extent.y = std::min(extent.y, Depth() + fit);
}
void Widget::PlaceChildren() {
  if (columns) return PlaceInRows();
  EachChild([&](Widget& w) {
    w.TakeSize(extent * (w.anchorHigh - w.anchorLow));
    // At the right edge of a parent 400 wide, with anchors and pivot 1, position -20 and width
    // 100, low is 400 - 20 - 100 = 280.
    w.low = extent * glm::mix(w.anchorLow, w.anchorHigh, vec2(w.pivot)) + w.position - vec2(w.pivot) * w.extent;
  });
}
void Widget::PlaceInRows() {   // a size of 0 is an equal share of what the others leave
  // Hidden and fully faded widgets leave no hole: the others move up.
  auto takesRoom = [](const Widget& w) { return w.Visible() && w.fade > 0; };
  int count = 0, placed = 0;
  EachChild([&](Widget& w) { count += takesRoom(w); });
  const int across = std::max(1, std::min(columns, count)), down = std::max(1, (count + across - 1) / across);
  // One cell of an even grid: 480 units with pad 10, gap 20 and three across give (480 - 20 - 40)
  // / 3 = 140.
  const vec2 share = (extent - pad * 2 - gap * vec2(across - 1, down - 1)) / vec2(across, down);
  vec2 at{0}, reach{0};   // from the upper left, down is positive
  EachChild([&](Widget& w) {
    w.TakeSize(share * vec2(w.size.x <= 0, w.size.y <= 0));
    if (!takesRoom(w)) return;
    // A new row starts below the deepest widget so far, so rows of different heights do not
    // overlap.
    if (placed > 0 && placed % across == 0) at = {0, reach.y + gap};
    ++placed;
    w.position = at, reach = glm::max(reach, at + w.extent), at.x += w.extent.x + gap;
  });
  // A list gathers where it hangs itself, and so do narrower rows.
  const vec2 free = (extent - pad * 2 - reach) * vec2(pivot.x, 1 - pivot.y) + pad;
  EachChild([&](Widget& w) {
    if (!takesRoom(w)) return;
    w.anchorLow = w.anchorHigh = {0, 1}, w.pivot = vec2{0, 1};
    if (across == 1) w.position.x = (reach.x - w.extent.x) * pivot.x;
    // Here down becomes negative, to fit the anchor in the upper left corner. position is written
    // anew in each layout, so what others set there does not last.
    w.position = (w.position + free) * vec2(1, -1);
    w.low = {w.position.x, extent.y + w.position.y - w.extent.y};
  });
}
void Widget::ArrangeChildren(const View& v) {
  EachChild([&](Widget& w) {
    if (w.Visible()) w.Arrange(v);
  });
}
bool Widget::Visible() const {
  const Screens& screens = Screens::Current();
  // In a closing panel that counts which was arranged in this layout or the one before. So its
  // content stays until it has closed, and what was hidden does not flash up.
  return screens.closing ? seen >= screens.layouts - 1 : object().ActiveSelf();
}
void Widget::Arrange(const View& parentView) {
  seen = Screens::Current().layouts;
  float shownScale = scale * grown;
  // The last part of the shift keeps the pivot in place while the widget is scaled: 200 wide,
  // pivot 0.5, scale 0.9 moves it by 10.
  view = parentView.Into(low + shift + vec2(Screens::Current().Shaking(*this), 0) + vec2(pivot) * extent * (1 - shownScale), shownScale,
                         alpha * fade);
  // grown is not multiplied in here: an animation should stretch pictures and letters, not have
  // them made anew for each size.
  view.sharp *= scale;
  PlaceChildren();
  ArrangeChildren(view);
}
Ref<Widget> Widget::Focused() { return Screens::Current().Focus(); }
Box Widget::Drawn() const {
  const float unit = Screens::Current().Unit();
  return {view.origin / unit, (view.origin + extent * view.scale) / unit};
}
vec2 Widget::OnScreen() const {
  Screens::Current().Layout();   // it may have been hidden until now
  return Drawn().Middle();
}
bool Widget::LiesOver(vec2 worldLow, vec2 worldHigh) const {
  auto camera = theOrNone<Camera>();
  if (!camera) return false;
  const auto& drawn = camera->drawn;
  // Takes the world box to pixels of the screen, where the view is. Boxes that only touch do not
  // overlap.
  const vec2 low = (worldLow - drawn.corner) * drawn.unit, high = (worldHigh - drawn.corner) * drawn.unit;
  const vec2 end = view.origin + extent * view.scale;
  return low.x < end.x && low.y < end.y && high.x > view.origin.x && high.y > view.origin.y;
}
void Widget::SetOnScreen(vec2 middle) {
  // The way is turned into pixels, then into the units of the parent, whose scale is the view's
  // without the widget's own. The lower bound avoids a division by 0.
  position += (middle - OnScreen()) * Screens::Current().Unit() / (view.scale / std::max(scale, 1e-6f));
}

View WorldCanvas::RootView(const View& screen) const {
  auto camera = theOrNone<Camera>();
  if (!camera) return screen;
  // With 64 pixels to a world unit and 100 canvas units to one, a canvas unit is 0.64 pixels. The
  // origin is where the world's zero lies on the screen, so the canvas moves with the camera.
  const float scale = camera->drawn.unit / unit;
  return {-camera->drawn.corner * camera->drawn.unit, scale, scale, 1};
}

// ---- image
std::string Image::Variant(const char* suffix) const {
  if (picture.empty()) return "";
  std::string other = picture + suffix;
  // A drawing that does not exist has size 0, so the pressed and disabled pictures are optional.
  return Screens::Current().painter->NaturalSize(other).x > 0 ? other : "";
}
void Image::Arrange(const View& parentView) {   // a held button goes down, or shrinks if it has no pressed picture
  bool goesDown = held && !Variant("-pressed").empty();
  // Shrinking to 0.92 and moving by 0.08 of the middle leaves the middle in place: 100 becomes 92
  // + 8.
  Widget::Arrange(held && !goesDown ? parentView.Into((low + extent * 0.5f) * 0.08f, 0.92f) : parentView);
  // The pressed picture stays where it is; only what lies on it goes down with it.
  if (goesDown) ArrangeChildren(view.Into({0, -11}));
}
void Image::Draw(ScreenPainter& painter) {
  std::string other = !usable ? Variant("-disabled") : held ? Variant("-pressed") : "";
  const float light = usable && Screens::Current().hover.get() == this ? 1.08f : 1;
  painter.Picture(other.empty() ? picture : other, view, {{0, 0}, extent}, color * vec4(vec3(light), 1), fill, amount);
}

// ---- slider
void Slider::Pressed(vec2 pixels) { MoveTo(glm::mix(least, most, (pixels.x - view.origin.x) / view.scale / std::max(extent.x, 1.f))); }
void Slider::MoveTo(float wanted) {
  float old = value;
  // Ranges that go beyond 1 take whole numbers, others any fraction. value is set before the
  // calls, so they read the new one, and they are left out when nothing changed.
  value = std::clamp(most > 1 ? std::round(wanted) : wanted, least, most);
  if (value == old) return;
  if (change) change({});
  if (onChange) onChange();
}
void Slider::Nudge(float way, bool held) {   // a press takes one step; held, fifty are enough for the longest
  // From 0 to 400 a held key moves by 8 each time, a single press by 1.
  const float step = most <= 1 ? 0.1f : held ? std::max(1.f, std::round((most - least) / 50)) : 1.f;
  MoveTo(value + way * step);
}
void Slider::Draw(ScreenPainter& painter) {
  Image::Draw(painter);
  float part = most > least ? std::clamp((value - least) / (most - least), 0.f, 1.f) : 0;
  painter.Picture(bar, view, {vec2(inset), extent - inset}, color, "right", part);
  if (knob.empty()) return;
  // The knob's middle stops a quarter of its width from the ends: 40 wide on 300 units, it goes
  // from 10 to 290.
  vec2 half = painter.NaturalSize(knob) * 0.5f, at{glm::mix(half.x * 0.5f, extent.x - half.x * 0.5f, part), extent.y / 2};
  painter.Picture(knob, view, {at - half, at + half});
}

// ---- text
struct Text::Set {
  Letters letters;
  std::string text;
  TextLook look;
  vec2 extent{0};
  float sharp = 0;
  int edition = 0;
};
Text::Text() = default;
Text::~Text() = default;
const std::string& Text::Shown() const {
  if (key.empty()) return text;
  // A key goes before the plain text. The words are kept until the key or the edition of the texts
  // changes.
  if (saidFor != TextEdition() || saidKey != key) said = Say(key), saidFor = TextEdition(), saidKey = key;
  return said;
}
Text::Ink Text::Covered() const {
  if (!set || set->letters.list.empty()) return {view.origin, view.origin};
  return {set->letters.ink.low + view.origin, set->letters.ink.high + view.origin};
}
bool Text::TooLong() const { return set && set->letters.cut; }
void Text::Place(Spot spot, const std::vector<float>& place) {
  Widget::Place(spot, place);
  align = spot;
}
float Text::TextWidth() const { return Screens::Current().painter->fonts.Width(Shown(), *this); }
float Text::Height(float width) const { return Screens::Current().painter->fonts.Height(Shown(), *this, width); }
void Text::Draw(ScreenPainter& painter) {
  if (Shown().empty()) return;
  const TextLook& look = *this;
  int edition = Screens::Current().textEdition * 1000 + TextEdition();
  // The view's sharp is compared, not its scale, so an opening panel does not set its texts anew
  // in each picture.
  if (!set || set->text != Shown() || !(set->look == look) || set->extent != extent || set->sharp != view.sharp ||
      set->edition != edition) {
    // Without time left nothing is drawn, not even the old letters, and Busy stays true. When only
    // measuring there is no such limit.
    if (painter.to && !PictureTime::Left()) return painter.TextComesLater();
    set = std::make_unique<Set>(Set{{}, Shown(), look, extent, view.sharp, edition});
    set->letters = painter.fonts.Set(Shown(), look, extent, view.sharp);
  }
  painter.Text(set->letters, view);
}

// ---- scroll: the content grows with what it holds and stays at the edges
Widget* Scroll::Content() const {
  Widget* first = nullptr;
  EachChild([&](Widget& w) {
    if (!first) first = &w;
  });
  return first;
}
vec2 Scroll::Offset() const { return Content() ? Content()->position : vec2(0); }
void Scroll::SetOffset(vec2 offset) {
  if (Widget* inner = Content()) inner->position = offset;
}
vec2 Scroll::Hidden() const {
  const vec2 more = Content() ? Content()->extent - extent : vec2(0);
  return {more.x > 1 ? more.x : 0, more.y > 1 ? more.y : 0};   // less is a rounded size
}
float Scroll::Depth() {
  // The content needs its width before its depth can be measured. With this, fit makes a list as
  // high as its content, up to the room it has.
  PlaceChildren();
  return Content() ? Content()->Depth() : 0;
}
void Scroll::Arrange(const View& parentView) {
  Widget* inner = Content();
  if (inner) inner->anchorLow = inner->anchorHigh = {0, 1}, inner->pivot = vec2{0, 1};
  // This gives the list its view and its content a first extent; both are needed to measure below
  // how far the content reaches.
  Widget::Arrange(parentView);
  if (!inner) return;
  vec2 reach = extent;   // from the upper left corner
  inner->extent = glm::max(inner->extent, extent);
  inner->PlaceChildren();   // they hang from its upper edge, which has just moved
  inner->EachChild([&](Widget& w) {
    if (w.Visible()) reach = glm::max(reach, vec2(w.low.x + w.extent.x, inner->extent.y - w.low.y) + inner->pad);
  });
  inner->size = reach;
  // y runs from 0 at the beginning to what is hidden: with 600 seen of 1800 up to 1200. This also
  // ends drags and glides at the edges.
  inner->position = glm::clamp(inner->position, vec2(extent.x - reach.x, 0), vec2(0, reach.y - extent.y));
  PlaceChildren();
  inner->Arrange(view);
}

// ---- panel
void Panel::Arrange(const View& parentView) {
  Screens& screens = Screens::Current();
  bool open = object().ActiveSelf();
  // This has to be asked before Widget::Arrange, which sets seen to the current layout.
  if (seen < screens.layouts - 1) shown = 0;   // it was hidden together with a parent
  if (covers && open) shown = 1;
  // Opening takes 0.18 seconds, closing 0.12. A panel turned round halfway goes on from where it
  // is.
  shown = std::clamp(shown + screens.stepSeconds / (open ? 0.18f : -0.12f), 0.f, 1.f);
  const bool closing = std::exchange(screens.closing, screens.closing || !open);
  Widget::Arrange(parentView);
  if (shown < 1) {
    // It opens a little too large and settles, and closes evenly.
    float t = shown - 1, size = open ? 0.92f + 0.08f * (1 + 2.7f * t * t * t + 1.7f * t * t) : 0.96f + 0.04f * shown;
    // Opening, the size is 0.92 at first, about 1.007 halfway and 1 at the end, and full alpha is
    // reached halfway. The shift by half of what is missing keeps the middle in place.
    ArrangeChildren(view.Into(extent * 0.5f * (1 - size), size, open ? std::min(1.f, shown * 2) : shown));
  }
  screens.closing = closing;
}
void Panel::Draw(ScreenPainter& painter) {
  // Darkens the whole screen, not just the panel's box, in step with its opening. It is drawn
  // before the children, so they stay bright.
  if (!clear) painter.Plain({vec2(0), vec2(Screens::Current().Pixels())}, {0, 0, 0, 0.65f * shown * view.alpha});
}

COMPONENT(Widget,
          FIELDS(scale, alpha, usable, over, surface, first, pad, hug, fit, click, press, drag, release, topleft, top, topright, left,
                 center, right, bottomleft, bottom, bottomright, pivot, size, column, row, grid),
          OPERATIONS());
COMPONENT(WorldCanvas, FIELDS(), OPERATIONS());
COMPONENT(Image, FIELDS(picture, sample, color, fill, amount), OPERATIONS());
COMPONENT(Text, FIELDS(key, text, sample, font, edge, align, wrap, color), OPERATIONS());
COMPONENT(Slider, FIELDS(bar, knob, inset, value, least, most, change), OPERATIONS());
COMPONENT(Scroll, FIELDS(), OPERATIONS());
COMPONENT(Panel, FIELDS(clear, covers), OPERATIONS());
