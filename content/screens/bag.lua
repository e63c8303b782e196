-- The bag tab, the icon of every item grid, and the item popup that all item screens share.
local UI = "InventoryUI."

template("Prefabs/UI/Item", slot { "Item", size = { 120, 120 },
  image { "Worn", picture = "icon/armour", bottomleft = { 0, 3, 45, 45 }, over = true, off = true }, dot() })

-- ---- what he wears
local function worn(name, slot, x, y, empty)
  return image { name, center = { x, y, 120, 120 }, off = name == "Weapon1" or name == "Weapon2",
    click = { UI .. "TouchEquipedIcon", slot },
    image { "LineFrame", picture = "frame/slot-normal" },
    image { "Icon", picture = "icon/" .. empty, center = { 0, -3, 78, 78 }, alpha = 0.3 },
    image { "ItemIcon", center = { 0, -5, 87, 87 } }, image { "SkillImg", topleft = { 0, 0, 45, 45 }, off = true },
    image { "Lock", picture = "icon/lock", topright = { -3, -3, 36, 36 }, off = true } }
end
local function weaponTab(n)                -- the third is there once he may carry so many
  return image { "SelectWeapon" .. n, picture = "frame/well", size = { 0, 0 }, off = n == 2, click = { UI .. "ChangeSelectWeaponSlot", n },
    image { "LineFrame" }, text { "Text", text = n + 1 .. "", font = 36, edge = 4 }, dot() }
end
local function preset(n)
  return button { "Preset" .. n, text = n + 1 .. "", size = { 0, 0 }, dye = "slate", click = { UI .. "ClickPreset", n } }
end
local equipment = image { "Left_Panel", picture = "frame/well", topleft = { 48, -168, 528, 828 },
  text { key = "Inventory/Sets", topleft = { 18, -18, 111, 90 }, font = 30, color = soft, wrap = true, align = "center" },
  box { "Presets", topright = { -18, -18, 381, 96 }, row = 9, preset(0), preset(1), preset(2) },
  image { picture = "frame/stage", center = { 0, 0, 240, 300 } },
  worn("Head", 4, -186, 222, "helmet"), worn("Armor", 3, -186, 81, "armour"),
  worn("Shoes", 5, -186, -60, "boots"), worn("Earring", 10, -186, -201, "earring"), worn("Necklace", 8, 186, 222, "necklace"),
  worn("Weapon0", 1, 186, -60, "bow"), worn("Weapon1", 2, 186, -60, "bow"), worn("Weapon2", 9, 186, -60, "bow"),
  worn("Ring0", 6, 186, -201, "ring"), worn("Ring1", 7, 186, -342, "ring"),
  image { "Artifact", center = { -186, -342, 120, 120 }, click = { "MainCenterUI.SetTab", 5 },
    image { "LineFrame", picture = "frame/slot-normal" },
    image { "Icon", picture = "icon/crown", center = { 0, -3, 78, 78 }, alpha = 0.3 },
    image { "ItemIcon", center = { 0, -5, 87, 87 }, off = true }, dot() },
  text { key = "Inventory/WeaponTabs", center = { 186, 114, 150, 36 }, font = 27, color = soft },
  box { "WeaponTabs", center = { 186, 48, 144, 75 }, row = 3, weaponTab(0), weaponTab(1), weaponTab(2) } }

for _, row in ipairs { { "Archer", "hero/hero" }, table.unpack(costumes) } do
  template("Prefabs/CharacterModel/" .. row[1] .. "ModelUI",
    image { row[1], picture = row[2], center = { 0, 24, 204, 225 },
      box { "Weapon", box { "CenterW", image { "Img", center = { -60, -36, 60, 105 } } } } })
end

-- ---- the bag
animations("attention", { first = "Off", Off = { seconds = 1, loop = true },
  On = { seconds = 0.9, loop = true, keys = { { at = 0 }, { at = 0.25, grown = 1.45 }, { at = 0.5 } } } })
animations("switch", { first = "Rest", Rest = { seconds = 1, loop = true },          -- a lock or a tick that has just been touched
  On = { seconds = 0.3, keys = { { at = 0 }, { at = 0.1, grown = 1.35 }, { at = 0.3 } } } })
