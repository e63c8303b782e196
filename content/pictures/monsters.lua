-- The monsters of the towers: the plain kinds, then the special ones, as in monsters/towers.lua. None has the outline of another one
-- of its tower.
-- Colors: see colors.lua. What is not dyed stays as it is drawn.
local function part(name, from, dye) drawing("parts/" .. name, "parts/" .. from, { dye = dye }) end
part("gold-helmet", "helmet", { steel = "e8b94a", gold = "d8484f" })
part("frost-staff", "staff", { violet = "7fd3f0", wood = "8aa6c8" })
part("fire-staff", "staff", { violet = "ff9a3c" })
part("storm-staff", "staff", { violet = "ffe95c", wood = "6a7590" })
part("leaf-staff", "staff", { violet = "9bd04a" })
part("blue-fire-hair", "fire-hair", { fire = "4aa3ff", eyes = "c9fff6" })
part("violet-fire-hair", "fire-hair", { fire = "9a5bd0", eyes = "f0dcff" })
part("black-horns", "horns", { flesh = "5a5570" })
part("red-crystals", "crystals", { ice = "e2553f" })
part("violet-crystals", "crystals", { ice = "b46bff" })
part("violet-ice-crown", "ice-crown", { ice = "b46bff" })
part("night-sword", "sword", { blade = "9a7ad0", gold = "5a5570" })
part("fire-sword", "sword", { blade = "ff9a3c" })

for _, name in ipairs { "sword", "spear", "staff" } do
  part("stone-" .. name, name, { blade = "b7c2da", gold = "8592b0", leather = "5d6880", wood = "8592b0", red = "5d6880",
    violet = "9aa6c2" })
end
part("stone-hat", "witch-hat", { robe = "8592b0", rags = "5d6880", gold = "9aa6c2" })

-- drawing("monster/TowerMon0301", "monsters/goblin", { the rest of the row }) for each row; also used by monsters_bosses.lua
function Looks(name, place, rows)
  for kind, look in ipairs(rows) do
    local from = "monsters/" .. table.remove(look, 1)
    drawing("monster/" .. name:format(place, kind - 1), from, look)
  end
end

