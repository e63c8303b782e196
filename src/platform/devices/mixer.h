// Sound on its way to the ears. Without a device everything is silent and the game goes on.
#pragma once
#include <memory>
#include <string>
#include <vector>

void FindSounds(const std::string& folder);
float SoundSeconds(const std::string& clip);   // its length; 0 and a logged error if there is no such sound
void OpenSoundDevice();                        // once the sounds are found, before the game is made: so nothing begins unheard
void CloseSoundDevice();
void RenewSoundDevice();   // once a picture: where the device was pulled out, the sound goes on with the next one
constexpr int kRecordedRate = 44100;
void OpenSoundRecorder();                       // in place of a device: nothing sounds but what RecordSound asks for
std::vector<int16_t> RecordSound(int frames);   // goes on so far; left and right take turns
void HoldSound(bool);                           // all of it, until it is let go on

class Voice {   // one sound that plays
 public:
  Voice();
  ~Voice();
  void Swap(Voice&);
  void Start(const std::string& clip, float fromSecond, bool loop, bool streamed, float volume, float pitch);
  void Set(float volume, float pitch);
  void Cut();          // fades at once and is gone
  bool Lost() const;   // there is another device since it started
  void Feed();         // streamed sound needs this at least once a second

 private:
  struct Stream;
  std::unique_ptr<Stream> stream;
  unsigned source = 0;
  int device = 0;
};
