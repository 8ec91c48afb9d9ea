/*
 * Spins a saw blade, moves it if asked to, and hurts a Korrin on entry. EachFrame waits for
 * isInit, which the first sight sets.
 */
#include "level/traps/LuoiCua.h"

#include <utility>

#include "engine/SceneObject.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"

namespace game {

void LuoiCua::EachFrame() {
  if (isInit && !object().IsHeld())
    object().SetLocalRotation(object().localRotation() + speedRotate);
}

void LuoiCua::BecameVisible() {
  constexpr float kOneWay = 2;  // s
  PlayIfHeard(mAudio);
  isInit = true;
  // Clearing the flag keeps a second sight from starting another movement on top of the first.
  if (std::exchange(isMovePingpong, false))
    Tween::MoveX(object(), tf1->position().x, kOneWay).BackAndForth();
}

void LuoiCua::TriggerEntered(Collider& other) {
  if (IsKorrin(other)) Hurt(other, damage);
}

}  // namespace game
