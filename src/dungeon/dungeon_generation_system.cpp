/*
 * Registers the floor builder as a component, with carpetObj as its field.
 */
#include "dungeon/dungeon_generation_system.h"
COMPONENT(DungeonGenerationSystem, FIELDS(carpetObj), OPERATIONS());
