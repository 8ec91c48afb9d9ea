/*
 * Declares the component that stands between the soldier and the guns of one slot. It holds the
 * guns, the names of the clips and two bones of the skeleton, and its getters choose among them by
 * the player's state at the moment of the call. The names come back as references into this
 * component or its current gun, so they must not outlive it.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/skeleton/Bone.h"

namespace game {

class KorrinWeapon;
class PlayerMain;

// Holds all guns of one slot. Order of the guns: EWeaponProfile.
class GunPlayer : public Component {
 public:
  // Two clips for one action; Choose takes the one that fits the player's state.
  struct Pose {
    std::string stand, sit;
    BOOST_DESCRIBE_CLASS(Pose, (), (stand, sit), (), ())
  };

  // The index is the gun's id, and the profile lists are read with the same one.
  std::vector<Ref<KorrinWeapon>> ListWeapon;
  std::string anim_parachute = "Parachute";
  std::string anim_jumpFreeze = "Freeze";
  std::string anim_dead = "Death";
  std::vector<std::string> anim_jumps_normal{"Jump_Start", "Jump_Air", "Jump_Land"};
  std::string anim_jumps_jetpack = "Jetpack";
  // IDKnife is the index: 0 hammer, 1 axe, 2 sword.
  std::vector<Pose> knife{{"Melee_Hammer", "Melee_Hammer_Sit"},  // by melee weapon
                          {"Melee_Axe", "Melee_Axe_Sit"},
                          {"Melee_Sword", "Melee_Sword_Sit"}};
  Pose thrownGrenade{"Throw", "Throw_Sit"};
  // Not among the described members, so it must be set in code before either setup method runs.
  Ref<PlayerMain> player;

  KorrinWeapon& WeaponCurrent() const;
  bool Has(int id) const;
  // `optionLevel` matters only if `useOptionLevel` is true, and then for the damage alone.
  void OnInitGunDefault(int id, bool useOptionLevel, int optionLevel);
  void OnInitGunSpecial();

  Vec2 GetOriginJump() const;  // where airborne shots start
  Vec2 GetHandPos() const;     // where grenades start
  const std::string& GetAnimRun(bool isRunBack) const;
  const std::string& GetAnimIdle() const;
  // 0 is the start, 1 the air and 2 the landing.
  const std::string& GetAnimJump(int index) const;
  const std::string& GetAnimFreeze() const { return anim_jumpFreeze; }
  const std::string& GetAnimKnife() const;
  const std::string& GetAnimThrowGrenades() const;

  BOOST_DESCRIBE_CLASS(GunPlayer, (),
                       (ListWeapon, anim_parachute, anim_jumpFreeze, anim_dead, anim_jumps_normal,
                        anim_jumps_jetpack, knife, thrownGrenade),
                       (), ())

 private:
  bool IsSitting() const;
  const std::string& Choose(const Pose& pose) const { return IsSitting() ? pose.sit : pose.stand; }
  void FindBones();

  // Both are found during setup, but their positions are read anew at each call.
  Bone gunTipHand;
  Bone originJump;
};

}  // namespace game
