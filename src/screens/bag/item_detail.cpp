// The popup that shows one item, beside the one that is worn in its place.
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"

static const std::string kPopup = "Canvas2/Popup_ItemDetail";
static constexpr glm::vec4 kLineColors[] = {{1, 0.9776f, 0.5912f, 0.6f},   {0.2157f, 0.4627f, 0.9529f, 0.6f},
                                            {0.4794f, 0.2421f, 1, 0.698f}, {1, 0.698f, 0.0824f, 0.6f},
                                            {1, 0.698f, 0.0824f, 0.6f},    {0.8994f, 0.2483f, 0.2291f, 0.6f}};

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

void InventoryUI::SetDetailItemInfo(int pane, const ItemPtr& item, bool invenItem) {
  if (!item) return CloseItemPopups();
  auto body = FindInScene(kPopup + (pane == 0 ? "/Popup/Popup" : "/Popup/Popup_Second"));
  auto say = [&](const std::string& part, const std::string& text) { body->Find(part)->Get<Text>()->text = text; };
  auto show = [&](const std::string& part, bool on) { body->Find(part)->SetActive(on); };
  bool equipment = item->itemType == ItemType::Equipment, weapon = item->equipType == EquipmentType::Weapon,
       compares = pane == 0 && invenItem;
  int rarity = item->ThisItemRarity();

  say("Text_ItemType", item->GetItemTypeName()), say("Text_ItemName", item->GetItemName());
  say("Text_ItemLv", equipment ? "Lv." + std::to_string(item->GetItemLevel()) : "");
  body->Find("Line")->Get<Image>()->color = kLineColors[rarity];
  body->Find("ItemBox/GradeFrame")->Get<Image>()->picture = iconFrame[rarity];
  body->Find("ItemBox/GradeFrame/Item")->Get<Image>()->picture = item->GetItemPath();
  body->Find("LockBt")->Get<Image>()->picture = item->GetLock() ? "icon/lock" : "icon/unlock";
  body->Find("ScrollRect")->Get<Scroll>()->SetOffset({0, 0});

  ItemPtr worn =
      compares && (!Guest() || Guest()->Shows().compared) ? the<EquipmentManager>().GetItemInfoWithEquipSlot(equipSlot) : nullptr;
  ShowOptions(*body->Find("ScrollRect/Content"), item, worn);
  show("ScrollRect/Content/Contents", !equipment), show("ItemBox/NumberArea", !equipment);
  if (!equipment) {
    say("ScrollRect/Content/Contents/Text", item->GetItemInfoContents());
    say("ItemBox/NumberArea/Text", std::to_string(item->GetItemOptionValue(ItemOption::Number)));
  }
  std::string grade = equipment ? GradeWord(item->GetBaseOptionGrade()) : "";
  show("ItemGrade", !grade.empty()), say("ItemGrade/Text", grade);
  if (equipment) ShowResetDot(*body->Find("ItemGrade/Notify"), *item);
  if (pane == 0) ShowJewels(*item);

  show("SkillIcon", weapon);
  if (weapon) {
    int skill = static_cast<int>(item->GetItemOptionValue(ItemOption::Skill));
    body->Find("SkillIcon/SkillImg")->Get<Image>()->picture = "UI/SkillIcon/WeaponSkill/" + item->GetSkillName();
    if (pane == 0)
      body->Find("SkillIcon/TargetOnBt")->Get<Image>()->picture =
          Preferences::GetBool("SkillTargetOn" + std::to_string(skill)) ? "frame/tick-on" : "frame/tick-off";
  }

  if (pane == 1) return show("ChangeItemBt", weapon || item->equipType == EquipmentType::Ring);
  if (inventoryQuickSlotOn) SetQuickItemBts();
  if (!compares) return;
  bool uses = item->itemType == ItemType::UsingItem, his = !Guest() || Guest()->Shows().toUse, locks = !Guest() || Guest()->Shows().toLock;
  show("LockBt", locks), show("ItemGrade", locks && !grade.empty());
  show("MenuButtons/UseItem", his && (equipment || uses)), say("MenuButtons/UseItem/Text", Say("Inventory", equipment ? "Equip" : "Use"));
  show("MenuButtons/QuickItem", !Guest() && uses && ItemInfo::IsPotionType(item->item) < Other);
  show("MenuButtons/DropItem", !Guest());
  ShowTrade(*item);
}
void InventoryUI::SubDetailItemInfoSet() {
  ItemPtr worn = the<EquipmentManager>().GetItemInfoWithEquipSlot(equipSlot);
  FindInScene(kPopup + "/Popup/Popup_Second")->SetActive(worn != nullptr);
  if (worn) SetDetailItemInfo(1, worn, true);
}
void InventoryUI::CancelItemDetailPopup() {
  CloseItemPopups();
  the<SoundEffectManager>().UseButtonSound();
}
