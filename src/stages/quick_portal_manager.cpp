/*
 * UseQuickPortal passes its name to NOT_BUILT and does nothing else.
 */
#include "stages/quick_portal_manager.h"
#include "platform/log.h"

void QuickPortalManager::UseQuickPortal() { NOT_BUILT("QuickPortalManager::UseQuickPortal"); }
COMPONENT(QuickPortalManager, FIELDS(), OPERATIONS());
