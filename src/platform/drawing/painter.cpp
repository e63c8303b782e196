/*
 * Gathers quads as plain vertices and draws them in few calls. Between Begin and End a Quad adds
 * four vertices, and a command where texture, clip or blending changes. End compares both lists
 * with the last picture's and calls Submit if they differ. Into sends lists of its own through the
 * same Submit, into a texture. Atlas packs pictures into textures, and a table of sizes, indexed
 * by texture name, lets Quad turn texels into shares of a texture.
 */
#include "platform/drawing/painter.h"
#include <cstring>
#include <epoxy/gl.h>
#include "platform/objects/log.h"

// Premultiplied colours and one blend mode: what covers nothing only adds light.
static const char* kVertexShader = R"(#version 300 es
  layout(location = 0) in vec2 at; layout(location = 1) in vec2 uv; layout(location = 2) in vec4 mul; layout(location = 3) in vec4 add;
  uniform vec4 view; out vec2 t; out vec4 m; out vec3 a;
  void main() { gl_Position = vec4(at * view.xy + view.zw, 0, 1); t = uv; m = mul * vec4(2, 2, 2, 1); a = add.rgb; })";
static const char* kPixelShader = R"(#version 300 es
  precision mediump float; uniform sampler2D picture; in vec2 t; in vec4 m; in vec3 a; out vec4 o;
  void main() { vec4 c = texture(picture, t); o = vec4(c.rgb * m.rgb + c.a * a, c.a * m.a); })";

static std::vector<ivec2>& Sizes() {
  static std::vector<ivec2> sizes;
  return sizes;
}
// A plain index: the texture must come from NewTexture. After DeleteTexture the old size stays
// until NewTexture gets the same name again.
ivec2 TextureSize(uint32_t texture) { return Sizes()[texture]; }

uint32_t NewTexture(ivec2 size, bool smooth) {
  GLuint texture;
  glGenTextures(1, &texture);
  glBindTexture(GL_TEXTURE_2D, texture);
  glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, size.x, size.y);
  SetSmooth(texture, smooth);
  for (GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, side, GL_CLAMP_TO_EDGE);
  if (Sizes().size() <= texture) Sizes().resize(texture + 1);
  Sizes()[texture] = size;
  return texture;
}
void SetSmooth(uint32_t texture, bool smooth) {
  glBindTexture(GL_TEXTURE_2D, texture);
  for (GLenum side : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) glTexParameteri(GL_TEXTURE_2D, side, smooth ? GL_LINEAR : GL_NEAREST);
}
void DeleteTexture(uint32_t texture) { glDeleteTextures(1, &texture); }

// ---- atlas: rows of pictures, one empty texel between them
static constexpr int kPageHeight = 256;   // without a graphics card the driver clears each page, 10 ms for 2048 lines

