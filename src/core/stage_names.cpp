// How places and difficulties are called.
#include "core/colored.h"
#include "core/stage_manager.h"
#include "platform/objects/texts.h"

static std::string Stage(const char* key) { return Say("Stage", key); }
static std::string InBrackets(int dif) { return dif == 0 ? "" : " (" + StageManager::GetDifficultString(dif) + ")"; }

static std::string FloorText(int floor) { return Filled(Stage("Floor"), "TARGET0", std::to_string(floor)); }

// name Floor 2 (Hell), or name (2/5) Hell
static std::string WithFloor(const std::string& name, int floor, int most, int dif, int strType) {
  if (strType == 0) return name + " " + FloorText(floor) + InBrackets(dif);
  std::string text = name + " (" + std::to_string(floor) + "/" + std::to_string(most) + ")";
  return dif == 0 ? text : text + " " + StageManager::GetDifficultString(dif);
}

std::string StageManager::GetTowerName(TowerType type, int dif, bool withDifficult) {
  if (type < TowerType::Tower0 || type > TowerType::Tower12) return "???";
  return Stage(NameOf(type).c_str()) + (withDifficult ? InBrackets(dif) : "");
}

std::string StageManager::GetTowerName(OtherWorldType type, int dif, bool withDifficult) {
  if (type < OtherWorldType::OtherWorld0 || type > OtherWorldType::SlimeWorld09) return "???";
  return Stage(NameOf(type).c_str()) + (withDifficult ? InBrackets(dif) : "");
}

std::string StageManager::GetDifficultString(int dif) {
  constexpr std::array names{"Normal", "Nightmare", "Hell",     "Challenge", "Transcendence",
                             "Hero",   "Mythic",    "MythicII", "MythicIII", "MythicIV"};
  if (dif < 0 || dif >= static_cast<int>(names.size())) return "???";
  if (dif <= 6) return Stage(names[dif]);
  return Stage("Mythic") + (names[dif] + 6);
}

std::string StageManager::TowerFullName(TowerType type, int floor, int dif, int strType) {
  if (type > TowerType::Tower12) return Stage("WorldMap");
  std::string name = GetTowerName(type, dif, false);
  if (floor < 1 || type < TowerType::Tower0) return name;
  return WithFloor(name, floor, towerMaxFloor[static_cast<int>(type)], dif, strType);
}

std::string StageManager::OtherFullName(OtherWorldType type, int floor, int dif, int strType) {
  if (type > OtherWorldType::SlimeWorld09) return Stage("WorldMap");
  if (floor < 1) return GetTowerName(type, dif, true);
  return WithFloor(GetTowerName(type, dif, false), floor, 1, dif, strType);
}

std::string StageManager::TowerFullNameWithInAppPurchase(TowerType type, int floor, int dif) {
  return type > TowerType::Tower12 ? "???" : TowerFullName(type, floor, dif, 0);
}

std::string StageManager::GetStageName(bool nowOriginTower) const {
  if (nowOriginTower || !nowStatusInOtherWorld) return TowerFullName(tower.type, tower.floor, tower.difficult, 1);
  return OtherFullName(other.type, 0, other.difficult, 1);
}

std::string StageManager::GetDownFloorName() const {
  Tower past = GetPastStage();
  return past == tower ? Stage("WorldMap") : TowerFullName(past.type, past.floor, past.difficult, 0);
}

std::string StageManager::GetUpFloorName() const {
  Tower next = GetNextStage();
  return next.difficult == DifficultLvMax ? Stage("WorldMap") : TowerFullName(next.type, next.floor, next.difficult, 0);
}

glm::vec4 StageManager::GetDifficultColorPortalUI(int dif) {
  constexpr glm::vec4 violet{0.2901961f, 0.1607843f, 0.6313726f, 1}, red{0.6226415f, 0.1390174f, 0.1390174f, 1};
  switch (dif) {
    case 1: return {0.6313726f, 0.2670052f, 0.1607843f, 1};
    case 3: return {0.6073341f, 0.1058823f, 0.6313726f, 1};
    case 4: return {0.1490196f, 0.2078431f, 0.9686275f, 1};
    case 5: return {0.8941177f, 0.7960784f, 0.0823529f, 1};
    case 2:
    case 6:
    case 7:
    case 8:
    case 9: return red;
    default: return violet;
  }
}

std::string StageManager::GetDifficultColorTxPortalUI(int dif, std::string text) {
  constexpr std::array colors{"", "EE7749", "E93939", "AF27EA", "3B68FF", "E4CB15", "E93939", "E93939", "E93939", "E93939"};
  if (dif == 0) return text;
  bool known = dif > 0 && dif < static_cast<int>(colors.size());
  return Colored(known ? colors[dif] : "EE7749", text);
}
