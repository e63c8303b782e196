/*
 * Builds a monster that only records blows: MakeTarget gives it a hit box as a child and puts it
 * under the scene's Monsters.
 */
#include "target.h"
#include "platform/objects/content.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(Target, FIELDS(), OPERATIONS());

void Target::TakenDamage(BigInt damage, vec2, bool, bool, Ref<Object> attacker) {
  // With an attacker it isn't the hero's side that strikes, and a mere push has no damage.
  if (!attacker && damage > 0) strikes.push_back({GameTime(), std::move(damage)});
}

Target& MakeTarget(vec2 place) {
  auto collider = TypeInfo::Find("Collider");
  ObjectModel hitBox{.name = "HitBox", .tag = "MonsterHitBox"};
  hitBox.components = {{collider, {{collider->FindField("kind"), Value(std::string("MonsterHurt"))}}}};
  ObjectModel model{.name = "Target", .components = {{TypeInfo::Find("Target"), {}}}, .children = {hitBox}};
  return *Content::Current().Make(model, *FindInScene("Monsters"), "Target", place).Get<Target>();
}
