#pragma once

#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class BulletEnemy;
class PlayerMain;
class RocketEnemy;

// Owns every projectile but grenades and bombs. Nothing is destroyed while a level runs: a spent
// bullet waits in its pool for the next shot.
class BulletManager : public Component {
 public:
  bool isInit = false;

  void InitObject();
  void LoadAndCreateBullet(PlayerMain& player);
  void LoadAndCreateBulletEyeBot();
  void UpdateObject(float deltaTime);
  void FixedUpdateObject(float deltaTime);
  void Pause();
  void Resume();
  void DestroyAll();
  void DestroyObject();

  Ref<BulletEnemy> CreateBulletEnemy(int type, Vec2 direction, Vec2 pos, float Damage, float Speed,
                                     float angle);
  Ref<RocketEnemy> CreateRocketEnemy(Vec2 pos);

  void CreateM4A1(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateMachine(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateICE(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateSpread(PlayerMain& player, Vec2 pos, Vec2 Direction, float offsetAngle, bool hasDamage);
  void CreateMGL140(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateBulletCt9(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateSniper(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateBulletFc(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateEyeBotBullet(PlayerMain& player, Vec2 pos, Vec2 Direction, float Damaged, float Speed);
};

}  // namespace game
