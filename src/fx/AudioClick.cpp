#include "fx/AudioClick.h"

#include "engine/SceneObject.h"
#include "fx/SoundSettings.h"

namespace game {

void AudioClick::AtStart() {
  object().OutliveScenes();
  object().RunWhileHeld(true);
}

void AudioClick::Play(const Ref<SoundSource>& source) {
  if (IsSoundOn()) source->Play();
}

}  // namespace game
