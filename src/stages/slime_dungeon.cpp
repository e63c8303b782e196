// The way into the slime dungeon is closed: nothing offers it.
#include "platform/log.h"
#include "stages/slime_dungeon_popup_ui.h"

// The offered world is ignored, so dungeonBossType keeps the value it had.
void SlimeDungeonPopupUI::FirstSetSlimeDungeonNum(StageManager::OtherWorld) { NOT_BUILT("SlimeDungeonPopupUI::FirstSetSlimeDungeonNum"); }
// The argument is ignored and panelOn stays as it is.
void SlimeDungeonPopupUI::SetSlimeDungeonPopup(bool) { NOT_BUILT("SlimeDungeonPopupUI::SetSlimeDungeonPopup"); }
void SlimeDungeonPopupUI::EnterDungeon() { NOT_BUILT("SlimeDungeonPopupUI::EnterDungeon"); }
void SlimeDungeonPopupUI::EquipNowSelectItem() { NOT_BUILT("SlimeDungeonPopupUI::EquipNowSelectItem"); }
void SlimeDungeonPopupUI::UnsetNowSelectItem() { NOT_BUILT("SlimeDungeonPopupUI::UnsetNowSelectItem"); }
void SlimeDungeonPopupUI::TouchIcon(int) { NOT_BUILT("SlimeDungeonPopupUI::TouchIcon"); }
// The answer is 0 for every option, which adds nothing to a percentage or a number of seconds.
int SlimeDungeonPopupUI::GetPlusDungeonOption(PlusDungeonOption) const { NOT_BUILT("SlimeDungeonPopupUI::GetPlusDungeonOption"); return 0; }
// Both names listed here must follow when their methods are renamed.
COMPONENT(SlimeDungeonPopupUI, FIELDS(), OPERATIONS(SetSlimeDungeonPopup, EnterDungeon));
