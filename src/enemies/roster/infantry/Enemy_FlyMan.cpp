/*
 * Flies a soldier about the view and has him attack with rockets or miniguns. ChangeState picks
 * the next state, StartState starts its clips, and UpdateState moves, aims or waits until the
 * state is over; the two firing states end through OnComplete instead. Body, firing, aiming and
 * hurt clips have tracks of their own, so he can shoot or be hit while he hovers. Death leaves the
 * states behind: he sinks, fades and comes to rest on the floor.
 */
#include "enemies/roster/infantry/Enemy_FlyMan.h"

#include <algorithm>

#include "core/data/Floors.h"
#include "enemies/FadeAway.h"
#include "enemies/roster/projectiles/RocketBossType1.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Body.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using EState = Enemy_FlyMan::EState;

constexpr float kAimTime = 0.3f;       // s that the guns lag behind
constexpr float kLockDistance = 0.5f;  // units
constexpr float kFlightTime = 0.5f;    // s that he lags behind his spot
constexpr float kAtSpot = 0.1f;        // units
constexpr float kHighest = 3;          // units above the centre of the view
constexpr float kSinking = 0.5f;       // gravity once he is dead
constexpr float kLying = 0.9f;         // units from the floor to where his middle was
constexpr float kStraightTime = 0.5f;  // s before a rocket homes
constexpr Vec2 kRocketScale{0.5f, 0.5f};
constexpr int kBullet = 10;
constexpr float kBulletDamage = 0.5f;  // times his row's
constexpr float kBulletSpeed = 3;      // times his own
constexpr float kFastestBullet = 7;    // units/s
constexpr std::string_view kMinigunEvents[] = {"shootmini1", "shootmini2", "shootmini3"};

}  // namespace

void Enemy_FlyMan::AtCreation() {
  BaseEnemy2::AtCreation();
  Skeleton& skeleton = *skeletonAnimation;
  aim_.Take(skeleton, strBoneBan);
  aim_.smoothTime = kAimTime;
  aim_.lockDistance = kLockDistance;
  launcher_ = {skeleton.FindBone(strBoneRoket[0]), skeleton.FindBone(strBoneRoket[1])};
  // The names come in pairs, muzzle first: gun 1 takes strBoneMini[2] and [3].
  for (size_t i = 0; i < miniguns_.size(); ++i)
    miniguns_[i] = {skeleton.FindBone(strBoneMini[2 * i]),
                    skeleton.FindBone(strBoneMini[2 * i + 1])};
}

void Enemy_FlyMan::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  BaseEnemy2::Init(std::move(enemyDataInfo));
  // Fly writes his position itself, so gravity must not pull at him until Die turns it on.
  SetGravity(0);
  ChangeState();
}

void Enemy_FlyMan::ChangeState() {
  if (isDie) return;
  state_ = NextState();
  BaseEnemy2::ChangeState();
}

// The order of the tests matters: out of view he flies whatever he was doing, even with his guns
// aimed, and only Aim_MiniGun leads to Attack_Mini. The old state_ is read here, so ChangeState
// must not overwrite it first.
EState Enemy_FlyMan::NextState() const {
  if (!isInCamera) return EState::Run;
  if (!isAttack) return RandomBelow(0, 3) < 2 ? EState::Run : EState::Idle;
  if (state_ == EState::Aim_MiniGun) return EState::Attack_Mini;
  return RandomBelow(0, 2) == 0 ? EState::Attack_Rocket : EState::Aim_MiniGun;
}

void Enemy_FlyMan::StartState() {
  BaseEnemy2::StartState();
  isMove = state_ == EState::Run;
  Play(isMove ? EState::Run : EState::Idle, kBody, /*loop=*/true);
  switch (state_) {
    case EState::Aim_MiniGun:
      FacePlayer();
      aim_.StartAt(miniguns_[0].muzzle);
      return Play(state_, kAiming);
    case EState::Attack_Rocket:
      FacePlayer();
      [[fallthrough]];
    case EState::Attack_Mini:
      return Play(state_, kFiring);
    case EState::Run:
      return ChooseSpot();
    default:
      // He hovers for one pass of the body clip, so Play must have put it on its track before its
      // length is read.
      coolDownIdle_ = skeletonAnimation->Entry(kBody)->clip().seconds;
  }
}

void Enemy_FlyMan::FacePlayer() { SetFlip(pos.x > LocalSoldier().GetPosition().x); }

void Enemy_FlyMan::ChooseSpot() {
  const Vec2 centre = LevelCamera().Position();
  const float way = RandomReal(2, 6);
  // He sets off towards the centre and may cross it: at x 3 with the centre at 5, a way of 4 takes
  // him to 7.
  spot_ = {pos.x <= centre.x ? pos.x + way : pos.x - way, centre.y + RandomReal(0, kHighest)};
  velocity_ = {};
  SetFlip(pos.x > spot_.x);
}

