/*
 * Holds the flame or beam to the muzzle while the gun works, and tells the other players when it
 * moves or is switched.
 */
#include "weapons/guns/StreamGun.h"

#include "engine/SceneObject.h"
#include "multiplayer/sync/SyncKorrinState.h"

namespace game {

void StreamGun::Work() {
  constexpr float kWorthTelling = 0.01f;  // units
  const Shot shot = Aim();
  // Placed before it is switched on, so that it does not appear at its old spot first.
  ChangeFirePos(shot.from, shot.direction);
  ChangeFireActiveStatus(true);
  const bool hasMoved = Distance(shot.from, last_.from) > kWorthTelling ||
                        Distance(shot.direction, last_.direction) > kWorthTelling;
  if (const Ref<SyncKorrinState> others = network(); others && hasMoved)
    std::invoke(tellPos_, *others, shot.from, shot.direction);
  OnCreateBullet();
  last_ = shot;
}

void StreamGun::ChangeFireActiveStatus(bool isActive) {
  // Work and Rest may call this repeatedly; only a real change is sent.
  if (ObjectFire->isSwitchedOn() == isActive) return;
  if (const Ref<SyncKorrinState> others = network()) std::invoke(tellStatus_, *others, isActive);
  ObjectFire->Switch(isActive);
}

void StreamGun::ChangeFirePos(Vec2 pos, Vec2 directionGun) {
  ObjectFire->SetPosition(pos);
  ObjectFire->SetRotation(AngleOf(directionGun));
}

}  // namespace game
