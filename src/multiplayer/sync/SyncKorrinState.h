#pragma once

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// Tells the other players of a match what this soldier does, so that his copies there do the same.
class SyncKorrinState : public Component {
 public:
  virtual void SendRpc_ThrowGrendeBasic(Vec2 pos, bool flipX) = 0;
  virtual void SendRpc_ThrowGrendeIce(Vec2 pos, bool flipX) = 0;
  virtual void SendRpc_ThrowGrendeFire(Vec2 pos, bool flipX) = 0;
  virtual void SendRpc_ThrowGrendeSmoke(Vec2 pos, bool flipX) = 0;
  virtual void SendRpc_SwitchGun(bool isGunDefault, int id) = 0;
  virtual void SendRpc_OnInvisible() = 0;
  virtual void SendRpc_OnVisible() = 0;
  virtual void SendRpc_CallEyeBotSupport() = 0;
  virtual void SendRpc_CreateRainBomb(Vec2 pos) = 0;

  virtual void SendRpc_CreateM4A1(Vec2 pos, Vec2 direction) = 0;
  virtual void SendRpc_CreateMachine(Vec2 pos, Vec2 direction) = 0;
  virtual void SendRpc_CreateICE(Vec2 pos, Vec2 direction) = 0;
  virtual void SendRpc_CreateSpread(Vec2 pos, Vec2 direction, float offsetAngle) = 0;
  virtual void SendRpc_CreateMGL140(Vec2 pos, Vec2 direction) = 0;
  virtual void SendRpc_CreateBulletCt9(Vec2 pos, Vec2 direction) = 0;
  virtual void SendRpc_CreateBulletFc(Vec2 pos, Vec2 direction) = 0;
  virtual void SendRpc_CreateSniper(Vec2 pos, Vec2 direction) = 0;

  virtual void SendRpc_FlameGun_ChangeFireActiveStatus(bool isActive) = 0;
  virtual void SendRpc_FlameGun_ChangeFirePos(Vec2 pos, Vec2 direction) = 0;
  virtual void SendRpc_LaserGun_ChangeFireActiveStatus(bool isActive) = 0;
  virtual void SendRpc_LaserGun_ChangeFirePos(Vec2 pos, Vec2 direction) = 0;
  virtual void SendRpc_ThunderGun_OnCreateBullet(Vec2 start, Vec2 end) = 0;
  virtual void SendRpc_ThunderGun_OnRelease() = 0;
};

}  // namespace game
