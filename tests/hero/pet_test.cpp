#include "core/stage_manager.h"
#include "hero/body/player_follower.h"
#include "hero/body/player_info.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "test_game.h"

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
