// What screens are made of: objects with a rectangle instead of a place in the world. docs/architecture.md has the format.
// Layout space is 1080 units high; on displays narrower than 16:9 it is 1920 wide instead. y goes up.
#pragma once
#include <functional>
#include <glm/vec4.hpp>
#include <memory>
#include <string>
#include "platform/objects/object.h"
#include "platform/objects/registration.h"

// "Component.Operation" or { "Component.Operation", constant }, checked when content is read.
struct Action {
  const TypeInfo* type = nullptr;
  const Operation* operation = nullptr;
  Value constant;
  void operator()(vec2 pointer) const;   // of the one component of that type
  explicit operator bool() const { return operation; }
};
struct Spot : vec2 {   // of a rectangle: "topleft", "center", "right"
  using vec2::vec2;
  Spot(vec2 v) : vec2(v) {}
};
struct Color : glm::vec4 {   // 0xffd35c in content
  using glm::vec4::vec4;
  Color(glm::vec4 v) : glm::vec4(v) {}
};
template <> struct FromValue<Action> { static Action Get(const Value&); };
template <> struct FromValue<Spot> { static Spot Get(const Value&); };
template <> struct FromValue<Color> { static Color Get(const Value&); };

struct View {   // from a widget's units to pixels
  vec2 origin{0};
  float scale = 1, sharp = 1;   // sharp: the scale without running animations; pictures and letters are made for it
  float alpha = 1;
  View Into(vec2 at, float s = 1, float a = 1) const { return {origin + at * scale, scale * s, sharp, alpha * a}; }
};

inline std::function<void(const Object& button)> refusedPress;   // what happens when the player presses one that cannot be used

class Widget : public Component {
 public:
  vec2 anchorLow{0}, anchorHigh{1};   // of the parent's rectangle
  Spot pivot{0.5f, 0.5f};
  vec2 position{0}, size{0};                              // a size of 0 or less follows the parent and is that much smaller
  float scale = 1, alpha = 1;                             // of everything in it
  bool usable = true;                                     // a button that reacts, a panel that takes presses
  bool over = false;                                      // may stick out of its parent
  bool surface = false;                                   // only catches taps: keys and pads pass it by
  bool first = false;                                     // keys and pads begin in it
  int columns = 0;                                        // above 0: the children stand in rows of so many
  float gap = 0, pad = 0, hug = -1;                       // hug, from 0: as wide as its text and this much on both sides
  float fit = -1;                                         // from 0: no higher than what hangs in it and this much below
  Action click, press, drag, release;                     // from content; every press gets its release, wherever the pointer is then
  std::function<void()> onClick;                          // from code, for copies
  std::function<void(vec2)> onPress, onDrag, onRelease;   // the pointer's place in layout units of the whole screen
  vec2 shift{0};                                          // of what is seen, by animations
  float fade = 1, grown = 1;

  vec2 Extent() const { return extent; }   // its size as laid out, also in hidden screens
  struct Box Drawn() const;                // where it was last drawn, in layout units of the whole screen
  vec2 OnScreen() const;                   // its middle there, laid out anew
  void SetOnScreen(vec2 middle);           // of one that is shown
  bool Held() const { return held; }
  static Ref<Widget> Focused();               // the one that arrows or a pad stand on; may be none
  bool LiesOver(vec2 low, vec2 high) const;   // a part of the world, as both were last drawn

  // ---- what content writes: where = { x, y, width, height }; lists of children
  void topleft(std::vector<float> p) { Place({0, 1}, p); }
  void top(std::vector<float> p) { Place({0.5f, 1}, p); }
  void topright(std::vector<float> p) { Place({1, 1}, p); }
  void left(std::vector<float> p) { Place({0, 0.5f}, p); }
  void center(std::vector<float> p) { Place({0.5f, 0.5f}, p); }
  void right(std::vector<float> p) { Place({1, 0.5f}, p); }
  void bottomleft(std::vector<float> p) { Place({0, 0}, p); }
  void bottom(std::vector<float> p) { Place({0.5f, 0}, p); }
  void bottomright(std::vector<float> p) { Place({1, 0}, p); }
  void column(float g) { columns = 1, gap = g; }
  void row(float g) { columns = 1000, gap = g; }
  void grid(vec2 columnsAndGap) { columns = static_cast<int>(columnsAndGap.x), gap = columnsAndGap.y; }

