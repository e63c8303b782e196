-- The floor's pictures in the colors of its seven styles, and of the slimes' four lands. The first row is how they are drawn.
local styles = {
  -- floor gap, floor stone, floor stone 2, floor edge, wall gap, wall brick, wall edge, wall top, rim, rim edge, plant, plant edge
  { "3b4254", "4a5268", "464e63", "566078", "20253a", "3f475e", "56607a", "1a1f30", "6a7590", "8592b0", "4a6450", "66845f" },   -- dungeon
  { "475a78", "566a8a", "526684", "6e86a8", "28375a", "455a80", "6a84a8", "1d2a44", "94aecb", "c4dcec", "84b4d4", "b8dcf0" },   -- frost
  { "542a2a", "46393e", "42363b", "5c4648", "321a1e", "483638", "64474a", "1e1518", "74585a", "946e6a", "a8482c", "ee7a38" },   -- ember
  { "33443e", "43554a", "3f5147", "516a57", "1c2a28", "3a4c42", "526e59", "17231f", "6c8068", "8aa07e", "4a7f40", "72ac54" },   -- grove
  { "373052", "473e62", "433a5d", "56497a", "201a34", "3f3658", "574a74", "181224", "6f6296", "8c7eb4", "5c3c84", "9060c0" },   -- crypt
  { "54473e", "6a5a48", "665645", "7e6a52", "342a2a", "5c4c3e", "7a664e", "282022", "988060", "b89c76", "6a7244", "8a9658" },   -- sand
  { "274850", "335a64", "30565f", "44707a", "16303a", "2c4e5a", "42727e", "10222c", "548690", "78a8b0", "2c7a68", "50b08c" },   -- sunken
  { "4f7a3a", "5f8c44", "598540", "6c9c4e", "2e4a2c", "4a6e3c", "6a9450", "243a24", "7eae5c", "a0cc78", "4a8a34", "7cc04e" },   -- meadow
  { "a88a52", "bc9c60", "b5955a", "cbae70", "5e4a30", "8e7448", "b0925c", "4a3a26", "ceb074", "e8d09a", "8a9a48", "b0c060" },   -- desert
  { "86a8c4", "9abcd4", "93b5ce", "b0d0e4", "3c5878", "6a8cae", "90b4d0", "2c4460", "b4d4e8", "dcf0fa", "a0c8e0", "d0ecf8" },   -- glacier
  { "5a3430", "683e38", "623a34", "784a40", "321c1e", "523432", "704844", "241416", "84544a", "a87064", "c05030", "f08a3c" },   -- volcano
}
colors { ground = styles[1] }
for style, row in ipairs(styles) do
  for _, name in ipairs { "floor-1", "floor-2", "floor-3", "floor-4", "wall-top", "wall-face-1", "wall-face-2", "wall-face-3", "wall-rim", "wall-corner", "rim-upright", "shade", "shade-corner" } do
    drawing("ground/" .. style - 1 .. "/" .. name, "world/" .. name, style > 1 and { dye = { ground = row } } or {})
  end
end
