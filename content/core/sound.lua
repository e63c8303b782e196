-- Sources take turns, so this is how many sounds of a kind are heard at once.
local function ring(prefix, count)
  local sources = {}
  for i = 0, count - 1 do sources[i + 1] = object { prefix .. i, SoundSource {} } end
  return table.unpack(sources)
end
scene("FxManager", { SoundEffectManager {} })
scene("FxManager", { ring("FxObject", 6) })
scene("FxManager", { ring("HitObject", 3) })
scene("FxManager", { ring("GoldObject", 2) })
scene("FxManager", { ring("VyreObject", 2) })
scene("BgmManager", { SoundSource { loop = true, music = true }, BackgroundMusicManager {} })
