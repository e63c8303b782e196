/*
 * Rolls the stock of the stage's shop and opens the shop from anywhere while the merchant fairy is
 * the pet in use. Roll turns stage level and difficulty into one item level, and equipment,
 * potions and a chance special follow from it. Each goes through Add into the list that ShopPanel
 * shows and sells. ShopPanel calls Roll for a new stage and for each reroll, after emptying the
 * list.
 */
#include "screens/town/shop_ui.h"
#include "core/reward_levels.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/pet_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

using enum ItemCode;

COMPONENT(ShopUI, FIELDS(),
          OPERATIONS(SetShopPanel, SetShopItemTypeView, SetInvenItemTypeView, ChangeInventoryItemSorting, SetSelectedModeWithShopPanel,
                     SetSelectedMode, SetSelectNormalAndRareEquipment, ClickSelectItemGradePanelOn, ClickSelectItemGrade, ClickBuyBt,
                     ClickSellBt, SetReloadPopup, ClickAdsButton, ClickQuickShopButton));

void ShopUI::ClickQuickShopButton() {
  if (the<PetManager>().IsNowSameNowSetPetNum(PetType::MerchantFairy) && !panelOn) SetShopPanel(true);
}
void ShopUI::ShowMark(bool on) const { the<DungeonGenerationSystem>().ShopNpcMarkOn(on); }

void ShopUI::AddPiece(ItemCode family, int level, int rarePercent) {
  // With rarePercent 73, rolls of 0 to 72 give rarity 1, 73 to 97 give rarity 0, and 98 or more
  // give rarity 2.
  int roll = RandomInt(0, 100), rarity = roll < rarePercent ? 1 : roll < 98 ? 0 : 2;
  Add(Gear(family, rarity, static_cast<int>(StageManager::GetTowerTypeWithItemLevel(level).type)), level);
}
void ShopUI::Roll() {
  auto& stages = the<StageManager>();
  int d = stages.GetDifficultLevel(), stageLevel = stages.GetStageLevel(),
      tower = static_cast<int>(StageManager::GetTowerTypeWithItemLevel(stageLevel).type);
  // Pieces lie below the level by one for each full 30, at most 3, and by nothing up to level 30.
  // At level 65 that is 2, so the lowest piece is 63 - 2 = 61.
  int level = CompressLevel(StretchLevel(stageLevel, d), 0.50001f), below = level <= 30 ? 0 : std::min(level / 30, 3);
  auto pieceLevel = [&] { return level < 3 ? 1 : RandomInt(level - 2, level) - below; };

  for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000})
    for (int i = 0; i < std::min(level, 3); ++i) AddPiece(family, pieceLevel(), 73);
  if (level > 1) {
    int jewelryLevel = pieceLevel();
    for (ItemCode family : {Ring0000, Ring0000, Earring0000}) AddPiece(family, jewelryLevel, 53);
  }
  for (ItemCode first : {HpPotion0, MpPotion0})
    for (int count : {20, 40, 80, 160}) Add(first + PotionTier(d, tower), 1, count * (d + 1));
  // The index is held at 5: difficulty 0 gives 0, or 1 from tower 7 on, difficulty 1 gives 2, and
  // from 4 on it is 5.
  Add(Elixir0 + std::min(d + (d >= 1 || tower >= 7), 5), 1, 100 * (d + 1));
  // The roll is also the index, so the limit of 6 must match the six places here, three of which
  // are MoveSpeedPotion.
  static constexpr ItemCode special[] = {ExpPotion, GoldPotion, DropPotion, MoveSpeedPotion, MoveSpeedPotion, MoveSpeedPotion};
  if (int roll = RandomInt(0, 20); roll < 6) Add(special[roll], 1, RandomInt(1, 3));
}
