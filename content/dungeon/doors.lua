-- The doors of a floor: four sides, seven looks by difficulty, on the walls of five tile styles.
-- They lie behind everything that walks, so their pictures are ordered among themselves: frame, light, curtains, crest.

local looks = {                                            -- curtains, light, gem, and what crowns the arch
  { "", { 0.85, 0.28, 0.31 }, { 1, 0.7, 0.36 }, { 0.34, 0.88, 0.85 }, "gem" },
  { "Nightmare", { 0.52, 0.32, 0.78 }, { 0.78, 0.56, 1 }, { 0.83, 0.64, 1 }, "horns" },
  { "Hell", { 0.42, 0.1, 0.14 }, { 1, 0.36, 0.2 }, { 1, 0.35, 0.25 }, "horns" },
  { "Challenge", { 0.2, 0.52, 0.34 }, { 0.62, 1, 0.6 }, { 0.55, 0.95, 0.55 }, "wings" },
  { "Transcendence", { 0.2, 0.36, 0.82 }, { 0.5, 0.8, 1 }, { 0.5, 0.78, 1 }, "wings" },
  { "Hero", { 0.95, 0.92, 0.84 }, { 1, 0.9, 0.55 }, { 1, 0.83, 0.36 }, "crown" },
  { "Mythic", { 0.16, 0.13, 0.24 }, { 1, 0.5, 0.78 }, { 1, 0.45, 0.7 }, "crown" },
}
local stone = { [0] = { 1, 1, 1 }, { 0.88, 0.95, 1 }, { 1, 0.78, 0.74 }, { 0.86, 1, 0.84 }, { 0.92, 0.84, 1 } }   -- of the style's walls

local function picture(name, x, y, order, color, self)
  return object { at = { x, y }, SpriteRenderer { picture = "dungeon/" .. name, order = order,
    color = color and { color[1], color[2], color[3], 1 }, self = self } }
end

-- from the door's place: where its picture stands, where its crest sits, and how far the hero reaches the portal
local sides = {
  { name = "Left", view = "side", at = { -0.3, 0.7 }, portal = { 0.3, 0 } },
  { name = "Right", view = "side", at = { -0.3, 0.7 }, portal = { 0.3, 0 }, mirrored = true },
  { name = "Top", view = "front", at = { 0, 0.47 }, crest = { 0, 1.25 }, portal = { 0, -0.6 } },
  { name = "Down", view = "back", at = { 0, -0.7 }, crest = { 0, -0.25 }, portal = { 0, 0.4 } },
}

local function curtain(side, look, n)
  return object { "Curtain" .. n, side.view ~= "back"
    and picture("door-" .. side.view .. "-curtain" .. n, side.at[1], side.at[2], -27, look[2]) }
end
local function door(side, look, style)
  local view, x, y = "door-" .. side.view, side.at[1], side.at[2]
  local crest = side.crest
  return object { scale = side.mirrored and { -1, 1 },
    picture(view .. "-frame", x, y, -29, stone[style]),
    object { "FloorPortal", at = side.portal,
      Collider { kind = "Zone", size = { 2, 1.8 }, on = false },
      PortalObjectScript {},
      object { "OnEffect", off = true, at = { -side.portal[1], -side.portal[2] },
        picture(view .. "-light", x, side.view == "back" and y + 1 or y, -28, look[3], 1),
        Light2D { radius = 3.6, intensity = 0.9, color = look[3] },
        Particles { effect = "portal" } },
      object { "OffEffect", off = true },
      object { "ClearEffect", off = true, Particles { effect = "portal-opens" } } },
    curtain(side, look, 0), curtain(side, look, 1),
    crest and picture("door-crest-" .. look[5], crest[1], crest[2], -26),
    crest and picture("door-gem", crest[1], crest[2] - 0.08, -25, look[4], 0.8),
    side.name == "Top" and { picture("banner", -1.9, 0.7, -29, look[2]), picture("banner", 1.9, 0.7, -29, look[2]) } }
end

for _, side in ipairs(sides) do
  for _, look in ipairs(looks) do
    for style = 0, 4 do template("Prefabs/System/" .. side.name .. "Door" .. look[1] .. style, door(side, look, style)) end
  end
end
