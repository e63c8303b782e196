// Platform operations whose real version has not landed yet: whoever lands it removes its lines here.
#include "platform/animator.h"
#include "platform/camera.h"
#include "platform/collider.h"
#include "platform/effects.h"
#include "platform/light_2d.h"
#include "platform/registration.h"
#include "platform/sprite_renderer.h"
#include "platform/tile_map.h"
#include "platform/walls.h"
#include "platform/widget.h"

// physics
vec2 Body::Velocity() const { return {0, 0}; }
void Body::SetVelocity(vec2) {}
void Body::AddForce(vec2) {}
void Body::SetDamping(float d) { damping = d; }
void Body::SetMass(float m) { mass = m; }
void Collider::SetOn(bool o) { on = o; }
void Collider::Rearm() {}
void Collider::SetRadius(float r) { radius = r; }
void Collider::SetSize(vec2 s) { size = s; }
void Collider::SetOffset(vec2 o) { offset = o; }
Ref<Body> Collider::body() const { return GetInParents<Body>(); }
bool Collider::Tagged(std::string_view tag) const { return object().Tagged(tag); }
static Cells walls;
void SetWalls(Cells c) { walls = std::move(c); }
const Cells& Walls() { return walls; }
void RequestPath(Component&, vec2, vec2, std::function<void(const Path&)>) {}
COMPONENT(Body, FIELDS(mass, damping, bouncy, crowds), OPERATIONS());
COMPONENT(Collider, FIELDS(kind, radius, size, points, offset, on), OPERATIONS());

// drawing
void Animator::Play(std::string_view s) { state = s; }
void Animator::Replay(std::string_view s) { state = s; }
bool Animator::Plays(std::string_view s) const { return state == s; }
void Animator::SetTrigger(std::string_view) {}
void Animator::ResetTrigger(std::string_view) {}
void Animator::SetBool(std::string_view, bool) {}
void Particles::Play() { playing = true; }
void Particles::Stop() { playing = false; }
void TileMap::Clear() { cells.clear(), ++changes; }
void TileMap::SetBlock(int l, int b, int w, int h, const std::vector<uint8_t>& tiles) { left = l, bottom = b, width = w, height = h, cells = tiles, ++changes; }
void TileMap::SetTile(int x, int y, uint8_t tile) { if (TileAt(x, y) != tile) cells[(y - bottom) * width + x - left] = tile, ++changes; }
uint8_t TileMap::TileAt(int x, int y) const { return x < left || y < bottom || x >= left + width || y >= bottom + height ? 0 : cells[(y - bottom) * width + x - left]; }
void Camera::SetBounds(vec2 l, vec2 h) { low = l, high = h; }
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

// screens
void Action::operator()(vec2) const {}
vec2 Widget::Extent() const { return size; }
vec2 Scroll::Offset() const { return {0, 0}; }
void Scroll::SetOffset(vec2) {}
COMPONENT(Widget, FIELDS(alpha, usable), OPERATIONS());
COMPONENT(Image, FIELDS(picture, color, fill, amount), OPERATIONS());
COMPONENT(Text, FIELDS(key, text, color, font), OPERATIONS());
COMPONENT(Slider, FIELDS(value, least, most), OPERATIONS());
COMPONENT(Scroll, FIELDS(), OPERATIONS());
COMPONENT(Panel, FIELDS(), OPERATIONS());
