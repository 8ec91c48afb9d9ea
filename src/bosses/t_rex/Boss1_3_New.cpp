/*
 * Runs the T-Rex's fight as a state machine. ChooseState names the next state, OnStartState
 * prepares it, and it ends when its clip ends or, for runs and walks, when a place is reached.
 * Clip events time the weapons within a state: they switch the flame and the stomp's collider and
 * launch shells and rockets. The Run state serves twice, as the entrance until isBegin_ is set and
 * as the charge after that.
 */
#include "bosses/t_rex/Boss1_3_New.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/HandBoss1_6.h"
#include "bosses/t_rex/BulletLuu.h"
#include "bosses/t_rex/DinoFlame.h"
#include "bosses/t_rex/LaserBoss1_3.h"
#include "bosses/t_rex/MiniLaserBoss1_3.h"
#include "bosses/t_rex/RocketBoss1_3.h"
#include "enemies/boxes/BoxBoss1_3.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "level/scripts/PreGameOver.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

// The rows stand in the order of EState, because state() turns the row number straight into the
// enum. A new state needs its row at the same place.
constexpr BossState kStates[] = {
    {"1"},
    {"2"},
    {"attack1", kAttack, kOnce, {"attack1", "of"}},
    {"attack2", kAttack, kOnce, {"attack2"}},
    {"attack3", kAttack, kOnce, {"attack3"}},
    {"attack4", kAttack, kOnce, {"attack4"}},
    {"attack5-1"},
    {"attack5-2", kAttack},
    {"attack5-3"},
    {"die", kAside},
    {"hit", kAside},
    {"idle"},
    {"run", kMove, kLoops, {"run"}},
    {"walk", kMove, kLoops},
};

constexpr std::string_view kRocket = "GameObject/Bosses/RocketBoss1_3";

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "hit",
                                 .volume = 0.5f,
                                 .inPreview = BossSettings::kActs,
                                 .opensBossMode = true,
                                 .quest = BossQuest{0, 1},
                                 .brings = {kRocket}};

constexpr int kGunTrack = 3;

// Units.
constexpr float kEntranceEnds = 5;  // from the target
constexpr float kClose = 3.5f;
constexpr float kFar = 6;
constexpr float kWalkEnds = 2;    // before the target
constexpr float kOffstage = 12;   // from the middle of the arena
constexpr float kStompReach = 3;  // before the target
constexpr float kStompRoom = 5;   // from the middle of the arena

constexpr float kChargeSpeed = 4;  // of its row's
constexpr float kChargeHaste = 2;
constexpr float kSeenFor = 1.5f;  // s
constexpr float kDeathSlowness = 0.2f;

constexpr std::string_view kShell = "GameObject/Bosses/BulletLuu";
constexpr std::string_view kDrone = "GameObject/Bosses/MiniLaserBoss1_3";
constexpr float kBetweenShots = 0.1f;  // s
constexpr float kShellLine = 0.05f;    // s that each flies straight for longer than the last
constexpr float kRocketClimb = 1;      // s
constexpr int kMostDrones = 6;
// The slices run from 6 units left of the middle to 6.6 right of it.
constexpr Vec2 kDronesFrom{-6, 3.2f};  // the middle of the arena
constexpr float kDroneSpan = 12.6f;    // units
constexpr float kDroneWarning = 0.5f;  // s
constexpr float kDroneFire = 5;        // s

}  // namespace

Boss1_3_New::Boss1_3_New() : BossFrame(kSettings) {}

void Boss1_3_New::InitBoss() {
  if (const Ref<PreGameOver>& end = PreGameOver::Instance())
    end->skipPreviewEvent = [boss = Ref<Boss1_3_New>(this)] {
      if (boss) boss->SkipPreviewBoss();
    };
  stagecraft::Face(*skeletonAnimation, /*looksRight=*/false);
  dinoDop->SetDamage(GetDamage(EState::Dop));
  dinoFlame->damage = GetDamage(EState::PhunLua);
  if (_level == GameMode::SUPER_HARD) maxDe = kMostDrones;
  object().Child("Roar")->Switch(true);
  // isBegin_ is still false here, so this Run is the entrance and OnUpdateState leads it to
  // WalkIn.
  EnterNow(EState::Run);
}

