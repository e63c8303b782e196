/*
 * Turns the scene into quads for a Painter, in two beats. StepDone follows a game step: it takes
 * the new places of sprites and lights, waits for drawings in view, moves the figures and, outside
 * a pause, the effects. Draw makes a picture, with between telling how far it lies between two
 * steps: it sets the view, gathers the lights, then lays floor, glints, items, rims and trails
 * over each other. Sprites and glints end in Put, which skips what is out of view and lights each
 * corner. Draw must fill corner, rest, seen and lights before the drawing methods read them.
 */
#include "platform/drawing/world_painter.h"
#include <SDL_timer.h>
#include <algorithm>
#include <set>
#include "platform/drawing/animator.h"
#include "platform/drawing/camera.h"
#include "platform/drawing/danger.h"
#include "platform/drawing/effect_layers.h"
#include "platform/drawing/effects.h"
#include "platform/drawing/figure_motion.h"
#include "platform/drawing/light_2d.h"
#include "platform/drawing/picture_time.h"
#include "platform/drawing/random_look.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/drawing/tile_map.h"
#include "platform/objects/content.h"
#include "platform/objects/scene.h"
#include "platform/objects/scene_state.h"

static constexpr float kFigure = 1.2f;   // figures are drawn larger than the room

// ---- looks: what a material does to a sprite. looks { HitMat = { flash = 0.25 }, FrozenMat = { tint = { 0.62, 0.92, 1.25, 1 } } }
struct MaterialLook {
  vec4 tint{1};
  // flash moves a share of the light from multiplying to adding: at 1 the shape becomes one flat
  // colour. self is a lower bound for the sprite's own.
  float flash = 0, self = 0;
  float large = 1;    // how much of it shows on who is as wide as a boss
  std::string feet;   // a drawing before his feet
};
READS(MaterialLook, tint, flash, self, large, feet);
static std::map<std::string, MaterialLook> materials;
static ContentFunction looksFunction("looks", [](const std::vector<Value>& arguments) {
  for (auto& [name, look] : arguments.at(0).fields) materials[name] = FromValue<MaterialLook>::Get(look);
});

// What glimmers on the walls: a color for each style of the tile map. wall_glints { { 0, 0, 0 }, { 0.6, 0.9, 1 } }
static std::vector<vec3> glints;
static ContentFunction glintsFunction("wall_glints", [](const std::vector<Value>& arguments) {
  glints = FromValue<std::vector<vec3>>::Get(arguments.at(0));
});

// ---- components
void SpriteRenderer::Enable() {
  // The next StepDone then takes the new place for both ends, so a sprite shown again doesn't
  // glide over from where it was last.
  place.Begin();
  Show(this);
  bearer = GetInParents<Body>();
}
Figure::Figure() { self = 0.4f; }
void Figure::Enable() {   // shown again it begins anew
  motion.reset();
  // While drawn is empty nothing of the figure is drawn; MoveFigures fills it once the picture is
  // found.
  drawn.clear();
  SpriteRenderer::Enable();
}
Figure::~Figure() = default;
COMPONENT(SpriteRenderer, FIELDS(picture, color, material, order, self, scale, through, crowns, spin, flat), OPERATIONS());
COMPONENT(Figure, FIELDS(held), OPERATIONS());
COMPONENT(Light2D, FIELDS(radius, intensity, halo, flicker, color), OPERATIONS());
COMPONENT(AmbientLight, FIELDS(intensity, color), OPERATIONS());

// ---- places
// The room moves by whole pixels. What walks moves freely over it, or the hero would tremble in the middle of the picture.
Affine WorldPainter::PlaceOf(const SpriteRenderer& s, float between) const {
  Affine place = s.place.At(between);
  // Put subtracts the rounded corner. Taking off rest as well amounts to subtracting the exact
  // one, so a walker doesn't jump with the rounding, while what stands still keeps to the room's
  // pixels.
  if (s.place.Walked() > 0) place.at -= rest;
  return place;
}

