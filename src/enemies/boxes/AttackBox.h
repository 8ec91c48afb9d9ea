#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>
#include <vector>

#include "core/CachingComponent.h"
#include "weapons/EWeapon.h"

namespace game {

// A bite, a flame, a claw: an area that hurts who touches it while its owner has it armed.
class AttackBox : public CachingComponent {
 public:
  Ref<Collider> collider;  // a trigger; else the one on its own object
  bool isOneHit = true;    // hurts once for each entry; else in every physics step
  std::vector<std::string> listTargetTag;
  EWeapon weapon = EWeapon::NONE;
  float _damage = 0;
  bool flowMode = false;  // the damage grows with the difficulty
  bool isAttack = false;  // armed

  void AddTargetTag(const std::string& tag);
  void Active(float damage, bool oneHit, std::function<void()> callbackAttack = {});
  void Deactive();

  void TriggerEntered(Collider& other) override;
  void TriggerHeld(Collider& other) override;

  BOOST_DESCRIBE_CLASS(AttackBox, (),
                       (collider, isOneHit, listTargetTag, weapon, _damage, flowMode), (), ())

 private:
  void Hurt(Collider& other);
  void SwitchArea(bool on);

  std::function<void()> callbackAttack_;  // after each hit
};

}  // namespace game
