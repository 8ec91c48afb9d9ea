#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Copies.h"
#include "core/Game.h"
#include "engine/Layers.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "level/traps/BombBay.h"

namespace game {

// Rains bombs into the view, from when the player walks in until he is well past.
class BayBomb : public CachingComponent {
 public:
  static constexpr int kEveryMode = -1;

  int gameMode = kEveryMode;  // the difficulty at which it is there
  bool isRunning = false;
  LayerMask maskGround;
  float rangeAttack = 20;  // units
  int maxAttackInTime = 3;
  float minDelay = 0.6f, maxDelay = 1.2f;  // s
  float damage = 50;
  Ref<SceneObject> objectCanhBao;  // a warning sign, gone once it is over
  int bombCount = 0;               // in the air

  void CreatRocket();
  void UpdateRocket(float deltaTime);

  void AtStart() override;
  void EachFrame() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BayBomb, (),
                       (gameMode, maskGround, rangeAttack, maxAttackInTime, minDelay, maxDelay,
                        damage, objectCanhBao),
                       (), ())

 private:
  Copies<BombBay> listBombs;
  float delay = 0;  // s until the next
};

}  // namespace game