void Enemy_FlyMan::OnUpdate(float deltaTime) {
  BaseEnemy2::OnUpdate(deltaTime);
  if (!isDie) return;
  FadeAway(*skeletonAnimation);
  if (!LiesOnFloor()) return;
  SetGravity(0);
  rigidbody2D()->velocity = {};
}

bool Enemy_FlyMan::LiesOnFloor() const {
  return GroundBelow(GetPosition(), kLying, kFloors).has_value();
}

void Enemy_FlyMan::UpdateState(float deltaTime) {
  if (state_ == EState::Aim_MiniGun || state_ == EState::Attack_Mini) return Aim(deltaTime);
  if (state_ == EState::Run) return Fly(deltaTime);
  if (state_ == EState::Idle && (coolDownIdle_ -= deltaTime) <= 0) ChangeState();
}

void Enemy_FlyMan::Aim(float deltaTime) {
  // The goal is in his own frame, where x points ahead: when he is flipped, a player 4 units to
  // the left gives x 4. One who slips behind him gives 0, so the guns are not asked to turn
  // backwards.
  const Vec2 way = LocalSoldier().Origin() - pos;
  const Vec2 goal{std::max(Flip() ? -way.x : way.x, 0.0f), way.y};
  if (aim_.Follow(goal, deltaTime) && state_ == EState::Aim_MiniGun) ChangeState();
}

void Enemy_FlyMan::Fly(float deltaTime) {
  pos = Smoothed(pos, spot_, velocity_, kFlightTime, kAnySpeed, deltaTime);
  if (Distance(pos, spot_) <= kAtSpot) ChangeState();
}

void Enemy_FlyMan::OnEvent(TrackEntry&, const std::string& name) {
  BulletManager& bullets = *Game().bulletManager;
  if (name == "shoot-rocket") {
    RocketBossType1& rocket = bullets.CreateRocketBossType1(
        LocalSoldier().tfOrigin, cacheEnemy->Damage, cacheEnemy->Speed, launcher_.Direction(),
        launcher_.muzzle.position(), kStraightTime);
    rocket.object().SetLocalScale(kRocketScale);
  }
  for (size_t i = 0; i < miniguns_.size(); ++i)
    if (name == kMinigunEvents[i])
      bullets.CreateBulletEnemy(kBullet, miniguns_[i].Direction(), miniguns_[i].muzzle.position(),
                                kBulletDamage * cacheEnemy->Damage,
                                std::min(kBulletSpeed * cacheEnemy->Speed, kFastestBullet),
                                /*angle=*/0);
}

void Enemy_FlyMan::OnComplete(TrackEntry& entry) {
  const EState clip{NumberOf(entry)};
  if (clip == EState::Attack_Mini || clip == EState::Attack_Rocket) GoOnFiring();
  if (clip == EState::Hit_Ice) ChangeState();
  // The range covers the five deaths only while they stand side by side in EState.
  if (clip >= EState::Death && clip <= EState::Death_Ice) object().Switch(false);
}

void Enemy_FlyMan::GoOnFiring() {
  // With modeLv 2 the count reaches 3 at the third finished clip, which ends the burst.
  if (++attackCount <= modeLv) return Play(state_, kFiring);
  LowerGuns();
  ResetTimeReload();
  ChangeState();
}

void Enemy_FlyMan::LowerGuns() {
  // A burst cut short by ice must not shorten the next one.
  attackCount = 0;
  SetEmptyAnim(kAiming, 0);
  SetEmptyAnim(kFiring, 0);
}

void Enemy_FlyMan::Hit() {
  BaseEnemy2::Hit();
  if (state_ == EState::Hit_Ice) return;
  // DeathBy serves to sort weapons here: Death_Ice stands for both ice weapons. Other hits play
  // over the current state and leave it running, while ice replaces it until the Hit_Ice clip
  // completes.
  if (DeathBy(lastWeapon) != EState::Death_Ice)
    return Play(lastWeapon == EWeapon::THUNDER ? EState::Hit_Elec : EState::Hit, kHurt);
  LowerGuns();
  isMove = false;
  isChangeState = true;
  state_ = EState::Hit_Ice;
  Play(state_, kHurt);
}

void Enemy_FlyMan::Die(bool isKorrin) {
  BaseEnemy2::Die(isKorrin);
  SetGravity(kSinking);
  // The tracks are emptied first, or a gun or hurt clip could play on over the death clip.
  SetEmptyAnims(0);
  Play(DeathBy(lastWeapon), kBody);
}

EState Enemy_FlyMan::DeathBy(EWeapon weapon) const {
  if (weapon == EWeapon::ICE || weapon == EWeapon::GRENADE_ICE) return EState::Death_Ice;
  if (weapon == EWeapon::FLAME || weapon == EWeapon::GRENADE_MOLOYOV) return EState::Death_Fire;
  if (weapon == EWeapon::THUNDER) return EState::Death_Elec;
  return Flip() == LocalSoldier()._PlayerSpine->FlipX() ? EState::Death : EState::Death_2;
}

void Enemy_FlyMan::Play(EState clip, Track track, bool loop) {
  PlayAnim(static_cast<int>(clip), track, loop);
}

}  // namespace game
