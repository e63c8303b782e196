/*
 * Registers the popup with no fields and with three operations: ClickGetButton, ClickAdsButton and
 * ClosePanel. Each method, those three included, only hands its own qualified name to NOT_BUILT,
 * and SetTreasureChestInfo leaves the chest it gets unnamed.
 */
#include "dungeon/treasure_chest_ui.h"
#include "platform/log.h"

void TreasureChestUI::SetTreasureChestInfo(Ref<TreasureChestInfo>) { NOT_BUILT("TreasureChestUI::SetTreasureChestInfo"); }
void TreasureChestUI::SetTreasureContentsAndOpnePanel() { NOT_BUILT("TreasureChestUI::SetTreasureContentsAndOpnePanel"); }
void TreasureChestUI::ClickGetButton() { NOT_BUILT("TreasureChestUI::ClickGetButton"); }
void TreasureChestUI::ClickAdsButton() { NOT_BUILT("TreasureChestUI::ClickAdsButton"); }
void TreasureChestUI::SetAdsOk() { NOT_BUILT("TreasureChestUI::SetAdsOk"); }
void TreasureChestUI::ClosePanel() { NOT_BUILT("TreasureChestUI::ClosePanel"); }
void TreasureChestUI::BuyRewardPassAndTryChange() { NOT_BUILT("TreasureChestUI::BuyRewardPassAndTryChange"); }
COMPONENT(TreasureChestUI, FIELDS(), OPERATIONS(ClickGetButton, ClickAdsButton, ClosePanel));
