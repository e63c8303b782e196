// The popup that shows one item, beside the one that is worn in its place.
#include "core/colored.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"

static const std::string kPopup = "Canvas2/Popup_ItemDetail";
// One colour for each rarity from 0 to 5, the same range as iconFrame; 3 and 4 look alike. The
// index isn't checked, so a new rarity needs an entry in both.
static constexpr glm::vec4 kLineColors[] = {{1, 0.9776f, 0.5912f, 0.6f},   {0.2157f, 0.4627f, 0.9529f, 0.6f},
                                            {0.4794f, 0.2421f, 1, 0.698f}, {1, 0.698f, 0.0824f, 0.6f},
                                            {1, 0.698f, 0.0824f, 0.6f},    {0.8994f, 0.2483f, 0.2291f, 0.6f}};

// Grades 0 to 5 have words, and only 5 is coloured. A negative grade gives an empty text, by which
// ShowContents knows to hide the whole grade field.
static std::string GradeWord(int grade) {
  static constexpr const char* words[] = {"Lowest", "Low", "Mid", "High", "Highest", "Legend"};
  if (grade < 0) return "";
  if (grade > 5) return "???";
  std::string word = Say("Inventory", words[grade]);
  return grade == 5 ? Colored("FF961A", word) : word;
}

static void ShowResetDot(Object& dot, ItemInfo& item) {   // as long as he can't pay it stays as it was
  Price price = GradeResetPrice(item);
  auto& hero = the<PlayerInfo>();
  if (hero.CheckGold(price.gold) && hero.CheckVyre(price.vyres))
    dot.SetActive(item.GetBaseOptionGrade() < (item.ThisItemRarity() < 2 ? 2 : 3));
}

// ---- parts of a pane
static void Write(Object& pane, const char* part, const std::string& text) { pane.Find(part)->Get<Text>()->text = text; }
// The part must exist in the pane, because what Find returns is used at once. ShowSkill therefore
// looks for TargetOnBt itself before drawing it.
static void Switch(Object& pane, const char* part, bool on) { pane.Find(part)->SetActive(on); }
static void Draw(Object& pane, const char* part, const std::string& picture) { pane.Find(part)->Get<Image>()->picture = picture; }

static void ShowHead(Object& pane, const ItemInfo& item, const std::string& frame) {
  Write(pane, "Text_ItemType", item.GetItemTypeName());
  Write(pane, "Text_ItemName", item.GetItemName());
  Write(pane, "Text_ItemLv", item.itemType == ItemType::Equipment ? "Lv." + std::to_string(item.GetItemLevel()) : "");
  pane.Find("Line")->Get<Image>()->color = kLineColors[item.ThisItemRarity()];
  Draw(pane, "ItemBox/GradeFrame", frame);
  Draw(pane, "ItemBox/GradeFrame/Item", item.GetItemPath());
  // Switched on for each item, since the pane is reused and ShowButtons may have hidden it for the
  // one before. ShowButtons has to run after this.
  Switch(pane, "LockBt", true);   // some screens hide it again
  Draw(pane, "LockBt", item.GetLock() ? "icon/lock" : "icon/unlock");
}
// Options, or what it is for and how many.
static void ShowContents(Object& pane, const ItemPtr& item, const ItemPtr& compared, bool secret) {
  bool equipment = item->itemType == ItemType::Equipment;
  // The pane keeps its scroll position between items, so it is put back to the top.
  pane.Find("ScrollRect")->Get<Scroll>()->SetOffset({0, 0});
  ShowOptions(*pane.Find("ScrollRect/Content"), item, compared, secret);
  // Equipment has neither a description nor a number; everything else has both.
  for (const char* part : {"ScrollRect/Content/Contents", "ItemBox/NumberArea"}) Switch(pane, part, !equipment);
  std::string grade = equipment ? GradeWord(item->GetBaseOptionGrade()) : "";
  Switch(pane, "ItemGrade", !grade.empty());
  Write(pane, "ItemGrade/Text", grade);
  // The texts below sit in parts that were just hidden for equipment, so they can keep their old
  // content.
  if (equipment) return ShowResetDot(*pane.Find("ItemGrade/Notify"), *item);
  Write(pane, "ScrollRect/Content/Contents/Text", item->GetItemInfoContents());
  Write(pane, "ItemBox/NumberArea/Text", std::to_string(item->GetItemOptionValue(ItemOption::Number)));
}
static void ShowSkill(Object& pane, const ItemInfo& item) {
  bool weapon = item.equipType == EquipmentType::Weapon;
  Switch(pane, "SkillIcon", weapon);
  if (!weapon) return;
  Draw(pane, "SkillIcon/SkillImg", "UI/SkillIcon/WeaponSkill/" + item.GetSkillName());
  if (!pane.Find("SkillIcon/TargetOnBt")) return;   // the second pane has none
  bool aims = Preferences::GetBool("SkillTargetOn" + std::to_string(item.GetItemOptionValue(ItemOption::Skill)));
  Draw(pane, "SkillIcon/TargetOnBt", aims ? "frame/tick-on" : "frame/tick-off");
}

