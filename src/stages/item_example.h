// A small box over a row of a drop list that says what such an item can be like. It holds "TitleTx" and "ContentsTx".
#pragma once
#include "items/item_info.h"
#include "platform/widget.h"

void ShowItemExample(Widget& box, const ItemInfo& item, int options, const Widget& row);   // options: of armour; jewellery has one more
