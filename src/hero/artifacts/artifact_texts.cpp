// Artifacts in words.
#include "core/colored.h"
#include "core/numbers.h"
#include "hero/artifacts/artifact_manager.h"
#include "platform/objects/texts.h"

// With percent the value is a fraction, so 0.05 reads 5%; without it, points are shown as they
// are.
struct Label {
  const char* key;
  bool percent = true;
};
static constexpr Label labels[] = {   // in the order of Ability
    {"MoveSpeed"},
    {"ATK", false},
    {"ATK"},
    {"IncreaseNormalDamage"},
    {"IncreaseMagicDamage"},
    {"Gold"},
    {"DropChance"},
    {"EXP"},
    {"HP", false},
    {"MP", false},
    {"CooldownTime"},
    {"CriticalChance"},
    {"CriticalDamage"},
    {"DecreaseDamage"},
    {"IncreaseFireSpDamage"},
    {"IncreaseIceSpDamage"},
    {"IncreaseLightningSpDamage"},
    {"IncreaseNormalSpDamage"},
    {"MagicResistanceIgnore"},
    {"DEF"},
    {"HpRecovery", false},
    {"MpRecovery", false},
    {"HP"},
    {"MP"},
    {"AttackSpeed"},
    {"AllSkUp", false},
    {"DecreaseSkillMp"}};
// Only the count is checked; the order has to be kept by hand.
static_assert(std::size(labels) == static_cast<size_t>(ArtifactManager::Ability::End));

// The level is added from 2 on: level 1 has the bare name, level 5 ends in +5.
std::string ArtifactManager::GetArtifactName(int n, int lv, bool full) {
  std::string name = Say("Artifacts", NameOf(static_cast<ArtifactName>(n)) + "Name");
  return full && lv > 1 ? name + " +" + std::to_string(lv) : name;
}
std::string ArtifactManager::GetArtifactAbilitys(int n, int lv, bool plusValueView) {
  auto name = static_cast<ArtifactName>(n);
  if (name == ArtifactName::MagicGlasses) return Say("Artifacts", "MagicGlassesContents" + std::to_string(lv));
  // For level 1 this asks about level 0. Where there is nothing to compare with, no gain is shown.
  auto before = plusValueView ? GetAbilityValue(name, lv - 1) : std::nullopt;
  auto now = GetAbilityValue(name, lv).value_or(std::vector<ArtifactAbilInfo>());
  std::string lines;
  for (size_t i = 0; i < now.size(); ++i) {
    // Leaves out what would read as 0%: 0.004 gives 0 here, 0.01 gives 1.
    if (RoundHalfEven(now[i].value * 100) < 1) continue;
    bool saves = now[i].abil == Ability::DecreaseMp;
    auto [key, percent] = labels[static_cast<int>(now[i].abil)];
    auto shown = [percent = percent](float value) { return RoundHalfEven(percent ? value * 100 : value); };
    if (!lines.empty()) lines += "\n";
    lines += Say(saves ? "MagicPassiveTitle" : "Informations", key) + " +" + std::to_string(shown(now[i].value)) + (percent ? "%" : "");
    // Subtracts the rounded numbers, so the gain agrees with what the player sees: 0.104 to 0.116
    // is 10% to 12%, thus +2. Values are paired by position, so both levels must list their
    // abilities in the same order.
    int64_t gain = before && i < before->size() ? shown(now[i].value) - shown((*before)[i].value) : 0;
    if (gain > 0) lines += " " + Colored("26C81C", "(+" + std::to_string(gain) + ")");
  }
  return lines;
}
