/*
 * Moves a walking gun between stances, each matched to a clip. It starts folded or already up,
 * depending on its side of the view; from then on ChangeState takes the next stance from
 * NextStance, and StartState turns the gun, plays the clip and begins the attack. Clips that end
 * and walks that come into range call ChangeState again. Subclasses supply the guns.
 */
#include "enemies/roster/vehicles/WalkingGun.h"

#include "enemies/machinery/Battlefield.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody = 0, kFlash = 4 };
constexpr float kShellPace = 12;     // times its own speed
constexpr float kLowerTime = 0.2f;   // s
constexpr float kFreezeTime = 0.3f;  // s in which its guns sink
constexpr int kWreckEffect = 1;

}  // namespace

void WalkingGun::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  BaseEnemy2::Init(std::move(enemyDataInfo));
  stays_ = _onlyIdle;
  FacePlayer();
  // With the middle at 10, a gun at 12 starts folded and one at 8 starts up, standing or running.
  stance_ = pos.x >= ArenaCenter().x ? kFolded : stays_ ? kStanding : kRun2;
  bodyCollider2D->Switch(stance_ != kFolded);
  if (stance_ == kFolded) Play(kFolded, kBody);
}

void WalkingGun::FacePlayer() { SetFlip(pos.x >= PlayerPosition().x); }

float WalkingGun::ShellSpeed(float fastest) const {
  return std::min(cacheEnemy->Speed * kShellPace, fastest);
}

void WalkingGun::StayForGood() {
  stays_ = true;
  if (isMove) ChangeState();
}

void WalkingGun::ChangeState() {
  if (isDie) return;
  isMove = false;
  stance_ = NextStance();
  bodyCollider2D->Switch(stance_ != kFolded);
  BaseEnemy2::ChangeState();
}

bool WalkingGun::IsSeen() const { return isInCamera && LevelCamera().viewPos.Spans(pos.x); }

WalkingGun::Stance WalkingGun::NextStance() const {
  // A folded clip that ends asks here again, so the gun stays folded until it is in view.
  if (stance_ == kFolded) return isInCamera ? kUnfolding : kFolded;
  if (IsSeen() && isAttack) return kAttack;
  const bool isInRange = std::abs(pos.x - PlayerPosition().x) <= cacheEnemy->Vision_Max;
  if (stays_ || (IsSeen() && isInRange)) return kStanding;
  return RandomUpTo(0, 1) == 1 ? kRun : kRun2;
}

void WalkingGun::StartState() {
  BaseEnemy2::StartState();
  isMove = stance_ == kRun || stance_ == kRun2;
  if (isMove || stance_ == kAttack || stance_ == kStanding) FacePlayer();
  Play(stance_, kBody, /*loop=*/isMove);
  if (stance_ == kAttack) StartAttack();
}

void WalkingGun::UpdateState(float deltaTime) {
  if (!isMove) return;
  pos.x += (Flip() ? -1 : 1) * cacheEnemy->Speed * deltaTime;
  // The test is stricter than the <= in NextStance, so a walk that ends here leads to an attack or
  // to standing, not to another walk.
  if (IsSeen() && std::abs(pos.x - PlayerPosition().x) < cacheEnemy->Vision_Max) ChangeState();
}

void WalkingGun::OnComplete(TrackEntry& entry) {
  // Hit flashes end here too, but stance_ is never kHit or kHitElec, so they change nothing.
  if (NumberOf(entry) != firstClip_ + stance_) return;
  if (stance_ == kDeath) return object().Switch(false);
  if (stance_ == kAttack) {
    ++attackCount;
    if (GoesOnFiring()) return Play(kAttack, kBody);
    attackCount = 0;
    ResetTimeReload();
    LowerGuns(kLowerTime);
  }
  ChangeState();
}

void WalkingGun::Hit() {
  BaseEnemy2::Hit();
  // Further hits neither restart the freeze nor flash over it.
  if (stance_ == kHitIce) return;
  if (lastWeapon == EWeapon::GRENADE_ICE || lastWeapon == EWeapon::ICE) return Freeze();
  Play(lastWeapon == EWeapon::THUNDER ? kHitElec : kHit, kFlash);
}

void WalkingGun::Freeze() {
  isMove = false;
  LowerGuns(kFreezeTime);
  stance_ = kHitIce;
  bodyCollider2D->Switch(true);  // it is not folded any more
  Play(kHitIce, kBody);
}

void WalkingGun::Die(bool isKorrin) {
  BaseEnemy2::Die(isKorrin);
  isMove = false;
  SetEmptyAnims(0);
  stance_ = kDeath;
  Play(kDeath, kBody);
  if (isKorrin) Game().fxManager->ShowFxNoSpine01(kWreckEffect, Origin(), {0.5f, 0.5f});
}

}  // namespace game
