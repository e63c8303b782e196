// The whole game: its content, its scene and the only clock. The window calls Step as time passes, tests call it directly.
#pragma once
#include <memory>
#include <string>

struct GameSettings {
  std::string contentFolder;   // with content/*.lua in it
  std::string saveFolder;      // preferences and files
  uint64_t seed = 0;           // 0: by the clock
  bool title = false;          // waits at the title until the player begins
};

class Game {
 public:
  static void LoadContent(const std::string& folder);   // once: it is the same for every game in this process
  explicit Game(const GameSettings&);
  ~Game();
  static Game& Current();

  bool BeginsWithTitle() const { return settings.title; }
  const std::string& SaveFolder() const { return settings.saveFolder; }
  void Step();   // 0.02 s of real time
  void ReloadAtStepEnd() { reload = true; }

 private:
  void BuildScene();
  std::unique_ptr<class Physics> physics;
  std::unique_ptr<class PathFinder> paths;
  std::unique_ptr<class Screens> screens;
  std::unique_ptr<class Scene> scene;
  GameSettings settings;
  bool reload = false;
};
