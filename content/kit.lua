-- Colors and builders for every screen. A builder takes what its widget takes, and a few fields more.
-- Only this file defines names for others; everything else is local.
cream, soft, gold, good, bad, ink, cyan, white = 0xf4efe2, 0xb4c0d8, 0xffd35c, 0x8fe39a, 0xff8d86, 0x14202b, 0x8ff0e6, 0xffffff

fonts("en", { "BMJUA_ttf.ttf", "NanumGothicBold.ttf", "Quicksand-Bold.ttf", "Andika-Bold.ttf", "Mplus1-ExtraBold.otf", "NotoSansCJK-Bold.ttc:2", "DejaVuSans-Bold.ttf" })
fonts("ja", { "Mplus1-ExtraBold.otf", "NotoSansCJK-Bold.ttc:0", "BMJUA_ttf.ttf" })
fonts("zh", { "NotoSansCJK-Bold.ttc:2", "BMJUA_ttf.ttf" })
fonts("zh-TW", { "NotoSansCJK-Bold.ttc:3", "BMJUA_ttf.ttf" })
fonts("ru", { "Andika-Bold.ttf", "BMJUA_ttf.ttf" })
for _, language in ipairs { "vi", "fr", "de", "es", "pt" } do fonts(language, { "Quicksand-Bold.ttf", "BMJUA_ttf.ttf" }) end

-- Colors that code writes into texts are dark: on our panels they turn into these.
tag_colors { ["26C81C"] = "8fe39a", ["B70E0A"] = "ff8d86", ["934EE7"] = "c39bff", ["D56B80"] = "ff9fb4", ["E26829"] = "ffb95e" }

local function take(t, field)
  local value = t[field]
  t[field] = nil
  return value
end

-- key, text or sample: the caption; dye: slate, red, gold, else green. Green is the main action of a screen, gold costs money.
function button(t)
  local dye = take(t, "dye")
  t.picture = "frame/button" .. (dye and "-" .. dye or "")
  t[#t + 1] = text { "Text", key = take(t, "key"), text = take(t, "text"), sample = take(t, "sample"), center = { 0, 6, -36, -36 }, font = take(t, "font") or 39, edge = 4 }
  return image(t)
end

function icon(t)                           -- a square button with a picture: icon
  t.picture = "frame/square"
  t[#t + 1] = image { "Icon", picture = take(t, "icon"), center = { 0, 6, 72, 72 } }
  return image(t)
end

function dot(name)                         -- "something new", on the upper right corner
  return image { name or "Notify", picture = "frame/dot", topright = { 9, 9, 39, 39 }, over = true, off = true }
end

function keycap(sample)                    -- the key or pad button, under a button
  return image { "KeyBox", picture = "frame/keycap", bottom = { 0, -27, 48, 48 }, over = true, hug = 15, off = not sample,
    text { "Tx", sample = sample, center = { 0, 3, 0, 0 }, color = ink, font = 30 } }
end

function balance(name, picture, sample, color)      -- a picture and a number
  return image { name, picture = "frame/well", size = { 0, 0 },
    image { picture = picture, left = { 15, 0, 54, 54 } }, text { "Text", sample = sample, left = { 78, 0, -93, 48 }, font = 39, color = color } }
end

function close(operation, constant)
  return image { "Close", picture = "frame/close", topright = { 12, 12, 114, 114 }, over = true, click = constant == nil and operation or { operation, constant } }
end

function popup(t)                          -- a framed box in the middle over a darkened screen: size, title, closes
  local size, title, closes = take(t, "box"), take(t, "title"), take(t, "closes")
  local frame = { "Popup", picture = "frame/popup", center = { 0, 0, size[1], size[2] },
    title and text { "Title", key = title, top = { 0, -42, -150, 60 }, font = 48, color = gold } }
  for i = 2, #t do frame[#frame + 1] = t[i] or false t[i] = nil end
  if closes then frame[#frame + 1] = close(table.unpack(type(closes) == "table" and closes or { closes })) end
  t.click = t.click or closes
  if t.off == nil then t.off = true end
  t[2] = image(frame)
  return panel(t)
end
