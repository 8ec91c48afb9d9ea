/*
 * Keeps a gunship at one of two upper corners of the view and lets it fire bursts between changes
 * of side. UpdateObject first calls AI, which flies to the station or declares arrival through
 * SetIdle, and then Hover or Show poses it. Hover only starts the attack clip; the clip's events
 * call CreateBullet. Position is worked out from the camera, which InitEnemy also makes its
 * parent.
 */
#include "enemies/roster/aircraft/HelicopterAttack.h"

#include "core/data/DataLoader.h"
#include "enemies/MapSkin.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/motion/Smoothing.h"
#include "fx/AudioManager.h"
#include "fx/FxManager.h"
#include "fx/ShowExplosion.h"
#include "gameplay/Combo.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody, kBurst };
constexpr Vec2 kInset{1, 1.5f};   // units from the edges of the view to its stations
constexpr float kArrived = 0.1f;  // units
constexpr float kTilt = 20;       // degrees
constexpr float kTiltSpeed = 50;  // degrees/s
constexpr float kAimReach = 3;    // units from the view's centre toward its own side
constexpr float kMostHurry = 2;   // times its speed, however hard the game is
constexpr int kBullet = 0;
constexpr int kBlast = 6;

}  // namespace

void HelicopterAttack::AtCreation() {
  BaseEnemySpine::AtCreation();
  GunTipBone = skeletonAnimation->FindBone("GunTip01");
  GunTipBone2 = skeletonAnimation->FindBone("GunTip02");
  GunTipBlood = skeletonAnimation->FindBone("Blood_Tip");
  // Bullets leave on the clip's own event, so the attack clip decides how many shots a burst has
  // and when they come.
  skeletonAnimation->clipEvent.Add(this, [this](TrackEntry&, const std::string& name) {
    if (name == "Shoot") CreateBullet(PlayerOrigin().x, PlayerOrigin().y);
  });
  skeletonAnimation->clipCompleted.Add(this, [this](TrackEntry& entry) {
    if (entry.track() != kBurst) return;
    skeletonAnimation->Clear(kBurst);
    SetIdle();
  });
}

void HelicopterAttack::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  InitEnemy(cacheEnemyData->level);
}

void HelicopterAttack::InitEnemy(int level) {
  BaseEnemySpine::InitEnemy(DataLoader::maybay[0], level);
  WearMapSkin(*skeletonAnimation);
  damaged_ = cacheEnemy->Damage * GameMode::GetMode();
  // With Speed 3 and a mode of 2.5 it flies at 6, not 7.5; the damage has no such cap.
  speed_ = cacheEnemy->Speed * std::min(GameMode::GetMode(), kMostHurry);
  State = RUN;
  isAtRight_ = RandomUpTo(0, 1) == 0;
  timeReloadAttack_ = LevelTime();
  lastWeapon = EWeapon::NONE;
  Game().audioManager->Maybay1();
  object().SetParent(LevelCamera().object());
  isInit = true;
}

void HelicopterAttack::UpdateObject() {
  if (!isInit || State == DIE || !IsGameRunning()) return;
  AI();
  if (State == IDLE) {
    Hover();
  } else {
    Show(WalkAnim, 0);
  }
}

void HelicopterAttack::AI() {
  // Two steps a frame each add FrameTime, so TIME_NEXT_MOVE is reached in about 5 s. The reload
  // wait compares level times and is not hastened.
  timeMove_ += FrameTime();
  const Vec2 center = LevelCamera().object().position();
  const Vec2 corner = HalfArena() - kInset;
  // If half the view is (9, 5), the stations lie 8 units to either side of the centre and 3.5
  // above it.
  const Vec2 station = center + Vec2{isAtRight_ ? corner.x : -corner.x, corner.y};
  const Vec2 place = GetPosition();
  skeletonAnimation->flipX = place.x > station.x;
  // Only x decides arrival. It moves at constant speed, while y closes just a share of its gap on
  // each step.
  if (std::abs(station.x - place.x) > kArrived) {
    SetRun();
    object().SetPosition({MovedToward(place.x, station.x, speed_ * FrameTime()),
                          Lerp(place.y, station.y, FrameTime())});
    return;
  }
  SetIdle();
  if (timeMove_ < TIME_NEXT_MOVE) return;
  // State is still IDLE for the rest of this step, so Hover runs once more with the new side.
  // Restarting the reload keeps that call from starting a burst just before it leaves.
  timeReloadAttack_ = LevelTime();
  isAtRight_ = !isAtRight_;
}

void HelicopterAttack::SetIdle() {
  // AI calls this on every step at the station. Without the test, timeMove_ would be zeroed each
  // time and the gunship would never change sides.
  if (State == IDLE) return;
  BaseEnemySpine::SetIdle();
  timeMove_ = 0;
  timeReloadAttack_ = LevelTime();
}

void HelicopterAttack::Hover() {
  skeletonAnimation->flipX = isAtRight_;
  Show(IdleAnim, isAtRight_ ? kTilt : -kTilt);
  if (LevelTime() - timeReloadAttack_ <= cacheEnemy->Time_Reload_Attack) return;
  if (IsPlayerUnseen()) return SetRun();
  timeReloadAttack_ = LevelTime();
  Play(kBurst, AttackAnim);
}

void HelicopterAttack::Show(const Clip* clip, float tilt) {
  object().SetRotation(AngleMovedToward(object().rotation(), tilt, kTiltSpeed * FrameTime()));
  // Starting a clip that already plays would set it back to its beginning on every step.
  if (clip && !skeletonAnimation->IsPlaying(kBody, clip->name))
    Play(kBody, clip, /*isLooping=*/true);
}

void HelicopterAttack::CreateBullet(float target_x, float target_y) {
  // The aim is held to at most 3 units past the centre on its own side. Hovering at the right with
  // the centre at 0, it aims at 3 for a player at 7, but at -5 for one at -5.
  const float x = skeletonAnimation->flipX ? std::min(target_x, ArenaCenter().x + kAimReach)
                                           : std::max(target_x, ArenaCenter().x - kAimReach);
  // Both muzzles share the direction taken from the first, so the two bullets fly parallel.
  const Vec2 direction = Vec2{x, target_y} - GunTipBone.position();
  for (const engine::Bone& muzzle : {GunTipBone, GunTipBone2})
    Game().bulletManager->CreateBulletEnemy(kBullet, direction, muzzle.position(), damaged_,
                                            cacheEnemy->Speed_Bullet, 0);
}

// It is worth two steps of the combo, and counts as two kills.
void HelicopterAttack::Hit(float) {
  SetHit();
  if (!JustDied()) return;
  Game().hudManager->combo->ShowCombo(lastWeapon);
  CalculatorToDie(/*isKorrinKill=*/true, /*isTrucker=*/false);
  State = DIE;
  ShowExplosion(kBlast, GetPosition());
  Game().fxManager->ShowExplosionSpine(GetPosition(), /*isSecond=*/false);
  object().Switch(false);
}

void HelicopterAttack::WhenSwitchedOff() {
  // A gunship switched off before InitEnemy ran is no kill and makes no shake.
  if (isInit && !world().isClosing()) {
    ++Game().CountEnemyDie;
    if (const Ref<SoundSource>& rotor = Game().audioManager->maybay1) rotor->Stop();
    LevelCamera().Shake(CameraController::GrenadePlayer);
  }
  BaseEnemySpine::WhenSwitchedOff();
}

}  // namespace game
