/*
 * Tells about the machine through SDL and the current window, and passes wishes on to them.
 * Without a window the setters and Quit do nothing, while shape, language and picture time get
 * fixed answers.
 */
#include "platform/devices/device.h"
#include <SDL.h>
#include <cstdlib>
#include "platform/devices/window.h"
#include "platform/objects/log.h"

bool Device::Mobile() {
  // Read once and kept. If it is set, only its first letter counts, so 0 makes even a phone answer
  // no.
  static const char* asked = std::getenv("QUELVANE_MOBILE");
  return asked ? *asked == '1' : std::string_view(SDL_GetPlatform()) == "Android" || std::string_view(SDL_GetPlatform()) == "iOS";
}
bool Device::Apple() { return std::string_view(SDL_GetPlatform()) == "iOS" || std::string_view(SDL_GetPlatform()) == "Mac OS X"; }
float Device::Aspect() {
  auto window = Window::Current();
  vec2 size = window ? vec2(window->Shown()) : vec2(1280, 720);
  return size.x / size.y;
}
static const char* Chinese(std::string_view country) {   // by the letters that are written there
  if (country == "TW" || country == "HK" || country == "MO") return "zh-TW";
  return country == "CN" || country == "SG" ? "zh-CN" : "zh";
}
std::string Device::Language() { return Window::Current() ? SystemLanguage() : "en"; }
std::string Device::SystemLanguage() {
  std::string language = "en";
  if (SDL_Locale* found = SDL_GetPreferredLocales()) {
    if (found->language) language = found->language;
    // Only Chinese needs the country; without one it stays "zh". Of the list that SDL returns,
    // just the first and most preferred entry is used.
    if (language == "zh" && found->country) language = Chinese(found->country);
    // The strings belong to this block, so they had to be copied before.
    SDL_free(found);
  }
  return language;
}
void Device::SetFrameRate(int rate) {
  if (auto w = Window::Current()) w->frameRate = rate;
}
void Device::SetResolution(int width, int height) {
  if (auto w = Window::Current()) w->SetResolution({width, height});
}
float Device::FrameSeconds() {
  auto w = Window::Current();
  return w ? w->frameSeconds : 1 / 60.f;
}
void Device::SetRenderScale(float scale) {
  if (auto w = Window::Current()) w->renderScale = scale;
}
void Device::Vibrate() {   // the pads in use, and a phone itself
  constexpr Uint32 milliseconds = 350;
  for (int i = 0; i < SDL_NumJoysticks(); ++i)
    if (auto pad = SDL_GameControllerFromInstanceID(SDL_JoystickGetDeviceInstanceID(i)))
      SDL_GameControllerRumble(pad, 0xa000, 0xa000, milliseconds);
  // SDL returns 0 when it worked, so anything else ends it here.
  if (!Mobile() || !Window::Current() || SDL_InitSubSystem(SDL_INIT_HAPTIC)) return;
  // Opened at the first call only; a failure is kept too and not tried again.
  static SDL_Haptic* phone = SDL_HapticOpen(0);
  if (phone && SDL_HapticRumbleInit(phone) == 0) SDL_HapticRumblePlay(phone, 0.7f, milliseconds);
}
void Device::OpenWebPage(const std::string& address) {
  if (Window::Current() && SDL_OpenURL(address.c_str())) LogNote("No browser opened " + address + ": " + SDL_GetError());
}
void Device::Quit() {
  if (auto w = Window::Current()) w->quit = true;
}
