/*
 * Runs a boat that sails to the middle of the arena, stops and fires rockets until its launcher is
 * shot off. `UpdateEnemy` drives the sailing and the volley clock. `StartVolley` only starts a
 * clip: the clip's events create the rockets, and its end resets the clock. Damage arrives through
 * the turret's box, whose callback leads to `OnHit`; when no turret is alive, `Die` sinks the
 * boat. `turrets_` is indexed by `EGun` and shared by all of these steps.
 */
#include "enemies/roster/vehicles/EnemyThuyen.h"

#include <algorithm>

#include "core/data/ReadTable.h"
#include "enemies/MapSkin.h"
#include "enemies/boxes/BoxBoss1_3.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;
using Hull = EnemyThuyen::EStateThuyen;
using Launcher = EnemyThuyen::EState3Rocket;
using Single = EnemyThuyen::EState1Rocket;
using Twin = EnemyThuyen::EState2Gun;

constexpr float kArrived = 0.1f;      // units
constexpr float kCrazyReload = 0.7f;  // of its reload time
constexpr int kWreckEffect = 1;
constexpr float kBlastPlaces[] = {0, 2, -2};  // units along the hull
constexpr float kBlastTime = 0.25f;           // s after each
constexpr std::string_view kRocketEvents[] = {"dan-1", "dan-2", "dan-3"};

// By gun.
constexpr struct {
  // The rows follow `EGun`, and the numbers are positions in the skeleton's list of clips. The
  // launcher's hit clip runs on track 1, so a hit does not break off a volley on track 0.
  int die, hit, hitTrack;
} kTurretClips[] = {
    {int(Twin::Die1), int(Twin::Hit), 1},
    {int(Single::Die1), int(Single::Hit), 1},
    {int(Launcher::Die1), int(Launcher::Hit), 1},
    {int(Single::Die1), int(Single::Hit), 0},
};

template <class State>
const Clip& ClipOf(const Skeleton& skeleton, State state) {
  // The enums must list their states in the order of the skeleton's clips: `Launcher::Die1` is 2
  // and takes the third clip. `at` throws if there are fewer.
  return skeleton.data->clips.at(static_cast<size_t>(state));
}

template <class State>
void PlayAnim(Skeleton& skeleton, State state, int track, bool loop = false) {
  skeleton.Play(track, ClipOf(skeleton, state), loop);
}

}  // namespace

void EnemyThuyen::AtCreation() {
  table_ = ReadTable<EnemyCharactor>(SPaths::PathEnemyDefault, type().name);
  // This order must be that of `EGun`, since the gun is used as the index.
  turrets_ = {{{skeletonAnim2Gun, box2Gun},
               {skeletonAnim1Gun, box1Gun},
               {skeletonAnim3Rocket, box3Rocket},
               {skeletonAnim1Rocket, box1Rocket}}};
  box3Rocket->OnHit = [this](float damage, EWeapon weapon) { OnHit3Rocket(damage, weapon); };
  skeletonAnim3Rocket->clipCompleted.Add(this, &EnemyThuyen::OnLauncherComplete);
  skeletonAnim3Rocket->clipEvent.Add(this, [this](TrackEntry&, const std::string& name) {
    for (int id = 0; id < std::ssize(kRocketEvents); ++id)
      if (name == kRocketEvents[id]) Create3Rocket(id);
  });
}

