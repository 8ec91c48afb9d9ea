#pragma once

#include <vector>

#include "engine/Layers.h"
#include "weapons/projectiles/BaseBullet.h"

namespace game {

class BaseEnemy;
class SyncRocketPlayer;

// Turns toward an enemy, or toward a point, ever faster; bursts at whatever it meets.
class RocketPlayer final : public BaseBullet {
 public:
  struct Launch {
    float angle;  // degrees
    float speed;  // units/s
    float damage;
    bool isCritical;
  };

  LayerMask layerMask;                     // what the blast reaches
  std::vector<Ref<SceneObject>> bullets;   // one look a rank
  Ref<SyncRocketPlayer> syncRocketPlayer;  // absent outside co-op

  void OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) override;
  void OnInitRocket1(const Ref<BaseEnemy>& target, const Launch& launch);
  void OnInitRocket2(Vec2 target, const Launch& launch);
  void OnUpdate(float deltaTime) override;
  // All that the copy of a partner's rocket does.
  void ShowLaunch(int rank);
  void ShowEffectExplosiveBullet();

  BOOST_DESCRIBE_CLASS(RocketPlayer, (BaseBullet), (layerMask, bullets), (), ())

 protected:
  void Meet(Collider& other) override;

 private:
  void Fire(const Launch& launch, float scale);
  bool IsStuck();
  void Steer(float deltaTime);
  void TurnTo(Vec2 goal, float deltaTime);
  Ref<BaseEnemy> FindNearest() const;
  void ExplosiveBullet();

  bool isHoming = false;
  Ref<BaseEnemy> target;
  Vec2 vtTarget;
  bool hasTarget = false;  // the point is still ahead
  float speed = 0;
  float turn = 0;       // part of the way to the goal's direction that it turns in a second
  float last_turn = 0;  // by which `turn` grew last
  Vec2 posBegin;
  float LastTimeStuck = 0;  // level time
  Rect StuckBound;
};

}  // namespace game