Affine WorldPainter::OverBearer(const SpriteRenderer& s, float between) const {
  Affine place = PlaceOf(s, between);
  auto figure = s.bearer ? s.bearer->GetInChildren<Figure>() : Ref<Figure>();
  if (!figure || figure->tall <= 0) return place;
  const vec2 feet = PlaceOf(*figure, between).at;
  // tall 2.6 gives wide 2; up to 1.3 it stays at 1.
  const float wide = std::max(1.f, figure->tall / 1.3f), aside = s.place.At(1).at.x - figure->place.At(1).at.x;   // as it hangs
  place.at = {feet.x + aside * wide, feet.y + figure->tall + 0.15f};
  place.a *= wide;
  place.d *= std::sqrt(wide);
  return place;
}

WorldPainter::WorldPainter() { lookSource.seed(7); }   // the same game gives the same pictures

void WorldPainter::PrepareGallery(ivec2 pixels, float shrunk) {
  auto camera = theOrNone<Camera>();
  if (!camera || pixels.y <= 0) return;
  ppu = static_cast<float>(pixels.y) / (camera->size * 2);
  // At ppu 64 the scale is 1. Dividing by shrunk keeps it the same while the picture is made
  // smaller: 32 / 0.5 is 64 again. A new scale sets floor to 0, so that StepDone prepares this
  // floor's pictures anew.
  if (gallery.SetScale(std::round(ppu / shrunk) * 2 / 128)) floor = 0;   // twice the pixels of a tile: sharp when turned and grown
  gallery.TakeFinished();
}

void WorldPainter::StepDone(ivec2 pixels, float shrunk, bool hidden) {
  PrepareGallery(pixels, shrunk);
  // exchange stores the new number and returns the old one, so this runs once for a changed or
  // another map, not at each step.
  if (auto map = theOrNone<TileMap>(); map && std::exchange(floor, map->changes) != map->changes) {
    gallery.Trim();
    gallery.Prepare(PicturesOfThisFloor());
  }
  // Places are taken before the waiting and the figures below, since both read them.
  for (SpriteRenderer* s : SpriteRenderer::Shown<SpriteRenderer>::All()) s->place.StepDone(s->object().World());
  for (Light2D* l : Light2D::Shown<Light2D>::All()) l->place.StepDone(l->object().World());
  if (waits || !hidden) WaitForWhoIsSeen(pixels);
  MoveFigures(TimeScale() <= 0);
  if (TimeScale() > 0) MoveOn();
}
// Effects, and before them whoever lives on this floor: some sleep until the hero is near, and then no picture should come late.
std::vector<std::string> WorldPainter::PicturesOfThisFloor() {
  std::vector<std::string> pictures = PicturesOfEffects();
  std::set<std::string> figures;
  for (auto& figure : Scene::Current().root.AllInChildren<Figure>()) figures.insert(figure->picture);
  pictures.insert(pictures.end(), figures.begin(), figures.end());
  return pictures;
}
// Nobody who stands in view may be missing from a picture: a new drawing takes some milliseconds, once.
void WorldPainter::WaitForWhoIsSeen(ivec2 pixels) {
  auto camera = theOrNone<Camera>();
  if (!camera) return;
  const vec2 half = vec2(pixels) / ppu / 2.f + 2.f;   // who is larger than that was seen coming
  const Box view{camera->Center() - half, camera->Center() + half};
  auto ready = [this](const std::string& picture) { return picture.empty() || gallery.Find(picture); };
  auto lacks = [&](const SpriteRenderer* s) {
    // While waits is set, who is out of view is waited for too.
    if (!waits && !view.Has(s->place.At(1).at)) return false;
    auto figure = dynamic_cast<const Figure*>(s);
    // A figure that changes its picture can still show the one before, so the new one isn't waited
    // for.
    return !ready(figure && !figure->drawn.empty() ? figure->drawn : s->picture) || (figure && !ready(figure->held));
  };
  // It ends as well once the gallery isn't busy, so a picture that can't be found doesn't hold up
  // the game for good.
  while (std::ranges::count_if(SpriteRenderer::Shown<SpriteRenderer>::All(), lacks) > 0 && gallery.Busy()) {   // the count orders all
    SDL_Delay(1);
    PictureTime::Begin(true);
    gallery.TakeFinished();
  }
}
void WorldPainter::MoveFigures(bool paused) {
  for (SpriteRenderer* s : SpriteRenderer::Shown<SpriteRenderer>::All()) {
    auto figure = dynamic_cast<Figure*>(s);
    if (!figure || figure->picture.empty()) continue;
    // The old drawing stays until the new one is found, so a change of picture leaves no gap.
    if (gallery.Find(figure->picture)) figure->drawn = figure->picture;
    const Drawing* drawing = figure->drawn.empty() ? nullptr : gallery.Find(figure->drawn);
    if (!drawing) continue;
    if (!figure->motion) figure->motion = std::make_unique<FigureMotion>();
    // Drawings count y downwards, 128 to a unit: a top 128 above the anchor gives 1.2 units,
    // before the object's own factor.
    figure->tall = (drawing->Anchor().y - drawing->top) * kFigure / 128 * std::abs(s->object().World().d);
    auto animator = figure->GetInParents<Animator>();
    // In a pause a figure still moves if its Animator runs in real time.
    if (!paused || (animator && animator->realTime)) figure->motion->Step(*drawing, animator.get(), s->place.Walked(), figure->aim);
  }
}
void WorldPainter::MoveOn() {   // what moves by itself stands still in a pause
  time += kStepSeconds;
  for (Particles* p : Particles::Shown<Particles>::All()) p->Step();
  for (size_t i = Danger::All().size(); i-- > 0;) Danger::All()[i]->Step();   // from the end: some leave
  for (Trail* t : Trail::Shown<Trail>::All()) t->Step();
  // A light switched on or off takes 25 steps from one end to the other.
  for (Light2D* l : Light2D::Shown<Light2D>::All()) l->lit = glm::clamp(l->lit + (l->on ? 0.04f : -0.04f), 0.f, 1.f);
}

