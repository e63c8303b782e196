/*
 * Dresses one pooled number for its kind of hit and then moves it step by step until it vanishes.
 * Show sets every value the animation changes, because the object still has those of its last use;
 * StyleOne then runs on the physics step.
 */
#include "core/damage_number_set.h"
#include "platform/drawing/random_look.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"

COMPONENT(DamageNumberSet, FIELDS(), OPERATIONS());

struct NumberLook {
  Color color;
  float size;
  const char* layer;
  // A look that names no edge gets the usual one of Text.
  Color edge{TextLook().edgeColor};
};
// Indexed by ExpressStyle, so the rows must keep the order normal, critical, critical2,
// beAttacked.
static const NumberLook kLooks[] = {{{1, 1, 1, 1}, 1, "Numbers/Plain"},
                                    {{0.9434f, 0.2947f, 0.2403f, 1}, 1.1f, "Numbers/Critical"},
                                    {{1, 0.8675f, 0.3553f, 1}, 1, "Numbers/Plain"},
                                    {{0.7736f, 0.1010f, 0.0560f, 1}, 0.96f, "Numbers/Hero", {1, 0.94f, 0.84f, 1}}};   // dark red

// Plain hits are many: they are smaller, behind the others, soon gone, and faint before the hero.
void DamageNumberSet::Show(vec2 place, const std::string& digits, DamageExpression::ExpressStyle style) {
  object().SetParent(*FindInScene(kLooks[style].layer), false);
  const bool plain = style == DamageExpression::normal;
  const vec2 fromHero = glm::abs(place - FindInScene("Player")->Position());
  auto text = Get<Text>();
  text->text = digits;
  text->color = kLooks[style].color;
  text->edgeColor = kLooks[style].edge;
  text->position = place * WorldCanvas::unit;
  text->scale = kLooks[style].size;
  // Both distances must be small: a plain hit 0.5 beside and 1 above the hero is faint, one 0.5
  // beside and 2 above is not.
  text->alpha = plain && fromHero.x < 0.8f && fromHero.y < 1.3f ? 0.3f : 1;
  object().SetActive(true);
  StyleOne(plain ? 1.8f : 1);
}

Routine DamageNumberSet::StyleOne(float fading) {
  constexpr float growing = 0.08f, bright = 0.19f, whole = 0.72f;
  auto text = Get<Text>();
  float up = 7, across = 0.4f, side = LookRandom({0, 1}) < 0.5f ? -1 : 1;   // units a second
  for (float time = 0; time < whole; time += kStepSeconds) {
    co_await PhysicsStep();
    vec2 way{0, up};
    // This and the changes of scale and alpha below are per step, not per second, so another step
    // length would change the look.
    up -= 0.32f;
    // For the first 0.08 s the number grows and goes straight up; only then does it drift to its
    // side, shrink and fade.
    if (time < growing) text->scale *= 1.08f;
    else {
      across += 0.01f, way.x = side * across;
      text->scale = time < bright ? text->scale * 0.93f : text->scale - 0.011f;
      text->alpha -= fading * (time < bright ? 0.022f : 0.028f);
    }
    text->position += way * kStepSeconds * WorldCanvas::unit;
  }
  // This also gives the set back: SettingNumbers looks for inactive ones.
  object().SetActive(false);
}
