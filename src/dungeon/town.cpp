// The people in the start room, the healing circles, and the marks over heads.
#include "dungeon/dungeon_generation_system.h"
#include "hero/bag/inventory_manager.h"
#include "hero/quest_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/tile_map.h"
#include "platform/objects/random.h"

// Copies the townsfolk and circles once and hides them; later floors only move them and switch
// them on or off. The other methods here use these copies, so they must run after it.
void DungeonGenerationSystem::Wake() {
  Listen<BagSaved>(*this, &DungeonGenerationSystem::GoddessNpcMarkCheckAndSet);
  Listen<QuestMark>(*this, [](DungeonGenerationSystem& town, const QuestMark& mark) { town.QuestNpcMarkOn(mark.kind); });
  Listen<PortalWanted>(
      *this, [](DungeonGenerationSystem& dungeon, const PortalWanted& portal) { dungeon.CreateOtherWorldPortal(portal.place, portal.to); });
  stageManager = Get<StageManager>();
  tilemap = FindInScene("Grid/TileMap_Base")->Get<TileMap>();
  objectsTf = FindInScene("Objects");
  Object& town = *FindInScene("Town");
  // Holds references to the members, so the assignment in the loop below fills the members
  // themselves. The knights are two copies of one prefab.
  struct {
    Ref<Object>& one;
    const char* name;
  } made[] = {{blueMagicCircle, "BlueMagicCircle"},
              {redMagicCircle, "RedMagicCircle"},
              {yellowMagicCircle, "YellowMagicCircle"},
              {shopNPC, "ShopNPC"},
              {questNPC, "QuestNPC"},
              {puppetNPC, "PuppetNPC"},
              {blacksmithNPC, "BlacksmithNPC"},
              {darkShopNPC, "DarkShopNPC"},
              {storageBoxNPC, "StorageBoxNPC"},
              {goddessNPC, "GoddessNPC"},
              {knightNPC0, "KnightNPC"},
              {knightNPC1, "KnightNPC"}};
  for (auto& [one, name] : made) {
    one = &Copy(std::string("Prefabs/System/") + name, town);
    one->SetActive(false);
  }
  MakeQuickPortals(town);
}

// Open up to one tower beyond the last one whose boss is beaten.
static bool TownIsOpen() {
  int64_t beaten = Preferences::GetInt("LastClearTowerBoss"), type = Preferences::GetInt("TowerType"),
          difficult = Preferences::GetInt("TowerDifficult");
  // Towers are counted through the difficulties. If a difficulty had five towers, type 1 at
  // difficulty 2 would count as 11 and be open once 10 is beaten.
  return beaten + 1 >= type + difficult * StageManager::towerNum;
}

// Sets up the start room for a new floor. It first clears what the last floor left, so returning
// early in another world or a tower not yet open leaves no town, no healing circle and
// magicRoomPos at kNoRoom.
void DungeonGenerationSystem::SetMagicCircleRoom() {
  DisableMagicCircle();
  // The knights are not among townsfolk, so DisableMagicCircle does not hide them.
  knightNPC0->SetActive(false);
  knightNPC1->SetActive(false);
  DarkShopNpcOn(false);
  if (otherWorld || !TownIsOpen()) return;
  PlaceHealCircle();
  yellowMagicCircle->SetPosition(RoomCenter(firstPos));
  yellowMagicCircle->SetActive(true);
  carpetObj->SetActive(false);   // one pattern on the floor is enough
  townsfolk = {shopNPC, questNPC, puppetNPC, blacksmithNPC, storageBoxNPC};
  // The same bar that TownIsOpen sets for type 0 at difficulty 1: the goddess comes once that
  // tower can be entered.
  bool goddess = Preferences::GetInt("LastClearTowerBoss") + 2 > StageManager::towerNum;
  if (goddess) townsfolk.push_back(goddessNPC);
  for (auto& one : townsfolk) one->SetActive(true);
  knightNPC0->SetActive(true);
  knightNPC1->SetActive(true);
  PlaceTownsfolk();
  // Must follow PlaceTownsfolk, because the marks take their direction from the scale that it
  // sets.
  for (auto* npc : {&questNPC, &shopNPC, &puppetNPC, &blacksmithNPC}) ForceSetNpcMarkIconEffectDirec(**npc);
  if (goddess) GoddessNpcMarkCheckAndSet();
}

