// The popup that shows one item, beside the one that is worn in its place.
#include "core/sound_effect_manager.h"
#include "items/inventory_manager.h"
#include "platform/scene.h"
#include "platform/storage.h"
#include "platform/texts.h"
#include "platform/widget.h"
#include "screens/inventory_ui.h"
#include "skills/skill_manager.h"

// Fills the two panes of the item popup: pane 0 with the picked item, pane 1 with the piece worn
// in equipSlot. SetDetailItemInfo writes a pane from top to bottom and gets each option line from
// OptionRow, which adds the gain or loss that Difference works out against the worn piece.
// SubDetailItemInfoSet runs the same method for pane 1. Both read equipSlot, so it has to name the
// item's slot before either is called. Neither turns the popup itself on; they fill it, or close
// it for a null item.
static const std::string kPopup = "Canvas2/Popup_ItemDetail";
// Indexed by rarity, so ThisItemRarity has to stay within 0 to 5; 3 and 4 share a colour.
static constexpr glm::vec4 kLineColors[] = {{1, 0.9776f, 0.5912f, 0.6f}, {0.2157f, 0.4627f, 0.9529f, 0.6f}, {0.4794f, 0.2421f, 1, 0.698f},
                                            {1, 0.698f, 0.0824f, 0.6f}, {1, 0.698f, 0.0824f, 0.6f}, {0.8994f, 0.2483f, 0.2291f, 0.6f}};

static std::string Colored(const char* color, const std::string& text) { return std::string("<color=#") + color + ">" + text + "</color>"; }
static bool IsMainStat(ItemOption kind) { return kind == ItemOption::Attack || kind == ItemOption::Defence; }
// Attack and defence get the short form here, other kinds their plain digits.
static std::string Amount(int64_t value, ItemOption kind) { return IsMainStat(kind) ? ChangeLongToShortString::GetString(value) : std::to_string(value); }

// What wearing it would change; it stands at the first option of each kind.
static std::string Difference(const ItemInfo& item, const ItemPtr& worn, int n, ItemOption kind) {
  if (!worn || !item.FirstOptionCheck(n)) return "";
  // A worn total below 0 counts as 0: with -1 there, 30 still shows as (+30), not (+31). Below,
  // the smaller is taken from the larger and the sign written by hand: 120 against 150 gives
  // (-30), and equal totals give nothing.
  int64_t now = item.GetAmountItemOptionValue(kind), then = std::max<int64_t>(0, worn->GetAmountItemOptionValue(kind));
  if (now > then) return " " + Colored("26C81C", "(+" + Amount(now - then, kind) + ")");
  return now < then ? " " + Colored("B70E0A", "(-" + Amount(then - now, kind) + ")") : "";
}

struct Row { std::string name, value; };
static Row OptionRow(const ItemInfo& item, const ItemPtr& worn, int n) {
  // n runs through the base options first and then the plus options: with 4 base options, n = 5 is
  // plus option 1.
  bool plus = n >= item.itemOptionNum;
  ItemOption kind = item.GetItemOption(n);
  int64_t value = plus ? item.GetPlusOptionValue(n - item.itemOptionNum) : item.GetItemOptionValue(n);
  std::string name = ItemInfo::GetItemOptionName(kind);
  // Here the value is the number of a skill, not an amount, so it is looked up by name and not
  // compared. Its level follows the item's: level 25 gives 25 / 10 + 1 = 3.
  if (kind == ItemOption::Skill) {
    std::string skill = the<SkillManager>().GetSkillName(static_cast<int>(value)) + " Lv." + std::to_string(item.GetItemLevel() / 10 + 1);
    return {Colored("934EE7", name), Colored("934EE7", skill)};
  }
  std::string text = IsMainStat(kind) ? Amount(value, kind) : ItemInfo::GetItemOptionValueString(value, kind);
  // Plus wins over special when both hold. Difference is joined on afterwards, so it keeps its own
  // green or red.
  if (const char* color = plus ? "D56B80" : n == item.CheckSpecialOption() ? "E26829" : nullptr) name = Colored(color, name), text = Colored(color, text);
  return {name, text + Difference(item, worn, n, kind)};
}
static std::string GradeWord(int grade) {
  static constexpr const char* words[] = {"Lowest", "Low", "Mid", "High", "Highest", "Legend"};
  // The empty word makes the caller hide the grade badge.
  if (grade < 0) return "";
  if (grade > 5) return "???";
  std::string word = Say("Inventory", words[grade]);
  return grade == 5 ? Colored("FF961A", word) : word;
}

