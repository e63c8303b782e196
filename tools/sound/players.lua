-- Who plays in every boss room. A track changes what differs: boss { taiko = { bass = 43 } }
local function boss(changes)
  local parts = {
    horns    = { 60, level = 0, pan = -.15, room = .5, swell = true, early = .06, shift = -12 },
    trumpet  = { 56, level = -1, pan = .2, room = .55, swell = true },
    low      = { 57, level = -7, pan = .1, room = .45, bass = 33, early = .05 },
    dulcimer = { 15, level = -11, pan = -.35, room = .35, low = 50 },
    strings  = { 48, level = -8, pan = .3, room = .45, low = 50, tie = true, early = .12 },
    choir    = { 52, level = -9, pan = -.05, room = .6, low = 53, tie = true, early = .15 },
    bass     = { 32, level = -5, pan = 0, room = .15, bass = 33 },
    taiko    = { 116, level = -6, pan = 0, room = .4 },
    drums    = { 48, level = -8, room = .35, drums = true },
  }
  for name, fields in pairs(changes) do
    for field, value in pairs(fields) do parts[name][field] = value end
  end
  return parts
end
return { boss = boss }
