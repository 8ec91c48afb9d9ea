/*
 * Flies a shot along its own right-hand axis at a random speed until it hits something or its
 * second of life is over. Both ends go through OnHide, and a hit also leaves a small blast.
 */
#include "menus/demos/DemoBullet1.h"

#include "menus/demos/DemoSpecialSkillManager.h"

namespace game {
namespace {

constexpr int kSlowest = 8;   // units a second
constexpr int kFastest = 14;  // units a second
constexpr float kLife = 1;    // s
constexpr Vec2 kHitAbove{0, 0.5f};

}  // namespace

void DemoBullet1::WhenSwitchedOn() {
  speed = RandomUpTo(kSlowest, kFastest);
  After(kLife, [this] { OnHide(false); });
}

void DemoBullet1::EachFrame() {
  object().SetLocalPosition(object().localPosition() + object().right() * (speed * FrameTime()));
}

void DemoBullet1::OnHide(bool attack) {
  // A shot that is already off ignores the call, so it cannot leave a second blast.
  if (!object().isSwitchedOn()) return;
  if (attack)
    DemoSpecialSkillManager::Instance()->CreateEffect(object().localPosition() + kHitAbove, false);
  object().Switch(false);
}

}  // namespace game
