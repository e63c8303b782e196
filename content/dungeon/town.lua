-- The people of the start room and the healing circles.
local function mark(name, picture) return object { name, at = { 0, 2.1 }, off = true, SpriteRenderer { picture = picture, self = 1 } } end
local function person(name, picture)
  template("Prefabs/System/" .. name, object {
    Figure { picture = picture }, Animator { set = "monster" },
    mark("Speech", "dungeon/mark-speech"), mark("Question", "dungeon/mark-question"), mark("Exclamation", "dungeon/mark-exclamation") })
end
person("ShopNPC", "world/keeper")
person("QuestNPC", "town/quest-giver")
person("BlacksmithNPC", "town/blacksmith")
person("PuppetNPC", "town/puppet")
person("DarkShopNPC", "town/dark-trader")
person("StorageBoxNPC", "town/storage-box")
person("GoddessNPC", "town/goddess")
person("KnightNPC", "monsters/knight")

for _, row in ipairs { { "Red", 0, { 1, 0.5, 0.5, 1 } }, { "Blue", 1, { 0.5, 0.65, 1, 1 } }, { "Yellow", 2, { 1, 0.9, 0.5, 1 } } } do
  template("Prefabs/System/" .. row[1] .. "MagicCircle", object { scale = { 1.5, 1.5 }, SpriteRenderer { picture = "town/circle", color = row[3], order = -45, self = 0.8 } })
end
