/*
 * Drives a boss through a cycle of running, resting, aiming and firing. States end by Advance:
 * OnUpdateState calls it when an aim, sweep, burst or run is done, OnClipEnd after a rest or a
 * clip-driven attack, and NextState picks what follows. Laser and machine gun take two states
 * each, and the attack goes on with the pointer and the goal that TakeAim set, so neither may be
 * entered without its aim. Main gun and rockets fire on clip events instead.
 */
#include "bosses/schneider/Boss_Schneider_G25.h"

#include <algorithm>

#include "bosses/parts/BulletBi.h"
#include "bosses/parts/HurtKorrin.h"
#include "engine/Random.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/LaserHandMade.h"
#include "gameplay/GameManager.h"
#include "level/camera/Arena.h"
#include "player/BaseCharactor.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

// One row for each EState, in the enum's order, because states are handed to the frame as plain
// numbers. A row out of place would give a state the clip and role of another.
constexpr BossState kStates[] = {
    {"aim-laser"},
    {"aim-gun"},
    {"attack-laser", BossState::kAttack, BossState::kLoops},
    {"attack-gun", BossState::kAttack, BossState::kLoops},
    {"attack2", BossState::kAttack, BossState::kOnce, {"attack2"}},
    {"attack3", BossState::kAttack, BossState::kOnce, {"attack3"}},
    {"die", BossState::kAside, BossState::kOnce, {"no"}},
    {"hit", BossState::kAside},
    {"idel"},
    {"run", BossState::kMove, BossState::kLoops},
};

constexpr BossSettings kSettings{.states = kStates, .flinch = "hit", .quest = BossQuest{1, 0}};

constexpr float kEntersTo = 3;      // units right of the arena's middle
constexpr float kOpensFireAt = 5;   // units from its target
constexpr float kClose = 3;         // units
constexpr float kRange = 6;         // units, of its runs and to either side of the middle
constexpr float kRunSpeed = 2;      // units/s
constexpr float kRageBelow = 0.6f;  // of its health

constexpr float kAimLag = 0.3f;          // s
constexpr float kLowerWeapon = 0.1f;     // s
constexpr float kGunAimedWithin = 0.1f;  // units
constexpr int kBullet = 8;

// The laser points at a spot just before its muzzle, which dips and slowly rises again.
constexpr float kLaserLead = 0.5f;          // units
constexpr Vec2 kLaserDip{0, -1};            // units
constexpr float kLaserAimedWithin = 0.05f;  // units
constexpr float kSweepLag = 0.75f;          // s
constexpr float kBeamLength = 46.4f;        // units
constexpr float kBeamReach = 50;            // units
constexpr Vec2 kBeamTiles{10, 1};
constexpr float kThinBeam = 0.35f;   // units
constexpr float kThickBeam = 0.75f;  // units
constexpr float kThickFor = 0.79f;   // s
constexpr float kBeamSwell = 2;      // units/s

constexpr float kBallRise = 3;  // units/s
constexpr int kRockets = 3;

}  // namespace

Boss_Schneider_G25::Boss_Schneider_G25() : BossOnFoot(kSettings) {}

void Boss_Schneider_G25::InitBoss() {
  skeletonAnimation->clipEvent.Add(this, [this](TrackEntry&, const std::string& name) {
    if (name != "no") return;
    LevelCamera().Shake(CameraController::GrenadePlayer);
    Blast(tfTarget.at(0)->position());
  });
  laser->SetMainTextureTilling(kBeamTiles);
  InitMachine();
  Expose(true);
  Flip(false);
  // Set here because the first Run skips ChooseSpot while isBegin_ is false.
  targetRunX_ = Arena::Middle() + kEntersTo;
  EnterNow(EState::Run);
}

void Boss_Schneider_G25::InitMachine() {
  constexpr float kQuickerByLevel = 0.25f;
  // Scales the field in place, so a second call would shorten it again. At level 2 a reload of 1 s
  // becomes 0.5 s.
  timeReloadMachineGun *= 1 - kQuickerByLevel * static_cast<float>(_level);
}

int Boss_Schneider_G25::NextState() {
  if (HP <= kRageBelow * MaxHP()) Enrage();
  // The exchange yields false just once, at the end of the run-in, so the first attack is the main
  // gun at whatever distance.
  return static_cast<int>(std::exchange(isBegin_, true) ? ChooseState() : EState::Attack_MainGun);
}

// An aim leads to its own attack, and an attack to Run or Idle. In view, Idle gives way to Run one
// time in three and else to the next weapon; Run leads straight to a weapon.
Boss_Schneider_G25::EState Boss_Schneider_G25::ChooseState() const {
  using enum EState;
  if (state() == Aim_Laser) return Attack_Laser;
  if (state() == Aim_MachineGun) return Attack_MachineGun;
  if (stateNow().role == BossState::kAttack) return isEnraged() || !isInCamera ? Run : Idle;
  if (state() == Idle && (RandomBelow(0, 3) == 1 || !isInCamera)) return Run;
  return AttackAfter(oldAttack_, GetDistanceKorrin(), RandomBelow(0, 2) == 1);
}