void Boss1_3_New::SkipPreviewBoss() {
  // This moves it to the left or not at all: one that has already come nearer than 12 units right
  // of the middle keeps its place.
  object().SetPosition({std::min(GetPosition().x, Arena::Middle() + kOffstage), GetPosition().y});
}

void Boss1_3_New::SetBegin() { StartRoutine(BeginWhenSeen()); }

Routine Boss1_3_New::BeginWhenSeen() {
  co_await Until([this] { return isInit && isInCamera; });
  co_await Seconds(kSeenFor);
  BeginFight();
}

// It also stops for one who has slipped past it.
void Boss1_3_New::WalkIn(float deltaTime) {
  object().SetPosition(GetPosition() - Vec2{cacheEnemy->Speed * deltaTime, 0});
  if (GetPosition().x - TargetPosition().x < kEntranceEnds) BeginFight();
}

void Boss1_3_New::BeginFight() {
  // WalkIn and BeginWhenSeen can both get here, and whichever comes second must not restart the
  // fight.
  if (std::exchange(isBegin_, true)) return;
  Expose(true);
  Enter(EState::PhunLua);
}

// At 3 units it picks rockets, at 5 shells, and at 6 or more the breath.
Boss1_3_New::EState Boss1_3_New::AttackAt(float distance) {
  if (distance < kClose) return EState::Ban_Rocket;
  return distance < kFar ? EState::Ban_Luu : EState::PhunLua;
}

// Once wounded it goes through a round of four: an attack by distance, a charge, another attack by
// distance, then drones. The count starts at 0 and is raised before it is tested, so the first
// choice after the wound is by distance.
Boss1_3_New::EState Boss1_3_New::ChooseAttack() {
  using enum EState;
  if (IsWounded()) {
    countAttack_ = (countAttack_ + 1) % 4;
    if (countAttack_ == 2) return Run;
    if (countAttack_ == 0) return Tha_De1;
  }
  const EState attack = AttackAt(DistanceToTarget());
  // A change of gun takes a state of its own, and ChooseState then goes on to the matching shot
  // without measuring the distance again.
  if (attack == Ban_Rocket && dinoGun_ != Gun1) return Gun1;
  if (attack == Ban_Luu && dinoGun_ != Gun2) return Gun2;
  return attack;
}

Boss1_3_New::EState Boss1_3_New::ChooseState() {
  using enum EState;
  switch (state()) {
    case Gun1:
      return Ban_Rocket;
    case Gun2:
      return Ban_Luu;
    case Run:
      return Dop;
    case Tha_De1:
      return Tha_De2;
    case Tha_De2:
      return Tha_De3;
    case Idle:
    case Walk:
      return ChooseAttack();
    default:
      // An attack is followed by a rest or a walk, and the next attack is chosen when that ends.
      // At 5 units it rests, at 7 it walks closer.
      return DistanceToTarget() < kFar ? Idle : Walk;
  }
}

void Boss1_3_New::OnStartState() {
  const float target = TargetPosition().x;
  const bool charges = state() == EState::Run && isBegin_;
  skeletonAnimation->timeScale = charges ? kChargeHaste : 1;
  // A stomp that was cut short before its "lift" event would otherwise leave the collider on in
  // the next state.
  dinoDop->col->Switch(false);
  switch (state()) {
    case EState::Gun1:
    case EState::Gun2:
      dinoGun_ = state();
      // The gun has a track of its own, so clips played on other tracks do not replace it.
      skeletonAnimation->Play(kGunTrack, stateNow().clip);
      [[fallthrough]];
    case EState::PhunLua:
    case EState::Ban_Luu:
    case EState::Ban_Rocket:
    case EState::Tha_De1:
      // Each attack starts again with the first tube, even if the last one stopped after an odd
      // number of rockets.
      idRocket_ = 0;
      Face(target);
      break;
    case EState::Tha_De2:
      StartRoutine(DropDrones());
      break;
    case EState::Run:
      isGoDop_ = false;
      // The first leg of a charge leads off the side on which the target stands, 12 units from the
      // middle.
      targetX_ = Arena::Middle() + (target > Arena::Middle() ? kOffstage : -kOffstage);
      if (charges) Face(targetX_);
      break;
    case EState::Walk:
      // The goal is fixed when the walk starts, 2 units on its own side of the target, and does
      // not follow a target that moves.
      targetX_ = target + (GetPosition().x >= target ? kWalkEnds : -kWalkEnds);
      Face(targetX_);
      break;
    default:
      break;
  }
  BossFrame::OnStartState();
}

