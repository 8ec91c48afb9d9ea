/*
 * Runs an attack in three states: Attack1_1 leads to Attack1_2, which loops while a drone flies,
 * and Attack1_3 ends it. Launch gives the drone a callback to AttackDone, which either enters the
 * state again for another drone or moves on. Freeze, Die and Disable first let go of the drone in
 * flight through FreeDrone.
 */
#include "enemies/roster/infantry/EnemyDrone.h"

#include "enemies/roster/projectiles/Drone.h"
#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kDroneSpeed = 4;  // times his own
constexpr float kBeyondView = 1;  // units at which a drone starts

}  // namespace

EnemyDrone::EnemyDrone() : Infantry(SharedStates<EState>()) { entryWay_ = {3, 4}; }

void EnemyDrone::OnAttack() {
  isStartAttack_ = false;
  Infantry::OnAttack();
}

// Only the first call after OnAttack starts an attack; later ones return false until OnAttack or
// FreeDrone clears the flag.
bool EnemyDrone::EnterAttack() {
  if (std::exchange(isStartAttack_, true)) return false;
  Enter(Attack1_1);
  return true;
}

// Steps through the attack states by number, so they must stay declared in this order.
void EnemyDrone::LeaveAttack() {
  if (ownState() < Attack1_3) {
    Enter(ownState() + 1);
  } else {
    LeaveRest();
  }
}

void EnemyDrone::StartState() {
  Infantry::StartState();
  if (ownState() != Attack1_2) return;
  PlayAnim(Attack1_2, kBody, /*loop=*/true);
  Launch();
}

void EnemyDrone::OnComplete(TrackEntry& entry) {
  Infantry::OnComplete(entry);
  if (NumberOf(entry) == Attack1_1) ChangeState();
  if (NumberOf(entry) == Attack1_3) RepeatAttack(1);
}

void EnemyDrone::Launch() {
  const CameraController& camera = LevelCamera();
  // A drone comes in from the side of the view on which he stands himself.
  const float side = GetPosition().x >= camera.Position().x ? 1 : -1;
  const Vec2 start{side * (camera.Size().sizeX + kBeyondView), RandomReal(1, 2)};
  drone_ = Game().bulletManager->CreateDrone(cacheEnemy->Damage, kDroneSpeed * cacheEnemy->Speed,
                                             camera.Position() + start, [this] { AttackDone(); });
}

// The next drone starts with the state's next entry.
void EnemyDrone::AttackDone() {
  drone_ = nullptr;
  if (ownState() != Attack1_2) return;
  // One attack sends modeLv + 1 drones: at modeLv 2 the counts 1 and 2 enter the state again, and
  // 3 ends it.
  if (++attackCount <= modeLv) return BaseEnemy2::ChangeState();
  attackCount = 0;
  ChangeState();
}

void EnemyDrone::FreeDrone() {
  // drone_ is already null while FreeDrove runs.
  if (const Ref<Drone> drone = std::exchange(drone_, nullptr)) drone->FreeDrove();
  attackCount = 0;
  isStartAttack_ = false;
}

void EnemyDrone::LeaveRest() {
  if (isInCamera) {
    Enter(Idle);
  } else {
    Infantry::LeaveRest();
  }
}

// Away from the centre of the view.
void EnemyDrone::Advance() { HurryTo(StepToCentre({-5, -3})); }

void EnemyDrone::Rest() {
  const bool isBehind = !isInCamera && GetPosition().x <= LevelCamera().Position().x;
  if (isBehind && IsWalking() && cacheEnemyData->ismove) return HurryTo(BesideCentre({2, 4}));
  Enter(Idle);
}

void EnemyDrone::Freeze() {
  FreeDrone();
  Infantry::Freeze();
}

void EnemyDrone::Die(bool isKorrin) {
  FreeDrone();
  Infantry::Die(isKorrin);
}

void EnemyDrone::Disable() {
  FreeDrone();
  Infantry::Disable();
}

}  // namespace game
