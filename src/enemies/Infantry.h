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
  Walk1,  // twice as fast
  Walk2,
  Day1,  // slides down a rope
  Day2,  // lets go of it
};
BOOST_DESCRIBE_ENUM(ESoldier, Other, Death, Death_Elec, Death_Fire, Death_Bomb, Death_Bomb2,
                    Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk, Jump1, Jump2, Jump3,
                    Parachute, PowerUp, Walk1, Walk2, Day1, Day2)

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
//
// Tracks of the skeleton: 0 the body, 1 the attack, 2 aiming, 3 growing stronger, 4 being hit.
class Infantry : public BaseEnemy2 {
 public:
  Ref<Collider> sitCollider;                  // takes the place of the body's while it sits
  std::string strBoneGuntip1 = "gun_tip";     // the muzzle
  std::string strBoneGuntip2 = "gun_barrel";  // farther back on the barrel

  using BaseEnemy2::Hit;
  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void SetParachuter(float gravity) override;
  void StartState() override;
  void UpdateState(float deltaTime) override;
  void ChangeState() override;
  void OnComplete(TrackEntry& entry) override;
  void OnStuckMove() override;
  void OnPowerUp() override;
  void Hit() override;
  void Die(bool isKorrin) override;

  void AtCreation() override;
  void TriggerEntered(Collider& other) override;
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(Infantry, (BaseEnemy2), (sitCollider, strBoneGuntip1, strBoneGuntip2), (),
                       ())

 protected:
  explicit Infantry(const std::vector<ESoldier>& states) : states_(states) {}

  // What it does next after a rest, and after a walk or a jump.
  virtual void LeaveRest();
  virtual void Rest();

  ESoldier state() const { return states_[state_]; }
  bool IsFrozen() const { return state() == ESoldier::Hit_Ice; }
  void Enter(ESoldier state) { state_ = IndexOf(state); }
  void Play(ESoldier state, int track, bool loop = false);

  // Ways to choose where to walk, from `least` to `most` units away.
  void StepToCentre(float least, float most);      // of the view
  void WalkBesideCentre(float least, float most);  // to its own side of it
  void StepBack(float least, float most);          // away from where it looks
  bool IsNearView() const;

  bool FacesPlayer() const;
  Vec2 AimGoal() const;        // for GunAim: the player, but never behind the soldier
  void ShootBullet(int type);  // along the barrel

  float targetX_ = 0;  // where the walk goes
  engine::Bone muzzle_;
  engine::Bone barrel_;

 private:
  int IndexOf(ESoldier state) const;
  float Speed() const;
  void FacePlayer();
  void Sit(bool sits);
  void Land();
  void Turn(float least, float most);
  void LetGo();
  void Freeze();
  ESoldier DeathBy(EWeapon weapon) const;

  const std::vector<ESoldier>& states_;
  int state_ = 0;
  Ref<DayDu> dayDu_;  // while it hangs on it
};

}  // namespace game
