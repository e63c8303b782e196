// For gold and Vyre all options of an item get new grades, except those the player has locked.
#pragma once
#include "screens/bag/item_popup.h"

class GradeReset : public virtual ItemPopup {
 public:
  bool gradeInfoPanelOn = false, gradeResetPopupOn = false;

  void ChangeGradeThisItem();
  void ChangeGradeThisLeftEquipItem();   // of the item in the second pane
  void SetItemGradeResetPopupOff();
  void SetLockOption(int n);   // a locked option keeps its grade, and the rest costs more
  void SetGradeInfoPanelOn(bool on);
  void ChangeGradeOkButton();   // asks first when the best grade could be lost
  void ChangeGradeOkButton2();
  void SetWarningLegendPopup(bool on);

 protected:
  bool CloseFrontOfGrades();   // false: none is open
  void CloseGrades();          // without a sound

 private:
  ItemPtr GradeItem() const { return changeGradeSelectMainItem ? chosen : SecondItem(); }
  void OpenGradeReset(const ItemPtr& item, bool main);
  static void SetGradePanelTxValues(const ItemPtr& item);
  bool changeGradeSelectMainItem = true;
};
