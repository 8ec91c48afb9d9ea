#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/skeleton/Bone.h"
#include "weapons/guns/CacheGunProfile.h"

namespace game {

// A gun in a soldier's hands. Clips and skins are named as in the soldier's skeleton.
class KorrinWeapon : public Component {
 public:
  std::vector<std::string> SkinGun;  // by rank
  std::string anim = "Aim";
  std::string idle = "Idle";
  std::string idle_sit = "Idle_Sit";
  std::vector<std::string> anim_runs_normal{"Run", "Run_Back"};
  std::vector<std::string> amim_shoot;  // by rank
  std::string Victory1 = "Victory1";
  std::string Victory2 = "Victory2";
  bool throwsCases = false;  // with every shot

  std::unique_ptr<CacheGunProfile> cacheGunProfile;
  Ref<PlayerMain> player;

  virtual void OnInit(WeaponProfile& profile, PlayerMain& player);
  virtual void OnUpdate(float /*deltaTime*/) {}  // each frame, for the gun in use
  virtual void OnShootBullet() {}
  virtual void OnShootBullet2() {}  // the second muzzle
  virtual void OnShootUpdate(float /*deltaTime*/) {}
  virtual void OnRelease() {}      // no longer in use
  virtual void OnResetBullet() {}  // taken up

  bool IsGrounded() const;
  const std::string& GetSkin(int rank) const { return SkinGun.at(rank); }
  const std::string& GetAnimShoot() const;
  Vec2 GetOriginGun() const;

  BOOST_DESCRIBE_CLASS(KorrinWeapon, (),
                       (SkinGun, anim, idle, idle_sit, anim_runs_normal, amim_shoot, Victory1,
                        Victory2, throwsCases),
                       (), ())

 protected:
  Bone boneOriginGun;
};

}  // namespace game
