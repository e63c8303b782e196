/*
 * Sets up one running game and moves it on in fixed steps. The constructor prepares chance,
 * storage and content, then builds the scene; Step drives the systems and the scene's handlers in
 * a set order. A reload only raises a flag, which Step acts on at its very end.
 */
#include "platform/objects/game.h"
#include <chrono>
#include "platform/bodies/paths.h"
#include "platform/bodies/physics.h"
#include "platform/devices/input.h"
#include "platform/devices/mixer.h"
#include "platform/devices/storage.h"
#include "platform/drawing/animator.h"
#include "platform/drawing/drawings.h"
#include "platform/objects/content.h"
#include "platform/objects/found.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"
#include "platform/objects/scene_state.h"
#include "platform/widgets/screens.h"

static Game* current = nullptr;
Game& Game::Current() { return *current; }

void Game::LoadContent(const std::string& folder) {
  static bool loaded = false;
  if (loaded) return;
  FindDrawings(folder + "/pictures");
  FindSounds(folder + "/sounds");
  Content::Current().Load(folder);
  // Set last: if a load above throws, the next call tries again.
  loaded = true;
}
Game::Game(const GameSettings& s) : settings(s) {
  current = this;
  SeedRandom(settings.seed ? settings.seed : std::chrono::system_clock::now().time_since_epoch().count());
  if (OpenedStorage() != settings.saveFolder) OpenStorage(settings.saveFolder);
  LoadContent(settings.contentFolder);
  BuildScene();
}
Game::~Game() {
  // The scene goes while storage is open and Current() still answers, so that dying components can
  // use both.
  scene.reset();
  CloseStorage();
  current = nullptr;
}

void Game::BuildScene() {
  scene.reset();   // the old ones first: there is only one of each
  screens.reset();
  paths.reset();
  physics.reset();
  physics = std::make_unique<Physics>();
  paths = std::make_unique<PathFinder>();
  screens = std::make_unique<Screens>();
  ForgetInput();
  // Physics, paths and screens exist by now, for the objects that content builds.
  scene = std::make_unique<Scene>();
  Content::Current().BuildScene(scene->root);
}

void Game::Step() {
  InputStep();
  scene->RunStarts();
  scene->clock.Advance(scene->paused);
  // A pause skips physics and its waiters; the later systems still run and are told of it.
  if (!scene->paused) {
    scene->clock.PhysicsBegins();
    physics->Step();
    scene->clock.ResumePhysicsWaiters();
  }
  paths->Answer();
  scene->RunFrames();
  FocusStep();
  scene->clock.ResumeDue(scene->paused);
  Animator::StepAll(scene->paused);
  screens->Step();
  scene->RunAfterAnimation();
  scene->clock.FreeEnded();
  scene->FreeDestroyed();
  CommitStorage();
  if (reload) {
    // Cleared before building, so that a reload asked for meanwhile holds for the next step.
    reload = false;
    BuildScene();
  }
}

void ReloadScene() { Game::Current().ReloadAtStepEnd(); }
