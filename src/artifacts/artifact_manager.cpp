/*
 * Registers the artifact component without fields or operations; its three queries report their
 * own name through NOT_BUILT and return 0 or false.
 */
#include "artifacts/artifact_manager.h"
#include "platform/log.h"
#include "platform/registration.h"

int ArtifactManager::GetAmountPlusAllSkillLevel() const { NOT_BUILT("ArtifactManager::GetAmountPlusAllSkillLevel"); return 0; }
int ArtifactManager::GetMagicGlassesLevel() const { NOT_BUILT("ArtifactManager::GetMagicGlassesLevel"); return 0; }
COMPONENT(ArtifactManager, FIELDS(), OPERATIONS());

bool ArtifactManager::GetUpgradePossibleArtifact() const { NOT_BUILT("ArtifactManager::GetUpgradePossibleArtifact"); return false; }
