#pragma once

#include <vector>

#include "core/SingletonGame.h"
#include "engine/Resources.h"
#include "engine/sound/SoundSource.h"

namespace game {

// Plays music, loops and single sounds, through all scenes. It asks for the player's settings at
// every request; what already sounds goes on.
class AudioController : public SingletonGame<AudioController> {
 public:
  void PlaySound(const Asset<SoundClip>& clip, float volume, float pan = 0);
  void PlaySound_P(const Asset<SoundClip>& clip, float volume);          // of the soldier
  void Play(const Asset<SoundClip>& clip, float volume, float pan = 0);  // whatever he has chosen
  SoundSource& GetAudioS(float volume);  // the one for single sounds of that volume
  SoundSource& AddAudioSource(float volume);
  void PlayLoopSound(const Asset<SoundClip>& clip, float volume, float speed);
  void PlayLoopSound_P(const Asset<SoundClip>& clip);
  void PlayMusic(const Asset<SoundClip>& clip);  // goes on if it already plays

  void StopSound();  // all but the music and the soldier's loop
  void StopListAudioS();
  void StopAudio_P() { audioS_Player->Stop(); }
  void StopMusic() { audioS_Music->Stop(); }
  void StopAll();
  void MuteAll(bool mute);  // single sounds stay audible

  void AtCreation() override;

 private:
  std::vector<Ref<SoundSource>> ListAudioSource;  // for single sounds, by volume
  Ref<SoundSource> audioSource;                   // the loop that everybody shares
  Ref<SoundSource> audioS_Music;
  Ref<SoundSource> audioS_Player;        // the soldier's loop
  const SoundClip* lastClip_ = nullptr;  // of the single sounds; only to compare
  long lastFrame_ = -1;
};

// For what sounds at that place in a level: half as far from the middle as it is in the view.
float PanOf(Vec2 place);

}  // namespace game
