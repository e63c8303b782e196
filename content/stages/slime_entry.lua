-- The entry of the slimes' dungeon.
local UI = "SlimeDungeonPopupUI."
local slots, options = {}, { "Contents", center = { 0, 0, 0, 0 } }
for n = 0, 3 do
  slots[n + 1] = image { "" .. n, picture = "frame/slot-back", bottomleft = { 66 + 144 * n, 270, 126, 126 },
    click = { UI .. "ClickOptionItemButton", n },
    image { "GradeFrame", picture = "frame/slot-empty", center = { 0, 0, 126, 126 },
      image { "Icon", picture = "icon/jelly", center = { 0, 0, 78, 78 }, alpha = 0.25 },
      image { "ItemIcon", center = { 0, 0, 90, 90 }, off = true } } }
  options[n + 2] = box { "Option" .. n, left = { 6 + 144 * n, 0, 132, 72 }, off = true,
    text { "Text", sample = "{Stage/SlimeGold 160}", center = { 0, 0, 0, 0 }, font = 27, wrap = true, color = good } }
end
local function slime(name, x, y, size) return box { name, center = { x, y, size, size }, image { "Img", center = { 0, 0, 0, 0 } } } end
scene("Canvas", { panel { "SlimeDungeonPopup", off = true, click = { UI .. "SetSlimeDungeonPopup", false },
  image { "Popup", picture = "frame/popup", center = { 0, 0, 1680, 960 },
    text { "TitleTx", sample = "{place}", top = { 0, -39, -240, 66 }, font = 54, color = gold },
    image { "WorldImg", picture = "frame/well", topleft = { 66, -129, 558, 372 }, image { "Background", center = { 0, 0, -24, -24 } },
      slime("Boss", 60, 42, 270), slime("Mon0", -180, -102, 120), slime("Mon1", -51, -114, 120), slime("Mon2", 174, -99, 138) },
    text { key = "Stage/SlimeSlots", bottomleft = { 66, 405, 558, 42 }, font = 30, color = soft }, slots,
    button { "EnterBt", key = "GoddessUI/Enter", bottomleft = { 66, 42, 558, 114 }, click = UI .. "EnterDungeon", first = true,
      keycap(caps.shoot) },
    close(UI .. "SetSlimeDungeonPopup", false) },
  box { "SlotOptionPopup", center = { -495, -249, 576, 72 }, off = true, box { "Contents", center = { 0, 0, 0, 0 }, box(options) } },
  drop_list { "DropItemPopup", center = { 306, -45, 930, 786 }, columns = 8, touch = UI .. "SetItemInfoBox",
    text { key = "Stage/SlimeDrops", top = { 0, -12, -36, 48 }, color = soft },
    text { key = "Stage/SlimeGoal", bottom = { 0, 18, -60, 84 }, font = 30, color = soft, wrap = true } },
  popup { "PopupInventory", box = { 1140, 900 }, title = "Stage/SlimeItems", closes = { UI .. "InventoryPopupOn", false },
    image { "Panel", picture = "frame/well", top = { 0, -129, -96, 594 },
      text { "Empty", key = "Stage/SlimeNothing", center = { 0, 0, -120, 120 }, wrap = true, color = soft },
      scroll { "ScrollRect", center = { 0, 0, -24, -24 }, box { "Contents", pad = 6, grid = { 7, 15 } } } },
    box { bottom = { 0, 42, -96, 114 }, row = 18, button { key = "Stage/SlimeTakeOut", size = { 0, 0 }, dye = "slate",
      click = UI .. "UnsetNowSelectItem" }, button { key = "Stage/SlimePutIn", size = { 0, 0 }, click = UI .. "EquipNowSelectItem" } } },
  drop_info(UI .. "SetItemInfoBox") } })
template("Prefabs/UI/ItemInSlime", slot { "ItemInSlime", picture = "frame/slot-back", size = { 126, 126 },
  image { "Storage", picture = "frame/keycap", topright = { 0, 0, 42, 42 }, off = true,
    text { "Text", center = { 0, 3, 0, 0 }, font = 27, color = ink } } })

texts("Stage", {
  SlimeSlots = "Jellies bring richer rewards",
  SlimeDrops = "What its boss may drop",
  SlimeGoal = "Defeat as many slimes as you can before time runs out. Clocks give you more.",
  SlimeItems = "What to put in",
  SlimeNothing = "Nothing yet. Slimes leave jellies behind.",
  SlimePutIn = "Put it in",
  SlimeTakeOut = "Leave it empty",
  SlimeExp = "Exp. +{TARGET}%",
  SlimeGold = "Gold +{TARGET}%",
  SlimeDrop = "Drops +{TARGET}%",
  SlimeTime = "Time +{TARGET}s",
  SlimeVyre = "Vyre +{TARGET}",
})
