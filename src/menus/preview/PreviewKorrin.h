#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/skeleton/Bone.h"
#include "menus/weapons/ETypeWeapon.h"

namespace game {

class LightningBoltScript;
class PreviewBullet;

// The soldier on the stage. He repeats the clip of the weapon that is shown, and its events fire.
// For a special gun he first runs in and picks it up.
class PreviewKorrin final : public Component {
 public:
  struct SkinWeapon {
    std::array<std::string, 6> SkinGun;
    BOOST_DESCRIBE_CLASS(SkinWeapon, (), (SkinGun), (), ())
  };
  struct ShootPreview {
    std::array<std::string, 3> Anim;  // by rank
    BOOST_DESCRIBE_CLASS(ShootPreview, (), (Anim), (), ())
  };

  Ref<Skeleton> skeletonAnimation;
  std::array<SkinWeapon, 3> SkinPrimary, SkinSpecial;  // by rank
  std::array<ShootPreview, 6> AnimPrimaryShoot, AnimSpecialShoot;
  std::string animStand, animRun, AnimGrenade;
  std::array<std::string, 3> AnimKnife;
  Ref<SceneObject> objFireGun, objLaser, objAimLine;
  std::array<Ref<LightningBoltScript>, 2> thunderGun;      // to the first dummy
  std::array<Ref<LightningBoltScript>, 2> thunderConnect;  // from there to the others
  std::array<Ref<SceneObject>, 3> tfEnemy;
  float defaultPosX = -235;
  float startRunPosX = -400;

  void OnInit();
  void OnSetSkinByRank(ETypeWeapon type, int id, int rank);
  void OnSetSkin(ETypeWeapon type, int id, int /*Level*/, int RankUpped) {
    OnSetSkinByRank(type, id, RankUpped);
  }
  void OnShow(ETypeWeapon type, int id, int Level, int RankUpped);
  void OnUpdate(float deltaTime);
  void HandleEvent(TrackEntry& entry, const std::string& event);
  Routine CreateBulletMachineGun(Vec2 pos1, Vec2 pos2);

  BOOST_DESCRIBE_CLASS(PreviewKorrin, (),
                       (skeletonAnimation, SkinPrimary, SkinSpecial, AnimPrimaryShoot,
                        AnimSpecialShoot, animStand, animRun, AnimGrenade, AnimKnife, objFireGun,
                        objLaser, objAimLine, thunderGun, thunderConnect, tfEnemy, defaultPosX,
                        startRunPosX),
                       (), ())

 private:
  const std::string& ShootClip() const;
  void StartRunning();
  void Run(float deltaTime);
  void StartShooting();
  void StandAt(float x);
  void ShowStreams(int specialGun);
  void FollowTip();
  void Shoot();
  void ShootRockets();
  PreviewBullet& Fire(Vec2 from, float degrees = 0) const;

  std::array<Bone, 6> GunTipBonePrimary, GunTipBoneSpecial;
  Bone GunTipMachineGun;  // its second muzzle
  std::array<Bone, 3> GunTipRocket;
  std::string SkinCurrent;
  ETypeWeapon EWeapon{};
  int IDWeapon = 0;
  int LevelWeapon = 0;
  int rankCurrent = 0;
  bool isInit = false;
  bool isMoving = false;
  float timeMoving = 0;  // s
};

}  // namespace game
