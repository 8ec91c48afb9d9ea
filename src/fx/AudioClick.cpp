#include "fx/AudioClick.h"

#include "engine/SceneObject.h"
#include "fx/SoundSettings.h"

namespace game {

void AudioClick::AtStart() {
  if (Instance() != this) return object().Destroy();  // one came along from an earlier scene
  object().OutliveScenes();
  object().RunWhileHeld(true);
}

void AudioClick::Play(const Ref<SoundSource>& source) {
  if (IsSoundOn()) source->Play();
}

}  // namespace game
