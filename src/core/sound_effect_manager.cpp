#include "core/sound_effect_manager.h"
#include "core/environment_set.h"
#include "core/why_not.h"
#include "platform/objects/object.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"

COMPONENT(SoundEffectManager, FIELDS(), OPERATIONS());

void SoundEffectManager::Wake() {
  general = FindRing("FxObject"), hits = FindRing("HitObject"), golds = FindRing("GoldObject"), vyres = FindRing("VyreObject");
  refusedPress = WhyNot::Answer;
}
SoundEffectManager::Ring SoundEffectManager::FindRing(const std::string& prefix) const {
  Ring ring;
  while (auto child = Find(prefix + std::to_string(ring.sources.size()))) ring.sources.push_back(child->Get<SoundSource>());
  ring.latest = ring.sources.size() - 1;
  return ring;
}
SoundSource& SoundEffectManager::Ring::Next() {
  latest = (latest + 1) % sources.size();
  return *sources[latest];
}

void SoundEffectManager::Play(Ring& ring, std::string_view clip, float volume, float pitch, bool reward) {
  if (EnvironmentSet::fxLv < 1) return;   // also silences the click of the music's slider
  SoundSource& source = ring.Next();
  source.clip = clip, source.volume = volume, source.pitch = pitch, source.lowersMusic = reward;
  source.Play();
}
void SoundEffectManager::Play(Ring& ring, std::string_view clip, float factor) {
  Play(ring, clip, EnvironmentSet::fxLv * 0.1f * factor, RandomFloat(1, 1.05f));
}
void SoundEffectManager::Play(std::string_view clip, float factor) { Play(general, clip, factor); }
void SoundEffectManager::PlayReward(std::string_view clip, float factor) {
  Play(general, clip, EnvironmentSet::fxLv * 0.1f * factor, RandomFloat(1, 1.05f), true);
}
void SoundEffectManager::PlaySlider(std::string_view clip, bool bgm) {
  Play(general, clip, (bgm ? EnvironmentSet::bgmLv : EnvironmentSet::fxLv) * 0.1f * 0.62f, 1);
}

void SoundEffectManager::UsePlayerAttackSound(int n) { Play("AttackNormal" + std::to_string(n), 0.5f); }
void SoundEffectManager::UsePlayerHitSound() { Play("PlayerHit", 0.49f); }
void SoundEffectManager::UsePlayerArmorHitSound() { Play("PlayerArmorHit", 0.38f); }
void SoundEffectManager::UsePlayerDeathSound() { Play("PlayerDeathSound", 0.18f); }
void SoundEffectManager::UseDashSound() { Play("DashSound", 0.7f); }
void SoundEffectManager::UsePotionSound() { Play("PotionSound", 0.69f); }
void SoundEffectManager::UseSpecialPotionSound() { Play("SpecialPotionSound", 0.78f); }
void SoundEffectManager::UseFailUseSkillSound() { Play("FailUseSkill", 0.16f); }
void SoundEffectManager::UseMagicCircleHealSound() { Play("MagicCircleHealSound", 0.3f); }
void SoundEffectManager::UseQuickPortalSound() { Play("QuickPortalSound", 0.7f); }

void SoundEffectManager::UseMonsterHitSound() {
  if (EnvironmentSet::fxLv < 1) return;
  monsterHitCnt = 1 - monsterHitCnt;
  Play(hits, "MonsterHit" + std::to_string(monsterHitCnt), 0.45f);
}
void SoundEffectManager::UseBossDeathSound() { PlayReward("BossDeath", 0.9f); }
void SoundEffectManager::UseMonsterDashSound() { Play("MonsterDashSound", 0.4f); }
void SoundEffectManager::UseMonsterPowerDashSound() { Play("MonsterPowerDashSound", 0.23f); }
void SoundEffectManager::UseMonsterMagicMissileSound() { Play("MonsterMagicMissile", 0.1f); }
void SoundEffectManager::UseMonsterIceMissileSound() { Play("MonsterIceMissile", 0.1f); }
void SoundEffectManager::UseManyMagicMissileSound() { Play("ManyMagicMissile", 0.64f); }
void SoundEffectManager::UseSummonSound() { Play("SummonSound", 0.59f); }
void SoundEffectManager::UseLightningAttackSound(float val) { Play("LightningAttackSound", val); }
void SoundEffectManager::UseStoneSummonSound(float val) { Play("StoneSummonSound", val); }
void SoundEffectManager::UsePortalLazerSound(float val) { Play("EnemyPortalLazer", val); }

void SoundEffectManager::UseGoldSound() { Play(golds, "GoldSound", EnvironmentSet::fxLv * 0.1f * 0.2f, RandomFloat(1.05f, 1.1f)); }
void SoundEffectManager::UseVyreSound() { Play(vyres, "VyreSound", 0.64f); }
void SoundEffectManager::UseGetItemSound() { Play("GetItemSound", 0.36f); }
void SoundEffectManager::UseDropItemSound() { Play("DropItemSound", 0.54f); }
void SoundEffectManager::UseDropUniqueItemSound() { PlayReward("DropUniqueSound", 0.9f); }
void SoundEffectManager::UseDropLegendItemSound() { PlayReward("DropLegendSound", 1); }

void SoundEffectManager::UseButtonSound() { Play("ButtonSound", 0.75f); }
void SoundEffectManager::UseErrorSound() { Play("ErrorSound", 0.47f); }
void SoundEffectManager::UsePopupOnSound() { Play("PopupOnSound", 0.55f); }
void SoundEffectManager::UseBtUpSound(bool bgm) { PlaySlider("BtUpSound", bgm); }
void SoundEffectManager::UseBtDownSound(bool bgm) { PlaySlider("BtDownSound", bgm); }
void SoundEffectManager::UseEquipSound() { Play("EquipSound", 0.52f); }
void SoundEffectManager::UseSkillUpSound() { PlayReward("SkillUpSound", 0.42f); }
void SoundEffectManager::UseShopButtonSound() { Play("ShopButtonSound", 0.7f); }
void SoundEffectManager::UseShopGoldSound() { Play("ShopGoldSound", 0.58f); }
void SoundEffectManager::UseShopBuySound() { Play("ShopBuySound", 0.55f); }
void SoundEffectManager::UseUpgradeWeaponSound() { Play("UpgradeWeaponSound", 0.65f); }
void SoundEffectManager::UseBlacksmithNpcSound() { Play("BlacksmithNpcSound", 0.55f); }
void SoundEffectManager::UseMissionClearSound() { PlayReward("MissionClearSound", 0.5f); }