void Boss1_3_New::OnUpdateState(float deltaTime) {
  if (state() == EState::Run) return isBegin_ ? Charge(deltaTime) : WalkIn(deltaTime);
  if (state() != EState::Walk) return;
  if (stagecraft::StepToward(object(), targetX_, cacheEnemy->Speed * deltaTime)) Advance();
}

// It runs out of the arena, turns, and comes back at its target.
void Boss1_3_New::Charge(float deltaTime) {
  const bool isThere =
      stagecraft::StepToward(object(), targetX_, kChargeSpeed * cacheEnemy->Speed * deltaTime);
  // The distance counts on the way back alone; on the way out it runs past its target without a
  // stomp.
  if (isGoDop_ && (isThere || DistanceToTarget() < kStompReach)) return Advance();
  if (!isThere) return;
  isGoDop_ = true;
  const float target = TargetPosition().x;
  const float middle = Arena::Middle();
  // It aims 3 units short of the target, on the side from which it comes, but stays within 5 of
  // the middle. With the middle at 0, itself at 12 and the target at -9, it aims at -6, is held at
  // -5 and stomps there.
  targetX_ = std::clamp(target + (target > GetPosition().x ? -kStompReach : kStompReach),
                        middle - kStompRoom, middle + kStompRoom);
  Face(target);
}

void Boss1_3_New::Face(float x) { stagecraft::Face(*skeletonAnimation, GetPosition().x < x); }

void Boss1_3_New::OnClipEvent(const std::string& name) {
  // This comes before the check of the game's state, so that the flame can still go out when the
  // game is not running.
  if (name == "of") dinoFlame->Off();
  if (!IsGameRunning()) return;
  if (name == "attack1") dinoFlame->Active();
  if (name == "attack2") dinoDop->col->Switch(true);
  if (name == "lift") dinoDop->col->Switch(false);
  // The flag flips at each event and its old value decides: the first event fires, the second does
  // not. It is not reset between attacks.
  if (name == "attack3" && !std::exchange(skipsBurst_, !skipsBurst_)) StartRoutine(FireShells());
  if (name == "attack4") FireRocket();
  if (name == "run" || name == "attack2") LevelCamera().Shake(CameraController::Explosion);
}

void Boss1_3_New::OnClipEnd() {
  // Run and Walk loop, so the end of their clip means nothing; they advance on arrival.
  if (stateNow().playing == kOnce) Advance();
}

Routine Boss1_3_New::FireShells() {
  constexpr int kBarrels = 4;
  for (int barrel = 0; barrel < kBarrels; ++barrel) {
    // The bones are read anew for each shell, since the animation moves them during the burst. A
    // shell flies along the line from a barrel's rear to its muzzle.
    const Vec2 muzzle = PlaceOf(gunPoints[barrel + kBarrels]);
    parts_.Take<BulletLuu>(kShell, muzzle)
        .InitObject(GetDamage(EState::Ban_Luu), GetSpeed(EState::Ban_Luu),
                    kShellLine * static_cast<float>(barrel), muzzle - PlaceOf(gunPoints[barrel]));
    co_await Seconds(kBetweenShots);
  }
}

void Boss1_3_New::FireRocket() {
  const Vec2 tube = PlaceOf(rocketPoints[idRocket_]);
  parts_.Take<RocketBoss1_3>(kRocket, tube)
      .InitObject(_korrinTransform, GetDamage(EState::Ban_Rocket), GetSpeed(EState::Ban_Rocket),
                  kRocketClimb, PlaceOf(rocketPoints[idRocket_ + 2]) - tube);
  idRocket_ = 1 - idRocket_;
}

