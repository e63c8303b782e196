/*
 * Plays named .ogg files through OpenAL. FindSounds fills a table of names, and opening a device
 * hands a copy of it to a background task that decodes the short files, so the table has to be
 * filled first. BufferOf collects that work when a buffer is first wanted and keeps one buffer per
 * sound. A Voice plays either such a shared buffer or a Stream, which reads pieces from disk and
 * lives on calls of Feed. Sources and buffers end with their device, so each Voice notes the count
 * of opened devices to tell whether its source still exists.
 */
#include "platform/devices/mixer.h"
#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <chrono>
#include <filesystem>
#include <future>
#include <sndfile.h>
#include "platform/objects/log.h"

struct Samples {
  std::vector<int16_t> values;
  int channels, rate;
};
// Length and buffer are filled in on first use, and 0 means not yet. Closing the device resets the
// buffer but not the length, which depends on the file alone.
struct Sound {
  std::string path;
  float seconds = 0;
  ALuint buffer = 0;
};
static std::map<std::string, Sound> sounds;
static std::future<std::map<std::string, Samples>> decoding;   // all effects, while the game starts
static std::map<std::string, Samples> decoded;
static std::vector<ALuint> released;   // faded, but perhaps not at their end yet
static int devices = 0;                // opened until now

static bool Heard() { return alcGetCurrentContext(); }
static ALenum Format(int channels) { return channels == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16; }

// ---- files
using File = std::unique_ptr<SNDFILE, int (*)(SNDFILE*)>;
static File Open(const std::string& path, SF_INFO& info) { return File(sf_open(path.c_str(), SFM_READ, &info), sf_close); }

static Samples Decode(const std::string& path) {
  SF_INFO info{};
  File file = Open(path, info);
  Samples samples{std::vector<int16_t>(info.frames * info.channels), info.channels, info.samplerate};
  sf_readf_short(file.get(), samples.values.data(), info.frames);
  return samples;
}

void FindSounds(const std::string& folder) {
  sounds.clear();
  if (!std::filesystem::is_directory(folder)) return LogError("no folder of sounds: " + folder);
  for (auto& entry : std::filesystem::directory_iterator(folder))
    if (entry.path().extension() == ".ogg") sounds[entry.path().stem()].path = entry.path();
}
static std::map<std::string, Samples> DecodeEffects(const std::map<std::string, Sound>& from) {
  constexpr uintmax_t most = 400'000;   // bytes; what is longer is music
  std::map<std::string, Samples> all;
  std::error_code error;
  // A size that can't be read comes back as the largest number, so such a file is left out here.
  for (auto& [name, sound] : from)
    if (std::filesystem::file_size(sound.path, error) < most) all[name] = Decode(sound.path);
  return all;
}
float SoundSeconds(const std::string& clip) {
  auto found = sounds.find(clip);
  if (found == sounds.end()) {
    LogError("no sound named " + clip);
    return 0;
  }
  Sound& sound = found->second;
  SF_INFO info{};
  if (!sound.seconds && Open(sound.path, info)) sound.seconds = static_cast<float>(info.frames) / info.samplerate;
  return sound.seconds;
}

static ALuint BufferOf(const std::string& clip) {
  Sound& sound = sounds[clip];
  if (sound.buffer) return sound.buffer;
  // Waits for the whole batch if it isn't done. Afterwards the future is no longer valid, so this
  // happens once per opened device.
  if (decoding.valid()) decoded = decoding.get();
  auto found = decoded.find(clip);
  // Music isn't in the batch and is decoded on the spot. Effects are moved out and erased, since
  // OpenAL keeps its own copy of the samples.
  const Samples samples = found != decoded.end() ? std::move(found->second) : Decode(sound.path);
  decoded.erase(clip);
  alGenBuffers(1, &sound.buffer);
  alBufferData(sound.buffer, Format(samples.channels), samples.values.data(), samples.values.size() * 2, samples.rate);
  return sound.buffer;
}

