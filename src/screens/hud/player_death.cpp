/*
 * Runs the screen between the hero's fall and his return. HeroFell opens or closes it through
 * SetDeathPanelOn, which takes stock of the potions, the advertisement and the stage, and starts
 * FallRoutine; until that ends, Keys swallows what is pressed. Then the player revives on the spot
 * with a potion or an advertisement, starts a floor again through ChangeFloor, or goes to the
 * portal panel. When neither potion nor advertisement is left, a delayed popup with the
 * gatekeeper's drops can open by itself and offer the floor below.
 */
#include "screens/hud/player_death.h"
#include "core/colored.h"
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "hero/learnt/skill_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/town/drop_rows.h"
#include "screens/town/portal_ui.h"

COMPONENT(PlayerDeath, FIELDS(),
          OPERATIONS(ClickRetryBt, ClickSelectTowerBt, ResurrectionPopupOn, UseResurrectionPotion, AdsResurrectionPopupOn,
                     ClickResurrectionAdsBt, SetThisDropInfoPopup, ClickPastRetryBt));

static constexpr float kFall = 0.7f;   // seconds; "fall" in death_panel.lua shows the panel then
static constexpr float kRest = 0.5f;   // after his last press: who goes on fighting hasn't seen it yet
static const std::string kDeathPanel = "Canvas/DeathPanel/";
static const glm::vec4 kGrey(0.349f, 0.349f, 0.349f, 1), kWhite(1);

template <class T> static Ref<T> Part(const std::string& path) { return FindInScene(kDeathPanel + path)->Get<T>(); }
static void Show(const char* popup, bool on) { FindInScene(kDeathPanel + popup)->SetActive(on); }

void PlayerDeath::SetDeathPanelOn(bool on) {
  deathPanelOn = on;
  // A routine left from an earlier fall would go on counting and make the panel usable at the
  // wrong moment.
  Stop("FallRoutine");
  PauseGame(on);
  CloseAllPopups();
  if (on) {
    auto& stages = the<StageManager>();
    // Must be read before ShowPotions, since PotionPossible goes by this number and not by the
    // bag.
    resurrectionPotionNum = the<InventoryManager>().GetItemAmountNum(ItemCode::ResurrectionPotion);
    retryPossible = !stages.nowStatusInOtherWorld;
    ShowPotions();
    ShowAdvertisement();
    const bool newcomer = stages.GetHighLevel() == 0;
    Part<Text>("DeathPopup/Popup/Text_Info")->text = Say("DeathUI", !retryPossible ? "DeathMent2"
                                                                    : newcomer     ? "DeathMentFirst"
                                                                                   : "DeathMent1");
    Part<Image>("DeathPopup/Popup/RetryBt")->usable = retryPossible;
    Part<Text>("DeathPopup/Popup/Words/RetryInfo")->key = retryPossible ? "DeathUI/RetryInfo" : "DeathUI/RetryNotInfo";
    the<SkillManager>().DisableSkills();
    the<PlayerInfo>().SetVelocityZero();
  }
  the<PortalUI>().SetPlayerDeathMode(on);
  FindInScene("Canvas/DeathPanel")->SetActive(on);
  if (on) FallRoutine();
  // The popup comes unasked only when no way to revive on the spot is left: no potion in the bag
  // and the advertisement used. In another world it stays away, because ChangeFloor refuses there.
  bool nothingLeft = on && resurrectionPotionNum == 0 && the<PlayerInfo>().GetUsedAdsResurrection();
  if (nothingLeft && retryPossible && the<StageManager>().IsTopFloor()) OneSecDelayPastDropPopup();
}
Routine PlayerDeath::FallRoutine() {   // he is seen falling first; what is pressed meanwhile was meant for the fight
  auto panel = FindInScene("Canvas/DeathPanel")->Get<Panel>();
  panel->usable = false;
  // Counts down in a member and not in a local, so that Keys can lengthen the wait while it runs.
  for (untilUsable = kFall; untilUsable > 0; untilUsable -= kStepSeconds) co_await NextStep();
  panel->usable = true;
  the<SoundEffectManager>().UsePopupOnSound();
}
bool PlayerDeath::Stands() const { return deathPanelOn && !Runs("FallRoutine"); }
void PlayerDeath::CloseAllPopups() {
  // The delayed popup is stopped too, or it would still open over a panel that has been closed or
  // opened anew.
  Stop("OneSecDelayPastDropPopup");
  pastDropInfoPopupOn = false;
  for (auto popup : {"ResurrectionPopup", "PastDropInfoPopup", "AdsResurrectionPopup"}) Show(popup, false);
}