// Fills rows from left to right and looks at the last page alone. Too large a picture gives an
// empty sprite, which draws nothing.
Sprite Atlas::Store(int width, int height, const uint32_t* pixels) {
  if (width > side || height > side) {
    LogError("a picture is larger than a texture may be");
    return Sprite{};
  }
  Page* page = pages.empty() ? nullptr : &pages.back();
  // The row is full: with x at 2000 a width of 60 would end at 2060, over 2048, so a new row
  // begins below the highest picture of this one.
  if (page && page->x + width > side) page->x = 0, page->y += page->row, page->row = 0;
  if (!page || page->y + height > TextureSize(page->texture).y)
    page = &pages.emplace_back(Page{NewTexture({side, std::max(height, kPageHeight)}), 0, 0, 0});
  glBindTexture(GL_TEXTURE_2D, page->texture);
  glTexSubImage2D(GL_TEXTURE_2D, 0, page->x, page->y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
  Sprite sprite{page->texture, vec2(page->x, page->y), vec2(page->x + width, page->y + height)};
  // The gap keeps smooth filtering from taking in the neighbour's edge. x may pass the side by
  // one; the next picture then starts a new row.
  page->x += width + 1;
  page->row = std::max(page->row, height + 1);
  return sprite;
}
void Atlas::Clear() {
  for (auto& page : pages) DeleteTexture(page.texture);
  pages.clear();
}

// ---- painter
Painter::Painter() {
  program = glCreateProgram();
  for (auto [kind, text] : {std::pair{GL_VERTEX_SHADER, kVertexShader}, {GL_FRAGMENT_SHADER, kPixelShader}}) {
    GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
    glDeleteShader(shader);
  }
  glLinkProgram(program);
  GLint linked;
  glGetProgramiv(program, GL_LINK_STATUS, &linked);
  if (!linked) throw std::runtime_error("The graphics driver does not accept the game's shader.");
  viewAt = glGetUniformLocation(program, "view");

  glGenVertexArrays(1, &array);
  glGenBuffers(1, &vertexBuffer);
  glGenBuffers(1, &indexBuffer);
  glBindVertexArray(array);
  glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
  auto attribute = [](GLuint number, GLint count, GLenum type, size_t offset) {
    glEnableVertexAttribArray(number);
    glVertexAttribPointer(number, count, type, type != GL_FLOAT, sizeof(Vertex), reinterpret_cast<void*>(offset));
  };
  attribute(0, 2, GL_FLOAT, offsetof(Vertex, at));
  attribute(1, 2, GL_UNSIGNED_SHORT, offsetof(Vertex, u));
  attribute(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, mul));
  attribute(3, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, add));
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  glEnable(GL_BLEND);
  // From here on the scissor cuts glClear as well: End opens it to the whole picture first, Into
  // clears just its own area.
  glEnable(GL_SCISSOR_TEST);
}
Painter::~Painter() {
  glDeleteProgram(program);
  glDeleteVertexArrays(1, &array);
  glDeleteBuffers(1, &vertexBuffer);
  glDeleteBuffers(1, &indexBuffer);
  if (lastFence) glDeleteSync(static_cast<GLsync>(lastFence));
}

void Painter::Begin(ivec2 newSize, float newShrunk) {
  // With the last picture emptied, End draws again at the new size.
  if (newSize != size) lastVertices.clear();
  size = newSize;
  shrunk = newShrunk;
  vertices.clear();
  commands.clear();
  SetNoClip();
}
void Painter::SetClip(const Box& pixels) { clip = {glm::round(pixels.low), glm::round(pixels.high)}; }

// A box counts y upwards and a sprite downwards, so the box's lower left corner gets the texel
// from.x, to.y.
void Painter::Quad(const Sprite& s, const Box& b, const Shade& shade) {
  if (s.texture)
    Quad(s.texture, {b.low, {s.from.x, s.to.y}, shade}, {{b.high.x, b.low.y}, s.to, shade}, {b.high, {s.to.x, s.from.y}, shade},
         {{b.low.x, b.high.y}, s.from, shade});
}
static uint8_t Byte(float share) { return static_cast<uint8_t>(std::clamp(share, 0.f, 1.f) * 255 + 0.5f); }
void Painter::Quad(uint32_t texture, const Corner& a, const Corner& b, const Corner& c, const Corner& d) {
  // One command covers a run of quads with the same state; first is the number of quads before it.
  // Quads aren't sorted by texture, since later ones must lie over earlier ones.
  if (commands.empty() || commands.back().texture != texture || commands.back().clip != clip || commands.back().covers != covers)
    commands.push_back({texture, clip, covers, vertices.size() / 4});
  // Texels become 16 bit shares: 1024 of 2048 gives 32768. They must lie between 0 and the
  // texture's size, or the number doesn't fit.
  vec2 texels = 65535.f / vec2(TextureSize(texture));
  for (const Corner* k : {&a, &b, &c, &d}) {
    vec2 uv = k->texel * texels + 0.5f;
    const Shade& s = k->shade;
    // mul goes up to 2, so half of it is stored and the vertex shader doubles it: 1 becomes 128
    // and arrives as about 1.004. More than 2 is cut off.
    vertices.push_back({k->at,
                        static_cast<uint16_t>(uv.x),
                        static_cast<uint16_t>(uv.y),
                        {Byte(s.mul.r / 2), Byte(s.mul.g / 2), Byte(s.mul.b / 2), Byte(s.cover)},
                        {Byte(s.add.r), Byte(s.add.g), Byte(s.add.b), 0}});
  }
}

