/*
 * Spends jewels on the chosen item and shows the old and the new options side by side.
 * ClickJewelPopup picks the kind, and ClickUseJewel pays for one and changes a copy of the item.
 * The first four kinds are then written into the item at once by ApplyJewel; Abyss and Chance wait
 * until ClickSetBeforeOption or ClickSetChangeOption decides. While jewelChangeInfo is set, a
 * result is on show, and CheckButtonInJewelPopup clears it for the next use. CancelJewelPopup
 * refuses to close during a pending choice, whereas CloseJewels closes without asking.
 */
#include "screens/bag/jewels.h"
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/owned.h"
#include "platform/drawing/animator.h"
#include "platform/objects/json.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/item_views.h"

// The values are item code offsets and button names, and their order counts too: kinds up to Fate
// can be exchanged for the one three places on, and kinds from Abyss on leave a choice.
enum Jewel { Potential, Chaos, Fate, Evolution, Abyss, Chance };
static const std::string kJewelPopup = "Canvas2/JewelPopup/Popup/";
static ItemCode Code(int kind) { return ItemCode::JewelOfPotential + kind; }
static int Owned(int kind) { return the<InventoryManager>().GetTotalJewelNum(Code(kind)); }
static ItemPtr DeepCopy(const ItemPtr& item) { return ItemInfo::FromJson(item->ToJson()); }   // a clone would share its options

// ---- in the item popup
void Jewels::ShowJewels(const ItemInfo& item) const {
  auto body = FindInScene("Canvas2/Popup_ItemDetail/Popup/Popup");
  int rarity = item.ThisItemRarity();
  // One entry for each Jewel, in the enum's order. It is a looser test than JewelRefusal: a button
  // can show for a locked item and the use still be refused.
  bool possible[] = {item.PlusOptionPossible(), item.plusOptionNum > 0, true, rarity == 2, item.plusOptionNum > 0, true};
  for (int kind = Potential; kind <= Chance; ++kind) {
    // A zero here hides the button, whether no jewel is owned or the item can't take one.
    int count = !Guest() && item.itemType == ItemType::Equipment && rarity > 1 && possible[kind] ? Owned(kind) : 0;
    auto button = body->Find("JewelContents/" + std::to_string(kind));
    button->SetActive(count > 0);
    button->Find("Text")->Get<Text>()->text = count > 999 ? "999+" : std::to_string(count);
  }
}

// ---- the popup
void Jewels::ClickJewelPopup(int kind) {
  ItemPtr item = chosen;
  if (!item || Owned(kind) < 1) return the<SoundEffectManager>().UseErrorSound();
  jewelNum = kind, jewelPopupOn = true;
  // With no changed copy yet, the right-hand list stays empty and nothing counts as a pending
  // choice.
  jewelBeforeInfo = DeepCopy(item), jewelChangeInfo = nullptr;
  the<SoundEffectManager>().UsePopupOnSound();
  FindInScene("Canvas2/JewelPopup")->SetActive(true);
  std::string name = NameOf(Code(kind));
  FindInScene(kJewelPopup + "Title")->Get<Text>()->text = Say("ItemUsingItem", name);
  FindInScene(kJewelPopup + "Contents")->Get<Text>()->text = Say("ItemUsingItem", name + "UseMent");
  DrawItem(*FindInScene(kJewelPopup + "Item"), *item);
  // Has to follow DrawItem, which writes the same text and leaves it empty for equipment.
  FindInScene(kJewelPopup + "Item/Text")->Get<Text>()->text = "Lv." + std::to_string(item->GetItemLevel());
  SetJewelPopupDetailInfos();
  SetNowJewelPopupHaveJewel();
  ShowJewelButtons(true, false, false);
}
void Jewels::ShowJewelButtons(bool use, bool check, bool choice) {
  auto show = [](const char* button, bool on) { FindInScene(kJewelPopup + "Buttons/" + button)->SetActive(on); };
  show("UseBt", use);
  show("CheckBt", check);
  show("SelectBeforeOption", choice);
  show("SelectAfterOption", choice);
}
void Jewels::SetNowJewelPopupHaveJewel() const {
  FindInScene(kJewelPopup + "JewelNumber/Icon")->Get<Image>()->picture = ItemInfo::GetItemPath(Code(jewelNum));
  FindInScene(kJewelPopup + "JewelNumber/Text")->Get<Text>()->text = std::to_string(Owned(jewelNum));
  // Offered only when at least one exchange can be paid, so the slider's maximum starts at 1 or
  // more.
  FindInScene(kJewelPopup + "JewelNumber/Button_Add")->SetActive(jewelNum <= Fate && Owned(jewelNum) >= exchangePrice);
}
void Jewels::SetJewelPopupDetailInfos() const {
  auto before = FindInScene(kJewelPopup + "OriginalScrollRect/Content"), after = FindInScene(kJewelPopup + "ChangeScrollRect/Content");
  ShowOptions(*before, jewelBeforeInfo, nullptr);
  ShowOptions(*after, jewelChangeInfo, jewelBeforeInfo);
  // Fades the old option that the result replaces. Evolution adds a row instead, so nothing fades.
  // The other rows go back to 1, as they are used again.
  for (int n = 0; n < 10; ++n)
    before->Find("Option" + std::to_string(n))->Get<Widget>()->alpha =
        jewelChangeInfo && n == optionNum && jewelNum != Evolution ? 0.45f : 1;
}

