/*
 * Runs the pause menu, the boss's health bar and the quick change of equipment. Opening the menu
 * lets the notification dots choose the tab, copies the balances over from the HUD, opens that tab
 * and pauses the game; closing it takes these steps back. nowSelectOption is shared by the dots,
 * the tab highlight and the panels, so it must change between Focus(false) and Focus(true). The
 * health bar is driven by BossHurt: each hit restarts one routine that lets the bar trail and
 * later hides it.
 */
#include "screens/hud/main_center_ui.h"
#include "core/environment_set.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/notify_manager.h"
#include "monsters/boss_monster_info.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/char_control_ui.h"
#include "screens/menu/artifact_ui.h"
#include "screens/menu/char_skill_ui.h"
#include "screens/menu/controller_setting_ui.h"
#include "screens/menu/information_ui.h"
#include "screens/menu/setting_ui.h"
#include "screens/store/in_app_shop_ui.h"

COMPONENT(MainCenterUI, FIELDS(), OPERATIONS(SetOptionPanelOn, SetTab, ChangeQuickEquipment));

// In the order of Tab, which is the index: Bag is 2 and finds InvenTab.
static constexpr std::array kTabs{"InfoTab", "SkillTab", "InvenTab", "ShopTab", "SettingTab", "ArtifactTab"};
static const std::string kBalances = "/TopBar/Status_All/", kHud = "Canvas/NormalPanel", kMenu = "Canvas/OptionPanel",
                         kDarkShop = "Canvas/DarkShopPanel";

void MainCenterUI::Wake() {
  Listen<BossHurt>(*this, [](MainCenterUI& ui, const BossHurt& hit) { ui.SetBossHealthBar(hit.now, hit.before, hit.boss); });
  Listen<NewsCleared>(*this, [](MainCenterUI& ui) { ui.SetNotifyInvenTab(false); });
  Listen<StageChanged>(*this, &MainCenterUI::ForceDisableBossHealth);
  OneFrameLaterSet();
}

// ---- the menu
void MainCenterUI::SetOptionPanelOn(bool on) {
  // This comes before the check whether anything changes, so the controller settings are closed
  // even if the menu itself is already shut.
  if (auto& controls = the<ControllerSettingUI>(); !on && controls.panelOn) controls.SetControllerSettingPanel(false);   // its editor
  panelOn = on;
  // Asking for the state it already has must not play the sound again or touch the pause.
  if (menu->ActiveSelf() == on) return;
  menu->SetActive(on);
  tabs->SetActive(on);
  if (on) {
    FindInScene("Canvas2/ChangeStagePanel")->SetActive(false);   // the tabs lie over it, the menu below
    // The order is a ranking: each lit dot moves the choice to its own tab, so the last lit one
    // wins. With news for skills and artifacts the menu opens on the artifacts, with none on the
    // tab used last.
    SetNotifySkillTab(true);
    SetNotifyInvenTab(true);
    SetNotifyArtifactTab(true);
    ShowBalances();
    if (!tabs->Find(std::string("TabMenu/") + kTabs[nowSelectOption])->ActiveSelf()) nowSelectOption = Settings;   // it is still closed
    Open(nowSelectOption, true);
    Focus(true);
    PauseGame(true);
    the<SoundEffectManager>().UsePopupOnSound();
  } else {
    // The texts themselves carry the amounts, so what was spent or gained in the menu has to be
    // written back to the HUD.
    CopyBalances(kMenu + kBalances, kHud + kBalances);
    Open(nowSelectOption, false);
    the<SoundEffectManager>().UseButtonSound();
    the<CharControlUI>().UpdateNowInvenSlotNum();
  }
  auto darkShop = FindInScene(kDarkShop);   // may still stand open underneath: then the game stays paused
  bool shopOpen = !on && darkShop && darkShop->ActiveSelf();
  if (shopOpen) CopyBalances(kMenu + kBalances, kDarkShop + "/PopupShop/Panel/Status/");
  if (!on && !shopOpen) PauseGame(false);
}
void MainCenterUI::ShowBalances() { CopyBalances(kHud + kBalances, kMenu + kBalances); }
// A missing target is skipped, as not every screen need have both currencies. Where there is a
// target, the source must exist as well.
void MainCenterUI::CopyBalances(const std::string& from, const std::string& to) {
  for (const char* one : {"StatusGold/Text", "StatusVyre/Text"})
    if (auto target = FindInScene(to + one)) target->Get<Text>()->text = FindInScene(from + one)->Get<Text>()->text;
}

