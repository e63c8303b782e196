/*
 * Runs the passive skill tab on top of CharSkillManager, which keeps levels, points and presets.
 * nowSelectedSkill is the state the methods share, with End for none: Select sets it and places
 * the info box, Unselect clears it, and ClickCharSkill raises a skill that is already selected.
 * Frame moves the selection along with the focused widget. Whatever changes points here runs
 * CheckNotice, and a reset or a new preset draws the tab again after it.
 */
#include "screens/menu/char_skill_ui.h"
#include <algorithm>
#include "core/environment_set.h"
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/notify_manager.h"
#include "hero/body/player_info.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"

COMPONENT(CharSkillUI, FIELDS(), OPERATIONS(ClickCharSkill, ClickResetBt, ChangeCharSKillPreset));

using enum CharSkillManager::UpgradeStatus;
static const std::string kPanel = "Canvas/OptionPanel/SkillPanel/Panel/";
static constexpr glm::vec4 kBright(1), kGrey(0.42f, 0.42f, 0.48f, 1), kOther(0.6132076f, 0.6132076f, 0.6132076f, 1);

static constexpr float kLowest = -200, kHighest = 180;   // from the panel's middle: the box stays inside it

static int SetOf(CharSkill skill) {
  auto& bounds = the<CharSkillManager>().skillArea;
  // Each bound is the last skill of its set: with bounds 9, 19 and 29, skill 9 falls in set 0 and
  // skill 10 in set 1. The bounds must stand in rising order for the search.
  return static_cast<int>(std::ranges::lower_bound(bounds, static_cast<int>(skill)) - bounds.begin());
}
static Ref<Object> IconOf(CharSkill skill) {
  return FindInScene(kPanel + "CharSkill/Set" + std::to_string(SetOf(skill)) + "/" + NameOf(skill));
}
static void Show(const char* part, bool on) { FindInScene(kPanel + part)->SetActive(on); }

// ---- the whole tab
void CharSkillUI::CharSkillPanelOn(bool on) {
  if (on) Draw();
  FindInScene("Canvas/OptionPanel/SkillPanel")->SetActive(on);
}
void CharSkillUI::Draw() {
  constexpr int fourthSetFrom = 100;
  auto& skills = the<CharSkillManager>();
  // The sets may move below, so a box placed beside an icon can't stay.
  Unselect();
  BaseSettingSkillIconStatus();
  if (EnvironmentSet::skillPointNotify == 1) Show("CharSkillPoint/Notify", the<NotifyManager>().getSkillPoint);
  bool four = the<PlayerInfo>().GetLevel() >= fourthSetFrom;
  // The hero's level decides between three wide columns and four narrower ones; the 0 at the end
  // of the first row is for the hidden fourth set.
  static constexpr float three[] = {-540, 0, 540, 0}, all[] = {-570, -130, 310, 690};
  for (int set = 0; set < 4; ++set)
    FindInScene(kPanel + "CharSkill/Set" + std::to_string(set))->Get<Widget>()->position.x = (four ? all : three)[set];
  Show("CharSkill/Set3", four);
  for (int n = 0; n < CharSkillManager::maxPresetNum; ++n)
    FindInScene(kPanel + "Presets/Preset" + std::to_string(n) + "/Text")->Get<Text>()->color =
        n == skills.GetNowCharSkillPreset() ? kBright : kOther;
}
void CharSkillUI::BaseSettingSkillIconStatus() {
  auto& skills = the<CharSkillManager>();
  for (int i = 0; i < CharSkillManager::charSkillTypeNum; ++i) {
    auto skill = static_cast<CharSkill>(i);
    auto icon = IconOf(skill);
    int status = skills.CheckUpgradeSkillStatus(skill);
    icon->Find("Cost")->SetActive(status != Never);
    icon->Find("Cost/Tx")->Get<Text>()->text = std::to_string(skills.GetNeadsSkillPoint(skill));
    // Too few points greys a skill only while it isn't learnt; one at level 1 or higher stays
    // bright.
    bool grey = status == Locked || (status == TooFewPoints && skills.GetCharSkillLv(skill) < 1);
    icon->Find("Image")->Get<Image>()->color = grey ? kGrey : kBright;
  }
  FindInScene(kPanel + "CharSkillPoint/Text")->Get<Text>()->text = std::to_string(skills.GetHaveCharSkillPoint());
}

