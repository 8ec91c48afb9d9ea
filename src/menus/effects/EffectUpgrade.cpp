/*
 * Places a burst over a given object and switches itself off when the clip completes, so
 * ShowUpgrade has to switch it on again first.
 */
#include "menus/effects/EffectUpgrade.h"

#include "engine/SceneObject.h"
#include "fx/AudioController.h"

namespace game {

void EffectUpgrade::AtCreation() {
  skeleton->clipCompleted.Add(this, [this](TrackEntry&) { object().Switch(false); });
}

void EffectUpgrade::ShowUpgrade(const SceneObject& tf, float scale) {
  object().Switch(true);
  skeleton->object().SetLocalScale({scale, scale});
  skeleton->object().SetPosition(tf.position());
  // Throws if fewer than two clips are named.
  skeleton->Play(0, anim.at(1));
  AudioController::Instance().PlaySound(mAudio, 1);
}

}  // namespace game
