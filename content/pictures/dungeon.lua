-- The floors' drawings in other colors.
colors { flame = { "f0592b", "ffa53a", "fff0a0" }, flame_red = { "b8202c", "f0592b", "ffc46a" },
  flame_violet = { "6a3a9c", "b46bff", "f0dcff" },
  flame_blue = { "2a6fc4", "57c8ff", "eafcff" }, flame_yellow = { "d08a1c", "ffe95c", "ffffff" } }
for _, color in ipairs { "red", "violet", "blue", "yellow" } do
  drawing("dungeon/flame-" .. color, "dungeon/flame", { dye = { flame = "flame_" .. color } })
end

-- By tile style: weave, border, ornament.
colors { carpet = { "a83a3a", "8e3030", "e8b94a" }, carpet0 = { "a83a3a", "8e3030", "e8b94a" }, carpet1 = { "4a78c0", "365a96", "dfe9f8" },
  carpet2 = { "7a3038", "5a2028", "ff9a4a" }, carpet3 = { "3f7a52", "2f5d3e", "e8d08a" }, carpet4 = { "6a4a9c", "4a3278", "ffd35c" },
  carpet6 = { "2c7a78", "1f5a58", "b8f0e0" } }
for _, style in ipairs { 0, 1, 2, 3, 4, 6 } do
  drawing("dungeon/carpet" .. style, "dungeon/carpet", { dye = { carpet = "carpet" .. style } })
end

-- What it heals, by the sign of its potion: a red one might else pass for a danger.
for _, row in ipairs { { "Red", "e2404a", "heart" }, { "Blue", "3f7ae0", "drop" }, { "Yellow", "e8b02a", "star" },
  { "White", "e8e8f0", "star" } } do
  drawing("town/circle-" .. row[1], "town/circle", { dye = { violet = row[2] }, show = { row[3] } })
end

-- The lord's own mark, where he waits.
drawing("hall/throne-seal", "hall/seal", { dye = { stone = { "b9862b", "b9862b", "8e3030" }, hall = { "4a1a24", "6e2630" } } })
