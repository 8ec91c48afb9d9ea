#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "core/Copies.h"
#include "engine/Component.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

class PlayerMain;

// Owns everything that is thrown or dropped, as BulletManager owns what is fired.
class BombManager : public Component {
 public:
  bool isInit = false;

  void InitObject();
  void LoadAndCreateGrenade();  // makes one of each kind ahead
  void UpdateObject(float deltaTime);
  void SetPause();
  void SetResume();
  void DestroyObject();  // at the end of the scene

  void ThrowGrendeBasic(PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage);
  void ThrowGrendeIce(PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage);
  void ThrowGrendeFire(PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage);
  void ThrowGrendeSmoke(PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage);

  void CreateBomb(Vec2 pos, int type, bool isFlip, float damage, float force, float radius_damage);
  void CreateBombV2(Vec2 pos, float damage);
  void CreateBombAirplane(Vec2 pos, float radius, float damage, bool isAirBomb);
  void CreateBombCicle1(float damage, float delay, Vec2 pos, float size);
  void CreateBombBoss4_1(Vec2 pos);

  BOOST_DESCRIBE_CLASS(BombManager, (), (), (), ())

 private:
  // In the order in which they move.
  enum Kind { kBasic, kIce, kFire, kSmoke, kBombV2, kBomb, kAirplane, kCicle1, kBoss4_1, kKinds };

  template <class T>
  T& Take(Kind kind, Vec2 pos);
  void Throw(Kind kind, PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage);

  std::array<Copies<Projectile>, kKinds> copies_;
};

}  // namespace game
