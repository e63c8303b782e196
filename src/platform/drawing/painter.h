// Draws textured corners in one batch, from back to front: first the world, then the screens over it.
// Places are pixels of the picture; y goes up from its lower left corner.
#pragma once
#include <cstdint>
#include <functional>
#include <glm/common.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>
#include <vector>
using glm::vec2, glm::ivec2, glm::vec3, glm::vec4;

struct Box {
  vec2 low{0}, high{0};
  vec2 Size() const { return high - low; }
  vec2 Middle() const { return (low + high) * 0.5f; }
  bool Has(vec2 p) const { return p.x >= low.x && p.y >= low.y && p.x < high.x && p.y < high.y; }
  Box Cut(const Box& b) const { return {glm::max(low, b.low), glm::max(glm::max(low, b.low), glm::min(high, b.high))}; }
  Box Grown(float by) const { return {low - by, high + by}; }
  bool operator==(const Box&) const = default;
};

struct Sprite {           // a rectangle of a texture
  uint32_t texture = 0;   // 0: nothing is drawn
  vec2 from{0}, to{0};    // its upper left and lower right corner, in texels
  vec2 Size() const { return to - from; }
};

// What becomes of a texel: colour x mul + opacity x add, and it covers what lies behind by opacity x cover.
struct Shade {
  vec3 mul{1}, add{0};   // mul goes up to 2
  float cover = 1;       // 0 only adds light
  Shade() = default;
  Shade(vec3 mul, vec3 add, float cover) : mul(mul), add(add), cover(cover) {}
  Shade(vec4 color) : mul(vec3(color) * color.a), cover(color.a) {}
};
struct Corner {
  vec2 at, texel;
  Shade shade;
};

// Textures that many small pictures share. Each owner has its own, so that it can clear it alone.
class Atlas {
 public:
  static constexpr int side = 2048;   // no picture may be larger
  Atlas() = default;
  Atlas(const Atlas&) = delete;
  ~Atlas() { Clear(); }
  Sprite Store(int width, int height, const uint32_t* pixels);   // RGBA, colour already multiplied by opacity, upper row first
  void Clear();                                                  // every sprite of it is void from then on
  size_t Pages() const { return pages.size(); }

 private:
  struct Page {
    uint32_t texture;
    int x, y, row;
  };
  std::vector<Page> pages;
};

class Painter {
 public:
  Painter();
  ~Painter();
  ivec2 size{0};      // of the picture, pixels
  float shrunk = 1;   // the picture is drawn that much smaller for a while: all that it shows is made for its full size

  void Begin(ivec2 size, float shrunk = 1);
  void SetClip(const Box& pixels);   // only what lies in it is drawn, until the next call
  bool covers = false;               // what is drawn now has no holes: the floor. That spares a look at what lies behind
  void SetNoClip() { SetClip({vec2(0), vec2(size)}); }
  void Quad(const Sprite&, const Box& pixels, const Shade& = {});
  void Quad(uint32_t texture, const Corner& a, const Corner& b, const Corner& c,
            const Corner& d);   // in a circle; a triangle repeats its last
  bool End();                   // false: nothing has changed since the last picture, which stays

  void Forget() { lastVertices.clear(); }   // the next picture is drawn in any case

  // Draws at once into a part of a texture. Its lower row comes first there: a sprite of it has `from` at the bottom.
  void Into(uint32_t texture, ivec2 from, ivec2 size, const std::function<void()>& draw);

 private:
  struct Vertex {
    vec2 at;
    uint16_t u, v;
    uint8_t mul[4], add[4];
  };
  struct Command {
    uint32_t texture;
    Box clip;
    bool covers;
    size_t first;
    bool operator==(const Command&) const = default;
  };
  void Submit(ivec2 size);

  std::vector<Vertex> vertices, lastVertices;
  std::vector<Command> commands, lastCommands;
  Box clip;
  uint32_t program = 0, array = 0, vertexBuffer = 0, indexBuffer = 0;
  int viewAt = 0;
  size_t indexedQuads = 0;
  void* lastFence = nullptr;
};

// How large a texture is: sprites count in texels.
uint32_t NewTexture(ivec2 size, bool smooth = true);
ivec2 TextureSize(uint32_t texture);
void SetSmooth(uint32_t texture, bool smooth);
void DeleteTexture(uint32_t texture);
