// The machine the game runs on. Without a window these answer as a desktop computer of 1280 x 720.
#pragma once
#include <string>

namespace Device {
bool Mobile();   // a phone or tablet: touch controls. QUELVANE_MOBILE=1 tries them on a desktop
bool Apple();
float Aspect();                              // width / height of what the game fills
std::string Language();                      // "en", "ko": what the system speaks
std::string SystemLanguage();                // the same, also without a window
void SetFrameRate(int);                      // pictures a second, at most
void SetResolution(int width, int height);   // of what is drawn; the window stretches it
float FrameSeconds();                        // from the last picture to this one
void SetRenderScale(float);                  // a share of that resolution
void Vibrate();
void OpenWebPage(const std::string& address);
void Quit();   // at the end of this step
}   // namespace Device
