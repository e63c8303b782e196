-- What items are called. A piece of equipment is put together: "Fine Ember Bow of Precision". N: the tower it comes from.
local function rows(list)
  local all = {}
  for i = 1, #list, 3 do all[#all + 1] = { list[i], en = list[i + 1], ko = list[i + 2] } end
  return all
end

texts("ItemEquipment", rows {
  "ItemName", "RARITY NUMBER ITEMTYPE OPTION", "OPTION RARITY NUMBER ITEMTYPE", "ItemNameNoOption", "RARITY NUMBER ITEMTYPE", "RARITY NUMBER ITEMTYPE",
  "SpItemName", "NUMBER ITEMTYPE OPTION", "OPTION NUMBER ITEMTYPE", "SpItemNameNoOption", "NUMBER ITEMTYPE", "NUMBER ITEMTYPE",
  "Sword", "Sword", "검", "Bow", "Bow", "활", "Armor", "Armour", "갑옷", "Head", "Hood", "두건", "Shoes", "Boots", "신발", "Ring", "Ring", "반지", "Necklace", "Necklace", "목걸이", "Earring", "Earring", "귀걸이",
  "R0", "Plain", "평범한", "R1", "Fine", "훌륭한", "R2", "Noble", "고귀한", "R3", "Legendary", "전설의", "R4", "Ancient", "고대의",
  "N0", "Keep", "성채", "N1", "Crypt", "묘지", "N2", "Ember", "불씨", "N3", "Frost", "서리", "N4", "Thorn", "가시", "N5", "Steel", "강철", "N6", "Marsh", "늪", "N7", "Jade", "비취",
  "N8", "Tidal", "조수", "N9", "Phantom", "유령", "N10", "Basalt", "현무암", "N11", "Storm", "폭풍", "N12", "Royal", "왕가",
  "N400", "Winter Festival", "겨울 축제", "N500", "Lantern", "등불", "N501", "Moonlit", "달빛", "N502", "Snowbound", "설원", "N503", "Twilight", "황혼", "N504", "Starlit", "별빛",
  "N506", "Dragon's", "용의", "N507", "Reaper's", "사신의", "N508", "Overlord's", "군주의", "N509", "Goddess", "여신의",
  "HP", "of Life", "생명의", "MP", "of Mana", "마나의", "Evasion", "of Shadows", "그림자의", "Critical", "of Precision", "정밀의", "SkillDelay", "of Haste", "신속의",
  "HpSteal", "of Thirst", "흡혈의", "MpSteal", "of Absorption", "흡수의", "HpRecovery", "of Healing", "치유의", "MpRecovery", "of Clarity", "명료의", "AttackSpeed", "of Swiftness", "질풍의",
  "MoveSpeed", "of the Wind", "바람의", "ExpUp", "of Wisdom", "지혜의", "GoldUp", "of Fortune", "행운의", "NormalAttack", "of the Hunter", "사냥꾼의", "SkillAtacck", "of the Sage", "현자의",
  "DecreaseMP", "of Thrift", "절약의", "FireSp", "of Flames", "화염의", "LightningSp", "of Thunder", "천둥의", "IceSp", "of Winter", "겨울의", "NormalSp", "of Souls", "영혼의",
  "FireSkUp", "of the Fire Mage", "불 마법사의", "LightningSkUp", "of the Storm Mage", "폭풍 마법사의", "IceSkUp", "of the Ice Mage", "얼음 마법사의", "NormalSkUp", "of the Soul Mage", "영혼 마법사의", "AllSkUp", "of Mastery", "통달의",
  "DontFrozen", "of Warmth", "온기의", "DecreaseDamage", "of the Wall", "성벽의", "RedCounterAttack", "of Revenge", "복수의", "FireArmor", "of the Blaze", "불길의", "Resurrection", "of the Phoenix", "불사조의",
  "OverCritical", "of Ruin", "파멸의", "GoldChanger", "of the Alchemist", "연금술사의", "PerChainSpark", "of Sparks", "불꽃의",
})

texts("Inventory", rows {
  "Unknown", "Unknown", "알 수 없음", "Material", "Material", "재료", "UsingItem", "Usable", "소모품", "Equipment", "Equipment", "장비",
  "Lowest", "Lowest", "최하", "Low", "Low", "하", "Mid", "Middle", "중", "High", "High", "상", "Highest", "Highest", "최상", "Legend", "Legend", "전설",
  "AlreadyUsedPotion", "Its effect still lasts.", "아직 효과가 남아 있습니다.", "NotEnoughGem", "Not enough Vyre.", "바이르가 부족합니다.",
  "ExpansionInventoryOk", "The bag has five more slots.", "가방이 다섯 칸 늘었습니다.", "ExpansionInventoryFail", "The bag cannot grow any more.", "가방을 더 늘릴 수 없습니다.",
})

