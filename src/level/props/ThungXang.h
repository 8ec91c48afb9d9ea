#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "enemies/BaseEnemy.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collision.h"

namespace game {

class ThungXangGroup;

// A fuel barrel in a stack. Once it has been seen it counts as an enemy, and is aimed at.
class ThungXang : public BaseEnemy {
 public:
  float HP_Current = 200;  // before the difficulty's factor
  bool isGiftHP = false;
  Ref<SpriteRenderer> sprite;
  bool isMain = false;  // it stands on the ground
  Ref<ThungXangGroup> thungxangGroup;

  using BaseEnemy::Init;
  void Init();
  void Hit(float damage) override;

  void AfterUpdates() override;
  void BecameInvisible() override;
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(ThungXang, (BaseEnemy),
                       (HP_Current, isGiftHP, sprite, isMain, thungxangGroup), (), ())
};

}  // namespace game
