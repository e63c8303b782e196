/*
 * Registers the tab's component; both click handlers ignore their argument and report through
 * NOT_BUILT.
 */
#include "artifacts/artifact_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(ArtifactUI, FIELDS(), OPERATIONS());

void ArtifactUI::ClickArtifactPopup(bool) { NOT_BUILT("ArtifactUI::ClickArtifactPopup"); }
void ArtifactUI::ClickBuyReadyButton(bool) { NOT_BUILT("ArtifactUI::ClickBuyReadyButton"); }