// ---- a picture
void WorldPainter::Draw(Painter& painter, float between) {
  auto camera = theOrNone<Camera>();
  if (!camera) return;
  // In a pause the picture stays at the end of the last step, or everything would sway between the
  // last two.
  if (TimeScale() <= 0) between = 1;
  to = &painter;
  const vec2 pixels(painter.size);
  camera->SetAspect(pixels.x / pixels.y);
  PrepareGallery(painter.size, painter.shrunk);
  const vec2 exact = camera->Center(between) + camera->ShakeNow(between) - pixels / ppu / 2.f;
  corner = glm::round(exact * ppu) / ppu;   // whole pixels: the room is copied, not filtered
  rest = exact - corner;
  seen = {corner, corner + pixels / ppu};
  camera->drawn = {corner, ppu};

  auto ambient = theOrNone<AmbientLight>();
  const vec3 light = ambient ? ambient->color * ambient->intensity * ambient->exposure : vec3(1);
  // The lights must be set up before AddLights fills them; the floor and Put read them afterwards.
  lights.Begin(seen, light, ambient ? ambient->lamps : 1);
  AddLights(between);
  auto map = theOrNone<TileMap>();
  if (map && map->object().Active()) {
    ground.Draw(painter, gallery, *map, lights, seen, corner, ppu);
    DrawGlints(*map, between);
  }

  // Nothing here tests depth: what is drawn later lies on top, so this order of calls is the order
  // of the layers.
  DrawItems(between);
  DrawRims(0.4f);
  DrawLinesAndTrails(between);
}

