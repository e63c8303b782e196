-- The account panel of the settings, and the small text on the HUD that tells what the cloud does.
local UI = "CloudUI."
local function linked(name, key, operation)
  return image { name, picture = "frame/well", size = { 0, 102 },
    image { "Check", picture = "frame/tick-off", left = { 18, 0, 66, 66 } },
    text { key = "CloudTable/" .. key, left = { 105, 0, 420, 48 } },
    button { "LinkBt", key = "CloudTable/Link", right = { -12, 0, 240, 84 }, dye = "slate", font = 33,
      click = "OrvaskCloudSaveData." .. operation } }
end
local function action(key, operation, dye, constant)
  local click = constant == nil and UI .. operation or { UI .. operation, constant }
  return button { key .. "Bt", key = "CloudTable/" .. key, size = { 0, 0 }, dye = dye, font = 33, click = click }
end
scene("Canvas2/OptionPanel", popup { "CloudPanel", box = { 1200, 930 }, title = "CloudTable/Account",
  closes = { UI .. "SetCloudPanelOn", false },
  text { "UidBox", sample = "UID : 482915377", top = { 0, -117, 900, 42 }, color = soft },
  text { "ContentsBox", sample = "{CloudTable/CloudCunnectSuccessMent}1,284,335{Informations/Sec}", top = { 0, -162, 1050, 48 } },
  text { "FolderBox", sample = "Your cloud is this folder: /home/archer/.local/share/quelvane-cloud", top = { 0, -213, 1050, 42 },
    color = soft, font = 30 },
  box { "Rows", top = { 0, -270, 1050, 618 }, column = 18,                   -- hidden ones leave no gap
    linked("OrvaskLink", "Orvask", "OrvaskLinkButton"), linked("PlayGamesLink", "PlayGames", "PlayGamesLinkButton"),
    box { "Saves", size = { 0, 114 }, row = 12,
      button { key = "CloudTable/Save", size = { 0, 0 }, click = UI .. "SaveCloudButton" },
      action("OldSave", "ClickPrivateCloudPanel", "slate", true) },
    box { size = { 0, 102 }, row = 12,
      action("DeleteData", "ClickFirstDataDeletePanelOn", "red", true), action("DeleteAccount", "ClickDeleteAccountPanelOn", "red", true) },
    box { "Pages", size = { 0, 102 }, row = 12,
      action("Privacy", "ClickPrivacyButton", "slate"), action("Terms", "ClickUseRoleButton", "slate"),
      action("DeletePage", "ClickDeleteOrvaskIdLink", "slate") } } })
local function ask(name, key, closes, operation, constant)
  local click = constant == nil and UI .. operation or { UI .. operation, constant }
  scene("Canvas2/OptionPanel", popup { name, box = { 900, 450 }, closes = { UI .. closes, false }, careful = true,
    text { key = "CloudTable/" .. key, top = { 0, -60, -240, 204 }, font = 39, wrap = true, align = "center" },
    button { key = "CloudTable/Delete", bottom = { 0, 48, 420, 114 }, dye = "red", click = click } })
end
ask("DataDeletePanel", "AskData", "ClickFirstDataDeletePanelOn", "ClickCheckDataDeletePanelOn", true)
ask("DeleteCheckPanel", "AskDataAgain", "ClickCheckDataDeletePanelOn", "DeleteCloudDatas")
ask("AccountDeletePanel", "AskAccount", "ClickDeleteAccountPanelOn", "ClickSecondDeleteAccountPanelOn", true)
ask("SecondAccountDeletePanel", "AskAccountAgain", "ClickSecondDeleteAccountPanelOn", "ClickDeleteAccountLinkButton")
scene("Canvas2/OptionPanel", popup { "PrivateCloudPanel", box = { 1050, 480 }, title = "CloudTable/OldSave",
  closes = { UI .. "ClickPrivateCloudPanel", false },
  text { "Text_Info", key = "CloudTable/PrivateCloudLoadAndDeleteMent", top = { 0, -135, -180, 150 }, font = 36, wrap = true },
  box { bottom = { 0, 48, 900, 114 }, row = 12, action("Load", "LoadPrivateCloudDatas"),
    action("Delete", "ClickPrivateCheckDataDeletePanelOn", "red", true) } })
