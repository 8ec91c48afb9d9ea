#include "player/PlayerAim.h"

#include <cmath>
#include <limits>

#include "enemies/BaseEnemy.h"
#include "engine/SceneObject.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

constexpr float kSmoothTime = 0.1f;  // s
constexpr float kHandSpeed = 15;     // units/s
constexpr float kTooNear = 0.5f;     // units: the arms cannot turn to that
constexpr float kLook = 3;           // units: how far away he looks when nothing is there
constexpr float kUpright = 0.1f;     // straight up or down, within which a thumb does not turn him
constexpr float kSight = 1000;       // units
constexpr float kTurning = 0.5f;     // units by which one behind him must be nearer,
constexpr float kOverhead = 0.15f;   // and how far behind him one above him may be

}  // namespace

bool PlayerAim::isAiming() const {
  return player_._PlayerInput->IsShooting() || player_._PlayerSpine->OwesShot();
}

void PlayerAim::OnUpdateTarget() {
  if (!isAiming()) {
    isUp_ = hasTarget_ = player_.isLockDirection = false;
    return;
  }
  player_._PlayerData->IfNotEnoughBullet();
  const Ref<BaseEnemy> enemy = FindNearest();
  const Vec2 target = enemy ? enemy->GetTarget() : Vec2{};
  hasTarget_ = enemy && Distance(target, player_.Origin()) >= kTooNear;
  if (hasTarget_) Face(target);
  if (player_.isLockDirection) return;
  if (hasTarget_) {
    player_.DirectionJoystick = target - player_.GunCurrent->GetOriginJump();
    MoveTo(target);
  } else {
    player_.DirectionJoystick = {player_._PlayerSpine->FlipX() ? -1.0f : 1.0f, 0};
    MoveTo(GetTargetFromDirection(player_.DirectionJoystick));
  }
}

void PlayerAim::Face(Vec2 target) {
  const Ref<GameManager>& game = GameManager::Instance();
  if (game->player == &player_) game->tfAutoTarget->SetPosition(target);
  if (!player_.isLockDirection && IsBehind(target))
    player_._PlayerSpine->SetFlipX(!player_._PlayerSpine->FlipX());
}

bool PlayerAim::IsBehind(Vec2 target) const {
  const float ahead = target.x - player_.object().position().x;
  return (player_._PlayerSpine->FlipX() ? ahead : -ahead) > kOverhead;
}

// Of two who are about as near he stays with the one before him, and one who has just turned looks
// only there: else he would turn to and fro. The first shot goes anywhere.
Ref<BaseEnemy> PlayerAim::FindNearest() const {
  const bool looksBehind = !isUp_ || !player_._PlayerSpine->HasJustTurned();
  Ref<BaseEnemy> nearest;
  float least = std::numeric_limits<float>::infinity();
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy) {
    if (!enemy || !enemy->isInCamera || enemy->HP <= 0 || !enemy->object().isActive()) continue;
    const bool isBehind = IsBehind(enemy->GetTarget());
    if (isBehind && !looksBehind) continue;
    const float distance = Distance(enemy->Origin(), player_.Origin()) + (isBehind ? kTurning : 0);
    if (distance >= least) continue;
    least = distance;
    nearest = enemy;
  }
  return nearest;
}

// The arms come up where they are needed, so that the first shot goes there; then they follow
// softly.
void PlayerAim::MoveTo(Vec2 target) {
  SceneObject& aim = *player_.tfBone;
  aim.SetPosition(isUp_ ? Smoothed(aim.position(), target, speed_, kSmoothTime) : target);
  isUp_ = true;
}

// At something close by, since the same speed takes long from one far thing to the next.
void PlayerAim::Point(Vec2 direction, float deltaTime) {
  if (std::abs(direction.x) > kUpright * direction.Length())
    player_._PlayerSpine->SetFlipX(direction.x < 0);
  player_.DirectionJoystick = direction;
  const Vec2 gun = player_.GunCurrent->WeaponCurrent().GetOriginGun();
  Vec2 way = player_.tfBone->position() - gun;
  if (way.Length() > kLook) way = way.Normalized() * kLook;
  const Vec2 goal = direction.Normalized() * kLook;
  player_.tfBone->SetPosition(gun +
                              (isUp_ ? MovedToward(way, goal, kHandSpeed * deltaTime) : goal));
  isUp_ = true;
}

Vec2 PlayerAim::GetTargetFromDirection(Vec2 direction) const {
  const Vec2 gun = player_.GunCurrent->WeaponCurrent().GetOriginGun();
  const auto hit =
      player_.world().Get<Physics>().CastRay(gun, direction, kSight, player_.layerTarget);
  return hit && hit->distance >= kTooNear ? hit->point : gun + direction.Normalized() * kLook;
}

}  // namespace game
