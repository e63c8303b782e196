-- The open country of the slimes: a meadow, a desert, a glacier and a volcano. Plants stand everywhere, in blocks of 16 x 16 units.
local path = "Prefabs/System/SlimeDungeon/SlimeWorld"
local seed = 7
local function chance(n) seed = seed * 48271 % 2147483647 return seed % n end

for set = 1, 4 do
  local name = ("%02d"):format(set - 1)
  for variant = 0, 11 do
    local block = {}
    for i = 1, 8 do
      block[i] = object { at = { chance(150) / 10 - 7.5, chance(150) / 10 - 7.5 },
        SpriteRenderer { picture = "scenery/" .. (chance(4) == 0 and "bloom" or "tuft") .. name, order = -48, scale = { 1.6, 1.6 } } }
    end
    template(("%s%s_%02d"):format(path, name, variant), object(block))
  end
  for i, part in ipairs { "tree", "boulder", "idol" } do
    template(path .. name .. "Obj_" .. i - 1, object { SpriteRenderer { picture = "scenery/" .. part .. name } })
  end
end
