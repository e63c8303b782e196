-- Portals that stand by themselves: to other worlds, and between the rooms of a floor.
local function picture(name, y, order, color) return object { at = { 0, y },
  SpriteRenderer { picture = "dungeon/" .. name, order = order, color = color, self = color and 1 } } end

for _, row in ipairs { { "OtherDungeonPortal", { 0.72, 0.45, 1, 1 } }, { "OtherWayPortal", { 1, 0.7, 0.3, 1 } },
  { "SlimeDungeonPortal", { 0.5, 1, 0.45, 1 } } } do
  template("Prefabs/System/" .. row[1], object {
    Collider { kind = "Zone", radius = 1, on = false },
    PortalObjectScript { type = 5 },
    picture("gate-frame", 0),
    object { "OnEffect", off = true, picture("gate-swirl", 1.25, 0, row[2]), Light2D { radius = 3.4, intensity = 0.9, color = row[2] },
      Particles { effect = "portal" } },
    object { "OffEffect", off = true },
    object { "ClearEffect", off = true, Particles { effect = "portal-opens" } } })
end

-- One colour for both ends of a pair, the same as on the room map.
for i, color in ipairs { { 0.46, 1, 0.9, 1 }, { 0.52, 1, 0.41, 1 }, { 1, 0.74, 0.36, 1 }, { 0.9, 0.45, 0.88, 1 }, { 0.72, 0.67, 1, 1 } } do
  template("Prefabs/System/QuickHomePortal" .. i - 1, object {
    Collider { kind = "Zone", radius = 0.8 },
    QuickPortalObjectScript {},
    picture("portal-ring", 0, -2), picture("portal-swirl", 0.05, -1, color),
    object { "Light", Light2D { radius = 3, intensity = 0.6, halo = 0.2, color = color } },
    object { "OnEffect", Particles { effect = "portal-opens", playing = false } } })
end

template("Prefabs/System/RoomChecker", object { Collider { kind = "RoomBox", size = { 1, 1 } }, RoomCheckerInfo {} })
