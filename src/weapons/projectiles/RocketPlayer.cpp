/*
 * Flies a rocket toward an enemy or a fixed point and bursts it at a hit, at the end of its
 * lifetime, when it is stuck or out of view. OnInit has to come before OnInitRocket1 or
 * OnInitRocket2, because it sets the player that Fire reads and restarts the timers and the turn
 * rate. Each update checks for an end, then steers, then flies; both Meet and these checks lead to
 * ExplosiveBullet. With a sync component, the launch and the burst are sent on as well.
 */
#include "weapons/projectiles/RocketPlayer.h"

#include "core/persistence/ProfileManager.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "multiplayer/sync/SyncRocketPlayer.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/WeaponProfile.h"
#include "weapons/projectiles/Blast.h"

namespace game {
namespace {

constexpr float kLifetime = 3;           // s
constexpr float kGrowthDistance = 0.5f;  // units
constexpr float kReached = 0.2f;         // units from its goal
constexpr float kStuckTime = 0.2f;       // s between two looks
constexpr float kStuckSize = 0.2f;       // units: it must leave such a square meanwhile
constexpr float kFirstTurn = 2.5f;
constexpr float kTurnGrowth = 50;
constexpr float kBlastRadius = 1.5f;  // units
constexpr float kVolume = 0.3f;
constexpr int kBorder = 19;        // the layer at the ends of a level
constexpr int kBigBlastLevel = 4;  // of the launcher

}  // namespace

void RocketPlayer::OnInit(PlayerMain& player, Vec2, float, bool) {
  this->player = player;
  turn = kFirstTurn;
  last_turn = counter_time_hide = 0;
  hasTarget = true;
  StuckBound = {};
  LastTimeStuck = LevelTime();
}

void RocketPlayer::OnInitRocket1(const Ref<BaseEnemy>& target, const Launch& launch) {
  isHoming = true;
  this->target = target;
  Fire(launch, 0.6f);
}

void RocketPlayer::OnInitRocket2(Vec2 target, const Launch& launch) {
  isHoming = false;
  vtTarget = target;
  Fire(launch, 0.3f);
}

void RocketPlayer::Fire(const Launch& launch, float scale) {
  Damaged = launch.damage;
  isCritical = launch.isCritical;
  speed = launch.speed;
  object().SetRotation(launch.angle);
  object().SetLocalScale({scale, scale});
  posBegin = object().position();
  ShowLaunch(player->GunCurrent->WeaponCurrent().cacheGunProfile->RankUpgrade());
  if (syncRocketPlayer) syncRocketPlayer->SendRpc_Init(posBegin);
  isInit = true;
}

void RocketPlayer::ShowLaunch(int rank) {
  // A rank without an entry in the list leaves every look switched off.
  for (int i = 0; i < static_cast<int>(bullets.size()); ++i) bullets[i]->Switch(i == rank);
  AudioController::Instance().PlaySound_P(_audio, kVolume);
}

void RocketPlayer::OnUpdate(float deltaTime) {
  if (!isInit) return;
  BaseBullet::OnUpdate(deltaTime);
  // Asked again, so that a flight ended by the base step goes no further.
  if (!isInit) return;
  counter_time_hide += deltaTime;
  if (!IsInView() || counter_time_hide >= kLifetime || IsStuck()) return ExplosiveBullet();
  // Until then it keeps its launch scale, 0.6 when homing and 0.3 when sent to a point.
  if (Distance(object().position(), posBegin) > kGrowthDistance) object().SetLocalScale({1, 1});
  Steer(deltaTime);
  Fly(object().right() * (speed * deltaTime));
}

// Compares places at least 0.2 s apart, each with the square around the one before. The first look
// after OnInit finds an empty square and cannot report anything, so the earliest burst for this
// reason comes about 0.4 s after the start.
bool RocketPlayer::IsStuck() {
  if (LevelTime() - LastTimeStuck < kStuckTime) return false;
  LastTimeStuck = LevelTime();
  const Vec2 place = object().position();
  const bool isStuck = StuckBound != Rect{} && StuckBound.Contains(place);
  StuckBound = Rect::Around(place, {kStuckSize, kStuckSize});
  return isStuck;
}

void RocketPlayer::Steer(float deltaTime) {
  if (!isHoming) {
    // Once reached, the point stays behind for good and the rocket flies straight on instead of
    // circling it.
    hasTarget = hasTarget && Distance(object().position(), vtTarget) > kReached;
    if (hasTarget) TurnTo(vtTarget, deltaTime);
  } else if (target && target->isInit && target->HP > 0) {
    TurnTo(target->Origin(), deltaTime);
  } else {
    // Only chosen here; turning begins with the next update. If no enemy is left, it flies
    // straight and looks again each frame.
    target = FindNearest();
  }
}

void RocketPlayer::TurnTo(Vec2 goal, float deltaTime) {
  const float angle = object().rotation();
  const float wanted = AngleOf(goal - object().position());
  // Turns by a share of the remaining angle; the clamp keeps it from swinging past the goal. At
  // the first rate of 2.5 and a frame of 1/60 s the share is 1/24.
  object().SetRotation(angle + DeltaAngle(angle, wanted) * Clamp01(turn * deltaTime));
  // The growth itself grows, so the rate rises with the square of the time spent turning: at 60
  // frames a second from 2.5 to about 27.9 after one second.
  last_turn += deltaTime * deltaTime * kTurnGrowth;
  turn += last_turn;
}

Ref<BaseEnemy> RocketPlayer::FindNearest() const {
  Ref<BaseEnemy> nearest;
  float least = 0;
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy) {
    if (!enemy || !enemy->isActive() || enemy->HP <= 0) continue;
    const float distance = Distance(enemy->Origin(), object().position());
    // Of two at the same distance, the one listed first stays.
    if (nearest && distance >= least) continue;
    least = distance;
    nearest = enemy;
  }
  return nearest;
}

void RocketPlayer::Meet(Collider& other) {
  if (other.object().layer() != kBorder) ExplosiveBullet();
}

void RocketPlayer::ShowEffectExplosiveBullet() {
  const Vec2 place = object().position();
  object().Switch(false);
  const int level = ProfileManager::weaponsSpecial[EWeaponProfile::ROCKET]->GetLevelUpgrade();
  if (level < kBigBlastLevel) {
    constexpr int kBlast = 5;
    ShowExplosion(kBlast, place);
  } else {
    fx().ShowExplosionSpine(place, /*isSecond=*/false);
  }
}

void RocketPlayer::ExplosiveBullet() {
  // Place and damage are read before the switch-off below, which frees this copy for another shot.
  const Vec2 place = object().position();
  const float damage = Damaged;
  if (syncRocketPlayer) syncRocketPlayer->SendRpc_ExplosiveBullet();
  ShowEffectExplosiveBullet();
  ForEachInBlast(place, kBlastRadius, layerMask, [&](const SceneObject& object) {
    const Ref<IHealth> victim = FindTargetInView(object);
    if (!victim) return;
    if (isCritical) fx().CreateCritical(object.position());
    victim->AddHealthPoint(-damage, EWeapon::ROCKET);
  });
}

}  // namespace game
