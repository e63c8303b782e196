// The window that shows the game, or a picture in memory where there is no window system.
#pragma once
#include <memory>
#include <string>
#include "platform/drawing/painter.h"

union SDL_Event;

void SpareFullDisk();   // call it before the window is made, and before there are threads

class Window {
 public:
  // Throws std::runtime_error with words for the player if no picture can be drawn at all.
  // It fills the display; F11 makes it a window and back, also for the next start.
  explicit Window(ivec2 size, bool offscreen = false);
  ~Window();
  static Window* Current();   // none in a game without pictures

  void ReadEvents();                                          // hands them to the screens
  bool IsSeen() const;                                        // not minimised, nor behind a phone's other programs
  bool InFront() const;                                       // and no other program has the keys
  void StepDone();                                            // after each Game::Step: remembers where things are
  void Draw(float between);                                   // 0: as the last but one step left things, 1: as the last one did
  void SetWhole(bool);                                        // offscreen every picture waits for its drawings, unless this says no
  void Save(const std::string& pngFile, float between = 1);   // throws if the file can't be written
  void SetResolution(ivec2);                   // of the picture: the window shows it larger or smaller, its width follows the window's
  ivec2 Shown() const { return shown; }        // the window's size, pixels
  vec2 PicturePoint(vec2 windowPoint) const;   // where SDL's pointer events hit the picture: pixels, y up

  bool quit = false;
  int frameRate = 60;
  float frameSeconds = 1 / 60.f;   // from the last picture to this one
  float renderScale = 1;

 private:
  ivec2 Pixels() const;   // of the picture now
  bool Stretches() const { return Pixels() != shown; }
  void Measure();
  void MakePainters();
  void SwitchFullScreen();
  void ChooseTarget();   // the window, or a texture that it stretches
  void Show(float between);
  bool Paint(float between);
  void PaintWhole(float between);   // with all its drawings, however long they take
  bool WaitsForScreen();
  void* window = nullptr;
  void* context = nullptr;
  ivec2 size, shown;   // pixels of the picture and of the window
  const bool offscreen;
  uint32_t texture = 0, frame = 0;   // holds the picture while the two differ
  bool left = false;                 // for another program
  bool renewed = false;              // its resolution has changed, and all drawings with it
  int pictures = 0;
  bool hidden = false;   // a screen hid the world in the last picture
  float waited = 0;      // seconds, for what a screen lacks
  std::unique_ptr<class Workers> workers;
  std::unique_ptr<Painter> painter;
  std::unique_ptr<class WorldPainter> world;
};

// ---- what the screens provide
void ReadScreenEvent(const SDL_Event&);   // keys, pointer, touches, pads: everything that is not the window's own
void DrawScreens(Painter&);               // over the world, at every picture
bool ScreensHideWorld();                  // a panel that covers it is open
bool ScreensAreBusy();                    // some of their pictures are still being made
bool ScreensScroll();                     // a list moves, or may, under a finger
void ForgetScreens();                     // their pictures are lost
