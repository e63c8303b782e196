-- Names of the weapon skills, and the words of their descriptions. TARGET0: how often.
texts("Skill", {
  { "DoubleShot", en = "Double Shot", ko = "더블 샷" }, { "MultiShot", en = "Fan of Arrows", ko = "부채 화살" }, { "ThreeShot", en = "Triple Shot", ko = "트리플 샷" },
  { "BounceArrow", en = "Rebound Arrow", ko = "도탄 화살" }, { "ShotgunShot", en = "Splinter Shot", ko = "산탄 사격" }, { "GreenBigShot", en = "Crescent Shot", ko = "초승달 사격" },
  { "PushBigShot", en = "Tide Shot", ko = "밀물 사격" }, { "PurpleWaveShot", en = "Violet Wave", ko = "보랏빛 파동" }, { "GreenWaveShot", en = "Meadow Wave", ko = "초원의 파동" },
  { "FireArrowJr", en = "Ember Arrow", ko = "불씨 화살" }, { "FireArrow", en = "Fire Arrow", ko = "불화살" }, { "IceArrowJr", en = "Frost Arrow", ko = "서리 화살" },
  { "IceArrow", en = "Ice Arrow", ko = "얼음 화살" }, { "ThreeMultiFireShot", en = "Three Fireflies", ko = "불나방 셋" }, { "FiveMultiFireShot", en = "Five Fireflies", ko = "불나방 다섯" },
  { "LightningStormShot", en = "Thunderstorm", ko = "뇌우" }, { "LightningSniperShot", en = "Lightning Lance", ko = "번개 창" }, { "ChainLightningShotJr", en = "Leaping Spark", ko = "튀는 불꽃" },
  { "ChainLightningShot", en = "Chain Lightning", ko = "연쇄 번개" }, { "PowerBlueShot", en = "Glacier Bolt", ko = "빙하탄" }, { "PowerLightShot", en = "Moonlight Bolt", ko = "달빛탄" },
  { "ThreeFireShot", en = "Blazing Volley", ko = "타오르는 연사" }, { "FlameFloorArrow", en = "Trail of Fire", ko = "불길 화살" }, { "BombFireArrow", en = "Powder Keg", ko = "화약통" },
  { "IceFlowerArrow", en = "Ice Blossom", ko = "얼음꽃" }, { "FireRainShot", en = "Rain of Fire", ko = "불비" }, { "IceRainShot", en = "Rain of Ice", ko = "얼음비" },
  { "LightImpactArrow", en = "Comet Arrow", ko = "혜성 화살" }, { "MultiBounceShot", en = "Seven Rebounds", ko = "일곱 도탄" }, { "DragonLightningShot", en = "Dragon Lightning", ko = "용의 번개" },
  { "MirrorBowMan", en = "Mirror Archers", ko = "거울 궁수" }, { "FireDropShot", en = "Falling Fire", ko = "떨어지는 불" }, { "LightningFiveShot", en = "Five Lightnings", ko = "다섯 번개" },
  { "BigIceThrowArrow", en = "Winter's Ram", ko = "겨울 파성추" }, { "StarDropShot", en = "Shower of Stars", ko = "별똥별" }, { "PamaArrow", en = "Maelstrom Arrow", ko = "소용돌이 화살" },
  { "ChristmasShot", en = "Snowfall", ko = "함박눈" },
  { "MaxTimes", en = "up to TARGET0 hits", ko = "최대 TARGET0회" }, { "FireDot", en = "burning floor", ko = "불타는 바닥" }, { "UseMP", en = "Mana", ko = "마나" }, { "Cooldown", en = "Wait", ko = "재사용" },
})

