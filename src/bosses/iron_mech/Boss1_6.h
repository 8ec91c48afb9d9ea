#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string>

#include "bosses/frame/BossFrame.h"

namespace game {

class HandBoss1_6;
class LaserBoss1_6;

// Iron Mech rises out of the ground and fills the middle of the arena. Its attacks follow each
// other in a fixed round, which grows longer as its health goes down.
class Boss1_6 final : public BossFrame {
 public:
  enum class E_State {
    Dam,       // both fists come down
    Dam_quet,  // one sweeps over the ground
    Om,        // both close in
    Laser1,    // from the right
    Laser2,    // from the left
    Fire_1,    // volleys
    Fire_2,
    Fire_3,
    BongDuoi_1,  // spiked balls
    BongDuoi_2,
    BongDuoi_3,
    Die,
    Hit,
    Idle,
  };

  Ref<Skeleton> skeFxDa;  // stones that fly where the ground is torn up
  // Of its row's. By skill: slam, laser, sweep, clasp, volley, balls.
  std::array<float, 6> ratioDamages{}, ratioSpeed{};
  std::array<Ref<HandBoss1_6>, 2> handsBoss;
  Ref<LaserBoss1_6> laserBoss;
  float laserStartX = 6;  // units to each side
  Ref<SceneObject> firePoint, fireBongPoint;
  int numberBong = 5;
  std::array<Ref<SceneObject>, 2> objWarning;  // where the fists will land

  Boss1_6();
  E_State state() const { return E_State{stateNumber()}; }
  void ChanState() { Advance(); }
  void FixCamera();
  static void StopSound();  // its sounds share their voices with all others
  // The attack that follows another, at that share of its health. Either laser is `Laser1`.
  static E_State Successor(E_State attack, float health);

  BOOST_DESCRIBE_CLASS(Boss1_6, (BossFrame),
                       (skeFxDa, ratioDamages, ratioSpeed, handsBoss, laserBoss, laserStartX,
                        firePoint, fireBongPoint, numberBong, objWarning),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void UpdateBoss(float deltaTime) override;
  void OnStartState() override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;
  void OnClipEndWhenDead(const TrackEntry& entry) override;

  E_State ChooseState() const;
  E_State NextAttack() const;
  void Rise(float deltaTime);
  void Strike(size_t hands);
  void LowerHands();
  void ShowWarnings(bool areShown);
  void Sweep();
  void ChangeFireType();
  void Fire();
  void FireTargetKorrin();
  void CreateBullet(Vec2 direction);
  void FireBong();
  static int GetSkillIdOfState(E_State state);
  float GetDamage() const;  // of the attack under way
  float GetSpeed() const;

  Vec2 posBegin_;  // where it fights
  bool isBegin_ = false;
  bool isCrazy_ = false;
  bool isFixCamera_ = false;
  E_State attack_ = E_State::BongDuoi_1;  // the last one that began; a slam follows this one
  bool isAiming_ = true;                  // else its volleys are fans
  int fireCount_ = 0;
};

}  // namespace game
