// Drinks potions by itself, once the player owns that: health and mana potions at his marks, and potions of buffs.
#pragma once
#include "platform/objects/component.h"

class AutoUsePotion : public Component {
 public:
  bool autoUsePotionOn = false, autoReUseBuffOk = false, autoStartUseBuffOk = false;   // buffs: drinks them again, and at the start

  void TrySetAutoUsePotion();   // reads the options, if it is owned
  void FirstBuySetting();
  int GetTargetHp() const { return autoUsePotionOn ? targetHp : -1; }   // drinks at this health and below; -1: never
  int GetTargetMp() const { return autoUsePotionOn ? targetMp : -1; }
  int GetTargetHpUI() const { return targetHp; }
  int GetTargetMpUI() const { return targetMp; }
  void SetTargetHp(int n);
  void SetTargetMp(int n);
  void ChangeOptionAutoUseActive();
  void ChangeOptionAutoReUseBuffOk();
  void ChangeOptionAutoStartUseBuffOk();

 private:
  int targetHp = 0, targetMp = 0;
};
