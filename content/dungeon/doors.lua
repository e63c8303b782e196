-- The doors of a floor: four sides, seven looks by difficulty, five tile styles.
local sides = { { "Left", "world/door" }, { "Right", "world/door" }, { "Top", "world/door" }, { "Down", "world/door" } }
local looks = { "", "Nightmare", "Hell", "Challenge", "Transcendence", "Hero", "Mythic" }

local function floorPortal(kind)
  return object { "FloorPortal",
    Collider { kind = "Zone", size = { 2, 1.6 }, on = false },
    PortalObjectScript { type = kind },
    object { "OnEffect", off = true, SpriteRenderer { picture = "world/portal" } },
    object { "OffEffect", off = true },
    object { "ClearEffect", off = true },
  }
end

for _, side in ipairs(sides) do
  for _, look in ipairs(looks) do
    for style = 0, 4 do
      template("Prefabs/System/" .. side[1] .. "Door" .. look .. style, object {
        SpriteRenderer { picture = side[2] },
        object { "Curtain0" },
        object { "Curtain1" },
        floorPortal(0),
      })
    end
  end
end

for _, name in ipairs { "OtherDungeonPortal", "OtherWayPortal", "SlimeDungeonPortal" } do
  template("Prefabs/System/" .. name, object {
    Collider { kind = "Zone", radius = 0.9, on = false },
    PortalObjectScript { type = 5 },
    object { "OnEffect", off = true, SpriteRenderer { picture = "world/portal" } },
    object { "OffEffect", off = true },
    object { "ClearEffect", off = true },
  })
end

for i = 0, 4 do
  template("Prefabs/System/QuickHomePortal" .. i, object {
    SpriteRenderer { picture = "world/portal" },
    Collider { kind = "Zone", radius = 0.9 },
    QuickPortalObjectScript {},
    object { "OnEffect", Particles { effect = "portal", playing = false } },
  })
end

template("Prefabs/System/RoomChecker", object { Collider { kind = "RoomBox", size = { 1, 1 } }, RoomCheckerInfo {} })
