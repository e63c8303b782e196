-- The hero's numbers.
local numbers = {
  "Level", "Exp", "Hp", "Mp", "Attack", "NormalAttackDamage", "Defence", "DecreaseDamage", "CriticalPer",
  "CriticalMul", "AttackSpeed", "MoveSpeed", "Evasion", "ExpUp", "MagicResistance", "SkillDamageUp",
  "NormalSkillDamageUp", "FireSkillDamageUp", "IceSkillDamageUp", "LightningSkillDamageUp", "AllSkUp", "NormalSkUp",
  "FireSkUp", "IceSkUp", "LightningSkUp", "DecreaseMP", "SkillDelayDown", "HpRecovery", "MpRecovery",
  "HpStealChance", "MpStealChance", "HpStealPercent", "MpStealPercent", "GoldUp", "DropUp", "PlayTime",
  "KilledMonster", "UseSkillNumber",
}
local rows = {}
for _, number in ipairs(numbers) do
  local long = number == "Hp" or number == "Mp"   -- they grow to nine digits
  rows[#rows + 1] = image { number, picture = "frame/well", size = { 0, 72 },
    text { key = "HeroNumbers/" .. number, left = { 24, 0, long and 270 or 480, 48 }, color = soft },
    text { "Value", sample = long and "888,888,888 / 888,888,888" or "888,888,888", right = { -24, 0, long and 540 or 330, 48 } } }
end
scene("Canvas/OptionPanel", box { "InformationPanel", center = { 0, 0, 1884, 1044 }, off = true,
  box { "Panel", image { picture = "frame/well", top = { 0, -168, 1788, 828 } },
    scroll { "ScrollRect", top = { 0, -180, 1764, 804 }, box { "Contents", pad = 12, grid = { 2, 9 }, rows } } } })

-- The passive skills: four small trees. Each skill: its column, its row, and what it needs.
local UI = "CharSkillUI."
local STEP, WIDE = 141, 162
local sets = {
  { { "MoveSpeedUp", -1, 1 }, { "PiercingUp", 1, 1 }, { "AttackSpeedUp", -1, 2, "MoveSpeedUp" }, { "CriticalUp", 1, 2, "PiercingUp" },
    { "AttackDistanceUp", 0, 3, "AttackSpeedUp", "CriticalUp" },
    { "SecondChance", -1, 4, "AttackDistanceUp" }, { "SixShot", 1, 4, "AttackDistanceUp" }, { "Resurrection", -1, 5, "SecondChance" },
    { "MultiShot", 1, 5, "SixShot" } },
  { { "Dash", 0, 1 }, { "DashCooldownTime", 0, 2, "Dash" }, { "DashAccumNum", 0, 3, "DashCooldownTime" },
    { "Evasion", -1, 4, "DashAccumNum" }, { "DashDistance", 1, 4, "DashAccumNum" },
    { "EvasionAttack", -1, 5, "Evasion" }, { "TimeOfArcher", 1, 5, "DashDistance" } },
  { { "MpUp", -1, 1 }, { "DecreaseSkillMp", 1, 1 }, { "MpRecovery", -1, 2, "MpUp" }, { "IncreaseSkillDamage", 1, 2, "DecreaseSkillMp" },
    { "DecreaseSkillDelay", 0, 3, "MpRecovery", "IncreaseSkillDamage" },
    { "SupportOrb", 0, 4, "DecreaseSkillDelay" }, { "ManaVestige", -1, 5, "SupportOrb" }, { "ManaWave", 1, 5, "SupportOrb" } },
  { { "DamagePerUp", -0.8, 1 }, { "DefencePerUp", 0.8, 1 }, { "HpPerUp", -0.8, 2 }, { "MpPerUp", 0.8, 2 }, { "AllSkillUp", 0, 3 } } }
local trees = {}
for n, skills in ipairs(sets) do
  local place, lines, icons = {}, {}, {}
  for _, skill in ipairs(skills) do
    local x, y = skill[2] * WIDE / 2 * 1.1, (3 - skill[3]) * STEP
    place[skill[1]] = { x, y }
    for need = 4, #skill do                          -- down from what it needs, aside, and down to it
      local from, half = place[skill[need]], STEP / 2
      local function line(cx, cy, w, h) lines[#lines + 1] = image { picture = "frame/plain", center = { cx, cy, w, h },
        color = 0x5a6a96 } end
      line(from[1], from[2] - half / 2, 9, half + 9)
      if from[1] ~= x then line((from[1] + x) / 2, from[2] - half, math.abs(from[1] - x) + 9, 9) end
      line(x, y + half / 2, 9, half + 9)
    end
    icons[#icons + 1] = image { skill[1], center = { x, y, 108, 108 }, click = { UI .. "ClickCharSkill", skill[1] },
      image { "Image", picture = "UI/SkillIcon/CharSkill/" .. skill[1] },
      image { "Cost", picture = "frame/keycap", bottomright = { 15, -9, 45, 45 }, over = true,
        text { "Tx", sample = "3", center = { 0, 3, 0, 0 }, color = ink, font = 30 } } }
  end
  trees[n] = box { "Set" .. n - 1, center = { 0, -3, 330, 720 }, lines, icons }
