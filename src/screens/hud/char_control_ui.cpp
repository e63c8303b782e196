/*
 * Turns the HUD's buttons into the hero's actions and shows what the place around him offers.
 * Messages subscribed to in Wake reach Offer, which passes them to the Setting methods; each
 * updates its own flags and ends in ShowContexts. That shows separate buttons or, when Combined is
 * true, puts the foremost offer on the attack button. nowAttackBtType remembers which one, and
 * ClickAttackBt acts on it before it thinks of attacking. Held attacks and skills run as routines
 * until their End call. Apart from this, taken items go through a ring of feed rows that a timer
 * routine hides again.
 */
#include "screens/hud/char_control_ui.h"
#include "core/environment_set.h"
#include "core/offered.h"
#include "dungeon/portal_object_script.h"
#include "dungeon/quick_portal_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/quick_items.h"
#include "hero/body/char_controller.h"
#include "hero/learnt/skill_manager.h"
#include "hero/loot/drop_item_info.h"
#include "input/gamepad_manager.h"
#include "input/keyboard_checker.h"
#include "platform/objects/scene.h"
#include "screens/menu/controller_setting_ui.h"
#include "screens/town/dark_shop_ui.h"
#include "screens/town/goddess_ui.h"
#include "screens/town/portal_ui.h"
#include "screens/town/quest_ui.h"
#include "screens/town/shop_ui.h"
#include "screens/town/storage_ui.h"
#include "screens/town/upgrade_item_ui.h"

COMPONENT(CharControlUI, FIELDS(),
          OPERATIONS(ClickAttackBt, AttackFuncEnd, ClickSkillBt, SkillFuncEnd, ClickDashBt, ClickGetItemBt, ClickPortalBt,
                     ClickQuickPortalBt, ClickConversationBt));

static const std::string kFeed = "Canvas/NormalPanel/GetItemPanel";

void CharControlUI::Wake() {
  Listen<ButtonsChanged>(*this, &CharControlUI::KeyboardSet);
  Listen<DeviceChanged>(*this, &CharControlUI::SetShortBasicKeyBox);
  Listen<MovementKeysChanged>(*this, &CharControlUI::ApplyKeyPreset);
  Listen<Offered>(*this, &CharControlUI::Offer);
  Listen<ItemTaken>(*this, [](CharControlUI& hud, const ItemTaken& taken) { hud.GetItemInfoView(taken.item); });
  Listen<DashLoads>(*this, &CharControlUI::ShowDash);
  Listen<BagSaved>(*this, &CharControlUI::UpdateNowInvenSlotNum);
  Listen<DashRefused>(*this, [](CharControlUI& hud) { hud.dashBt->GetInChildren<Animator>()->SetTrigger("Fail"); });
  KeyboardSet();
}
void CharControlUI::ShowDash(const DashLoads& dash) {
  dashBt->SetActive(true);
  dashTx->text = dash.seconds, dashAccumTx->text = dash.left, dashGauge->amount = dash.share;
}
void CharControlUI::Offer(const Offered& here) {
  switch (here.what) {
    case Offered::Item: return SettingGetItemBt(here.on);
    case Offered::Talk:
      // The type is taken over only when talk is offered. When the offer ends,
      // SettingConversationBt clears it once nobody is left.
      if (here.on) SetConversationType(here.type);
      return SettingConversationBt(here.on);
    case Offered::Portal: return SettingPortalBt(here.on, here.type);
    case Offered::QuickPortal: return SettingQuickPortalBt(here.on, here.type);
  }
}
void CharControlUI::Start() {
  SetNowInvenSlotNum(EnvironmentSet::nowInvenSlotNumView);
  SetShortBasicKeyBox();   // all caps are there now
}

// ---- attack and skills repeat while they are held
void CharControlUI::ClickAttackBt() {
  // A combined button serves the offer first, and then no attack starts with this press.
  if (Combined() && UseContext()) return;
  // A second press while the routine runs must not start another, or the attacks would double.
  if (!Runs("AutoClickAttackRoutine")) AutoClickAttackRoutine();
}
// A tap is one shot. Who holds it then presses at every step: no pause grows until the next press, and all his speed counts.
Routine CharControlUI::AutoClickAttackRoutine() {
  the<CharController>().AttackFunc();
  // Released within this tenth of a second, the press stays a single attack. After it, one is
  // asked for every kStepSeconds.
  co_await Seconds(0.1f);
  while (true) {
    the<CharController>().AttackFunc();
    co_await Seconds(kStepSeconds);
  }
}
void CharControlUI::AttackFuncEnd() { Stop("AutoClickAttackRoutine"); }