std::vector<Ref<Panel>> MainCenterUI::Popups() const {   // over whatever tab, the one in front last
  std::vector<Ref<Panel>> open;
  for (Object* one : tabs->Children())
    if (auto popup = one->Get<Panel>(); popup && one->ActiveSelf()) open.push_back(popup);
  return open;
}
// Popups belong to no particular tab, so they are closed on every opening and closing, or they
// would be left lying over the next tab.
void MainCenterUI::Open(int tab, bool on) {
  for (auto& popup : Popups()) popup->object().SetActive(false);
  switch (tab) {
    case Information: return the<InformationUI>().SetInfoPanel(on);
    case Skills: return the<CharSkillUI>().CharSkillPanelOn(on);
    case Bag: return the<InventoryUI>().SetInventoryPanel(on);
    case Store: return the<InAppShopUI>().ClickShopButton(on);
    case Settings: return the<SettingUI>().SettingPanelOn(on);
    case Artifacts: return the<ArtifactUI>().ClickArtifactPopup(on);
    default: return;
  }
}
// This works on the tab in nowSelectOption. Switch the old one off before changing that number, or
// it stays lit beside the new one.
void MainCenterUI::Focus(bool on) {
  auto tab = tabs->Find(std::string("TabMenu/") + kTabs[nowSelectOption]);
  tab->Get<Image>()->picture = on ? "frame/tab-on" : "frame/tab-off";
  tab->Find("TabFocus")->Get<Text>()->color = on ? glm::vec4(0.9647059f, 0.8823529f, 0.6117647f, 1) : glm::vec4(0.91768f, 0.9025157f, 1, 1);
  if (on) focusLine->SetParent(*tab, false);
}
// A number outside the tabs is ignored, and the tab that is already open only clicks, without
// being built up again.
void MainCenterUI::SetTab(int n) {
  if (n < 0 || n >= TabCount) return;
  if (n == nowSelectOption) return the<SoundEffectManager>().UseButtonSound();
  Open(nowSelectOption, false);
  SetForceTab(n);
}
void MainCenterUI::SetForceTab(int n) {
  if (n < 0 || n >= TabCount) return;
  Focus(false);
  nowSelectOption = n;
  Open(n, true);
  Focus(true);
  the<SoundEffectManager>().UsePopupOnSound();
}

// ---- dots
void MainCenterUI::SetDot(const char* tab, bool on, int n, bool selectTab) {
  tabs->Find(std::string("TabMenu/") + tab + "/Notify")->SetActive(on);
  // An unlit dot leaves the choice alone. A lit one only moves highlight and number; the panel
  // itself is opened later by SetOptionPanelOn.
  if (!on || !selectTab) return;
  Focus(false);
  nowSelectOption = n;
}
void MainCenterUI::SetNotifySkillTab(bool selectTab) {
  SetDot("SkillTab", EnvironmentSet::skillPointNotify == 1 && the<NotifyManager>().getSkillPoint, Skills, selectTab);
}
void MainCenterUI::SetNotifyInvenTab(bool selectTab) {
  using E = EnvironmentSet;
  auto& news = the<NotifyManager>();
  // Any one of the three settings is enough for the item list to count. equipSubWeaponPossible
  // lights the dot even with all three off.
  bool asked = E::itemUniqueNotify == 1 || E::itemEquipmentNotify == 1 || E::itemEtcNotify == 1;
  bool on = news.equipSubWeaponPossible || (asked && news.ItemListCountNotZero());
  SetDot("InvenTab", on, Bag, selectTab);
  if (on && selectTab) the<InventoryUI>().SetInvenItemTypeView(0);
}
void MainCenterUI::SetNotifyArtifactTab(bool selectTab) {
  the<NotifyManager>().CheckArtifact();
  SetDot("ArtifactTab", the<NotifyManager>().artifactPossible, Artifacts, selectTab);
}

