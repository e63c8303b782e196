#include "platform/devices/window.h"
#include <SDL.h>
#include <SDL_image.h>
#include <cstdlib>
#include <epoxy/gl.h>
#include <filesystem>
#include <stdexcept>
#include "platform/devices/input.h"
#include "platform/devices/mixer.h"
#include "platform/devices/storage.h"
#include "platform/drawing/picture_time.h"
#include "platform/drawing/workers.h"
#include "platform/drawing/world_painter.h"
#include "platform/objects/scene.h"

static constexpr const char* kInWindow = "InWindow";   // as he left it with F11
static Window* current = nullptr;
Window* Window::Current() { return current; }

// The graphics driver keeps a file in the cache folder, and ends the program when that can't grow.
void SpareFullDisk() {
  namespace fs = std::filesystem;
  const char *own = std::getenv("XDG_CACHE_HOME"), *home = std::getenv("HOME");
  fs::path folder = own && *own ? fs::path(own) : fs::path(home ? home : "/tmp") / ".cache";
  std::error_code error;
  while (!fs::exists(folder, error) && folder.has_relative_path()) folder = folder.parent_path();
  constexpr uintmax_t enough = 16'000'000;
  if (auto space = fs::space(folder, error); !error && space.available < enough) setenv("MESA_SHADER_CACHE_DISABLE", "true", 0);
}

// Where it can't be, its library would complain on the terminal.
static void LeaveOutWayland() {
  std::string others;
  for (int i = 0; i < SDL_GetNumVideoDrivers(); ++i)
    if (const std::string driver = SDL_GetVideoDriver(i); driver != "wayland") others += (others.empty() ? "" : ",") + driver;
  SDL_SetHint(SDL_HINT_VIDEODRIVER, others.c_str());
}

