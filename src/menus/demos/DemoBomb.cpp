/*
 * Ends a demonstration bomb in one of two ways: by a blast when it touches a collider, or quietly
 * when its time runs out.
 */
#include "menus/demos/DemoBomb.h"

#include "menus/demos/DemoSpecialSkillManager.h"

namespace game {
namespace {

constexpr float kLife = 2;  // s
constexpr Vec2 kBlastAbove{0, 1.2f};

}  // namespace

void DemoBomb::WhenSwitchedOn() {
  After(kLife, [this] { OnHide(); });
}

void DemoBomb::TriggerEntered(Collider&) {
  // The blast is placed before the bomb is hidden, 1.2 units above where it struck.
  DemoSpecialSkillManager::Instance()->CreateEffect(object().localPosition() + kBlastAbove, true);
  OnHide();
}

}  // namespace game
