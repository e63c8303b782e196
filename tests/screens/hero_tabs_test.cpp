/*
 * Follows the hero's tabs in the menu: learning skills by touch and by keys, and the table of his
 * numbers. The base fixture opens tabs, taps widgets by path and reads their texts. The second
 * fixture builds on it: it reads the whole table as text, remembers it in before, and compares
 * later readings with that, so a case names only the rows that may differ. Whether a case takes
 * its effect back or renews before decides what the next one is compared with.
 */
#include "belongings.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"
#include "test_game.h"

struct HeroTabs : testing::Test {
  TestGame game;
  // Members are set up in the order of their declaration, so the game has run for a moment before
  // this manager and the next are asked for.
  PlayerInfo& hero = (game.Run(0.1), the<PlayerInfo>());
  CharSkillManager& skills = the<CharSkillManager>();
  const std::string panel = "Canvas/OptionPanel/SkillPanel/Panel/";

  void Open(MainCenterUI::Tab tab) {
    the<MainCenterUI>().SetOptionPanelOn(true);
    the<MainCenterUI>().SetTab(tab);
    game.Run(0.3);
  }
  // The pause lets the tab react and also keeps two calls in a row from counting as one quick
  // double tap.
  void Touch(const std::string& widget) { game.Tap(panel + widget), game.Run(0.3); }
  std::string Reads(const std::string& text) const { return FindInScene(panel + text)->Get<Text>()->text; }
};

TEST_F(HeroTabs, ASecondTapRaisesASkillAndAResetGivesThePointsBack) {
  hero.GetExps(3000);
  Open(MainCenterUI::Skills);
  const std::string points = "CharSkillPoint/Text";
  // One point for each level after the first.
  const int all = hero.GetLevel() - 1;
  EXPECT_EQ(Reads(points), std::to_string(all));
  for (int tap = 0; tap < 2; ++tap) Touch("CharSkill/Set0/AttackSpeedUp");
  EXPECT_EQ(skills.GetCharSkillLv(CharSkill::AttackSpeedUp), 0) << "it needs another one first";
  Touch("CharSkill/Set0/MoveSpeedUp");
  EXPECT_EQ(skills.GetCharSkillLv(CharSkill::MoveSpeedUp), 0) << "the first tap only tells";
  // The tap before chose this skill, and only a tap on the skill already chosen spends the point.
  Touch("CharSkill/Set0/MoveSpeedUp");
  EXPECT_EQ(skills.GetCharSkillLv(CharSkill::MoveSpeedUp), 1);
  EXPECT_EQ(Reads(points), std::to_string(all - 1));
  EXPECT_FALSE(FindInScene(panel + "SkillInfoBox")->ActiveSelf());
  game.Restart();
  game.Run(0.1);
  // Asked for anew, since skills was bound before the restart.
  EXPECT_EQ(the<CharSkillManager>().GetCharSkillLv(CharSkill::MoveSpeedUp), 1);
  Open(MainCenterUI::Skills);
  Touch("ResetBt");
  EXPECT_EQ(Reads(points), std::to_string(all));
}

TEST_F(HeroTabs, ADotSaysWhetherThisSetCanGrow) {
  hero.GetExps(hero.maxExps);   // a point for each set
  Open(MainCenterUI::Skills);
  for (int tap = 0; tap < 2; ++tap) Touch("CharSkill/Set0/MoveSpeedUp");
  // Set 0 has spent its only point, the others still have theirs. Coming back to 0 twice shows
  // that the dots go out again and do not just start dark.
  for (const int set : {1, 0, 2, 0}) {
    Touch("Presets/Preset" + std::to_string(set));
    // One dot is in the panel and one on the tab above it; both have to agree.
    for (const char* dot : {"Canvas/OptionPanel/SkillPanel/Panel/CharSkillPoint/Notify", "Canvas2/OptionPanel/TabMenu/SkillTab/Notify"})
      EXPECT_EQ(FindInScene(dot)->ActiveSelf(), set != 0) << dot;
  }
}

TEST_F(HeroTabs, MasteryGoesOnAtAHigherLevel) {
  Preferences::SetInt("PlayerLevel", 160);
  // The level is only a stored number until this loads it, and the points are counted from the
  // level afterwards, so the order matters.
  hero.SetInfoWithCloud();
  skills.LevelUpSetSkillPoint();
  // Stops the test if a raise is refused, because the hint would then speak of another step.
  for (int i = 0; i < 3; ++i) ASSERT_TRUE(skills.UpgradeCharSkill(CharSkill::AllSkillUp));
  Open(MainCenterUI::Skills);
  Touch("CharSkill/Set3/AllSkillUp");
  EXPECT_NE(Reads("SkillInfoBox/HintTx").find("level 300"), std::string::npos) << Reads("SkillInfoBox/HintTx");
}

