// The passive skill tab. A tap shows what a skill does; a second one raises it.
#pragma once
#include <string>
#include "hero/learnt/char_skill_manager.h"

class CharSkillUI : public Component {
 public:
  void CharSkillPanelOn(bool on);
  void BaseSettingSkillIconStatus();                // draws every icon
  void ClickCharSkill(std::string charSkillName);   // "End": none
  void ForceSetNotifyOption();                      // the player wants to be told of stars to spend, or not
  void ClickResetBt();
  void ChangeCharSKillPreset(int n);

 private:
  void Draw();
  void Select(CharSkill skill);
  void Unselect();
  void CheckNotice();
  CharSkill nowSelectedSkill = CharSkill::End;
};
