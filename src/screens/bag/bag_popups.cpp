// Two small popups of the bag: more slots for Vyre, and what a weapon's skill does.
#include "core/colored.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/skill_manager.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/main_center_ui.h"

// ---- more slots
void InventoryUI::SetPlusSlotPopupOn() {
  auto& bag = the<InventoryManager>();
  // The same call opens and closes: it closes an open popup, and at the highest slot level it does
  // not open one.
  plusSlotPopupOn = !plusSlotPopupOn && bag.GetPlusSlotLv() < InventoryManager::maxPlusSlot;
  auto popup = FindInScene("Canvas2/PlusSlotPopup");
  popup->SetActive(plusSlotPopupOn);
  the<SoundEffectManager>().UseButtonSound();
  if (!plusSlotPopupOn) return;
  int now = bag.GetMaxInvenNum();
  // One step is told as five slots: with 30 slots now, the text ends in "30 -> 35".
  popup->Find("Popup/ContentsTx")->Get<Text>()->text =
      Say("Inventory", "ExpansionInventory") + "\n" + std::to_string(now) + " -> " + std::to_string(now + 5);
  ShowPrice(*popup->Find("Popup/BuyItem"), {0, bag.PlusSlotPrice()});
}
void InventoryUI::ClickPlusSlot() {
  // When the upgrade does not go through, the popup stays open and nothing is drawn again.
  if (!plusSlotPopupOn || !the<InventoryManager>().UpgradePlusSlotLv()) return;
  SettingInventoryIconObjects();
  the<MainCenterUI>().ShowBalances();
  // The popup is known to be open here, so this call closes it and also makes the button sound.
  SetPlusSlotPopupOn();
}

// ---- a skill is told while its icon is held
ItemPtr InventoryUI::SecondItem() const { return the<EquipmentManager>().GetItemInfoWithEquipSlot(equipSlot); }
static Ref<Object> SkillBox(int pane) {
  return FindInScene(std::string("Canvas2/Popup_ItemDetail/Popup/") + (pane ? "Popup_Second" : "Popup") + "/SkillIcon/SkillInfoBox");
}
void InventoryUI::PointDownWeaponSkillInfo(int pane) {
  ItemPtr item = pane ? SecondItem() : chosen;
  auto box = SkillBox(pane);
  // The box opens even when the pane has no item; it then keeps the texts it had.
  box->SetActive(true);
  if (!item) return;
  auto& skills = the<SkillManager>();
  auto skill = static_cast<SkillName>(item->GetItemOptionValue(ItemOption::Skill));
  // Every ten item levels give one skill level, counted from 0. An item of level 27 gives 2, which
  // the title shows as Lv. 3 when nothing is added, while GetSkillContents gets the 2.
  int level = item->GetItemLevel() / 10;
  // Levels that come from outside the item: the hero's own skill, the artifacts and the equipment
  // that raises this skill. If they add up to more than 0, the texts are coloured.
  int more = the<CharSkillManager>().GetCharSkillLv(CharSkill::AllSkillUp) + the<ArtifactManager>().GetAmountPlusAllSkillLevel() +
             skills.GetEquipmentSkUpWithElemental(skill);
  auto say = [&](const char* part, const char* color, const std::string& text) {
    box->Find(part)->Get<Text>()->text = more > 0 ? Colored(color, text) : text;
  };
  say("TitleTx", "9355FF", skills.GetSkillName(skill) + " Lv." + std::to_string(level + more + 1));
  say("ContentsTx", "9E8BFF", skills.GetSkillContents(skill, level + more));
  box->Find("ElementalIcon")->Get<Image>()->picture = "UI/" + skills.GetSkillElemental(skill);
}
void InventoryUI::PointUpWeaponSkillInfo(int pane) { SkillBox(pane)->SetActive(false); }

// ---- the potion slots
bool InventoryUI::FitsQuickSlot() const { return chosen && touchInvenIcon && !Guest() && ItemInfo::IsPotionType(chosen->item) < Other; }
void InventoryUI::SetQuickThisItem(int slot) {   // each kind of potion has one slot
  if (!FitsQuickSlot()) return;
  ItemPtr item = chosen;
  // Has to be read before the loop, which may empty this very slot. Without it, touching a slot
  // that already holds the potion would fill it again instead of clearing it.
  bool was = quick[slot].item == item->item;
  // Both slots are searched, so a potion of the same kind gives way wherever it is. With the item
  // in slot 0 and a touch on slot 1, slot 0 is emptied and slot 1 filled: the potion moves.
  for (int other : {0, 1})
    if (!IsEmpty(quick[other].item) && ItemInfo::IsPotionType(quick[other].item) == ItemInfo::IsPotionType(item->item)) Empty(other);
  if (!was) Fill(slot, item->item);
  the<SoundEffectManager>().UseButtonSound();
  ShowQuickButtons();
}
void InventoryUI::ShowQuickButtons() const {
  for (int slot : {0, 1}) {
    auto button = FindInScene("Canvas2/Popup_ItemDetail/Popup/Popup/QuickItemBt" + std::to_string(slot));
    const QuickItem& now = quick[slot];
    // The buttons are set even while hidden, so they are right as soon as inventoryQuickSlotOn
    // lets them be seen.
    button->SetActive(inventoryQuickSlotOn);
    button->Find("Img")->SetActive(!IsEmpty(now.item));
    if (!IsEmpty(now.item)) button->Find("Img")->Get<Image>()->picture = ItemInfo::GetItemPath(now.item);
    button->Find("Text")->Get<Text>()->text = Counted(now.num);
  }
}
void InventoryUI::SetQuickItemBts() {
  inventoryQuickSlotOn = !inventoryQuickSlotOn;
  ShowQuickButtons();
  the<SoundEffectManager>().UseButtonSound();
}
