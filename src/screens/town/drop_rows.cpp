/*
 * Shows what monsters drop: a row per drop with its picture and chance, and a box that describes
 * an example of the item. ShowDropRows fills the rows through ShowDrop. ShowItemExample writes
 * title and contents, measures them, and only then places the box by its row.
 */
#include "screens/town/drop_rows.h"
#include "core/change_long_to_short_string.h"
#include "core/colored.h"
#include "platform/drawing/painter.h"
#include "platform/objects/texts.h"
#include "screens/bag/inventory_ui.h"

// perMul100 counts hundredths of a percent. 1234 gives 12.34%, 1230 gives 12.3% and 5 gives 0.05%:
// the second decimal is left out when it is zero.
static std::string ChanceText(const MonsterDropItemInfo::MonsterDropItem& drop) {
  int p = drop.perMul100;
  std::string text = std::to_string(p / 100) + "." + std::to_string(p % 100 / 10) + (p % 10 ? std::to_string(p % 10) : "") + "%";
  return drop.accumPerOn ? text : Colored("F9717B", text);
}

void ShowDrop(const Object& box, ItemCode item, int rarity, bool skill) {
  the<InventoryUI>().ShowItemBox(box, item, rarity);
  auto icon = box.Find("SkillImg");
  icon->SetActive(skill);
  if (skill) icon->Get<Image>()->picture = "UI/SkillIcon/WeaponSkill/" + ItemInfo::GetFixedBaseWeaponSkillName(item);
}
void ShowDropRows(const Object& rows, const MonsterDropItemInfo::List& drops) {
  for (Object* box : rows.Children()) {
    // The name, not the place among the children, picks the drop, so each child must be named with
    // a number or stoi throws.
    size_t n = static_cast<size_t>(std::stoi(box->name));
    box->SetActive(n < drops.size());
    if (n >= drops.size()) continue;
    ItemCode item = drops[n].item->item;
    ShowDrop(*box, item, ItemInfo::ItemRarity(item), ItemInfo::GetItemEquipmentType(item) == EquipmentType::Weapon);
    box->Find("Text")->Get<Text>()->text = ChanceText(drops[n]);
  }
}

static std::string EquipmentTitle(ItemCode item) {
  // The last three digits are the tier and the thousands digit the rarity: 12003 is tier 3, rarity
  // 2. From tier 500 on the title has no rarity to fill in.
  int code = static_cast<int>(item), tier = code % 1000;
  bool special = tier >= 500;
  std::string title = Filled(Say("ItemEquipment", special ? "SpItemNameNoOption" : "ItemNameNoOption"), "NUMBER",
                             Say("ItemEquipment", "N" + std::to_string(tier)));
  if (!special) title = Filled(title, "RARITY", Say("ItemEquipment", "R" + std::to_string(code % 10000 / 1000)));
  auto kind = ItemInfo::GetItemEquipmentType(item);
  return Filled(title, "ITEMTYPE", Say("ItemEquipment", kind == EquipmentType::Weapon ? "Bow" : NameOf(kind)));
}

static std::string EquipmentContents(const ItemInfo& item, int options) {
  auto range = [&](const char* name, int option) {
    auto [low, high] = item.GetOptionMinAndMax(option);
    return "\n" + Say("Informations", name) + " : " + ChangeLongToShortString::GetString(low) + " - " +
           ChangeLongToShortString::GetString(high);
  };
  std::string text = "Lv : " + std::to_string(item.GetItemLevel());
  // Counts on Ring and what follows it in the enum being jewellery. Added to options below, true
  // counts as one: 2 becomes 3.
  bool weapon = item.equipType == EquipmentType::Weapon, jewellery = item.equipType >= EquipmentType::Ring;
  if (weapon)
    text += "\n" + Colored("934EE7", Say("Informations", "Skill") + " : " + ItemInfo::GetWeaponSkillName(item.item)) + range("ATK", 1);
  else if (!jewellery) text += range("DEF", 0);
  return text + "\n" + Say("Informations", "OptionsNumber") + " : " + std::to_string(options + jewellery);
}

void ShowItemExample(Widget& box, const ItemInfo& item, int options, const Widget& row) {
  bool worn = item.itemType == ItemType::Equipment;
  constexpr std::array colors{"", "3776F3", "7739FF", "FF961A"};
  std::string title = worn ? EquipmentTitle(item.item) : item.GetItemName();
  if (int rarity = item.ThisItemRarity(); worn && rarity >= 1 && rarity <= 3) title = Colored(colors[rarity], title);
  auto titleTx = box.Find("TitleTx")->Get<Text>(), contentsTx = box.Find("ContentsTx")->Get<Text>();
  titleTx->text = title;
  contentsTx->text = worn ? EquipmentContents(item, options) : item.GetItemInfoContents();
  constexpr float sides = 96, edges = 93;   // what the frame and the room between both take
  const float width = box.size.x - sides;
  // Heights depend on the width and the wrapped text, so both texts must be written before this.
  box.size.y = titleTx->Height(width) + contentsTx->Height(width) + edges;

  const vec2 at = row.OnScreen(), half = box.Extent() / 2.f;
  // From centre to centre: half the row, a gap of 10, half the box. For heights of 60 and 200 that
  // is 140, upward, or downward where the box would pass top.
  const float away = row.Extent().y / 2 + 10 + half.y, top = row.object().Parent()->Get<Widget>()->Drawn().high.y;
  box.SetOnScreen({at.x, at.y + (at.y + away + half.y > top ? -away : away)});   // over it, but not over the list's heading
  box.position = glm::clamp(box.position, vec2{-670, -540 + half.y}, vec2{670, 540 - half.y});
}
