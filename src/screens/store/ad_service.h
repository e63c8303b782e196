// Rewarded advertisements. On computers there is no network for them: the game's own are shown instead, with the same answers.
// An answer always comes later, never inside the call.
#pragma once
#include <string>
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"

class AdListener : public Component {
 public:
  enum class State { Skipped, Completed, Unknown };
  virtual void AdLoaded(const std::string& /*unit*/) {}
  virtual void AdFailedToLoad(const std::string& /*unit*/) {}
  virtual void AdShowFailed(const std::string& /*unit*/) {}
  virtual void AdShowCompleted(const std::string& /*unit*/, State) {}
};

class AdService : public Component, public KeyedPanel {
 public:
  AdService() : KeyedPanel(Rank::Advertisement) {}
  Answer Keys(const PanelKeys& keys) override;
  void Initialize(const std::string& gameId, bool testMode);
  bool IsInitialized() const { return initialized; }
  void Load(const std::string& unit, Ref<AdListener> listener) { LoadRoutine(unit, listener); }
  void Show(const std::string& unit, Ref<AdListener> listener);
  void Close();   // the cross: before the end it forfeits the reward

  float seconds = 6;    // one advertisement
  bool online = true;   // off: nothing loads, as without a network

 private:
  Routine InitializeRoutine();
  Routine LoadRoutine(std::string unit, Ref<AdListener> listener);
  Routine ShowRoutine(std::string unit, Ref<AdListener> listener);

  bool initialized = false, shown = false, closed = false;
  std::string loaded;
};
