// Lays out, draws and drives all widgets of the scene. Only the platform uses this.
#pragma once
#include <map>
#include <memory>
#include "platform/drawing/painter.h"
#include "platform/widgets/widget.h"

class Screens {
 public:
  Screens();
  ~Screens();
  static Screens& Current();
  static constexpr long long kMouse = -1, kKeys = -2;   // beside the fingers' own numbers
  enum Phase { Down, Move, Up };

  void Resize(ivec2 pixels, float shrunk = 1);   // shrunk: as in Painter
  ivec2 Pixels() const { return pixels; }
  float Unit() const { return unit; }   // pixels a layout unit
  void Step();                          // animations, in real time
  void Layout();                        // before a picture, and before anything is pressed
  void Draw(Painter&);
  bool HidesWorld() const;   // a panel that covers it is open
  bool Busy() const;         // some pictures are still being made
  bool Scrolls() const { return !fingers.empty() || !glides.empty(); }
  void Forget();                                      // all pictures and letters are made anew
  void Measure(ivec2 pixels);                         // as Draw at that size, but only letters are set: for Faults
  void Point(long long finger, Phase, vec2 pixels);   // y up
  void Wheel(vec2 pixels, vec2 turns);                // a touchpad turns it sideways, too

  // ---- the focus (focus.cpp): arrows, the cross and the stick choose what the confirming button presses
  bool MoveFocus(vec2 direction, bool held = false);   // held: not out of a list. False: no panel is open, so they move the hero
  void Confirm(bool down);
  bool FocusShown() const { return static_cast<bool>(focus); }
  void HideFocus() { focus = nullptr, places.clear(); }   // until it is moved
  Ref<Widget> Focus() const { return focus; }
  std::vector<Widget*> FocusStops();                        // all that it can stand on now
  static bool Inside(const Widget&, const Object& outer);   // or on it

  void ReleaseAll();                   // the window lost its input
  std::vector<std::string> Faults();   // what sticks out, is cut, covered or too long, with the content's names

 private:
  friend class Widget;
  friend class Image;
  friend class Text;
  friend class Slider;
  friend class Panel;
  struct Finger {
    Ref<Widget> on;
    Ref<Scroll> scroll;
    vec2 start, last;
    bool scrolling;
    vec2 stepped, speed{0};
    Ref<Widget> behind = nullptr;   // takes a finger that doesn't only tap
    float way = 0;                  // the farthest it was from its start, units
  };
  struct Glide {   // a list that was let go while it moved; pixels a second
    Ref<Scroll> scroll;
    vec2 speed, at;   // at: where it should be now
  };
  struct Refusal {   // one that cannot be used shakes its head
    Ref<Widget> button;
    float left = 0;
  };
  struct Turn {   // a tap has opened or closed a panel there: a second one at once was still meant for what it hit
    vec2 at{0};
    float left = 0;
  };
  struct Seen {
    Widget* widget;
    Box box;
  };
  std::vector<Widget*> Roots() const;
  static Box BoxOf(const Widget&);
  void DrawAll();
  void DrawParts(Widget&);
  void DrawTree(Widget&);
  void DrawRest(const Scroll&);   // how much more there is than is seen, and where
  std::vector<Seen> Spots();      // all that reacts, the front last; nothing from behind an open panel
  Widget* At(vec2 pixels);
  void Answer(Widget&, vec2 pixels, const std::function<void()>& call);   // it may open or close a panel
  void Press(Widget&, vec2 pixels);
  void PutDown(long long finger, vec2 pixels);
  bool TakesFromWhoRests(const Finger&);
  void Drag(Finger&, vec2 pixels);
  void Lift(long long finger, vec2 pixels);
  static bool Covers(Widget&, vec2 pixels);

  // ---- the focus
  struct Place {   // where the focus stands in a panel, as long as that is open
    Ref<Widget> panel, on;
    Box box;
  };
  static bool IsStop(Widget&);
  Panel* Front();
  std::vector<Seen> Stops();
  static bool MoveList(Scroll&, vec2 by);
  bool Reveal(Scroll&, const Widget&);
  void Begin(const std::vector<Seen>& stops);
  void Walk(vec2 way, std::vector<Seen> stops, bool held);
  void Stand(Widget&);
  void KeepFocusInFront();
  void Enter(Widget&);
  Box Framed() const;   // what its frame surrounds

  float Speed(Glide&) const;            // units a second
  float Shaking(const Widget&) const;   // aside, units
  vec2 Units(vec2 p) const { return p / unit; }

  std::unique_ptr<class ScreenPainter> painter;
  std::map<long long, Finger> fingers;
  std::vector<Glide> glides;
  Refusal refusal;
  Turn turned;
  Ref<Widget> focus, hover;
  std::vector<Place> places;   // of all open panels, the front one last
  ivec2 pixels{1280, 720};
  float unit = 720 / 1080.f, shrunk = 1, stepSeconds = 0;
  float sharp = unit;   // pixels a unit that pictures and letters are made for
  int layouts = 0, textEdition = 0;
  bool closing = false;   // what is arranged or drawn lies in a panel that closes
};
