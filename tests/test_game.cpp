/*
 * Runs the whole game step by step for the tests and plays the user: keys, pad and finger are
 * pressed, held for 0.04 s and let go. Before main a static object moves everything the process
 * writes into a new folder. Each TestGame then starts on empty saves, and its destructor fails the
 * test if errors were logged meanwhile.
 */
#include "test_game.h"
#include <algorithm>
#include <unistd.h>
#include "platform/devices/input.h"
#include "platform/devices/mixer.h"
#include "platform/widgets/screens.h"
#include "platform/widgets/widget.h"

// Each run is the first one on its machine, and speaks English: whatever it writes lies in a new folder, which goes with it.
static const struct NewMachine {
  // mkdtemp writes the real name over the six X, in place.
  std::string folder = std::filesystem::temp_directory_path() / "quelvane-test-XXXXXX";
  NewMachine() {
    if (!mkdtemp(folder.data())) throw std::runtime_error("no folder can be made like " + folder);
    // temp_directory_path() reads TMPDIR, so the saves and the storage tests' folders land in here
    // as well.
    setenv("TMPDIR", folder.c_str(), 1), setenv("XDG_CACHE_HOME", folder.c_str(), 1);
    setenv("LANG", "en", 1), unsetenv("LANGUAGE");
    setenv("ALSOFT_DRIVERS", "null", 1);   // OpenAL would ask for a sound server
  }
  ~NewMachine() { std::filesystem::remove_all(folder); }
} newMachine;

std::string PathOf(const Object& object) { return (object.Parent() ? PathOf(*object.Parent()) + "/" : "") + object.name; }

TestGame::TestGame(uint64_t seed) : seed(seed) {
  saves = std::filesystem::temp_directory_path() / "saves";
  // Tests in one process share the folder, so the last one's saves have to go first.
  std::filesystem::remove_all(saves);
  std::filesystem::remove_all(saves.string() + "-cloud");
  Restart();
}
TestGame::~TestGame() {
  if (pad) ::PlugPad("");
  // Ended by hand, so that errors logged while it ends are still counted below.
  game.reset();
  if (recording) CloseSoundDevice();
  EXPECT_EQ(loggedErrors, errorsBefore) << "the last error: " << lastError;
}
void TestGame::Restart() {
  // The old game must be gone before the new one opens the same saves; the assignment alone would
  // make the new one first.
  game.reset();
  game = std::make_unique<Game>(GameSettings{"content", saves.string(), seed, title});
}
void TestGame::Run(double seconds) {
  // Rounded to whole steps: less than half a step runs nothing.
  for (int i = 0; i < std::lround(seconds / kStepSeconds); ++i) {
    game->Step();
    if (window) window->StepDone();
    if (recording) std::ranges::copy(RecordSound(std::lround(kRecordedRate * kStepSeconds)), std::back_inserter(heard));
  }
}
void TestGame::Record() {
  if (!recording) OpenSoundRecorder();
  recording = true;
  // The running game began without the recorder, so it starts again.
  Restart();
}
void TestGame::Tap(Key key) {
  PressKey(key, true);
  Run(0.04);
  PressKey(key, false);
  Run(0.04);
}
void TestGame::Tap(PadButton button) {
  PressPad(button, true);
  Run(0.04);
  PressPad(button, false);
  Run(0.04);
}
void TestGame::Tap(const std::string& widget) { Tap(*FindInScene(widget)); }
void TestGame::Tap(const Object& widget) {
  // The widget's place must be up to date before it is touched. Unit turns it into the pixels a
  // finger is given in.
  Screens::Current().Layout();
  vec2 at = widget.Get<Widget>()->OnScreen() * Screens::Current().Unit();
  TouchScreen(1, Touch::Down, at);
  Run(0.04);
  TouchScreen(1, Touch::Up, at);
  Run(0.04);
}
void TestGame::TapOn(const std::string& caption) {
  // Canvas2 is searched first, and the first active text with this caption gets the tap.
  for (const char* canvas : {"Canvas2", "Canvas"})
    for (auto& text : FindInScene(canvas)->AllInChildren<Text>())
      if (text->object().Active() && text->Shown() == caption) return Tap(text->object());
  ADD_FAILURE() << "nothing says " << caption;
}
void TestGame::PlugPad(const std::string& name) {
  // A second pad replaces the first, which is unplugged before.
  if (std::exchange(pad, true)) ::PlugPad("");
  ::PlugPad(name);
  Run(0.6);
}
bool TestGame::Told(const std::string& text) {
  const auto toasts = FindInScene("Canvas2/Messages")->AllInChildren<Text>();
  return std::ranges::any_of(toasts, [&](auto& toast) { return toast->text == text; });
}
void TestGame::Draw(ivec2 display) {
  // Only the first call makes a window, so a later display size changes nothing.
  if (window) return;
  window = std::make_unique<Window>(display, true);
  window->StepDone();
}
void TestGame::Show(ivec2 pixels) {
  Draw();
  window->SetResolution(pixels);
  window->Draw(1);
}
void TestGame::Picture(const std::string& pngFile) {
  Draw();
  window->Save(pngFile);
}
