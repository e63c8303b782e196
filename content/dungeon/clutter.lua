-- What lies about. Barrels stand in solid cells; litter is flat and in nobody's way.
template("Prefabs/System/Barrel", object { SpriteRenderer { picture = "world/barrel" } })
for i, picture in ipairs { "world/bones", "dungeon/rubble", "dungeon/shards", "dungeon/mushrooms", "dungeon/rubble" } do
  template("Prefabs/System/Litter" .. i - 1, object { scale = { 0.8, 0.8 }, SpriteRenderer { picture = picture, order = -48 } })
end
