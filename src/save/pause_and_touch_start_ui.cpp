/*
 * Stops the game's time behind the title until the player may go on. The gate is `possible`:
 * SetPanel(false) does nothing while it is false, and SetTouchStartPossible opens it. Once the
 * title is up, PossibleDelayRoutine waits for the account and then lets him start, offers the
 * account buttons or turns to the cloud's longer save. Sign-in, choice and loading run in
 * Account(), and the public methods bring the title on from there. The waits count real seconds,
 * as the game's time stands still.
 */
#include "save/pause_and_touch_start_ui.h"
#include "build_settings.h"
#include "core/environment_set.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "input/gamepad_manager.h"
#include "platform/devices/device.h"
#include "platform/objects/game.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "save/cloud_ui.h"
#include "save/orvask_cloud_save_data.h"
#include "screens/hud/key_box_setter.h"

COMPONENT(PauseAndTouchStartUI, FIELDS(),
          OPERATIONS(SetPanel, ClickStartGuestID, ClickStartOrvaskID, ClickStartSocial, ClickSave, ClickPrivacyButton));

void PauseAndTouchStartUI::Wake() {
  if (Game::Current().BeginsWithTitle()) SetPanel(true);
}
void PauseAndTouchStartUI::AfterAnimation() {   // its message and its buttons change in the same picture
  if (!panelOn) return;
  // The picture is at least 1920 wide and 1080 high. At 4:3, high is 1920 / 1.333 = 1440; the
  // larger factor, 1440 / 1080 = 1.333, makes the scenery 3200 x 1440 and covers the 1920 x 1440
  // in view. The smaller one, 0.8, would leave a gap above and below.
  float aspect = Device::Aspect(), high = std::max(1080.f, 1920 / aspect);
  scenery->size = vec2(2400, 1080) * std::max(high * aspect / 2400, high / 1080);
  message->text = Say("Settings", said);   // each time: it follows the language and the device in his hand
  auto& pad = the<GamepadManager>();
  // The key is named only once pressing it leads on.
  if (!possible) return;
  if (pad.Playing()) message->text += " (" + pad.GetButtonName(PadButton::South, pad.currentGamepadType) + ")";
  else if (!Device::Mobile()) message->text += " (" + KeyBoxSetter::KeyToShortLabel(Key::Enter) + ")";
}
// A refused closing changes nothing: time stays at 0 and `panelOn` stays true. Opening shuts the
// gate again and begins the wait anew, even if it had been open before.
void PauseAndTouchStartUI::SetPanel(bool on) {
  if (!on && !possible) return;
  panelOn = on;
  SetTimeScale(on ? 0 : 1);
  panel->SetActive(on);
  if (!on) return the<SoundEffectManager>().UseButtonSound();
  possible = false;
  Show("Wait", false, false);
  panel->Find("Touch/PrivacyBt")->SetActive(*BuildSettings::privacyPage);
  PossibleDelayRoutine();
}
void PauseAndTouchStartUI::EndFirstSceneLoadOkAndClosePanel() {
  // The gate is opened first, since SetPanel(false) would refuse otherwise. If it was open
  // already, the title is gone or waits for the touch, and is left as it is.
  if (std::exchange(possible, true)) return;
  SetPanel(false);
}
void PauseAndTouchStartUI::ClickPrivacyButton() { the<CloudUI>().ClickPrivacyButton(); }

// Keeps the pointer, not a copy, so the key must be a literal or live as long. The two saves are
// hidden each time; AskWhich therefore shows them after this call.
void PauseAndTouchStartUI::Show(const char* text, bool buttons, bool loading) {
  said = text;
  accounts->SetActive(buttons);
  accounts->Find("SocialBt")->SetActive(Device::Mobile() || the<CloudService>().HasOldSave());
  saves->SetActive(false);
  loadingMark->SetActive(loading);
}

// ---- who is there, and has he played more elsewhere
Routine PauseAndTouchStartUI::PossibleDelayRoutine() {
  co_await RealSeconds(1);
  if (possible || saves->ActiveSelf()) co_return;   // the start itself has asked, or loaded
  loadingMark->SetActive(true);
  // At most 40 times 0.1 seconds, so about 5 with the first second; after that the title goes on
  // with what is known.
  for (int wait = 0; wait < 40 && !Account().AwakeDone; ++wait) co_await RealSeconds(0.1f);
  if (possible || saves->ActiveSelf() || Account().Busy()) co_return;   // or does so now: its end opens the title
  // The order counts. Without the folder he may play at once, before any account is asked for. A
  // save is offered only if it is longer: 3600 seconds here against 5400 there leads to
  // SetLoadMent, while equal times just open the title.
  if (!the<CloudService>().Reachable()) SetTouchStartPossible();
  else if (!Account().getPlayerInfoOk || !Account().existCloudData) Show("FirstStartMent", true, false);
  else if (EnvironmentSet::playTime < Account().savedPlayTime && Account().MayLoad() && Account().cloudVersionLoadOk) SetLoadMent();
  else SetTouchStartPossible();
}