Window::Window(ivec2 wanted, bool offscreen) : size(wanted), shown(wanted), offscreen(offscreen) {
  if (offscreen) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
  SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");   // the other way ends the program where a driver is missing
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");    // a finger is a finger, not a mouse too
  SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
  SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");   // a phone's way back closes a panel, not the game
  SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
  const bool chosen = offscreen || std::getenv("SDL_VIDEODRIVER");
  if (!chosen && !std::getenv("XDG_RUNTIME_DIR") && !std::getenv("WAYLAND_DISPLAY")) LeaveOutWayland();
  const bool failed = SDL_InitSubSystem(SDL_INIT_VIDEO) != 0;
  if (chosen && failed) throw std::runtime_error(std::string("There is no screen to draw on: ") + SDL_GetError());
  if (!chosen && (failed || std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen"))
    throw std::runtime_error("No window system runs. This draws the game into a file: ./play --picture hall.png --after 3");
  SDL_StopTextInput();   // else who writes Korean, Japanese or Chinese has no letters to play with: his input method takes them
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI | (offscreen ? 0 : SDL_WINDOW_RESIZABLE | SDL_WINDOW_FULLSCREEN_DESKTOP);
  SDL_DisplayMode display;
  const bool fills = !offscreen && SDL_GetDesktopDisplayMode(0, &display) == 0;   // asked for at once: not every system lets it grow later
  auto w = SDL_CreateWindow("Quelvane", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, fills ? display.w : size.x,
                            fills ? display.h : size.y, flags);
  window = w;
  if (w) context = SDL_GL_CreateContext(w);
  if (!context) {
    std::string why = SDL_GetError();
    if (w) SDL_DestroyWindow(w);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    throw std::runtime_error("The graphics driver cannot draw the game (it needs OpenGL ES 3.0): " + why);
  }
  SDL_GL_SetSwapInterval(0);   // the main loop keeps the rate
  Measure();
  workers = std::make_unique<Workers>();
  MakePainters();
  current = this;
  if (offscreen) return;
  if (Preferences::GetBool(kInWindow)) SwitchFullScreen();
  StartPads();
}
Window::~Window() {
  current = nullptr;
  world.reset();
  painter.reset();
  workers.reset();
  SDL_GL_DeleteContext(context);
  SDL_DestroyWindow(static_cast<SDL_Window*>(window));
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::MakePainters() {
  world.reset();
  painter.reset();
  texture = frame = 0;
  painter = std::make_unique<Painter>();
  world = std::make_unique<WorldPainter>();
  world->waits = offscreen;
}

static constexpr int kSmallest = 16;   // pixels: drawings have no size in a picture of one or two
void Window::Measure() {
  SDL_GL_GetDrawableSize(static_cast<SDL_Window*>(window), &shown.x, &shown.y);
  shown = glm::max(shown, kSmallest);
}
void Window::SetResolution(ivec2 wanted) {
  wanted = glm::clamp(wanted, ivec2(kSmallest), ivec2(4096));
  renewed = renewed || (pictures > 0 && wanted.y != size.y);
  size = wanted;
}
ivec2 Window::Pixels() const {
  const float lines = static_cast<float>(size.y) / static_cast<float>(shown.y);
  const vec2 whole = offscreen ? vec2(size) : vec2(shown) * std::min(lines, 1.f);   // a small window shows no more than it has
  return ivec2(glm::round(whole * renderScale));
}
void Window::SwitchFullScreen() {
  auto w = static_cast<SDL_Window*>(window);
  const bool leaves = (SDL_GetWindowFlags(w) & SDL_WINDOW_FULLSCREEN_DESKTOP) != 0;
  SDL_DisplayMode display{.w = 1280, .h = 720};
  if (leaves) SDL_SetWindowFullscreen(w, 0);
  else SDL_GetDesktopDisplayMode(0, &display);
  SDL_SetWindowSize(w, display.w, display.h);
  SDL_SetWindowPosition(w, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
  if (!leaves) SDL_SetWindowFullscreen(w, SDL_WINDOW_FULLSCREEN_DESKTOP);
  Preferences::SetBool(kInWindow, leaves);
}
vec2 Window::PicturePoint(vec2 p) const {
  ivec2 points;
  SDL_GetWindowSize(static_cast<SDL_Window*>(window), &points.x, &points.y);
  return vec2(p.x, points.y - p.y) * vec2(Pixels()) / vec2(glm::max(points, 1));
}

void Window::ReadEvents() {
  for (SDL_Event event; SDL_PollEvent(&event);) {
    if (left && (event.type == SDL_KEYDOWN || event.type == SDL_MOUSEBUTTONDOWN)) {   // without a window manager nothing else tells
      left = false;
      HoldSound(!InFront());
    }
    if (event.type == SDL_QUIT) quit = true;
    else if (event.type == SDL_WINDOWEVENT) {
      const auto what = event.window.event;
      if (what == SDL_WINDOWEVENT_FOCUS_LOST) left = true, ForgetInput();
      if (what == SDL_WINDOWEVENT_FOCUS_GAINED) left = false;
      if (what == SDL_WINDOWEVENT_EXPOSED) painter->Forget();   // what lay over it may have left its picture there
      HoldSound(!InFront());                                    // at once: a phone stops the game in its next question for events
      Measure();
    } else if (event.type == SDL_RENDER_DEVICE_RESET) {   // a phone gave its graphics to another program: all pictures are lost
      context = SDL_GL_GetCurrentContext();
      ForgetScreens();
      MakePainters();
      StepDone();
    } else if (event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_F11) {
      if (!event.key.repeat) SwitchFullScreen();
    } else ReadScreenEvent(event);
  }
}

void Window::SetWhole(bool whole) { world->waits = whole; }
void Window::StepDone() { world->StepDone(Pixels(), renderScale, ScreensHideWorld()); }
bool Window::Paint(float between) {
  PictureTime::Begin(world->waits);
  painter->Begin(Pixels(), renderScale);
  const bool before = std::exchange(hidden, ScreensHideWorld());
  if (before || !hidden) world->Draw(*painter, between);   // what hides the world comes first; behind it the rest is made
  DrawScreens(*painter);
  return !WaitsForScreen() && painter->End();
}
// A screen that is opened for the first time is seen a moment later, rather than without its pictures.
bool Window::WaitsForScreen() {
  const bool lacks = !world->waits && !hidden && TimeScale() <= 0 && ScreensAreBusy() && !ScreensScroll();
  waited = lacks ? waited + frameSeconds : 0;
  return lacks && waited < 0.1f;
}

void Window::PaintWhole(float between) {
  const bool waits = std::exchange(world->waits, true);
  for (;;) {
    painter->Forget();
    Paint(between);
    if (!world->Busy() && !ScreensAreBusy()) break;
    SDL_Delay(2);
  }
  painter->Forget();
  Paint(between);
  world->waits = waits;
}

void Window::ChooseTarget() {
  const ivec2 wanted = Pixels();
  if (Stretches() && (!texture || glm::any(glm::greaterThan(wanted, TextureSize(texture))))) {   // a smaller picture lies in a part of it
    if (texture) {
      DeleteTexture(texture);
      glDeleteFramebuffers(1, &frame);
    }
    texture = NewTexture(wanted);
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
  }
  glBindFramebuffer(GL_FRAMEBUFFER, Stretches() ? frame : 0);
}
bool Window::IsSeen() const {
  return offscreen || !(SDL_GetWindowFlags(static_cast<SDL_Window*>(window)) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED));
}
bool Window::InFront() const { return IsSeen() && !left; }
void Window::Draw(float between) {
  if (++pictures == 30) {   // drivers compile what stretches a picture when it is first needed: at the title nobody feels it
    const float scale = std::exchange(renderScale, 0.98f * renderScale);
    Show(between);
    renderScale = scale;
  }
  Show(between);
}
void Window::Show(float between) {
  ChooseTarget();
  if (std::exchange(renewed, false)) PaintWhole(between);   // the old picture stays until then
  else if (!Paint(between)) return;
  if (Stretches()) {
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glDisable(GL_SCISSOR_TEST);
    const ivec2 from = Pixels();
    glBlitFramebuffer(0, 0, from.x, from.y, 0, 0, shown.x, shown.y, GL_COLOR_BUFFER_BIT, GL_LINEAR);
    glEnable(GL_SCISSOR_TEST);
  }
  SDL_GL_SwapWindow(static_cast<SDL_Window*>(window));
}

void Window::Save(const std::string& file, float between) {
  ChooseTarget();
  PaintWhole(between);
  ivec2 area = painter->size;
  std::vector<uint32_t> pixels(area.x * area.y);
  glReadPixels(0, 0, area.x, area.y, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
  for (int y = 0; y < area.y / 2; ++y) std::swap_ranges(&pixels[y * area.x], &pixels[(y + 1) * area.x], &pixels[(area.y - 1 - y) * area.x]);
  for (auto& p : pixels) p |= 0xff000000;
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), area.x, area.y, 32, area.x * 4, SDL_PIXELFORMAT_RGBA32);
  const bool saved = IMG_SavePNG(surface, file.c_str()) == 0;
  SDL_FreeSurface(surface);
  painter->Forget();
  if (!saved) throw std::runtime_error("The picture " + file + " cannot be written: " + SDL_GetError());
}