local tabs = filters(UI .. "SetInvenItemTypeView", "bag", "bow", "armour", "potion-health", "stone")
tabs.topleft = { 24, 0, 672, 96 }
local grid = box { "Right_Panel", topleft = { 588, -168, 1248, 828 },
  box(tabs),
  image { picture = "frame/well", bottom = { 0, 0, 1248, 735 } },
  scroll { "ScrollRect", bottom = { 0, 12, -24, 711 }, box { "Contents", pad = 6, grid = { 9, 15 } } } }
local counter = box { "Right_Bottom", topright = { -48, -168, 540, 90 }, row = 9,
  image { "Count", picture = "frame/well", size = { 174, 0 }, text { "Text", sample = "48 / 60", font = 36 } },
  image { "Button_Add", picture = "frame/square", size = { 90, 0 }, click = UI .. "SetPlusSlotPopupOn",
    text { "PlusIcon", text = "+", center = { 0, 9, 72, 72 }, font = 72, edge = 5, color = gold,
      Animator { set = "attention", realTime = true } } },
  button { "Sort", sample = "Inventory/RarityOrder", size = { 258, 0 }, font = 33, dye = "slate",
    click = UI .. "ChangeInventoryItemSorting" } }
scene("Canvas/OptionPanel", box { "InvenPanel", center = { 0, 0, 1884, 1044 }, off = true, box { "Panel", equipment, grid, counter } })

local jewels = {}
for n = 0, 5 do
  jewels[n + 1] = image { "" .. n, picture = "frame/slot-normal", size = { 90, 84 }, off = n > 2, click = { UI .. "ClickJewelPopup", n },
    image { picture = ({ "Potential", "Chaos", "Fate", "Evolution", "Abyss", "Chance" })[n + 1]:gsub("^", "Material/JewelOf"),
      center = { 0, -3, 66, 66 } },
    text { "Text", sample = "999+", bottomright = { -9, 3, 84, 36 }, font = 27, edge = 5 } }
end
-- ---- the item popup: two panes of one shape; the second shows the worn item
local function pane(name, n, lock, ...)
  return image { name, picture = "frame/popup", center = { 375 - n * 750, 0, 720, 972 },
    image { "ItemBox", topleft = { 48, -48, 150, 150 },
      image { "GradeFrame", picture = "frame/slot-normal", image { "Item", center = { 0, -6, 108, 108 } } },
      box { "NumberArea", bottomright = { -15, 6, 120, 42 }, off = true, text { "Text", edge = 5, align = "right" } } },
    text { "Text_ItemType", sample = "Inventory/Equipment", topleft = { 216, -39, 390, 36 }, font = 30, color = soft },
    text { "Text_ItemName", sample = "{gear}", topleft = { 216, -78, 408, 78 }, font = 30,
      wrap = true, align = "left" },
    text { "Text_ItemLv", sample = "Lv." .. longest.level, topleft = { 216, -162, 120, 42 }, color = soft },
    image { "ItemGrade", picture = "frame/well", topleft = { 336, -156, 240, 54 },
      click = UI .. (n == 0 and "ChangeGradeThisItem" or "ChangeGradeThisLeftEquipItem"),
      image { picture = "icon/dice", left = { 12, 0, 42, 42 } },
      text { "Text", sample = "Inventory/Highest", left = { 60, 0, 171, 42 }, color = gold }, dot() },
    image { "LockBt", picture = "icon/unlock", topright = { -54, -153, 60, 60 }, click = UI .. lock,
      Animator { set = "switch", realTime = true } },
    image { "Line", picture = "frame/plain", top = { 0, -219, -96, 6 } },
    scroll { "ScrollRect", top = { 0, -231, -108, 369 }, options(33,     -- room for the eight options that a legend bow may have
      box { "Contents", size = { 0, 330 }, off = true, text { "Text", wrap = true, align = "topleft" } }) },
    n == 0 and box { "JewelContents", bottomleft = { 48, 285, 624, 84 }, row = 9, jewels },
    box { "SkillIcon", bottomleft = { 48, 180, 612, 99 }, image { picture = "frame/slot-empty", left = { 0, 0, 99, 99 } },
      image { "SkillImg", left = { 9, 0, 81, 81 }, press = { UI .. "PointDownWeaponSkillInfo", n },
        release = { UI .. "PointUpWeaponSkillInfo", n } },
      image { "SkillInfoBox", picture = "frame/popup", bottomleft = { -12, 111, 636, 240 }, off = true, over = true,
        image { "ElementalIcon", picture = "UI/Fire", topright = { -33, -27, 54, 54 } },
        text { "TitleTx", sample = "<color=#9355FF>{skill} Lv.51</color>", top = { 0, -33, -180, 48 }, font = 39 },
        text { "ContentsTx", center = { 0, -24, -84, 132 }, font = 30, wrap = true } },
      n == 0 and image { "TargetOnBt", picture = "frame/tick-on", left = { 123, 0, 72, 72 }, click = UI .. "ChangeTargetOnThisItem",
        Animator { set = "switch", realTime = true } },
      n == 0 and text { key = "Inventory/AimsItself", left = { 213, 0, 393, 72 }, color = soft, click = UI .. "ChangeTargetOnThisItem",
        surface = true } }, ... }
