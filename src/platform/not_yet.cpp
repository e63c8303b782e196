// Platform operations whose real version has not landed yet: whoever lands it removes its lines here.
#include "platform/animator.h"
#include "platform/camera.h"
#include "platform/effects.h"
#include "platform/light_2d.h"
#include "platform/registration.h"
#include "platform/sprite_renderer.h"
#include "platform/tile_map.h"

// drawing
void Animator::Play(std::string_view s) { state = s; }
void Animator::Replay(std::string_view s) { state = s; }
// True for the state last given to Play or Replay, however long ago that was.
bool Animator::Plays(std::string_view s) const { return state == s; }
void Animator::SetTrigger(std::string_view) {}
void Animator::ResetTrigger(std::string_view) {}
void Animator::SetBool(std::string_view, bool) {}
void Particles::Play() { playing = true; }
// Only the flag changes here; it is also a registered field.
void Particles::Stop() { playing = false; }
void TileMap::Clear() { cells.clear(), ++changes; }
void TileMap::SetBlock(int l, int b, int w, int h, const std::vector<uint8_t>& tiles) { left = l, bottom = b, width = w, height = h, cells = tiles, ++changes; }
// The count of changes rises only if the tile differs, so whoever compares it with the number seen
// last does not redo work for nothing.
void TileMap::SetTile(int x, int y, uint8_t tile) { if (TileAt(x, y) != tile) cells[(y - bottom) * width + x - left] = tile, ++changes; }
// Cells lie row by row from the lower left. With left = -2, bottom = 1 and width = 4, the tile at
// (0, 2) is cell (2 - 1) * 4 + 0 + 2 = 6. Outside the block the answer is 0.
uint8_t TileMap::TileAt(int x, int y) const { return x < left || y < bottom || x >= left + width || y >= bottom + height ? 0 : cells[(y - bottom) * width + x - left]; }
void Camera::SetBounds(vec2 l, vec2 h) { low = l, high = h; }
// Takes the target's position at once; without a target the center stays where it is.
void Camera::JumpToTarget() { if (target) center = target->Position(); }
void Camera::Shake(int) {}
COMPONENT(Animator, FIELDS(set, speed, realTime), OPERATIONS());
COMPONENT(SpriteRenderer, FIELDS(picture, color, material, order, self, scale), OPERATIONS());
COMPONENT(Figure, FIELDS(held), OPERATIONS());
COMPONENT(Light2D, FIELDS(radius, intensity, halo, color), OPERATIONS());
COMPONENT(AmbientLight, FIELDS(intensity, color), OPERATIONS());
COMPONENT(Particles, FIELDS(effect, playing), OPERATIONS());
COMPONENT(Line, FIELDS(points, width, color), OPERATIONS());
COMPONENT(Trail, FIELDS(seconds, width, color), OPERATIONS());
COMPONENT(TileMap, FIELDS(style), OPERATIONS());
COMPONENT(Camera, FIELDS(size, target), OPERATIONS());
