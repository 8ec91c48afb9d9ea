#pragma once

#include <string>

#include "enemies/roster/turrets/Turret.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// The ball turret follows the player, and its shots go through the ground.
class USung final : public Turret {
 public:
  std::string dead = "dead";
  std::string attack = "attack";
  std::string hit = "hit";
  Ref<Skeleton> skeletonAnimation;  // on the part that turns
  Ref<SceneObject> tfBullet;
  float HP_Current = kAsTheLevel;
  float DAMAGED = kAsTheLevel;
  bool isGift = true;    // it leaves a medkit
  bool IsRotate = true;  // else it fires where it points

  void TryInit();
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void HandleEvent(TrackEntry& entry, const std::string& name);
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(USung, (BaseEnemy),
                       (dead, attack, hit, skeletonAnimation, tfBullet, HP_Current, DAMAGED, isGift,
                        IsRotate),
                       (), ())

 private:
  void SetUp() override { TryInit(); }

  float TimeAttack = 1;  // s between two shots
  float timeAttack = 0;  // s since the last
};

}  // namespace game