// ---- potions
bool PlayerDeath::PotionPossible() const { return resurrectionPotionNum >= 1 && the<PlayerInfo>().GetResurrectionCnt() < maxCnt; }
// Potion box and texts follow PotionPossible, which fails for two reasons: with 2 potions and 3
// revivals used the box is grey and the text says that they are used up; with 0 potions and 1 used
// it is grey as well, but the usual text stays.
void PlayerDeath::ShowPotions() {
  std::string count = std::to_string(resurrectionPotionNum);
  bool possible = PotionPossible();
  Part<Image>("DeathPopup/Popup/ItemBox")->color = possible ? kWhite : kGrey;
  Part<Image>("DeathPopup/Popup/ItemBox/Item")->color = possible ? kWhite : kGrey;
  Part<Text>("DeathPopup/Popup/ItemBox/Text")->text = possible ? count : Colored("5A5A5A", count);
  Part<Text>("ResurrectionPopup/Popup/ItemBox/NumberArea/Text")->text = count;
  const bool all = the<PlayerInfo>().GetResurrectionCnt() >= maxCnt;
  Part<Text>("DeathPopup/Popup/WaysUp/ResurrectionPotionInfo")->key = all ? "DeathUI/PotionsUsed" : "DeathUI/ResurrectionPotionInfo";
}
void PlayerDeath::ResurrectionPopupOn(bool on) {
  auto& sounds = the<SoundEffectManager>();
  if (!on) sounds.UseButtonSound();
  else if (PotionPossible()) sounds.UsePopupOnSound();
  else {
    sounds.UseErrorSound();
    return;
  }
  // Shows which revival this one would be: after 1 used it reads ( 2 / 3 ), and after 2 used ( 3 /
  // 3 ) in the warning colour, as it is the last.
  int next = the<PlayerInfo>().GetResurrectionCnt() + 1;
  std::string count = "( " + std::to_string(next) + " / " + std::to_string(maxCnt) + " )";
  Part<Text>("ResurrectionPopup/Popup/CountTx")->text = next < maxCnt ? count : Colored("B70E0A", count);
  Show("ResurrectionPopup", on);
}
void PlayerDeath::UseResurrectionPotion() {
  auto& hero = the<PlayerInfo>();
  // Taking the potion from the bag comes last in the condition, so none is lost when the hero
  // already stands or has reached maxCnt. Nothing here closes the panel: that happens when
  // HeroFell arrives with dead false.
  if (!hero.IsDead() || !PotionPossible() || !the<InventoryManager>().UseInventoryItem(ItemCode::ResurrectionPotion)) {
    the<SoundEffectManager>().UseErrorSound();
    return;
  }
  hero.PlusRessurectCnt();
  hero.ReviveOnTheSpot();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- an advertisement
void PlayerDeath::ShowAdvertisement() {
  bool used = the<PlayerInfo>().GetUsedAdsResurrection();
  std::string box = "DeathPopup/Popup/AdsBox";
  Part<Text>(box + "/Text")->text = Say("DeathUI", "AdsRessurecttionShort");
  Part<Text>(box + "/Text")->color = used ? glm::vec4(0.053f, 0.119f, 0.170f, 1) : glm::vec4(0.011f, 0.107f, 0.182f, 1);
  Part<Image>(box)->color = used ? glm::vec4(0.203f, 0.273f, 0.277f, 1) : glm::vec4(0.509f, 0.756f, 0.767f, 1);
  Part<Image>(box + "/AdsIcon")->color = used ? kGrey : kWhite;
  // With the reward pass nothing has to be watched, so the line under the button is the one that
  // the potion has. A used chance goes before the pass.
  const bool atOnce = the<InAppPurchaseManager>().haveRewardPass;
  Part<Text>("DeathPopup/Popup/WaysUp/AdsInfo")->key = used     ? "DeathUI/AdsUsed"
                                                       : atOnce ? "DeathUI/ResurrectionPotionInfo"
                                                                : "DeathUI/AdsInfo";
}
// Opening has three outcomes: an error sound when the chance is used, a revival at once without
// the popup for owners of the reward pass, and else the popup that asks first.
void PlayerDeath::AdsResurrectionPopupOn(bool on) {
  auto& sounds = the<SoundEffectManager>();
  if (on && the<PlayerInfo>().GetUsedAdsResurrection()) sounds.UseErrorSound();
  else if (on && the<InAppPurchaseManager>().haveRewardPass) UseResurrectionAds();
  else {
    on ? sounds.UsePopupOnSound() : sounds.UseButtonSound();
    Show("AdsResurrectionPopup", on);
  }
}
// Revives nobody: that waits for UseResurrectionAds.
void PlayerDeath::ClickResurrectionAdsBt() { the<SoundEffectManager>().UseButtonSound(); }
void PlayerDeath::UseResurrectionAds() {
  auto& hero = the<PlayerInfo>();
  if (!hero.IsDead() || hero.GetUsedAdsResurrection()) {   // a late reward doesn't use up the chance of this stage
    the<SoundEffectManager>().UseErrorSound();
    return;
  }
  hero.SetUsedAdsResurrectionOk();
  hero.ReviveOnTheSpot();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- other floors
void PlayerDeath::ChangeFloor(int down) {
  if (!retryPossible) return Refuse("DeathUI/RetryNotInfo");
  // A copy: the change counts only once ChangeStage gets it.
  auto stage = the<StageManager>().GetNowStage();
  // Floor 12 with down 1 becomes 11, and floor 1 stays 1.
  stage.floor = std::max(stage.floor - down, 1);
  the<StageManager>().ChangeStage(stage);
  the<PlayerInfo>().Resurrection(false);
  the<SoundEffectManager>().UseButtonSound();
}
void PlayerDeath::ClickRetryBt() { ChangeFloor(0); }
void PlayerDeath::ClickPastRetryBt() { ChangeFloor(pastDropInfoPopupOn ? 1 : 0); }
void PlayerDeath::ClickSelectTowerBt() {
  // The type is set before the portal panel opens. Nothing here closes the death panel or revives
  // the hero.
  the<PortalUI>().SetPortalType(3);
  the<PortalUI>().PortalPanelOn(true);
}

// ---- what the gatekeeper drops
Routine PlayerDeath::OneSecDelayPastDropPopup() {
  // 0.7 + 0.8 = 1.5 seconds after the fall began, so the panel is normally seen for a while before
  // the popup covers it.
  co_await RealSeconds(kFall + 0.8f);
  SetThisDropInfoPopup(true);
  the<SoundEffectManager>().UsePopupOnSound();
  // The wait has no code after it, but it keeps the routine running, and Keys asks for just that:
  // an attack in this half second starts the same floor again, not the one below.
  co_await RealSeconds(kRest);   // who presses now hasn't seen it yet
}
void PlayerDeath::SetThisDropInfoPopup(bool on) {
  pastDropInfoPopupOn = on;
  Show("PastDropInfoPopup", on);
  // Only closing sounds here; the routine that opens the popup plays the opening sound itself.
  if (on) FillDropInfo();
  else the<SoundEffectManager>().UseButtonSound();
}

void PlayerDeath::FillDropInfo() {
  auto stage = the<StageManager>().GetNowStage();
  // The base chance falls as the difficulty rises: 4 at difficulty 0, 3 at 1, and 1 from 3 on.
  int tower = static_cast<int>(stage.type), base = std::max(4 - stage.difficult, 1);
  auto misses = [](ItemCode counted) { return Preferences::GetInt(NameOf(counted)); };
  std::string towerName = Say("Stage", "Tower" + std::to_string(tower));
  Part<Text>("PastDropInfoPopup/Popup/BossTx")->text = Filled(Say("Stage", "Gatekeeper"), "TARGET0", towerName);

  int slot = 0;
  using enum ItemCode;
  for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000}) {
    // The misses are counted apart for each tower and difficulty, under the code of a gear whose
    // index is raised by towerNum per difficulty; the gear shown below takes the plain tower. At
    // difficulty 1 with 5 misses the chance is 3 + 5 = 8%.
    int waited = misses(Gear(family, Unique, tower + StageManager::towerNum * stage.difficult));
    SetDropItemInfo(slot++, Gear(family, Unique, tower), family == Bow0000, base + waited);
  }
  // From difficulty 3 on a sixth box appears. In tower 2 with 3 misses it shows 3 + 12 + 20 = 35%.
  if (stage.difficult >= 3) SetDropItemInfo(slot++, ReinforceStone, false, misses(ReinforceStone) + 6 * tower + 20);

  auto slots = FindInScene(kDeathPanel + "PastDropInfoPopup/Popup/DropItems/Contents");
  // Goes over all the boxes, not just the filled ones, so that those past the last item are
  // hidden. Five items get boxes 155 wide; with a sixth they shrink to 135.
  for (int i = 0; i < 7; ++i) {
    auto box = slots->Find(std::to_string(i));
    box->SetActive(i < slot);
    const float side = slot <= 5 ? 155 : 135;
    box->Get<Widget>()->size = {side, side + 30};   // its chance stands below
  }
  // The same sum as in ChangeFloor(1), so the button names the floor that it leads to; the two
  // must change together.
  std::string floor = Filled(Say("Stage", "Floor"), "TARGET0", std::to_string(std::max(stage.floor - 1, 1)));
  Part<Text>("PastDropInfoPopup/Popup/RetryBt/Text")->text = floor + " - " + Say("DeathUI", "Retry");
}
void PlayerDeath::SetDropItemInfo(int slot, ItemCode item, bool skillIcon, int chance) {
  // The boxes are found by name, which is the slot's number.
  auto box = FindInScene(kDeathPanel + "PastDropInfoPopup/Popup/DropItems/Contents/" + std::to_string(slot));
  ShowDrop(*box, item, Unique, skillIcon);
  box->Find("Text")->Get<Text>()->text = std::to_string(chance) + "%";
}

