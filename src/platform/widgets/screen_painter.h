// Draws the pictures and texts of screens: drawings at the size they are shown, and letters.
#pragma once
#include <deque>
#include <memory>
#include "platform/drawing/bitmaps.h"
#include "platform/drawing/fonts.h"
#include "platform/drawing/workers.h"

class ScreenPainter {
 public:
  ScreenPainter();
  Painter* to = nullptr;   // the picture being drawn; none: texts are set, nothing is drawn
  Fonts fonts;
  bool waits = false;       // for every picture, however long it takes
  std::vector<Box> clips;   // only what lies in the last one is drawn

  void Picture(const std::string& name, const View&, Box units, vec4 color = vec4(1), const std::string& fill = "", float amount = 1);
  void Text(const Letters&, const View&);
  void Plain(Box pixels, vec4 color);
  void Clip(Box pixels) {
    if (to) to->SetClip(pixels);
  }
  vec2 NaturalSize(const std::string& picture);   // 0 if there is no such drawing
  void Forget();                                  // all is made anew, for a new size of a unit
  void TakeFinished();                            // once a picture: what the workers have made can be seen
  void TextComesLater() { textsWait = true; }
  bool Busy() const { return waiting > 0 || textsWait; }

 private:
  struct Source {   // slice: left, top, right, bottom margins that do not stretch
    std::string svg;
    vec2 size{0};
    vec4 slice{0};
  };
  const Source& Find(const std::string& name);
  const Sprite& Raster(const std::string& name, const Source&, vec2 pixels);
  void Clock(const Sprite&, const Box& at, vec4 color, float amount);
  using Key = std::tuple<std::string, int, int>;   // a drawing and its pixels
  struct Made {
    Key key;
    Bitmap bitmap;
  };
  void Take(const Made&);

  std::map<std::string, Source> sources;
  std::map<Key, Sprite> sprites;   // without a texture: being made
  std::shared_ptr<Inbox<Made>> finished = std::make_shared<Inbox<Made>>();
  std::deque<Made> ready;   // from there, until a picture has time for them
  int waiting = 0;
  bool textsWait = false;   // some had no time in this picture
  const std::string cache;
  Atlas atlas;
};
