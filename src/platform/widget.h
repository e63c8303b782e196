// What screens are made of: objects with a rectangle instead of a place in the world. docs/architecture.md has the format.
// Layout space is 1080 units high; on displays narrower than 16:9 it is 1920 wide instead. y goes up.
#pragma once
#include <functional>
#include <string>
#include <glm/vec4.hpp>
#include "platform/component.h"
#include "platform/registration.h"

// "Component.Operation" or { "Component.Operation", constant }, checked when content is read.
struct Action {
  const TypeInfo* type = nullptr;
  const Operation* operation = nullptr;
  Value constant;
  void operator()(vec2 pointer) const;
  explicit operator bool() const { return operation; }
};

class Widget : public Component {
 public:
  vec2 anchorLow{0}, anchorHigh{1}, pivot{0.5f}, position{0}, size{0};   // relative to the parent, as the place in content says
  float alpha = 1;                                 // of everything in it
  bool usable = true;                              // a button that reacts
  Action click, press, drag, release;              // from content; every press gets its release, wherever the pointer is then
  std::function<void()> onClick;                   // from code, for copies
  std::function<void(vec2)> onPress, onDrag, onRelease;   // the pointer's place in layout units of the whole screen

  vec2 Extent() const;                             // its size as laid out, also in hidden screens
};

class Image : public Widget {
 public:
  std::string picture;                             // "": nothing is drawn
  glm::vec4 color{1};
  std::string fill;                                // "right" or "clock": only a part is drawn
  float amount = 1;
};

class Text : public Widget {
 public:
  std::string key;                                 // "Table/Key": follows the language
  std::string text;                                // may hold <color=#ffd35c>tags</color>
  glm::vec4 color{0.957f, 0.937f, 0.886f, 1};
  float font = 33;
};

class Slider : public Image {                      // also every bar
 public:
  float value = 0, least = 0, most = 1;            // setting it from code raises no event
  Action change;
};

class Scroll : public Widget {                     // shows a part of its one child
 public:
  vec2 Offset() const;
  void SetOffset(vec2);
};

class Panel : public Widget {                      // a full screen over everything before it; opens and closes with its animation
};

// How code finds its widgets: fields of a component, all filled and checked before the scene wakes. # is 0 to N - 1.
//   Found<Slider> effects{"Canvas/OptionPanel/SettingPanel/FxOption/Slider"};
//   Found<Text, 5> names{"Canvas2/Popup/Option#/Name"};