// In a room that no door joins to the start or to the boss.
void DungeonGenerationSystem::PlaceHealCircle() {
  std::vector<ivec2> quiet;
  for (const Room& room : map) {
    ivec2 cell{room.x, room.y};
    bool near = cell == firstPos || cell == bossPos;
    // Only a door makes a neighbour near. A room beside the start with a wall between them can
    // still get the circle.
    for (int side : {left, right, top, bottom})
      if (ivec2 beside = cell + Step(side); room.direc[side]) near |= beside == firstPos || beside == bossPos;
    if (!near) quiet.push_back(cell);
  }
  magicRoomPos = quiet[RandomInt(0, static_cast<int>(quiet.size()))];
  // The upper bound is exclusive, as the index above needs, so the type is 0 or 1.
  magicCircleType = RandomInt(0, 2);
  healCircle = magicCircleType == 1 ? blueMagicCircle : redMagicCircle;
  healCircle->SetPosition(RoomCenter(magicRoomPos));
  healCircle->SetActive(true);
}

// Along the walls, with the way from the entrance left free. Drawn facing left.
void DungeonGenerationSystem::PlaceTownsfolk() {
  enum Facing { AsDrawn, Left, Right };
  struct Place {   // a share of the room's size, then units
    vec2 share, shift;
    Facing facing;
  };
  struct Row {   // for an entrance on the left, right, top, bottom
    Ref<Object> who;
    std::array<Place, 4> places;
  };
  const Row rows[] = {
      {blacksmithNPC,
       {{{{0.33f, 0}, {0, 2}, Right}, {{0.67f, 0}, {0, 2}, Left}, {{0, 0.67f}, {2, 0}, Right}, {{0, 0.33f}, {2, 0}, Right}}}},
      {shopNPC, {{{{0.67f, 0}, {0, 2}, Right}, {{0.33f, 0}, {0, 2}, Left}, {{0, 0.33f}, {2, 0}, Right}, {{0, 0.67f}, {2, 0}, Right}}}},
      {puppetNPC,
       {{{{0.33f, 1}, {0, -2.5f}, Right}, {{0.68f, 1}, {0, -2.5f}, Left}, {{1, 0.67f}, {-2, 0}, Left}, {{1, 0.33f}, {-2, 0}, Left}}}},
      {questNPC,
       {{{{0.67f, 1}, {0, -2.5f}, Right}, {{0.32f, 1}, {0, -2.5f}, Left}, {{1, 0.33f}, {-2, 0}, Left}, {{1, 0.67f}, {-2, 0}, Left}}}},
      {storageBoxNPC, {{{{0, 0}, {0.5f, 2}}, {{1, 0}, {-0.5f, 2}}, {{0, 1}, {2, -1}}, {{0, 0}, {2, 0}}}}},
      {goddessNPC, {{{{1, 1}, {-1, -2.5f}}, {{0, 1}, {1, -2.5f}}, {{1, 0}, {-2, 0.5f}}, {{1, 1}, {-2, -1}}}}},
      {knightNPC0,
       {{{{1, 0.5f}, {-1, -2.5f}, Right},
         {{0, 0.5f}, {1, -2.5f}, Left},
         {{0.5f, 0}, {-2.5f, 0.5f}, Right},
         {{0.5f, 1}, {-2.5f, -1}, Right}}}},
      {knightNPC1,
       {{{{1, 0.5f}, {-1, 2.5f}, Right}, {{0, 0.5f}, {1, 2.5f}, Left}, {{0.5f, 0}, {2.5f, 0.5f}, Left}, {{0.5f, 1}, {2.5f, -1}, Left}}}},
  };
  for (const Row& row : rows) {
    // firstDirec picks the column, so the order of the places must match the direction values; one
    // outside the four throws.
    const Place& place = row.places.at(firstDirec);
    // In a room of 18 by 10 with the entrance on the left, the blacksmith's share {0.33, 0} and
    // shift {0, 2} put him at {5.94, 2} from the room's origin.
    row.who->SetPosition(RoomOrigin(firstPos) + place.share * vec2(realRoomSize) + place.shift);
    vec2 scale = row.who->Local().scale;
    // The sign is set afresh from the absolute value, because the same copy is placed again on
    // later floors and may already be mirrored. Since they are drawn facing left, Right needs the
    // negative sign.
    if (place.facing != AsDrawn) row.who->SetScale({std::abs(scale.x) * (place.facing == Right ? -1.f : 1.f), scale.y});
  }
}

