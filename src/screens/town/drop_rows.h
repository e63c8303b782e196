// Lists of what bosses may drop, and the box over one of their rows that says what such an item can be like.
#pragma once
#include "items/item_info.h"
#include "platform/widgets/widget.h"
#include "screens/town/monster_drop_item_info.h"

void ShowDrop(const Object& box, ItemCode item, int rarity, bool skill);         // skill: with the icon of the weapon's skill
void ShowDropRows(const Object& rows, const MonsterDropItemInfo::List& drops);   // into its children "0", "1"...; the others are hidden
void ShowItemExample(Widget& box, const ItemInfo& item, int options, const Widget& row);   // options: of armour; jewellery has one more
