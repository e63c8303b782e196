/*
 * Takes the hero to the other end of the pair he last touched, then forgets it, so a second use
 * without a new touch does nothing.
 */
#include "dungeon/quick_portal_manager.h"
#include "core/sound_effect_manager.h"
#include "dungeon/dungeon_generation_system.h"

void QuickPortalManager::UseQuickPortal() {
  if (quickPortalType == -1) return;
  vec2 place = the<DungeonGenerationSystem>().GetQuickPortalPositionAndPlayOnParticle(quickPortalType);
  if (place != vec2{0, 0}) FindInScene("Player")->SetPosition(place);
  quickPortalType = -1;
  the<SoundEffectManager>().UseQuickPortalSound();
}

COMPONENT(QuickPortalManager, FIELDS(), OPERATIONS(UseQuickPortal));
