/*
 * Arms a trigger area and takes health from those it touches. Active stores the damage and
 * switches on collider and object; the physics callbacks then lead to Hurt, and isOneHit decides
 * which of the two gets through.
 */
#include "enemies/boxes/AttackBox.h"

#include <algorithm>

#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameMode.h"
#include "player/ISkill.h"

namespace game {

void AttackBox::AddTargetTag(const std::string& tag) {
  if (std::ranges::count(listTargetTag, tag) == 0) listTargetTag.push_back(tag);
}

void AttackBox::Active(float damage, bool oneHit, std::function<void()> callbackAttack) {
  // Replaces the former callback even when none is given, so an old one can't fire for a new
  // attack.
  callbackAttack_ = std::move(callbackAttack);
  _damage = damage;
  isOneHit = oneHit;
  SwitchArea(true);
}

void AttackBox::Deactive() { SwitchArea(false); }

void AttackBox::SwitchArea(bool on) {
  isAttack = on;
  if (!collider) collider = object().Find<Collider>();
  collider->Switch(on);
  object().Switch(on);
}

void AttackBox::TriggerEntered(Collider& other) {
  if (isOneHit) Hurt(other);
}

void AttackBox::TriggerHeld(Collider& other) {
  if (!isOneHit) Hurt(other);
}

void AttackBox::Hurt(Collider& other) {
  if (std::ranges::count(listTargetTag, TagOf(other)) == 0) return;
  const Ref<ISkill> skill = FindOwner<ISkill>(other);
  const Ref<IHealth> health = FindOwner<IHealth>(other);
  if (!health || (skill && skill->IsInVisible())) return;
  // Damage is passed on as negative health: 10 at a mode factor of 1.5 becomes -15 with flowMode,
  // else -10.
  health->AddHealthPoint(-_damage * (flowMode ? GameMode::GetMode() : 1), weapon);
  if (callbackAttack_) callbackAttack_();
}

}  // namespace game