TEST_F(HeroTabs, TheLowestSkillsTextStaysAboveTheButtonsOnATablet) {
  // 960 by 720 is 4 to 3, narrower than the usual wide screen, so less room lies beside the
  // skills.
  game.Draw({960, 720});
  game.Show({960, 720});
  Open(MainCenterUI::Skills);
  Touch("CharSkill/Set1/TimeOfArcher");
  auto box = FindInScene(panel + "SkillInfoBox")->Get<Widget>();
  // The middle less half the height is the lower edge of the box; it has to lie above the upper
  // edge of the button.
  EXPECT_GT(box->OnScreen().y - box->Extent().y / 2, FindInScene(panel + "ResetBt")->Get<Widget>()->Drawn().high.y);
}

TEST_F(HeroTabs, ArrowsTakeTheSkillsTextAlong) {
  Open(MainCenterUI::Skills);
  game.Tap(Key::DownArrow);
  // The first key only brought the focus up; this one opens the text of the skill it stands on.
  game.Tap(Key::Enter);
  const std::string first = Reads("SkillInfoBox/TitleTx");
  game.Tap(Key::RightArrow);
  EXPECT_NE(Reads("SkillInfoBox/TitleTx"), first);
  for (int i = 0; i < 6; ++i) game.Tap(Key::DownArrow);   // beyond the skills
  EXPECT_FALSE(FindInScene(panel + "SkillInfoBox")->ActiveSelf());
}

// What works on the hero, and every number that it changes.
struct HeroNumbersTab : HeroTabs {
  using Rows = std::map<std::string, std::string>;
  // What the table said before the change under test. Whoever leaves an effect in place has to
  // read it again.
  Rows before;

  // Takes the numbers from the widgets as the player sees them, units and all, with the row's
  // object name as key. It leaves the menu closed, so that each reading opens the tab afresh.
  Rows Read() {
    the<MainCenterUI>().SetOptionPanelOn(true);
    the<MainCenterUI>().SetTab(MainCenterUI::Information);
    Rows rows;
    for (Object* row : FindInScene("Canvas/OptionPanel/InformationPanel/Panel/ScrollRect/Contents")->Children())
      rows[row->name] = row->Find("Value")->Get<Text>()->text;
    the<MainCenterUI>().SetOptionPanelOn(false);
    return rows;
  }
  Rows Changed() {
    Rows changed = Read();
    // A row that was not there before is compared with an empty text and so counts as changed.
    std::erase_if(changed, [this](auto& row) { return before[row.first] == row.second; });
    return changed;
  }
};

TEST_F(HeroNumbersTab, FollowsWhatHeWears) {
  // Done before the first reading, so that whatever it sets belongs to the starting numbers.
  hero.SetAmountCritical();
  before = Read();
  using enum ItemOption;
  // A ring of 7 for each option, and the rows it may touch. Health shows 97 / 104 because the ring
  // raises the maximum and not what he has now; a steal option moves two rows, the chance by 7 and
  // the share to 1%.
  const std::pair<ItemOption, Rows> cases[] = {
      {Attack, {{"Attack", "13"}}},
      {Defence, {{"Defence", "7"}}},
      {HP, {{"Hp", "97 / 104"}}},
      {MP, {{"Mp", "62 / 69"}}},
      {Evasion, {{"Evasion", "7%"}}},
      {Critical, {{"CriticalPer", "7%"}}},
      {SkillDelay, {{"SkillDelayDown", "7%"}}},
      {HpSteal, {{"HpStealChance", "7%"}, {"HpStealPercent", "1%"}}},
      {MpSteal, {{"MpStealChance", "7%"}, {"MpStealPercent", "1%"}}},
      {HpRecovery, {{"HpRecovery", "8 / 3s"}}},
      {MpRecovery, {{"MpRecovery", "8 / 3s"}}},
      {AttackSpeed, {{"AttackSpeed", "7%"}}},
      {MoveSpeed, {{"MoveSpeed", "7%"}}},
      {ExpUp, {{"ExpUp", "7%"}}},
      {GoldUp, {{"GoldUp", "7%"}}},
      {NormalAttack, {{"NormalAttackDamage", "7%"}}},
      {SkillAtacck, {{"SkillDamageUp", "7%"}}},
      {DecreaseMP, {{"DecreaseMP", "7%"}}},
      {FireSp, {{"FireSkillDamageUp", "7%"}}},
      {LightningSkUp, {{"LightningSkUp", "+7"}}},
      {AllSkUp, {{"AllSkUp", "+7"}}},
      {DecreaseDamage, {{"DecreaseDamage", "7%"}}},
  };
  for (auto& [option, rows] : cases) {
    // before stays the same through this loop, so each ring has to take the place of the last one;
    // one left on would add rows to the next case.
    WearRing(option, 7);
    EXPECT_EQ(Changed(), rows) << NameOf(option);
  }
}

