/*
 * Registers PlayerDeath as a component with empty field and operation lists. Its ten methods have
 * empty bodies, so calling one changes neither the panel nor the three flags.
 */
#include "hero/player_death.h"
#include "platform/registration.h"

void PlayerDeath::SetDeathPanelOn(bool) {}
void PlayerDeath::ClickRetryBt() {}
void PlayerDeath::ClickSelectTowerBt() {}
void PlayerDeath::ResurrectionPopupOn(bool) {}
void PlayerDeath::UseResurrectionPotion() {}
void PlayerDeath::AdsResurrectionPopupOn(bool) {}
void PlayerDeath::ClickResurrectionAdsBt() {}
void PlayerDeath::UseResurrectionAds() {}
void PlayerDeath::SetThisDropInfoPopup(bool) {}
void PlayerDeath::ClickPastRetryBt() {}
COMPONENT(PlayerDeath, FIELDS(), OPERATIONS());
