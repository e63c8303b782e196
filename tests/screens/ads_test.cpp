/*
 * Checks that a dead hero comes back to life only through an advertisement that ran to its end.
 * SetUp kills him and opens the popup whose button asks for one; the tests then close it early,
 * hide the popup, press keys or cut the network. What came of it is read from the hero, the button
 * and the advertisement's panel.
 */
#include "hero/body/player_info.h"
#include "platform/widgets/widget.h"
#include "screens/store/ad_service.h"
#include "screens/store/reload_rewarded_ads_button.h"
#include "test_game.h"

namespace {
struct Advertisements : testing::Test {
  TestGame game;
  AdService& service = the<AdService>();
  Ref<ReloadRewardedAdsButton> button;
  void SetUp() override {
    game.Run(0.5);
    the<PlayerInfo>().TakenDamage(1'000'000, {0, 0}, false, -1);
    auto popup = FindInScene("Canvas/DeathPanel/AdsResurrectionPopup");
    popup->SetActive(true);
    button = popup->GetInChildren<ReloadRewardedAdsButton>();
  }
  bool Dead() { return the<PlayerInfo>().IsDead(); }
};

TEST_F(Advertisements, RewardOnlyWhoWatchesToTheEnd) {
  button->ShowAd();
  EXPECT_FALSE(button->Get<Widget>()->usable);
  game.Run(1);
  service.Close();
  game.Run(0.1);
  EXPECT_TRUE(Dead());
  button->object().Restart();   // opened again
  button->ShowAd();
  // Looks half a second before the end and again a second after it, which leaves time for loading.
  game.Run(service.seconds - 0.5);
  EXPECT_TRUE(Dead());
  game.Run(1.5);
  EXPECT_FALSE(Dead());
}

TEST_F(Advertisements, NoneComesOnceItsQuestionIsClosed) {
  button->ShowAd();   // it still loads
  game.Run(0.1);
  // The popup goes while the request is under way, so the advertisement must not open over the
  // game afterwards.
  button->object().Parent()->SetActive(false);
  game.Run(1);
  EXPECT_FALSE(FindInScene("Canvas2/AdPanel")->Active());
}

TEST_F(Advertisements, KeysActOnThemAlone) {
  game.Run(2);
  button->ShowAd();
  game.Run(1);
  for (Key key : {Key::Space, Key::A, Key::Enter, Key::Digit1}) game.Tap(key);
  EXPECT_TRUE(Dead()) << "nobody pressed Retry below it";
  EXPECT_TRUE(FindInScene("Canvas2/AdPanel")->ActiveSelf());
  game.Tap(Key::Escape);
  EXPECT_FALSE(FindInScene("Canvas2/AdPanel")->ActiveSelf());
  EXPECT_TRUE(Dead());
}

TEST_F(Advertisements, WithoutANetworkNothingIsLost) {
  service.online = false;
  button->ShowAd();
  game.Run(1);
  // A second press while offline must neither open the panel nor revive him.
  button->ShowAd();
  game.Run(3);
  EXPECT_TRUE(Dead());
  EXPECT_FALSE(FindInScene("Canvas2/AdPanel")->Active());
  service.online = true;
  button->object().Restart();
  EXPECT_TRUE(button->Get<Widget>()->usable);
}
}   // namespace
