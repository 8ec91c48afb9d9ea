/*
 * Passes what a source is asked to play on to the world's Sounds, and keeps the clip and the
 * paused state itself. Play is a CrossFade of 0 seconds to the present clip.
 */
#include "engine/sound/SoundSource.h"

#include "engine/World.h"
#include "engine/sound/Sounds.h"

namespace engine {

void SoundSource::Play() { CrossFade(clip, 0); }

void SoundSource::PlayOnce(const Asset<SoundClip>& sound, float itsVolume, float pan) {
  if (isActive() && sound) world().Get<Sounds>().PlayOnce(*this, sound, itsVolume, pan);
}

void SoundSource::CrossFade(const Asset<SoundClip>& next, float seconds) {
  clip = next;
  isPaused_ = false;
  // An inactive source only remembers the clip, which a later Play can then start.
  if (isActive()) world().Get<Sounds>().CrossFade(*this, seconds);
}

void SoundSource::Stop() {
  isPaused_ = false;
  world().Get<Sounds>().Stop(*this);
}

bool SoundSource::IsPlaying() const { return !isPaused_ && world().Get<Sounds>().HasClipOf(*this); }

bool SoundSource::IsStandingStill() const { return isPaused_ || object().IsHeld(); }

void SoundSource::WhenSwitchedOn() {
  if (playsWhenSwitchedOn) Play();
}

}  // namespace engine
