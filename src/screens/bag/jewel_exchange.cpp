// Fifty jewels of a common kind make one of a stronger kind.
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/jewels.h"

static const std::string kExchangePanel = "Canvas2/UpgradeJewelPanel/Popup/";
// Looked up on each call. The slider itself holds the chosen number, and the methods below read it
// from there.
static Slider& Amount() { return *FindInScene(kExchangePanel + "Slider")->Get<Slider>(); }

// Only kinds 0 to 2 have a stronger kind, three places further on. Closing is possible whatever
// the kind.
void Jewels::SetUpgradeJewelPanel(bool on) {
  if (on && jewelNum > 2) return the<SoundEffectManager>().UseErrorSound();
  FindInScene("Canvas2/UpgradeJewelPanel")->SetActive(on);
  if (!on) return the<SoundEffectManager>().UseButtonSound();
  // Whole exchanges only: 130 jewels at 50 each give 2, and 30 are left over.
  int most = the<InventoryManager>().GetTotalJewelNum(ItemCode::JewelOfPotential + jewelNum) / exchangePrice;
  Amount().least = 1, Amount().most = static_cast<float>(most), Amount().value = 1;
  FindInScene(kExchangePanel + "MaxTx")->Get<Text>()->text = std::to_string(most);
  // Writes the texts for the value 1 and also plays the button sound, so opening needs none of its
  // own.
  ChangeUpgradeJewelValue();
}
void Jewels::ChangeUpgradeJewelValue() {
  // The slider's value is a float and is cut to a whole number: 2.7 counts as 2.
  int count = static_cast<int>(Amount().value);
  ItemCode jewel = ItemCode::JewelOfPotential + jewelNum;
  std::string text = Say("GoddessUI", "UpgradeTokenMent");
  text = Filled(Filled(text, "{TARGET0}", Say("ItemUsingItem", NameOf(jewel))), "{TARGET1}", Say("ItemUsingItem", NameOf(jewel + 3)));
  FindInScene(kExchangePanel + "Text_Info")->Get<Text>()->text =
      Filled(Filled(text, "{NUM0}", std::to_string(count * exchangePrice)), "{NUM1}", std::to_string(count));
  FindInScene(kExchangePanel + "NowTx")->Get<Text>()->text = std::to_string(count);
  the<SoundEffectManager>().UseButtonSound();
}
void Jewels::SetUpgradeJewelOkButton() {
  auto& bag = the<InventoryManager>();
  int count = static_cast<int>(Amount().value);
  ItemCode jewel = ItemCode::JewelOfPotential + jewelNum;
  if (count < 1 || jewelNum > 2) return the<SoundEffectManager>().UseErrorSound();
  // Payment comes first, and the new jewels are given only when it succeeds: 3 of them cost 150.
  if (!bag.UseJewelFromInventoryAndStorage(jewel, count * exchangePrice)) return Refuse("Inventory/NotEnoughMaterial");
  bag.GetItem(ItemInfo::New(1, jewel + 3, count), false);
  Praise("GoddessUI/ExchangeSuccess");
  SetUpgradeJewelPanel(false);
  // The jewel popup shows how many are owned, so it is written again after the exchange.
  SetNowJewelPopupHaveJewel();
}
