// A pick-up that lengthens a slime run. It can be taken once, and goes by itself after a while.
#pragma once
#include "platform/objects/news.h"
#include "platform/objects/scene.h"

struct TimeOffered {
  Ref<class PlusSecondItem> item;
};

class PlusSecondItem : public Component {
 public:
  int seconds = 1;   // from content
  struct ItemData {
    bool isValid = false;
    int seconds = 0;
  };
  void SettingPlusSeconds(vec2 place);   // it lies there, to be taken
  void OfferTime();                      // to the run; refused, it lies there as before
  ItemData TryGetItem();
  void DisableItem(bool hit);   // hit: with the burst of one that was taken
  void RestoreItem();
  void MagnetItem(Ref<Object> target);   // flies there, and no longer goes by itself
  int GetSeconds() const { return setOk ? seconds : 0; }

 private:
  Routine TimeCounter();
  Routine OffRoutine();
  Routine MagnetRoutine(Ref<Object> target);
  bool setOk = false;
};
