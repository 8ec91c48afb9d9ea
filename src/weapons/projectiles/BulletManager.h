/*
 * Declares the calls that put shots into the air: a Create method says what to fire, from where
 * and which way, and a pool of reusable copies backs each kind. The private Kind ties this
 * together, as it numbers both the traits and the pools. Ordinary gun shots get their speed and
 * damage from the gun in the player's hand, while other shots are told theirs by the caller. What
 * is returned may later fly again as another shot, so it should not be held beyond one flight.
 */
#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <functional>

#include "core/Copies.h"
#include "engine/Component.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

class BulletEnemy;
class BulletWithTail;
class Drone;
class PlayerMain;
class RocketBossType1;
class RocketEnemy;
class RocketPlayer;
// A scoped enum has int beneath it unless told otherwise, so this declaration is enough to pass
// one by value.
enum class ETypeBullet;

// Owns every projectile but grenades and bombs. Nothing is destroyed while a level runs: a spent
// bullet waits for the next shot.
class BulletManager : public Component {
 public:
  // Only marks that InitObject has run; filling the pools is left to the two LoadAndCreate
  // methods.
  bool isInit = false;

  void InitObject() { isInit = true; }
  // Make the first bullets ahead.
  void LoadAndCreateBullet(PlayerMain& player);
  void LoadAndCreateBulletEyeBot();
  void UpdateObject(float deltaTime);
  void FixedUpdateObject(float deltaTime);
  void Pause();
  void Resume();
  void DestroyAll();     // clears the field; the eye-bot's bullets fly on while the game does
  void DestroyObject();  // at the end of the scene

  Ref<BulletEnemy> CreateBulletEnemy(int type, Vec2 direction, Vec2 pos, float Damage, float Speed,
                                     float angle);
  void CreateBulletAnim(ETypeBullet type, Vec2 pos, Vec2 direction, float Damage, float Speed);
  // Speed comes before damage here, but after it in CreateBulletLightning. All are floats, so a
  // swap compiles without a word.
  void CreateBulletSungCoi(float speed, float damage, float timeRotateToTaget, Vec2 pos,
                           Vec2 direction);
  void CreateBulletLightning(float damage, float speed, Vec2 pos, Vec2 direction);
  void CreateBulletFlash(float damage, float speed, Vec2 pos, Vec2 direction);
  void CreateBulletBeSung(float speed, float damage, Vec2 pos, Vec2 direction, float scale);
  Ref<BulletWithTail> CreatBulletWithTail(Vec2 direction, Vec2 pos, float Damage, float Speed);
  Ref<BulletWithTail> CreatBulletWithTail2(Vec2 direction, Vec2 pos, float Damage, float Speed);

  RocketEnemy& CreateRocketEnemy(Vec2 pos);  // to be fired with `SetFire`
  RocketBossType1& CreateRocketBossType1(const Ref<SceneObject>& target, float damage, float speed,
                                         Vec2 direction, Vec2 pos, float timeDelayTarget);
  void CreateRocketThuyen(float damage, float speed, Vec2 pos, Vec2 direction);
  Drone& CreateDrone(float damage, float speed, Vec2 pos, std::function<void()> hideAction);

  // No speed or damage is passed: DirectBullet::OnInit reads them from the player's current
  // weapon, which must therefore still be the gun that fires.
  void CreateM4A1(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateMachine(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateICE(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  // DirectBullet::OnInit turns Direction by offsetAngle, so pellets of one aim can spread.
  void CreateSpread(PlayerMain& player, Vec2 pos, Vec2 Direction, float offsetAngle,
                    bool hasDamage);
  void CreateMGL140(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateBulletCt9(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateBulletFc(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  void CreateBulletFcPath2(PlayerMain& player, Vec2 pos, Vec2 direction, float angle,
                           const Ref<Collider>& igroneColl, bool hasDamage);
  void CreateSniper(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage);
  RocketPlayer& CreateRocketPlayer(PlayerMain& player, Vec2 pos);
  // Unlike the player's own shots, this one is given its damage and speed by the caller.
  void CreateM4A1ForNPC(PlayerMain& player, Vec2 pos, Vec2 Direction, float Damaged, float Speed);
  void CreateEyeBotBullet(PlayerMain& player, Vec2 pos, Vec2 Direction, float Damaged, float Speed);

  BOOST_DESCRIBE_CLASS(BulletManager, (), (), (), ())

 private:
  // In the order in which they move.
  enum Kind {
    // The values are indices as well as an order, so a new kind needs its row at the same place in
    // kTraits.
    kTail,
    kTail2,
    kEnemy,
    kSungCoi,
    kM4A1,
    kMachine,
    kIce,
    kSpread,
    kMGL140,
    kCt9,
    kSniper,
    kFc,
    kRocket,
    kFcPath2,
    kLightning,
    kFlash,
    kBeSung,
    kAnim,
    kRocketEnemy,
    kRocketBoss,
    kRocketThuyen,
    kDrone,
    kEyeBot,
    // Must stay last: counting from 0, kEyeBot is 22 and this is 23, the size of both arrays.
    kKinds
  };
  struct Traits;
  static const std::array<Traits, kKinds> kTraits;

  // The pools know their copies only as Projectile, so T must be the type that this kind really
  // holds.
  template <class T>
  T& Take(Kind kind, Vec2 pos);
  void Shoot(Kind kind, PlayerMain& player, Vec2 pos, Vec2 Direction, float offsetAngle,
             bool hasDamage);
  Ref<BulletWithTail> CreateTail(Kind kind, Vec2 direction, Vec2 pos, float Damage, float Speed);
  void ShakeCamera(Kind kind) const;
  template <class Which, class Call>
  void ForEachInUse(const Which& which, const Call& call);

  // One pool for each Kind, so a spent copy is only reused for a shot of its own kind.
  std::array<Copies<Projectile>, kKinds> copies_;
};

}  // namespace game
