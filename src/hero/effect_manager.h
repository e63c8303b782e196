// The one maker of the short-lived objects of the field. Copies are made ahead and used again: one that is hidden is free, and
// each hides itself when it is done.
#pragma once
#include <array>
#include <string>
#include <vector>
#include "items/item_info.h"
#include "platform/objects/big_int.h"
#include "platform/objects/object.h"

class DropItemInfo;
class SkillArrowAttackedColParent;
class SkillStarDropShot;

using glm::ivec2;

// What EffectManager places and switches on before it is told how to attack.
template <class... How> class Launched : public Component {
 public:
  virtual void SetAttack(How... how) = 0;
};

class EffectManager : public Component {
 public:
  EffectManager();

  // ---- hits
  void UseHitEffect(vec2 place, SkillName skill = {});   // without one: of a plain arrow
  void CreateHitEffectPool(SkillName skill);
  void DestroyHitEffectPool(SkillName skill);
  void UsePlayerHitEffect(vec2 place);
  void UsePlayerArmorHitEffect(vec2 place);
  void CreateLevelUpHitEffect(vec2 place);

  // ---- the hero
  void CreateNormalArrow(vec2 place, float angle);
  void ChangeNormalArrowType(int t);                // t: the level of the passive skill MultiShot
  void CreateDashEffect(vec2 place, bool bRight);   // bRight: as drawn
  void CreateManaVestige();
  void ResetCreateManaVestige();
  void ReleaseManaVestige();

  // ---- monsters
  void CreateDeathMonEffect(vec2 place, vec2 scale);
  void CreateDeathBigMonEffect(vec2 place, vec2 scale);
  void CreateDeathBigBigMonEffect(vec2 place, vec2 scale);
  void CreateSummonMonsterEffect(vec2 place);
  void CreateBullet(vec2 place, vec2 direction, const BigInt& damage);
  void CreateIceBullet(vec2 place, vec2 direction, const BigInt& damage);
  void CreatePurpleBullet(vec2 place, vec2 direction, const BigInt& damage);

  // ---- weapon skills
  void CreateFlameFloorMinTweny();
  void CreateFlameFloor(vec2 place, BigInt dam, int wn, Ref<SkillArrowAttackedColParent> colParent);
  void FlameFloorResetCollider(int wn);
  void CreateStarDropShotObjMinTweny();
  void CreateStarDropShotObj(vec2 place, BigInt dam, Ref<SkillStarDropShot> dropShot);
  void CreateChristmasShotMinTweny();
  void CreateChristmasShotObj(vec2 place, vec2 dir);

  // ---- loot (ground_loot.cpp)
  int aliveBallNum = 0;   // on their way to the hero
  void CreateGoldBall(vec2 place, const BigInt& p);
  void CreateVyreBall(vec2 place, int p);
  void CreateDropItem(ivec2 room, vec2 place, int lv, ItemCode item, int num, bool isReward);   // a new one is rolled
  bool CreateDropItem(ivec2 room, vec2 place, const ItemPtr& item, float dropDelay, bool isReward);
  void RollbackLastDropItem();                  // the item that was put down last is gone again
  void SetActiveItems(int w, int h, bool on);   // of one room

  void AllDisableEffectsWithStageEnd();

 private:
  struct Pool {
    std::string path;
    int ahead;   // copies made before the first is needed
    bool staysAtStageEnd = false;
    std::vector<Ref<Object>> copies;
  };
  void Start() override;
  void Fill(Pool& pool, int count);
  void Empty(Pool& pool);
  Object& Take(Pool& pool, vec2 place, vec2 scale = {1, 1});   // shown there; one more is made when all are busy
  bool Show(Pool& pool, vec2 place);                           // nothing when all are busy

  void CreateBall(Pool& pool, int type, vec2 place, const BigInt& p);
  DropItemInfo& FreeDrop();
  void EndLoot();

  int normalArrowType = 0;
  Pool goldBalls{"Prefabs/GoldBall", 25}, vyreBalls{"Prefabs/VyreBall", 25}, dropItems{"Prefabs/DropItem", 30};
  Ref<DropItemInfo> lastAddedDropItem;
  Pool arrows{"Prefabs/NormalArrow", 20}, dashes{"Prefabs/DashEffect", 3, true}, manaVestiges{"Prefabs/CharSkill/ManaVestige", 0};
  Pool levelUpHits{"Prefabs/CharSkill/LevelUpHitEffect", 15};
  Pool playerHits{"Prefabs/Skill/PlayerHit", 3, true}, armorHits{"Prefabs/Skill/PlayerArmorHit", 3, true};
  Pool deaths{"Prefabs/DeathMonsterEffect", 30}, bigDeaths{"Prefabs/DeathBigMonsterEffect", 3};
  Pool bigBigDeaths{"Prefabs/DeathBigBigMonsterEffect", 3}, summons{"Prefabs/SummonMonsterEffect", 10};
  Pool flameFloors{"Prefabs/FlameFloorObj", 0}, stars{"Prefabs/Skill/StarDropShotObj", 0}, gifts{"Prefabs/Skill/ChristmasShotObj", 0};
  Pool bullets{"Prefabs/Bullet", 20}, iceBullets{"Prefabs/IceBullet", 20}, purpleBullets{"Prefabs/PurpleBullet", 20};
  std::vector<Pool> hits;   // of each weapon skill
  std::array<Pool*, 16> All() {
    return {&arrows,       &dashes,  &manaVestiges, &levelUpHits, &playerHits, &armorHits, &deaths,     &bigDeaths,
            &bigBigDeaths, &summons, &flameFloors,  &stars,       &gifts,      &bullets,   &iceBullets, &purpleBullets};
  }
};
