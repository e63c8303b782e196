-- The floor's pictures in the colors of its seven styles, and of the slimes' four lands. The world's light dyes them once more: it is
-- blue in the frost and violet in the crypt, so their stones are painted grey. Dark and dull where only that light falls, they leave the
-- colors to who stands on them.
-- floor gap, floor stone, floor stone 2, floor edge, wall gap, wall brick, wall edge, wall top, rim, rim edge, plant, plant edge
colors { ground = {                                               -- as they are drawn
  "3b4254", "4a5268", "464e63", "566078", "20253a", "3f475e", "56607a", "1a1f30", "6a7590", "8592b0", "4a6450", "66845f" } }
local styles = {
  { "3b4254", "4a5268", "464e63", "5a647d", "20253a", "3f475e", "56607a", "1a1f30", "6a7590", "8592b0", "4a6450", "66845f" },   -- dungeon
  { "5a6069", "6c727a", "686d74", "888f96", "2c374f", "4c5a70", "758493", "202a3b", "a4aeb2", "d9dcce", "92b4b9", "ccdcd2" },   -- frost
  { "4a313e", "3e435c", "3a3f58", "51526b", "2c1f2c", "403f53", "58536e", "1b1924", "676785", "83819d", "955541", "d38f53" },   -- ember
  { "333952", "424762", "3e445e", "505973", "1c2335", "394057", "515c76", "171d29", "6b6b8a", "8986a7", "496a55", "71906f" },   -- grove
  { "3f4241", "51554d", "4d5049", "626460", "252429", "484a46", "63655c", "1b191c", "7f8676", "a0ad8e", "695268", "a48498" },   -- crypt
  { "423c61", "544c71", "50486d", "635981", "292342", "494061", "60567b", "201b35", "786c97", "9183ba", "54606b", "6d7e8a" },   -- sand
  { "2c4b3c", "395e4b", "365a47", "4c755c", "19322c", "315244", "4a775f", "122421", "5e8c6c", "86b084", "31804e", "59b869" },   -- sunken
  { "4f7a3a", "5f8c44", "598540", "6c9c4e", "2e4a2c", "4a6e3c", "6a9450", "243a24", "7eae5c", "a0cc78", "4a8a34", "7cc04e" },   -- meadow
  { "a88a52", "bc9c60", "b5955a", "cbae70", "5e4a30", "8e7448", "b0925c", "4a3a26", "ceb074", "e8d09a", "8a9a48", "b0c060" },   -- desert
  { "506e91", "5c7b9d", "587798", "6a88a9", "243a59", "415e83", "5c7da3", "1a2d47", "7799bd", "98b5d5", "6e97bf", "96b9dc" },   -- glacier
  { "5a3430", "683e38", "623a34", "784a40", "321c1e", "523432", "704844", "241416", "84544a", "a87064", "c05030", "f08a3c" },   -- volcano
}
for style, row in ipairs(styles) do
  for _, name in ipairs { "floor-1", "floor-2", "floor-3", "floor-4", "wall-top", "wall-face-1", "wall-face-2", "wall-face-3", "wall-rim",
    "wall-corner", "rim-upright", "shade", "shade-corner" } do
    drawing("ground/" .. style - 1 .. "/" .. name, "world/" .. name, { dye = { ground = row } })
  end
end
