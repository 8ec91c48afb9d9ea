#pragma once

#include "core/SingletonGame.h"
#include "engine/Resources.h"

namespace engine {
class SoundClip;
}

namespace game {

// Plays single sounds, in every scene.
class AudioController : public SingletonGame<AudioController> {
 public:
  void PlaySound(const Asset<SoundClip>& clip, float volume);
  void PlaySound_P(const Asset<SoundClip>& clip, float volume);  // of the soldier
  void PlayLoopSound_P(const Asset<SoundClip>& clip);
  void StopAudio_P();
};

}  // namespace game