void CharControlUI::ClickSkillBt(int sk) {
  // Also set while the routine runs, which reads it anew each round: pressing another skill
  // switches over without a restart.
  skNum = std::clamp(sk, 0, 2);
  if (!Runs("AutoClickSkillRoutine")) AutoClickSkillRoutine();
}
Routine CharControlUI::AutoClickSkillRoutine() {
  while (true) {
    auto& skills = the<SkillManager>();
    // A skill that isn't ready is passed over and tried again a tenth of a second later, so
    // holding the button uses it soon after its delay ends.
    if (the<CharController>().PossibleUseSkill() && skills.CheckSkillDelayZero(skNum)) skills.UseSkill(skNum);
    co_await Seconds(0.1f);
  }
}
void CharControlUI::SkillFuncEnd() { Stop("AutoClickSkillRoutine"); }

void CharControlUI::ClickDashBt() { the<CharController>().UseDashFunc(); }
void CharControlUI::ClickGetItemBt() { the<CharController>().GetItemFunc(); }
static void Turn(auto& screen, auto set) {   // opens one only in play: never over another
  // An open screen can be closed even while time stands still; opening needs a time scale above 0.
  if (screen.panelOn || TimeScale() > 0) (screen.*set)(!screen.panelOn);
}
void CharControlUI::ClickPortalBt() { Turn(the<PortalUI>(), &PortalUI::PortalPanelOn); }
void CharControlUI::ClickQuickPortalBt() { the<QuickPortalManager>().UseQuickPortal(); }
void CharControlUI::ClickConversationBt() {
  switch (conversationType) {
    case 1: return Turn(the<ShopUI>(), &ShopUI::SetShopPanel);
    case 2: return Turn(the<QuestUI>(), &QuestUI::SetQuestPanel);
    case 3: return Turn(the<UpgradeItemUI>(), &UpgradeItemUI::SetUpgradeItemPanel);
    case 4: return Turn(the<DarkShopUI>(), &DarkShopUI::SetShopPanel);
    case 5: return Turn(the<StorageUI>(), &StorageUI::SetStoragePanel);
    case 6: return Turn(the<GoddessUI>(), &GoddessUI::SetGoddessPanelOn);
    default: return;
  }
}

// ---- what the place offers
bool CharControlUI::Combined() const { return KeyboardChecker::isPC || the<ControllerSettingUI>().attackWithOptionFunction; }
// True when the press was used up. It goes by the icon now on the attack button, so the press does
// what the player sees.
bool CharControlUI::UseContext() {
  switch (nowAttackBtType) {
    case PickUp: return ClickGetItemBt(), true;
    case Talk: return ClickConversationBt(), true;
    case PortalDown:
    case PortalUp: return ClickPortalBt(), true;
    case QuickHome:
    case QuickDungeon: return ClickQuickPortalBt(), true;
    default: return false;
  }
}

void CharControlUI::ShowButton(const char* name, bool on, const char* icon) {   // on touch screens; icon: the only one it shows
  auto button = buttons->Find(std::string("RightPlusOptionBts/") + name);
  button->SetActive(on);
  // Null leaves the pictures alone, for buttons without any. An empty string matches none and
  // hides all four.
  if (icon)
    for (const char* one : {"Up", "Down", "GoHome", "GoDungeon"})
      if (auto picture = button->Find(one)) picture->SetActive(std::string_view(icon) == one);
}
void CharControlUI::SettingGetItemBt(bool on) {
  getItemOn = on;
  ShowContexts();
}
void CharControlUI::SettingConversationBt(bool on) {
  // Counted, because offers can overlap: after two begin and one ends, 1 is left and the button
  // stays. The floor at 0 keeps a surplus end from swallowing the next offer.
  conversationCnt = std::max(0, conversationCnt + (on ? 1 : -1));
  if (conversationCnt == 0) conversationType = 0;
  ShowContexts();
}
void CharControlUI::SettingPortalBt(bool on, int type) {
  using Portal = PortalObjectScript;
  // -1 stands for no portal, so that type 0 still counts as one.
  portalType = on ? type : -1;
  portalDownOn = on && (type == Portal::Down || type == Portal::FirstFloor || type == Portal::LastFloor);
  portalUpOn = on && (type == Portal::Up || type == Portal::ToOtherWorld || type == Portal::OtherWorldExit || type == Portal::SlimeDungeon);
  ShowContexts();
}
void CharControlUI::SettingQuickPortalBt(bool on, int type) {
  // Types under 100 lead home, the others to the dungeon. When combined, an earlier offer of the
  // other sort is kept: type 5 and then type 100 leave both on, and Foremost decides. Otherwise
  // the latest replaces it. An end clears both.
  quickPortalGoHomeOn = on && (type < 100 || (Combined() && quickPortalGoHomeOn));
  quickPortalGoDungeonOn = on && (type >= 100 || (Combined() && quickPortalGoDungeonOn));
  ShowContexts();
}

