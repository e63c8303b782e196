-- What flies, strikes and glows on the floor, in the color of whoever sent it: "shot/orb-Fire". Shots fly to the right as drawn.
local colors = {
  { "Soul", "a8b8ff" }, { "Fire", "ff8a3c" }, { "Ice", "6fc8f4" }, { "Lightning", "ffe04a" },
  { "Green", "7fd05a" }, { "Red", "e2453c" }, { "Purple", "a85ad8" }, { "Dark", "5a4a78" },
}
for _, shape in ipairs { "arrow", "big-arrow", "sword", "great-sword", "wave", "orb", "missile", "flame", "shard", "slash", "burst",
  "circle", "beam", "beam-end", "thunder", "comet", "splinter" } do
  for _, color in ipairs(colors) do
    drawing("shot/" .. shape .. "-" .. color[1], "shot/" .. shape, { dye = { spell = color[2] } })
  end
end
