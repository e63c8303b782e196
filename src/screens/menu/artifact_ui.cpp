/*
 * Draws the artifact tab and carries out its buttons, while ArtifactManager keeps levels, prices,
 * notifications and the main artifact. A press on an icon sets nowSelectNum, and the contents
 * popup, the upgrade popup and the pack popup work on that number; -1 stands for none. After a
 * change the methods redraw from the manager and hold no copy of its values. DrawIcons has to run
 * before ShowContents and ShowFirstNews, since they read the icon widgets it fills.
 */
#include "screens/menu/artifact_ui.h"
#include "core/colored.h"
#include "core/message_popup_ui.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/notify_manager.h"
#include "hero/body/player_info.h"
#include "platform/drawing/animator.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/store/in_app_purchase_manager.h"

COMPONENT(ArtifactUI, FIELDS(),
          OPERATIONS(SetArtifactContentsPopup, ClickBuyReadyButton, ClickTryBuyButton, ClickSetMainArtifact, ClickArtifactInfoButton,
                     SetAllArtifactNotificationButton, SetArtifactNotificationButton, SetItemNameBox, BuyMatPopupOn));

static ArtifactManager& Artifacts() { return the<ArtifactManager>(); }
static std::string PictureOf(int n) { return "Artifact/" + NameOf(static_cast<ArtifactName>(n)); }
static void Sound(bool opens) { opens ? the<SoundEffectManager>().UsePopupOnSound() : the<SoundEffectManager>().UseButtonSound(); }

// ---- the tab
void ArtifactUI::ClickArtifactPopup(bool on) {
  Sound(on);
  tab->SetActive(on);
  infoPopup->SetActive(on);
  contentsPopup->SetActive(false);
  nowSelectNum = -1;
  if (on) {
    DrawIcons();
    ShowSwitches();
    return ShowFirstNews();
  }
  // The upgrade and pack popups hang under Canvas2, outside the tab, so hiding the tab leaves them
  // standing. The flag goes too, or Keys and PurchaseOkCashArtMat would take the popup for open.
  artifactUpgardePopupOn = false;
  upgradePopup->SetActive(false);
  packPopup->SetActive(false);
  ShowNews();
}
void ArtifactUI::ClickArtifactInfoButton(bool on) {
  // Asked before SetActive, or the popup would already count as open and the opening sound would
  // never play.
  Sound(on && !infoPopup->ActiveSelf());
  infoPopup->SetActive(on);
  if (!on) return;
  contentsPopup->SetActive(false);
  nowSelectNum = -1;
  DrawIcons();
}
void ArtifactUI::ShowNews() {
  the<MainCenterUI>().SetNotifyArtifactTab(false);
  the<InventoryUI>().SetNotifyBtWithArtifact();
}

// ---- all of them
void ArtifactUI::DrawIcons() {
  FitIcons(icons, ArtifactManager::artifactNum, *list->Find("Contents"), [this](int n) { SetArtifactContentsPopup(n); });
  for (int n = 0; n < ArtifactManager::artifactNum; ++n) DrawIcon(n);
}
void ArtifactUI::DrawIcon(int n) {
  int lv = Artifacts().GetArtifactLevel(n);
  auto item = icons[n]->Find("GradeFrame/ItemIcon")->Get<Image>();
  item->picture = PictureOf(n);
  item->color = lv < 1 ? glm::vec4(0.45f, 0.45f, 0.45f, 1) : glm::vec4(1);
  // A level below 1 means not made yet: no text and a darkened picture. With a highest level of 5,
  // level 3 reads +3 and level 5 reads M.
  icons[n]->Find("Text")->Get<Text>()->text = lv < 1                                    ? ""
                                              : lv < Artifacts().GetArtifactMaxLevel(n) ? "+" + std::to_string(lv)
                                                                                        : Colored("FF9F40", "M");
  icons[n]->Find("Focus")->SetActive(n == nowSelectNum);
  icons[n]->Find("Notify")->SetActive(Artifacts().GetUpgradePossibleArtifact(n));
  icons[n]->Find("Worn")->Get<Image>()->picture = "icon/crown";
  icons[n]->Find("Worn")->SetActive(n == Artifacts().GetMainArtifactNum());
}
void ArtifactUI::ShowFirstNews() {
  auto grid = list->Find("Contents")->Get<Widget>();
  for (int n = 0; n < ArtifactManager::artifactNum; ++n) {
    // Needs both: the player wants to hear of it and it can be raised. Without such an artifact
    // the list stays where it is.
    if (!Artifacts().GetArtifactNotificationOn(n) || !Artifacts().GetUpgradePossibleArtifact(n)) continue;
    float row = icons[n]->Get<Widget>()->size.y + grid->gap;
    // Counts the whole rows above the icon: with 5 columns, n = 13 gives 13 / 5 = 2, and an icon
    // 100 high with a gap of 10 scrolls by 220.
    return list->SetOffset({0, row * static_cast<float>(n / grid->columns)});
  }
}