ask("PrivateDeleteCheckPanel", "AskDataAgain", "ClickPrivateCheckDataDeletePanelOn", "DeletePrivateCloudDatas")

scene("Canvas/NormalPanel/TopBar", {
  image { "ClouePopup", picture = "frame/toast", bottomleft = { 18, 18, 540, 90 }, off = true, Animator { set = "cloud" },
    text { "Text", sample = "{CloudTable/TrySave|SuccessSave|FailSave|LoadFailVersionNum|TryLoad|SuccessLoad|FailLoad}",
      center = { 0, 0, -36, -12 }, font = 27, wrap = true } },
  image { "ChristmasMark", picture = "icon/snowflake", topright = { -150, -312, 90, 90 }, off = true,
    click = { "EventShopUI.SetShopPanel", true } } })
animations("cloud", { first = "On", On = { stays = true, keys = { { at = 0, fade = 0 }, { at = 0.2 } } },
  Off = { stays = true, keys = { { at = 0 }, { at = 1, fade = 0 } } } })

texts("CloudTable", {
  StartGuest = "As a guest",
  StartOrvaskLogin = "With an account",
  StartPlayGameLogin = "With Play Games",
  Orvask = "Orvask account",
  PlayGames = "Play Games",
  Account = "Account",
  Link = "Link",
  Save = "Save now",
  DeleteData = "Delete my data",
  DeleteAccount = "Delete my account",
  Delete = "Delete",
  Privacy = "Privacy",
  Terms = "Terms of use",
  DeletePage = "Delete on the web",
  AskData = "Delete the save in the cloud? The one on this device stays.",
  AskDataAgain = "It can't be brought back. Delete it?",
  AskAccount = "Delete your account, and your game on this device too?",
  AskAccountAgain = "All your progress will be gone for ever. Delete it all?",
  OldSave = "Older save",
  Load = "Load",
  PrivateCloudLoadAndDeleteMent = "Play Games may still keep a save from before there were accounts.",
  NeedLinkMent = "Please link your account first.",
  LoadDataTryMent = "Loading the older save",
  PrivateCloudDataLoadError = "The older save could not be loaded: {TARGET}",
  NoDataError = "No older save was found.",
  NotConnected = "not connected",
  PlayTimeError = "You have played longer on this device.",
  PrivateCloudDataLoadSuccess = "Your older save is back.",
  PrivateCloudDataDeleteSuccess = "The older save has been deleted.",
  CloudCunnectSuccessMent = "Time played when saved: ",
  CloudCunnectFailMent = "Link an account to play on other devices too.",
  NeadsLogin = "You are not signed in.",
  TrySave = "Saving in the cloud",
  SuccessSave = "Your save is in the cloud.",
  FailSave = "The cloud could not save",
  TryLoad = "Loading from the cloud",
  SuccessLoad = "Your save is back.",
  FailLoad = "The cloud save could not be loaded",
  LoadFailVersionNum = "The cloud save is from a newer version. Please update.",
  IdLinkError = "Please link an account first.",
  AlreadyError = "Your game is already saving or loading.",
  FailSaveCloud = "You can save again in {TARGET} s.",
  StartCloudSaveMent = "Saving...",
  SuccessSaveCloud = "Saved!",
  CloudSavedTimeError = "The save in the cloud has more hours of play.",
  DeleteCloudSuccuess = "The cloud is empty now.",
  DeleteCloudFail = "The cloud could not delete it.",
  AccountLoginSuccess = "Signed in: {TARGET}",
  AccountLinkSuccess = "Linked: {TARGET}",
  AccountAlreadyLinked = "This account belongs to another player.",
  AccountLinkLimitExceeded = "You cannot link any more accounts.",
  BannedUser = "This player may not sign in.",
  LoginFailedErrorCode = "The sign-in failed ({TARGET}).",
  NoAnswer = "The cloud is not answering yet.",
  RequestFailedErrorCode = "The cloud is not answering ({TARGET}).",
  SaveHere = "This device: {TARGET}",
  SaveInCloud = "Cloud: {TARGET}",
  CloudFolder = "Your cloud is this folder: {TARGET}",
  CloudFolderMissing = "The cloud folder can't be reached.",
  CloudSetAside = "The cloud save could not be read. It is kept as {TARGET}.",
})