void DungeonGenerationSystem::DisableMagicCircle() {
  // There is no circle yet on the first call, nor after a floor without a town.
  if (healCircle) healCircle->SetActive(false);
  // These two change together: SetActiveMagicCircle uses healCircle without a check once a room
  // equals magicRoomPos.
  healCircle = nullptr, magicRoomPos = kNoRoom;
  yellowMagicCircle->SetActive(false);
  // The list is emptied before anyone is switched off, so a call to TakeFromTown during the loop
  // cannot change the vector being walked.
  for (auto& one : std::exchange(townsfolk, {})) one->SetActive(false);
}

// Whoever is taken out no longer gets switched back on when the hero returns to the start room.
// Someone not on the list changes nothing.
void DungeonGenerationSystem::TakeFromTown(Object& who) { std::erase(townsfolk, Ref<Object>(&who)); }

// The knights follow their room's monsters.
void DungeonGenerationSystem::SetActiveMagicCircle(ivec2 room, bool on) {
  // Switches what stands in one room. Once townsfolk is empty, the start room's yellow circle is
  // left as it is too.
  if (room == magicRoomPos) healCircle->SetActive(on);
  else if (room == firstPos && !townsfolk.empty()) {
    for (auto& one : std::vector(townsfolk)) one->SetActive(on);   // a copy: who was dying leaves it
    yellowMagicCircle->SetActive(on);
  }
}

void DungeonGenerationSystem::DarkShopNpcOn(bool on) {
  // He is moved to the boss room's centre even when being hidden, and his mark follows the same
  // switch.
  darkShopNPC->SetPosition(GetBossPosCenter());
  darkShopNPC->SetActive(on);
  DarkShopNpcMarkOn(on);
}

// ---- marks
// They read the same way round whichever way their owner looks.
void DungeonGenerationSystem::ForceSetNpcMarkIconEffectDirec(Object& npc) {
  for (const char* mark : {"Speech", "Question", "Exclamation"}) {
    Ref<Object> one = npc.Find(mark);
    vec2 scale = one->Local().scale;
    // A mark hangs under its owner, so the two scales multiply. An owner at -1 gives the mark -1
    // as well, and the product is positive again.
    one->SetScale({std::copysign(scale.x, npc.Local().scale.x), scale.y});
  }
}

// 0 clears both marks, 1 shows the question mark, and other values show the exclamation mark.
void DungeonGenerationSystem::QuestNpcMarkOn(int t) {
  Ref<Object> offers = questNPC->Find("Question"), done = questNPC->Find("Exclamation");
  // A finished quest outranks a new offer, so the exclamation mark stays until a call with another
  // value changes it.
  if (t == 1 && done->ActiveSelf()) return;
  offers->SetActive(t == 1);
  done->SetActive(t != 0 && t != 1);
}
void DungeonGenerationSystem::ShopNpcMarkOn(bool on) { shopNPC->Find("Speech")->SetActive(on); }
void DungeonGenerationSystem::DarkShopNpcMarkOn(bool on) { darkShopNPC->Find("Speech")->SetActive(on); }
void DungeonGenerationSystem::BlacksmithNpcMarkOn(bool on) { blacksmithNPC->Find("Exclamation")->SetActive(on); }
void DungeonGenerationSystem::GoddessNpcMarkCheckAndSet() {   // she exchanges unknown tokens
  bool any = false;
  // Each difficulty has its own token, with codes following one another from OtherWorldItem;
  // holding any one of them is enough for the mark.
  for (int d = 0; d < StageManager::DifficultLvMax; ++d) any |= the<InventoryManager>().ExistsInventoryItem(ItemCode::OtherWorldItem + d);
  goddessNPC->Find("Exclamation")->SetActive(any);
}
void DungeonGenerationSystem::FirstSetRoom() {
  // With no townsfolk, as when SetMagicCircleRoom returned early, nothing is announced.
  if (!townsfolk.empty()) Tell(TownStands{puppetNPC, {knightNPC0, knightNPC1}, firstPos});
}