// ---- the chosen one
void ArtifactUI::SetArtifactContentsPopup(int n) {
  Sound(n >= 0 && !contentsPopup->ActiveSelf());
  nowSelectNum = n;
  contentsPopup->SetActive(n >= 0);
  infoPopup->SetActive(n < 0);
  DrawIcons();
  if (n >= 0) ShowContents();
}
void ArtifactUI::ShowContents() {
  int n = nowSelectNum, lv = Artifacts().GetArtifactLevel(n), highest = Artifacts().GetArtifactMaxLevel(n);
  bool main = n == Artifacts().GetMainArtifactNum();
  name->text = ArtifactManager::GetArtifactName(n, lv, true);
  level->text = lv < 1 ? "" : lv < highest ? std::to_string(lv) + " / " + std::to_string(highest) : Say("Artifacts", "HighestLv");
  // An artifact not yet made shows what level 1 would give.
  gifts->text = ArtifactManager::GetArtifactAbilitys(n, std::max(lv, 1), false);
  const auto icon = icons[n]->Find("GradeFrame/ItemIcon")->Get<Image>();
  picture->picture = icon->picture, picture->color = icon->color;   // dark until it is made
  buyButton->SetActive(lv < highest);
  buyButton->Find("Text")->Get<Text>()->text = lv < 1 ? Say("Inventory", "Create") : Say("UpgradeUI", "Upgrade");
  // At most one of the two buttons shows, and neither before the artifact is made.
  setMain->SetActive(lv > 0 && !main);
  unsetMain->SetActive(lv > 0 && main);
  ShowSwitches();
}
void ArtifactUI::ClickSetMainArtifact(bool on) {
  Sound(false);
  on ? Artifacts().SetMainArtifact(nowSelectNum, Artifacts().GetArtifactLevel(nowSelectNum)) : Artifacts().SetMainArtifact(-1, 0);
  DrawIcons();
  ShowContents();
  SetInventoryArtifactIcon();
}
void ArtifactUI::SetInventoryArtifactIcon() {
  int n = Artifacts().GetMainArtifactNum();
  auto view = FindInScene("Canvas/OptionPanel/InvenPanel/Panel/Left_Panel/Artifact");
  view->Find("Icon")->SetActive(n < 0);
  view->Find("ItemIcon")->SetActive(n >= 0);
  if (n >= 0) view->Find("ItemIcon")->Get<Image>()->picture = PictureOf(n);
}

// ---- whether he wants to hear of them
void ArtifactUI::ShowSwitches() {
  watched->picture = Artifacts().GetArtifactNotificationOn(nowSelectNum) ? "frame/tick-on" : "frame/tick-off";
  allWatched->picture = Artifacts().GetAllArtifactNotificationOn() ? "frame/tick-on" : "frame/tick-off";
}
void ArtifactUI::SetAllArtifactNotificationButton() {
  Artifacts().SetAllArtifactNotificationOn(!Artifacts().GetAllArtifactNotificationOn());
  ShowSwitches();
  Sound(false);
}
void ArtifactUI::SetArtifactNotificationButton() {
  Artifacts().SetArtifactNotificationOn(nowSelectNum, !Artifacts().GetArtifactNotificationOn(nowSelectNum));
  ShowSwitches();
  Sound(false);
}

