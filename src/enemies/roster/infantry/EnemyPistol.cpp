#include "enemies/roster/infantry/EnemyPistol.h"

#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr int kBullet = 10;
constexpr float kLean = 0.3f;  // units that he and his arm reach forward

}  // namespace

EnemyPistol::EnemyPistol() : Infantry(SharedStates<EState>()) { entryWay_ = {3, 4}; }

void EnemyPistol::OnAttack() {
  if (CannotAttack()) return ResetTimeReload();
  Infantry::OnAttack();
  ChangeState();
}

bool EnemyPistol::EnterAttack() {
  const bool isStrong = modeLv > 1;
  if (ownState() == Idle_Walk) {
    Enter(isStrong ? Attack_Sit_02 : Attack_Sit_01);
  } else {
    Enter(isStrong ? Attack_02 : Attack_01);
  }
  return true;
}

void EnemyPistol::StartState() {
  Infantry::StartState();
  if (ownState() == Attack_Sit_01 || ownState() == Attack_Sit_02) Sit(true);
}

void EnemyPistol::OnEvent(TrackEntry&, const std::string& name) {
  if (name.starts_with("shoot")) ShootBullet(kBullet);
}

void EnemyPistol::OnComplete(TrackEntry& entry) {
  Infantry::OnComplete(entry);
  if (NumberOf(entry) <= Attack_Sit_02) RepeatAttack(modeLv == 1 ? 2 : 1);
  if (NumberOf(entry) == Death_Bomb_Fire) object().Switch(false);
}

void EnemyPistol::LeaveAttack() {
  const bool walks = cacheEnemyData->ismove && Chance(1, 2);
  walks ? WalkIntoView() : Rest();
}

int EnemyPistol::DeathBy(EWeapon weapon) const {
  const bool burns = weapon == EWeapon::FLAME || weapon == EWeapon::GRENADE_MOLOYOV;
  return burns ? Death_Bomb_Fire : Infantry::DeathBy(weapon);
}

void EnemyPistol::SetFlip(bool flip) {
  Infantry::SetFlip(flip);
  UpdateColliderOffset();
}

void EnemyPistol::UpdateColliderOffset() {
  const float offset = Flip() ? -kLean : kLean;
  const float shift = offset - std::exchange(colliderOffset_, offset);
  for (const Ref<Collider>& collider : {bodyCollider2D, sitCollider})
    for (Vec2& corner : collider.As<PolygonCollider>()->path) corner.x += shift;
}

}  // namespace game