// Swaps between two groups: after laser or machine gun come main gun or rockets, and after these
// an aim. A distance of exactly 3 counts as close. At 5 units Attack_Rocket makes takesGun false
// and gives Aim_Laser, while Attack_MainGun gives Aim_MachineGun; at 2 units the coin decides
// between those aims.
Boss_Schneider_G25::EState Boss_Schneider_G25::AttackAfter(EState lastAttack, float distance,
                                                           bool coin) {
  using enum EState;
  if (lastAttack == Attack_Laser || lastAttack == Attack_MachineGun)
    return distance > kClose && coin ? Attack_MainGun : Attack_Rocket;
  const bool takesGun = distance > kClose ? lastAttack == Attack_MainGun : coin;
  return takesGun ? Aim_MachineGun : Aim_Laser;
}

void Boss_Schneider_G25::OnStartState() {
  BossOnFoot::OnStartState();
  timer_ = 0;
  // Aims lack the attack role, so oldAttack_ still names the last weapon fired when the next is
  // chosen.
  if (stateNow().role == BossState::kAttack) oldAttack_ = state();
  switch (state()) {
    case EState::Aim_Laser: {
      FaceTarget();
      const Vec2 ahead = MuzzleOf(laserBone) + Vec2{Facing() * kLaserLead, 0};
      effPreLaserFire->Switch(true);
      return TakeAim(targetLaser, ahead, ahead + kLaserDip);
    }
    case EState::Aim_MachineGun:
      FaceTarget();
      return TakeAim(targetMachineGun, MuzzleOf(machineGunBone), TargetOrigin());
    case EState::Attack_Laser:
      // Takes the dip back. With the spot at height 2, aiming lowered the pointer to about 1, and
      // the sweep raises it to 2 again while the beam burns.
      aim_ -= kLaserDip;
      effPreLaserFire->Switch(false);
      laser->SetSize(kThinBeam);
      return laser->ActiveEff();
    case EState::Attack_MachineGun:
      timeToShot_ = 0;
      return;
    case EState::Attack_MainGun:
    case EState::Attack_Rocket:
      rocketId_ = 0;
      return FaceTarget();
    case EState::Run:
      if (isBegin_) ChooseSpot();
      return;
    default:
      return;
  }
}

void Boss_Schneider_G25::OnUpdateState(float deltaTime) {
  timer_ += deltaTime;
  switch (state()) {
    case EState::Aim_Laser:
      if (Aim(kAimLag, deltaTime) <= kLaserAimedWithin) Advance();
      return;
    case EState::Aim_MachineGun:
      if (Aim(kAimLag, deltaTime) <= kGunAimedWithin) Advance();
      return;
    case EState::Attack_Laser:
      return SweepLaser(deltaTime);
    case EState::Attack_MachineGun:
      return FireMachineGun(deltaTime);
    case EState::Run:
      return RunOn(deltaTime);
    default:
      return;
  }
}

void Boss_Schneider_G25::OnClipEvent(const std::string& name) {
  if (name == "attack2") FireMainGun();
  if (name == "attack3") FireRocket();
}

void Boss_Schneider_G25::OnClipEnd() {
  if (state() == EState::Idle) return Advance();
  if (state() != EState::Attack_MainGun && state() != EState::Attack_Rocket) return;
  if (loops() > _level) return Advance();
  rocketId_ = 0;
  // The base's version starts the clip again; the override would also turn the boss and reset
  // timer_.
  BossOnFoot::OnStartState();
}

// The aim stays on its own track through the attack that follows.
void Boss_Schneider_G25::TakeAim(const Ref<SceneObject>& pointer, Vec2 from, Vec2 to) {
  pointer->SetPosition(from);
  aim_ = to;
  // Smoothed carries its speed from frame to frame in this field, so a new aim has to start from
  // rest.
  aimVelocity_ = {};
  skeletonAnimation->aimAt = pointer;
  skeletonAnimation->Play(kAimTrack, stateNow().clip);
  skeletonAnimation->Play(0, "brace", /*isLooping=*/true);
}

float Boss_Schneider_G25::Aim(float lag, float deltaTime) {
  SceneObject& pointer = *skeletonAnimation->aimAt;
  pointer.SetPosition(Smoothed(pointer.position(), aim_, aimVelocity_, lag, kAnySpeed, deltaTime));
  return Distance(pointer.position(), aim_);
}