// ---- the device
static void Open(ALCdevice* device, const ALCint* format) {
  ALCcontext* context = device ? alcCreateContext(device, format) : nullptr;
  if (!context || !alcMakeContextCurrent(context)) {
    if (device) alcCloseDevice(device);
    return LogNote("No sound device was found: the game is silent.");
  }
  ++devices;
  alListenerf(AL_GAIN, 1.6f);   // both levels begin at half; the output's limiter catches what is too loud at full
  decoding = std::async(std::launch::async, DecodeEffects, sounds);
}
void OpenSoundDevice() { Open(alcOpenDevice(nullptr), nullptr); }
void OpenSoundRecorder() {
  constexpr ALCint format[] = {
      ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_SHORT_SOFT, ALC_FREQUENCY, kRecordedRate, 0};
  Open(alcLoopbackOpenDeviceSOFT(nullptr), format);
}
std::vector<int16_t> RecordSound(int frames) {
  std::vector<int16_t> heard(frames * 2);
  alcRenderSamplesSOFT(alcGetContextsDevice(alcGetCurrentContext()), heard.data(), frames);
  return heard;
}
// The context is let go before it is destroyed, and the device is closed last. The numbers in
// released and in each sound mean nothing to the next device, so they are dropped.
void CloseSoundDevice() {
  if (decoding.valid()) decoding.wait();
  ALCcontext* context = alcGetCurrentContext();
  if (!context) return;
  ALCdevice* device = alcGetContextsDevice(context);
  alcMakeContextCurrent(nullptr);
  alcDestroyContext(context);
  alcCloseDevice(device);
  released.clear();
  for (auto& [name, sound] : sounds) sound.buffer = 0;
}
void RenewSoundDevice() {
  constexpr auto often = std::chrono::seconds(2);
  static std::chrono::steady_clock::time_point tried;
  // Once a device has been opened, having none counts as lost: after a failed attempt this tries
  // again every two seconds.
  ALCint there = Heard() || !devices;   // without one at the start the game stays silent
  if (Heard()) alcGetIntegerv(alcGetContextsDevice(alcGetCurrentContext()), ALC_CONNECTED, 1, &there);
  if (there || std::chrono::steady_clock::now() - tried < often) return;
  tried = std::chrono::steady_clock::now();
  CloseSoundDevice();
  if (ALCdevice* next = alcOpenDevice(nullptr)) Open(next, nullptr);
}
void HoldSound(bool on) {
  if (!Heard()) return;
  ALCdevice* device = alcGetContextsDevice(alcGetCurrentContext());
  if (alcIsExtensionPresent(device, "ALC_SOFT_pause_device")) (on ? alcDevicePauseSOFT : alcDeviceResumeSOFT)(device);
}

static ALint Get(ALuint source, ALenum what) {
  ALint value = 0;
  alGetSourcei(source, what, &value);
  return value;
}
// Stopping marks all queued pieces as processed, and only then can they be unqueued. Streamed
// pieces belong to the source and are deleted; a buffer from BufferOf is shared and only detached.
static void Empty(ALuint source) {
  alSourceStop(source);
  for (int left = Get(source, AL_SOURCE_TYPE) == AL_STREAMING ? Get(source, AL_BUFFERS_QUEUED) : 0; left > 0; --left) {
    ALuint buffer;
    alSourceUnqueueBuffers(source, 1, &buffer);
    alDeleteBuffers(1, &buffer);
  }
  alSourcei(source, AL_BUFFER, 0);
}
static ALuint TakeSource() {
  for (ALuint& old : released)
    if (Get(old, AL_SOURCE_STATE) != AL_PLAYING) {
      // The last entry fills the gap: of 5, 7, 9 with 5 finished, 9, 7 remain. The loop must end
      // here, as the list has become shorter.
      ALuint source = std::exchange(old, released.back());
      released.pop_back();
      Empty(source);
      return source;
    }
  ALuint source = 0;
  alGenSources(1, &source);
  return source;
}

// ---- a long sound, read piece by piece; its last sample is followed by its first
struct Voice::Stream {
  // Sixteen pieces of a tenth of a second: 1.6 seconds are queued ahead.
  static constexpr int kPieces = 16, kPerSecond = 10;
  // Stands before the file because opening the file fills it in, and members are initialized in
  // this order.
  SF_INFO info{};
  File file;
  bool loop;
  ALuint buffers[kPieces];
  std::vector<int16_t> piece;

