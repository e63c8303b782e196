-- The treasure chest's popup: what it holds, and what an advertisement adds.
local UI = "TreasureChestUI."
local function item(n)
  return image { "ItemBox" .. n, picture = "frame/slot-empty", size = { 150, 150 },
    image { "GradeFrame", picture = "frame/slot-normal", image { "Item", center = { 0, -3, 105, 105 } } },
    box { "NumberArea", bottom = { 0, 9, 150, 42 }, text { "Text", sample = longest.amount, font = 27, edge = 5 } } }
end
local function list(n, y, key)
  return image { picture = "frame/well", top = { 0, y, 780, 246 },
    text { key = "TreasureChest/" .. key, top = { 0, -12, -60, 42 }, font = 33, color = n == 0 and cream or gold } },
    box { "Content" .. n, top = { 0, y - 66, 690, 150 }, row = 30, item(0), item(1), item(2), item(3) }
end
local contents = { "Contents" }
for n, row in ipairs { { -141, "Basic" }, { -411, "Plus" } } do
  contents[#contents + 1], contents[#contents + 2] = list(n - 1, row[1], row[2])
end
contents[#contents + 1] = text { "AdsText", key = "TreasureChest/Ads", top = { 0, -669, 780, 48 }, font = 33, color = soft }

scene("Canvas", panel { "TreasureChestPanel", off = true, click = UI .. "ClosePanel", box { "Popup",
  image { "Popup", picture = "frame/popup", center = { 0, 0, 900, 900 },
    image { picture = "world/chest-open", top = { 0, 84, 216, 192 }, over = true },
    box(contents),
    box { "MenuButtons", bottom = { 0, 48, 780, 114 }, row = 24,
      button { "AdsBt", key = "TreasureChest/Watch", size = { 0, 0 }, dye = "gold", click = UI .. "ClickAdsButton", RewardedAdsButton {},
        WhyNot { key = "DeathUI/AdvertisementLeft" }, keycap(caps.advertisement) },
      button { "GetBt", sample = "{TreasureChest/BasicRewardBt|AllRewardBt}", size = { 0, 0 }, click = UI .. "ClickGetButton",
        first = true, keycap(caps.shoot) } },
    close(UI .. "ClosePanel") } } })

texts("TreasureChest", {
  Basic = "In the chest",
  Plus = "Hidden treasure",
  Ads = "Watch an advertisement to take it all.",
  Watch = "Watch",
  BasicRewardBt = "Take",
  AllRewardBt = "Take all",
})