// ---- using one
const char* Jewels::JewelRefusal(ItemInfo& item) const {
  bool plus = jewelNum == Chaos || jewelNum == Abyss, basic = jewelNum == Fate || jewelNum == Chance;
  if (item.ThisItemRarity() < 2 || (jewelNum == Potential && !item.PlusOptionPossible()) || (plus && item.plusOptionNum < 1)) return "";
  // Returns ahead of the lock test: Potential adds an option and replaces none, so it works on a
  // locked item too.
  if (jewelNum == Potential) return nullptr;
  if (item.GetLock()) return "ImpossibleChangeGrade";
  if (basic && item.itemOptionNum <= item.FirstRandomOption()) return "";
  if (basic && item.GetImpossibleOptionGrade() > 0) return "ImpossibleChangeGradeOptionOne";
  // Rarities below 2 were turned away above, so this text is for items already above 2.
  return jewelNum == Evolution && item.ThisItemRarity() != 2 ? "NotUniqueError" : nullptr;
}
// Rolls on the item passed in and returns the number of the option concerned, which becomes
// optionNum. For Evolution a returned 6 means row 5.
static int Change(ItemInfo& item, int kind) {
  switch (kind) {
    case Potential: return item.SetPlusOptionOne();
    case Evolution: return item.UpgradeItemRarity(item.ThisItemRarity(), item.itemOptionNum, item.plusOptionNum) - 1;   // the last is new
    case Chaos:
    case Abyss: return item.ChangePlusOptionOne();
    default: return item.ChangeBasicOptionOne();
  }
}
void Jewels::ClickUseJewel() {
  auto& sounds = the<SoundEffectManager>();
  auto& bag = the<InventoryManager>();
  ItemPtr item = chosen;
  // Asked again at each use, since the popup stays open and the last jewel may be spent.
  if (!item || Guest() || Owned(jewelNum) < 1) return sounds.UseErrorSound();
  // Tested before the payment, so an unsuitable item costs no jewel.
  if (const char* why = JewelRefusal(*item)) return *why ? Refuse(std::string("Inventory/") + why) : sounds.UseErrorSound();
  if (!bag.UseJewelFromInventoryAndStorage(Code(jewelNum), 1)) return;
  // Fresh copies for each use: the roll below touches only the second, and the real item stays as
  // it is until ApplyJewel.
  jewelBeforeInfo = DeepCopy(item), jewelChangeInfo = DeepCopy(item);
  optionNum = Change(*jewelChangeInfo, jewelNum);
  bool chooses = jewelNum >= Abyss;
  // Must come after Change, because ApplyJewel reads optionNum and the changed copy.
  if (!chooses) ApplyJewel(item);
  sounds.UseMissionClearSound();
  SetJewelPopupDetailInfos();
  SetNowJewelPopupHaveJewel();
  ShowJewelButtons(false, !chooses, chooses);
  // Scrolls both lists to the changed row at 48 a row: option 7 gives 3 * 48 = 144, while options
  // up to 4 leave the list at the top.
  for (const char* list : {"OriginalScrollRect", "ChangeScrollRect"})
    FindInScene(kJewelPopup + list)->Get<Scroll>()->SetOffset({0, 48.f * static_cast<float>(std::max(0, optionNum - 4))});
  FindInScene(kJewelPopup + "ChangeScrollRect")->Get<Animator>()->Replay("New");
  ++useJewelCnt;
  SaveAfterJewels(20);
}
// The caller sets the threshold: 20 while jewels are being used, and with 1 a single unsaved use
// is enough.
void Jewels::SaveAfterJewels(int uses) {
  if (useJewelCnt < uses) return;
  useJewelCnt = 0;
  Tell(WorthSaving{});
}
void Jewels::ApplyJewel(const ItemPtr& item) {
  // The old option is read before the item is overwritten. The assignment goes into the existing
  // object, so whoever holds this pointer sees the change, and the further copy keeps the item
  // from sharing options with jewelChangeInfo. End, where no option stood before, is passed on as
  // Number.
  ItemOption lost = item->GetItemOption(optionNum);
  *item = *DeepCopy(jewelChangeInfo);
  ItemChanged(item, lost == ItemOption::End ? ItemOption::Number : lost);
}

