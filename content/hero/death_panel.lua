-- What the fallen hero can do.
local UI = "PlayerDeath."

local function question(name, operation, size, ...)        -- over the panel
  return panel { name, off = true, click = { UI .. operation, false },
    image { "Popup", picture = "frame/popup", center = { 0, 0, size[1], size[2] },
      close(UI .. operation, false), ... } }
end

-- what a button does, under it
local function says(key) return text { key, key = "DeathUI/" .. key, size = { 0, 36 }, font = 30, color = soft } end

scene("Canvas", panel { "DeathPanel", off = true, Animator { set = "fall", realTime = true },
  box { "DeathPopup", image { "Popup", picture = "frame/popup", center = { 0, 0, 1230, 732 },
    image { picture = "icon/skull", top = { 0, 66, 132, 132 }, over = true },
    text { "Text_Info", sample = "{DeathUI/DeathMent1|DeathMentFirst|DeathMent2}", top = { 0, -84, -120, 108 }, font = 42, wrap = true,
      color = cream },
    box { top = { 0, -216, -150, 204 }, row = 24,
      image { "ItemBox", picture = "frame/button-slate", size = { 0, 0 }, click = { UI .. "ResurrectionPopupOn", true },
        image { "Item", picture = "UsingItem/ResurrectionPotion", center = { 0, 33, 102, 102 } },
        text { "Text", bottom = { 0, 30, -30, 42 }, font = 36 } },
      image { "AdsBox", picture = "frame/button-tinted", size = { 0, 0 }, click = { UI .. "AdsResurrectionPopupOn", true },
        image { "AdsIcon", picture = "Material/ReloadAds", center = { 0, 33, 96, 96 } },
        image { "PcIcon", picture = "Material/ReloadAds", center = { 0, 33, 96, 96 }, off = true },
        text { "Text", bottom = { 0, 30, -30, 42 }, font = 36 } } },
    box { "WaysUp", top = { 0, -426, -150, 36 }, row = 24, says "ResurrectionPotionInfo", says "AdsInfo" },
    button { "RetryBt", key = "DeathUI/Retry", bottomleft = { 81, 102, 516, 120 }, click = UI .. "ClickRetryBt",
      WhyNot { key = "DeathUI/RetryNotInfo" }, first = true, keycap(caps.shoot, "topright") },
    button { "SelectTowerBt", key = "DeathUI/SelectTower", bottomright = { -81, 102, 516, 120 }, dye = "slate",
      click = UI .. "ClickSelectTowerBt", keycap(caps.back, "topright") },
    box { "Words", bottom = { 0, 57, -150, 36 }, row = 24, says "RetryInfo", says "SelectTowerInfo" } } },

  question("ResurrectionPopup", "ResurrectionPopupOn", { 780, 540 },
    text { key = "ItemUsingItem/ResurrectionPotion", top = { 0, -54, -222, 60 }, font = 45, color = gold },
    image { "ItemBox", picture = "frame/slot-unique", center = { 0, 54, 162, 162 },
      image { picture = "UsingItem/ResurrectionPotion", center = { 0, 0, 120, 120 } },
      box { "NumberArea", bottomright = { 9, -9, 90, 48 }, over = true, text { "Text", font = 39, edge = 5 } } },
    text { "CountTx", center = { 0, -66, 300, 48 }, font = 36 },
    button { "Ok", key = "DeathUI/Drink", bottom = { 0, 54, 420, 114 }, click = UI .. "UseResurrectionPotion",
      keycap(caps.shoot) }),

  panel { "AdsResurrectionPopup", off = true, click = { UI .. "AdsResurrectionPopupOn", false },
    image { "Popup", picture = "frame/popup", center = { 0, 0, 780, 420 },
      text { key = "DeathUI/AdsResurrection", center = { 0, 78, -222, 132 }, font = 42, wrap = true },
      close(UI .. "AdsResurrectionPopupOn", false) },
    button { "AdsBt", key = "DeathUI/Watch", center = { 0, -105, 420, 114 }, dye = "gold", click = UI .. "ClickResurrectionAdsBt",
      ReloadRewardedAdsButton { adsType = 3 }, WhyNot { key = "DeathUI/AdvertisementLeft" } } },

  question("PastDropInfoPopup", "SetThisDropInfoPopup", { 1140, 600 },
    text { "BossTx", sample = "{Stage/Gatekeeper {tower}}", top = { 0, -54, -150, 60 }, font = 45, color = gold },
    drop_list { "DropItems", top = { 0, -138, -150, 237 }, columns = 7, places = 7, most = 6, under = 24 },
    button { "RetryBt", sample = "{Stage/Floor 5} - {DeathUI/Retry}", bottom = { 0, 60, 720, 114 }, click = UI .. "ClickPastRetryBt",
      first = true, keycap(caps.shoot) }) })

-- The advertisement itself: the embedded service shows this for its seconds.
scene("Canvas2", panel { "AdPanel", off = true, image { picture = "frame/plain", color = 0x10131f },
  image { picture = "StartTitle_Eng", center = { 0, 90, 960, 367 } },
  text { key = "DeathUI/Advertisement", bottom = { 0, 210, 1200, 60 }, font = 42 },
  slider { "Time", picture = "frame/bar", bar = "frame/bar-exp", inset = 9, bottom = { 0, 120, 720, 48 } },
  image { "Close", picture = "frame/close", topright = { -24, -24, 114, 114 }, click = "AdService.Close", keycap(caps.back) } })

-- he is seen falling first
animations("fall", { first = "Show", Show = { stays = true, keys = { { at = 0, fade = 0 }, { at = 0.4, fade = 0 }, { at = 0.7 } } } })

texts("DeathUI", {
  DeathMent1 = "You have fallen. Stand up and try again!",
  DeathMentFirst = "You have fallen.\nThe two knights by the door fight at your side!",
  DeathMent2 = "You have fallen. This place gives nobody a second try.",
  Retry = "Retry",
  SelectTower = "Pick a tower",
  Drink = "Drink",
  Watch = "Watch",
  AdsRessurecttionShort = "Rise",
  AdsResurrection = "Watch an advertisement and rise at once?",
  AdvertisementLeft = "You left the advertisement early. Close this and open it again.",
  Advertisement = "Climb on: every tower has its treasure.",
  ResurrectionPotionInfo = "Here, at full health",
  AdsInfo = "Here, after an advertisement",
  PotionsUsed = "Only three on each floor",
  AdsUsed = "Only once on each floor",
  RetryInfo = "A new floor, nothing is lost",
  RetryNotInfo = "Not in this world",
  SelectTowerInfo = "Go to any floor you know",
})
