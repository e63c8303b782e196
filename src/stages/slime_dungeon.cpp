// The slime dungeon is closed: nothing offers it and nothing is in it.
#include "platform/log.h"
#include "stages/plus_second_item.h"
#include "stages/slime_dungeon_popup_ui.h"
#include "stages/slime_dungeon_result_ui.h"
#include "stages/slime_monster_regen_system.h"

void SlimeDungeonPopupUI::FirstSetSlimeDungeonNum(StageManager::OtherWorld) { NOT_BUILT("SlimeDungeonPopupUI::FirstSetSlimeDungeonNum"); }
void SlimeDungeonPopupUI::SetSlimeDungeonPopup(bool) { NOT_BUILT("SlimeDungeonPopupUI::SetSlimeDungeonPopup"); }
void SlimeDungeonPopupUI::EnterDungeon() { NOT_BUILT("SlimeDungeonPopupUI::EnterDungeon"); }
void SlimeDungeonPopupUI::EquipNowSelectItem() { NOT_BUILT("SlimeDungeonPopupUI::EquipNowSelectItem"); }
void SlimeDungeonPopupUI::UnsetNowSelectItem() { NOT_BUILT("SlimeDungeonPopupUI::UnsetNowSelectItem"); }
void SlimeDungeonPopupUI::TouchIcon(int) { NOT_BUILT("SlimeDungeonPopupUI::TouchIcon"); }
COMPONENT(SlimeDungeonPopupUI, FIELDS(), OPERATIONS(SetSlimeDungeonPopup, EnterDungeon));

void SlimeDungeonResultUI::OnCloseClick() { NOT_BUILT("SlimeDungeonResultUI::OnCloseClick"); }
COMPONENT(SlimeDungeonResultUI, FIELDS(), OPERATIONS(OnCloseClick));

Ref<SlimeMonsterRegenSystem> SlimeMonsterRegenSystem::Running() {
  auto spawner = FindInScene("SlimeRegenManager(Clone)");
  return spawner ? spawner->Get<SlimeMonsterRegenSystem>() : nullptr;
}
void SlimeMonsterRegenSystem::AddEarnedItem(ItemCode, int) { NOT_BUILT("SlimeMonsterRegenSystem::AddEarnedItem"); }
bool SlimeMonsterRegenSystem::ValidateAndAddTime(int) { NOT_BUILT("SlimeMonsterRegenSystem::ValidateAndAddTime"); return false; }
COMPONENT(SlimeMonsterRegenSystem, FIELDS(), OPERATIONS());

void PlusSecondItem::OfferTime() {
  auto slimes = SlimeMonsterRegenSystem::Running();
  auto taken = TryGetItem();
  if (!taken.isValid || !slimes) return;
  if (slimes->ValidateAndAddTime(taken.seconds)) DisableItem(true);
  else RestoreItem();
}
PlusSecondItem::ItemData PlusSecondItem::TryGetItem() { NOT_BUILT("PlusSecondItem::TryGetItem"); return {}; }
void PlusSecondItem::DisableItem(bool) { NOT_BUILT("PlusSecondItem::DisableItem"); }
void PlusSecondItem::RestoreItem() { NOT_BUILT("PlusSecondItem::RestoreItem"); }
void PlusSecondItem::MagnetItem(Ref<Object>) { NOT_BUILT("PlusSecondItem::MagnetItem"); }
COMPONENT(PlusSecondItem, FIELDS(), OPERATIONS());
