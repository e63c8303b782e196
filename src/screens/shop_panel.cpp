/*
 * Defines the operations that both shops inherit; each passes its own name to NOT_BUILT and leaves
 * the panel's flags alone.
 */
#include "screens/shop_panel.h"
#include "platform/log.h"

void ShopPanel::SetShopPanel(bool) { NOT_BUILT("ShopPanel::SetShopPanel"); }
void ShopPanel::ClickSellBt() { NOT_BUILT("ShopPanel::ClickSellBt"); }
void ShopPanel::SetSelectedMode() { NOT_BUILT("ShopPanel::SetSelectedMode"); }
void ShopPanel::SetSelectNormalAndRareEquipment() { NOT_BUILT("ShopPanel::SetSelectNormalAndRareEquipment"); }
void ShopPanel::ReloadOk() { NOT_BUILT("ShopPanel::ReloadOk"); }
