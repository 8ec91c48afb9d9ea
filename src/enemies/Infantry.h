#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <boost/describe/enum_from_string.hpp>
#include <boost/describe/enumerators.hpp>
#include <boost/mp11/algorithm.hpp>
#include <string>
#include <vector>

#include "enemies/BaseEnemy2.h"
#include "engine/skeleton/Bone.h"

namespace game {

class DayDu;

// States that foot soldiers share. Each kind numbers them in its own `EState`, under these names,
// and adds its own, which are `Other` here.
enum class ESoldier {
  Other,
  Aim_Target,  // raises the gun
  Attack,
  Death,
  Death_Elec,
  Death_Fire,
  Death_Bomb,
  Death_Bomb2,
  Death_Ice,
  Hit,
  Hit_Elec,
  Hit_Ice,  // frozen
  Idle,
  Idle_Walk,  // at rest, too, but seated
  Jump1,      // takes off
  Jump2,      // rises
  Jump3,      // falls
  Parachute,
  PowerUp,
  Walk1,  // twice as fast, for those who have both
  Walk2,
  Walk,  // of the heavy ones, who never hurry and stop before the player
  Day1,  // slides down a rope
  Day2,  // lets go of it
};
BOOST_DESCRIBE_ENUM(ESoldier, Other, Aim_Target, Attack, Death, Death_Elec, Death_Fire, Death_Bomb,
                    Death_Bomb2, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk, Jump1, Jump2,
                    Jump3, Parachute, PowerUp, Walk1, Walk2, Walk, Day1, Day2)

// The `EState` of a kind, in the order of its skeleton's clips.
#define SOLDIER_STATES(...)    \
  enum EState { __VA_ARGS__ }; \
  BOOST_DESCRIBE_NESTED_ENUM(EState, __VA_ARGS__)

// For each state of a kind, by number, which of the shared ones it is.
template <class EState>
const std::vector<ESoldier>& SharedStates() {
  static const std::vector<ESoldier> shared = [] {
    std::vector<ESoldier> list;
    boost::mp11::mp_for_each<boost::describe::describe_enumerators<EState>>([&list](auto state) {
      ESoldier same = ESoldier::Other;
      boost::describe::enum_from_string(state.name, same);
      list.push_back(same);
    });
    return list;
  }();
  return shared;
}

// What all foot soldiers do: they drop in or walk about the view, turn at pits and walls, jump over
// what blocks them, flinch, freeze and die. A kind adds how it attacks, on clips of its own.
// What it has no state for, it does not do: without `Day1` it never comes by rope.
class Infantry : public BaseEnemy2 {
 public:
  Ref<Collider> sitCollider;                  // takes the place of the body's while it sits
  std::string strBoneGuntip1 = "gun_tip";     // the muzzle
  std::string strBoneGuntip2 = "gun_barrel";  // farther back on the barrel

  using BaseEnemy2::Hit;
  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void SetParachuter(float gravity) override;
  void StartState() override;
  void OnUpdate(float deltaTime) override;
  void UpdateState(float deltaTime) override;
  void ChangeState() override;
  void OnComplete(TrackEntry& entry) override;
  void OnStuckMove() override;
  void OnPowerUp() override;
  void Hit() override;
  void Die(bool isKorrin) override;
  void Disable() override { LetGo(); }

  void AtCreation() override;
  void TriggerEntered(Collider& other) override;
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(Infantry, (BaseEnemy2), (sitCollider, strBoneGuntip1, strBoneGuntip2), (),
                       ())

 protected:
  enum Track { kBody, kFiring, kAiming, kPower, kHurt };
  struct Span {
    float least, most;  // units
  };

  explicit Infantry(const std::vector<ESoldier>& states) : states_(states) {}

  // Asked at each change of state once it has reloaded. True if it has entered a state of attack.
  virtual bool EnterAttack() { return false; }
  // What it does next after an attack, after a rest, after a walk or a jump, and after a drop.
  virtual void LeaveAttack() { LeaveRest(); }
  virtual void LeaveRest();
  virtual void Rest();
  virtual void LeaveParachute();
  // How `LeaveRest` goes on for one who must hold his place, and for one who has seen the player.
  virtual void HoldPlace();
  virtual void Advance();
  virtual float Pace() const;  // times its row's speed
  virtual void Freeze();
  virtual int DeathBy(EWeapon weapon) const;

  ESoldier state() const { return states_[state_]; }
  int ownState() const { return state_; }
  bool IsFrozen() const { return state() == ESoldier::Hit_Ice; }
  bool IsWalking() const;
  bool IsRising() const { return state() == ESoldier::Jump1 || state() == ESoldier::Jump2; }
  bool IsJumping() const { return IsRising() || state() == ESoldier::Jump3; }
  bool CannotAttack() const { return IsFrozen() || state() == ESoldier::Parachute; }
  void Enter(ESoldier state) { state_ = IndexOf(state); }
  void Enter(int ownState) { state_ = ownState; }
  void Play(ESoldier state, int track, bool loop = false);
  void Sit(bool sits);
  // At the end of a state of attack: plays it again until it has run `cycles` times, then reloads.
  void RepeatAttack(int cycles);

  // Places to walk to.
  float StepToCentre(Span way) const;  // of the view
  float BesideCentre(Span way) const;  // on its own side of it
  float StepBack(Span way) const;      // away from where it looks
  // Each takes the walk that the kind has for it.
  void StrollTo(float x);
  void HurryTo(float x);
  void GoTo(float x);  // hurries if it is far
  void WalkIntoView();
  void Chase(float spread);  // walks up to the player, give or take that many units
  bool IsNearView() const;

  bool IsAtPlayer() const;  // to the side
  bool FacesPlayer() const;
  float PlayerX() const;
  Vec2 AimGoal() const;  // for GunAim: the player, but never behind the soldier
  void ShootBullet(int type) { ShootBullet(type, muzzle_, barrel_); }
  void ShootBullet(int type, const engine::Bone& muzzle, const engine::Bone& barrel);

  Span entryWay_{2, 4};  // from the centre of the view to where it walks when it comes in
  engine::Bone muzzle_;
  engine::Bone barrel_;

 private:
  int IndexOf(ESoldier state) const;
  bool Has(ESoldier state) const;
  ESoldier Either(ESoldier wanted, ESoldier other) const { return Has(wanted) ? wanted : other; }
  void GoOn();
  void Step(float deltaTime);
  bool HasFooting() const;
  void RestLegs();
  void FacePlayer();
  void Land();
  void Turn(Span way);
  void LetGo();

  const std::vector<ESoldier>& states_;
  int state_ = 0;
  int framesFalling_ = 0;  // off an edge
  int framesStopped_ = 0;
  float farthest_ = 0;     // on this way, counted ahead
  float timeTurned_ = -1;  // level time
  float targetX_ = 0;      // where the walk goes
  Ref<DayDu> dayDu_;       // while it hangs on it
};

// True in `times` of `of` cases.
bool Chance(int times, int of);

}  // namespace game
