// The cloud account and the copy of the whole save in it.
#pragma once
#include "platform/scene.h"

class OrvaskCloudSaveData : public Component {
 public:
  void SaveDatas();                                       // the automatic save
  void SaveDatasButton();
  void ForceSaveTry();                                    // at once, whatever the cool-down
};
