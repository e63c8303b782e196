-- The account panel of the settings, and the small text on the HUD that tells what the cloud does.
local UI = "CloudUI."
local function linked(name, key, operation)
  return image { name, picture = "frame/well", size = { 0, 102 }, image { "Check", picture = "frame/tick-off", left = { 18, 0, 66, 66 } }, text { key = "CloudTable/" .. key, left = { 105, 0, 420, 48 } },
    button { key = "CloudTable/Link", right = { -12, 0, 240, 84 }, dye = "slate", font = 33, click = "OrvaskCloudSaveData." .. operation } }
end
local function action(key, operation, dye, constant) return button { key = "CloudTable/" .. key, size = { 0, 0 }, dye = dye, font = 33, click = constant == nil and UI .. operation or { UI .. operation, constant } } end
scene("Canvas2/OptionPanel", popup { "CloudPanel", box = { 1200, 900 }, title = "CloudTable/Account", closes = { UI .. "SetCloudPanelOn", false },
  text { "UidBox", sample = "UID : 482915377", top = { 0, -117, 900, 42 }, color = soft }, text { "ContentsBox", sample = "Saved after 1,284,335 s", top = { 0, -168, 1050, 48 } },
  box { top = { 0, -240, 1050, 216 }, column = 12, linked("OrvaskLink", "Orvask", "OrvaskLinkButton"), linked("PlayGamesLink", "PlayGames", "PlayGamesLinkButton") },
  box { top = { 0, -483, 1050, 114 }, row = 12, button { key = "CloudTable/Save", size = { 0, 0 }, click = UI .. "SaveCloudButton" }, action("OldSave", "ClickPrivateCloudPanel", "slate", true) },
  box { bottom = { 0, 156, 1050, 108 }, row = 12, action("DeleteData", "ClickFirstDataDeletePanelOn", "red", true), action("DeleteAccount", "ClickDeleteAccountPanelOn", "red", true) },
  box { bottom = { 0, 42, 1050, 96 }, row = 12, action("Privacy", "ClickPrivacyButton", "slate"), action("Terms", "ClickUseRoleButton", "slate"), action("DeletePage", "ClickDeleteOrvaskIdLink", "slate") } })
local function ask(name, key, closes, operation, constant)
  scene("Canvas2/OptionPanel", popup { name, box = { 900, 450 }, closes = { UI .. closes, false }, text { key = "CloudTable/" .. key, top = { 0, -60, -240, 186 }, font = 39, wrap = true },
    button { key = "CloudTable/Delete", bottom = { 0, 48, 420, 114 }, dye = "red", click = constant == nil and UI .. operation or { UI .. operation, constant } } })
end
ask("DataDeletePanel", "AskData", "ClickFirstDataDeletePanelOn", "ClickCheckDataDeletePanelOn", true)
ask("DeleteCheckPanel", "AskDataAgain", "ClickCheckDataDeletePanelOn", "DeleteCloudDatas")
ask("AccountDeletePanel", "AskAccount", "ClickDeleteAccountPanelOn", "ClickSecondDeleteAccountPanelOn", true)
ask("SecondAccountDeletePanel", "AskAccountAgain", "ClickSecondDeleteAccountPanelOn", "ClickDeleteAccountLinkButton")
scene("Canvas2/OptionPanel", popup { "PrivateCloudPanel", box = { 1050, 480 }, title = "CloudTable/OldSave", closes = { UI .. "ClickPrivateCloudPanel", false },
  text { "Text_Info", key = "CloudTable/PrivateCloudLoadAndDeleteMent", top = { 0, -135, -180, 150 }, font = 36, wrap = true },
  box { bottom = { 0, 48, 900, 114 }, row = 12, action("Load", "LoadPrivateCloudDatas"), action("Delete", "ClickPrivateCheckDataDeletePanelOn", "red", true) } })
ask("PrivateDeleteCheckPanel", "AskDataAgain", "ClickPrivateCheckDataDeletePanelOn", "DeletePrivateCloudDatas")

scene("Canvas/NormalPanel/TopBar", {
  image { "ClouePopup", picture = "frame/toast", topleft = { 18, -252, 480, 66 }, off = true, Animator { set = "cloud" }, text { "Text", sample = "Your save is in the cloud.", center = { 0, 0, -36, 42 }, font = 27 } },
  image { "ChristmasMark", picture = "icon/snowflake", topright = { -150, -312, 90, 90 }, off = true, click = { "EventShopUI.SetShopPanel", true } } })
animations("cloud", { first = "On", On = { stays = true, keys = { { at = 0, fade = 0 }, { at = 0.2 } } }, Off = { stays = true, keys = { { at = 0 }, { at = 1, fade = 0 } } } })