void Boss_Schneider_G25::SweepLaser(float deltaTime) {
  if (Aim(kSweepLag, deltaTime) <= kLaserAimedWithin) {
    SwitchLaserOff();
    skeletonAnimation->Clear(kAimTrack, kLowerWeapon);
    return Advance();
  }
  const Vec2 muzzle = MuzzleOf(laserBone);
  const Vec2 heading = HeadingOf(laserBone[0], laserBone[1]);
  // Thick for the first 0.79 s, then thin. The size changes by 2 units/s at most, so swelling from
  // 0.35 to 0.75 takes 0.2 s.
  const float width = timer_ < kThickFor ? kThickBeam : kThinBeam;
  laser->SetSize(MovedToward(laser->GetSize(), width, kBeamSwell * deltaTime));
  laser->OnShow(deltaTime, muzzle, muzzle + heading * kBeamLength);
  if (const auto hit = world().Get<Physics>().CastRay(muzzle, heading, kBeamReach, korrinMask))
    HurtKorrin(*hit->collider, Whole(rateDamageLaser * cacheEnemy->Damage));
}

// Also ends the effect of the aim, since Disarm may come before the attack has done so.
void Boss_Schneider_G25::SwitchLaserOff() {
  effPreLaserFire->Switch(false);
  laser->DisableEff();
  laser->Off();
}

void Boss_Schneider_G25::FireMachineGun(float deltaTime) {
  if (timer_ > timeFireMachineGun) {
    skeletonAnimation->Clear(kAimTrack, kLowerWeapon);
    return Advance();
  }
  aim_ = TargetOrigin();
  Aim(kAimLag, deltaTime);
  // The wait starts at 0, so the first frame fires. A burst of 2 s with a reload of 1 s makes two
  // bullets, as a third would fall due after the end.
  if ((timeToShot_ -= deltaTime) > 0) return;
  timeToShot_ = timeReloadMachineGun;
  PlayStateSound();
  FireBullet(kBullet, MuzzleOf(machineGunBone), HeadingOf(machineGunBone[0], machineGunBone[1]),
             Whole(rateDamageMachineGun * cacheEnemy->Damage),
             rateSpeedMachineGun * cacheEnemy->Speed);
}

void Boss_Schneider_G25::FireMainGun() {
  parts_.Take<BulletBi>(BulletBi::kTemplate, MuzzleOf(mainGunBone))
      .Init(Whole(rateDamageMainGun * cacheEnemy->Damage), rateSpeedMainGun * cacheEnemy->Speed,
            kBallRise, /*maxVeloY=*/RandomReal(5, 7),
            /*isMoveLeft=*/HeadingOf(mainGunBone[0], mainGunBone[1]).x < 0);
}

void Boss_Schneider_G25::FireRocket() {
  // The tubes take turns as 0, 1, 2, 0. Each rear lies kRockets places after its muzzle, so tube 1
  // pairs bones 1 and 4.
  const int tube = rocketId_++ % kRockets;
  const Ref<BaseCharactor> target = _korrinTransform->Find<BaseCharactor>();
  Game().bulletManager->CreateRocketBossType1(
      target->tfOrigin, Whole(rateDamageRocket * cacheEnemy->Damage),
      rateSpeedRocket * cacheEnemy->Speed, HeadingOf(rocketBone[tube], rocketBone[tube + kRockets]),
      BoneOf(rocketBone[tube]).position(), /*timeDelayTarget=*/1);
}

// Toward a target that is far away, else a few steps toward the middle.
void Boss_Schneider_G25::ChooseSpot() {
  const float middle = Arena::Middle();
  const float steps = static_cast<float>(RandomBelow(3, 5));
  // With the middle at 0 and steps of 3, a boss at x = 4 goes to 1, and one at x = 1 passes the
  // middle to -2.
  const float spot =
      GetDistanceKorrin() > kRange ? TargetPosition().x : X() + (X() <= middle ? steps : -steps);
  targetRunX_ = std::clamp(spot, middle - kRange, middle + kRange);
  Flip(X() < targetRunX_);
}

void Boss_Schneider_G25::RunOn(float deltaTime) {
  // The run-in goes at the row's speed and may stop early, with the target within 5 units; later
  // runs go at 2 units/s and end only at their goal.
  const bool isThere = WalkTo(targetRunX_, (isBegin_ ? kRunSpeed : cacheEnemy->Speed) * deltaTime);
  if (isThere || (!isBegin_ && GetDistanceKorrin() <= kOpensFireAt)) Advance();
}

void Boss_Schneider_G25::Disarm() {
  SwitchLaserOff();
  BossOnFoot::Disarm();
}

void Boss_Schneider_G25::Fall() { EnterNow(EState::Die); }

Routine Boss_Schneider_G25::DeathSequence() {
  const auto point = [this](int index) { return tfTarget.at(index)->position(); };
  const std::array places{
      point(1), point(2), point(0), GetPosition() + Vec2{-2, 2}, GetPosition() + Vec2{2, 2},
      point(0)};
  float wait = 0.25f;  // s
  for (const Vec2 place : places) {
    // The first wait is 0.25 s and the other five are 0.2 s, so the level ends 1.25 s after the
    // start.
    co_await Seconds(std::exchange(wait, 0.2f));
    Blast(place);
    LevelCamera().Shake(CameraController::GrenadePlayer);
  }
  EndLevel();
}

}  // namespace game
