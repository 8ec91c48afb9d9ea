#pragma once

#include <boost/describe/class.hpp>

#include "enemies/BaseEnemySpine.h"

namespace engine {
class CameraZone;
}

namespace game {

// The troop truck stands in the scene. When the player comes near it unloads soldiers, a few at a
// time, and drives off when it is empty.
class EnemyTrack final : public BaseEnemySpine {
 public:
  int TOTAL_ENEMY = 10;
  int TOTAL_HP = kAsTheLevel;
  float TimeCreate = 1;         // s until the next soldiers get off
  Ref<CameraZone> triggerZone;  // starts it; without one, a script must
  Ref<SceneObject> tfPosCreateEnemy;
  Ref<SceneObject> objColliderGround;  // the bed that they stand on
  Ref<Drawable> objLayer10;            // the side wall in front of them
  Ref<BoxCollider> box;
  bool isDead = false;   // it is leaving, and out of reach
  bool isStored = true;  // EnemyManager may hand it out

  using BaseEnemySpine::Init;
  using BaseEnemySpine::InitEnemy;
  void Init();
  void InitEnemy(const EnemyCharactor& DataEnemy);
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void CreateEnemy();

  void AtCreation() override;
  void AtStart() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(EnemyTrack, (BaseEnemySpine),
                       (TOTAL_ENEMY, TOTAL_HP, TimeCreate, triggerZone, tfPosCreateEnemy,
                        objColliderGround, objLayer10, box),
                       (), ())

 private:
  enum class Step { Unloading, Waiting, Leaving };

  void Unload();
  void Leave(float deltaTime);
  void SwitchBed(bool on);
  Routine ShowEffectDie();
  void HandleComplete(TrackEntry& entry);

  Step step_ = Step::Unloading;
  float time_ = 0;      // s since the last soldiers got off, or since it was empty
  int countEnemy_ = 0;  // still aboard
  int mEnemy_ = 0;      // unloaded, and still fighting
};

}  // namespace game
