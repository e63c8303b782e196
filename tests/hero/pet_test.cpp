#include "core/stage_manager.h"
#include "hero/body/player_follower.h"
#include "hero/body/player_info.h"
#include "hero/pet_manager.h"
#include "monsters/monster_info.h"
#include "platform/bodies/collider.h"
#include "platform/devices/storage.h"
#include "platform/objects/content.h"
#include "platform/objects/registration.h"
#include "test_game.h"

namespace {
struct Prey : MonsterInfo {   // lives for ever, and knows when it was struck
  std::vector<BigInt> strikes;
  void Wake() override { isAlive = true, monType = 3; }
  void TakenDamage(BigInt dam, vec2, bool, bool, Ref<Object> knight) override {
    if (!knight) strikes.push_back(dam);
  }
};
COMPONENT(Prey, FIELDS(), OPERATIONS());

void Take(PetType pet) {
  Preferences::SetInt("Have" + NameOf(pet), 1);
  the<PetManager>().CheckAndSetHavePet();
  the<PetManager>().SetPet(static_cast<int>(pet), 0);
}
}   // namespace

TEST(Pets, DevilAndReaperFight) {
  TestGame game;
  game.Run(0.1);
  auto& hero = the<PlayerInfo>();
  ObjectModel model{.name = "Prey"}, hitBox{.name = "HitBox", .tag = "MonsterHitBox"};
  auto collider = TypeInfo::Find("Collider");
  hitBox.components.push_back({collider, {{collider->FindField("kind"), Value(std::string("MonsterHurt"))}}});
  model.components.push_back({TypeInfo::Find("Prey"), {}});
  model.children.push_back(hitBox);
  auto& prey = *Content::Current().Make(model, *FindInScene("Monsters"), "Prey", hero.object().Position() + vec2(2, 0)).Get<Prey>();
  struct {
    PetType pet;
    float rests;
    BigInt damage;
  } cases[] = {{PetType::LittleDevil, 2, hero.GetAmountSkillPower(0) * 2},
               {PetType::LittleGrimReaper, 5, hero.GetAmountAttackPower(0) * 15}};
  for (auto& each : cases) {
    SCOPED_TRACE(NameOf(each.pet));
    prey.strikes.clear();
    Take(each.pet);
    game.Run(each.rests - 0.1);
    EXPECT_EQ(prey.strikes.size(), 0u);
    game.Run(0.5);
    ASSERT_EQ(prey.strikes.size(), 1u);
    EXPECT_EQ(prey.strikes[0], each.damage);
    game.Run(each.rests);
    EXPECT_EQ(prey.strikes.size(), 2u);
  }
}

TEST(Pets, ComeAlongToTheNextFloor) {
  TestGame game;
  game.Run(0.1);
  auto& pets = the<PetManager>();
  for (int pet = 0; pet < 4; ++pet) Preferences::SetInt("Have" + NameOf(static_cast<PetType>(pet)), 1);
  pets.CheckAndSetHavePet();
  for (int pet = 0; pet < 4; ++pet) pets.SetPet(pet, pet);
  the<StageManager>().ChangeStage(StageTables::Tower{static_cast<TowerType>(1), 2, 0});
  game.Run(3);
  auto beside = FindInScene("Effects")->AllInChildren<PlayerFollower>();
  ASSERT_EQ(beside.size(), 4u);
  for (auto& pet : beside) EXPECT_LT(glm::distance(pet->object().Position(), the<PlayerInfo>().object().Position()), 4);
  for (int pet = 0; pet < 4; ++pet) pets.UnsetPet(pet);
  game.Run(0.1);
  EXPECT_TRUE(FindInScene("Effects")->AllInChildren<PlayerFollower>().empty());
}