TEST_F(HeroNumbersTab, FollowsArtifactsPotionsPetsAndSkills) {
  // So many levels give points for the skills below and an attack large enough to show 3 %: of 6
  // that would be only 0.18. The number is a text because it is too large for an int.
  hero.GetExps(BigInt("100000000000"));
  hero.SetAmountCritical();
  before = Read();
  auto artifact = [](ArtifactName name, int level) {
    // Writes the level where the game saves it and lets the manager load it, as after a start.
    Preferences::SetInt("Artifact" + std::to_string(static_cast<int>(name)) + "Lv", level);
    the<ArtifactManager>().SetInfoWithCloud();
  };
  const std::pair<ArtifactName, Rows> artifacts[] = {{ArtifactName::BlackFeather, {{"Attack", "2.945 K"}}},   // 3 % more
                                                     {ArtifactName::GoldenCoin, {{"DropUp", "2%"}, {"GoldUp", "4%"}}},
                                                     {ArtifactName::RedKey, {{"CriticalPer", "2%"}}},
                                                     {ArtifactName::GreenCrystal, {{"ExpUp", "10%"}}},
                                                     {ArtifactName::BlueCrystal, {{"SkillDelayDown", "2%"}}},
                                                     {ArtifactName::SturdyShield, {{"DecreaseDamage", "2%"}}}};
  for (auto& [name, rows] : artifacts) {
    artifact(name, 1);
    EXPECT_EQ(Changed(), rows) << NameOf(name);
    // Taken back, so that the next artifact is compared with the same starting numbers.
    artifact(name, 0);
  }

  using Buff = DurationSystem::CheckType;
  const std::pair<Buff, Rows> potions[] = {{Buff::GoldPotion, {{"GoldUp", "40%"}}},
                                           {Buff::ExpPotion, {{"ExpUp", "40%"}}},
                                           {Buff::DropPotion, {{"DropUp", "20%"}}},
                                           {Buff::MoveSpeedPotion, {{"MoveSpeed", "20%"}}}};
  for (auto& [potion, rows] : potions) {
    the<DurationSystem>().SetValueAndCheckDuration(potion);
    EXPECT_EQ(Changed(), rows) << NameOf(potion);
    // Potions go on working, so their effect becomes part of the numbers to compare with.
    before = Read();
  }

  // The potion's 20% still runs: the fairy adds 25 to make 45%, and further down the skill adds 10
  // to make 30%.
  const std::pair<PetType, Rows> pets[] = {{PetType::FireFairy, {{"FireSkillDamageUp", "20%"}}},
                                           {PetType::TornadoFairy, {{"MoveSpeed", "45%"}}}};
  for (auto& [pet, rows] : pets) {
    Preferences::SetInt("Have" + NameOf(pet), 1);
    // Owning a pet is a stored number too, and it has to be loaded before the pet can be set.
    the<PetManager>().CheckAndSetHavePet();
    the<PetManager>().SetPet(static_cast<int>(pet), 0);
    EXPECT_EQ(Changed(), rows) << NameOf(pet);
    the<PetManager>().UnsetPet(static_cast<int>(pet));
  }

  const std::pair<CharSkill, Rows> learnt[] = {{CharSkill::MoveSpeedUp, {{"MoveSpeed", "30%"}}},
                                               {CharSkill::DecreaseSkillMp, {{"DecreaseMP", "3%"}}},
                                               {CharSkill::IncreaseSkillDamage, {{"SkillDamageUp", "5%"}}}};
  for (auto& [skill, rows] : learnt) {
    EXPECT_TRUE(skills.UpgradeCharSkill(skill));
    EXPECT_EQ(Changed(), rows) << NameOf(skill);
    before = Read();
  }
  skills.ChangePreset(1);
  // The three skills belong to the first set, so they fall away here, while the 20% of the potion
  // stays.
  EXPECT_EQ(Changed(), (Rows{{"MoveSpeed", "20%"}, {"DecreaseMP", "0%"}, {"SkillDamageUp", "0%"}})) << "another set of skills";
}
