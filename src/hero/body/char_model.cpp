// The hero's costume.
#include "core/armor_glow.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/owned.h"
#include "platform/devices/storage.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/scene.h"

void CharController::SetModelNum() { nowModelNum = Preferences::GetInt("NowEquipedModel"); }

std::string CharController::CostumeTemplate() const {
  // A stored number that is no Costume falls back to Archer, so the path always names a known
  // costume.
  const Costume worn = NamesOf(Costume{}).Has(nowModelNum) ? static_cast<Costume>(nowModelNum) : Costume::Archer;
  return "Prefabs/CharacterModel/" + NameOf(worn) + "Model";
}
void CharController::ResetModel() {
  std::string path = CostumeTemplate();
  std::string held;
  if (modelTf) {
    // The held value lives in the old model, so it is saved before that model is destroyed and
    // given to the new one below.
    held = modelTf->GetInChildren<Figure>()->held;
    modelTf->Destroy();
  }
  modelTf = &Copy(HasTemplate(path) ? path : "Prefabs/CharacterModel/ArcherModel", object());
  // These references pointed into the old model and must all be found again in the new one.
  weaponTf = modelTf->Find("Weapon");
  weaponCenterTf = weaponTf->Find("CenterW");
  m_Anim = modelTf->GetInChildren<Animator>();
  if (!held.empty()) modelTf->GetInChildren<Figure>()->held = held;

  auto sprites = modelTf->Find("Center")->AllInChildren<SpriteRenderer>();
  for (auto& sprite : weaponTf->AllInChildren<SpriteRenderer>()) sprites.push_back(sprite);
  // PlayerInfo paints the hit and freeze materials on this list, so the bow's sprites have to be
  // in it too.
  pInfo->SetModelSprites(sprites);
  pInfo->SetHyperArmorHelper(modelTf->Get<HyperArmorHelper>());
}
