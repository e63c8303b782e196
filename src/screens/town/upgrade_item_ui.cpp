/*
 * Runs the blacksmith's screen, where one piece of equipment is chosen and raised level by level
 * for gold, Vyre and stones. The list holds worn items and those of the bag, and a touch sets
 * selected, from which both sides and the price are drawn. The button starts a routine that calls
 * TryUpgradeOnce until it is refused. Each success pays, raises and saves the item, draws
 * everything again and then lets the changed numbers flash. The texts must be noted before the
 * upgrade and compared after the drawing, or there is no difference to show.
 */
#include "screens/town/upgrade_item_ui.h"
#include <algorithm>
#include <tuple>
#include "core/colored.h"
#include "core/message_popup_ui.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "monsters/map_check_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/animator.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/bag/item_half.h"

COMPONENT(UpgradeItemUI, FIELDS(),
          OPERATIONS(SetUpgradeItemPanel, SetInvenItemTypeView, ChangeInventoryItemSorting, OnUpgradeButtonDown, OnUpgradeButtonUp));

void UpgradeItemUI::Wake() { Listen<TownEntered>(*this, &UpgradeItemUI::StageStartCheckPossibleUpgrade); }
void UpgradeItemUI::StageStartCheckPossibleUpgrade() {
  // Kept in markOn, so that closing the panel knows whether the mark has to be checked again.
  markOn = the<EquipmentManager>().GetUpgradePossibleEquipment();
  the<DungeonGenerationSystem>().BlacksmithNpcMarkOn(markOn);
}

static const char* kSmithOrder = "UpgradeOrderType";
// The flash fades back to the colour of a default TextLook, so numbers that have not risen look
// like other plain text.
static const glm::vec4 kPlain = TextLook().color, kRisen(0.56f, 0.89f, 0.6f, 1);

// ---- opening and closing
void UpgradeItemUI::SetUpgradeItemPanel(bool on) {
  auto& sounds = the<SoundEffectManager>();
  panelOn = on;
  PauseGame(on);
  panel->object().SetActive(on);
  the<MessagePopupUI>().overScreens = on ? vec2(573, -780) : MessagePopupUI::upperEdge;   // many may come, beside the item they mean
  if (on) {
    ShowFilter(tabs->object(), invenItemType = 0);
    SettingInventoryIconObjects();
    SetUpgradePanelInfos();
    sounds.UsePopupOnSound();
    sounds.UseBlacksmithNpcSound();
    return;
  }
  // Stopped before selected is cleared, otherwise a running repeat would find no item and report a
  // failed upgrade.
  repeating.Stop();
  selected = nullptr;
  sounds.UseButtonSound();
  // Upgrades may have used up the gold or stones that the mark stood for, so a mark that was on is
  // worked out anew.
  if (markOn) StageStartCheckPossibleUpgrade();
}

