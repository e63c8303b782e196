// Drawings as sprites, a sprite for each part that moves by itself. The workers rasterise them, and a folder keeps the results.
#pragma once
#include <deque>
#include <map>
#include <memory>
#include <string>
#include <vector>
#include "platform/drawing/bitmaps.h"
#include "platform/drawing/painter.h"
#include "platform/drawing/workers.h"

struct Part {
  std::string id;
  int joint = 0, on = -1;          // on: the joint it rides on
  vec2 pivot{0}, min{0}, max{0};   // in drawing units, y down
  Sprite sprite;
};
struct Drawing {
  float width = 0, height = 0, top = 0;   // top: of its head, or of all if it has none
  bool stands = false;                    // it has a shadow: its place is where it stands, else its middle
  std::vector<Part> parts;
  vec2 Anchor() const { return stands ? vec2(width / 2, height - 12) : vec2(width, height) / 2.f; }
};

enum class Form { Drawn, Outline, Rim };   // as it is, or only what lies around each part: a thin line, a shining one

class Gallery {
 public:
  Gallery();
  // None until it is ready: asked for again in the next picture. It has parts.
  const Drawing* Find(const std::string& name, Form = Form::Drawn);
  void Prepare(const std::vector<std::string>& names);   // soon needed: in the cache folder when they are
  bool Busy() const { return waiting > 0; }
  void TakeFinished();                  // once a picture: what the threads have done becomes sprites
  bool SetScale(float texelsPerUnit);   // drawing units; all is made anew when it changes: true
  void Trim();                          // on a new floor: forgets all if it has grown large

 private:
  struct Loaded {
    std::string name;
    Form form;
    Drawing drawing;
    std::vector<Bitmap> bitmaps;
  };
  static Loaded Read(const std::string& name, float scale, const std::string& cache, bool onlyFromCache);
  static Bitmap Rasterise(const std::string& svg, float width, float height, float scale);
  void Take(Loaded);
  void Forget();

  std::map<Form, std::map<std::string, std::unique_ptr<Drawing>>> drawings;   // none: being made
  Atlas atlas;
  float scale = 0;
  std::string cache;
  int waiting = 0;
  std::shared_ptr<Inbox<Loaded>> finished = std::make_shared<Inbox<Loaded>>();
  std::deque<Loaded> ready;   // from there, until a picture has time for them
};
