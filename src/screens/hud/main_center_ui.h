// The pause menu with its tabs, the boss's health bar, and the switch between equipment presets.
#pragma once
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"

class MainCenterUI : public Component, public KeyedPanel {
 public:
  MainCenterUI() : KeyedPanel(Rank::Menu) {}
  Answer Keys(const PanelKeys& keys) override;
  enum Tab { Information, Skills, Bag, Store, Settings, Artifacts, TabCount };
  bool panelOn = false;
  int nowSelectOption = Bag;   // kept while the menu is closed

  bool Shows(Tab tab) const { return panelOn && nowSelectOption == tab; }
  void SetOptionPanelOn(bool on);
  void SetTab(int n);
  void SetForceTab(int n);                  // opens it without closing the one before
  void SetNotifySkillTab(bool selectTab);   // the dots; selectTab: the menu opens, and a dot decides on which tab
  void SetNotifyInvenTab(bool selectTab);
  void SetNotifyArtifactTab(bool selectTab);
  void ShowBalances();   // the menu's own gold and Vyre, after a payment in it

  void SetBossHealthBar(float per, float origin, Ref<Object> obj);   // shares of its health after and before the hit
  void ForceDisableBossHealth();
  void SayBossName();   // in another language

  void SetQuickEquipmentChangeTx();
  void ChangeQuickEquipment();

 private:
  void Wake() override;
  Routine OneFrameLaterSet();
  Routine HpLerp();
  std::vector<Ref<Panel>> Popups() const;
  void Open(int tab, bool on);
  void Focus(bool on);
  void SetDot(const char* tab, bool on, int n, bool selectTab);
  void CopyBalances(const std::string& from, const std::string& to);

  Found<Object> menu{"Canvas/OptionPanel"}, tabs{"Canvas2/OptionPanel"}, focusLine{"Canvas2/OptionPanel/TabMenu/SettingTab/TabFocusLine"};
  Found<Object> bossBar{"Canvas/NormalPanel/BossHealth"};
  Found<Slider> orange{"Canvas/NormalPanel/BossHealth/Slider_Orange"}, red{"Canvas/NormalPanel/BossHealth/Slider_Red"};
  Found<Text> bossName{"Canvas/NormalPanel/BossHealth/Boss_Text/Text_Boss"};
  Found<Object> presetSwitch{"Canvas/NormalPanel/TopBar/Status_All/QuickEquipChange"};
  Ref<Object> pastObj;   // whose health the bar shows
  float nowHpLerp = 1, pastHpLerp = 1;
};