texts("Informations", rows {
  "ATK", "Attack", "공격력", "DEF", "Defence", "방어력", "HP", "Health", "체력", "MP", "Mana", "마나", "Evasion", "Evasion", "회피", "CriticalChance", "Critical chance", "치명타 확률",
  "CooldownTime", "Cooldown reduction", "재사용 감소", "HpStealChance", "Chance to steal health", "체력 흡수 확률", "MpStealChance", "Chance to steal mana", "마나 흡수 확률",
  "HpRecovery", "Health recovery", "체력 회복", "MpRecovery", "Mana recovery", "마나 회복", "AttackSpeed", "Attack speed", "공격 속도", "MoveSpeed", "Movement speed", "이동 속도",
  "EXP", "Experience", "경험치", "Gold", "Gold", "골드", "Gem", "Vyre", "바이르", "Skill", "Skill", "스킬", "OptionsNumber", "Options", "옵션 수", "Sec", "s", "초", "Attribute", "Special", "특수",
  "IncreaseNormalDamage", "Arrow damage", "화살 피해", "IncreaseMagicDamage", "Skill damage", "스킬 피해", "IncreaseFireSpDamage", "Fire skill damage", "화염 스킬 피해",
  "IncreaseLightningSpDamage", "Lightning skill damage", "번개 스킬 피해", "IncreaseIceSpDamage", "Ice skill damage", "얼음 스킬 피해", "IncreaseNormalSpDamage", "Soul skill damage", "영혼 스킬 피해",
  "FireSkUp", "Fire skill levels", "화염 스킬 레벨", "LightningSkUp", "Lightning skill levels", "번개 스킬 레벨", "IceSkUp", "Ice skill levels", "얼음 스킬 레벨",
  "NormalSkUp", "Soul skill levels", "영혼 스킬 레벨", "AllSkUp", "All skill levels", "모든 스킬 레벨", "DecreaseDamage", "Damage reduction", "피해 감소",
  "DontFrozen", "Cannot be frozen", "얼지 않음", "RedCounterAttack", "Hits are answered by a red wave", "피격 시 붉은 파동", "FireArmor", "Flames burn whoever comes close", "다가오는 적을 태우는 불길",
  "Resurrection", "Rise once on every floor", "층마다 한 번 부활", "OverCritical", "Critical hits may strike twice as hard", "치명타가 두 배로 강해질 수 있음",
  "GoldChanger", "Gold strengthens your arrows", "골드가 화살을 강화", "PerChainSpark", "Arrows may send out sparks", "화살이 불꽃을 튀김",
})

