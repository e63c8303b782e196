-- Chests can be hit like monsters, and found like items.
local function chest(name, class, tower, ...)
  template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, family = "chest", size = 1.3, tall = 1, mass = 8,
    damping = 40,
    info = class { monTower = tower, monTall = 1.1 }, action = TreasureChestAction { baseSpriteDirec = 0 },
    object { "OpenSound", off = true, sounds { clip = "ChestOpen", playAtEnable = true } }, ... })
end
local found = object { "DropItemInfo", tag = "Item", DropItemInfo {}, Collider { kind = "PickUp", radius = 0.9 } }
for tower = 0, 12 do chest(("TreasureChest%02d"):format(tower), TreasureChestInfo, tower, found) end
chest("SpecialTreasureChest", SpecialTreasureChestInfo, 8)
