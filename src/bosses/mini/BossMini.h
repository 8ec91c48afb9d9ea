#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string>

#include "bosses/frame/BossFrame.h"
#include "engine/Layers.h"

namespace game {

// A gunner in heavy armour who jumps about four platforms. At one who stands level with him, and
// not too near, he fires without end, and too low to be ducked.
class BossMini final : public BossFrame {
 public:
  enum class EState { Fire, Jump, Down, Walk, Idle, Death, Hit };

  std::array<Ref<Collider>, 4> listGroundBox;  // lower left and right, upper left and right
  LayerMask groundMask;                        // their layers
  int numberBulletPerShot = 3;                 // volleys in a row
  float timeStay = 1;                          // s that he idles

  BossMini();
  EState state() const { return EState{stateNumber()}; }
  using BossFrame::InitEnemy;
  void InitEnemy();             // for a level that starts him by an event of its own
  void SwitchState(int index);  // by its place in `EState`; any other is `Idle`
  void FlipEnemy(bool looksRight);

  BOOST_DESCRIBE_CLASS(BossMini, (BossFrame),
                       (listGroundBox, groundMask, numberBulletPerShot, timeStay), (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEnd() override {}
  void OnHit() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  EState ChooseState() const;
  bool IsAbove() const { return idBoxStay_ >= 2; }
  float FromMiddle() const;  // of the arena, units to the right
  void WalkIn(float deltaTime);
  void Jump();
  bool Fly(float deltaTime);  // true when he lands
  void KeepOffBrink(float deltaTime);
  float WalkTarget() const;
  Routine Fire();
  void CreateBullet(float deltaY, float angle);

  bool isBegin_ = false;
  int idBoxStay_ = 1;
  bool isInAir_ = false;
  Vec2 velocity_;
  float targetX_ = 0;
  float timeInState_ = 0;  // s
  bool isFiring_ = false;
  bool damageByKnife_ = false;
};

}  // namespace game