texts("CloudTable", {
  { "StartGuest", en = "As a guest", ko = "게스트로", ja = "ゲストで", ru = "Гостем" }, { "StartOrvaskLogin", en = "With an account", ko = "계정으로", ja = "アカウントで", ru = "С аккаунтом" },
  { "StartPlayGameLogin", en = "With Play Games", ko = "플레이 게임으로", ja = "プレイゲームで", ru = "С Play Games" }, { "Orvask", en = "Orvask account", ko = "오르바스크 계정" }, { "PlayGames", en = "Play Games", ko = "플레이 게임" },
  { "Account", en = "Account", ko = "계정", ja = "アカウント", ru = "Аккаунт" }, { "Link", en = "Link", ko = "연결", ja = "連携", ru = "Связать" }, { "Save", en = "Save now", ko = "지금 저장", ja = "今すぐ保存", ru = "Сохранить" },
  { "DeleteData", en = "Delete my data", ko = "데이터 삭제" }, { "DeleteAccount", en = "Delete my account", ko = "계정 삭제" }, { "Delete", en = "Delete", ko = "삭제", ja = "削除", ru = "Удалить" },
  { "Privacy", en = "Privacy", ko = "개인정보", ja = "プライバシー", ru = "Приватность" }, { "Terms", en = "Terms of use", ko = "이용 약관", ja = "利用規約", ru = "Условия" }, { "DeletePage", en = "Delete on the web", ko = "웹에서 삭제" },
  { "AskData", en = "Delete the save in the cloud? The one on this device stays.", ko = "클라우드의 저장 데이터를 삭제할까요? 이 기기의 데이터는 남습니다." }, { "AskDataAgain", en = "It can't be brought back. Delete it?", ko = "되돌릴 수 없습니다. 삭제할까요?" },
  { "AskAccount", en = "Delete the account and everything you have, here too?", ko = "계정과 이 기기의 모든 데이터를 삭제할까요?" }, { "AskAccountAgain", en = "All your progress will be gone for ever. Delete it?", ko = "모든 진행 상황이 영원히 사라집니다. 삭제할까요?" },
  { "OldSave", en = "Older save", ko = "이전 저장 데이터" }, { "Load", en = "Load", ko = "불러오기", ja = "読み込む", ru = "Загрузить" },
  { "PrivateCloudLoadAndDeleteMent", en = "Play Games may still keep your save from the time before there were accounts.", ko = "플레이 게임에 계정이 생기기 전의 저장 데이터가 남아 있을 수 있습니다." },
  { "NeedLinkMent", en = "First link it with your account.", ko = "먼저 계정에 연결하세요." }, { "LoadDataTryMent", en = "Loading the older save", ko = "이전 저장 데이터를 불러오는 중" },
  { "PrivateCloudDataLoadError", en = "The older save was not loaded: {TARGET}", ko = "이전 저장 데이터를 불러오지 못했습니다: {TARGET}" }, { "NoDataError", en = "there is none.", ko = "데이터가 없습니다." },
  { "PlayTimeError", en = "you have played longer here.", ko = "이 기기에서 더 오래 플레이했습니다." }, { "PrivateCloudDataLoadSuccess", en = "Your older save is back.", ko = "이전 저장 데이터를 불러왔습니다." },
  { "PrivateCloudDataDeleteSuccess", en = "The older save is deleted.", ko = "이전 저장 데이터를 삭제했습니다." },
  { "CloudCunnectSuccessMent", en = "Saved after ", ko = "저장된 플레이 시간: " }, { "CloudCunnectFailMent", en = "Link an account to save in the cloud.", ko = "계정을 연결하면 클라우드에 저장됩니다." },
  { "NeadsLogin", en = "Nobody is signed in.", ko = "로그인이 필요합니다." }, { "TrySave", en = "Saving in the cloud", ko = "클라우드에 저장 중" }, { "SuccessSave", en = "Your save is in the cloud.", ko = "클라우드에 저장했습니다." },
  { "FailSave", en = "The cloud has not saved.", ko = "클라우드에 저장하지 못했습니다." }, { "TryLoad", en = "Loading from the cloud", ko = "클라우드에서 불러오는 중" }, { "SuccessLoad", en = "Your save is back.", ko = "저장 데이터를 불러왔습니다." },
  { "FailLoad", en = "The cloud's save was not loaded.", ko = "저장 데이터를 불러오지 못했습니다." }, { "LoadFailVersionNum", en = "The cloud's save is from a newer version. Please update.", ko = "더 새로운 버전의 저장 데이터입니다. 업데이트해 주세요." },
  { "IdLinkError", en = "First link an account.", ko = "먼저 계정을 연결하세요." }, { "AlreadyError", en = "It is already saving or loading.", ko = "이미 저장하거나 불러오는 중입니다." },
  { "FailSaveCloud", en = "You can save again in {TARGET} s.", ko = "{TARGET}초 뒤에 다시 저장할 수 있습니다." }, { "StartCloudSaveMent", en = "Saving ...", ko = "저장 중 ..." }, { "SuccessSaveCloud", en = "Saved!", ko = "저장했습니다!" },
  { "CloudSavedTimeError", en = "The save in the cloud has been played longer.", ko = "클라우드의 데이터가 더 오래 플레이되었습니다." },
  { "DeleteCloudSuccuess", en = "The cloud is empty now.", ko = "클라우드 데이터를 삭제했습니다." }, { "DeleteCloudFail", en = "The cloud has not deleted it.", ko = "삭제하지 못했습니다." },
  { "AccountLoginSuccess", en = "Signed in: {TARGET}", ko = "{TARGET} 로그인 성공" }, { "AccountLinkSuccess", en = "Linked: {TARGET}", ko = "{TARGET} 연결 성공" },
  { "AccountAlreadyLinked", en = "This account belongs to another player.", ko = "이미 다른 플레이어에게 연결된 계정입니다." }, { "AccountLinkLimitExceeded", en = "No more accounts can be linked.", ko = "더 연결할 수 없습니다." },
  { "BannedUser", en = "This player is banned.", ko = "이용이 제한된 플레이어입니다." }, { "LoginFailedErrorCode", en = "The sign-in failed ({TARGET}).", ko = "로그인 실패 ({TARGET})" },
  { "RequestFailedErrorCode", en = "The cloud does not answer ({TARGET}).", ko = "클라우드가 응답하지 않습니다 ({TARGET})" } })
