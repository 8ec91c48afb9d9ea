#pragma once

#include <boost/describe/class.hpp>

#include "engine/Component.h"
#include "engine/Resources.h"

namespace engine {

class SoundClip;

// Plays sounds from a scene object. Its fields may change at any time and are heard a frame later.
// It falls silent when it is switched off and stands still while its object is held.
class SoundSource : public Component {
 public:
  Asset<SoundClip> clip;
  float volume = 1;       // 0 to 1; also for its one-shots
  float pitch = 1;        // 2 is an octave higher and twice as fast
  float pitchSpread = 0;  // every start is higher or lower by up to this part of the pitch
  bool loop = false;
  bool mute = false;
  bool playsWhenSwitchedOn = false;

  // Plays the clip from its beginning, in place of what it played before.
  void Play();
  // Plays a clip once, over everything that already sounds; `pan` is -1 for the left and 1 for the
  // right. Music stays in the middle.
  void PlayOnce(const Asset<SoundClip>& sound, float itsVolume = 1, float pan = 0);
  // The clip that plays fades out while the next one fades in and takes its place.
  void CrossFade(const Asset<SoundClip>& next, float seconds);
  // Also ends its one-shots.
  void Stop();
  void Pause() { isPaused_ = true; }
  void Resume() { isPaused_ = false; }
  // Whether the clip plays; one-shots don't count.
  bool IsPlaying() const;
  bool IsStandingStill() const;

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override { Stop(); }

 private:
  bool isPaused_ = false;

  BOOST_DESCRIBE_CLASS(SoundSource, (),
                       (clip, volume, pitch, pitchSpread, loop, mute, playsWhenSwitchedOn, Play,
                        Stop, Pause, Resume),
                       (), ())
};

}  // namespace engine
