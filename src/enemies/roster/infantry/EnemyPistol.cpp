/*
 * Picks an attack by pose and strength, fires on the clip's event, then walks or rests. Each turn
 * also shifts his colliders to the side he faces and pushes him back out of a wall that they would
 * enter.
 */
#include "enemies/roster/infantry/EnemyPistol.h"

#include "core/data/LayerInt.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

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
  // Idle_Walk is his seated pose, so from there he fires seated.
  if (ownState() == Idle_Walk) {
    Enter(isStrong ? Attack_Sit_02 : Attack_Sit_01);
  } else {
    Enter(isStrong ? Attack_02 : Attack_01);
  }
  return true;
}

void EnemyPistol::StartState() {
  Infantry::StartState();
  // Comes after the base's start, so that the seated pose has the last word.
  if (ownState() == Attack_Sit_01 || ownState() == Attack_Sit_02) Sit(true);
}

void EnemyPistol::OnEvent(TrackEntry&, const std::string& name) {
  if (name.starts_with("shoot")) ShootBullet(kBullet);
}

void EnemyPistol::OnComplete(TrackEntry& entry) {
  Infantry::OnComplete(entry);
  // Holds for all four attacks because they are declared first. Only modeLv 1 asks for 2 rounds;
  // from 2 on the stronger clip plays once.
  if (NumberOf(entry) <= Attack_Sit_02) RepeatAttack(modeLv == 1 ? 2 : 1);
  if (NumberOf(entry) == Death_Bomb_Fire) object().Switch(false);
}

void EnemyPistol::LeaveAttack() {
  const bool walks = cacheEnemyData->ismove && Chance(1, 2);
  if (walks) {
    WalkIntoView();
  } else {
    Rest();
  }
}

int EnemyPistol::DeathBy(EWeapon weapon) const {
  const bool burns = weapon == EWeapon::FLAME || weapon == EWeapon::GRENADE_MOLOYOV;
  return burns ? Death_Bomb_Fire : Infantry::DeathBy(weapon);
}

void EnemyPistol::SetFlip(bool flip) {
  Infantry::SetFlip(flip);
  // The colliders must shift first, as StepOutOfWall measures their corners.
  UpdateColliderOffset();
  StepOutOfWall();
}

void EnemyPistol::UpdateColliderOffset() {
  const float offset = Flip() ? -kLean : kLean;
  // The paths are changed in place, so only the difference is added: a first turn to the right
  // adds 0.3, a turn to the left then -0.6, and the same side again 0.
  const float shift = offset - std::exchange(colliderOffset_, offset);
  for (const Ref<Collider>& collider : {bodyCollider2D, sitCollider})
    for (Vec2& corner : collider.As<PolygonCollider>()->path) corner.x += shift;
}

// Who turns right beside a wall would lean into it, and fall through the ground.
void EnemyPistol::StepOutOfWall() {
  constexpr float kKnee = 0.5f;  // units
  constexpr LayerMask kWalls = LayerMask::Of(LayerInt::GROUND);
  const float ahead = Flip() ? -1.0f : 1.0f;
  float reach = 0;
  for (const Vec2 corner : bodyCollider2D.As<PolygonCollider>()->path)
    reach = std::max(reach, corner.x * ahead);
  const Vec2 place = GetPosition();
  const auto wall =
      world().Get<Physics>().CastRay(place + Vec2{0, kKnee}, {ahead, 0}, reach, kWalls);
  // At distance 0 the ray starts inside the wall and tells nothing about how far to step.
  if (!wall || wall->distance == 0) return;
  // Facing right at x 10 with a reach of 0.8 and a wall at 0.5, he is set back 0.3 to 9.7.
  pos.x = place.x - ahead * (reach - wall->distance);
  object().SetPosition({pos.x, place.y});
}

}  // namespace game
