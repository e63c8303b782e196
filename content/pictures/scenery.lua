-- Behind the title: the hero before the first tower.
drawing("scenery/title", "scenery/tower", { add = { { "hero/hero", 1337, 481, 0, 2.4 }, { "world/bow", 1290, 722, -50, 2.4 } } })

-- What grows in the slimes' four lands.
local lands = {
  { green = "8cc04f", red = "f0609a", wood = "a8642f", stone = "8592b0", jelly = "62c9ee" },
  { green = "c4a23c", red = "e8793c", wood = "b8863c", stone = "c49a6a", jelly = "8cc04f" },
  { green = "8fd0e8", red = "9ab8f0", wood = "7d8fb4", stone = "a9c3dc", jelly = "e88ab8" },
  { green = "b4482c", red = "ff9a3c", wood = "5a3b34", stone = "6b4a4e", jelly = "ffb13c" } }
for set, dye in ipairs(lands) do
  for _, part in ipairs { "tuft", "bloom", "tree", "boulder", "idol" } do
    drawing(("scenery/%s%02d"):format(part, set - 1), "scenery/" .. part, { dye = dye }) end
end