// Each gets a slice of the arena. A beam that leans does so toward the middle.
Routine Boss1_3_New::DropDrones() {
  // With 3 drones a slice is 4.2 units, so the second one hovers somewhere from 1.8 left of the
  // middle to 2.4 right of it.
  const float slice = kDroneSpan / static_cast<float>(maxDe);
  for (int i = 0; i < maxDe; ++i) {
    const float slices = static_cast<float>(i) + RandomReal(0, 1);
    const Vec2 target = Arena::Bounds().Center() + kDronesFrom + Vec2{slice * slices, 0};
    // The beam drops by 1 for each `lean` sideways, so it is at most 45 degrees off the vertical.
    const float lean = RandomBelow(0, 2) == 1 ? 0 : RandomReal(0, 1);
    auto& drone = parts_.Take<MiniLaserBoss1_3>(kDrone, PlaceOf(miniLaserPoint));
    // Each drone warns 0.1 s longer than the one before: 0.5 s, 0.6 s, 0.7 s.
    drone.laser->Init(GetDamage(EState::Tha_De1),
                      kDroneWarning + kBetweenShots * static_cast<float>(i), kDroneFire,
                      {target.x <= Arena::Middle() ? lean : -lean, -1});
    drone.InitObjec({skeletonAnimation->flipX ? 1.0f : -1.0f, 0}, target,
                    GetSpeed(EState::Tha_De1));
    co_await Seconds(kBetweenShots);
  }
}

// With 900 at full health, it counts as wounded from 600 down.
bool Boss1_3_New::IsWounded() const { return HP <= MaxHP() * 2 / 3; }

// The ratios have seven entries, up to Tha_De1, and `at` throws for later states. The drones
// therefore look up Tha_De1, though they are launched in Tha_De2.
float Boss1_3_New::GetDamage(EState attack) const {
  return std::max(1.0f, Whole(ratioDamages.at(static_cast<size_t>(attack)) * cacheEnemy->Damage));
}

float Boss1_3_New::GetSpeed(EState attack) const {
  return std::max(1.0f, ratioSpeed.at(static_cast<size_t>(attack)) * cacheEnemy->Speed);
}

Vec2 Boss1_3_New::PlaceOf(const std::string& bone) const {
  return skeletonAnimation->FindBone(bone).position();
}

void Boss1_3_New::OnHit() {
  if (IsWounded()) stagecraft::ShowRage(*skeletonAnimation);
  BossFrame::OnHit();
}

void Boss1_3_New::Disarm() {
  // The events that end the breath and the stomp may not come any more, so both are switched off
  // here.
  dinoFlame->Off();
  dinoDop->col->Switch(false);
  BossFrame::Disarm();
}

void Boss1_3_New::Fall() {
  skeletonAnimation->ClearAll();
  EnterNow(EState::Death);
  // This must follow the change of state, because OnStartState sets the time scale back to 1.
  skeletonAnimation->timeScale = kDeathSlowness;
  LevelCamera().Shake(CameraController::Explosion);
}

Routine Boss1_3_New::DeathSequence() {
  constexpr auto kShake = CameraController::Explosion;
  const Ref<SceneObject> mouth = dinoFlame->object();
  // The list needs at least three entries in tfTarget and two in boxBoss; `at` throws if there are
  // fewer.
  const std::vector<stagecraft::DeathBlast> blasts = {
      {mouth, {}, 0.1f, 1, kShake},
      {tfTarget.at(0), {}, 0.1f, 1, kShake},
      {tfTarget.at(1), {}, 0.1f, 1, kShake},
      {tfTarget.at(2), {}, 0.15f, 1, kShake},
      {object(), {0, 2}, 0.25f, 1.5f, CameraController::GrenadePlayer},
      {mouth, {}, 0.5f, 1, kShake},
      {boxBoss.at(1)->object(), {}, 0.5f, 1, kShake}};
  co_await Seconds(0.25f);
  co_await stagecraft::ShowBlasts(blasts);
  skeletonAnimation->timeScale = 1;
  EndLevel();
}

}  // namespace game
