#include "platform/game.h"

int main() {
  Game game({"content", "save"});
  for (int i = 0; i < 50; ++i) game.Step();
}
