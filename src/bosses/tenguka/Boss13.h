#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <vector>

#include "bosses/frame/BossOnFoot.h"

namespace game {

class HandBoss1_6;
class SkillPhunDocBoss13;

// Tenguka, a winged giant behind a long-nosed mask. It claps a wave of sound, breathes poison,
// presses with its hand and leaps at its target; in its rage its wings let rockets fly.
class Boss13 final : public BossOnFoot {
 public:
  enum E_SkillBoss { SongAm, Dam, Phun, Nen, Rocket };
  enum class E_StateBoss13 {
    Song_Am,  // the wave
    Phun,     // the poison
    Nen,      // the hand
    Rocket_Fire,
    Death,
    Down,
    Hit,
    Idle,
    Jump,
    Tien,  // forward
    Lui,   // backward
  };

  std::array<float, 5> ratioDamageOfSkills{1, 1, 1, 1, 1};
  float ratioSkillSpeed = 1;  // of its rockets
  float gravityScale = 1;
  Ref<HandBoss1_6> songAm;
  Ref<SceneObject> handLTrans;
  Ref<SkillPhunDocBoss13> phunDoc;
  Ref<ParticleSystem> legParticle;
  Ref<Omen> landing;
  int numberRocketFire = 0;
  std::vector<Ref<SceneObject>> tranformRocketPoints;  // for each its muzzle, then its rear

  Boss13();
  E_StateBoss13 state() const { return E_StateBoss13{stateNumber()}; }
  float GetDamage(E_SkillBoss skill) const;
  void InitParameter(float ratio);  // makes it that much faster and stronger
  // For a developer to call each frame: with everything unlocked, the space key makes it leap.
  void Test();

  BOOST_DESCRIBE_CLASS(Boss13, (BossOnFoot),
                       (ratioDamageOfSkills, ratioSkillSpeed, gravityScale, songAm, handLTrans,
                        phunDoc, legParticle, landing, numberRocketFire, tranformRocketPoints),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  E_StateBoss13 ChooseState() const;
  void WalkIn(float deltaTime);
  void BossMove(float deltaTime);
  void Leap();
  void FlyOn(float deltaTime);
  void Stamp(float dust);
  void Press();
  void CreatRocket();
  static void ShakeCamera() { LevelCamera().Shake(CameraController::Explosion); }

  bool isBegin_ = false;  // it has walked in
  Vec2 velocity_;
  Vec2 landingPlace_;
  float timeMoveBack_ = 0;  // level time from which a walk's limit counts
};

}  // namespace game
