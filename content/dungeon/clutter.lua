-- What lies, stands and hangs about in each tower, by drawings of content/pictures. Nothing of it is solid.
-- ground: large and flat, under all else. corner: stands before the upper wall. hangs: on that wall. litter: up to six small pieces,
-- darker than what he can pick up.
-- lamp: stands on both sides of a passage, and its light.
local fire, candle, lantern, violet = { 1, 0.58, 0.16 }, { 1, 0.68, 0.32 }, { 1, 0.72, 0.3 }, { 0.78, 0.56, 0.74 }
local towers = {
  -- Old Keep
  [0] = { ground = "straw", corner = "barrels", hangs = "banner", lamp = { "world/brazier", fire },
    litter = { "towers/tankard", "dungeon/shards", "dungeon/rubble", "towers/weeds" } },
  -- Catacombs
  { ground = "slab", corner = "coffin", hangs = "niche", lamp = { "hall/candles", candle },
    litter = { "world/bones", "towers/candle", "towers/ribs", "towers/grey-shards" } },
  -- Furnace
  { ground = "ash", corner = "furnace", hangs = "grille", lamp = { "towers/iron-fire", fire },
    litter = { "towers/coal", "towers/hammer", "towers/ingots", "towers/chain" } },
  -- Frost Tower
  { ground = "snow", corner = "iceberg", hangs = "icicles", lamp = { "towers/ice-fire", { 0.85, 0.5, 0.16 } },
    litter = { "towers/ice", "towers/icefish", "towers/snowballs", "towers/frozen-bones" } },
  -- Overgrown Garden
  { ground = "grass", corner = "urn", hangs = "ivy", lamp = { "towers/lantern", lantern },
    litter = { "towers/pot", "towers/can", "towers/flowers", "towers/daisies" } },
  -- Armoury
  { ground = "mat", corner = "arms", hangs = "trophy", lamp = { "towers/iron-fire", fire },
    litter = { "towers/helmet", "towers/blade", "towers/buckler", "towers/arrows" } },
  -- Swamp
  { ground = "pond", corner = "stump", hangs = "pipe", lamp = { "towers/glowcaps", { 0.95, 0.66, 0.24 } },
    litter = { "towers/reeds", "towers/log", "towers/bottle", "dungeon/mushrooms", "towers/reeds" } },
  -- Jungle
  { ground = "leaves", corner = "totem", hangs = "idolmask", lamp = { "towers/moss-fire", fire },
    litter = { "towers/fern", "towers/glyph", "towers/coconut", "towers/brown-mushrooms", "towers/fern" } },
  -- Sunken Harbour
  { ground = "puddle", corner = "anchor", hangs = "net", lamp = { "towers/ship-lantern", { 0.9, 0.54, 0.2 } },
    litter = { "towers/starfish", "towers/rope", "towers/fishbone", "towers/blue-bottle" } },
  -- Haunted Theatre
  { ground = "boards", corner = "moon", hangs = "drape", lamp = { "hall/candles", candle },
    litter = { "towers/mask", "towers/rose", "towers/cards", "towers/gold-mask" } },
  -- Crater
  { ground = "lava", corner = "meteor", hangs = "fissure", lamp = { "towers/iron-fire", fire },
    litter = { "towers/obsidian", "towers/coal", "towers/slag", "towers/fire-crystal" } },
  -- Storm Spire
  { ground = "scorch", corner = "coil", hangs = "window", lamp = { "towers/bulb", { 0.85, 0.58, 0.26 } },
    litter = { "towers/cog", "towers/orb", "towers/feather", "towers/spring" } },
  -- Last Tower
  { ground = "tiles", corner = "obelisk", hangs = "pennant", lamp = { "towers/violet-fire", violet },
    litter = { "towers/crown", "towers/chain", "towers/black-feather", "towers/violet-crystal", "towers/dark-bones" } } }

for tower, set in pairs(towers) do
  local function piece(kind, picture, scale, order, color)
    template("Prefabs/Clutter/" .. kind .. tower,
      object { SpriteRenderer { picture = picture, scale = { scale, scale }, order = order, color = color } })
  end
  piece("Ground", "towers/" .. set.ground, 1.7, -49)
  piece("Corner", "towers/" .. set.corner, 1.1, 0)
  piece("Hangs", "towers/" .. set.hangs, 1, -28)
  template("Prefabs/Clutter/Lamp" .. tower, object { SpriteRenderer { picture = set.lamp[1], scale = { 0.9, 0.9 } },
    object { at = { 0, -0.4 }, Light2D { radius = 7, intensity = 0.95, color = set.lamp[2], flicker = 0.07 } },
    object { at = { 0, 1.1 }, Light2D { radius = 2.6, intensity = 0.3, halo = 0.4, color = set.lamp[2], flicker = 0.09 } } })
  for i = 0, 5 do piece("Litter" .. i .. "-", set.litter[i % #set.litter + 1], 1, -48, { 0.68, 0.68, 0.76, 1 }) end
end
