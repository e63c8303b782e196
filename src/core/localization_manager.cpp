/*
 * Registers the component; the text lookup returns an empty string for every table and key, and
 * the panel flag stays untouched.
 */
#include "core/localization_manager.h"
#include "platform/log.h"
#include "platform/registration.h"

std::string LocalizationManager::GetLocalizedString(std::string_view, std::string_view) const { NOT_BUILT("LocalizationManager::GetLocalizedString"); return ""; }
COMPONENT(LocalizationManager, FIELDS(), OPERATIONS());
void LocalizationManager::SetLocalizationPanel() { NOT_BUILT("LocalizationManager::SetLocalizationPanel"); }