// ---- one skill
void CharSkillUI::Unselect() {
  nowSelectedSkill = CharSkill::End;
  for (const char* part : {"SkillInfoBox", "SelectPointImg", "UpgradeArrowImg"}) Show(part, false);
}
static std::string Hint(CharSkill skill) {   // what the next press does, or why nothing
  // The order has to match the values of UpgradeStatus, which index it.
  static constexpr const char* hints[] = {"LearnDone", "LearnFirst", "LearnTooFew", "LearnPrice"};   // by status
  auto& skills = the<CharSkillManager>();
  const auto status = skills.CheckUpgradeSkillStatus(skill);
  // Never covers two cases: a skill at its highest level, which takes the table's hint, and one
  // that waits for a hero level, which names that level.
  if (status == Never && !skills.SkillLevelIsMax(skill))
    return Filled(Say("MagicPassiveContents", "LearnLater"), "{TARGET}", std::to_string(skills.GetNeededHeroLevel(skill)));
  std::string hint = Say("MagicPassiveContents", hints[status]);
  hint = Filled(hint, "{TARGET}", std::to_string(skills.GetNeadsSkillPoint(skill)));
  return Filled(hint, "{NUM}", std::to_string(skills.GetHaveCharSkillPoint()));
}
void CharSkillUI::Select(CharSkill skill) {
  auto& skills = the<CharSkillManager>();
  nowSelectedSkill = skill;
  bool possible = skills.CheckUpgradeSkillStatus(skill) == Possible;
  Show("SelectPointImg", true);
  Show("UpgradeArrowImg", possible);
  Show("SkillInfoBox", true);
  auto box = FindInScene(kPanel + "SkillInfoBox");
  vec2 place = IconOf(skill)->Get<Widget>()->OnScreen(), size = box->Get<Widget>()->Extent();
  auto put = [](const char* part, vec2 at) { FindInScene(kPanel + part)->Get<Widget>()->SetOnScreen(at); };
  put("SelectPointImg", place);
  put("UpgradeArrowImg", place + vec2(0, 48));
  // Sets 0 and 1 get the box on their right, the others on their left. A box 400 wide stands 200 +
  // 80 = 280 away.
  put("SkillInfoBox", place + vec2((SetOf(skill) < 2 ? 1.f : -1.f) * (size.x * 0.5f + 80), 0));
  // A reference, so the clamp moves the box itself; it has to follow SetOnScreen, which sets the
  // place anew.
  float& height = box->Get<Widget>()->position.y;
  height = std::clamp(height, kLowest, kHighest);
  box->Find("TitleTx")->Get<Text>()->text = (possible ? "▲ " : "") + skills.GetCharSkillTitle(skill, true);
  box->Find("ContentsTx")->Get<Text>()->text = skills.GetCharSkillMent(skill);
  box->Find("HintTx")->Get<Text>()->text = Hint(skill);
}
void CharSkillUI::Frame() {   // whoever reads on with arrows takes the box along
  const auto focus = Widget::Focused();
  if (!focus || nowSelectedSkill == CharSkill::End) return;
  const std::string& name = focus->object().name;
  // The same skill is still focused: leaves before Select would do its work again each frame.
  if (name == NameOf(nowSelectedSkill)) return;
  auto& names = NamesOf(CharSkill::End);
  names.Has(name) ? Select(static_cast<CharSkill>(names.ValueOf(name))) : Unselect();
}
void CharSkillUI::ClickCharSkill(std::string charSkillName) {
  auto& names = NamesOf(CharSkill::End);
  if (!names.Has(charSkillName)) return;
  auto skill = static_cast<CharSkill>(names.ValueOf(charSkillName));
  if (skill == CharSkill::End) return Unselect();
  auto& sounds = the<SoundEffectManager>();
  if (skill != nowSelectedSkill) {
    Select(skill);
    return sounds.UseButtonSound();
  }
  // Select shows the arrow just for a skill that can be raised, so its state decides whether this
  // second press does anything.
  if (!FindInScene(kPanel + "UpgradeArrowImg")->ActiveSelf()) return sounds.UseButtonSound();
  bool raised = the<CharSkillManager>().UpgradeCharSkill(skill);
  Unselect();
  if (!raised) return;
  // Spent points can change the colour of other icons too, so all are drawn.
  BaseSettingSkillIconStatus();
  CheckNotice();
  sounds.UseSkillUpSound();
}
void CharSkillUI::CheckNotice() {
  auto& news = the<NotifyManager>();
  if (EnvironmentSet::skillPointNotify == 1) news.CheckSkillPoint();
  else news.ForceSetSkillPointPossible(false);
  Show("CharSkillPoint/Notify", news.getSkillPoint);
  the<MainCenterUI>().SetNotifySkillTab(false);
}

// ---- all at once
void CharSkillUI::ClickResetBt() {
  the<CharSkillManager>().ResetAllCharSkills();
  // Comes before the panel is drawn, since Draw shows the mark from getSkillPoint as CheckNotice
  // leaves it.
  CheckNotice();
  CharSkillPanelOn(true);
  Inform("MagicPassiveContents/ResetSuccess");
  the<SoundEffectManager>().UseButtonSound();
}
void CharSkillUI::ChangeCharSKillPreset(int n) {
  if (!the<CharSkillManager>().ChangePreset(n)) return the<SoundEffectManager>().UseErrorSound();
  CheckNotice();
  CharSkillPanelOn(true);
  the<SoundEffectManager>().UseButtonSound();
}