std::vector<WorldPainter::Item> WorldPainter::Items(float between) const {
  auto depth = [between](const auto& shown) {   // what hangs on somebody is drawn right before him, however high it hangs
    const float y = shown.place.At(between).at.y;
    const float above = shown.bearer ? shown.object().Position().y - shown.bearer->object().Position().y : 0;
    // With the bearer at 5 and a bar at 5.8, above is 0.8 and the depth 4.99, just after the
    // bearer. Up to 0.1 counts as beside him and keeps its own y.
    return above > 0.1f ? y - above - 0.01f : y;
  };
  std::vector<Item> items;
  for (const SpriteRenderer* s : SpriteRenderer::Shown<SpriteRenderer>::All()) {
    // The margin of 6 units is for large pictures that reach into view from a place outside it.
    if (s->picture.empty() || s->color.a <= 0 || !seen.Grown(6).Has(s->place.At(1).at)) continue;
    float z = 0;
    int level = 0;
    // A z summed up over the parents replaces the depth by y unless it is 0. level counts the
    // parents, so at equal depth a child lies over its parent.
    for (const Object* o = &s->object(); o; o = o->Parent().get(), ++level) z += o->Local().z;
    items.push_back({s->order, z != 0 ? z * 10000 : depth(*s), level, s, nullptr});
  }
  // Particles count as at least 0.6 units lower than their place, so they lie over who stands on
  // the same spot.
  for (const Particles* p : Particles::Shown<Particles>::All())
    if (!p->particles.empty()) items.push_back({p->order, std::min(depth(*p), p->place.At(between).at.y - 0.6f), 0, nullptr, p});
  // Greater depth goes first, as who stands higher in the picture is farther away. Equal items
  // keep the order they were gathered in.
  std::ranges::stable_sort(items, [](const Item& a, const Item& b) {
    if (a.order != b.order) return a.order < b.order;
    return a.depth != b.depth ? a.depth > b.depth : a.level < b.level;
  });
  return items;
}

void WorldPainter::DrawItems(float between) {
  const std::vector<Item> items = Items(between);
  // The list is sorted by order, so what comes before standing lies on the floor. There each
  // shadow goes right before its sprite, not in a pass of its own.
  const auto standing = std::ranges::find_if(items, [](const Item& i) { return i.order >= 0; });
  for (auto i = items.begin(); i != standing; ++i) {
    DrawSprite(*i->sprite, between, {.shadow = true});
    DrawSprite(*i->sprite, between, {});
  }
  // Particles are drawn twice: with true here, under dangers and shadows, and with false below, in
  // their place by depth.
  for (auto i = standing; i != items.end(); ++i)
    if (i->particles) DrawParticles(*i->particles, true, between);
  DrawDangers(between);                            // no rug and no blast hides them
  for (auto i = standing; i != items.end(); ++i)   // shadows lie under everybody
    if (i->sprite) DrawSprite(*i->sprite, between, {.shadow = true});
  for (auto i = standing; i != items.end(); ++i) {
    if (i->particles) {
      DrawParticles(*i->particles, false, between);
      continue;
    }
    // The rim goes first; the sprite then covers its inner part.
    if (!i->sprite->rim.empty()) DrawSprite(*i->sprite, between, {.form = Form::Rim, .look = &i->sprite->rim});
    DrawSprite(*i->sprite, between, {});
  }
  for (auto i = standing; i != items.end(); ++i) {
    if (!i->sprite || !i->sprite->through) continue;
    // Just what comes later in the list can lie over him, so the search starts at i + 1.
    auto hides = [&](const Item& other) { return other.sprite && Hides(*other.sprite, *i->sprite, between); };
    ShowThrough(*i->sprite, std::any_of(i + 1, items.end(), hides), between);
  }
}
// Before whoever hides him, in a pale rim like a sticker. It comes and goes softly, so he doesn't flicker.
void WorldPainter::ShowThrough(const SpriteRenderer& s, bool hidden, float between) {
  // Ten calls lead from 0 to 1. The outline takes the square of it and so starts gently: 0.5 gives
  // 0.25.
  through = glm::clamp(through + (hidden ? 0.1f : -0.1f), 0.f, 1.f);
  if (through <= 0) return;
  static const std::string outline = "Outline";
  DrawSprite(s, between, {.power = through * through, .form = Form::Outline, .look = &outline});
  DrawSprite(s, between, {});
}

