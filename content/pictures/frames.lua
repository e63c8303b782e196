-- Buttons in the colors of what they do: at rest, and pressed.
for _, dye in ipairs { { "slate", { "50639a", "37456e", "93a6dc" }, { "455688", "2f3b60" } },
  { "red", { "d8484f", "a32f3b", "ff9a8f" }, { "bb3d44", "8a2732" } },
  { "gold", { "e8a33a", "b9762b", "ffe08a" }, { "cb8c30", "9c6323" } } } do
  local name = "frame/button-" .. dye[1]
  drawing(name, "frame/button", { dye = { cloth = dye[2] } })
  drawing(name .. "-pressed", "frame/button-pressed", { dye = { pressed = dye[3] } })
  drawing(name .. "-disabled", "frame/button-disabled")
end
-- The quarter of the stick's rim that the thumb leans to: upper left first, then clockwise.
for way = 0, 3 do drawing("hud/stick-arrow" .. way, "hud/stick-arrow", { show = { "way" .. way } }) end