void EnemyThuyen::InitEnemy(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  // The record is shared, so its other holders see this change as well.
  cacheEnemyData->DropCoin = false;
  BaseEnemy::InitEnemy(table_, cacheEnemyData->level);
  State = IDLE;
  coolDownCrazy_ = coolDownCrazy;
  isAttack_ = false;
  // This reads `coolDownCrazy_` and the data of `cacheEnemy`, so it has to come after both are
  // set.
  ResetCoolDownAttack();
  stayTarget_ = !cacheEnemyData->ismove;
  // The goal is fixed here, while the arena's centre may move on later; `Sail` tests both.
  targetX_ = ArenaCenter().x;
  skeletonAnimThuyen->object().SetLocalScale({targetX_ < GetPosition().x ? -1.0f : 1.0f, 1});

  WearMapSkin(*skeletonAnimThuyen);
  for (Turret& turret : turrets_) {
    // All turrets start unmanned and switched off, so nothing is left from an earlier life; `Man`
    // brings back the one that is needed.
    turret.isAlive = false;
    turret.box->object().Switch(false);
    turret.skeleton->ClearAll();
    WearMapSkin(*turret.skeleton);
  }
  // A THUYEN_2 gets no turret at all, so it neither fires nor reaches `Die`, which is started by
  // the loss of a turret.
  const bool isArmed = ETypeEnemy{ID} != ETypeEnemy::THUYEN_2;
  skeletonAnim3Rocket->Switch(isArmed);
  if (isArmed) Init3Rocket(HP);
  PauseEnemy(false);
  PlayAnimThuyen(stayTarget_ ? Hull::Walk1 : Hull::Walk2, 0, /*loop=*/true);
  PlayAnim1Gun(stayTarget_ ? Single::Walk1 : Single::Walk2, 0, /*loop=*/true);
  PlayAnim1Rocket(stayTarget_ ? Single::Walk1 : Single::Walk2, 0, /*loop=*/true);
  isInit = true;
}

void EnemyThuyen::Init3Rocket(float hp) {
  Man(Rocket3, hp, /*isExposed=*/true);
  PlayAnim3Rocket(stayTarget_ ? Launcher::Walk1 : Launcher::Walk2, 0);
}

void EnemyThuyen::Man(EGun gun, float hp, bool isExposed) {
  BoxBoss1_3& box = *turrets_[gun].box;
  box.object().Switch(true);
  box.InitEnemy(hp);
  box.cacheEnemy->HP = hp / GameMode::GetMode();  // its bar starts full
  // The collider also decides later on: `UpdateEnemy` counts a box as in view only while its
  // collider is on.
  box.bodyCollider2D->Switch(isExposed);
  box.isInCamera = isExposed && isInCamera;
  SetListed(box, true);
  turrets_[gun].isAlive = true;
}

void EnemyThuyen::PlayAnimThuyen(EStateThuyen state, int track, bool loop) {
  PlayAnim(*skeletonAnimThuyen, state, track, loop);
}

void EnemyThuyen::PlayAnim3Rocket(EState3Rocket state, int track, bool loop) {
  PlayAnim(*skeletonAnim3Rocket, state, track, loop);
}

void EnemyThuyen::PlayAnim1Rocket(EState1Rocket state, int track, bool loop) {
  PlayAnim(*skeletonAnim1Rocket, state, track, loop);
}

void EnemyThuyen::PlayAnim1Gun(EState1Gun state, int track, bool loop) {
  PlayAnim(*skeletonAnim1Gun, state, track, loop);
}

void EnemyThuyen::PlayAnim2Gun(EState2Gun state, int track, bool loop) {
  PlayAnim(*skeletonAnim2Gun, state, track, loop);
}

void EnemyThuyen::PauseEnemy(bool paused) {
  skeletonAnimThuyen->timeScale = paused ? 0 : 1;
  for (const Turret& turret : turrets_) turret.skeleton->timeScale = skeletonAnimThuyen->timeScale;
}

void EnemyThuyen::UpdateEnemy(float deltaTime) {
  if (!isInit || !IsGameRunning()) return;
  // This comes by every frame for such a boat, so `CountOff` has to bear repeated calls.
  if (!HasTurret()) CountOff();  // one that cannot be beaten must not hold the checkpoint
  // The hull is long: its bow may still be in view when nobody can hit the turrets any more.
  for (const Turret& turret : turrets_)
    if (turret.isAlive)
      turret.box->isInCamera =
          turret.skeleton->isVisible() && turret.box->bodyCollider2D->isSwitchedOn();
  // The clock also runs out of view and may fall below 0; the volley then starts as soon as the
  // boat is seen at rest.
  coolDownAttack_ -= deltaTime;
  if (isInCamera && stayTarget_ && coolDownAttack_ <= 0) StartVolley();
  if (!stayTarget_) Sail(deltaTime);
  if (isInCamera) coolDownCrazy_ -= deltaTime;
}

