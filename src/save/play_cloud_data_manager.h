// The older form of the save: one text that Play Games keeps from the time before the cloud account. It can be taken back and
// deleted; nothing writes it any more.
#pragma once
#include "save/cloud_service.h"

class PlayCloudDataManager : public Component {
 public:
  bool isProcessing = false;
  void LoadFromCloud();
  void DeleteDatas();

 private:
  Routine Load();
  std::string ProcessCloudData(const std::string& text);   // why it is refused; "": it is in place
};