// ---- the boss's health: the red bar jumps, the orange one trails behind it
void MainCenterUI::SetBossHealthBar(float per, float origin, Ref<Object> obj) {
  origin = std::max(origin, 0.0f), per = std::max(per, 0.0f);
  // For another boss the orange bar starts at its health before the hit. For the same one it is
  // only ever raised here: if it still trails at 0.8 when a hit goes from 0.7 to 0.6, it goes on
  // down from 0.8 without a jump.
  if (obj != pastObj) {
    pastObj = obj;
    pastHpLerp = origin;
  } else if (pastHpLerp < origin) {
    pastHpLerp = origin;
  }
  SayBossName();
  orange->value = pastHpLerp, nowHpLerp = per;
  // A routine left from the last hit would move the bar as well, and its wait at the end would
  // hide it in the middle of the fight.
  Stop("HpLerp");
  bossBar->SetActive(true);
  HpLerp();
}
Routine MainCenterUI::HpLerp() {
  red->value = nowHpLerp;
  float term = 0.05f;
  co_await Seconds(0.1f);
  while (true) {
    co_await Seconds(term);
    pastHpLerp += (nowHpLerp - pastHpLerp) * 0.05f;
    orange->value = pastHpLerp;
    // The gap never closes by itself, so within half a percent counts as arrived. With the boss at
    // 0 that test can't be met, as 0 * 1.005 is still 0; the second one ends the loop then.
    if (nowHpLerp * 1.005f > pastHpLerp || pastHpLerp < 0.005f) break;
    if (term > 0.031f) term -= 0.01f;
  }
  orange->value = nowHpLerp;
  // The next hit stops this routine, so the bar goes only after five seconds without one.
  co_await Seconds(5);
  bossBar->SetActive(false);
}
void MainCenterUI::SayBossName() {
  auto info = pastObj ? pastObj->Get<BossMonsterInfo>() : nullptr;
  bossName->text = info && !info->bossName.empty() ? info->bossName : "???";
}
// The routine is stopped along with the bar, so that it can't hide a bar shown again later.
void MainCenterUI::ForceDisableBossHealth() {
  Stop("HpLerp");
  bossBar->SetActive(false);
}

// ---- equipment presets
Routine MainCenterUI::OneFrameLaterSet() {   // when equipment and settings have loaded
  co_await NextStep();
  co_await NextStep();
  SetQuickEquipmentChangeTx();
}
void MainCenterUI::SetQuickEquipmentChangeTx() {
  auto& worn = the<EquipmentManager>();
  // A negative answer means that there is no other preset to change to, and then the switch isn't
  // offered.
  bool on = the<ControllerSettingUI>().changeQuickEquipment && worn.ChangePossibleOtherPreset() >= 0;
  presetSwitch->SetActive(on);
  if (on)
    presetSwitch->Find("Text")->Get<Text>()->text = Say("Inventory", "EquipPresetTitle") + " " + std::to_string(worn.nowPresetNum + 1);
}
// The switch is written anew even if nothing was changed, as it may have to disappear. Presets
// count from 0, but the text shows them from 1.
void MainCenterUI::ChangeQuickEquipment() {
  auto& worn = the<EquipmentManager>();
  if (int next = worn.ChangePossibleOtherPreset(); next >= 0) {
    the<SoundEffectManager>().UseEquipSound();
    worn.ChangePreset(next);
    the<InventoryUI>().ChangeEquipmentPreset(next);
  }
  SetQuickEquipmentChangeTx();
}

// ---- keys
KeyedPanel::Answer MainCenterUI::Keys(const PanelKeys& keys) {
  if (!panelOn) return Answer::Closed;
  if (!keys.back && !keys.menu) return Answer::Alone;
  auto& controls = the<ControllerSettingUI>();
  auto popups = Popups();
  // One press takes away one layer: first the controller settings, then, for the back key, the
  // popup in front through its own click, and last the menu. The menu key passes over popups and
  // closes the menu at once.
  if (controls.panelOn) controls.SetControllerSettingPanel(false);
  else if (keys.back && !popups.empty() && popups.back()->click) popups.back()->click({});
  else SetOptionPanelOn(false);
  return Answer::Acted;
}
