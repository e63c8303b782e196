-- The title, which holds the game until it is touched.
local UI = "PauseAndTouchStartUI."
local function account(name, key, operation, dye)
  return button { name, key = "CloudTable/" .. key, size = { 0, 0 }, dye = dye, font = 33, click = UI .. operation }
end

scene("Canvas2", panel { "StartPanel", off = true, clear = true, covers = true,
  image { "Scenery", picture = "scenery/title", center = { 0, 0, 2400, 1080 }, over = true },
  image { "TitleImg", picture = "StartTitle_Eng", top = { 250, -60, 1100, 420 } },
  panel { "Touch", clear = true, click = { UI .. "SetPanel", false },         -- a panel: keys and pads pass it by
    text { "AlphaTextAni", sample = "You have two saves. Which one goes on?", bottom = { 0, 126, 1200, 72 }, font = 54, edge = 6,
      Animator { set = "breathe", realTime = true } },
    box { "Accounts", bottom = { 0, 18, 1200, 102 }, row = 24, off = true,
      account("GuestBt", "StartGuest", "ClickStartGuestID"), account("LoginBt", "StartOrvaskLogin", "ClickStartOrvaskID", "slate"),
      account("SocialBt", "StartPlayGameLogin", "ClickStartSocial", "slate") },
    box { "Saves", bottom = { 0, 18, 1200, 102 }, row = 24, off = true,        -- two devices have played apart
      button { "HereBt", sample = "{CloudTable/SaveHere Lv.500, 1,284:35 h}", size = { 0, 0 }, dye = "slate", font = 33,
        click = { UI .. "ClickSave", false } },
      button { "CloudBt", sample = "{CloudTable/SaveInCloud Lv.500, 1,284:35 h}", size = { 0, 0 }, font = 33, first = true,
        click = { UI .. "ClickSave", true } } },
    image { "Loading", picture = "icon/star", bottom = { 0, 24, 90, 90 }, off = true, Animator { set = "wait", realTime = true } },
    button { "PrivacyBt", key = "CloudTable/Privacy", bottomleft = { 30, 30, 300, 84 }, dye = "slate", font = 27,
      click = UI .. "ClickPrivacyButton" } } })
animations("breathe",
  { first = "Breathe",
    Breathe = { seconds = 2, loop = true, keys = { { at = 0, fade = 1 }, { at = 1, fade = 0.75 }, { at = 2, fade = 1 } } } })

texts("Settings", {
  StartPanelMent = "Press to start",
  FirstStartMent = "How would you like to play?",
  TwoSaves = "You have two saves. Which one goes on?",
  DataLoadMent = "Loading your save",
  Wait = "One moment",
})
-- What goes wrong with the save itself; {TARGET} is the reason, or the file's new name.
texts("Saves", {
  Unsaved = "Progress can't be saved: {TARGET}",
  Unopened = "Your save can't be opened, so nothing will be saved: {TARGET}",
  Unreadable = "A part of your save can't be read. It is kept as {TARGET}.",
  Restored = "A damaged file of your save has come back from a copy: {TARGET}",
  Missing = "A part of your save is gone: {TARGET}",
  Stuck = "A part of your save can't be read: {TARGET}",
  InUse = "The game is already running.",
})
