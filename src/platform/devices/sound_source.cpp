#include "platform/devices/sound_source.h"
#include "platform/drawing/random_look.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SoundSource, FIELDS(clip, volume, pitch, vary, loop, playAtEnable, music, lowersMusic), OPERATIONS(Play, Stop));

// A reward lowers the music by 5 dB for a second.
constexpr float kLowered = 0.56f, kHold = 1, kDown = 0.03f, kBack = 0.6f;
static float lowerFor = 0, musicShare = 1;

// The same sound many times at once is a crowd, a little louder than one: each that joins adds less.
static float JoinCrowd(const std::string& clip) {
  constexpr double together = 0.03;   // seconds
  struct Crowd {
    double size, since;
  };
  static std::map<std::string, Crowd> crowds;
  auto& [size, since] = crowds[clip];
  size = 1 + size * std::exp(-std::abs(RealTime() - since) / together);
  since = RealTime();
  return static_cast<float>(std::pow(size, -1.5));
}

void SoundSource::Wake() {
  if (!clip.empty()) SoundSeconds(clip);   // reports an unknown one at once
}
void SoundSource::Enable() { begins = playAtEnable; }   // in the next step: what sets its volume may wake after it
void SoundSource::Disable() {
  if (!rewards) return Stop();
  playing = begun = begins = false;   // it rings out
}

void SoundSource::Play() {
  begins = false;
  shade = vary > 0 ? 1 + vary * LookRandom({-1, 1}) : 1;
  const float takesOver = playing && seconds <= 0 ? share : 0;   // it cuts off one that nobody has heard yet
  share = std::max(JoinCrowd(clip), takesOver);
  SetSeconds(0);
  Resume();
}
void SoundSource::Stop() {
  voice.Cut();
  reward.Cut();
  playing = begun = begins = false;
  seconds = 0;
}
void SoundSource::Pause() {
  playing = begun = false;   // it will go on with a new voice: a held one comes back as loud as it was
  voice.Cut();
}
void SoundSource::SetSeconds(float s) {
  begun = false;
  seconds = s;
  if (playing) Resume();
}

void SoundSource::Resume() {
  if (!begun) {
    length = clip.empty() ? 0 : SoundSeconds(clip);
    if (rewards && playing) voice.Swap(reward);
    rewards = lowersMusic;
    voice.Start(clip, seconds, loop, music, Heard(), pitch * shade);
    if (lowersMusic) lowerFor = kHold;
  }
  playing = begun = length > 0 && object().Active();
}

float SoundSource::Heard() const { return volume * (music ? musicShare : share); }

void SoundSource::Frame() {
  if (music) {
    lowerFor -= kStepSeconds;
    float way = (1 - kLowered) * kStepSeconds;
    musicShare = lowerFor > 0 ? std::max(kLowered, musicShare - way / kDown) : std::min(1.0f, musicShare + way / kBack);
  }
  if (begins) return Play();
  if (!playing) return;
  seconds += kStepSeconds * pitch * shade;
  if (seconds >= length) {
    if (loop) seconds = std::fmod(seconds, length);
    else playing = begun = false;   // the voice ends by itself
  }
  if (begun && loop && voice.Lost()) SetSeconds(seconds);
  voice.Set(Heard(), pitch * shade);
  voice.Feed();
}
