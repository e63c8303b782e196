/*
 * Adds the shares of artifacts and pets to 1 and, for weapon skills, that of the worn equipment.
 * The shares are summed, not multiplied: 0.2, 0.1 and 0.3 make a factor of 1.6.
 */
#include "hero/learnt/element_bonus.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/pet_manager.h"
#include "platform/objects/scene.h"

double ElementBonus(Element element) {
  auto& artifacts = the<ArtifactManager>();
  auto& pets = the<PetManager>();
  switch (element) {
    case Element::Fire: return 1.0 + artifacts.amountFireSpDamagePlusPer + pets.GetFireSpDamagePlusPer();
    case Element::Ice: return 1.0 + artifacts.amountIceSpDamagePlusPer + pets.GetIceSpDamagePlusPer();
    case Element::Lightning: return 1.0 + artifacts.amountLightningSpDamagePlusPer + pets.GetLightningSpDamagePlusPer();
    default: return 1.0 + artifacts.amountNormalSpDamagePlusPer + pets.GetSoulSpDamagePlusPer();
  }
}
double ElementBonusWithEquipment(Element element) {
  auto& equipment = the<EquipmentManager>();
  // The element is the index, so the order must stay that of the enum: Soul, Fire, Ice, Lightning.
  const double worn[] = {equipment.normalSpPlusPer, equipment.fireSpPlusPer, equipment.iceSpPlusPer, equipment.lightningSpPlusPer};
  return ElementBonus(element) + worn[static_cast<int>(element)];
}
