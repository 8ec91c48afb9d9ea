#pragma once

#include "enemies/roster/creatures/Creature.h"

namespace game {

// It walks in from the side, runs once the player is near, stops beneath him and blows up. It never
// turns back. Killing it only lights its fuse.
class LivingBomb : public Creature {
 public:
  float maxDetectedX = 5;  // units

  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void Explosive();

  void TriggerEntered(Collider& other) override;
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(LivingBomb, (Creature), (maxDetectedX), (), ())

 protected:
  static constexpr int kAttack = 0;  // the first state of every kind
  struct Ways {
    int runs, walks;       // states
    float attackDistance;  // units
  };
  explicit LivingBomb(const Ways& ways) : ways_(ways) {}

  virtual void ReachMarker() = 0;  // of a wall or a pit
  virtual bool IsJumping() const { return false; }
  virtual bool StandsStill() const { return false; }
  void OnComplete() override;

 private:
  bool Detects() const;
  void LightFuse();

  const Ways ways_;
  bool _detectedKorrin = false;
  int _count = 0;  // of the fuse's loops
};

}  // namespace game
