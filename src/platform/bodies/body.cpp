/*
 * Ties a component to a Box2D body that is created in Wake, freed in Destroyed and simulated only
 * between Enable and Disable. Enable enters it in the world's moving list, which the physics step
 * goes through to move the solids and copy their positions back to the objects. Solid colliders on
 * the same object supply the shapes. Before Wake, velocity and force calls do nothing, while mass
 * and damping are kept in their fields and applied later.
 */
#include "platform/bodies/physics_world.h"
#include "platform/objects/registration.h"

COMPONENT(Body, FIELDS(mass, damping, bouncy, crowds), OPERATIONS());

vec2 Body::Velocity() const { return solid ? FromBox(solid->GetLinearVelocity()) : vec2(0); }
void Body::SetVelocity(vec2 v) {
  if (solid) solid->SetLinearVelocity(ToBox(v));
}
void Body::AddForce(vec2 force) {
  if (solid) solid->ApplyForceToCenter(ToBox(force), true);
}
void Body::SetDamping(float d) {
  damping = d;
  if (solid) solid->SetLinearDamping(d);
}
void Body::SetMass(float m) {
  mass = m;
  // Box2D would turn a mass of zero or less into 1, so the smallest mass is 0.001.
  b2MassData data{std::max(m, 1e-3f), {0, 0}, 0};
  if (solid) solid->SetMassData(&data);
}
void Body::Pin(bool on) {
  if (!solid) return;
  solid->SetType(on ? b2_kinematicBody : b2_dynamicBody);
  solid->SetLinearVelocity({0, 0});
  // SetType works the mass out anew from the shapes, which have no density, so the body's own has
  // to be set again.
  SetMass(mass);
}

void Body::Wake() {
  b2BodyDef def;
  def.type = b2_dynamicBody, def.fixedRotation = true, def.allowSleep = false;
  def.linearDamping = damping, def.enabled = false, def.position = ToBox(object().Position());
  solid = Physics::Current().world->bodies.CreateBody(&def);
  MakeShapes();
}
void Body::MakeShapes() {
  static constexpr uint16 kWallBit = 1, kBodyBit = 2, kCrowdBit = 4;
  shapesFor = object().Local().scale;
  // Turning round makes a scale negative. Sizes need its absolute value, the middle its sign: at
  // scale -1 an offset of 0.5 becomes -0.5.
  vec2 grown = glm::abs(shapesFor);
  lopsided = false;
  for (Component* c : object().Components()) {
    auto collider = dynamic_cast<Collider*>(c);
    if (!collider || collider->kind != ContactKind::Solid) continue;
    if (!collider->state) collider->state = std::make_unique<Collider::State>();
    b2Fixture*& fixture = collider->state->fixture;
    if (fixture) {
      solid->DestroyFixture(fixture);
      fixture = nullptr;
    }
    if (!collider->on) continue;
    vec2 middle = collider->offset * shapesFor;
    lopsided = lopsided || middle != vec2(0);
    b2CircleShape circle;
    b2PolygonShape box;
    circle.m_radius = collider->radius * grown.x, circle.m_p = ToBox(middle);
    if (collider->size.x > 0) box.SetAsBox(collider->size.x * grown.x / 2, collider->size.y * grown.y / 2, ToBox(middle), 0);
    b2FixtureDef def;
    def.shape = collider->size.x > 0 ? static_cast<b2Shape*>(&box) : &circle;
    def.density = 0, def.friction = 0, def.restitution = bouncy ? 1 : 0, def.restitutionThreshold = 0;
    def.filter.categoryBits = crowds ? kCrowdBit : kBodyBit;
    // Two fixtures collide only if each one's mask holds the other's category. Walls keep Box2D's
    // default category, which is 1.
    def.filter.maskBits = crowds ? kWallBit | kCrowdBit : kWallBit;
    def.userData.pointer = reinterpret_cast<uintptr_t>(collider);
    fixture = solid->CreateFixture(&def);
  }
  SetMass(mass);   // shapes without density would leave it at one
}
// New shapes meet the wall they stand at once more, so only turning round makes none.
void Body::FollowScale() {
  vec2 scale = object().Local().scale;
  if (lopsided || glm::abs(scale) != glm::abs(shapesFor)) MakeShapes();
  else shapesFor = scale;
}
void Body::Enable() {
  auto& moving = Physics::Current().world->moving;
  index = static_cast<int>(moving.size());
  moving.push_back(this);
  // With flew at zero, a fast circle's first shape does not reach back along its last flight.
  placed = 0, flew = vec2(0);
  solid->SetTransform(ToBox(object().Position()), 0);
  solid->SetEnabled(true);
}
void Body::Disable() {
  auto& moving = Physics::Current().world->moving;
  // The last body takes the freed place. This also works if that is the body itself, because its
  // index is cleared only afterwards.
  moving.back()->index = index;
  moving[index] = moving.back();
  moving.pop_back();
  index = -1, flew = vec2(0);
  solid->SetLinearVelocity({0, 0});
  solid->SetEnabled(false);
}
void Body::Destroyed() {
  if (solid) Physics::Current().world->bodies.DestroyBody(solid);
  solid = nullptr;
  // The fixtures went with the Box2D body, so the colliders must not keep pointers to them.
  for (Component* c : object().Components())
    if (auto collider = dynamic_cast<Collider*>(c); collider && collider->state) collider->state->fixture = nullptr;
}
