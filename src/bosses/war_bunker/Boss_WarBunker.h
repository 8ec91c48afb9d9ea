#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "bosses/frame/BossFrame.h"
#include "engine/Layers.h"

namespace game {

class LaserHandMade;

// A bunker at the right end of its arena. In turn it fires its guns, shines a laser that one must
// duck, and lets out worms; once it is furious, worms follow everything else.
class Boss_WarBunker final : public BossFrame {
 public:
  enum class EState {
    Attack1,    // the guns
    Attack2_1,  // the laser
    Attack2_2,
    Attack2_3,
    Attack3_1,  // worms
    Attack3_2,
    Attack3_3,
    Die,
    Hit,
    Idle,
    Open,
    Close,
  };

  Ref<LaserHandMade> laser;
  Ref<SceneObject> objWarningLaser;
  Ref<SceneObject> transLaserPoint;
  LayerMask korrinMask;
  std::vector<Ref<SceneObject>> transGuns;  // at least two
  Ref<SceneObject> transSauCreatePoin;
  float pDamageBi = 1, pDamageSau = 1, pDamageLaser = 1;  // of its row's
  float pSpeedBi = 1, pSpeedSau = 1;

  Boss_WarBunker();
  EState state() const { return EState{stateNumber()}; }
  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Boss_WarBunker, (BossFrame),
                       (laser, objWarningLaser, transLaserPoint, korrinMask, transGuns,
                        transSauCreatePoin, pDamageBi, pDamageSau, pDamageLaser, pSpeedBi,
                        pSpeedSau),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  EState ChooseState();
  void Shoot(Vec2 muzzle);
  void ShowLaser(float size, float deltaTime);
  void HideLaser();
  void LetOutWorm();

  EState oldAttack_ = EState::Attack1;  // by its first state; worms count only while it is calm
  bool isCrazy_ = false;
  size_t gunId_ = 0;
  Vec2 endPointLaser_;
  float veloSize_ = 0;  // units/s by which the beam widens
};

}  // namespace game