  Stream(const Sound& sound, float fromSecond, bool loop) : file(Open(sound.path, info)), loop(loop) {
    alGenBuffers(kPieces, buffers);
    sf_seek(file.get(), static_cast<sf_count_t>(fromSecond * info.samplerate), SEEK_SET);
  }
  void Queue(ALuint source, ALuint buffer) {   // its next piece; at the end the buffer goes
    if (Fill(buffer)) alSourceQueueBuffers(source, 1, &buffer);
    else alDeleteBuffers(1, &buffer);
  }

 private:
  // A looping sound runs over its end within a piece: if 4410 frames are wanted and 1000 are left,
  // the other 3410 come from the start, without a gap. Otherwise the last piece is just shorter,
  // and false means nothing was left.
  bool Fill(ALuint buffer) {
    sf_count_t frames = info.samplerate / kPerSecond, got = 0;
    piece.resize(frames * info.channels);
    auto read = [&] {
      const sf_count_t more = sf_readf_short(file.get(), piece.data() + got * info.channels, frames - got);
      got += more;
      return more > 0;
    };
    while (got < frames) {
      if (read()) continue;
      if (!loop) break;
      sf_seek(file.get(), 0, SEEK_SET);
      if (!read()) break;   // there is nothing in it
    }
    alBufferData(buffer, Format(info.channels), piece.data(), got * info.channels * 2, info.samplerate);
    return got > 0;
  }
};

Voice::Voice() = default;
Voice::~Voice() { Cut(); }
void Voice::Swap(Voice& other) {
  std::swap(stream, other.stream);
  std::swap(source, other.source);
  std::swap(device, other.device);
}

void Voice::Start(const std::string& clip, float fromSecond, bool loop, bool streamed, float volume, float pitch) {
  Cut();
  // Noted even if nothing will sound, and before Set, which does nothing for a voice that counts
  // as lost.
  device = devices;
  auto found = sounds.find(clip);
  if (!Heard() || found == sounds.end()) return;
  source = TakeSource();
  // A source used before still has the volume 0 that Cut gave it.
  Set(volume, pitch);
  // A stream repeats in Fill. Looping the source would repeat its queue, and no piece would ever
  // count as processed.
  alSourcei(source, AL_LOOPING, loop && !streamed);
  if (streamed) {
    stream = std::make_unique<Stream>(found->second, fromSecond, loop);
    for (ALuint buffer : stream->buffers) stream->Queue(source, buffer);
  } else {
    alSourcei(source, AL_BUFFER, BufferOf(clip));
    alSourcef(source, AL_SEC_OFFSET, fromSecond);
  }
  alSourcePlay(source);
}

bool Voice::Lost() const { return device != devices; }
void Voice::Feed() {
  if (!stream || !Heard() || Lost()) return;
  for (int done = Get(source, AL_BUFFERS_PROCESSED); done > 0; --done) {
    ALuint buffer;
    alSourceUnqueueBuffers(source, 1, &buffer);
    stream->Queue(source, buffer);
  }
  // A queue that ran dry stops the source, and new pieces don't start it again. At the true end
  // nothing is queued, so it stays stopped.
  if (Get(source, AL_SOURCE_STATE) == AL_STOPPED && Get(source, AL_BUFFERS_QUEUED)) alSourcePlay(source);   // the game stood still
}

void Voice::Set(float volume, float pitch) {
  if (!source || !Heard() || Lost()) return;
  alSourcef(source, AL_GAIN, volume);
  alSourcef(source, AL_PITCH, pitch);
}

// The mixer turns a changed volume down evenly during its next piece of output; a source that is stopped would click.
void Voice::Cut() {
  // The source plays on unheard until TakeSource finds it at its end, which is why looping is
  // turned off. Its queued pieces stay with it, though the stream and its file go now. A source of
  // an earlier device is merely forgotten.
  if (source && Heard() && !Lost()) {
    alSourcef(source, AL_GAIN, 0);
    alSourcei(source, AL_LOOPING, false);
    released.push_back(source);
  }
  source = 0;
  stream.reset();
}