end
local function preset(n) return button { "Preset" .. n, text = n + 1 .. "", size = { 0, 0 }, dye = "slate",
  click = { UI .. "ChangeCharSKillPreset", n } } end
scene("Canvas/OptionPanel", box { "SkillPanel", center = { 0, 0, 1884, 1044 }, off = true, box { "Panel",
  image { picture = "frame/well", top = { 0, -168, 1788, 720 }, surface = true, click = { UI .. "ClickCharSkill", "End" } },
  image { "SelectPointImg", picture = "frame/focus", center = { 0, 0, 138, 138 }, off = true },
  box { "CharSkill", first = true, trees },
  image { "UpgradeArrowImg", picture = "skill/up", center = { 0, 0, 66, 66 }, off = true },
  image { "SkillInfoBox", picture = "frame/popup", center = { 0, 0, 600, 360 }, surface = true, off = true,
    text { "TitleTx", sample = "▲ {passive} VIII", top = { 0, -39, -96, 48 }, font = 39, color = gold },
    text { "ContentsTx", center = { 0, 12, -96, 132 }, wrap = true },
    text { "HintTx", sample = "{MagicPassiveContents/LearnDone|LearnLater|LearnFirst|LearnTooFew|LearnPrice 30}",
      bottom = { 0, 51, -96, 84 }, font = 30, color = soft, wrap = true } },
  image { "CharSkillPoint", picture = "frame/well", bottomleft = { 48, 36, 540, 102 },
    image { picture = "icon/star", left = { 24, 0, 66, 66 } },
    text { "Text", sample = "340", left = { 102, 0, 96, 54 }, font = 48, color = gold },
    text { key = "MagicPassiveContents/Stars", right = { -18, 0, 318, 90 }, font = 27, color = soft, wrap = true, align = "left" }, dot() },
  text { key = "MagicPassiveContents/Sets", bottomleft = { 600, 45, 165, 84 }, font = 30, color = soft, wrap = true, align = "right" },
  box { "Presets", bottom = { 72, 36, 468, 102 }, row = 9, preset(0), preset(1), preset(2) },
  button { "ResetBt", key = "MagicPassiveContents/Reset", bottomright = { -48, 36, 330, 102 }, dye = "red",
    click = UI .. "ClickResetBt" } } })

texts("HeroNumbers", {
  Level = "Level",
  Exp = "Experience",
  Hp = "Health",
  Mp = "Mana",
  Attack = "Attack",
  NormalAttackDamage = "Arrow damage",
  Defence = "Defence",
  DecreaseDamage = "Damage prevented",
  CriticalPer = "Critical chance",
  CriticalMul = "Critical damage",
  AttackSpeed = "Attack speed",
  MoveSpeed = "Movement speed",
  Evasion = "Evasion",
  ExpUp = "More experience",
  MagicResistance = "Resistance ignored",
  SkillDamageUp = "Skill damage",
  NormalSkillDamageUp = "Soul skill damage",
  FireSkillDamageUp = "Fire skill damage",
  IceSkillDamageUp = "Ice skill damage",
  LightningSkillDamageUp = "Lightning skill damage",
  AllSkUp = "All skill levels",
  NormalSkUp = "Soul skill levels",
  FireSkUp = "Fire skill levels",
  IceSkUp = "Ice skill levels",
  LightningSkUp = "Lightning skill levels",
  DecreaseMP = "Less mana for skills",
  SkillDelayDown = "Skills ready sooner",
  HpRecovery = "Health recovery",
  MpRecovery = "Mana recovery",
  HpStealChance = "Chance to steal health",
  MpStealChance = "Chance to steal mana",
  HpStealPercent = "Health stolen",
  MpStealPercent = "Mana stolen",
  GoldUp = "More gold",
  DropUp = "More items found",
  PlayTime = "Time played",
  KilledMonster = "Monsters slain",
  UseSkillNumber = "Skills used",
})
texts("MagicPassiveContents", {
  Reset = "Reset",
  ResetSuccess = "All your stars are yours again.",
})
