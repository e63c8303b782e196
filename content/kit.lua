-- Colors and builders for every screen, and for what lives in the world. A widget's builder takes what the widget takes, and a few
-- fields more. Only the files beside this one define names for others; everything else is local to its file, or to its folder.
cream, soft, gold, good, bad, ink, cyan, white = 0xf4efe2, 0xb4c0d8, 0xffd35c, 0x8fe39a, 0xff8d86, 0x14202b, 0x8ff0e6, 0xffffff

-- A language's own fonts come first; what they lack (arrows, the names of other languages) is drawn by one of all.
local all = { "BMJUA_ttf.ttf", "DejaVuSans-Bold.ttf", "NanumGothicBold.ttf", "Quicksand-Bold.ttf", "Andika-Bold.ttf",
  "Mplus1-ExtraBold.otf", "NotoSansCJK-Bold.ttc:2" }
fonts("en", all)
for language, own in pairs { ja = { "Mplus1-ExtraBold.otf", "NotoSansCJK-Bold.ttc:0" }, zh = { "NotoSansCJK-Bold.ttc:2" },
  ["zh-TW"] = { "NotoSansCJK-Bold.ttc:3" }, ru = { "Andika-Bold.ttf" }, vi = { "Quicksand-Bold.ttf" }, fr = { "Quicksand-Bold.ttf" },
  es = { "Quicksand-Bold.ttf" } } do
  fonts(language, table.move(all, 1, #all, #own + 1, own))
end

-- Colors that code writes into texts are dark: on our panels they turn into these.
tag_colors { ["26C81C"] = "8fe39a", ["B70E0A"] = "ff8d86", ["934EE7"] = "c39bff", ["D56B80"] = "ff9fb4", ["E26829"] = "ffb95e",
  ["7739FF"] = "c39bff", ["3776F3"] = "7db4ff",
  ["8C3B3D"] = "c9b0b1", ["AC2C2E"] = "dfb0ae", ["BD161C"] = "f0b0a6", ["D4141A"] = "ffa894", ["DE1119"] = "ff9a78",      -- grades
  ["EE7749"] = "ffa67e", ["E93939"] = "ff8079", ["AF27EA"] = "d99bff", ["3B68FF"] = "8fb2ff" }      -- difficulties

-- What samples must have room for: the longest that the game ever writes. The tests put the widest name of each language in braces.
longest = { amount = "888.888 M", vyre = "2,000,000,000", level = "500", health = "888888888 / 888888888",
  mana = "88888888 / 88888888", count = "88888", chance = "100.0%",
  tower = "{tower} ({difficulty})", place = "{place} ({difficulty})", floor = "{tower} {Stage/Floor 5} ({difficulty})" }

local function take(t, field)
  local value = t[field]
  t[field] = nil
  return value
end

-- key, text or sample: the caption; dye: slate, red, gold, else green. Green is the main action of a screen, gold costs money.
function button(t)
  local dye = take(t, "dye")
  t.picture = "frame/button" .. (dye and "-" .. dye or "")
  t[#t + 1] = text { "Text", key = take(t, "key"), text = take(t, "text"), sample = take(t, "sample"), center = { 0, 6, -30, -36 },
    font = take(t, "font") or 39, wrap = take(t, "wrap"), edge = 4 }
  return image(t)
end

function icon(t)                           -- a square button with a picture: icon
  t.picture = "frame/square"
  t[#t + 1] = image { "Icon", picture = take(t, "icon"), center = { 0, 6, 72, 72 } }
  return image(t)
end

function dot()                             -- "something new", on the upper right corner
  return image { "Notify", picture = "frame/dot", topright = { 9, 9, 39, 39 }, over = true, off = true }
end

-- Under a button: the key or pad button that does the same. Touch screens show none. KeyBoxSetter knows the numbers.
caps = { shoot = 1, skill = { 2, 3, 4 }, potion = { 5, 6 }, talk = 7, portal = 8, pick_up = 9, dash = 11, shop = 12,
  back = 14, drops = 15, sell = 17, all = 18, store = 19, all_to_store = 20, menu = 21, advertisement = 22 }
function keycap(type, corner)
  local places = { bottom = { 0, -27, 48, 48 }, top = { 0, 27, 48, 48 } }
  corner = corner or "bottom"
  return image { "KeyBox", picture = "frame/keycap", [corner] = places[corner] or { 15, 15, 48, 48 },
    over = true, hug = 15, KeyBoxSetter { type = type }, text { "Tx", center = { 0, 3, 0, 0 }, color = ink, font = 30 } }
end

function balance(name, picture, sample, color, more)      -- a picture and a number, as wide as that; more: touched, it leads to more
  return image { name, picture = "frame/well", size = { 0, 0 }, hug = 44, click = more,
    image { picture = picture, left = { 12, 0, 54, 54 } }, text { "Text", sample = sample, left = { 72, 0, -84, 48 }, font = 36,
      color = color }, more and text { text = "+", left = { 42, -15, 30, 48 }, font = 48, edge = 6, color = good } }
end

local function cost(name, currency, sample)          -- as wide as its number
  return box { name, size = { 0, 0 }, hug = 22, image { "Icon", picture = "icon/" .. currency, left = { 0, 0, 33, 33 } },
    text { "Text", sample = sample, left = { 36, 0, -36, 42 }, font = 26, edge = 4 } }
end
function trade(t)                          -- a button with its price, in one or two currencies, as ShowPrice writes it
  t.picture = "frame/button-gold"
  t[#t + 1] = text { "Text", key = take(t, "key"), sample = take(t, "sample"), top = { 0, -9, -36, 48 }, font = 36, edge = 4 }
  t[#t + 1] = box { "Cost", bottom = { 0, 12, -24, 42 }, row = 6, cost("CostBar0", "gold", longest.amount),
    cost("CostBar1", "vyre", "115,000") }
  return image(t)
end

function close(operation, constant, cap)   -- cap: false if Escape closes something else
  return image { "Close", picture = "frame/close", topright = { 12, 12, 114, 114 }, over = true,
    click = constant == nil and operation or { operation, constant }, cap ~= false and keycap(caps.back) }
end

-- A framed box in the middle over a darkened screen: box (its size), title, closes; careful: keys begin at its cross; fit: it is no higher
-- than what it shows, and has this much room below.
function popup(t)
  local size, title, closes, careful = take(t, "box"), take(t, "title"), take(t, "closes"), take(t, "careful")
  local frame = { "Popup", picture = "frame/popup", center = { 0, 0, size[1], size[2] }, fit = take(t, "fit"),
    title and text { "Title", key = title, top = { 0, -42, -216, 60 }, font = 48, color = gold } }
  for i = 2, #t do frame[#frame + 1] = t[i] or false t[i] = nil end
  if closes then
    local cross = close(table.unpack(type(closes) == "table" and closes or { closes }))
    cross.first = careful
    frame[#frame + 1] = cross
  end
  t.click = t.click or closes
  if t.off == nil then t.off = true end
  t[2] = image(frame)
  return panel(t)
end

-- ---- items, as item_views.cpp fills them
rarities = { { "Normal", 0xd5dbe6 }, { "Rare", 0x86c4ff }, { "Unique", 0xd0a0ff }, { "Legend", 0xffb95e } }

function slot(t)                           -- a square with an item in it
  for i, part in ipairs { image { "GradeFrame", picture = "frame/slot-normal", image { "ItemIcon", center = { 0, -5, 87, 87 } } },
    image { "Focus", picture = "frame/slot-selected", off = true },
    image { "SkillImg", topleft = { 0, 0, 45, 45 }, off = true }, text { "Text", sample = longest.count, bottomright = { -9, 6, 105, 42 },
      font = 30, edge = 5 },
    image { "Lock", picture = "icon/lock", topright = { -3, -3, 36, 36 }, off = true } } do table.insert(t, i + 1, part) end
  return image(t)
end

local gains = longest.amount .. " (+" .. longest.amount .. ")"
local samples = { { "{Informations/Skill}", "{skill} Lv.51" }, { "{Informations/ATK}", gains }, { "{Informations/DEF}", gains },
  { "{stat}", "100% (+100)" }, { "{Informations/Attribute}", "{effect}" } }
function options(font, ...)                -- a scroll's content: what an item can do
  local rows = {}
  for i = 0, 9 do
    local sample = samples[i + 1] or {}
    rows[i + 1] = box { "Option" .. i, size = { 0, 43 }, off = not sample[1],
      text { "Text_Name", sample = sample[1], left = { 0, 0, -6, 45 }, font = font },         -- code shares the line between them
      text { "Text_Value", sample = sample[2], right = { 0, 0, -6, 45 }, font = font } }
  end
  return box { "Content", column = 3, rows, ... }
end

-- A well with what may drop, each with its chance; code shows as many as it needs. columns; touch: an operation, which gets the row's
-- number, counted on from `from`; places: that are there, most: that are ever needed; under: room for the heading.
function drop_list(t)
  local columns, touch, from, under = take(t, "columns"), take(t, "touch"), take(t, "from") or 0, take(t, "under") or 66
  local places, most, rows = take(t, "places") or 32, take(t, "most") or 32, {}
  for i = 0, places - 1 do
    rows[i + 1] = image { "" .. i, size = { 108, 138 }, click = touch and { touch, from + i }, off = i >= most,
      image { "GradeFrame", picture = "frame/slot-normal", top = { 0, 0, -6, -36 }, image { "Item", center = { 0, 0, -28, -28 } } },
      image { "SkillImg", topleft = { -3, 3, 48, 48 }, over = true },
      text { "Text", sample = longest.chance, bottom = { 0, 0, 0, 36 }, font = 27 } }
  end
  t.picture = "frame/well"
  t[#t + 1] = box { "Contents", top = { 0, -under, -24, -under - 6 }, grid = { columns, 6 }, rows }
  return image(t)
end
function drop_info(operation)               -- what a drop is, over the one that was touched; drop_rows.cpp fills it
  return image { "ItemInfoBox", picture = "frame/popup", center = { 0, 0, 576, 348 }, off = true, click = { operation, -1 },
    text { "TitleTx", sample = "{item}", top = { 0, -36, -96, 90 }, font = 36, wrap = true },
    text { "ContentsTx", sample = "{about}", bottom = { 0, 45, -96, 180 }, font = 30, wrap = true } }
end

function filters(operation, ...)           -- the tabs over a grid of items
  local tabs = { "TapMenu", row = 9 }
  for n, picture in ipairs { ... } do
    tabs[n + 1] = image { "" .. n - 1, picture = n == 1 and "frame/tab-on" or "frame/tab-off", size = { 0, 0 },
      click = { operation, n - 1 },
      image { "IconNormal", picture = "icon/" .. picture, center = { 0, 0, 60, 60 } }, Animator { set = "refusal", realTime = true } }
  end
  return tabs
end

-- Half of a screen on which items change hands; item_half.cpp fills it. wide, tall (of its list) and grid, where it differs from others.
function item_half(t)
  local x, tabs, wide, tall, grid = take(t, "x"), take(t, "tabs"), take(t, "wide") or 930, take(t, "tall") or 627, take(t, "grid")
  tabs.top = { 0, -147, -72, 96 }
  local name = table.remove(t, 1)
  return box { name, center = { x, 0, wide, 1038 }, image { "Panel", picture = "frame/popup", center = { 0, 0, 0, 0 }, box(tabs),
    image { picture = "frame/well", top = { 0, -243, -60, tall } },
    scroll { "ScrollRect", top = { 0, -255, -84, tall - 24 }, box { "Contents", pad = 9, grid = grid or { 6, 21 } } }, table.unpack(t) } }
end
function ticks(name, operation, closes, rows)        -- a little panel of "0", "1" ... to tick
  local t = { name, picture = "frame/popup", bottom = { 30, 165, 444, 72 + 96 * #rows }, over = true, off = true,
    close(closes, false, false) }
  for n, row in ipairs(rows) do
    t[#t + 1] = box { "" .. n - 1, topleft = { 48, 54 - 96 * n, 348, 84 }, click = { operation, n - 1 },        -- the word ticks it too
      image { "Tick", picture = "frame/tick-off", left = { 0, 0, 84, 84 } },
      text { key = row[1], color = row[2], left = { 102, 0, 246, 60 } } }
  end
  return image(t)
end

-- ---- the world
function sounds(t) return { SoundSource(t), SoundEffectHelper {} } end   -- as loud as the player has set

function numbered(count, name, make)       -- make(name .. 0) and so on
  local all = {}
  for i = 0, count - 1 do all[i + 1] = make(name .. i) end
  return all
end

function health_bar(tall, crowns)          -- code shows it after a hit
  local function part(name) return SpriteRenderer { picture = name, order = 1, self = 1, crowns = crowns } end
  return object { "HealthBar", at = { 0, tall }, off = true, part "world/bar",
    object { "Gauge", at = { -0.33, 0 }, object { "Fill", at = { 0.33, 0 }, part "world/bar-fill" } } }
end
function marks()                           -- over the head of whoever has something to say
  local all = {}
  for i, name in ipairs { "Speech", "Question", "Exclamation" } do
    all[i] = object { name, at = { 0, 2.1 }, off = true, SpriteRenderer { picture = "dungeon/mark-" .. name:lower(), self = 1 } }
  end
  return all
end

-- The lights of skills, by the colors of their shots.
shot_lights = { Soul = { 0.66, 0.72, 1 }, Fire = { 1, 0.54, 0.2 }, Ice = { 0.44, 0.82, 1 }, Lightning = { 1, 0.88, 0.35 },
  Green = { 0.55, 0.95, 0.4 }, Purple = { 0.75, 0.45, 1 } }

-- A ring of force on the floor, as far from the middle as it hurts. shock_wave: it runs there in so many seconds and stays for a moment.
function shock(radius, color, t)
  t.picture, t.adds, t.burst, t.size, t.color, t.under = "effect/shock", true, 1, 0.56 * radius, color, t.under ~= false
  return t
end
function shock_wave(radius, color, seconds, follows)
  return shock(radius, color, { life = seconds, grow = { 0.25, 1 }, fade = { 0, 0 }, spin = 200, follows = follows }),
    shock(radius, color, { after = seconds, life = 0.36, grow = { 1, 1.02 }, fade = { 0, 0.9 }, angle = 200 * seconds, spin = 60,
      follows = follows })
end
-- A beam along the object's x axis, so long, of so many pieces and a pointed one half as long. It is half as wide as a piece is long.
function beam(color, length, pieces, t)
  local size, layers = length / (pieces + 0.5), {}
  for n = 0, pieces do
    local last = n == pieces
    layers[n + 1] = { picture = (last and "shot/beam-end-" or "shot/beam-") .. color, burst = 1, size = 1.004 * size, along = true, way = 0,
      at = { size * (n + (last and 0.25 or 0.5)), 0 } }
    for field, value in pairs(t) do layers[n + 1][field] = value end
  end
  return table.unpack(layers)
end

-- ---- bosses
body_high = { 0, 0.55 }                    -- where the hero is hit, over his feet. What strikes at these lies as high
-- Walls stop such a shot where the floor below it ends: whoever stands close under a wall can shoot, and be hit.
function wall_check(radius)
  return object { "WallChk", at = { 0, -body_high[2] }, Collider { kind = "WallProbe", radius = radius, on = false } }
end
function hit_area(name, fields, shape, effect, clip, ...)   -- warns of a place on the floor, then strikes there; more: its other parts
  shape.kind, shape.on = "MonsterHit", false
  template("Prefabs/" .. name, object { EnemyHitArea(fields), Collider(shape), Danger {}, sounds { clip = clip, volume = 0.6 },
    object { "Strike", off = true, Particles { effect = effect } }, ... })
end
function announced(radius) return 0.95 * (radius + 0.38) end     -- of a shock whose rim lies on the announced one: half a hero further out
function strike_wave(radius, color)        -- what is seen of a blow all around
  local runs, stays = shock_wave(announced(radius), color, 0.1)
  runs.light, runs.radius = { color[1], color[2], color[3], 1 }, 1.4 * radius
  stays.life = 0.2                         -- or it hides what is announced next
  return runs, stays
end
function flying_sparks(count, speed, color)                -- of what a boss strikes with
  return { picture = "world/fx-spark", adds = true, burst = count, life = { 0.2, 0.6 }, speed = { speed / 4, speed }, size = { 0.3, 0.6 },
    drag = 3, color = color }
end
