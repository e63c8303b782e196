// The hero's costume.
#include "core/armor_glow.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/scene.h"

void CharController::SetModelNum() { nowModelNum = Preferences::GetInt("NowEquipedModel"); }

std::string CharController::CostumeTemplate() const {
  static constexpr const char* costumes[] = {"Archer",       "JoseonArcher", "HolyArcher0",    "DarkArcher0",
                                             "HolyArcher1",  "DarkArcher1",  "GoldenArcher0",  "GoldenArcher1",
                                             "RangerArcher", "ArcherGod",    "HalfMaskArcher", "ChristmasArcher"};
  bool known = nowModelNum >= 0 && nowModelNum < static_cast<int>(std::size(costumes));
  return std::string("Prefabs/CharacterModel/") + costumes[known ? nowModelNum : 0] + "Model";
}
void CharController::ResetModel() {
  std::string path = CostumeTemplate();
  std::string held;
  if (modelTf) {
    held = modelTf->GetInChildren<Figure>()->held;
    modelTf->Destroy();
  }
  modelTf = &Copy(HasTemplate(path) ? path : "Prefabs/CharacterModel/ArcherModel", object());
  weaponTf = modelTf->Find("Weapon");
  weaponCenterTf = weaponTf->Find("CenterW");
  m_Anim = modelTf->GetInChildren<Animator>();
  if (!held.empty()) modelTf->GetInChildren<Figure>()->held = held;

  auto sprites = modelTf->Find("Center")->AllInChildren<SpriteRenderer>();
  for (auto& sprite : weaponTf->AllInChildren<SpriteRenderer>()) sprites.push_back(sprite);
  pInfo->SetModelSprites(sprites);
  pInfo->SetHyperArmorHelper(modelTf->Get<HyperArmorHelper>());
}
