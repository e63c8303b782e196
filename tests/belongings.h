// What tests give to the hero.
#pragma once
#include "items/item_info.h"

ItemPtr Put(int level, ItemCode item, int count = 1);   // into his bag, at its end
ItemPtr WearRing(ItemOption option, int64_t value);     // one that does nothing else
