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