void WorldPainter::DrawGlints(const TileMap& map, float between) {
  // A style beyond the list counts as black, and black means no glints.
  const vec3 color = map.style < static_cast<int>(glints.size()) ? glints[map.style] : vec3(0);
  const Drawing* spark = color == vec3(0) ? nullptr : gallery.Find("world/fx-spark");
  if (!spark) return;
  const float t = time + between * kStepSeconds;
  for (int y = static_cast<int>(std::floor(seen.low.y)); static_cast<float>(y) < seen.high.y; ++y)
    for (int x = static_cast<int>(std::floor(seen.low.x)); static_cast<float>(x) < seen.high.x; ++x) {
      // Made from the cell alone, so a cell keeps its chance from picture to picture without being
      // stored.
      const float chance = glm::fract(std::sin(static_cast<float>(x) * 12.9898f + static_cast<float>(y) * 78.233f) * 43758.547f);
      if (chance > 0.22f || map.TileAt(x, y) == 1 || map.TileAt(x, y - 1) == 1 || map.TileAt(x, y - 2) == 1) continue;   // only on top
      // chance is at most 0.22 here, so own runs from 0 to 1. It gives a cell its pace, phase,
      // spot and size.
      const float own = chance / 0.22f, wave = std::sin(t * (0.5f + own) + own * 40);
      if (wave <= 0) continue;
      const vec2 at = vec2(x, y) + 0.2f + 0.6f * vec2(glm::fract(own * 7), glm::fract(own * 13) + 0.3f * wave);
      const float size = (0.8f + 0.9f * own) / 128;
      // The point 16, 16 of the spark lands on at, and the minus turns its y upright. It adds
      // light and covers nothing.
      DrawPart(spark->parts[0], Affine{size, 0, 0, -size, at} * Affine::Moved({-16, -16}), {vec4(color, 0.7f * wave * wave), 0, 1, true});
    }
}

void WorldPainter::AddLights(float between) {
  const float t = time + between * kStepSeconds;
  for (const Light2D* l : Light2D::Shown<Light2D>::All()) {
    const vec2 at = l->place.At(between).at;
    // A light reaches into the view from up to its radius away.
    if (l->lit <= 0 || l->intensity <= 0 || !seen.Grown(l->radius).Has(at)) continue;
    auto figure = l->Get<Figure>();   // who shines takes the light along when he fades
    const float power = l->lit * l->intensity * (figure && figure->motion ? figure->motion->Alpha(between) : 1);
    // 0.55 and 0.45 make 1, so a flicker of 0.1 keeps wave between 0.9 and 1.1. The place shifts
    // the waves, or lamps would flicker in step.
    const float wave = 1 + l->flicker * (0.55f * std::sin(t * 11 + at.x * 3) + 0.45f * std::sin(t * 17 + at.x * 7));
    lights.Add(at, l->radius, l->color, power * wave, l->halo * l->lit * wave);
  }
  for (const Particles* p : Particles::Shown<Particles>::All()) {
    const auto& layers = LayersOf(p->effect);
    for (const auto& one : p->particles) {
      const EffectLayer& layer = layers[one.layer];
      if (layer.light.a <= 0) continue;
      // The share of life left, not the member of the same name: an age of 0.3 out of 1.2 leaves
      // 0.75.
      const float rest = 1 - one.age / one.life;
      // Particles of a layer that follows keep places relative to their source; the others are
      // already in the world.
      lights.Add(layer.follows ? p->place.At(between) * one.at : one.at, layer.radius, vec3(layer.light), layer.light.a * rest,
                 layer.light.a * rest * 0.4f);
    }
  }
}

// ---- sprites
void WorldPainter::Put(const Sprite& sprite, vec2 low, vec2 high, const Affine& place, const Look& look) {
  if (!sprite.texture) return;
  // low goes with the sprite's upper left corner, because y runs down in a drawing; place turns it
  // over.
  const vec2 units[4] = {low, {high.x, low.y}, high, {low.x, high.y}},
             texels[4] = {sprite.from, {sprite.to.x, sprite.from.y}, sprite.to, {sprite.from.x, sprite.to.y}};
  Corner corners[4];
  vec2 least(1e9f), most(-1e9f);
  for (int i = 0; i < 4; ++i) {
    const vec2 at = place * units[i];
    corners[i].at = (at - corner) * ppu, corners[i].texel = texels[i];
    least = glm::min(least, at), most = glm::max(most, at);
  }
  // Tested after turning and stretching, by the box around the four corners.
  if (most.x < seen.low.x || most.y < seen.low.y || least.x > seen.high.x || least.y > seen.high.y) return;
  for (int i = 0; i < 4; ++i) {
    vec3 lit(1), halo(0);
    if (!look.adds) {
      const auto sum = lights.At(place * units[i]);
      // After Limited, 0 becomes self and 1 stays 1: with a self of 0.4 a light of 0.5 gives 0.7.
      lit = LightGrid::Limited(sum.light, look.self) * (1 - look.self) + look.self, halo = sum.halo;
    }
    lit *= vec3(look.tint) * look.tint.a;
    // lit already carries the opacity, as the painter's blending expects. The halo needs it too,
    // or who fades out would leave a glow in his shape. A cover of 0 makes the quad add light
    // only.
    corners[i].shade = {lit * (1 - look.flash), lit * look.flash + halo * look.tint.a, look.adds ? 0 : look.tint.a};
  }
  to->Quad(sprite.texture, corners[0], corners[1], corners[2], corners[3]);
}
void WorldPainter::DrawPart(const Part& part, const Affine& place, Look look) {
  static const int flame = Joint("flame"), glow = Joint("glow"), eyes = Joint("eyes");
  if (part.joint == flame || part.joint == glow || part.joint == eyes) look.self = 1;
  Put(part.sprite, part.min, part.max, place, look);
}

