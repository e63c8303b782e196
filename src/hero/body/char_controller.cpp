// Every step: the movement vector becomes speed, facing and aim.
#include "hero/body/char_controller.h"
#include "core/directions.h"
#include "core/environment_set.h"
#include "hero/body/player_info.h"
#include "hero/learnt/mana_orb_char_skill.h"
#include "input/floating_joy_stick.h"
#include "input/gamepad_manager.h"
#include "input/keyboard_checker.h"
#include "input/move_input_reader.h"
#include "platform/bodies/room.h"
#include "platform/bodies/walls.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(CharController, FIELDS(mulMoveSpeed, mulAttackPush), OPERATIONS());

// Compares the squared length, which saves the root; vectors shorter than 0.00001 count as
// standing still.
static bool Moves(vec2 v) { return glm::dot(v, v) >= 1e-10f; }

// A wall that only holds him by its corner lets him slide past. The way aside, none if he isn't held or the wall is too wide.
static vec2 PastCorner(vec2 place, vec2 way) {
  constexpr float half = 0.3f, reach = 0.36f, most = 0.6f;   // of his body; how far ahead and aside he looks
  const vec2 ahead = std::abs(way.x) > std::abs(way.y) ? vec2(std::copysign(1.f, way.x), 0) : vec2(0, std::copysign(1.f, way.y));
  // The way must have length 1 for this to measure the angle: 0.95 allows about 18 degrees off the
  // axis.
  if (glm::dot(way, ahead) < 0.95f) return {0, 0};   // slanting he slides by himself
  auto free = [&](vec2 at) {
    // Swapping the components gives the offset across the way: walking along x, he looks 0.3 up
    // and down.
    const vec2 wide(ahead.y * half, ahead.x * half);
    return !Walls().Solid(at + ahead * reach + wide) && !Walls().Solid(at + ahead * reach - wide);
  };
  if (free(place)) return {0, 0};
  // The first free side wins, the negative one before the positive. Walking right against a corner
  // that is clear 0.6 below, he gets (0, -1) added to his way.
  for (float side : {-most, most})
    if (vec2 aside(ahead.y * side, ahead.x * side); free(place + aside)) return Unit(aside);
  return {0, 0};
}

void CharController::Wake() {
  body = Get<Body>();
  pInfo = Get<PlayerInfo>();
  SetModelNum();
  ResetModel();
}
void CharController::Start() { SetDashInit(); }

void CharController::Frame() {
  // While time is nearly stopped, input is not read and the aim stays.
  if (pInfo->IsDead() || TimeScale() < 0.1f) return;
  ReadMoveVec();
  if (!Moves(moveVec)) {
    if (!Busy()) m_Anim->Play("Idle");
    return;
  }
  // Done before the test for Busy, so the orb keeps its place, three ahead and one aside of the
  // aim, during other actions too.
  if (manaOrb) {
    vec2 ahead = BowDirection();
    manaOrb->SetAroundPos(ahead * 3.0f + vec2(ahead.y, -ahead.x));
  }
  // The velocity is left alone here, so a push that is under way is not overwritten by walking.
  if (Busy()) {   // only the aim arrow follows
    arrowAngle = AngleOf({moveVec.x * Facing(), moveVec.y}) - 90;
    ResetViewArrowDirection();
    return;
  }
  // The length has to be taken before the vector is made a unit: 0.5 means half speed, and more
  // than 1 brings nothing extra.
  moveSpeed = std::min(glm::length(moveVec), 1.0f);
  moveVec = Unit(moveVec);
  body->SetVelocity((moveVec + PastCorner(object().Position(), moveVec)) * moveSpeed * mulMoveSpeed * moveMul);
  m_Anim->Play("Run");
  // Face comes before the angle, which reads Facing. Straight left and straight right then both
  // become (-1, 0), the way the bow is drawn.
  Face(moveVec.x);
  arrowAngle = AngleOf({moveVec.x * Facing(), moveVec.y}) - 90;
  ResetViewArrowDirection();
  // The arrow's angle had 90 taken off, so 270 more makes the same 180 that the other aiming
  // methods add.
  TurnBow(arrowAngle + 270);
}