 protected:
  friend class Screens;
  friend class Scroll;
  virtual void Place(Spot, const std::vector<float>&);
  virtual bool Visible() const;   // a closing panel is still seen, with all that it showed
  virtual bool Reacts() const { return surface || click || press || drag || onClick || onPress || onDrag; }
  virtual void Pressed(vec2 /*pixels*/) {}
  virtual float TextWidth() const;   // of the widest text in it
  virtual float Depth();             // how far what hangs from its upper edge reaches down
  virtual View RootView(const View& screen) const { return screen; }
  virtual void Arrange(const View& parentView);
  virtual void Draw(class ScreenPainter&) {}
  void PlaceChildren();
  void PlaceInRows();
  void TakeSize(vec2 room);
  void ArrangeChildren(const View&);
  template <class F> void EachChild(F use) const {
    for (Object* child : object().Children())
      if (auto w = Of(*child)) use(*w);
  }
  static Widget* Of(const Object&);   // its widget, which stands first among its components

  View view;
  vec2 low{0}, extent{0};   // in the parent's units
  int seen = 0;             // the last layout that arranged it
  bool held = false;
};

// A root that lies in the world, for names and numbers over what stands there.
class WorldCanvas : public Widget {
 public:
  static constexpr float unit = 90;   // widget units for a unit of the world

 protected:
  View RootView(const View& screen) const override;
};

class Image : public Widget {
 public:
  std::string picture;   // "": nothing is drawn
  std::string sample;    // what code shows later, for checks of the layout
  Color color{1, 1, 1, 1};
  std::string fill;   // "right" or "clock": only a part is drawn
  float amount = 1;

 protected:
  void Arrange(const View&) override;
  void Draw(ScreenPainter&) override;
  std::string Variant(const char* suffix) const;   // "frame/button" -> "frame/button-pressed", "" if there is none
};

struct TextLook {
  float font = 33, edge = 0;   // units; edge: of its outline
  Color edgeColor{0.08f, 0.125f, 0.17f, 1};
  Spot align{0.5f, 0.5f};   // the height only counts for wrapped texts
  bool wrap = false;
  Color color{0.957f, 0.937f, 0.886f, 1};
  bool operator==(const TextLook& o) const {
    return font == o.font && edge == o.edge && vec2(align) == vec2(o.align) && wrap == o.wrap && glm::vec4(color) == glm::vec4(o.color) &&
           glm::vec4(edgeColor) == glm::vec4(o.edgeColor);
  }
};

class Text : public Widget, public TextLook {
 public:
  Text();
  ~Text() override;
  std::string key;      // "Table/Key": follows the language
  std::string text;     // may hold <color=#ffd35c>tags</color>
  std::string sample;   // an example of what code writes, for checks of the layout
  const std::string& Shown() const;
  bool TooLong() const;               // as it was last drawn
  float TextWidth() const override;   // at full size
  float Height(float width) const;    // of its lines, when they are so wide
  struct Ink {
    vec2 low, high;
  };
  Ink Covered() const;   // what its letters covered then, in pixels

 protected:
  void Place(Spot, const std::vector<float>&) override;
  float Depth() override { return Height(extent.x); }
  void Draw(ScreenPainter&) override;

 private:
  friend class Screens;
  struct Set;   // its letters, as last set
  std::unique_ptr<Set> set;
  mutable std::string said, saidKey;
  mutable int saidFor = 0;
};

class Slider : public Image {   // also every bar
 public:
  std::string bar, knob;
  float inset = 0;
  float value = 0, least = 0, most = 1;   // most above 1: whole numbers. Setting it from code raises no event
  Action change;
  std::function<void()> onChange;

 protected:
  friend class Screens;
  bool Reacts() const override { return change || onChange; }
  void Pressed(vec2 pixels) override;
  void MoveTo(float);                 // by the player
  void Nudge(float way, bool held);   // by a key: 1 or -1
  void Draw(ScreenPainter&) override;
};

class Scroll : public Widget {   // shows a part of its one child, which grows with what it holds
 public:
  vec2 Offset() const;   // how far its content has moved from the upper left corner
  void SetOffset(vec2);
  vec2 Hidden() const;   // by how much its content is larger

 protected:
  friend class Screens;
  Widget* Content() const;
  float Depth() override;
  void Arrange(const View&) override;
};

class Panel : public Widget {   // a full screen over everything before it; click: a tap beside its pictures
 public:
  bool clear = false;    // does not darken what lies behind it
  bool covers = false;   // hides the world from its first picture on: it doesn't fade in, and no picture of it comes late

 protected:
  friend class Screens;
  bool Visible() const override { return object().ActiveSelf() || shown > 0; }
  void Arrange(const View&) override;
  void Draw(ScreenPainter&) override;
  float shown = 0;   // 0 to 1, in real time
};
