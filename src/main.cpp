// The window and its loop. --picture and its companions look at the drawn game from a shell; docs/architecture.md tells how.
#include <SDL.h>
#include <chrono>
#include <cstdio>
#include <filesystem>
#include <future>
#include <pwd.h>
#include <thread>
#include <unistd.h>
#include "platform/devices/device.h"
#include "platform/devices/large_pages.h"
#include "platform/devices/mixer.h"
#include "platform/devices/storage.h"
#include "platform/devices/window.h"
#include "platform/drawing/look.h"
#include "platform/objects/game.h"
#include "platform/objects/routine.h"
#include "platform/objects/texts.h"

static std::string ContentFolder() {
  if (std::filesystem::exists("content/scene.lua")) return "content";
  char* base = SDL_GetBasePath();
  std::string folder = std::string(base ? base : "") + "../content";
  SDL_free(base);
  return folder;
}
// Started without HOME, as by some services, the game finds the player's save all the same.
static void FindHome() {
  const char* home = std::getenv("HOME");
  const passwd* player = home && *home ? nullptr : getpwuid(getuid());
  if (player) setenv("HOME", player->pw_dir, 1);
}
static std::string SaveFolder() {
  const char* data = std::getenv("XDG_DATA_HOME");
  const char* home = std::getenv("HOME");
  return data && *data ? std::string(data) + "/quelvane" : std::string(home ? home : ".") + "/.local/share/quelvane";
}

// Steps as real time passes and draws between the last two steps. After a long halt the rest of the time is dropped.
static void Play(Game& game, Window& window, Look& look) {
  const double tick = 1.0 / SDL_GetPerformanceFrequency();
  double last = SDL_GetPerformanceCounter() * tick, waiting = 0, due = last;   // seconds; due: the next picture
  while (!window.quit) {
    double now = SDL_GetPerformanceCounter() * tick;
    window.frameSeconds = static_cast<float>(now - last);
    waiting = std::min(waiting + now - last, 4.0 * kStepSeconds);
    last = now;
    window.ReadEvents();
    if (!window.InFront()) {   // time stands still
      if (window.IsSeen()) window.Draw(1);
      SDL_Delay(50);
      continue;
    }
    RenewSoundDevice();
    for (; waiting >= kStepSeconds && !window.quit; waiting -= kStepSeconds) {
      look.Act();
      game.Step();
      window.StepDone();
    }
    window.Draw(static_cast<float>(waiting / kStepSeconds));
    due = std::max(due + 1.0 / std::max(window.frameRate, 1), now);   // after a late one the next is on time again
    std::this_thread::sleep_for(std::chrono::duration<double>(due - SDL_GetPerformanceCounter() * tick));
  }
  SDL_HideWindow(SDL_GL_GetCurrentWindow());   // a cloud folder may need a while for the last save
}

// The chosen language lies in the save: the system's has to do.
static std::string AlreadyRunning() {
  Game::LoadContent(ContentFolder());
  SetLanguage(Device::SystemLanguage());
  return Say("Saves/InUse");
}

static void Tell(const std::string& fault) {
  std::fprintf(stderr, "Quelvane: %s\n", fault.c_str());
  // SDL shows the box in a copy of this process. When the window system ends, that one would wait for threads that it lacks.
  static const pid_t own = getpid();
  std::atexit([] {
    if (getpid() != own) _exit(1);
  });
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, "Quelvane", fault.c_str(), nullptr);
}

int main(int argc, char** argv) try {
  if (Look::Help(argc, argv)) return 0;
  FindHome();
  UseLargePages(argv);
  Look look(argc, argv);
  const std::string saves = look.Wanted() ? look.saves : SaveFolder();
  OpenStorage(saves);   // a second game on the same save ends here, before it has a window
  SpareFullDisk();
  auto content = std::async(std::launch::async, [] { Game::LoadContent(ContentFolder()); });   // while the graphics driver starts
  Window window(look.size, look.Wanted());
  content.get();
  if (!look.Wanted()) OpenSoundDevice();
  Game game({ContentFolder(), saves, look.seed, !look.Wanted() || look.title});
  if (look.Wanted()) look.Run(game, window);
  else Play(game, window, look);
  CloseSoundDevice();
  return 0;
} catch (const SaveInUse&) {
  Tell(AlreadyRunning());
  return 1;
} catch (const std::exception& e) {
  Tell(e.what());
  return 1;
}
