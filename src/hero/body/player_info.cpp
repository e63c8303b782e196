// The life cycle of the hero's numbers, and what is read from the save.
#include "hero/body/player_info.h"
#include "core/change_long_to_short_string.h"
#include "core/numbers.h"
#include "hero/body/char_controller.h"
#include "input/keyboard_checker.h"
#include "platform/devices/storage.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PlayerInfo, FIELDS(), OPERATIONS());

template <class T> static Ref<T> Hud(const char* path) { return FindInScene(std::string("Canvas/NormalPanel/") + path)->Get<T>(); }

void PlayerInfo::Wake() {
  // The widgets come before the loads: LoadGold, ShowVyres, LoadLevel and ShowExps write straight
  // into them.
  Listen<ButtonsChanged>(*this, &PlayerInfo::KeyboardSet);
  bars[Red].slider = Hud<Slider>("UserInfo/Slider_Red");
  bars[Orange].slider = Hud<Slider>("UserInfo/Slider_Orange");
  bars[Mana].slider = Hud<Slider>("UserInfo/Slider_Blue");
  healthTx = Hud<Text>("UserInfo/Slider_Red/Tx");
  manaTx = Hud<Text>("UserInfo/Slider_Blue/Tx");
  levelTx = Hud<Text>("UserInfo/Level/Text");
  goldsTx = Hud<Text>("TopBar/Status_All/StatusGold/Text");
  vyresTx = Hud<Text>("TopBar/Status_All/StatusVyre/Text");
  expFill = Hud<Slider>("ExpFill");
  expTx = Hud<Text>("ExpBox/Text");
  LoadGold();
  haveVyres = Preferences::GetInt("HaveVyres");
  // A stored amount at or above the limit is cut to it and saved again.
  if (haveVyres >= maxVyres) SetVyres(maxVyres);
  ShowVyres();
  // LoadLevel must run before LoadExps, which checks the stored experience against the maxExps
  // that the level gives.
  LoadLevel();
  LoadExps(true);
  ShowExps();
}

void PlayerInfo::Start() {
  FillUp();
  DivineCheckRoutine();
  FillUpLater();
}

// Equipment and passive skills raise the maximum in their own start steps and one step later: the hero still begins unhurt.
Routine PlayerInfo::FillUpLater() {
  co_await NextStep();
  co_await NextStep();
  // A hero who fell during these two steps must not get his health back here.
  if (isDead) co_return;
  curHP = maxHP, curMP = maxMP;
  FillBars();
}

void PlayerInfo::FillUp() {
  // The order matters: the maxima are computed before they are copied into the current values, and
  // SetCharPower runs before SetAmountPower, which reads charPower.
  SetAmountHP();
  SetAmountMP();
  curHP = maxHP, curMP = maxMP;
  SetCharPower();
  SetAmountPower();
  FillBars();
  RecoverySet();
}

void PlayerInfo::SetInfoWithCloud() {
  LoadGold();
  haveVyres = Preferences::GetInt("HaveVyres");
  vyresTx->text = Grouped(haveVyres);
  LoadLevel();
  LoadExps(false);
  ShowExps();
  FillUp();
  FillUpLater();
}

void PlayerInfo::LoadLevel() {
  // The clamp keeps the level within the range that the tables and SetLevelMaxExp are made for.
  level = std::clamp(Preferences::GetInt("PlayerLevel", level), 1, maxLevel);
  levelTx->text = std::to_string(level);
  SetLevelMaxExp();
}

// migrate: experience from the time of 64-bit numbers moves to its new key.
void PlayerInfo::LoadExps(bool migrate) {
  bool stored = Preferences::Has("CurExpsStr");
  curExps = stored ? BigInt(Preferences::GetText("CurExpsStr")) : BigInt(Preferences::GetLong("CurExps"));
  if (!stored && migrate && Preferences::Has("CurExps")) {
    Preferences::SetText("CurExpsStr", curExps.Text());
    Preferences::Delete("CurExps");
  }
  if (curExps < 0) curExps = 0;
  // Experience above the need is cut to one below it, so loading never grants a level: at level 1
  // the need is 234, and a stored 500 becomes 233.
  if (curExps <= maxExps) return;
  curExps = maxExps - 1;
  if (stored && migrate) Preferences::SetText("CurExpsStr", curExps.Text());
}

void PlayerInfo::KeyboardSet() {
  buttons = FindInScene(KeyboardChecker::isPC ? "Canvas/NormalPanel/RightBottom/Pc" : "Canvas/NormalPanel/RightBottom/Mob");
  // The seals are counted, not kept in the buttons, so a newly picked set has to be given the
  // present state.
  SetSkillBtSeal(sealSkillCnt > 0);
  SetPotionBtSeal(sealPotionCnt > 0);
}

void PlayerInfo::SetVelocityZero() {
  auto controller = Get<CharController>();
  controller->SetVelocityZero();
  controller->SetCharacterWeaponRotationZero();
  controller->ResetCharControls();
}