// On a PC the reader alone decides, and without one the last vector stays. Elsewhere the stick
// goes first; keyboard or gamepad count only while it is at rest.
void CharController::ReadMoveVec() {
  auto reader = theOrNone<MoveInputReader>();
  if (KeyboardChecker::isPC) {
    if (reader) moveVec = reader->Direction();
    return;
  }
  auto& stick = the<FloatingJoyStick>();
  moveVec = Unit({stick.Horizontal(), stick.Vertical()});
  auto pads = theOrNone<GamepadManager>();
  bool otherDevice = KeyboardChecker::keyboardOn || (pads && pads->currentMode == GamepadManager::InputMode::Gamepad);
  if (!Moves(moveVec) && otherDevice && reader) moveVec = reader->Direction();
}

// ---- facing and aim
float CharController::Facing() const { return object().Local().scale.x < 0 ? -1.0f : 1.0f; }
void CharController::Flip(bool bLeft) { object().SetScale({bLeft ? 1 : -1, 1}); }
void CharController::Face(float x) {
  // With x at 0, walking straight up or down, he keeps the side he faced.
  if (x != 0) Flip(x < 0);
}

// The bow is drawn pointing left, as the hero faces; the angle is the one it has on the hero before he is mirrored.
void CharController::TurnBow(float local) {
  angle = local;
  weaponTf->SetLocalAngle(local);
  // The remainder brings the angle into -180 to 180 before the sign is turned: 360 gives 0, and
  // 270 gives 90.
  if (auto figure = modelTf->GetInChildren<Figure>()) figure->aim = -std::remainder(local, 360.0f);
}
// Unmirrored he faces left, as the bow is drawn, so half a turn is added to get the way it shoots.
vec2 CharController::BowDirection() const { return Towards(weaponTf->Angle() + (Facing() > 0 ? 180 : 0)); }
vec2 CharController::InRoom(vec2 place) const { return LastFree(object().Position(), place, 0.2f); }

void CharController::ResetViewArrowDirection() {
  if (EnvironmentSet::viewArrow == 1) Find("Arrow")->SetLocalAngle(arrowAngle);
}

void CharController::SetCharacterWeaponRatationTarget() {
  attackDirec = moveVec;
  // A target takes precedence over the movement, and its HitBox over its own position. Without
  // target or movement the old aim stays.
  if (targetTf) {
    auto hitBox = targetTf->Find("HitBox");
    attackDirec = (hitBox ? hitBox : targetTf)->Position() - weaponTf->Position();
  }
  attackDirec = Unit(attackDirec);
  if (attackDirec == vec2(0)) return;
  Face(attackDirec.x);
  TurnBow(AngleOf({attackDirec.x * Facing(), attackDirec.y}) + 180);
  // This direction is not mirrored, so the arrow gets its angle in the world and not a local one.
  if (EnvironmentSet::viewArrow == 1) Find("Arrow")->SetAngle(AngleOf(attackDirec) - 90);
}
void CharController::SetCharacterWeaponRotation() {
  if (!Moves(moveVec)) return;
  moveSpeed = std::min(glm::length(moveVec), 1.0f);
  moveVec = Unit(moveVec);
  Face(moveVec.x);
  TurnBow(AngleOf({moveVec.x * Facing(), moveVec.y}) + 180);
}
void CharController::SetCharacterWeaponRotationZero() {
  TurnBow(0);
  // Keeps the relation used in Frame, where the bow stands at arrowAngle + 270.
  arrowAngle = -270;
  ResetViewArrowDirection();
}

// ---- recoil
void CharController::AddForceMoveCharacter(float movePower) { PushAlongBow(mulAttackPush * movePower); }
void CharController::ForcePlayerMovePush(float mul) { PushAlongBow(mulAttackPush * attackDashSpeed * mul); }
void CharController::PushAlongBow(float force) {
  if (pInfo->IsDead()) return;
  // The old speed is dropped first, so that the push does not depend on how he was moving. A
  // negative force drives him against his aim, as the -3 after each shot does.
  body->SetVelocity({0, 0});
  attackDirec = BowDirection() * force;
  body->AddForce(attackDirec);
}
