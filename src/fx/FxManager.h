#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string_view>
#include <vector>

#include "core/Copies.h"
#include "engine/Component.h"
#include "engine/Random.h"
#include "fx/Fx_Warning.h"

namespace game {

class BaseEnemy;
class Effect;
class FxFire;
class LightningBoltScript;
class PlayerAnGold;
class PlayerEffectJump;
class PlayerMain;

// Shows hits, blasts, flames and marks. Whatever is over is used again.
class FxManager : public Component {
 public:
  bool isInit = false;

  void OnInit();
  void LoadAndCreateFxBooster();  // makes the marks of critical hits ahead
  void OnUpdate(float deltaTime);
  void DestroyAll();

  // One of nine explosions. Two of them, 3 and 8, neither shake nor sound.
  void ShowEffect(int type, Vec2 pos, Vec2 vtScale, bool isShake, bool isPlaySound);
  void ShowExplosionSpine(Vec2 pos, bool isSecond);
  void ShowExplosion1(Vec2 pos);
  void ShowFxNo01(Vec2 pos, float scale);
  void ShowEffNo02(Vec2 pos, Vec2 scale);
  void ShowEffNoBulletLightning(Vec2 pos, Vec2 scale);
  void ShowFxNoSpine01(int idAnim, Vec2 pos, Vec2 scale);

  void CreateCritical(Vec2 pos);
  void CreateFxBullet(Vec2 pos);
  // `anim` 0 is a blow, anything else one of two sparks.
  void CreateFxBullet2(int skin, Vec2 pos, int anim, float scale, bool randomRotation);
  void CreateCase(Vec2 pos, bool fliesLeft);  // of a shot
  void CreateFlash(Vec2 pos, Vec2 direction);
  void CreateFxNoMainCt(Vec2 pos, float scale);
  void CreateFxCreateEnemy(int type, Vec2 pos, float scale);
  // A target burns once, however often it is set on fire. Type 0 is fire, 1 is toxic.
  void CreateFxFlame01(int type, const Ref<SceneObject>& parent, float scale);

  void CreateSplash(Vec2 pos, bool isLava);
  void CreateIce(Vec2 pos);
  void CreateFire(Vec2 pos, bool hasDamage = true);
  void CreateFire2(Vec2 pos, bool hasDamage = true);
  Ref<SceneObject> CreateGrenadeBasic(Vec2 pos);
  Ref<SceneObject> CreateGrenadeIce(Vec2 pos);
  Ref<SceneObject> CreateGrenadeToxic(Vec2 pos);

  // At most one shows on each side of the screen. Without a parent it belongs to the scene.
  void ShowFxWarning(float time, Vec2 pos, Fx_Warning::CameraLock camLock, int side,
                     const Ref<SceneObject>& parent);

  void OnShowFxJump(Vec2 pos);
  void OnShowFxEarnGold(Vec2 pos);

  // The bolts from a struck enemy to the first three that are chained to him.
  void CreateFxLighting();
  void ShowEffectLighting(PlayerMain& player, const BaseEnemy& enemy, Vec2 StartPosition);
  void ReleaseEffectLighting();

  BOOST_DESCRIBE_CLASS(FxManager, (), (), (), ())

 private:
  enum Kind {
    kExplosion,  // nine of them
    kNo01 = kExplosion + 9,
    kCritical,
    kBullet,
    kExplosionSpine,  // `DestroyAll` leaves these alone, as far as kFlame
    kExplosionSpineSecond,
    kExplosion1,
    kNo02,
    kBulletLightning,
    kNoSpine01,  // two of them
    kBullet2 = kNoSpine01 + 2,
    kCase,
    kFlash,
    kNoMainCt,
    kCreateEnemy,
    kFlame,  // two of them
    kIce = kFlame + 2,
    kGrenadeBasic,
    kGrenadeIce,
    kGrenadeToxic,
    kWarning,
    kSplash,  // two of them
    kKinds = kSplash + 2
  };
  static const std::array<std::string_view, kKinds> kTemplates;

  Effect& Show(int kind, Vec2 pos, Vec2 scale = {1, 1});

  std::array<Copies<Effect>, kKinds> copies_;
  Copies<FxFire> fires_;
  Copies<FxFire> toxicClouds_;
  Copies<PlayerEffectJump> jumps_;
  Copies<PlayerAnGold> golds_;
  std::vector<Ref<LightningBoltScript>> ListLignting;  // bolts between enemies
  Random random_;  // its own: looks must not change what happens
};

}  // namespace game