// ---- accounts
void PauseAndTouchStartUI::SignIn() {
  // The buttons vanish before the request begins, so a second press can't start another one.
  Show("Wait", false, true);
  the<SoundEffectManager>().UseButtonSound();
}
void PauseAndTouchStartUI::ClickStartGuestID() {
  SignIn();
  Account().SignInAnonymousButton();
}
void PauseAndTouchStartUI::ClickStartOrvaskID() {
  SignIn();
  Account().SignInOrvaskButton();
}
void PauseAndTouchStartUI::ClickStartSocial() {
  SignIn();
  Account().SignInPlayGamesButton();
}
void PauseAndTouchStartUI::SignFailedResetStartButtons() { Show("FirstStartMent", true, false); }
void PauseAndTouchStartUI::SetTouchStartPossible() {
  Show("StartPanelMent", false, false);
  possible = true;
}
void PauseAndTouchStartUI::SetLoadMent() {
  if (!panelOn) return;   // he plays already: the next start will find it
  // The gate may have been opened before; a touch must not start the game while a save is chosen
  // or loaded.
  possible = false;
  Account().PlayedApart() ? AskWhich() : Load();
}
void PauseAndTouchStartUI::AskWhich() {
  Show("TwoSaves", false, false);
  saves->SetActive(true);
  HideFocus();   // it may still be there from the accounts
  auto tell = [this](const char* button, const char* key, int level, int seconds) {
    // Adding 100 and cutting the first digit keeps a leading zero: 7500 seconds are 125 minutes,
    // 125 % 60 is 5, 105 becomes "05", and the button says 2:05 h.
    const std::string minutes = std::to_string(100 + seconds / 60 % 60).substr(1);
    saves->Find(button)->Find("Text")->Get<Text>()->text =
        Filled(Say("CloudTable", key), "{TARGET}", "Lv." + std::to_string(level) + ", " + Grouped(seconds / 3600) + ":" + minutes + " h");
  };
  tell("HereBt", "SaveHere", the<PlayerInfo>().GetLevel(), EnvironmentSet::playTime);
  tell("CloudBt", "SaveInCloud", Account().LevelInCloud(), Account().savedPlayTime);
}
void PauseAndTouchStartUI::ClickSave(bool cloud) {
  // Nobody signs in here: this is just the waiting message and the sound.
  SignIn();
  Account().Choose(cloud);
}
void PauseAndTouchStartUI::Load() {
  Show("DataLoadMent", false, true);
  // Set before the load begins, so that it knows from the start that the title waits for it.
  Account().loadType = 1;
  Account().LoadDatas();
}
Routine PauseAndTouchStartUI::LoadEndRoutine() {
  co_await RealSeconds(0.2f);
  SetTouchStartPossible();
}

// ---- keys: whatever lies in his hand, also when the game is set to the other device. "As a guest" is chosen until an arrow chooses
// something else.
static bool Confirmed() {
  return std::ranges::any_of(std::array{Key::Enter, Key::NumpadEnter, Key::Space}, Keyboard::Down) ||
         std::ranges::any_of(std::array{PadButton::South, PadButton::Start}, Pad::Down);
}
KeyedPanel::Answer PauseAndTouchStartUI::Keys(const PanelKeys& keys) {
  if (!panelOn) return Answer::Closed;
  const bool confirm = keys.attack || Confirmed();
  if (!confirm && !keys.back && !Keyboard::Down(Key::Escape)) return Answer::Alone;
  if (saves->ActiveSelf()) return FocusShown() ? Answer::Alone : Answer::Acted;   // neither is chosen by chance: an arrow comes first
  // Without account buttons each of these keys tries to close the title, Escape too, and SetPanel
  // refuses while the gate is shut. With them, a confirmation means "as a guest" only as long as
  // no focus is shown.
  if (!accounts->ActiveSelf()) SetPanel(false);
  else if (confirm && !FocusShown()) ClickStartGuestID();
  else return Answer::Alone;
  return Answer::Acted;
}
