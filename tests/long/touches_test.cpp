// A hero who can pay for everything, and a player who touches whatever he sees.
#include <algorithm>
#include <cstdlib>
#include <functional>
#include "dungeon/treasure_chest_ui.h"
#include "hero/player_info.h"
#include "items/inventory_manager.h"
#include "platform/input.h"
#include "platform/random.h"
#include "platform/screens.h"
#include "platform/widget.h"
#include "screens/dark_shop_ui.h"
#include "screens/event_shop_ui.h"
#include "screens/shop_ui.h"
#include "screens/storage_ui.h"
#include "screens/upgrade_item_ui.h"
#include "stages/goddess_ui.h"
#include "stages/portal_ui.h"
#include "stages/quest_ui.h"
#include "../test_game.h"

// Looks only at the operation behind click. A button without one gives false before its name is
// read.
static bool OpensWebPage(const Widget& button) {
  constexpr std::string_view pages[] = {"ClickLinkHomepageQnA", "ClickDeleteOrvaskIdLink", "ClickPrivacyButton", "ClickUseRoleButton"};
  return button.click && std::ranges::find(pages, button.click.operation->name) != std::end(pages);
}
// Walks down from object and collects what can be pressed, with its path for the failure message.
// An inactive object ends its whole branch, so asking each one for ActiveSelf is enough below the
// starting canvas.
static void FindButtons(Object& object, const std::string& path, std::vector<std::pair<std::string, Ref<Widget>>>& buttons) {
  if (!object.ActiveSelf()) return;
  auto widget = object.Get<Widget>();
  bool reacts = widget && widget->usable && (widget->click || widget->onClick || widget->press || widget->onPress);
  if (reacts && !OpensWebPage(*widget)) buttons.emplace_back(path, widget);
  for (Object* child : object.Children()) FindButtons(*child, path + "/" + child->name, buttons);
}
static void OpenSomething() {                              // what stands in the town and at the end of floors
  static const std::function<void()> doors[] = {
      [] { the<StorageUI>().SetStoragePanel(true); }, [] { the<ShopUI>().SetShopPanel(true); }, [] { the<DarkShopUI>().SetShopPanel(true); },
      [] { the<EventShopUI>().SetShopPanel(true); }, [] { the<UpgradeItemUI>().SetUpgradeItemPanel(true); }, [] { the<GoddessUI>().SetGoddessPanelOn(true); },
      [] { the<PortalUI>().PortalPanelOn(true); }, [] { the<QuestUI>().SetQuestPanel(true); }, [] { the<TreasureChestUI>().SetTreasureContentsAndOpnePanel(); },
      [] { the<PlayerInfo>().TakenDamage(the<PlayerInfo>().GetMaxHP() * 9, {0, 0}, false, 0); }};
  // Opens nothing while time stands still. The last of the doors is no panel but a blow of nine
  // times his full health.
  if (TimeScale() > 0) doors[RandomInt(0, static_cast<int>(std::size(doors)))]();
}

TEST(Touches, FindNoFault) {
  // Set before the game is built, so that it finds them from its start.
  setenv("QUELVANE_STORE", "1", 1), setenv("QUELVANE_CLOUD", "1", 1);
  TestGame game;
  game.Run(1);
  auto& hero = the<PlayerInfo>();
  hero.GetGolds(BigInt(std::string_view("900000000000000000"))), hero.GetVyres(900'000), hero.GetExps(900'000'000'000);
  // Gives five items of each family: family 110000 with the draws 2 and 7 gives code 112007.
  for (int family : {110000, 200000, 210000, 220000, 300000})
    for (int n = 0; n < 5; ++n) the<InventoryManager>().GetItem(ItemInfo::New(40, static_cast<ItemCode>(family + 1000 * RandomInt(0, 4) + RandomInt(0, 13)), 1), false);
  std::string last;
  for (int step = 0, errors = loggedErrors; step < 1500; ++step) {
    std::vector<std::pair<std::string, Ref<Widget>>> buttons;
    // Searched anew at each step, since the last one may have opened, closed or destroyed widgets.
    for (auto canvas : {"Canvas", "Canvas2"}) FindButtons(*FindInScene(canvas), canvas, buttons);
    // Steps 0, 50, 100 and so on try a door; of the others about one in ten taps a key and the
    // rest touch a button.
    if (step % 50 == 0) {
      OpenSomething();
    } else if (RandomInt(0, 10) == 0) {
      Key key = static_cast<Key>(RandomInt(1, static_cast<int>(Key::F1)));
      last = NameOf(key), game.Tap(key);
    } else {
      auto& [path, button] = buttons[RandomInt(0, static_cast<int>(buttons.size()))];
      game.Show({1280, 720});
      vec2 at = button->OnScreen() * Screens::Current().Unit();
      // The path is copied because the list ends with the step, while last is needed for the
      // message.
      last = path, TouchScreen(1, Touch::Down, at), game.Run(0.04), TouchScreen(1, Touch::Up, at);
    }
    game.Run(0.02 * RandomInt(1, 15));
    // Compares with the count after the previous step and moves it on in one go. If it rises from
    // 3 to 5, this step fails and the next starts from 5, so one fault isn't reported again for
    // each step that follows.
    EXPECT_EQ(std::exchange(errors, loggedErrors), loggedErrors) << "after " << last;
  }
  // The environment belongs to the whole process, so tests that run later in it would see these
  // too.
  unsetenv("QUELVANE_STORE"), unsetenv("QUELVANE_CLOUD");
}