bool WorldPainter::Hides(const SpriteRenderer& other, const SpriteRenderer& who, float between) {
  if (!dynamic_cast<const Figure*>(&other)) return false;   // a lamp or a portal may stand before him
  const Drawing *front = gallery.Find(other.picture), *behind = gallery.Find(who.picture);
  if (!front || !behind || !front->stands) return false;
  constexpr float unit = kFigure / 128;
  const vec2 feet = who.place.At(between).at - other.place.At(between).at;
  // The point tested lies a quarter of his height above his feet. It must be above the other's
  // feet, below the other's top and less than 0.45 of the width aside: 0.54 units for a drawing
  // 128 wide.
  const vec2 legs = feet + vec2(0, behind->height / 4 * unit);   // in a crowd they vanish first
  return std::abs(legs.x) < front->width * 0.45f * unit && legs.y > 0 && legs.y < (front->Anchor().y - front->top) * unit;
}
void WorldPainter::DrawSprite(const SpriteRenderer& s, float between, Manner manner) {
  static const int shadowJoint = Joint("shadow"), flame = Joint("flame");
  const bool shadow = manner.shadow;
  auto figure = dynamic_cast<const Figure*>(&s);
  const std::string& picture = figure ? figure->drawn : s.picture;
  const Drawing* drawing = picture.empty() ? nullptr : gallery.Find(picture, manner.form);
  if (!drawing || (shadow && !drawing->stands)) return;
  Affine at = s.crowns ? OverBearer(s, between) : PlaceOf(s, between);
  const float k = (figure ? kFigure : 1) / 128;
  // Drawings count y downwards, so the height is negated.
  Affine place = at * Affine::Turned(0, s.scale * vec2(k, -k));
  // Read from the right: the flat circle is made round, turned and flattened again, so its outline
  // stays put while its pattern goes round. flat must not be 0.
  if (s.spin != 0)
    place = place * Affine{1, 0, 0, s.flat} * Affine::Turned(-s.spin * (time + between * kStepSeconds)) * Affine{1, 0, 0, 1 / s.flat};

  Look look{s.color, 0, s.self, false};
  auto material = materials.find(manner.look ? *manner.look : s.material);
  if (material != materials.end()) {
    const MaterialLook& m = material->second;
    // With large at 0.4, a drawing 3 units wide gets a share of 0.7, halfway between 1 and 0.4.
    const float share = glm::mix(1.f, m.large, glm::clamp(drawing->width * k / 2 - 1, 0.f, 1.f));   // from 2 units on, at 4 all of it
    look.tint *= glm::mix(vec4(1), m.tint, share);
    look.flash = m.flash * share;
    look.self = std::max(look.self, m.self);
  }
  look.tint.a *= manner.power * (figure && figure->motion ? figure->motion->Alpha(between) : 1);
  if (figure && figure->motion) {
    DrawFigure(*figure, *drawing, place, look, between, manner);
    // Left out in the shadow pass, or it would be drawn twice. It comes after the figure, so it
    // lies over the feet.
    const Drawing* feet =
        shadow || material == materials.end() || material->second.feet.empty() ? nullptr : gallery.Find(material->second.feet);
    const float width = drawing->width / 175;   // as wide as who stands in it
    if (feet)
      DrawPart(feet->parts[0], place * Affine{width, 0, 0, width, {0, 8}} * Affine::Moved(-vec2(feet->width / 2, feet->height - 16)),
               {vec4(1, 1, 1, look.tint.a * 0.92f), 0, 0.8f, false});
    return;
  }
  const Affine foot = place * Affine::Moved(-drawing->Anchor());
  const float t = time + between * kStepSeconds;
  for (const Part& part : drawing->parts) {
    if ((part.joint == shadowJoint) != shadow) continue;
    // A shadow takes the sprite's opacity but not its tint, and a self of 1 keeps the dark from
    // scaling its colours.
    if (shadow) Put(part.sprite, part.min, part.max, foot, {vec4(1, 1, 1, look.tint.a), 0, 1, false});
    else if (part.joint == flame) {   // fires flicker
      // The place shifts these waves, so fires side by side don't move alike. The flame stretches
      // and leans about its pivot.
      const vec2 size{1 + 0.05f * std::sin(t * 13), 1 + 0.09f * std::sin(t * 15 + at.at.x)};
      DrawPart(part, foot * Affine::Turned(3 * std::sin(t * 9 + at.at.x), size, part.pivot) * Affine::Moved(-part.pivot), look);
    } else DrawPart(part, foot, look);
  }
}

