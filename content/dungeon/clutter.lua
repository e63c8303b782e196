-- What lies, stands and hangs about in each tower, by drawings of content/pictures. Nothing of it is solid.
-- ground: large and flat, under all else. corner: stands before the upper wall. hangs: on that wall. litter: up to six small pieces.
local towers = {
  -- Old Keep
  [0] = { ground = "straw", corner = "barrels", hangs = "banner",
    litter = { "towers/tankard", "dungeon/shards", "dungeon/rubble", "towers/weeds" } },
  -- Catacombs
  { ground = "slab", corner = "coffin", hangs = "niche", litter = { "world/bones", "towers/candle", "towers/ribs", "towers/grey-shards" } },
  -- Furnace
  { ground = "ash", corner = "furnace", hangs = "grille", litter = { "towers/coal", "towers/hammer", "towers/ingots", "towers/chain" } },
  -- Frost Tower
  { ground = "snow", corner = "iceberg", hangs = "icicles",
    litter = { "towers/ice", "towers/icefish", "towers/snowballs", "towers/frozen-bones" } },
  -- Overgrown Garden
  { ground = "grass", corner = "urn", hangs = "ivy", litter = { "towers/pot", "towers/can", "towers/flowers", "towers/daisies" } },
  -- Armoury
  { ground = "mat", corner = "arms", hangs = "trophy", litter = { "towers/helmet", "towers/blade", "towers/buckler", "towers/arrows" } },
  -- Swamp
  { ground = "pond", corner = "stump", hangs = "pipe",
    litter = { "towers/reeds", "towers/log", "towers/bottle", "dungeon/mushrooms", "towers/reeds" } },
  -- Jungle
  { ground = "leaves", corner = "totem", hangs = "idolmask",
    litter = { "towers/fern", "towers/glyph", "towers/coconut", "towers/brown-mushrooms", "towers/fern" } },
  -- Sunken Harbour
  { ground = "puddle", corner = "anchor", hangs = "net",
    litter = { "towers/starfish", "towers/rope", "towers/fishbone", "towers/blue-bottle" } },
  -- Haunted Theatre
  { ground = "boards", corner = "moon", hangs = "drape", litter = { "towers/mask", "towers/rose", "towers/cards", "towers/gold-mask" } },
  -- Crater
  { ground = "lava", corner = "meteor", hangs = "fissure",
    litter = { "towers/obsidian", "towers/coal", "towers/slag", "towers/fire-crystal" } },
  -- Storm Spire
  { ground = "scorch", corner = "coil", hangs = "window", litter = { "towers/cog", "towers/orb", "towers/feather", "towers/spring" } },
  -- Last Tower
  { ground = "tiles", corner = "obelisk", hangs = "pennant",
    litter = { "towers/crown", "towers/chain", "towers/black-feather", "towers/violet-crystal", "towers/dark-bones" } } }

for tower, set in pairs(towers) do
  local function piece(kind, picture, scale, order)
    template("Prefabs/Clutter/" .. kind .. tower, object { SpriteRenderer { picture = picture, scale = { scale, scale }, order = order } })
  end
  piece("Ground", "towers/" .. set.ground, 1.7, -49)
  piece("Corner", "towers/" .. set.corner, 1.1, 0)
  piece("Hangs", "towers/" .. set.hangs, 1, -28)
  for i = 0, 5 do piece("Litter" .. i .. "-", set.litter[i % #set.litter + 1], 1, -48) end
end