// ---- making and raising
void ArtifactUI::ClickBuyReadyButton(bool on) {
  Sound(on);
  int lv = Artifacts().GetArtifactLevel(nowSelectNum);
  // The price at the present level pays for the next one. Without one the popup stays as it was,
  // and ShowPrice, which needs the list to exist, isn't reached.
  if (on && !Artifacts().GetUpgradeMatInfo(nowSelectNum, lv)) return;
  artifactUpgardePopupOn = on;
  upgradePopup->SetActive(on);
  packPopup->SetActive(false);
  SetItemNameBox(-1);
  if (!on) return;
  auto say = [&](const char* part, const std::string& text) { upgradePopup->Find(part)->Get<Text>()->text = text; };
  say("Popup/Text_Title", ArtifactManager::GetArtifactName(nowSelectNum, lv + 1, true));
  say("Popup/Body/AbilText", ArtifactManager::GetArtifactAbilitys(nowSelectNum, lv + 1, true));
  say("Popup/UpgradeBt/Text", lv < 1 ? Say("Inventory", "Create") : Say("UpgradeUI", "Upgrade"));
  ShowPrice(nowSelectNum, lv);
  packButton->SetActive(Artifacts().GetPossibleBuyMaterials(nowSelectNum));
}
void ArtifactUI::ShowPrice(int n, int lv) {
  auto& price = *Artifacts().GetUpgradeMatInfo(n, lv);
  for (int row = 0; row < 15; ++row) {
    bool used = row < static_cast<int>(price.size());
    prices[row].object().SetActive(used);
    if (!used) continue;
    auto [item, num] = price[row];
    // Vyre is counted from the player's balance, the rest as materials. Holding exactly the price
    // is enough: 5 of 5 stays plain, 3 of 5 turns red.
    int have = item == ItemCode::Vyre ? the<PlayerInfo>().GetHaveVyres() : ArtifactManager::GetTotalMaterialNum(item);
    std::string text = "(" + Grouped(have) + " / " + Grouped(num) + ")";
    prices[row].Find("Img")->Get<Image>()->picture = ItemInfo::GetItemPath(item);
    prices[row].Find("Text_Value")->Get<Text>()->text = have < num ? Colored("F14E4B", text) : text;
  }
}
void ArtifactUI::SetItemNameBox(int row) {
  nameBox->object().SetActive(row >= 0);
  if (row < 0) return;
  auto& price = *Artifacts().GetUpgradeMatInfo(nowSelectNum, Artifacts().GetArtifactLevel(nowSelectNum));
  nameBox->Find("Text")->Get<Text>()->text = ItemInfo::New(1, price.at(row).item, 1)->GetItemName();
  const vec2 at = prices[row].OnScreen();
  // Half of both heights plus 10 lifts the box clear of the row: heights of 80 and 40 give 70.
  nameBox->SetOnScreen(at + vec2(0, 0.5f * (prices[row].Extent().y + nameBox->size.y) + 10));
  // How far the box may stand from the middle and keep 30 inside the popup: widths of 800 and 200
  // leave 400 - 30 - 100 = 270 each way. It must not fall below 0, as std::clamp needs its bounds
  // in order.
  const float room = upgradePopup->Find("Popup")->Get<Widget>()->Extent().x / 2 - 30 - nameBox->Extent().x / 2;
  nameBox->position.x = std::clamp(nameBox->position.x, -room, room);
}

// ---- the store's pack
void ArtifactUI::BuyMatPopupOn(bool on) {
  if (!on) {
    Sound(false);
    return packPopup->SetActive(false);
  }
  std::vector<ItemCode> pack;
  // The price of the last step: with a highest level of 5, the one at level 4. Vyre is left out,
  // so it takes neither a row nor a bag slot here.
  for (auto& [item, num] : *Artifacts().GetUpgradeMatInfo(nowSelectNum, Artifacts().GetArtifactMaxLevel(nowSelectNum) - 1))
    if (item != ItemCode::Vyre) pack.push_back(item);
  auto& bag = the<InventoryManager>();
  int needed = static_cast<int>(pack.size());
  // One free slot for each kind: 5 kinds and 96 used of 100 need 101, which is refused; 95 used
  // just fits.
  if (bag.GetMaxInvenNum() < needed + bag.GetCurInvenNum()) return Refuse("CashShop/Neads5InvenSlot", std::to_string(needed));
  packPopup->SetActive(true);
  Sound(false);
  for (int row = 0; row < 15; ++row) {
    packRows[row].object().SetActive(row < needed);
    if (row < needed) packRows[row].Find("Img")->Get<Image>()->picture = ItemInfo::GetItemPath(pack[row]);
  }
  the<InAppPurchaseManager>().SetArtMatEvilStones(pack, 200);
}
void ArtifactUI::PurchaseOkCashArtMat() {
  packPopup->SetActive(false);
  // Runs the opening again so that the prices count the new materials.
  if (artifactUpgardePopupOn) ClickBuyReadyButton(true);
}

void ArtifactUI::ClickTryBuyButton() {
  // Nothing is redrawn on a refusal; the popup stays open.
  if (!Artifacts().TryBuyArtifact(nowSelectNum)) return;
  ClickBuyReadyButton(false);
  DrawIcons();
  ShowContents();
  for (auto& animator : contentsPopup->AllInChildren<Animator>()) animator->SetTrigger("on");
  ShowNews();
  the<MainCenterUI>().ShowBalances();
  the<InventoryUI>().changeInvenItemOn = true;
}

// ---- keys
KeyedPanel::Answer ArtifactUI::Keys(const PanelKeys& keys) {
  // Back is taken only while the upgrade popup is open and this tab is in view.
  if (!keys.back || !artifactUpgardePopupOn || !the<MainCenterUI>().Shows(MainCenterUI::Artifacts)) return Answer::Closed;
  // The pack popup closes first, so one press removes one layer.
  if (packPopup->ActiveSelf()) BuyMatPopupOn(false);
  else ClickBuyReadyButton(false);
  return Answer::Acted;
}
