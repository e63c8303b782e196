-- The people of the start room and the healing circles.
-- talk: what the button opens while the hero stands here; greeting: what is said to him then
local function person(name, picture, talk, greeting)
  template("Prefabs/System/" .. name, object {
    Figure { picture = picture }, Animator { set = "monster" },
    Light2D { radius = 4, intensity = 0.7, flicker = 0.03, color = name == "DarkShopNPC" and { 0.7, 0.45, 1 } or { 1, 0.68, 0.32 } },
    marks(),
    object { "Talk", Collider { kind = "Zone", radius = 1.5 },
      NpcConversation { conversationType = talk, greeting = "Stage/" .. greeting } } })
end
person("ShopNPC", "world/keeper", 1, "TalkTrader")
person("QuestNPC", "town/quest-giver", 2, "TalkQuest")
person("BlacksmithNPC", "town/blacksmith", 3, "TalkBlacksmith")
person("DarkShopNPC", "town/dark-trader", 4, "TalkDarkTrader")
person("StorageBoxNPC", "town/storage-box", 5, "TalkStorage")
person("GoddessNPC", "town/goddess", 6, "TalkGoddess")

-- What they heal: 0 health, 1 mana, 2 both.
for kind, color in ipairs { "Red", "Blue", "Yellow" } do
  template("Prefabs/System/" .. color .. "MagicCircle", object { scale = { 1.5, 1.5 },
    SpriteRenderer { picture = "town/circle-" .. color, order = -45, self = 0.6 },
    Collider { kind = "Zone", radius = 0.8 }, Light2D { radius = 3.4, intensity = 0.55,
      color = ({ { 1, 0.45, 0.4 }, { 0.4, 0.65, 1 }, { 1, 0.82, 0.5 } })[kind] }, MagicCircleHeal { type = kind - 1 } })
end