-- Evil stones are named after their tower, potions after their size.
local evil = { "EvilStone", "TARGET0 Evil Stone", "TARGET0 악령석" }
for _, group in ipairs { { "Nightmare", "Nightmare", "악몽" }, { "Hell", "Hell", "지옥" }, { "Challenge", "Challenge", "도전" }, { "Transcendence", "Transcendence", "초월" }, { "Hero", "Hero", "영웅" }, { "Mythic", "Mythic NUM", "신화 NUM" } } do
  evil[#evil + 1], evil[#evil + 2], evil[#evil + 3] = "EvilStone" .. group[1], "TARGET0 Evil Stone (" .. group[2] .. ")", "TARGET0 악령석 (" .. group[3] .. ")"
end
texts("ItemUsingItem", rows(evil))
for kind, jelly in ipairs { { "Green", "초록" }, { "Blue", "파랑" }, { "Red", "빨강" }, { "Golden", "황금" }, { "Dark", "어둠" } } do
  texts("ItemUsingItem", rows { "SlimeJelly" .. kind - 1, jelly[1] .. " Slime Jelly (TARGET)", jelly[2] .. " 슬라임 젤리 (TARGET)",
    "SlimeJelly" .. kind - 1 .. "Contents", "Opens the slimes' dungeon a little wider.", "슬라임 던전을 조금 더 열어 줍니다." })
end
texts("ItemUsingItem", rows {
  "Unknown", "Unknown", "알 수 없음", "Snowflake", "Snowflake", "눈송이", "SnowflakeContents", "The winter trader collects them.", "겨울 상인이 모으는 눈송이입니다.",
  "ReinforceStone", "Reinforcing Stone", "강화석", "ReinforceStoneContents", "The blacksmith needs it for high levels.", "대장장이가 높은 단계 강화에 씁니다.",
  "ReloadAds", "Advertisement Ticket", "광고 티켓", "TreasureChest", "Treasure Chest", "보물 상자", "EvilStoneContents", "Left by a monster of TARGET0. Quests ask for it, and the blacksmith uses it.", "TARGET0의 몬스터가 남긴 돌입니다. 의뢰와 강화에 쓰입니다.",
  "GoldenCoinFragment", "Piece of a Golden Coin", "금화 조각", "RedClawFragment", "Piece of a Red Claw", "붉은 발톱 조각", "HaetaeMaskFragment", "Piece of a Haetae Mask", "해태 탈 조각",
  "ArtifactMaterialContents", "Material for {TARGET} ({ARTIFACT}).", "{TARGET}의 재료입니다 ({ARTIFACT}).",
  "JewelOfPotential", "Jewel of Potential", "잠재의 보석", "JewelOfPotentialContents", "Adds a further option to equipment.", "장비에 추가 옵션을 붙입니다.",
  "JewelOfChaos", "Jewel of Chaos", "혼돈의 보석", "JewelOfChaosContents", "Rolls an added option anew.", "추가 옵션을 다시 굴립니다.", "JewelOfFate", "Jewel of Fate", "운명의 보석", "JewelOfFateContents", "Rolls a basic option anew.", "기본 옵션을 다시 굴립니다.",
  "JewelOfEvolution", "Jewel of Evolution", "진화의 보석", "JewelOfEvolutionContents", "Makes a unique piece a legend.", "유니크 장비를 전설로 만듭니다.",
  "JewelOfAbyss", "Jewel of the Abyss", "심연의 보석", "JewelOfAbyssContents", "Rolls an added option anew. You choose the old or the new one.", "추가 옵션을 다시 굴리고, 이전과 새 옵션 중에서 고릅니다.", "JewelOfChance", "Jewel of Chance", "기회의 보석", "JewelOfChanceContents", "Rolls a basic option anew. You choose the old or the new one.", "기본 옵션을 다시 굴리고, 이전과 새 옵션 중에서 고릅니다.",
  "OtherWorldItem", "Token of Other Worlds", "다른 세계의 증표", "OtherWorldItemContents", "The goddess opens a world for it. {TARGET}", "여신이 세계를 열어 줍니다. {TARGET}",
  "OtherWorldItem00", "Ember World Token", "불씨 세계 증표", "OtherWorldItem10", "Desert World Token", "사막 세계 증표", "OtherWorldItem20", "Snow World Token", "눈 세계 증표",
  "OtherWorldItem30", "Shadow World Token", "그림자 세계 증표", "OtherWorldItem40", "Abyss World Token", "심연 세계 증표", "OtherWorldItemContentsBase", "Opens a portal to {TARGET}.", "{TARGET}(으)로 가는 문을 엽니다.",
  "HpPotion", "TARGET0 Health Potion", "TARGET0 체력 물약", "HpPotionContents", "Gives back TARGET0 health.", "체력을 TARGET0 회복합니다.", "MpPotion", "TARGET0 Mana Potion", "TARGET0 마나 물약",
  "MpPotionContents", "Gives back TARGET0 mana.", "마나를 TARGET0 회복합니다.", "Elixir", "TARGET0 Elixir", "TARGET0 영약", "ElixirContents", "Gives back TARGET0% of health and mana.", "체력과 마나를 TARGET0% 회복합니다.",
  "Small", "Small", "작은", "Medium", "Medium", "중간", "Large", "Large", "큰", "Extra", "Strong", "강한", "ExtraLarge", "Giant", "거대한", "ExtraExtra", "Superb", "최고급", "ExtraRare", "Rare", "희귀한", "ExtraUnique", "Unique", "유일한", "ExtraLegend", "Legendary", "전설의",
  "MoveSpeedPotion", "Potion of Speed", "속도의 물약", "MoveSpeedPotionContents", "You walk faster for half an hour.", "30분 동안 이동 속도가 오릅니다.", "ExpPotion", "Potion of Experience", "경험의 물약", "ExpPotionContents", "More experience for half an hour.", "30분 동안 경험치를 더 얻습니다.",
  "GoldPotion", "Potion of Gold", "황금의 물약", "GoldPotionContents", "More gold for half an hour.", "30분 동안 골드를 더 얻습니다.", "DropPotion", "Potion of Fortune", "행운의 물약", "DropPotionContents", "More finds for half an hour.", "30분 동안 아이템을 더 찾습니다.",
  "ResurrectionPotion", "Potion of Resurrection", "부활의 물약", "ResurrectionPotionContents", "Lets you rise where you fell.", "쓰러진 자리에서 일어납니다.",
  "SwordEmblem", "Emblem of Swords", "검의 문장", "SwordEmblemContents", "A memory of old sword masters.", "옛 검사들의 기억입니다.", "BowEmblem", "Emblem of Bows", "활의 문장", "BowEmblemContents", "You can carry a third weapon.", "세 번째 무기를 들 수 있습니다.",
})

-- What artifacts are made of, and the artifacts named like it.
texts("Artifacts", rows { "Artifact", "Artifact", "유물", "GoldenCoinName", "Golden Coin", "금화", "RedClawName", "Red Claw", "붉은 발톱", "HaetaeMaskName", "Haetae Mask", "해태 탈" })
for _, row in ipairs { { "GoldenTwig", "Golden Twig", "황금 가지" }, { "RedKey", "Red Key", "붉은 열쇠" }, { "DemonsFang", "Demon's Fang", "악마의 송곳니" }, { "DemonsHorn", "Demon's Horn", "악마의 뿔" }, { "DemonsCore", "Demon's Core", "악마의 핵" },
  { "GoldenCrystal", "Golden Crystal", "황금 수정" }, { "RecoveryLyre", "Healing Lyre", "회복의 리라" }, { "SturdyShield", "Sturdy Shield", "튼튼한 방패" }, { "ManaBracelet", "Mana Bracelet", "마나 팔찌" }, { "LifeNecklace", "Necklace of Life", "생명의 목걸이" },
  { "DemonsBone", "Demon's Bone", "악마의 뼈" }, { "GoldenScroll", "Golden Scroll", "황금 두루마리" }, { "ExperienceBook", "Book of Experience", "경험의 책" }, { "DemonsEmblem", "Demon's Emblem", "악마의 문장" }, { "OddDice", "Odd Dice", "기묘한 주사위" },
  { "DemonsBrightHorn", "Bright Demon's Horn", "빛나는 악마의 뿔" }, { "FireEnergy", "Fire Energy", "불의 기운" }, { "IceEnergy", "Ice Energy", "얼음의 기운" }, { "LightningEnergy", "Lightning Energy", "번개의 기운" }, { "SoulEnergy", "Soul Energy", "영혼의 기운" },
  { "WingCrystal", "Wing Crystal", "날개 수정" }, { "MoonCrystal", "Moon Crystal", "달 수정" }, { "MagicStone", "Magic Stone", "마법석" }, { "DimensionCube", "Cube of Dimensions", "차원의 큐브" }, { "DragonShield", "Dragon Shield", "용의 방패" },
  { "MagicGlasses", "Magic Glasses", "마법 안경" }, { "CoreOfDarkOverlord", "Core of the Dark Overlord", "암흑 군주의 핵" }, { "TreasureOfDeath", "Treasure of Death", "죽음의 보물" }, { "DragonsFang", "Dragon's Fang", "용의 송곳니" }, { "DragonsHorn", "Dragon's Horn", "용의 뿔" },
  { "DragonsScale", "Dragon's Scale", "용의 비늘" }, { "DragonsCore", "Dragon's Core", "용의 핵" }, { "DarknessEye", "Eye of Darkness", "어둠의 눈" }, { "AncientTriangle", "Ancient Triangle", "고대의 삼각형" }, { "CupOfDeath", "Cup of Death", "죽음의 잔" },
  { "BookOfDeath", "Book of Death", "죽음의 책" }, { "CrownOfDeath", "Crown of Death", "죽음의 왕관" }, { "CupOfDarkOverLord", "Cup of the Dark Overlord", "암흑 군주의 잔" }, { "FeatherOfDarkOverLord", "Feather of the Dark Overlord", "암흑 군주의 깃털" }, { "AncientTreasure", "Ancient Treasure", "고대의 보물" },
  { "BloodCrystal", "Blood Crystal", "피의 수정" }, { "HornOfDarkOverlord", "Horn of the Dark Overlord", "암흑 군주의 뿔" }, { "BookOfSoul", "Book of Souls", "영혼의 책" }, { "AncientOfMask", "Ancient Mask", "고대의 가면" }, { "EyeOfDeath", "Eye of Death", "죽음의 눈" },
  { "SoulOfDarkOverLord", "Soul of the Dark Overlord", "암흑 군주의 영혼" }, { "MagicBallOfDark", "Dark Magic Ball", "어둠의 마법구" }, { "AncientJewel", "Ancient Jewel", "고대의 보석" }, { "RuneOfDeath", "Rune of Death", "죽음의 룬" }, { "EyeOfDarkOverLord", "Eye of the Dark Overlord", "암흑 군주의 눈" },
  { "EyeOfDemonDragon", "Eye of the Demon Dragon", "마룡의 눈" } } do
  texts("Artifacts", rows { row[1] .. "Name", row[2], row[3] })
end
for i = 0, 13 do texts("Artifacts", rows { ("SlimeArtifact%02dName"):format(i), "Slime Relic " .. i + 1, "슬라임 유물 " .. i + 1 }) end
