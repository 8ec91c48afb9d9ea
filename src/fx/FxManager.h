#pragma once

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// Shows hits, blasts, flames and marks.
class FxManager : public Component {
 public:
  void OnInit();
  void OnUpdate(float deltaTime);
  void DestroyAll();

  void ShowEffect(int type, Vec2 pos, Vec2 vtScale, bool isShake, bool isPlaySound);
  void ShowExplosionSpine(Vec2 pos, bool isSecond);
  void ShowFxNo01(Vec2 pos, float scale);
  void ShowEffNoBulletLightning(Vec2 pos, Vec2 scale);

  void CreateCritical(Vec2 pos);
  void CreateFxBullet(Vec2 pos);
  void CreateFxBullet2(int skin, Vec2 pos, int anim, float scale, bool randomRotation);
  void CreateFxFlame01(int type, const Ref<SceneObject>& parent, float scale);

  void CreateFire(Vec2 pos);
  void CreateFire2(Vec2 pos);
  Ref<SceneObject> CreateGrenadeBasic(Vec2 pos);
  Ref<SceneObject> CreateGrenadeIce(Vec2 pos);
  Ref<SceneObject> CreateGrenadeToxic(Vec2 pos);

  void OnShowFxJump(Vec2 pos);
  void OnShowFxEarnGold(Vec2 pos);
  void ReleaseEffectLighting();
};

}  // namespace game
