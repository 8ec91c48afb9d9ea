/*
 * Carries an attack box along with a bone until its time is up or the box stops attacking.
 */
#include "bosses/parts/Blow.h"

#include "enemies/boxes/AttackBox.h"
#include "engine/SceneObject.h"

namespace game {

void Blow::Begin(AttackBox& box, const Bone& bone, float damage, float seconds) {
  // The old box must go off before `box_` is overwritten, or nothing here could end it.
  if (IsUnderWay()) box_->Deactive();
  box_ = box;
  bone_ = bone;
  secondsLeft_ = seconds;
  box.object().SetPosition(bone.position());
  box.Active(damage, /*oneHit=*/true, nullptr);
}

bool Blow::Step(float deltaTime) {
  if (!IsUnderWay()) return false;
  box_->object().SetPosition(bone_.position());
  secondsLeft_ -= deltaTime;
  if (secondsLeft_ > 0) return false;
  box_->Deactive();
  return true;
}

bool Blow::IsUnderWay() const { return box_ && box_->isAttack; }

}  // namespace game
