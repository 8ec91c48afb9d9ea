#pragma once

#include <boost/describe/class.hpp>

#include "enemies/BaseEnemySpine.h"

namespace game {

// The gunship rides with the camera. It hovers at one edge of the view and fires, then at the
// other.
class HelicopterAttack final : public BaseEnemySpine {
 public:
  static constexpr float TIME_NEXT_MOVE = 10;  // s at a station, by its own clock

  using BaseEnemySpine::InitEnemy;
  void InitEnemy(int level);
  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  void UpdateObject() override;
  void AI() override;
  void SetIdle();
  void Hit(float damage) override;
  void CreateBullet(float target_x, float target_y);

  // It takes two steps a frame: one with all enemies, and one of its own.
  void OnUpdate(float) override { UpdateObject(); }
  void EachFrame() override { UpdateObject(); }
  void AtCreation() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(HelicopterAttack, (BaseEnemySpine), (), (), ())

 private:
  void Hover();
  void Show(const Clip* clip, float tilt);

  float damaged_ = 0;
  float speed_ = 0;             // units/s
  float timeReloadAttack_ = 0;  // level time of its last burst or arrival
  float timeMove_ = 0;          // s since it arrived
  bool isAtRight_ = false;      // the station where it is, or wants to be
};

}  // namespace game
