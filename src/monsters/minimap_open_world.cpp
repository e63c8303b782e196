/*
 * Draws the floor as a set of marks: the hero first, then monsters, then bosses. Initialize has to
 * run before the rest, since it sets the map size that ToMap divides by; until then Frame and
 * SetDisplayMode draw nothing. UpdateMinimap reads the positions, turns them into map units with
 * ToMap and hands them to Draw. The images in marks are kept between drawings, used counts those
 * taken by the current one, and the leftovers are hidden.
 */
#include "monsters/minimap_open_world.h"
#include <algorithm>
#include "dungeon/dungeon_generation_system.h"
#include "monsters/monster_manager.h"

constexpr float kInterval = 0.02f, kWholeIcons = 50;   // seconds; up to this size of the world icons are drawn in full

void MinimapOpenWorld::Initialize() {
  auto& dungeon = the<DungeonGenerationSystem>();
  currentMapSize = ivec2{dungeon.width, dungeon.height} * dungeon.roomSize;
  float extent = std::max(currentMapSize.x, currentMapSize.y);
  // With the default threshold of 100, a world 200 across gets zoom 0.5, so the window spans 100
  // units and icons shrink to 1 / (100 / 50) = 0.5. A world of 50 or less keeps both at 1.
  zoomLevel = std::clamp(autoZoomThreshold / extent, 0.15f, 1.f);
  iconSizeMultiplier = 1 / std::max(1.f, extent * zoomLevel / kWholeIcons);
}

void MinimapOpenWorld::SetDisplayMode(DisplayMode mode) {
  currentMode = mode;
  panel->SetActive(mode != DisplayMode::Disabled);
  if (mode != DisplayMode::Disabled && currentMapSize.x > 0) UpdateMinimap();
}
// Hide leaves the mode alone, so Show brings back the same view.
void MinimapOpenWorld::Show() { currentMode == DisplayMode::Disabled ? SetDisplayMode(DisplayMode::All) : panel->SetActive(true); }
void MinimapOpenWorld::Hide() { panel->SetActive(false); }

void MinimapOpenWorld::Frame() {
  if (currentMode == DisplayMode::Disabled || currentMapSize.x <= 0 || GameTime() < drawnAt + kInterval) return;
  UpdateMinimap();
}

void MinimapOpenWorld::UpdateMinimap() {
  drawnAt = GameTime(), used = 0;
  vec2 hero = FindInScene("Player")->Position();
  Draw({"map/dot", {0.1981f, 1, 0.2302f, 1}, 14}, ToMap(hero, hero));
  if (currentMode != DisplayMode::PlayerOnly) DrawMonsters(hero);
  for (size_t i = used; i < marks.size(); ++i) marks[i]->object().SetActive(false);
}

vec2 MinimapOpenWorld::ToMap(vec2 world, vec2 hero) const {
  // Below zoom 1 the hero is the centre: a place 50 units to his right, in a world 200 wide at
  // zoom 0.5, gives 50 / 100 + 0.5 = 1, the edge at 256.
  vec2 share = zoomLevel < 1 ? (world - hero) / (zoomLevel * currentMapSize) + 0.5f : world / currentMapSize;
  return share * static_cast<float>(textureSize);
}

void MinimapOpenWorld::DrawMonsters(vec2 hero) {
  auto& monsters = the<MonsterManager>();
  bool nearOnly = currentMode == DisplayMode::NearbyOnly;
  auto& quests = monsters.GetQuestMonsterPositions();
  std::vector<vec2> bosses;
  for (auto& [slot, monster] : monsters.GetActiveMonstersDict()) {
    if (!monster || !monster->Active()) continue;
    vec2 place = monster->Position();
    if (nearOnly && glm::distance(place, hero) > nearbyDistance) continue;
    bool quest = std::ranges::any_of(quests, [&monster = monster](auto& one) { return one.first == monster; });
    if (monsters.IsBossMonster(monster)) bosses.push_back(place);
    else Draw({"map/dot", {1, quest ? 0.8f : 0.75f, quest ? 0 : 0.13f, 1}, (quest ? 13.f : 5.f) * iconSizeMultiplier}, ToMap(place, hero));
  }
  for (vec2 place : bosses) {   // over everybody
    vec2 at = ToMap(place, hero);
    // 21 is half the boss icon's 42, so a clamped icon stays whole. In a zoomed NearbyOnly view
    // the place isn't clamped, and Draw drops it when it lies outside.
    if (zoomLevel == 1 || !nearOnly) at = glm::clamp(at, vec2(21), vec2(textureSize - 21));
    Draw({"map/boss", glm::vec4(1), 42}, at);
  }
}

void MinimapOpenWorld::Draw(const Mark& mark, vec2 place) {
  if (place.x < 0 || place.y < 0 || place.x > textureSize || place.y > textureSize) return;
  if (used == marks.size()) marks.push_back(Copy("Prefabs/UI/MinimapMark", object()).Get<Image>());
  Image& image = *marks[used++];
  image.object().SetActive(true);
  image.picture = mark.picture, image.color = mark.color;
  image.size = vec2(std::max(mark.size, 5.f)), image.position = place * Get<Widget>()->Extent() / static_cast<float>(textureSize);
}

COMPONENT(MinimapOpenWorld, FIELDS(autoZoomThreshold, nearbyDistance), OPERATIONS(Show, Hide));
