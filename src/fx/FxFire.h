#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Layers.h"
#include "engine/Math.h"
#include "engine/physics/Collider.h"
#include "weapons/profiles/EGrenade.h"

namespace game {

class BaseEnemy;

// The burning ground of a fire grenade: it hurts every enemy inside, again and again.
class FxFire : public Component {
 public:
  LayerMask layerMask;  // the ground that it lies on
  Ref<BoxCollider> box2D;

  FxFire() : FxFire(EGrenade::Fire, 0) {}

  void OnInit(bool hasDamage = true);
  void OnPreview();  // in the menus it hurts nobody
  void OnUpdate(float deltaTime);

  BOOST_DESCRIBE_CLASS(FxFire, (), (layerMask, box2D), (), ())

 protected:
  FxFire(EGrenade grenade, int flame) : grenade_(grenade), flame_(flame) {}
  virtual void Burn(const Ref<BaseEnemy>& enemy);
  void Ignite(BaseEnemy& enemy) const;
  void Hurt(BaseEnemy& enemy) const;
  bool isPreview = false;

 private:
  void Begin(float life);
  void LieOnGround();
  void RideAlong();
  void HurtEnemies();

  Ref<SceneObject> floor_;  // a lift takes the fire along
  Vec2 floorPlace_;
  const EGrenade grenade_;
  const int flame_;            // on those who burn
  float TIME_LIFE = 0;         // s
  float DAMAGED = 0;           // each time
  float timelife = 0;          // s since it began
  float time_life_attack = 0;  // s since it last hurt
};

}  // namespace game
