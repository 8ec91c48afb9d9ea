#pragma once

#include "weapons/guns/ContinuousGun.h"

namespace game {

// A gun that holds a flame or a beam to its muzzle.
class StreamGun : public ContinuousGun {
 public:
  Ref<SceneObject> ObjectFire;  // points along its right axis

  void OnRelease() final { ChangeFireActiveStatus(false); }
  // The copy of a remote soldier is told both.
  void ChangeFireActiveStatus(bool isActive);
  void ChangeFirePos(Vec2 pos, Vec2 directionGun);
  virtual void OnCreateBullet() = 0;  // each frame of the stream

  BOOST_DESCRIBE_CLASS(StreamGun, (KorrinWeapon), (ObjectFire), (), ())

 protected:
  using TellStatus = void (SyncKorrinState::*)(bool isActive);
  using TellPos = void (SyncKorrinState::*)(Vec2 pos, Vec2 direction);
  StreamGun(std::string_view tip, TellStatus tellStatus, TellPos tellPos)
      : ContinuousGun(tip), tellStatus_(tellStatus), tellPos_(tellPos) {}

 private:
  void Work() final;
  void Rest() final { ChangeFireActiveStatus(false); }

  const TellStatus tellStatus_;
  const TellPos tellPos_;
  Shot last_;
};

}  // namespace game
