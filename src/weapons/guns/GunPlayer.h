#pragma once

#include <array>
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
  struct Pose {
    std::string stand, sit;
  };

  std::vector<Ref<KorrinWeapon>> ListWeapon;
  std::string anim_parachute, anim_jumpFreeze, anim_dead;
  std::vector<std::string> anim_jumps_normal;  // take-off, in the air, landing
  std::string anim_jumps_jetpack;
  std::vector<Pose> knife;  // by melee weapon
  Pose thrownGrenade;
  Ref<PlayerMain> player;

  KorrinWeapon& WeaponCurrent() const;
  void OnInitGunDefault(int id, bool useOptionLevel, int optionLevel);
  void OnInitGunSpecial();

  Vec2 GetOriginJump() const;  // where airborne shots start
  Vec2 GetHandPos() const;     // where grenades start
  const std::string& GetAnimRun(bool isRunBack) const;
  const std::string& GetAnimIdle() const;
  const std::string& GetAnimJump(int index) const;
  const std::string& GetAnimFreeze() const { return anim_jumpFreeze; }
  const std::string& GetAnimKnife() const;
  const std::string& GetAnimThrowGrenades() const;

 private:
  bool IsSitting() const;

  Bone gunTipHand;
  Bone originJump;
};

}  // namespace game