// Head, contents and skill come first for both panes; then the second pane is finished, while the
// first goes on to jewels and buttons. That order matters, because ShowButtons hides or overwrites
// some of what the earlier steps drew.
void InventoryUI::SetDetailItemInfo(int pane, const ItemPtr& item, bool invenItem) {
  // A caller may pass an item that is gone: the popups close instead of showing old content.
  if (!item) return CloseItemPopups();
  auto body = FindInScene(kPopup + (pane == 0 ? "/Popup/Popup" : "/Popup/Popup_Second"));
  // The empty view has compared false, so the worn item in the second pane isn't compared with
  // anything, even though SubDetailItemInfoSet passes invenItem as true.
  const auto view = pane == 0 ? Shows() : ItemScreen::View{};
  ShowHead(*body, *item, iconFrame[item->ThisItemRarity()]);
  ShowContents(*body, item, invenItem && view.compared && !view.secret ? SecondItem() : nullptr, view.secret);
  ShowSkill(*body, *item);
  // Only weapons and rings have more than one slot to change between, as NextOfItsKind expects.
  if (pane == 1) return Switch(*body, "ChangeItemBt", item->equipType == EquipmentType::Weapon || item->equipType == EquipmentType::Ring);
  ShowJewels(*item);
  // This call switches between shown and hidden, so it is made only while the quick slot buttons
  // are open, to close them for the new item.
  if (inventoryQuickSlotOn) SetQuickItemBts();
  if (invenItem) ShowButtons(*body, *item);
}
void InventoryUI::ShowButtons(Object& pane, const ItemInfo& item) {
  bool equipment = item.itemType == ItemType::Equipment, uses = item.itemType == ItemType::UsingItem, own = !Guest();
  // Takes back what ShowHead and ShowContents have just switched on.
  if (!Shows().toLock)
    for (const char* part : {"LockBt", "ItemGrade"}) Switch(pane, part, false);
  // Materials are neither worn nor used, so they get no such button, whatever the view allows.
  Switch(pane, "MenuButtons/UseItem", Shows().toUse && (equipment || uses));
  Write(pane, "MenuButtons/UseItem/Text", Say("Inventory", equipment ? "Equip" : "Use"));
  // Rests on the order of the potion kinds: those before Other can go into a quick slot, and only
  // from the hero's own bag.
  Switch(pane, "MenuButtons/QuickItem", own && uses && ItemInfo::IsPotionType(item.item) < Other);
  Switch(pane, "MenuButtons/DropItem", own);
  ShowTrade(item);
}
void InventoryUI::SubDetailItemInfoSet() {
  ItemPtr worn = the<EquipmentManager>().GetItemInfoWithEquipSlot(equipSlot);
  // With an empty slot, or Slot::None for things that aren't worn, there is nothing to set beside
  // the item and the pane is hidden.
  FindInScene(kPopup + "/Popup/Popup_Second")->SetActive(worn != nullptr);
  if (worn) SetDetailItemInfo(1, worn, true);
}
// For closing by the player's hand; ShowItem calls CloseItemPopups directly, so that its own click
// is the only sound.
void InventoryUI::CancelItemDetailPopup() {
  CloseItemPopups();
  the<SoundEffectManager>().UseButtonSound();
}
