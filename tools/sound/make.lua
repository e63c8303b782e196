-- lua5.4 make.lua [check] [name ...]: renders the tracks and effects whose names start so (all without a name) into
-- content/sounds and prints what the checks say; "check" renders no track. Needs fluidsynth, oggenc and a soundfont.
local root = arg[0]:match("^.*/") or "./"
package.path = root .. "?.lua;" .. package.path
local dsp, score, effects, check = require "dsp", require "score", require "effects", require "check"
local out = root .. "../../content/sounds/"
local tracks = { "torches", "last_stair", "other_skies" }                               -- files in data/ that hold tracks
local only_check, temp = arg[1] == "check" and table.remove(arg, 1), os.tmpname()

local function wanted(name)
  for _, a in ipairs(arg) do if name:sub(1, #a) == a then return true end end
  return #arg == 0
end

for _, file in ipairs(tracks) do
  for _, track in ipairs(dofile(root .. "data/" .. file .. ".lua")) do
    if wanted(track.name) then check.track(track) end
    if wanted(track.name) and not only_check then
      local snd = score.render(track, temp)
      local loudness, loudest = dsp.loudness(snd)
      check.report("loudness in the game, LUFS", loudness + dsp.db(track.factor), track.loudness - .5, track.loudness + .5)
      check.report("loudest 0.4 s above that, dB", loudest - loudness, 3, 8)
      dsp.write_ogg(out .. track.name .. ".ogg", snd, 3)
      for _, x in ipairs(snd) do dsp.biquad(x, "hp", 6000, .7) end
      check.report("sharpest peak above 6 kHz, dB", select(3, dsp.loudness(snd)), -60, -15)
    end
  end
end

local data = dofile(root .. "data/effects.lua")
for _, name in ipairs(score.sorted(data.effects)) do
  local e = data.effects[name]
  for play = 0, wanted(name) and (e.plays or 1) - 1 or -1 do
    local snd, start, file = effects.render(e, data.groups[e.group], play, temp), 1, name .. (e.plays and play or "")
    local x, _, loudest, peak = snd[1], dsp.loudness(snd)
    while dsp.db(math.abs(x[start])) < peak - 20 do start = start + 1 end
    print(("%s: %s, %.2f s"):format(file, e.group, #x / dsp.rate))
    check.report("loudness in the game against its group, dB", loudest + dsp.db(e.factor) - data.groups[e.group], -1, 1)
    check.report("start, ms", start / dsp.rate * 1000, 0, e.swells and 60 or 10)
    check.report("last sample against the loudest, dB", dsp.db(x[#x]) - peak, -200, -60)
    dsp.write_ogg(out .. file .. ".ogg", snd, 4)
  end
end
os.remove(temp); os.remove(temp .. ".raw")
