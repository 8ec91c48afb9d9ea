#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string>

#include "bosses/frame/BossFrame.h"

namespace game {

class DinoFlame;
class HandBoss1_6;

// The T-Rex picks its weapon by the distance: rockets, shells or its breath. Once it is wounded it
// also charges, and sends up drones.
class Boss1_3_New final : public BossFrame {
 public:
  enum class EState {
    Gun1,        // it changes to the rocket gun
    Gun2,        // and to the shell gun
    PhunLua,     // the breath
    Dop,         // the stomp at the end of a charge
    Ban_Luu,     // shells
    Ban_Rocket,  // rockets
    Tha_De1,     // drones
    Tha_De2,
    Tha_De3,
    Death,
    Hit,
    Idle,
    Run,  // its entrance, and the charge
    Walk,
  };

  Ref<DinoFlame> dinoFlame;
  Ref<HandBoss1_6> dinoDop;
  std::array<float, 7> ratioDamages{}, ratioSpeed{};  // of its row's, by state
  int maxDe = 3;                                      // drones
  // Bones.
  std::array<std::string, 8> gunPoints;     // four rears, then their muzzles
  std::array<std::string, 4> rocketPoints;  // two tubes, then where they point
  std::string miniLaserPoint;

  Boss1_3_New();
  EState state() const { return EState{stateNumber()}; }
  void SkipPreviewBoss();
  void SetBegin();  // ends its entrance shortly after it is first seen
  static EState AttackAt(float distance);

  BOOST_DESCRIBE_CLASS(Boss1_3_New, (BossFrame),
                       (dinoFlame, dinoDop, ratioDamages, ratioSpeed, maxDe, gunPoints,
                        rocketPoints, miniLaserPoint, SetBegin),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  EState ChooseState();
  EState ChooseAttack();
  void WalkIn(float deltaTime);
  Routine BeginWhenSeen();
  void BeginFight();
  void Charge(float deltaTime);
  void Face(float x);
  Routine FireShells();
  void FireRocket();
  Routine DropDrones();
  bool IsWounded() const;
  float DistanceToTarget() const { return std::abs(GetPosition().x - TargetPosition().x); }
  float GetDamage(EState attack) const;
  float GetSpeed(EState attack) const;
  Vec2 PlaceOf(const std::string& bone) const;

  bool isBegin_ = false;
  EState dinoGun_ = EState::Gun2;  // the change that it made last
  int countAttack_ = 0;            // in its round, once it is wounded
  bool skipsBurst_ = false;        // every second "attack3" is only the recoil
  int idRocket_ = 0;
  bool isGoDop_ = false;  // on its way back in a charge
  float targetX_ = 0;
};

}  // namespace game
