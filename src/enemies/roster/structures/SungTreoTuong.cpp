/*
 * Runs a gun that turns to the player and fires aimed bullets at intervals. The first frame of a
 * running game calls `Init`, later ones `OnUpdate`, which does nothing while the gun is out of
 * view. Once `canAttack_` is set, `Reload` runs down `coolDown_` and calls `Attack`.
 */
#include "enemies/roster/structures/SungTreoTuong.h"

#include "enemies/machinery/Battlefield.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody, kHit };
constexpr float kChargeTime = 0.5f;  // s for which it glows before a shot
constexpr int kBlast = 5;

}  // namespace

void SungTreoTuong::EachFrame() {
  if (!IsGameRunning()) return;
  if (isInit) {
    OnUpdate(FrameTime());
  } else {
    Init();
  }
}

void SungTreoTuong::Init() {
  BeginLife(level);
  HP = cacheEnemy->HP;  // the same on every difficulty, with a full bar
  cacheEnemy->HP /= GameMode::GetMode();
  // Without a sight range it waits one full reload; with one, the clock starts at 0 and the first
  // shot comes as soon as the player is near.
  canAttack_ = cacheEnemy->Vision_Max <= 0;
  coolDown_ = canAttack_ ? cacheEnemy->Time_Reload_Attack : 0;
  SetListed(*this, true);
}

void SungTreoTuong::OnUpdate(float deltaTime) {
  if (!isInCamera) return;
  LookAtKorrin();
  const CameraController& camera = LevelCamera();
  const Vec2 place = GetPosition();
  if (place.x < camera.LeftCamera() || place.y < camera.BottomCamera())
    return object().Switch(false);
  if (canAttack_) return Reload(deltaTime);
  // The difference is signed: with the gun at 10 and a range of 6, the player is near from x = 4
  // on, and anywhere to the right.
  canAttack_ = place.x - PlayerPosition().x <= cacheEnemy->Vision_Max;
}

void SungTreoTuong::LookAtKorrin() {
  skeletonAnimation->object().SetRotation(AngleOf(PlayerOrigin() - GetPosition()) - 90);
}

void SungTreoTuong::Reload(float deltaTime) {
  coolDown_ -= deltaTime;
  if (coolDown_ <= 0) {
    ResetCoolDown();
    Attack();
  } else if (coolDown_ <= kChargeTime && !skeletonAnimation->IsPlaying(kBody, "Charge")) {
    skeletonAnimation->Play(kBody, "Charge");
  }
}

void SungTreoTuong::Attack() {
  const Vec2 muzzle = firePoint->position();
  Game().bulletManager->CreateBulletEnemy(bulletType, PlayerOrigin() - muzzle, muzzle,
                                          cacheEnemy->Damage, cacheEnemy->Speed, 0);
  skeletonAnimation->Play(kBody, "Attack");
}

void SungTreoTuong::Hit(float) {
  // The hit has a track of its own, so it does not replace the charge or the shot.
  if (!JustDied()) return void(skeletonAnimation->Play(kHit, "Hit"));
  SetDie();
  ShowExplosion(kBlast, GetPosition());
  object().Switch(false);
}

}  // namespace game
