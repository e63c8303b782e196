// Every screen as it looks when it is open, without playing up to it.
#pragma once
#include <vector>
#include "samples.h"
#include "test_game.h"

std::vector<Object*> FilledPanels(TestGame&, Samples&);   // every panel and every tab of the menu, filled and closed

class Opened {   // shows an object and all above it, as long as it lives
 public:
  explicit Opened(Object&);
  ~Opened();

 private:
  std::vector<Object*> hidden;
};
