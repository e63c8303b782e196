-- What leaves a monster: balls that fly to the hero, and items on the floor, which glow by their rarity.
local function ball(name, type, picture, size, color)
  template("Prefabs/" .. name, object { BallItem { type = type },
    object { "Img", SpriteRenderer { picture = picture, self = 0.5, scale = { size, size } },
      Trail { seconds = 0.2, width = 0.16, color = color } },
    object { "BeAttackedEffect", off = true, Particles { effect = "got-" .. name } } })
  particles("got-" .. name, { picture = "world/fx-spark", adds = true, burst = 6, life = { 0.2, 0.4 }, speed = { 1, 3 },
    size = { 0.2, 0.35 }, rise = 2, at = { 0, 0.5 }, color = color })
end
ball("GoldBall", 0, "world/coin", 0.9, { 1, 0.8, 0.35, 0.6 })
ball("VyreBall", 1, "world/vyre", 0.8, { 0.4, 0.95, 1, 0.6 })

template("Prefabs/DropItem", object { tag = "Item", DropItemInfo {}, PosZOrder {}, Collider { kind = "PickUp", radius = 0.45, on = false },
  object { "Glow", Particles {} },
  object { "Pivot", at = { 0, 0.3 }, Animator { set = "drop" },
    object { "Shadow", at = { 0, -0.3 }, SpriteRenderer { picture = "world/drop-shadow", order = -1 } },
    object { "Img", SpriteRenderer { self = 0.75, scale = { 0.85, 0.85 } } } } })
animations("drop", { first = "Idle", Idle = { seconds = 1, loop = true }, replay = { seconds = 0.4 } })

local function shine(color, height, rate)            -- a light that rises from the floor
  return { picture = "effect/drop-beam", adds = true, rate = 2, life = 1.2, size = height, at = { 0, height * 0.42 }, fade = { 0.35, 0.5 },
    color = color, follows = true },
    { picture = "world/fx-spark", adds = true, rate = rate, life = { 0.5, 1 }, speed = 0, size = { 0.15, 0.3 }, rise = 1.6,
      area = { 0.35, 0.15 }, color = color, light = { color[1], color[2], color[3], 0.1 }, follows = true }
end
local function disc(color, size) return { picture = "effect/glow", adds = true, rate = 2, life = 1, size = size, fade = { 0.4, 0.4 },
  flat = 0.6, under = true, color = color, follows = true } end
particles("drop-0", disc({ 0.8, 0.85, 0.95, 0.3 }, 1.1))
particles("drop-1", disc({ 0.35, 0.65, 1, 0.6 }, 1.4),
  { picture = "world/fx-spark", adds = true, rate = 4, life = { 0.5, 0.9 }, speed = 0, size = { 0.15, 0.25 }, rise = 1.4,
    area = { 0.35, 0.15 }, color = { 0.5, 0.75, 1, 1 }, follows = true })
particles("drop-2", disc({ 0.7, 0.4, 1, 0.7 }, 1.7), shine({ 0.72, 0.45, 1, 0.6 }, 2, 8))
particles("drop-3", disc({ 1, 0.6, 0.2, 0.8 }, 2), shine({ 1, 0.66, 0.28, 0.8 }, 2.8, 14))

-- ---- numbers and names in the world
template("Prefabs/UI/DamageNumber", text { "DamageNumber", off = true, font = 34, edge = 4, color = white, bottomleft = { 0, 0, 240, 60 },
  pivot = "center", align = "center", DamageNumberSet {} })
local function name(n)
  return image { n, picture = "frame/toast", off = true, bottomleft = { 0, 0, 60, 51 }, pivot = "center", hug = 24,
    text { "Text", sample = longest.floor, font = 33 } }
end
scene("", { world_canvas { "CanvasWorld", name "DropItemNameUI", name "PortalNameUI" } })

-- ---- the merchant fairy's list
local function sold(n, which, color)
  local change = { "AutoSellRatingUI.ChangeValueAutoSellRating", n }
  return text { key = "ShopUI/" .. which, color = color, align = "left", topleft = { 60, -141 - n * 102, 330, 90 }, click = change,
    surface = true }, image { which .. "Bt", picture = "frame/tick-off", topright = { -60, -141 - n * 102, 90, 90 }, click = change }
end
local rows = {}
for n, row in ipairs(rarities) do
  rows[n * 2 - 1], rows[n * 2] = sold(n - 1, row[1], row[2])
end
rows[#rows + 1] = text { key = "CashShop/AutoSellTip", bottom = { 0, 45, -96, 96 }, font = 30, color = soft, wrap = true }
scene("Canvas2/OptionPanel", popup { "AutoSellRatingPanel", box = { 600, 708 }, title = "ShopUI/AutoSell",
  closes = "AutoSellRatingUI.ClickAutoSellRatingPanel", table.unpack(rows) })

texts("ShopUI", {
  AutoSell = "Auto-sell",
  Auto = "Auto",
  Normal = "Normal",
  Rare = "Rare",
  Unique = "Unique",
  Legend = "Legend",
})
