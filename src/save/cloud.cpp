// No account, no cloud, no server clock: the game starts playing at once and keeps its save on this device.
#include "platform/log.h"
#include "save/cloud_ui.h"
#include "save/event_check_manager.h"
#include "save/orvask_cloud_save_data.h"
#include "save/pause_and_touch_start_ui.h"
#include "save/server_time_manager.h"

// Gives the calls for cloud saves, panels, events and server time bodies that do none of that
// work. Each hands its own name to NOT_BUILT, and those that owe a result then return false or 0,
// so callers go on as if no event ran. The COMPONENT lines list what content may name as
// "Component.Operation".
void OrvaskCloudSaveData::SaveDatas() { NOT_BUILT("OrvaskCloudSaveData::SaveDatas"); }
void OrvaskCloudSaveData::SaveDatasButton() { NOT_BUILT("OrvaskCloudSaveData::SaveDatasButton"); }
void OrvaskCloudSaveData::ForceSaveTry() { NOT_BUILT("OrvaskCloudSaveData::ForceSaveTry"); }
// Content can name SaveDatasButton in an Action; SaveDatas and ForceSaveTry are left to calls from
// code.
COMPONENT(OrvaskCloudSaveData, FIELDS(), OPERATIONS(SaveDatasButton));

void CloudUI::SetCloudPanelOn(bool) { NOT_BUILT("CloudUI::SetCloudPanelOn"); }
void CloudUI::CloudPopupActive(std::string) { NOT_BUILT("CloudUI::CloudPopupActive"); }
void CloudUI::CloudPopupDisable() { NOT_BUILT("CloudUI::CloudPopupDisable"); }
COMPONENT(CloudUI, FIELDS(), OPERATIONS(SetCloudPanelOn));

void PauseAndTouchStartUI::SetPanel(bool) { NOT_BUILT("PauseAndTouchStartUI::SetPanel"); }
COMPONENT(PauseAndTouchStartUI, FIELDS(), OPERATIONS(SetPanel));

bool EventCheckManager::IsEventActive(std::string) { NOT_BUILT("EventCheckManager::IsEventActive"); return false; }
bool EventCheckManager::IsChristmasEventActive() { NOT_BUILT("EventCheckManager::IsChristmasEventActive"); return false; }
// 0 for whatever name is asked, so it can't tell an unknown event from one that is over.
float EventCheckManager::GetEventRemainingTime(std::string) { NOT_BUILT("EventCheckManager::GetEventRemainingTime"); return 0; }
COMPONENT(EventCheckManager, FIELDS(), OPERATIONS());

void ServerTimeManager::ForceSync() { NOT_BUILT("ServerTimeManager::ForceSync"); }
COMPONENT(ServerTimeManager, FIELDS(), OPERATIONS());
