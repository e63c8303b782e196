// The passive skill tab. A tap shows what a skill does; a second one raises it.
#pragma once
#include <string>
#include "hero/learnt/char_skill_manager.h"

class CharSkillUI : public Component {
 public:
  void CharSkillPanelOn(bool on);
  void BaseSettingSkillIconStatus();                // draws every icon
  void ClickCharSkill(std::string charSkillName);   // "End": none
  void ClickResetBt();
  void ChangeCharSKillPreset(int n);
  void CheckNotice();   // whether a skill can be raised, and whether the player wants to be told

 private:
  void Frame() override;
  void Draw();
  void Select(CharSkill skill);
  void Unselect();
  CharSkill nowSelectedSkill = CharSkill::End;
};
