#include "hero/pet_manager.h"
#include "platform/registration.h"

void PetManager::CheckAndSetHavePet() {}
bool PetManager::GetHavePet(int) const { return false; }
void PetManager::SetPet(int, int) {}
void PetManager::UnsetPet(int) {}
int PetManager::GetNowPossibleSlot() const { return 0; }
bool PetManager::IsNowSettingPet(int) const { return false; }
void PetManager::SetLatestSetPetNum(int, int) {}
bool PetManager::ChangeLatestSetPet() { return false; }
bool PetManager::CheckViewQuickChangeBt() const { return false; }
void PetManager::ChangeStageEffect() {}
void PetManager::SetInfoWithCloud() {}
void PetManager::ResetMagnetAndGetDropItem() {}
void PetManager::ResetGetItem() {}
float PetManager::GetSoulSpDamagePlusPer() const { return 0; }
float PetManager::GetFireSpDamagePlusPer() const { return 0; }
float PetManager::GetIceSpDamagePlusPer() const { return 0; }
float PetManager::GetLightningSpDamagePlusPer() const { return 0; }
float PetManager::GetBossDamagePlusPer() const { return 0; }
float PetManager::GetMoveSpeedPlusPer() const { return 0; }
COMPONENT(PetManager, FIELDS(), OPERATIONS());
