#pragma once

#include "enemies/roster/creatures/Creature.h"

namespace game {

// The jumping spider hops up to the player and blows itself up beneath him.
class NhenNhay final : public Creature {
 public:
  enum EState {
    Attack1,  // its fuse burns
    Attack2,  // it bursts
    Idle,
    Jump1,  // it crouches,
    Jump2,  // rises,
    Jump3,  // falls,
    Jump4,
    Jump5,  // and lands
  };
  using OnHide = std::function<void(NhenNhay&)>;

  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  // It falls in at that place, to the right with `flip`.
  void Init(float damage, float speed, float hp, bool flip, Vec2 position, OnHide onHide,
            bool useByBoss);
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void Hide();
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(NhenNhay, (Creature), (), (), ())

 private:
  void OnComplete() override;
  void Fly(float deltaTime);
  void ChooseNext(bool mayRest);

  OnHide hide;
  bool _isJump = false;
  bool _foundKorrin = false;  // it has been at his x
  float _veloY = 0;           // units/s
};

}  // namespace game