// ---- keys
KeyedPanel::Answer PlayerDeath::Keys(const PanelKeys& keys) {
  if (!deathPanelOn) return Answer::Closed;
  if (!Stands()) {
    // The wait is raised to at least half a second, never cut: with 0.1 left a press makes it 0.5,
    // with 0.6 left it stays 0.6. Who keeps hammering holds the panel back until he stops.
    if (keys.attack || keys.back) untilUsable = std::max(untilUsable, kRest);   // a pad's way back is its dash
    return Answer::Acted;
  }
  // These two popups have no flag of their own, so the scene is asked.
  auto asks = [](const char* popup) { return FindInScene(kDeathPanel + popup)->ActiveSelf(); };
  if (const bool potion = asks("ResurrectionPopup"); potion || asks("AdsResurrectionPopup")) {
    // Back closes whichever is open. Attack confirms only the potion; in the advertisement's popup
    // it does nothing here.
    if (keys.back) potion ? ResurrectionPopupOn(false) : AdsResurrectionPopupOn(false);
    else if (keys.attack && potion) UseResurrectionPotion();
    else return Answer::Alone;
    return Answer::Acted;
  }
  if (pastDropInfoPopupOn) {
    if (keys.attack) Runs("OneSecDelayPastDropPopup") ? ClickRetryBt() : ClickPastRetryBt();
    else if (keys.back) SetThisDropInfoPopup(false);
    else return Answer::Alone;
    return Answer::Acted;
  }
  if (keys.attack) ClickRetryBt();
  else if (keys.back) ClickSelectTowerBt();
  else return Answer::Alone;
  return Answer::Acted;
}