void InventoryUI::SetDetailItemInfo(int pane, const ItemPtr& item, bool invenItem) {
  constexpr int rows = 10;
  // No item closes the whole popup, both panes, whichever pane was asked for.
  if (!item) {
    itemDetailPopupOn = false;
    return FindInScene(kPopup)->SetActive(false);
  }
  auto body = FindInScene(kPopup + (pane == 0 ? "/Popup/Popup" : "/Popup/Popup_Second"));
  auto say = [&](const std::string& part, const std::string& text) { body->Find(part)->Get<Text>()->text = text; };
  auto show = [&](const std::string& part, bool on) { body->Find(part)->SetActive(on); };
  bool equipment = item->itemType == ItemType::Equipment, weapon = item->equipType == EquipmentType::Weapon, compares = pane == 0 && invenItem;
  int rarity = item->ThisItemRarity();

  say("Text_ItemType", item->GetItemTypeName()), say("Text_ItemName", item->GetItemName());
  say("Text_ItemLv", equipment ? "Lv." + std::to_string(item->GetItemLevel()) : "");
  body->Find("Line")->Get<Image>()->color = kLineColors[rarity];
  body->Find("ItemBox/GradeFrame")->Get<Image>()->picture = iconFrame[rarity];
  body->Find("ItemBox/GradeFrame/Item")->Get<Image>()->picture = item->GetItemPath();
  body->Find("LockBt")->Get<Image>()->picture = item->GetLock() ? "icon/lock" : "icon/unlock";
  body->Find("ScrollRect")->Get<Scroll>()->SetOffset({0, 0});

  // Without a worn piece Difference returns an empty text, so the rows show bare values.
  ItemPtr worn = compares ? the<EquipmentManager>().GetItemInfoWithEquipSlot(equipSlot) : nullptr;
  int options = equipment ? item->itemOptionNum + item->plusOptionNum : 0;
  for (int n = 0; n < rows; ++n) {
    std::string row = "ScrollRect/Content/Option" + std::to_string(n);
    show(row, n < options);
    // Stops before OptionRow, which would ask the item for an option it doesn't have.
    if (n >= options) continue;
    auto [name, value] = OptionRow(*item, worn, n);
    say(row + "/Text_Name", name), say(row + "/Text_Value", value);
  }
  show("ScrollRect/Content/Contents", !equipment), show("ItemBox/NumberArea", !equipment);
  if (!equipment) {
    say("ScrollRect/Content/Contents/Text", item->GetItemInfoContents());
    say("ItemBox/NumberArea/Text", std::to_string(item->GetItemOptionValue(ItemOption::Number)));
  }
  std::string grade = equipment ? GradeWord(item->GetBaseOptionGrade()) : "";
  show("ItemGrade", !grade.empty()), say("ItemGrade/Text", grade);

  show("SkillIcon", weapon);
  if (weapon) {
    int skill = static_cast<int>(item->GetItemOptionValue(ItemOption::Skill));
    body->Find("SkillIcon/SkillImg")->Get<Image>()->picture = "UI/SkillIcon/WeaponSkill/" + item->GetSkillName();
    if (pane == 0) body->Find("SkillIcon/TargetOnBt")->Get<Image>()->picture = Preferences::GetBool("SkillTargetOn" + std::to_string(skill)) ? "frame/tick-on" : "frame/tick-off";
  }

  // The worn piece's pane ends here; the menu buttons below are set for pane 0.
  if (pane == 1) return show("ChangeItemBt", weapon || item->equipType == EquipmentType::Ring);
  if (inventoryQuickSlotOn) SetQuickItemBts();
  if (!compares) return;
  bool uses = item->itemType == ItemType::UsingItem;
  show("MenuButtons/UseItem", equipment || uses), say("MenuButtons/UseItem/Text", Say("Inventory", equipment ? "Equip" : "Use"));
  show("MenuButtons/QuickItem", uses && ItemInfo::IsPotionType(item->item) < Other);
  show("MenuButtons/DropItem", true);
}
void InventoryUI::SubDetailItemInfoSet() {
  ItemPtr worn = the<EquipmentManager>().GetItemInfoWithEquipSlot(equipSlot);
  FindInScene(kPopup + "/Popup/Popup_Second")->SetActive(worn != nullptr);
  // A null here would make SetDetailItemInfo close the popup with the picked item still in it.
  if (worn) SetDetailItemInfo(1, worn, true);
}
void InventoryUI::CancelItemDetailPopup() {
  if (inventoryQuickSlotOn) SetQuickItemBts();
  itemDetailPopupOn = false;
  FindInScene(kPopup)->SetActive(false);
  the<SoundEffectManager>().UseButtonSound();
}
