#pragma once

#include <map>
#include <memory>
#include <vector>

#include "engine/Resources.h"

namespace engine {

class SoundClip;
class SoundReader;

// OpenAL behind one door: numbered voices on a device, or rendered into memory in its place.
class SoundOutput {
 public:
  // Most sounds are played at a small part of full volume, so that many fit together. A device
  // plays them louder, and its limiter catches the few moments when they are too many.
  static constexpr float kDeviceGain = 2;

  static std::unique_ptr<SoundOutput> ToDevice(int voices);  // absent without a device
  static std::unique_ptr<SoundOutput> ToMemory(int voices, int rate);
  ~SoundOutput();

  void Start(int voice, const Asset<SoundClip>& clip, float pan);
  void Set(int voice, float gain, float pitch, bool loops, bool isStill);
  void Stop(int voice);
  bool IsSounding(int voice) const;

  // Before the calls of a frame, since a program may run several worlds.
  void MakeCurrent() const;
  void Pause(bool paused);
  // Appends stereo samples; only `ToMemory` can.
  void Render(int length, std::vector<float>& into);

 private:
  struct Context;
  struct Voice;
  struct Takes {
    std::vector<unsigned> buffers;
    size_t next = 0;
  };

  SoundOutput(std::unique_ptr<Context> context, int voices);
  static void Place(Voice& voice, float pan);
  static int StateOf(const Voice& voice);
  unsigned NextTakeOf(const Asset<SoundClip>& clip);
  Takes LoadTakes(const SoundClip& clip);
  void ForgetUnusedBuffers();
  bool Unpack(Voice& voice, unsigned piece);
  void Refill(Voice& voice);

  const std::unique_ptr<Context> context_;
  std::vector<Voice> voices_;
  std::map<Asset<SoundClip>, Takes> takes_;
  std::vector<short> unpacked_;
};

}  // namespace engine