// ---- seen, or chosen
void Jewels::CheckButtonInJewelPopup() {
  // Another use would be refused here: after Evolution the rarity is no longer 2, or there is no
  // room for a further plus option. So the popup closes.
  if (jewelNum == Evolution || (jewelNum == Potential && jewelChangeInfo && !jewelChangeInfo->PlusOptionPossible()))
    return CancelJewelPopup();
  // The result becomes the starting point of the next use. If the old item was kept there is no
  // result, and the old copy stays.
  if (jewelChangeInfo) jewelBeforeInfo = std::exchange(jewelChangeInfo, nullptr);
  SetJewelPopupDetailInfos();
  ShowJewelButtons(true, false, false);
  the<SoundEffectManager>().UseButtonSound();
}
void Jewels::ClickSetBeforeOption() {
  // Dropping the result is enough to keep the old item, which was never changed.
  jewelChangeInfo = nullptr;
  CheckButtonInJewelPopup();
}
void Jewels::ClickSetChangeOption() {
  ItemPtr item = chosen;
  if (!item || !jewelChangeInfo) return the<SoundEffectManager>().UseErrorSound();
  // Applied first, as the next call moves the result out of jewelChangeInfo.
  ApplyJewel(item);
  CheckButtonInJewelPopup();
}
// The kind has to be tested as well: with the first four kinds a result is on show too, but it is
// already applied.
bool Jewels::ChoicePending() const { return jewelPopupOn && jewelNum >= Abyss && jewelChangeInfo; }
void Jewels::CancelJewelPopup() {
  if (ChoicePending()) {
    std::string text = Filled(Say("Inventory", "OnlyChoosError"), "{TARGET0}", Say("Inventory", "SelectBeforeOption"));
    text = Filled(text, "{TARGET1}", Say("Inventory", "SelectChangeOption"));
    return the<MessagePopupUI>().SetMessagePopup(text, MessagePopupUI::Error);
  }
  CloseJewels();
  the<SoundEffectManager>().UseButtonSound();
  ShowChosen();
}
// Closes one layer at a time, the exchange before the jewel popup. It returns true even when a
// pending choice keeps the popup open, so the caller doesn't take it for closed.
bool Jewels::CloseFrontOfJewels() {
  if (FindInScene("Canvas2/UpgradeJewelPanel")->ActiveSelf()) SetUpgradeJewelPanel(false);
  else if (jewelPopupOn) CancelJewelPopup();
  else return false;
  return true;
}
void Jewels::CloseJewels() {
  jewelPopupOn = false;
  jewelBeforeInfo = jewelChangeInfo = nullptr;
  for (const char* popup : {"Canvas2/JewelPopup", "Canvas2/UpgradeJewelPanel"}) FindInScene(popup)->SetActive(false);
}
