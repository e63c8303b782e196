/*
 * Pets are given to the hero through the preferences and put into slots of the PetManager, and
 * then do their work as the game runs: some strike a target at intervals, others bring items to
 * the bag or sell them. The tests check the rhythm and damage of the blows, that pets keep up
 * through a change of floor and a restart, and what ends up as items or as gold.
 */
#include "core/environment_set.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_follower.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/loot/item_radar.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "target.h"
#include "test_game.h"

namespace {
// Ownership is stored first and read in by CheckAndSetHavePet before the pet is set. Slot 0 is
// used each time, so a later call replaces the pet of an earlier one.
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
  Target& prey = MakeTarget(hero.object().Position() + vec2(2, 0));
  prey.monType = MonsterKind::Undying;   // the reaper fells weaker ones at once
  struct {
    PetType pet;
    float rests;
    BigInt damage;
  } cases[] = {{PetType::LittleDevil, 2, hero.GetAmountSkillPower(0) * 2},
               {PetType::LittleGrimReaper, 5, hero.GetAmountAttackPower(0) * 15}};
  for (auto& each : cases) {
    SCOPED_TRACE(NameOf(each.pet));
    // The second pet starts with an empty record, so that its hits are not mixed with those of the
    // first.
    prey.strikes.clear();
    Take(each.pet);
    // No blow may fall until just before the pause is over. For a pause of 2 s the first comes
    // between 1.9 and 2.4 s, the second by 4.4 s.
    game.Run(each.rests - 0.1);
    EXPECT_EQ(prey.Hits(), 0);
    game.Run(0.5);
    ASSERT_EQ(prey.Hits(), 1);
    EXPECT_EQ(prey.strikes[0].damage, each.damage);
    game.Run(each.rests);
    EXPECT_EQ(prey.Hits(), 2);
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
  // The change of floor moves the hero, so being within 4 of him means that the pets were brought
  // along or have caught up.
  for (auto& pet : beside) EXPECT_LT(glm::distance(pet->object().Position(), the<PlayerInfo>().object().Position()), 4);
  game.Restart();
  game.Run(0.1);
  for (int pet = 0; pet < 4; ++pet) {
    EXPECT_TRUE(the<PetManager>().IsNowSettingPet(pet)) << "after a restart, too";
    the<PetManager>().UnsetPet(pet);
  }
  game.Run(0.1);
  EXPECT_TRUE(FindInScene("Effects")->AllInChildren<PlayerFollower>().empty());
}

// Whoever it is, one pet fetches what lies within eight steps. The merchant fairy sells what is ticked: at first plain and rare things.
TEST(Pets, FetchWhatLiesThereAndTheFairySellsSomeOfIt) {
  TestGame game;
  game.Run(0.1);
  auto& hero = the<PlayerInfo>();
  auto& bag = the<InventoryManager>();
  EnvironmentSet::smartDrop = 0;
  hero.Find("ItemRadar")->Get<ItemRadar>()->ChangeSmartDrop();
  auto rings = [&](vec2 away) {   // one of each rarity
    BigInt worth = 0;
    for (int rarity = 0; rarity < 4; ++rarity) {
      ItemPtr ring = ItemInfo::New(20, Gear(ItemCode::Ring0000, rarity, 0), 1);
      the<EffectManager>().CreateDropItem(hero.GetRoomPos(), hero.object().Position() + away, ring, 0.1f, false);
      // Only the two lowest rarities are added up, as those are what the fairy sells. Each price
      // is converted by itself, ring by ring, so that fractions are not added together first.
      if (rarity < 2) worth += BigInt(ring->SaleShare() * static_cast<double>(ring->GetCostGold(0)));
    }
    game.Run(4);
    return worth;
  };
  rings({6, 0});
  EXPECT_EQ(bag.GetCurInvenNum(), 0) << "nobody is there to fetch them";
  Take(PetType::LittleAngel);
  game.Run(4);
  EXPECT_EQ(bag.GetCurInvenNum(), 4);
  EXPECT_EQ(hero.GetHaveGolds(), 0);
  Take(PetType::MerchantFairy);
  const BigInt worth = rings({3, 0});
  // The angel brought four rings and sold none. Of the next four the fairy sells two, so the bag
  // holds 4 + 2, and as there was no gold before, all of it comes from that sale.
  EXPECT_EQ(bag.GetCurInvenNum(), 6);
  EXPECT_EQ(hero.GetHaveGolds(), worth);
}
