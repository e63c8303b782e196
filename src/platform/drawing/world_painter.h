// Draws the world: floor, lights, everything that stands, flies and glows, from back to front.
#pragma once
#include <functional>
#include "platform/drawing/gallery.h"
#include "platform/drawing/ground.h"
#include "platform/drawing/light_grid.h"
#include "platform/drawing/outline.h"
#include "platform/objects/object.h"

class Figure;
class Particles;
class SpriteRenderer;
class TileMap;
struct EffectLayer;

class WorldPainter {
 public:
  WorldPainter();
  void StepDone(ivec2 pixels, float shrunk, bool hidden);   // after each step: remembers where everything is. hidden: nobody sees it
  void Draw(Painter&, float between);                       // between the last two steps
  bool Busy() const { return gallery.Busy(); }              // some drawings are still being made
  bool waits = false;                                       // for every drawing: no picture may lack one

 private:
  struct Look {
    vec4 tint{1};
    float flash = 0, self = 0;
    bool adds = false;
  };
  struct Manner {   // how a sprite is drawn this time
    bool shadow = false;
    float power = 1;
    Form form = Form::Drawn;
    const std::string* look = nullptr;   // other than his own
  };
  struct Item {
    int order;
    float depth;
    int level;   // of its object in the scene: what hangs on something lies over it
    const SpriteRenderer* sprite;
    const Particles* particles;
  };
  std::vector<Item> Items(float between) const;   // from back to front
  Affine PlaceOf(const SpriteRenderer&, float between) const;
  Affine OverBearer(const SpriteRenderer&, float between) const;

  void PrepareGallery(ivec2 pixels, float shrunk);
  static std::vector<std::string> PicturesOfThisFloor();
  void WaitForWhoIsSeen(ivec2 pixels);
  void MoveFigures(bool paused);
  void MoveOn();
  void AddLights(float between);
  void DrawGlints(const TileMap&, float between);
  void DrawDangers(float between);
  void DrawFill(const Outline&, float from, float share, vec4 color);
  void AddRim(const Outline&, const std::string& picture, float power, const std::function<bool(vec2)>& covered);
  void DrawRims(float power);   // on the floor, and once more, faintly, over everybody
  bool Hides(const SpriteRenderer& other, const SpriteRenderer& who, float between);
  void DrawItems(float between);
  void ShowThrough(const SpriteRenderer&, bool hidden, float between);
  void DrawSprite(const SpriteRenderer&, float between, Manner);
  void DrawFigure(const Figure&, const Drawing&, const Affine& stand, const Look&, float between, Manner);
  void DrawPart(const Part&, const Affine&, Look);
  void DrawParticles(const Particles&, bool under, float between);   // effects.cpp
  void DrawLinesAndTrails(float between);
  void Put(const Sprite&, vec2 low, vec2 high, const Affine&, const Look&);

  Gallery gallery;
  Ground ground;
  LightGrid lights;
  struct Rim {
    uint32_t texture;
    float power;
    std::array<Corner, 4> corners;
  };
  std::vector<Rim> rims;   // of the dangers in this picture, piece by piece
  Painter* to = nullptr;
  vec2 corner{0};             // the lower left of the picture, units
  vec2 rest{0};               // what the room lost when the camera was put on whole pixels
  uint32_t floor = 0;         // the state of the tile map that was drawn last
  float ppu = 60, time = 0;   // pixels a unit
  float through = 0;          // how much of the hero is seen through who hides him
  Box seen;
};
