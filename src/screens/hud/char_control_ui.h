// The playing HUD: buttons for everything the hero does, the keys and pad buttons that do the same, and what he just picked up.
#pragma once
#include <array>
#include "input/input_manager.h"
#include "items/item_info.h"
#include "platform/widgets/widget.h"

class CharControlUI : public Component {
 public:
  // ---- buttons; a release ends what its press began
  void ClickAttackBt();
  void AttackFuncEnd();
  void ClickSkillBt(int sk);
  void SkillFuncEnd();
  void ClickDashBt();
  void ClickGetItemBt();
  void ClickPortalBt();
  void ClickQuickPortalBt();
  void ClickConversationBt();

  // ---- what the hero stands at: it is offered on the attack button, on touch screens on a button of its own
  void SettingGetItemBt(bool on);
  void SettingConversationBt(bool on);
  void SetConversationType(int t) { conversationType = t; }
  void SettingPortalBt(bool on, int type);
  void SettingQuickPortalBt(bool on, int type);   // below 100 leads home
  int GetPortalType() const { return portalType; }
  void ShowContexts();   // all of that, on the buttons that the player has chosen

  // ---- the feed of picked up items
  void GetItemInfoView(ItemPtr item);
  void SayFoundItems();   // in another language
  void UpdateNowInvenSlotNum();
  void SetNowInvenSlotNum(bool on);

  // ---- keys (char_keys.cpp)
  // In the order of InputManager::KeyPreset.
  enum Slot { Attack = 1, Skill1, Skill2, Skill3, Potion1, Potion2, Conversation, Portal, GetItem, ChangeEquipment, Dash, QuickShop };
  void KeyboardSet();                                    // picks the buttons of this device
  void SetShortBasicKeyBox();                            // writes keys or pad buttons under them
  void SetShortKeyStandPP();                             // loads the bindings
  void ApplyKeyPreset();                                 // those of the movement scheme, unless the player chose his own
  void SetKeys(const InputManager::KeyPreset& chosen);   // by the player
  Key KeyOf(int slot) const { return keys.at(slot - 1); }

  Ref<Object> dashBt;
  Ref<Text> dashTx, dashAccumTx;   // seconds to the next dash, dashes left
  Ref<Image> dashGauge;
  int conversationType = 0;   // 1 shop, 2 quests, 3 blacksmith, 4 dark trader, 5 warehouse, 6 goddess
  int portalType = -1;
  int nowAttackBtType = 0;   // what the attack button shows: Context
  bool slimeResultPopupOn = false;

 private:
  void ShowDash(const struct DashLoads& dash);
  void Offer(const struct Offered& here);
  enum Context { Fight, PickUp, Talk, PortalDown, PortalUp, QuickHome, QuickDungeon };
  void Wake() override;
  void Start() override;
  void Frame() override;
  Routine AutoClickAttackRoutine();
  Routine AutoClickSkillRoutine();
  Routine ItemInfoViewTimerRoutine();

  bool Combined() const;   // the attack button also does what the place offers
  bool UseContext();
  void SettingAttackBtChangeImage(int now);
  int Foremost() const;   // Context
  void SetAttackShortKeyBox();
  void ShowButton(const char* name, bool on, const char* icon);
  void SaveKeys() const;

  // ---- dispatch (char_dispatch.cpp)
  struct Pressed;
  void ChangeMovementKeys();
  void PlayingKeys();
  void PlayingPad();
  void ReleaseRepeats();
  void KeyTail();
  void AttackPcSpaceBar();
  void InteractionButton();

  Ref<Object> buttons;   // "Pc" or "Mob"
  InputManager::KeyPreset keys = InputManager::ArrowsPreset;
  int conversationCnt = 0, skNum = 0, getItemCnt = 0;
  bool getItemOn = false, portalUpOn = false, portalDownOn = false, quickPortalGoHomeOn = false, quickPortalGoDungeonOn = false;
  std::array<float, 5> getItemViewTimer{};   // seconds left
  std::array<ItemPtr, 5> found;              // what the feed shows
};
