// Every sound effect of the game, one operation per event. A ring of sources takes turns, so a new sound may cut off
// the oldest of its ring and nothing is made during play.
#pragma once
#include <string_view>
#include "platform/devices/sound_source.h"
#include "platform/objects/component.h"

class SoundEffectManager : public Component {
 public:
  // ---- the hero
  void UsePlayerAttackSound(int n);   // 0 or 1, in turn within a combo
  void UsePlayerHitSound();
  void UsePlayerArmorHitSound();   // the hit was absorbed
  void UsePlayerDeathSound();
  void UseDashSound();
  void UsePotionSound();
  void UseSpecialPotionSound();
  void UseFailUseSkillSound();   // a skill or an item cannot be used now
  void UseMagicCircleHealSound();
  void UseQuickPortalSound();

  // ---- monsters; val is the volume factor
  void UseMonsterHitSound();
  void UseBossDeathSound();
  void UseMonsterDashSound();
  void UseMonsterPowerDashSound();
  void UseMonsterMagicMissileSound();
  void UseMonsterIceMissileSound();
  void UseManyMagicMissileSound();
  void UseSummonSound();
  void UseLightningAttackSound(float val);
  void UseStoneSummonSound(float val);
  void UsePortalLazerSound(float val);

  // ---- loot
  void UseGoldSound();
  void UseVyreSound();
  void UseGetItemSound();
  void UseDropItemSound();
  void UseDropUniqueItemSound();
  void UseDropLegendItemSound();   // or better

  // ---- screens; bgm: as loud as the music, for its own slider
  void UseButtonSound();
  void UseErrorSound();
  void UsePopupOnSound();
  void UseBtUpSound(bool bgm);
  void UseBtDownSound(bool bgm);
  void UseEquipSound();
  void UseSkillUpSound();
  void UseShopButtonSound();
  void UseShopGoldSound();
  void UseShopBuySound();
  void UseUpgradeWeaponSound();
  void UseBlacksmithNpcSound();
  void UseMissionClearSound();

 private:
  struct Ring {
    std::vector<Ref<SoundSource>> sources;
    size_t latest = 0;
    SoundSource& Next();
  };
  void Wake() override;
  Ring FindRing(const std::string& prefix) const;   // its children "FxObject0", "FxObject1", ...
  void Play(std::string_view clip, float factor);
  void PlayReward(std::string_view clip, float factor);   // the music makes room for it
  void PlaySlider(std::string_view clip, bool bgm);
  void Play(Ring&, std::string_view clip, float factor);
  void Play(Ring&, std::string_view clip, float volume, float pitch, bool reward = false);

  Ring general, hits, golds, vyres;
  int monsterHitCnt = 0;
};
