/*
 * Keeps the player's potion options both in memory and in Preferences. The setters write to both
 * at once, and TrySetAutoUsePotion() reads them back. FirstBuySetting() ends with that reading, so
 * Owned::haveAutoUsePotion must already be true when it is called, or the option just switched on
 * is off again in memory.
 */
#include "hero/bag/auto_use_potion.h"
#include "hero/body/player_info.h"
#include "hero/owned.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(AutoUsePotion, FIELDS(), OPERATIONS());

static void Set(bool& option, const char* key, bool on) { Preferences::SetInt(key, option = on); }

void AutoUsePotion::TrySetAutoUsePotion() {
  // Without ownership it is off here, but the stored choice stays as it was.
  autoUsePotionOn = Owned::haveAutoUsePotion && Preferences::GetInt("AutoUsePotionActive") == 1;
  if (!Owned::haveAutoUsePotion) return;
  autoReUseBuffOk = Preferences::GetInt("AutoReUseBuffOk") == 1, autoStartUseBuffOk = Preferences::GetInt("AutoStartUseBuffOk") == 1;
  targetHp = Preferences::GetInt("AutoTargetHp"), targetMp = Preferences::GetInt("AutoTargetMp");
  auto half = [](int64_t most) { return static_cast<int>(static_cast<float>(most) * 0.5f); };
  // 0 counts as not chosen yet and gives way to half the maximum: 900 gives 450. A mark set to 0
  // thus lasts only until the next reading.
  if (targetHp == 0) SetTargetHp(half(the<PlayerInfo>().GetMaxHP()));
  if (targetMp == 0) SetTargetMp(half(the<PlayerInfo>().GetMaxMP()));
}
void AutoUsePotion::FirstBuySetting() {
  Set(autoUsePotionOn, "AutoUsePotionActive", true);
  Set(autoReUseBuffOk, "AutoReUseBuffOk", false);
  Set(autoStartUseBuffOk, "AutoStartUseBuffOk", false);
  TrySetAutoUsePotion();
}
void AutoUsePotion::SetTargetHp(int n) { Preferences::SetInt("AutoTargetHp", targetHp = n); }
void AutoUsePotion::SetTargetMp(int n) { Preferences::SetInt("AutoTargetMp", targetMp = n); }
void AutoUsePotion::ChangeOptionAutoUseActive() { Set(autoUsePotionOn, "AutoUsePotionActive", !autoUsePotionOn); }
void AutoUsePotion::ChangeOptionAutoReUseBuffOk() { Set(autoReUseBuffOk, "AutoReUseBuffOk", !autoReUseBuffOk); }
void AutoUsePotion::ChangeOptionAutoStartUseBuffOk() { Set(autoStartUseBuffOk, "AutoStartUseBuffOk", !autoStartUseBuffOk); }
