-- What a script can say about a score: every line has a measure, its value and the range that is wanted.
local score = require "score"
local M = {}

function M.report(name, value, low, high)
  print(("  %-4s %-62s %6.1f  (%g to %g)"):format(value >= low and value <= high and "ok" or "LOOK", name, value, low, high))
end

function M.track(track)
  local notes, chords, length = score.notes(track)
  local bar, scale, leads, bass, sung = track.bar or 8, {}, {}, {}, {}
  for letter in ("cdefgab"):gmatch "." do scale[score.tune(letter, score.key(track.key), 2)[1].pitch % 12] = true end
  for _, n in ipairs(notes) do
    if n.part.bass then bass[n.at] = math.min(n.pitch, bass[n.at] or 200) end
    if track.tunes[n.section[n.name]] then
      leads[n.name] = leads[n.name] or {}; table.insert(leads[n.name], n)
      for t = n.at, n.at + n.len - 1 do sung[t] = true end
    end
  end
  local strong, good, loose, foreign, clash = 0, 0, 0, 0, 0
  for _, line in pairs(leads) do
    for i, n in ipairs(line) do
      local before, after, fit, c = line[i - 1], line[i + 1], false, #chords
      while chords[c].at > n.at + .001 do c = c - 1 end
      for _, t in ipairs(chords[c].tones) do fit = fit or t == n.pitch % 12 end
      if n.at % (bar / 2) == 0 then strong, good = strong + 1, good + (fit and 1 or 0) end
      if not fit and not (after and math.abs(after.pitch - n.pitch) <= 2) then loose = loose + 1 end
      if not fit and not scale[n.pitch % 12] then foreign = foreign + 1 end
      if before and bass[n.at] and bass[before.at] then
        clash = clash + score.parallels({ bass[before.at], before.pitch }, { bass[n.at], n.pitch })
      end
    end
  end
  print(("%s: %s, %d bpm, %d bars, %.1f s"):format(track.name, track.key, track.bpm, length / bar, length * 30 / track.bpm))
  M.report("tune notes on the bar's strong beats that belong to the chord, %", 100 * good / strong, 80, 100)
  M.report("other notes that do not go on by step", loose, 0, 5)
  M.report("notes outside both scale and chord", foreign, 0, 0)
  M.report("parallel fifths or octaves of tune and bass", clash, 0, 1)
  M.report("time with a leading voice, %", 100 * #score.sorted(sung) / length, 50, 85)
  for _, name in ipairs(score.sorted(track.parts)) do
    local part, n = track.parts[name], 0
    local v = part.low and score.voice(chords, part.low, 36) or {}
    for i = 1, #v do n = n + score.parallels(v[i > 1 and i - 1 or #v], v[i]) end
    if part.low then M.report("parallel fifths or octaves in the chords of " .. name, n, 0, 0) end
  end
  local function likeness(a, b, len, what)                   -- what two stretches have in common, %
    local seen, both, all = {}, 0, 0
    for side, start in ipairs { a, b } do
      for _, n in ipairs(notes) do
        local k = n.at >= start and n.at < start + len and what(n, n.at - start)
        if k and not seen[k] then seen[k], all = side, all + 1
        elseif k and seen[k] == 1 and side == 2 then seen[k], both = 3, both + 1 end
      end
    end
    return 100 * both / math.max(1, all)
  end
  local function rhythm(n, t) return track.tunes[n.section[n.name]] and t end
  local function sound(n, t) return ("%s %g %d"):format(n.name, t, n.pitch % 12) end
  for i, s in ipairs(track.form) do
    local before, where = track.form[i - 1], ("bar %d: "):format(s.at / bar + 1)
    if before then M.report(where .. "notes kept from the last section, %", likeness(before.at, s.at, s.len, sound), 0, 60) end
    if s.sung and s.len == 8 * bar then
      M.report(where .. "rhythm of first phrase in answer, %", likeness(s.at, s.at + s.len / 2, s.len / 2, rhythm), 30, 100)
    end
  end
end

return M