end
local function action(name, key, operation, dye)
  return button { name, key = "Inventory/" .. key, dye = dye, size = { 0, 0 }, click = UI .. operation }
end
local function step(name, sign, p)         -- counts on while it is held
  local t = { name, text = sign, font = 60, dye = "slate", press = { UI .. "ClickChangeItemNum", p }, release = UI .. "EndChangeItemNum" }
  t[p < 0 and "left" or "right"] = { 0, 0, 108, 108 }
  return button(t)
end
local function quick(n)
  return image { "QuickItemBt" .. n, picture = "frame/slot-normal", bottom = { n * 132 - 66, 207, 120, 120 }, off = true,
    click = { UI .. "SetQuickThisItem", n }, keycap(caps.potion[n + 1]),
    image { "Img", center = { 0, 0, 84, 84 } }, text { "Text", sample = "888", bottomright = { -15, 6, 90, 42 }, edge = 5 } }
end
scene("Canvas2", panel { "Popup_ItemDetail", off = true, click = UI .. "CancelItemDetailPopup", box { "Popup",
  pane("Popup_Second", 1, "ChangeLockThisLeftEquipItem",
    image { picture = "frame/ribbon", top = { 0, 42, 360, 78 }, over = true, text { key = "Inventory/Worn", font = 36, edge = 4 } },
    button { "ChangeItemBt", key = "Inventory/Other", bottom = { 0, 54, 330, 114 }, dye = "slate",
      click = UI .. "ClickChangeOtherEquipItem" }),
  pane("Popup", 0, "ChangeLockThisItem", box { "MenuButtons", bottom = { 0, 54, -84, 114 }, row = 9,
    -- or "Equip", or "Use"
    button { "UseItem", sample = "Inventory/Release", size = { 0, 0 }, click = UI .. "EquipThisItem", first = true },
    action("QuickItem", "Quick", "SetQuickItemBts", "slate"), action("DropItem", "Drop", "DropThisItem", "red"),
    trade { "SellItem", sample = "ShopUI/StorageLoad", size = { 0, 0 }, off = true, click = UI .. "ClickTrade", first = true } },
    box { "Count", bottom = { 0, 192, 414, 108 }, off = true,
      step("MinusBt", "-", -1), text { "Text", sample = longest.count, center = { 0, 0, 186, 60 }, font = 48 }, step("PlusBt", "+", 1) },
    quick(0), quick(1), close(UI .. "CancelItemDetailPopup")) } })

texts("Inventory", {
  Equip = "Equip",
  Use = "Use",
  Release = "Take off",
  Quick = "Quick slot",
  Drop = "Drop",
  Other = "See the other",
  OtherFree = "The other place is still free.",
  Worn = "Worn now",
  AimsItself = "Auto-aim",
  GetOrder = "As found",
  RarityOrder = "By rarity",
  TypeOrder = "By kind",
  Lowest = "Lowest",
  Low = "Low",
  Mid = "Middle",
  High = "High",
  Highest = "Highest",
  Legend = "Legend",
  InventoryIsFull = "The bag is full.",
  ImpossibleUse = "TARGET0 is for when you have fallen.",
  ImpossibleDropLockItem = "It is locked. Unlock it first.",
  UseAllHpPotion = "That was your last health potion.",
  UseAllMpPotion = "That was your last mana potion.",
  Sets = "Sets",
  WeaponTabs = "Weapons",
})