local towers = {
  [0] = {                                                              -- the old keep
    { "goblin" },
    { "slime" },
    { "brute" },
    { "wizard" } },
  {                                                                    -- the catacombs
    { "skeleton" },
    { "bat" },
    { "mummy" },
    { "ghost", hat = "parts/crown" } },
  {                                                                    -- the furnace
    { "imp" },
    { "crab", dye = { shell = "c8404a" } },
    { "golem", dye = { stone = "7a4e4a", glow = "ffb13c", green = "ff9a3c" }, hat = "parts/fire-hair" },
    { "eye", dye = { lid = "e2763c", violet = "e2552b" } } },
  {                                                                    -- the frost tower
    { "snowman" },
    { "hound", dye = { hide = "a9c9e6", eyes = "7fe6ff" } },
    { "yeti" },
    { "wizard", dye = { robe = "3f86c0", flesh = "dff0fa" }, hat = "parts/ice-crown", weapon = "parts/frost-staff", flame = "" } },
  {                                                                    -- the overgrown garden
    { "plant" },
    { "spider", dye = { violet = "6f9a3c", gold = "ffe08a" } },
    { "goblin", dye = { green = "c99a4a", red = "5c8f2e" }, hat = "parts/feathers", weapon = "parts/spear" },
    { "brute", dye = { red = "e8a23a", flesh = "d9e6b0" }, weapon = "parts/club" } },
  {                                                                    -- the armoury
    { "knight", dye = { steel = "a84a44", red = "4a4560" }, weapon = "parts/axe" },                  -- the hero's own are blue
    { "slime", dye = { jelly = "9aa6c2", gold = "d8484f" }, hat = "parts/helmet" },
    { "golem", dye = { stone = "a8834a", glow = "ff8a7a", green = "e8b94a" }, hat = "parts/gold-helmet", weapon = "parts/hammer" },
    { "bat", dye = { violet = "c85a4a" }, hat = "parts/horns" } },
  {                                                                    -- the swamp
    { "slime", dye = { jelly = "8cc04f" }, hat = "parts/flower" },
    { "crab", dye = { shell = "d8924a" }, hat = "parts/leaves" },
    { "mummy", dye = { wraps = "a9b878" }, hat = "parts/antlers", weapon = "parts/lantern" },
    { "plant", dye = { red = "9a5bd0", green = "4f9a7a" } } },
  {                                                                    -- the jungle
    { "goblin", dye = { green = "4fa8a0", red = "e8a23a" }, hat = "parts/fin", weapon = "parts/axe" },
    { "eye", dye = { lid = "5c8f2e", violet = "e8a23a" }, hat = "parts/leaves" },
    { "hound", dye = { hide = "d08a3c" }, hat = "parts/feathers" },
    { "yeti", dye = { fur = "8a5f42", skin = "d99a6a" }, weapon = "parts/club" } },
  {                                                                    -- the sunken harbour
    { "skeleton", dye = { bone = "b8dcd8", rags = "2f5c92", violet = "d8484f" }, hat = "parts/pirate-hat", weapon = "parts/cutlass" },
    { "crab", dye = { shell = "e8845a" }, hat = "parts/pirate-hat" },
    { "ghost", dye = { mist = "9fe0d0" }, weapon = "parts/lantern", hat = "parts/fin" },
    { "golem", dye = { stone = "4f8aa0", glow = "ffe26a", green = "d8689c" }, back = "parts/crystals" } },
  {                                                                    -- the haunted theatre
    { "ghost", dye = { mist = "d8b8e8", glow = "ff9ad0" }, hat = "parts/bow-tie" },
    { "spider", dye = { violet = "8a78b4", gold = "d8484f" }, hat = "parts/witch-hat" },
    { "knight", dye = { steel = "8a80b4", red = "9a5bd0", blue = "7a2430" }, hat = "parts/black-horns", weapon = "parts/night-sword" },
    { "wizard", dye = { robe = "a32f3b", violet = "ffb13c" }, hat = "parts/witch-hat", weapon = "parts/scythe", flame = "" } },
  {                                                                    -- the crater
    { "hound", dye = { hide = "d05a44", eyes = "ffe26a" }, hat = "parts/fire-hair" },
    { "imp", dye = { red = "e88a2c", blade = "5a5570" }, weapon = "parts/torch-club", hat = "parts/spikes" },
    { "skeleton", dye = { bone = "8a6a66", rags = "7a2430", violet = "ff9a3c" }, hat = "", crown = "parts/fire-hair",
      weapon = "parts/fire-sword" },
    { "yeti", dye = { fur = "6a4a52", skin = "ff9a3c" }, hat = "parts/spikes", back = "parts/red-crystals" } },
  {                                                                    -- the storm spire
    { "bat", dye = { violet = "4a8ad0" }, hat = "parts/crown" },
    { "snowman", dye = { snow = "c8c0f0", red = "e8b94a", rags = "3f78b8" }, hat = "parts/blue-fire-hair" },
    { "knight", dye = { steel = "e0b85a", red = "4aa3ff", blue = "5a4a9c" }, hat = "parts/feather-wings", weapon = "parts/spear" },
    { "wizard", dye = { robe = "4a5a8a" }, hat = "parts/helmet", weapon = "parts/storm-staff", flame = "" } },
  {                                                                    -- the last tower
    { "imp", dye = { red = "c490f4", flesh = "7a68ac" }, hat = "parts/violet-fire-hair", weapon = "parts/scythe",
      back = "parts/bat-wings" },
    { "eye", dye = { lid = "7a62b0", ball = "d8c8f0", violet = "d8484f" }, hat = "parts/black-horns" },
    { "golem", dye = { stone = "a894e0", glow = "ff8ad8", green = "9a5bd0" }, hat = "parts/violet-ice-crown",
      back = "parts/violet-crystals" },
    { "skeleton", dye = { bone = "d0c8e8", rags = "33294a", violet = "d8484f" }, hat = "", crown = "parts/crown",
      weapon = "parts/night-sword" } },
}
for tower = 0, 12 do Looks("TowerMon%02d%02d", tower, towers[tower]) end

-- The worlds behind the portals mix the towers' monsters, each world in its own light.
for world = 0, 10 do
  if worlds[world] and worlds[world].monsters then Looks("OtherMon%02d%02d", world, worlds[world].monsters) end
end
-- Statues around the stone devil: a sword, a spear, a wizard.
local stone = { steel = "8592b0", red = "6a7590", blue = "6a7590", gold = "9aa6c2", leather = "5d6880", blade = "b7c2da", fire = "5d6880",
  eyes = "5d6880" }
Looks("OtherMon%02d%02d", 6, {
  { "knight", dye = stone, weapon = "parts/stone-sword" },
  { "knight", dye = stone, weapon = "parts/stone-spear" },
  { "wizard", dye = { robe = "8592b0", flesh = "b7c2da", gold = "9aa6c2", violet = "5d6880" }, hat = "parts/stone-hat",
    weapon = "parts/stone-staff", flame = "" } })
Looks("ChristmasMon%02d%02d", 0, { { "goblin", hat = "parts/antlers", dye = { red = "5c8f2e" } }, { "snowman", hat = "parts/bow-tie" },
  { "slime", dye = { jelly = "d8484f" }, hat = "parts/flower" } })
