/*
 * Switches the boss on and moves it to its height; only when that move ends do all skeletons play
 * the attack and the lightning come on.
 */
#include "bosses/unused/BossTutorial.h"

#include "engine/SceneObject.h"
#include "engine/motion/Tween.h"

namespace game {
namespace {

constexpr float kHeight = -2.11f;
constexpr float kTimeToCome = 5;  // s

}  // namespace

void BossTutorial::Show() {
  object().Switch(true);
  Tween::MoveY(object(), kHeight, kTimeToCome).Then([this] { Attack(); });
  skeletonAnimation.at(0)->clipEvent.Add(this, &BossTutorial::HandleEvent);
}

void BossTutorial::Attack() {
  for (const Ref<Skeleton>& skeleton : skeletonAnimation) skeleton->Play(0, attack);
  for (const Ref<SceneObject>& lightning : TiaSet) lightning->Switch(true);
}

}  // namespace game
