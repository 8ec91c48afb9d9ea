#pragma once

#include <boost/describe/class.hpp>

#include "core/data/DataEVL.h"
#include "enemies/BaseEnemySpine.h"

namespace game {

// He drifts across the top of the view under a balloon, and stops three times to drop a bomb.
class Enemy35 : public BaseEnemySpine {
 public:
  Asset<DataEVL> data;

  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void OnInitEnemy(int level);
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Enemy35, (BaseEnemySpine), (data), (), ())

 private:
  bool IsLeftBehind() const;
  void Drift(float deltaTime);
  void Hover(float deltaTime);
  void Loop(const Clip* clip);
  void HandleEvent(TrackEntry& entry, const std::string& name);
  void HandleComplete(TrackEntry& entry);

  EnemyCharactor table_;
  int Count = 0;        // stops still to make
  float TimeDelay = 0;  // s at this one
  bool isAttack = false;
};

}  // namespace game