// ---- what he can work on: everything worn, then the equipment in the bag
static std::vector<ItemPtr> Equipment() {
  using Slot = EquipmentManager::EquipmentSlot;
  static constexpr Slot worn[] = {Slot::Weapon0, Slot::Weapon1, Slot::Weapon2, Slot::Armor,    Slot::Head,
                                  Slot::Shoes,   Slot::Ring0,   Slot::Ring1,   Slot::Necklace, Slot::Earring};
  std::vector<ItemPtr> items;
  for (Slot slot : worn)
    if (ItemPtr item = the<EquipmentManager>().GetItemInfoWithEquipSlot(slot)) items.push_back(item);
  for (auto& item : BagItems())
    if (item->itemType == ItemType::Equipment) items.push_back(item);
  return items;
}
static void Order(std::vector<ItemPtr>& items, ItemOrder order) {
  // The sort runs upwards, so the minus puts the highest rarity first: -5 comes before -3. Being
  // stable, it keeps worn items ahead of those in the bag when the keys are equal, and any other
  // order leaves the list as Equipment built it.
  auto rarityFirst = [](const ItemPtr& item) { return std::tuple(-item->ThisItemRarity(), item->equipType); };
  auto typeFirst = [](const ItemPtr& item) { return std::tuple(item->equipType, -item->ThisItemRarity(), -static_cast<int>(item->item)); };
  if (order == ItemOrder::ByRarity) std::ranges::stable_sort(items, {}, rarityFirst);
  if (order == ItemOrder::ByType) std::ranges::stable_sort(items, {}, typeFirst);
}
void UpgradeItemUI::SettingInventoryIconObjects() {
  shown = Equipment();
  Order(shown, SavedOrder(kSmithOrder));
  sortText->key = OrderKey(SavedOrder(kSmithOrder));
  FitIcons(icons, shown.size(), contents->object(), [this](int n) { TouchIcon(n); });
  for (size_t n = 0; n < shown.size(); ++n) {
    // An item that the bag has no index for must come from a worn slot, as the list has only these
    // two sources.
    bool worn = the<InventoryManager>().GetItemInfoIndex(shown[n]) < 0;
    // Filtered items are hidden and not dropped, so that icon n and shown[n] stay the same item
    // for TouchIcon and MarkSelected.
    icons[n]->SetActive(PassesFilter(*shown[n], invenItemType));
    DrawItem(*icons[n], *shown[n]);
    icons[n]->Find("Worn")->SetActive(worn);
    // Comes after DrawItem, because the star takes the place of the text there.
    if (worn && CheckItemPossible(shown[n])) icons[n]->Find("Text")->Get<Text>()->text = Colored("FFA500", "★");
  }
  // An item that is neither worn nor in the bag any more must not stay selected, or it could still
  // be upgraded.
  if (std::ranges::find(shown, selected) == shown.end()) selected = nullptr;
  MarkSelected();
  ShowMoney();
}
void UpgradeItemUI::MarkSelected() const {
  for (size_t n = 0; n < shown.size(); ++n) icons[n]->Find("Focus")->SetActive(shown[n] == selected);
}
void UpgradeItemUI::SetInvenItemTypeView(int type) {
  if (type == invenItemType) return;
  ShowFilter(tabs->object(), invenItemType = type);
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}
void UpgradeItemUI::ChangeInventoryItemSorting() {
  StepOrder(kSmithOrder);
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}
void UpgradeItemUI::TouchIcon(int n) {
  selected = shown.at(n);
  MarkSelected();
  SetUpgradePanelInfos();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- the item beside what it would become, and the price
void UpgradeItemUI::SetUpgradePanelInfos() const {
  choose->object().SetActive(!selected);
  arrow->object().SetActive(selected != nullptr);
  ShowSide(0, selected);
  // At the highest level there is nothing to become, so the right side gets null and is shown
  // empty.
  ShowSide(1, selected && selected->GetItemLevel() < ItemInfo::maxLevel ? selected->GetUpgradeThisItemInfo() : nullptr);
  ShowCost();
}
void UpgradeItemUI::ShowSide(int side, const ItemPtr& item) const {
  Object& icon = *sides[side].Find("Icon");
  icon.SetActive(item != nullptr);
  if (item) DrawItem(icon, *item);
  sides[side].Find("Level")->Get<Text>()->text = item ? "Lv." + std::to_string(item->GetItemLevel()) : "";
  options[side].SetOffset({0, 0});
  ShowOptions(*options[side].Find("Content"), item, side == 1 ? selected : nullptr);
}
void UpgradeItemUI::ShowCost() const {
  UpgradeCost cost = GetUpgradeCost(selected);
  button->picture = cost.isPossible ? "frame/button-gold" : "frame/button-slate";   // pressed, it says what is in the way
  // Counts the bars in use, and show moves it on, so the costs close up from the front: gold and
  // stones without Vyre take bars 0 and 1, and the last loop hides bar 2.
  int bar = 0;
  auto show = [&](const char* picture, const std::string& text, bool enough) {
    costIcons[bar].object().Parent()->SetActive(true);
    costIcons[bar].picture = picture;
    // What the hero can't pay stays visible, but in red.
    costTexts[bar++].text = enough ? text : Colored("F14E4B", text);
  };
  auto& hero = the<PlayerInfo>();
  if (!cost.isPossible) show("icon/gold", selected ? "-" : "0", true);
  if (cost.gold > 0) show("icon/gold", ChangeLongToShortString::GetString(cost.gold), hero.CheckGold(cost.gold));
  if (cost.vyre > 0) show("icon/vyre", Grouped(cost.vyre), hero.CheckVyre(cost.vyre));
  if (cost.stone > 0)
    show("icon/stone", std::to_string(cost.stone), the<InventoryManager>().GetItemAmountNum(ItemCode::ReinforceStone) >= cost.stone);
  for (; bar < 3; ++bar) costIcons[bar].object().Parent()->SetActive(false);
}
void UpgradeItemUI::ShowMoney() const {
  goldText->text = ChangeLongToShortString::GetString(the<PlayerInfo>().GetHaveGolds());
  vyreText->text = Grouped(the<PlayerInfo>().GetHaveVyres());
}

// ---- upgrading
void UpgradeItemUI::OnUpgradeButtonDown() {
  // Without this, a second press would leave two repeats running, both of them paying for
  // upgrades.
  repeating.Stop();
  repeating = ContinuousUpgrade();
}
Routine UpgradeItemUI::ContinuousUpgrade() {
  if (!TryUpgradeOnce()) co_return;
  co_await RealSeconds(0.6f);
  // The first upgrade comes at once and the second after 0.6 seconds. From then on the pauses are
  // 0.45, 0.4 and so on down to 0.1, until an upgrade is refused.
  for (float pause = 0.5f; TryUpgradeOnce();) {
    pause = std::max(0.1f, pause - 0.05f);
    co_await RealSeconds(pause);
  }
}
std::string UpgradeItemUI::Refusal(const ItemInfo& item) const {
  using S = StageManager;
  // An empty answer means that the upgrade may go ahead. Below the item's present limit only the
  // price can stand in the way; at the limit it is either the end of all upgrades or a tower that
  // has to be reached first.
  if (item.GetItemLevel() < item.HighestUpgrade()) {
    const char* missing = Missing(Charge(item));
    return missing ? Say(missing) : "";
  }
  constexpr int lastLevel = S::towerAccumFloor[12] + S::towerMaxFloor[12] + 2 * S::levelsPerDifficulty;
  if (item.HighestUpgrade() > lastLevel) return Say("UpgradeUI", "UpgradeMax");
  S::Tower next = S::FrontierStage(2);
  return Filled(Say("UpgradeUI", "UpgradePossibleTower"), "TARGET0", S::TowerFullName(next.type, next.floor, next.difficult, 0));
}
bool UpgradeItemUI::TryUpgradeOnce() {
  if (!selected) {
    Refuse("UpgradeUI/UpgradeFail");
    return false;
  }
  if (std::string refusal = Refusal(*selected); !refusal.empty()) {
    the<MessagePopupUI>().SetMessagePopup(refusal, MessagePopupUI::Error);
    return false;
  }

  auto& hero = the<PlayerInfo>();
  auto& bag = the<InventoryManager>();
  UpgradeCost cost = Charge(*selected);
  // Gold goes first because its failure ends the attempt, and at that point neither Vyre nor
  // stones have been taken.
  if (!hero.UseGold(cost.gold)) {
    Refuse("UpgradeUI/UpgradeImppossible");
    return false;
  }
  if (cost.vyre > 0) hero.UseVyre(cost.vyre);
  if (cost.stone > 0) bag.UseMaterialItem(ItemCode::ReinforceStone, cost.stone);
  // Noted as copies, since the drawing below overwrites these same texts.
  std::vector<std::string> before;
  for (auto& text : Numbers()) before.push_back(text->text);
  selected->UpgradeThisItem(selected->GetItemLevel());
  Praise("UpgradeUI/UpgradeOk");
  // The item lives either in the bag or on the body, and only that side is saved. A worn one also
  // has its options set again, so that the new values reach the hero.
  if (bag.GetItemInfoIndex(selected) >= 0) {
    bag.SaveInventory();
  } else {
    the<EquipmentManager>().SaveEquipment();
    the<EquipmentManager>().CheckAndSetOptions(selected, ItemOption::Number);
  }
  SettingInventoryIconObjects();
  SetUpgradePanelInfos();
  the<SoundEffectManager>().UseUpgradeWeaponSound();
  // Two routines at once would both write size and colour of the same numbers. The new one sets
  // them all in its first round, so a flash cut short leaves nothing behind.
  Stop("RejoiceRoutine");
  RejoiceRoutine(std::move(before));
  return true;
}
// ---- keys
KeyedPanel::Answer UpgradeItemUI::Keys(const PanelKeys& keys) {
  if (!panelOn) return Answer::Closed;
  if (!keys.back && !keys.interaction) return Answer::Free;
  SetUpgradeItemPanel(false);
  return Answer::Acted;
}

// ---- joy
std::vector<Ref<Text>> UpgradeItemUI::Numbers() const {
  // The routine compares these with the noted texts by place, so the order here has to be the same
  // at both calls, with the level last.
  auto numbers = options[0].object().AllInChildren<Text>();
  numbers.push_back(sides[0].Find("Level")->Get<Text>());
  return numbers;
}
// The item jumps and sparkles, and what rose flashes.
Routine UpgradeItemUI::RejoiceRoutine(std::vector<std::string> before) {
  for (auto& animator : sides[0].object().AllInChildren<Animator>()) animator->SetTrigger("on");
  const auto numbers = Numbers();
  const ItemPtr risen = selected;
  constexpr int steps = 25;
  // The 26 rounds take about half a second. The one with left at 0 is needed, as it brings size
  // and colour back to normal.
  for (int left = steps; left >= 0; --left) {
    // Setting left to 0 makes this the last round, which still resets the numbers before the
    // routine ends.
    if (selected != risen) left = 0, sides[0].object().Restart();   // he has chosen another one
    for (size_t n = 0; n < numbers.size(); ++n) {
      // Only a text that differs from its noted one flashes: it starts at 1.3 times its size, and
      // with 5 rounds left it is at 1.06.
      const float flash = numbers[n]->text != before[n] ? static_cast<float>(left) / steps : 0;
      numbers[n]->grown = 1 + 0.3f * flash;
      numbers[n]->color = glm::mix(kPlain, kRisen, flash);
    }
    co_await RealSeconds(0.02f);
  }
}
