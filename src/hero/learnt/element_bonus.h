// How much more damage skills of an element do: artifacts, pets and, for weapon skills, equipment.
#pragma once

enum class Element { Soul, Fire, Ice, Lightning };
double ElementBonus(Element);   // 1 without any
double ElementBonusWithEquipment(Element);