void Painter::Submit(ivec2 target) {
  size_t quads = vertices.size() / 4;
  glBindVertexArray(array);
  // The index pattern is the same for each quad, so the buffer is kept and just grows: 5000 quads
  // make room for 10000, 100 for 8192.
  if (quads > indexedQuads) {
    indexedQuads = std::max<size_t>(quads * 2, 8192);
    std::vector<uint32_t> indices;
    for (uint32_t i = 0; i < indexedQuads; ++i)
      for (uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(i * 4 + corner);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices.size() * 4, indices.data(), GL_STATIC_DRAW);
  }
  glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
  glBufferData(GL_ARRAY_BUFFER, vertices.size() * sizeof(Vertex), vertices.data(), GL_STREAM_DRAW);
  glUseProgram(program);
  // From pixels to the range -1 to 1: on a width of 1920, 0 gives -1, 960 gives 0 and 1920 gives
  // 1.
  vec2 scale = 2.f / vec2(target);
  glUniform4f(viewAt, scale.x, scale.y, -1, -1);
  for (size_t i = 0; i < commands.size(); ++i) {
    const Command& c = commands[i];
    size_t end = i + 1 < commands.size() ? commands[i + 1].first : quads;
    glScissor(static_cast<int>(c.clip.low.x), static_cast<int>(c.clip.low.y), static_cast<int>(c.clip.Size().x),
              static_cast<int>(c.clip.Size().y));
    glBindTexture(GL_TEXTURE_2D, c.texture);
    if (c.covers) glDisable(GL_BLEND);
    else glEnable(GL_BLEND);
    // Six indices of 4 bytes make 24 bytes a quad: a command whose first is 10 starts at byte 240.
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>((end - c.first) * 6), GL_UNSIGNED_INT, reinterpret_cast<void*>(c.first * 24));
  }
}

// An empty picture is drawn in any case: Begin and Forget empty the last list to force a drawing,
// and two empty lists would look the same. Comparing bytes works because a Vertex has no padding:
// 8 + 4 + 8.
bool Painter::End() {
  if (vertices.size() == lastVertices.size() && !vertices.empty() && commands == lastCommands &&
      !std::memcmp(vertices.data(), lastVertices.data(), vertices.size() * sizeof(Vertex)))
    return false;
  // Into may have left the viewport of a texture.
  glViewport(0, 0, size.x, size.y);
  glScissor(0, 0, size.x, size.y);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
  Submit(size);
  std::swap(vertices, lastVertices);
  std::swap(commands, lastCommands);
  // At most one picture waits for the driver: some queue dozens, which costs memory and lags.
  GLsync now = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
  // Waits for the picture before this one, a second at most.
  if (auto last = static_cast<GLsync>(lastFence)) {
    glClientWaitSync(last, GL_SYNC_FLUSH_COMMANDS_BIT, 1'000'000'000);
    glDeleteSync(last);
  }
  lastFence = now;
  return true;
}

// draw gathers in empty lists, with places in pixels of the texture; what the outer picture has
// gathered so far comes back afterwards. covers isn't touched here, so it applies as it was last
// set.
void Painter::Into(uint32_t texture, ivec2 from, ivec2 area, const std::function<void()>& draw) {
  std::vector<Vertex> outerVertices;
  std::vector<Command> outerCommands;
  Box outerClip = clip;
  vertices.swap(outerVertices);
  commands.swap(outerCommands);
  clip = {vec2(from), vec2(from + area)};
  draw();
  GLint outer;
  glGetIntegerv(GL_FRAMEBUFFER_BINDING, &outer);
  GLuint target;
  glGenFramebuffers(1, &target);
  glBindFramebuffer(GL_FRAMEBUFFER, target);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
  ivec2 whole = TextureSize(texture);
  glViewport(0, 0, whole.x, whole.y);
  glScissor(from.x, from.y, area.x, area.y);
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
  Submit(whole);
  glBindFramebuffer(GL_FRAMEBUFFER, outer);
  glDeleteFramebuffers(1, &target);
  vertices.swap(outerVertices);
  commands.swap(outerCommands);
  clip = outerClip;
}
