-- Scores: text to notes, notes to MIDI, MIDI through sampled instruments to a seamless loop. Times are in eighth notes.
local dsp = require "dsp"
local M = { soundfont = os.getenv "SOUNDFONT" or io.popen "dpkg -L musescore-general-soundfont | grep -m1 '[.]sf3$'":read() }
local floor, min, max, abs = math.floor, math.min, math.max, math.abs
local NOTE = { c = 0, d = 2, e = 4, f = 5, g = 7, a = 9, b = 11 }
local SHIFT = { ["#"] = 1, b = -1, n = 0, [""] = 0 }
local MODE = { lydian = 1, major = 0, mixolydian = -1, dorian = -2, minor = -3, phrygian = -4 }
local CHORD = { [""] = { 0, 4, 7 }, m = { 0, 3, 7 }, ["7"] = { 0, 4, 7, 10 }, m7 = { 0, 3, 7, 10 }, maj7 = { 0, 4, 7, 11 },
  sus4 = { 0, 5, 7 }, sus2 = { 0, 2, 7 }, dim = { 0, 3, 6 }, add9 = { 0, 2, 4, 7 } }

function M.sorted(t)
  local keys = {}
  for k in pairs(t) do keys[#keys + 1] = k end
  table.sort(keys)
  return keys
end

-- "d dorian" to the sharps (1) and flats (-1) of its signature, by letter.
function M.key(text)
  local letter, acc, mode = text:match("^(%a)([#b]?) (%a+)$")
  local fifths, sign = ("fcgdaeb"):find(letter) - 2 + 7 * SHIFT[acc] + MODE[mode], {}
  for i = 1, 7 do sign[("fcgdaeb"):sub(i, i)] = floor((fifths - i) / 7) + 1 end
  return sign
end

-- A tune: "a4:2 d5:3 e:1 | -:2 =:4": letter, accidental (# b n), octave and length, both kept until changed; - rest, = tie.
function M.tune(text, key, bar)
  local out, at, octave, len = {}, 0, 4, 2
  for measure in text:gmatch("[^|]+") do
    for token in measure:gmatch("%S+") do
      local name, acc, oct, l = token:match("^([a-g=-])([#bn]?)(%d?):?([%d.]*)$")
      assert(name, "cannot read the note " .. token)
      octave, len = tonumber(oct) or octave, tonumber(l) or len
      if name == "=" then out[#out].len = out[#out].len + len
      elseif name ~= "-" then
        local pitch = 12 * (octave + 1) + NOTE[name] + (acc == "" and key[name] or SHIFT[acc])
        out[#out + 1] = { at = at, len = len, pitch = pitch }
      end
      at = at + len
    end
    assert(at % bar == 0, "wrong length of the bar " .. measure)
  end
  return out, at
end

-- "Dm | F,C/E": one bar after the other, a comma shares a bar. Appends to `out`, returns the end.
function M.chords(text, start, bar, out)
  for measure in text:gmatch("[^|]+") do
    local _, commas = measure:gsub(",", "")
    for name in measure:gmatch("[^%s,]+") do
      local root, acc, kind, bass, bassacc = name:match("^(%u)([#b]?)([^/]*)/?(%u?)([#b]?)$")
      local steps = assert(CHORD[kind], "no such chord: " .. name)
      local first = NOTE[root:lower()] + SHIFT[acc]
      local c = { at = start, name = name, tones = {}, bass = bass == "" and first or NOTE[bass:lower()] + SHIFT[bassacc] }
      for i, step in ipairs(steps) do c.tones[i] = (first + step) % 12 end
      out[#out + 1], start = c, start + bar / (commas + 1)
    end
  end
  return start
end

local function above(tone, low) return low + (tone - low) % 12 end

-- Number of voice pairs that move in parallel fifths or octaves from a to b.
function M.parallels(a, b)
  local n = 0
  for i = 1, #a do
    for j = i + 1, #a do
      local before, after = (a[j] - a[i]) % 12, (b[j] - b[i]) % 12
      if before == after and (after == 7 or after == 0) and (b[i] - a[i]) * (b[j] - a[j]) > 0 then n = n + 1 end
    end
  end
  return n
end

-- Bass and three voices for every chord, found together (shortest path) so that they move little and not in parallel.
function M.voice(chords, low, basslow)
  local paths = {}
  for k = 1, 3 * #chords do                         -- three times round, the second counts: the end leads to the start
    local c, now = chords[(k - 1) % #chords + 1], {}
    for p = low, low + 12 do
      local v, q = { above(c.bass, basslow) }, p
      while #v < 4 do
        for _, t in ipairs(c.tones) do if t == q % 12 then v[#v + 1] = q break end end
        q = q + 1
      end
      if v[2] == p then
        local best = { cost = k == 1 and 0 or 1e9, v = v }
        for _, old in ipairs(paths) do
          local cost = old.cost + 40 * M.parallels(old.v, v) + abs(p - low - 4) * .2
          for i = 2, 4 do cost = cost + abs(v[i] - old.v[i]) end
          if cost < best.cost then best.cost, best.from = cost, old end
        end
        now[#now + 1] = best
      end
    end
    paths = now
  end
  table.sort(paths, function(a, b) return a.cost < b.cost end)
  local node, out = paths[1], {}
  for k = 3 * #chords, #chords + 1, -1 do out[(k - 1) % #chords + 1], node = node.v, node.from end
  return out
end

-- Calls play(time, length, sign) for a pattern such as "1.2.3==. | x...x...", whose bars take turns.
local function steps(text, section, bar, play)
  local bars = {}
  for b in text:gsub("%s", ""):gmatch("[^|]+") do bars[#bars + 1] = b end
  for m = 0, section.len / bar - 1 do
    local b = bars[m % #bars + 1]
    for i, sign, hold in b:gmatch("()([^.=])(=*)") do
      play(section.at + (m + (i - 1) / #b) * bar, (1 + #hold) * bar / #b, sign)
    end
  end
end

-- All notes of a track, its chords and its length.
function M.notes(track)
  local key, bar, chords, at, notes = M.key(track.key), track.bar or 8, {}, 0, {}
  for _, s in ipairs(track.form) do
    for k, v in pairs(s) do assert(k == 1 or type(v) == "number" or track.parts[k], "no part " .. k) end
    s.at = at; at = M.chords(s[1], at, bar, chords); s.len = at - s.at
  end
  for _, name in ipairs(M.sorted(track.parts)) do
    local part, ringing = track.parts[name], {}
    local voices = part.low and M.voice(chords, part.low, 36)
    local early = (part.early or 0) * track.bpm / 30
    math.randomseed(#name, name:byte())             -- the same small unevenness in every run
    local function add(s, t, len, pitch, strength)
      local old, beat = ringing[pitch], t % bar == 0 and 7 or t % (bar / 2) == 0 and 4 or bar == 8 and t % 2 == 0 and 0 or -6
      if part.tie and old and old.section == s and abs(old.at + old.len - t) < .01 then old.len = old.len + len return end
      ringing[pitch] = { at = t, len = len, pitch = pitch, part = part, name = name, section = s,
        vel = floor(min(127, max(8, (76 + beat + (s.dyn or 0) + math.random(-5, 5)) * strength))),
        late = (t > 0 and math.random() * (part.drums and .008 or .02) or 0) - early }
      notes[#notes + 1] = ringing[pitch]
    end
    for _, s in ipairs(track.form) do
      if track.tunes[s[name]] then
        local tune, len = M.tune(track.tunes[s[name]], key, bar)
        assert(len == s.len, ("tune %s lasts %g bars, its section %g"):format(s[name], len / bar, s.len / bar))
        s.sung = 1
        for _, n in ipairs(tune) do add(s, s.at + n.at, n.len, n.pitch + (part.shift or 0), 1) end
      elseif s[name] then
        local pattern = assert(track.patterns[s[name]], "no tune or pattern " .. s[name])
        for _, drum in ipairs(part.drums and M.sorted(pattern) or { 0 }) do
          steps(part.drums and pattern[drum] or pattern, s, bar, function(t, len, sign)
            local strength, number, c = ({ X = 1.25, o = .65, i = .35 })[sign] or 1, tonumber(sign), #chords
            while chords[c].at > t + .001 do c = c - 1 end
            if part.drums then add(s, t, len, drum, strength)
            elseif part.bass then                   -- 1 root, 2 fifth, 3 octave
              local root = above(chords[c].bass, part.bass)
              add(s, t, len, ({ root, above(chords[c].tones[1] + 7, root), root + 12 })[number], strength)
            else                                    -- 1 2 3 the chord's voices, 4 5 6 an octave higher, x all three
              for i = number or 1, number or 3 do
                add(s, t, len, voices[c][(i - 1) % 3 + 2] + 12 * floor((i - 1) / 3), strength)
              end
            end
          end)
        end
      end
    end
  end
  return notes, chords, at
end

-- Plays the notes that start in [from, to), again and again every `length`, and returns the path of the raw samples.
function M.play(notes, parts, bpm, from, to, length, path)
  local events, channel = {}, {}
  local function event(t, order, ...) events[#events + 1] = { floor(t * 240 + .5), order, string.char(...) } end
  for i, name in ipairs(M.sorted(parts)) do
    local p = parts[name]
    local c = p.drums and 9 or i < 10 and i - 1 or i
    channel[p] = c
    event(0, 0, 0xB0 + c, 7, p.volume or 100); event(0, 0, 0xB0 + c, 10, floor(64 + (p.pan or 0) * 63))
    event(0, 0, 0xB0 + c, 91, floor((p.room or .3) * 127)); event(0, 1, 0xC0 + c, p[1])
  end
  for pass = floor(from / length), floor(to / length) do
    for _, n in ipairs(notes) do
      local c, t = channel[n.part], n.at + n.late + pass * length - from
      if t >= 0 and t < to - from then
        event(t, 4, 0x90 + c, n.pitch, n.vel)
        event(t + max(.1, n.len * (n.part.short or .97) - .02), 3, 0x80 + c, n.pitch, 0)
        for k = 0, n.part.swell and n.len * 2 - 1 or -1 do     -- long notes grow, fade a little and get vibrato
          local x, long = k / n.len / 2, n.len > 2
          event(t + k / 2, 2, 0xB0 + c, 11, floor(88 + (long and 30 * math.sin(math.pi * min(1, x * 1.2)) or 14)))
          event(t + k / 2, 2, 0xB0 + c, 1, long and floor(min(1, x * 2) * 34) or 0)
        end
      end
    end
  end
  table.sort(events, function(a, b) if a[1] ~= b[1] then return a[1] < b[1] end return a[2] < b[2] end)
  local data, now = { "\0\xFF\x51\3" .. (">I3"):pack(floor(60e6 / bpm + .5)) }, 0
  for _, e in ipairs(events) do
    local d, bytes = e[1] - now, ""
    repeat bytes = string.char((d & 127) | (#bytes > 0 and 128 or 0)) .. bytes; d = d >> 7 until d == 0
    data[#data + 1], now = bytes .. e[3], e[1]
  end
  data = table.concat(data) .. "\x8F\0\xFF\x2F\0"      -- two more bars to fade out
  local f = assert(io.open(path .. ".mid", "wb"))
  f:write("MThd", (">I4I2I2I2"):pack(6, 0, 1, 480), "MTrk", (">I4"):pack(#data), data):close()
  local command = "fluidsynth -niq -g 0.4 -r %d -o synth.chorus.active=0 -o synth.reverb.room-size=0.7 "
    .. "-o synth.reverb.damp=0.4 -o synth.reverb.width=0.8 -o synth.reverb.level=0.7 -T raw -O float "
    .. "-F '%s.raw' '%s' '%s.mid' >/dev/null 2>&1"
  assert(os.execute(command:format(dsp.rate, path, M.soundfont, path)), "fluidsynth failed")
  os.remove(path .. ".mid")
  return path .. ".raw"
end

-- Sets the volume of every part by measuring it alone: `level` is its loudness against the leading part, in dB.
local function balance(track, notes, path)
  local gain, loudest = {}, -1e9
  for _, part in pairs(track.parts) do
    local mine, section = {}, nil
    for _, n in ipairs(notes) do
      if n.part == part and (section or n.section) == n.section then
        section = n.section
        mine[#mine + 1] = setmetatable({ at = n.at - section.at, late = 0 }, { __index = n })
      end
    end
    part.volume = 127
    local raw = M.play(mine, { part }, track.bpm, 0, section.len, section.len, path)
    gain[part] = part.level - dsp.loudness(dsp.read_raw(raw, 0, floor(section.len * 30 / track.bpm * dsp.rate)))
    loudest = max(loudest, gain[part])
  end
  for part, g in pairs(gain) do part.volume = floor(127 * 10 ^ ((g - loudest) / 40) + .5) end   -- the synth's volume curve
end

-- The finished loop. Rendering starts three bars early, so the ends of the last notes ring over its start.
function M.render(track, path)
  local notes, _, length = M.notes(track)
  balance(track, notes, path)
  local lead, fade, warm = 24, 1200, dsp.rate // 2
  local function frame(t) return floor(t * 30 / track.bpm * dsp.rate + .5) end
  local raw, frames = M.play(notes, track.parts, track.bpm, -lead, length + 2, length, path), frame(length)
  local snd = dsp.read_raw(raw, frame(lead) - warm, frame(lead) + frames + fade)
  for c, x in ipairs(snd) do
    dsp.biquad(x, "hp", 45, .7)
    dsp.biquad(x, "peak", 3200, .7, -2)                -- leaves room for the effects
    for i = 1, fade do                                 -- the first 25 ms come from beyond the end and cross over
      x[warm + i] = x[warm + frames + i] + (x[warm + i] - x[warm + frames + i]) * i / fade
    end
    snd[c] = table.move(x, warm + 1, warm + frames, 1, {})
  end
  dsp.limit(snd, dsp.gain(track.loudness - dsp.db(track.factor) - dsp.loudness(snd)), dsp.gain(-2))
  os.remove(raw)
  return snd
end

return M
