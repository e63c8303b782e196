#include "hero/body/player_info.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/char_skill_ui.h"
#include "test_game.h"

TEST(HeroTabs, ASecondTapRaisesASkillAndAResetGivesThePointsBack) {
  TestGame game;
  game.Run(0.1);
  the<PlayerInfo>().GetExps(3000);
  game.Run(0.1);
  auto& skills = the<CharSkillManager>();
  auto& tab = the<CharSkillUI>();
  the<MainCenterUI>().SetOptionPanelOn(true);
  the<MainCenterUI>().SetTab(MainCenterUI::Skills);
  const std::string panel = "Canvas/OptionPanel/SkillPanel/Panel/";
  auto points = [&] { return FindInScene(panel + "CharSkillPoint/Text")->Get<Text>()->text; };
  int all = the<PlayerInfo>().GetLevel() - 1;
  EXPECT_EQ(points(), std::to_string(all));
  tab.ClickCharSkill("AttackSpeedUp");
  tab.ClickCharSkill("AttackSpeedUp");
  EXPECT_EQ(skills.GetCharSkillLv(CharSkill::AttackSpeedUp), 0) << "it needs another one first";
  tab.ClickCharSkill("MoveSpeedUp");
  EXPECT_EQ(skills.GetCharSkillLv(CharSkill::MoveSpeedUp), 0) << "the first tap only tells";
  tab.ClickCharSkill("MoveSpeedUp");
  EXPECT_EQ(skills.GetCharSkillLv(CharSkill::MoveSpeedUp), 1);
  EXPECT_EQ(points(), std::to_string(all - 1));
  EXPECT_FALSE(FindInScene(panel + "SkillInfoBox")->ActiveSelf());
  tab.ClickResetBt();
  EXPECT_EQ(points(), std::to_string(all));
}
TEST(HeroTabs, ArrowsTakeTheSkillsTextAlong) {
  TestGame game;
  game.Run(0.1);
  the<MainCenterUI>().SetOptionPanelOn(true);
  the<MainCenterUI>().SetTab(MainCenterUI::Skills);
  game.Run(0.3);
  const std::string panel = "Canvas/OptionPanel/SkillPanel/Panel/";
  auto told = [&] { return FindInScene(panel + "SkillInfoBox/TitleTx")->Get<Text>()->text; };
  game.Tap(Key::DownArrow);
  game.Tap(Key::Enter);
  const std::string first = told();
  game.Tap(Key::RightArrow);
  EXPECT_NE(told(), first);
  for (int i = 0; i < 6; ++i) game.Tap(Key::DownArrow);   // beyond the skills
  EXPECT_FALSE(FindInScene(panel + "SkillInfoBox")->ActiveSelf());
}

TEST(HeroTabs, TellTheNumbersOfNow) {
  TestGame game;
  game.Run(0.1);
  auto value = [](const char* row) {
    return FindInScene(std::string("Canvas/OptionPanel/InformationPanel/Panel/ScrollRect/Contents/") + row + "/Value")->Get<Text>()->text;
  };
  the<MainCenterUI>().SetOptionPanelOn(true);
  the<MainCenterUI>().SetTab(MainCenterUI::Information);
  EXPECT_EQ(value("Level"), "1");
  EXPECT_EQ(value("CriticalPer"), "5%");
  EXPECT_EQ(value("AllSkUp"), "0");
}