void WorldPainter::DrawFigure(const Figure& figure, const Drawing& drawing, const Affine& stand, const Look& look, float between,
                              Manner manner) {
  static const int shadowJoint = Joint("shadow"), hand = Joint("arm-front"), bowJoint = Joint("bow");
  const Pose pose = figure.motion->At(between);
  const float size = figure.motion->Size();
  auto turned = [&](const Part& p) {
    const Turn& t = pose[p.joint];
    // Read from the right: the pivot goes to the origin, the part is turned and stretched there,
    // then put back with its shift. size scales the shift alone.
    return Affine::Turned(t.degrees, {t.stretchX, t.stretchY}, p.pivot + vec2(t.x, t.y) * size) * Affine::Moved(-p.pivot);
  };
  auto moved = [&](const Turn& t, float degrees) { return Affine::Turned(degrees, {t.stretchX, t.stretchY}, vec2(t.x, t.y) * size); };
  // Joint 0 moves the whole figure about its anchor, the point that lies on stand.
  const Affine foot = Affine::Moved(-drawing.Anchor()), whole = stand * moved(pose[0], pose[0].degrees) * foot;
  const Drawing* held = figure.held.empty() ? nullptr : gallery.Find(figure.held, manner.form);
  for (const Part& part : drawing.parts) {
    if ((part.joint == shadowJoint) != manner.shadow) continue;
    if (manner.shadow) {
      // Built on stand, not on whole, and without a turn: a figure that leans or leaps leaves its
      // shadow on the floor.
      Put(part.sprite, part.min, part.max, stand * moved(pose[shadowJoint], 0) * foot, {vec4(1, 1, 1, look.tint.a), 0, 1, false});
      continue;
    }
    // A part that sits on another takes over that one's turn before its own. One step is followed:
    // what the other sits on isn't looked up.
    Affine place = whole;
    if (part.on >= 0)
      for (const Part& under : drawing.parts)
        if (under.joint == part.on) place = place * turned(under);
    if (held && part.joint == hand) {   // lies under the hand, takes its place but not its turn
      // The hand's point 36, 121 is followed to where the arm takes it, and the point 20, 56 of
      // the held drawing is put there. The angle comes from the bow joint alone.
      const Affine grip = whole * Affine::Turned(pose[bowJoint].degrees, vec2(1), turned(part) * vec2(36, 121)) * Affine::Moved({-20, -56});
      Look tinted = look;
      tinted.tint *= figure.heldColor;
      // The bow's turn is already in grip; its other parts add their own to it.
      for (const Part& b : held->parts) DrawPart(b, b.joint == bowJoint ? grip : grip * turned(b), tinted);
    }
    DrawPart(part, place * turned(part), look);
  }
}