void CharControlUI::ShowContexts() {
  const bool apart = !Combined();
  ShowButton("GetItemBt", apart && getItemOn, nullptr);
  ShowButton("ConversationBt", apart && conversationCnt > 0, nullptr);
  // A portal type that is neither up nor down still gets its button, with no picture on it.
  ShowButton("PortalBt", apart && portalType >= 0, portalUpOn ? "Up" : portalDownOn ? "Down" : "");
  ShowButton("QuickPortalBt", apart && (quickPortalGoHomeOn || quickPortalGoDungeonOn), quickPortalGoHomeOn ? "GoHome" : "GoDungeon");
  // With separate buttons the attack button always goes back to Fight, also after a change of the
  // setting.
  SettingAttackBtChangeImage(apart ? Fight : Foremost());
}
int CharControlUI::Foremost() const {   // several apply: the highest is shown
  // Tested from the highest down: with an item on the ground and someone to talk to, Talk wins,
  // and the item waits until the talk is no longer offered.
  if (quickPortalGoDungeonOn) return QuickDungeon;
  if (quickPortalGoHomeOn) return QuickHome;
  if (portalUpOn) return PortalUp;
  if (portalDownOn) return PortalDown;
  if (conversationCnt > 0) return Talk;
  return getItemOn ? PickUp : Fight;
}
void CharControlUI::SettingAttackBtChangeImage(int now) {
  // Indexed by the same numbers that Foremost returns, so a new kind needs its icon at the
  // matching place.
  constexpr std::array icons{"Icon", "GetItemIcon", "ConversationIcon", "PortalDown", "PortalUp", "QuickGoHome", "QuickGoDungeon"};
  if (now == nowAttackBtType) return;
  auto button = buttons->Find("AttackBtReal");
  // The old icon is turned off while nowAttackBtType still names it.
  button->Find(icons[nowAttackBtType])->SetActive(false);
  button->Find(icons[now])->SetActive(true);
  nowAttackBtType = now;
  SetAttackShortKeyBox();
}

// ---- the feed
void CharControlUI::GetItemInfoView(ItemPtr item) {
  if (!item) return;
  // getItemCnt is the next row of a ring. When all are in use, the oldest is overwritten.
  auto row = FindInScene(kFeed + "/GetItemInfo" + std::to_string(getItemCnt));
  // The newest row goes behind its siblings. Off and on again gives a row that was still showing a
  // fresh start.
  row->MoveToLast();
  row->SetActive(false);
  row->SetActive(true);
  row->Find("Image")->Get<Image>()->picture = item->GetItemPath();
  row->Get<Image>()->picture = item->itemType == ItemType::Equipment && item->ThisItemRarity() >= 3 ? "frame/found-legend" : "frame/found";
  found[getItemCnt] = item;
  // Writes the names of all the rows, not only the new one, from the items kept in found.
  SayFoundItems();
  getItemViewTimer[getItemCnt] = 5;
  // Wraps at the number of timers, so found and the rows in the scene must be as many.
  getItemCnt = (getItemCnt + 1) % static_cast<int>(getItemViewTimer.size());
  if (!Runs("ItemInfoViewTimerRoutine")) ItemInfoViewTimerRoutine();
}
void CharControlUI::SayFoundItems() {
  for (size_t i = 0; i < found.size(); ++i)
    if (found[i]) FindInScene(kFeed + "/GetItemInfo" + std::to_string(i) + "/Text")->Get<Text>()->text = found[i]->GetItemName();
}
Routine CharControlUI::ItemInfoViewTimerRoutine() {
  for (bool shown = true; shown;) {
    // Counts in half seconds: a row set to 5 is hidden at the tenth step. An item taken between
    // two steps loses part of its first one.
    co_await Seconds(0.5f);
    shown = false;
    for (size_t i = 0; i < getItemViewTimer.size(); ++i) {
      float& left = getItemViewTimer[i];
      // Rows already run out are skipped. When none is left showing, the loop ends, and the next
      // item starts the routine again.
      if (left <= 0.1f) continue;
      left -= 0.5f;
      if (left < 0.1f) FindInScene(kFeed + "/GetItemInfo" + std::to_string(i))->SetActive(false);
      else shown = true;
    }
  }
}
void CharControlUI::UpdateNowInvenSlotNum() {
  auto counter = FindInScene(kFeed + "/NowInvenSlotNum");
  // Each new row moves itself to the end, so the counter has to move there again to stay last.
  counter->MoveToLast();
  auto& bag = the<InventoryManager>();
  counter->Get<Text>()->text = std::to_string(bag.GetCurInvenNum()) + " / " + std::to_string(bag.maxInvenNum);
}
void CharControlUI::SetNowInvenSlotNum(bool on) {
  FindInScene(kFeed + "/NowInvenSlotNum")->SetActive(on);
  // Written again on showing, so the number is right from the start.
  if (on) UpdateNowInvenSlotNum();
}
