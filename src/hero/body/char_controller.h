// Moves the hero: one movement vector becomes speed, facing and aim; shots, dashes, skills and pushes lock each other out.
#pragma once
#include <string>
#include "platform/bodies/body.h"
#include "platform/drawing/animator.h"
#include "platform/objects/news.h"
#include "platform/objects/object.h"

struct DashLoads {   // to the next dash; dashes that are left
  std::string seconds, left;
  float share;
};
struct DashRefused {};

class ManaOrbCharSkill;
class PlayerInfo;

class CharController : public Component {
 public:
  // ---- aim (char_controller.cpp). The hero faces right while its horizontal scale is -1.
  void Flip(bool bLeft);
  void ResetViewArrowDirection();
  void SetCharacterWeaponRatationTarget();   // at the target of the radar, else the way it moves
  void SetCharacterWeaponRotation();         // the way it moves
  void SetCharacterWeaponRotationZero();
  void SetMoveVecDirection(vec2 direc) { moveVec = direc; }
  void AddForceMoveCharacter(float movePower);   // along the bow; below 0 it is a recoil
  void ForcePlayerMovePush(float mul);
  vec2 BowDirection() const;   // the way arrows leave
  vec2 BowCenter() const { return InRoom(weaponCenterTf->Position()); }
  vec2 InRoom(vec2 place) const;   // there, or the last free place on the way from his feet: no shot begins in a wall

  // ---- dash (char_dash.cpp)
  void UseDashFunc();
  void SetDashInit();
  void ResetDashAccumMax();
  void ResetDashCoolDownTime();
  void ResetDashDistance();
  int GetDashAccumMax() const { return dashAccumMax; }

  // ---- shots (char_attack.cpp)
  void AttackFunc();   // on the press, then every 0.1 s while it is held
  void SetNextAttack();

  // ---- pushes, freeze, death (char_push.cpp)
  void PushPlayer(vec2 direc, bool powerPush);
  void SetFrozenIng(bool on);
  bool GetFrozenIng() const { return frozenIng; }
  void SetVelocityZero();
  void ResetCharControls();

  // ---- for skills (char_skill_services.cpp)
  void SetSkill(int wNum);
  void SkillDelay(float time);
  void ForceSKillDelayOn(bool on);
  bool PossibleUseSkill() const { return !skillIng && !frozenIng; }
  int GetNextSkillStep() { return ++skillStep % 2; }
  int GetNowWeaponSelect() const { return nowWeaponSkillNum; }
  void SetMoveSpeedMul();
  void SetSpeedAttackEquipment();
  void SetMaxAttackStep();
  int GetMaxAttackStep() const { return attackStepMax; }
  std::string GetMoveSpeedMulString() const;
  std::string GetAttackSpeedString() const;
  void SetManaOrb();
  void ResetManaOrb();

  // ---- pick-up and costume (char_pick_up.cpp, char_model.cpp)
  void GetItemFunc();
  void SetModelNum();
  void ResetModel();
  int GetModelNum() const { return nowModelNum; }
  std::string CostumeTemplate() const;   // its model; with "UI" behind it, the picture of it on a screen

  float mulMoveSpeed = 5, mulAttackPush = 200;   // from content
  vec2 moveVec{0};
  vec2 attackDirec{0}, dashDirec{0};
  Ref<Object> targetTf;   // the nearest monster, written by the radar
  Ref<Object> modelTf;    // with "Weapon/CenterW"
  Ref<Animator> m_Anim;
  bool attackIng = false, skillIng = false, dashIng = false, pushIng = false, frozenIng = false;
  int nowWeaponSkillNum = 0, nowModelNum = 0;

 protected:
  void Wake() override;
  void Start() override;
  void Frame() override;

 private:
  void ReadMoveVec();
  bool Busy() const { return attackIng || pushIng || skillIng || frozenIng || dashIng; }
  float Facing() const;   // -1 right, 1 left
  void Face(float x);
  void TurnBow(float local);
  void PushAlongBow(float force);
  Routine AttackRoutine();
  void EndAttack();
  void CancelAttack();
  void DrawManaVestige();
  Routine DashRoutine();
  Routine DashDelay();
  void ShootWhileEvading();
  void ShowDash();
  Routine PushRoutine(vec2 force);
  Routine SkillDelayRoutine(float time);
  void EndSkill();
  void CancelSkill();

  Ref<PlayerInfo> pInfo;
  Ref<Body> body;
  Ref<Object> weaponTf, weaponCenterTf;   // the bow, and where arrows leave it
  Ref<ManaOrbCharSkill> manaOrb;          // while the passive skill SupportOrb is learnt
  float moveSpeed = 0, moveMul = 1, attackDashSpeed = 80, angle = 0, arrowAngle = -270;
  float speedAttackMul = 0;   // 0 to 1: shortens the waits of shots
  int attackStep = 0, attackStepMax = 4, skillStep = 0;
  bool nextAttackSave = false;
  int dashHaveNum = 0, dashAccumMax = 1;
  float dashTargetSec = 3, dashCount = 3, dashDistance = 1;
};
