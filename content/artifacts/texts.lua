-- Names of the artifacts that are no material themselves, and what artifacts are good for.
local names = { { "LightFeather", "Light Feather", "가벼운 깃털" }, { "RedFeather", "Red Feather", "붉은 깃털" }, { "BlackFeather", "Black Feather", "검은 깃털" },
  { "WonderfulFeather", "Wonderful Feather", "신비한 깃털" }, { "GreenCrystal", "Green Crystal", "초록 수정" }, { "YellowCrystal", "Yellow Crystal", "노란 수정" },
  { "RedCrystal", "Red Crystal", "붉은 수정" }, { "BlueCrystal", "Blue Crystal", "푸른 수정" } }
for n = 1, 12 do names[#names + 1] = { "BlackDragonTrace" .. n, "Black Dragon's Trace " .. n, "흑룡의 흔적 " .. n } end
for n = 14, 15 do names[#names + 1] = { "SlimeArtifact" .. n, "Slime Relic " .. n + 1, "슬라임 유물 " .. n + 1 } end
for _, row in ipairs(names) do texts("Artifacts", { { row[1] .. "Name", en = row[2], ko = row[3] } }) end

texts("Artifacts", {
  { "HighestLv", en = "Highest level", ko = "최고 레벨", ja = "最高レベル", ru = "Высший уровень" },
  { "MagicGlassesContents1", en = "The map shows the boss's room.", ko = "보스의 방이 지도에 보입니다." },
  { "MagicGlassesContents2", en = "The map shows the boss's room and special rooms.", ko = "보스의 방과 특별한 방이 지도에 보입니다." },
  { "MagicGlassesContents3", en = "The map shows special rooms and where quests are.", ko = "특별한 방과 의뢰 몬스터가 지도에 보입니다." },
  { "MagicGlassesContents4", en = "The map shows every room.", ko = "모든 방이 지도에 보입니다." } })
texts("Informations", {
  { "DropChance", en = "Items found", ko = "아이템 획득", ja = "アイテム発見", ru = "Находки" },
  { "CriticalDamage", en = "Critical damage", ko = "치명타 피해", ja = "会心ダメージ", ru = "Критический урон" },
  { "MagicResistanceIgnore", en = "Breaks resistance", ko = "저항 무시", ja = "耐性無視", ru = "Пробивает защиту" } })
texts("Inventory", {
  { "Create", en = "Make", ko = "제작", ja = "作る", ru = "Создать" }, { "CreateOkMent", en = "A new artifact is yours!", ko = "새 유물을 얻었습니다!", ja = "新しい遺物を手に入れた！", ru = "Новый артефакт ваш!" } })
