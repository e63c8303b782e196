-- Buttons in the colors of what they do.
for _, dye in ipairs { { "slate", "50639a", "37456e", "93a6dc" }, { "red", "d8484f", "a32f3b", "ff9a8f" }, { "gold", "e8a33a", "b9762b", "ffe08a" } } do
  local name, shades = dye[1], { dye[2], dye[3], dye[4] }
  for _, state in ipairs { "", "-pressed" } do drawing("frame/button-" .. name .. state, "frame/button" .. state, { dye = { cloth = shades } }) end
  drawing("frame/button-" .. name .. "-disabled", "frame/button-disabled")
end