void EnemyThuyen::Sail(float deltaTime) {
  const float x = MovedToward(GetPosition().x, targetX_, cacheEnemy->Speed * deltaTime);
  object().SetPosition({x, GetPosition().y});
  // It stops at its goal or within 0.1 units of the present centre. With a goal of 50 and a centre
  // that has moved to 48, a boat coming from 40 can stop near 48.
  if (x != targetX_ && std::abs(x - ArenaCenter().x) > kArrived) return;
  stayTarget_ = true;
  // With no time left to wait, the first volley can start in the next update, as this one has
  // already passed that test.
  coolDownAttack_ = 0;
  // A boat can arrive while it sinks, and the walk clip would then replace the sinking one.
  if (State != DIE) PlayAnimThuyen(Hull::Walk1, 0, /*loop=*/true);
}

void EnemyThuyen::StartVolley() {
  // During a volley the clock stays at or below 0, so this is called every frame; `isAttack_`
  // keeps the clip from starting again.
  if (isAttack_ || !turrets_[Rocket3].isAlive || IsPlayerUnseen()) return;
  isAttack_ = true;
  PlayAnim3Rocket(Launcher::Attack1, 0);
}

void EnemyThuyen::Create3Rocket(int id) {
  const Vec2 muzzle = trans3RocketPoint.at(id)->position();
  // The points behind the muzzles follow the three muzzles: rocket 1 leaves point 1 and flies away
  // from point 4.
  const Vec2 back = trans3RocketPoint.at(id + std::size(kRocketEvents))->position();
  Game().bulletManager->CreateRocketThuyen(GetDamage(Rocket3), cacheEnemy->Speed, muzzle,
                                           muzzle - back);
}

void EnemyThuyen::OnLauncherComplete(TrackEntry& entry) {
  const Skeleton& launcher = *skeletonAnim3Rocket;
  // Clips are told apart by address, which works because `ClipOf` returns a reference into the
  // skeleton's own data.
  const auto was = [&](Launcher state) { return &entry.clip() == &ClipOf(launcher, state); };
  if (was(Launcher::Attack1)) return PlayAnim3Rocket(Launcher::Attack2, 0);
  if (was(Launcher::Die1)) return PlayAnim3Rocket(Launcher::Die2, 0);
  if (!was(Launcher::Attack2)) return;
  // The reload is counted from the end of the second attack clip, not from the start of the
  // volley.
  ResetCoolDownAttack();
  isAttack_ = false;
  PlayAnim3Rocket(Launcher::Walk1, 0, /*loop=*/true);
}

void EnemyThuyen::ResetCoolDownAttack() {
  // After its calm time in view, a reload of 3 s becomes 2.1 s. The change applies from the next
  // reset, not to a wait already running.
  coolDownAttack_ = cacheEnemy->Time_Reload_Attack * (coolDownCrazy_ > 0 ? 1 : kCrazyReload);
}

void EnemyThuyen::OnHit(EGun gun, EWeapon weapon) {
  Turret& turret = turrets_[gun];
  if (!turret.isAlive) return;
  lastWeapon = weapon;
  if (turret.box->HP > 0)
    return PlayAnim(*turret.skeleton, kTurretClips[gun].hit, kTurretClips[gun].hitTrack);
  // Once this is false, later hits return at the top, so the turret's death is handled once.
  turret.isAlive = turret.box->isInCamera = false;
  turret.box->object().Switch(false);
  PlayAnim(*turret.skeleton, kTurretClips[gun].die, 0);
  CheckDie();
}

bool EnemyThuyen::HasTurret() const { return std::ranges::any_of(turrets_, &Turret::isAlive); }

void EnemyThuyen::CheckDie() {
  if (!HasTurret()) StartRoutine(Die());
}

Routine EnemyThuyen::Die() {
  GameManager& game = Game();
  SetDie();
  CalculatorToDie(/*isKorrinKill=*/true, /*isTrucker=*/false);
  ++game.TotalEnemyKilled;
  CountOff();
  skeletonAnimThuyen->Play(0, "sink");
  // Three blasts with a wait after each keep the sinking boat on screen for about 0.75 s before it
  // is switched off.
  for (const float along : kBlastPlaces) {
    game.fxManager->ShowFxNoSpine01(kWreckEffect, GetPosition() + Vec2{along, 0}, {1, 1});
    co_await Seconds(kBlastTime);
  }
  DisableObject();
}

}  // namespace game
