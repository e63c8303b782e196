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

-- What they heal: 0 health, 1 mana, 2 both.
for kind, color in ipairs { "Red", "Blue", "Yellow" } do
  template("Prefabs/System/" .. color .. "MagicCircle", object { scale = { 1.5, 1.5 },
    SpriteRenderer { picture = "town/circle-" .. color, order = -45, self = 0.6 },
    Collider { kind = "Zone", radius = 0.8 }, MagicCircleHeal { type = kind - 1 } })
end
