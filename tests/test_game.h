// The whole game in a test, without window and sound, on an empty save and a fixed seed:
//
//   TestGame game;
//   game.Run(2);                                 seconds
//   EXPECT_EQ(the<PlayerInfo>().level, 1);
//
// Any error logged while it lives fails the test. After a stage change the curtain takes 1.5 s: game.Run(1.5).
#pragma once
#include <filesystem>
#include <gtest/gtest.h>
#include <memory>
#include <string>
#include "platform/devices/input.h"
#include "platform/devices/window.h"
#include "platform/objects/game.h"
#include "platform/objects/log_state.h"
#include "platform/objects/scene.h"

inline constexpr const char* kLanguages[] = {"en", "ko", "ja", "zh-CN", "zh-TW", "ru", "es", "fr", "vi"};
std::string PathOf(const Object&);   // "scene/Canvas/OptionPanel"

class TestGame {
 public:
  explicit TestGame(uint64_t seed = 1);
  ~TestGame();
  void Run(double seconds);
  template <class Condition> bool RunUntil(Condition holds, double atMostSeconds) {
    for (double t = 0; t < atMostSeconds; t += kStepSeconds) {
      if (holds()) return true;
      Run(kStepSeconds);
    }
    return holds();
  }
  void Tap(Key key);   // presses it and lets it go
  void Tap(PadButton button);
  void Tap(const std::string& widget);   // with a finger, where it is now
  void Tap(const Object& widget);
  void TapOn(const std::string& caption);          // as it is shown
  void PlugPad(const std::string& name = "Pad");   // until the game ends; it has been seen when this returns
  static bool Told(const std::string& text);       // a toast says so
  void Restart();                                  // ends the game and starts it again on the same save
  void Draw(ivec2 display = {1280, 720});          // from now on the game is drawn too: call it before what shall be seen
  void Show(ivec2 pixels);                         // draws one picture of that size
  void Picture(const std::string& pngFile);        // the drawn game as it is now
  void Record();                                   // restarts with sound: call it before what shall be heard
  std::vector<int16_t> heard;                      // since then, left and right in turn, kRecordedRate a second
  std::filesystem::path saves;
  bool title = false;   // from the next restart on it begins with the title

 private:
  std::unique_ptr<Window> window;   // outlives the game
  std::unique_ptr<Game> game;
  bool recording = false;
  uint64_t seed;
  bool pad = false;
  int errorsBefore = loggedErrors;
};