-- The passive skills. What stands in marks is the number of their level.
for _, row in ipairs {
  { "MoveSpeedUp", "Light Feet", "가벼운 발", "You walk {TARGET}% faster.", "이동 속도가 {TARGET}% 오릅니다." },
  { "AttackSpeedUp", "Quick Hands", "빠른 손", "You shoot {TARGET}% faster.", "공격 속도가 {TARGET}% 오릅니다." },
  { "PiercingUp", "Piercing Arrows", "꿰뚫는 화살", "An arrow passes through up to {TARGET} monsters more.", "화살이 몬스터를 {TARGET}마리 더 꿰뚫습니다." },
  { "CriticalUp", "Sharp Eye", "날카로운 눈", "Critical hits are TARGET0% more likely.", "치명타 확률이 TARGET0% 오릅니다." },
  { "AttackDistanceUp", "Long Shot", "긴 사거리", "Arrows fly {TARGET} steps further.", "화살이 {TARGET}걸음 더 날아갑니다." },
  { "SecondChance", "Second Chance", "두 번째 기회", "After a deadly hit you stay up for TARGET0 seconds.", "치명상을 입어도 TARGET0초 동안 버팁니다." },
  { "Resurrection", "Rise Again", "다시 일어서기", "Once on every floor you rise where you fell.", "층마다 한 번 쓰러진 자리에서 일어납니다." },
  { "SixShot", "Six Shots", "여섯 발", "A series has six shots instead of four.", "연속 사격이 네 발에서 여섯 발이 됩니다." },
  { "MultiShot", "Split Arrows", "갈래 화살", "Every shot sends out {TARGET} arrows.", "한 번에 화살 {TARGET}발을 쏩니다." },
  { "Dash", "Dash", "돌진", "You can dash out of danger.", "위험에서 돌진해 벗어날 수 있습니다." },
  { "DashCooldownTime", "Restless", "쉼 없는 발", "The next dash is ready after {TARGET} seconds.", "{TARGET}초 뒤에 다시 돌진할 수 있습니다." },
  { "DashAccumNum", "Second Wind", "두 번째 숨", "You can dash {TARGET} times in a row.", "연달아 {TARGET}번 돌진할 수 있습니다." },
  { "Evasion", "Evasion", "회피", "You evade {TARGET}% of all hits.", "공격의 {TARGET}%를 피합니다." },
  { "EvasionAttack", "Shot on the Run", "달리며 쏘기", "You shoot while you dash.", "돌진하면서 화살을 쏩니다." },
  { "DashDistance", "Long Dash", "긴 돌진", "A dash takes you further.", "더 멀리 돌진합니다." },
  { "TimeOfArcher", "Hour of the Archer", "궁수의 시간", "For {SEC} seconds after a dash you are {PER} times as strong.", "돌진 뒤 {SEC}초 동안 {PER}배 강해집니다." },
  { "MpUp", "Deep Mana", "깊은 마나", "You have TARGET0 more mana.", "마나가 TARGET0 늘어납니다." },
  { "MpRecovery", "Flowing Mana", "흐르는 마나", "You recover TARGET0 more mana.", "마나를 TARGET0 더 회복합니다." },
  { "DecreaseSkillMp", "Thrift", "절약", "Skills take TARGET0% less mana.", "스킬의 마나 소모가 TARGET0% 줄어듭니다." },
  { "IncreaseSkillDamage", "Sorcery", "마법", "Skills are TARGET0% stronger.", "스킬이 TARGET0% 강해집니다." },
  { "DecreaseSkillDelay", "Practice", "숙련", "Skills are ready TARGET0% sooner.", "스킬이 TARGET0% 빨리 준비됩니다." },
  { "SupportOrb", "Companion Orb", "동행 구슬", "An orb hovers beside you and shoots.", "곁에 떠 있는 구슬이 적을 쏩니다." },
  { "ManaVestige", "Echoes of Mana", "마나의 메아리", "Shots send out an echo with {TARGET}% chance.", "사격이 {TARGET}% 확률로 메아리를 보냅니다." },
  { "ManaWave", "Mana Wave", "마나 파동", "A hit makes your mana burst out.", "맞으면 마나가 터져 나옵니다." },
  { "DamagePerUp", "Strength", "힘", "You hit TARGET0% harder.", "공격력이 TARGET0% 오릅니다." },
  { "DefencePerUp", "Toughness", "단단함", "Your defence is TARGET0% higher.", "방어력이 TARGET0% 오릅니다." },
  { "HpPerUp", "Vigour", "활력", "You have TARGET0% more health.", "체력이 TARGET0% 늘어납니다." },
  { "MpPerUp", "Spirit", "정신", "You have TARGET0% more mana.", "마나가 TARGET0% 늘어납니다." },
  { "AllSkillUp", "Mastery", "통달", "All weapon skills are {TARGET0} levels higher.", "모든 무기 스킬이 {TARGET0}레벨 오릅니다." },
} do
  texts("MagicPassiveTitle", { { row[1], en = row[2], ko = row[3] } })
  texts("MagicPassiveContents", { { row[1], en = row[4], ko = row[5] } })
end
