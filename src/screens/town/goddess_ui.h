// The goddess's screen: her four dungeons, which open one after the other as the towers are cleared, and the exchange of tokens.
#pragma once
#include <array>
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"
#include "screens/town/monster_drop_item_info.h"

class GoddessUI : public Component, public KeyedPanel {
 public:
  GoddessUI() : KeyedPanel(Rank::Goddess) {}
  Answer Keys(const PanelKeys& keys) override;
  static constexpr int goddessSpDungeonNum = 4, typeNum = 5;
  bool panelOn = false, goddessInfoPanelOn = false, unknownTokenPanelOn = false, selectTokenOn = false, upgradeTokenPanelOn = false;
  bool detailDungeonPanelOn = false;
  std::array<int, goddessSpDungeonNum> selectedLvs{};   // the chosen difficulties
  int highestLv = -1;                                   // whose towers are all cleared
  int nowGoddessSpDungeon = 0;

  // ---- the screen and its dungeons
  void SetGoddessPanelOn(bool on);
  void ClickGoddessInfoPanelOn(bool on);
  void ClickMoveStoneBt() { Choose(0); }
  void ClickMoveMazeBt() { Choose(1); }
  void ClickMoveDarkBt() { Choose(2); }
  void ClickMoveDragonBt() { Choose(3); }
  void SetDetailDungeonPanel(bool on);
  void PlusSelectedDifficultLv() { StepDifficulty(1); }
  void MinusSelectedDifficultLv() { StepDifficulty(-1); }
  void SetItemInfoBox(int itemNum);   // of a row of the drops; -1 closes it
  void ClickMoveOkBt();
  void SetLatestOtherWorldPanelOn();   // at the way out of such a dungeon: leave, or play it again
  void ClickExitButton();

  // ---- unknown tokens become tokens of a world, or of the next difficulty (goddess_tokens.cpp)
  void ClickChangeUnknownTokenBt(bool on);
  void SetSelectTokenPanel(int n);   // of that difficulty
  void CloseSelectTokenPanel();
  void SelectTypeToken(int n);   // held: ever more of them
  void EndSelectTypeToken();
  void SelectTypeAllButton();
  void ChangeOkTokens();
  void ClickUpgradeTokenOn(bool on);
  void ChangeUpgradeTokenValue();
  void ChangeUpgradeTokenOkButton();

 private:
  void Choose(int dungeon);
  void StepDifficulty(int step);
  void ShowDifficulty();
  void SetDropItemPopup();
  void CloseAll();
  static void Write(const Object& parent, const char* path, const std::string& text) { parent.Find(path)->Get<Text>()->text = text; }

  Routine SelectTypeTokenRoutine();
  void ShowToken(int type);
  void CloseTokenPanels();
  Object& TypeRow(int type) const { return *typeRows->Find(std::to_string(type)); }

  MonsterDropItemInfo::List dropItemList;
  Ref<Object> bossObj;
  int nowSelectTokenDifficult = 0, nowSelectUnknownTokenCount = 0, targetTypeToken = 0;   // the count: not given to a world yet
  std::array<int, typeNum> nowSelectTypeTokenCount{};

  Found<Object> panel{"Canvas/GoddessPanel"}, mainPopup{"Canvas/GoddessPanel/MainPopup"}, infoPanel{"Canvas/GoddessPanel/GoddessInfoPanel"};
  Found<Object> buttons{"Canvas/GoddessPanel/MainPopup/Popup/Contents"};
  Found<Object> detail{"Canvas/GoddessPanel/DetailDungeonPanel"}, detailPopup{"Canvas/GoddessPanel/DetailDungeonPanel/Popup"};
  Found<Object> dropRows{"Canvas/GoddessPanel/DetailDungeonPanel/DropItemPopup/Contents"};
  Found<Widget> itemBox{"Canvas/GoddessPanel/DetailDungeonPanel/ItemInfoBox"};
  Found<Object> unknownPanel{"Canvas/GoddessPanel/UnknownTokenPanel"}, selectPanel{"Canvas/GoddessPanel/SelectTokenPanel"};
  Found<Object> typeRows{"Canvas/GoddessPanel/SelectTokenPanel/Popup/Items"};
  Found<Object> upgradePanel{"Canvas/GoddessPanel/SelectTokenPanel/UpgradeTokenPanel"};
  Found<Object> upgradePopup{"Canvas/GoddessPanel/SelectTokenPanel/UpgradeTokenPanel/Popup"};
};
