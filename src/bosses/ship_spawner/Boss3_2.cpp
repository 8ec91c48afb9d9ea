/*
 * Drives a submarine from waypoint to waypoint. InitBoss takes the waypoints from the boss manager
 * and has it sail to the first; Stop then leads to Idle, from where the timers lead on to Attack
 * or Run. On entering Run, HeadForNextPoint picks the next waypoint and the number of attacks to
 * make there, and Travel dives, sends ships and sails until Stop closes the circle. The states
 * share time_ and timeAttack_, so Stop clears both before it moves on.
 */
#include "bosses/ship_spawner/Boss3_2.h"

#include <stdexcept>

#include "bosses/BossManager.h"
#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/Flight.h"
#include "bosses/ufo/MiniBoss5_2.h"
#include "enemies/machinery/Battlefield.h"
#include "enemies/roster/projectiles/RocketEnemy.h"
#include "engine/Random.h"
#include "fx/FxManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "progression/quests/Mission.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

// The rows stand in the order of EState, since state() turns the state's number straight into that
// enum; a row moved here must move there too.
constexpr BossState kStates[] = {
    {"begin", kMove, kLoops},
    {"idle", kMove, kLoops},
    {"attack", kAttack, kOnce, {"shut1", "shut2"}},
    {"walk", kAttack, kLoops},
    {"death", kAside},
};

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "hit",
                                 .row = 4,
                                 .inPvp = {},
                                 .centresView = false,
                                 .drop = BossSettings::kNoDrop,
                                 .unlock = BossSettings::kNever,
                                 .quest = BossQuest{2, 3}};

constexpr float kSurfaced = -2;  // heights in the level
constexpr float kDived = -4.3f;
constexpr float kFloatSpeed = 0.5f;  // units/s
constexpr float kEntrySpeed = 1;
constexpr float kTravelSpeed = 1.5f;
constexpr float kBeforeRising = 1;  // s after a stop
constexpr float kBeforeActing = 2;
constexpr float kBeforeDiving = 3;  // s after it sets out
constexpr float kBetweenAttacks = 5;
constexpr float kBetweenLaunches = 4;
constexpr float kLeastBoundary = 20;  // of the camera, on the right
constexpr float kBeyondView = 2;      // units
constexpr float kRocketLean = 340;    // degrees, of one that is meant for the left
constexpr int kShips = 2;
constexpr int kShipLevel = 9;

struct Blast {
  float x;      // units from its middle
  float pause;  // s after it
};
constexpr Blast kBlasts[] = {{-2, 0.25f}, {2, 0.5f}, {0, 0.25f}, {2, 0.5f}, {-2, 0.25f}, {2, 0}};

// On a narrow screen he would leave the soldier no room to dodge. As in an arena, it shows more
// ground then.
void WidenView() {
  constexpr float kHalfWidth = 6.4f;  // units
  CameraController& camera = LevelCamera();
  const auto [sizeX, sizeY] = camera.Size();
  if (sizeX > kHalfWidth - 0.1f) return;
  // Keeps the shape of the view: sizes of 4.8 by 3.6 give 6.4 * 3.6 / 4.8 = 4.8. The bottom
  // boundary then drops by twice the growth of 1.2, which is 2.4.
  const float size = kHalfWidth * sizeY / sizeX;
  camera.SetBoundaries({.bottom = camera.BottomCamera() - 2 * (size - sizeY)});
  camera.rig->ZoomTo(size);
}

}  // namespace

Boss3_2::Boss3_2() : BossFrame(kSettings) {}

void Boss3_2::InitEnemy(const EnemyCharactor& /*data*/, int /*level*/) {
  Game().bossManager->Start(*this);
}

void Boss3_2::InitBoss() {
  arrPos = Game().bossManager->Points_Boss3_2;
  // Sail uses step as an index without a check, and with no waypoints step would stay at -1.
  if (arrPos.empty()) throw std::runtime_error("Boss3_2 has no waypoints");
  coolDown_ = kBetweenLaunches;
  WidenView();
  HeadForNextPoint();
  EnterNow(EState::Begin);
}

Boss3_2::EState Boss3_2::ChooseState() const {
  // Asks IsLeftBehind again, because OnUpdateState leaves Idle for either of two reasons and does
  // not pass on which one it was.
  if (state() == EState::Idle) return IsLeftBehind() ? EState::Run : EState::Attack;
  return state() == EState::Attack && attacksLeft_ == 0 ? EState::Run : EState::Idle;
}

bool Boss3_2::IsLeftBehind() const { return !isInCamera && GetPosition().x < TargetPosition().x; }

void Boss3_2::OnStartState() {
  BossFrame::OnStartState();
  if (state() == EState::Run) HeadForNextPoint();
  if (state() != EState::Attack) return;
  --attacksLeft_;
  timeAttack_ = 0;
}

void Boss3_2::OnUpdateState(float deltaTime) {
  if (state() == EState::Begin) return Sail(kEntrySpeed * deltaTime);
  // Begin returns before the timers run, so the cooldown of the ships starts to count at the first
  // stop.
  time_ += deltaTime;
  timeAttack_ += deltaTime;
  coolDown_ -= deltaTime;
  if (state() == EState::Run) return Travel(deltaTime);
  // It rises during Attack as well: from -4.3 the 2.3 units take 4.6 s after the first second, so
  // it is still on its way up when the first rockets are due, 5 s after the stop.
  if (time_ >= kBeforeRising) FloatTo(kSurfaced, deltaTime);
  if (state() != EState::Idle || time_ < kBeforeActing) return;
  if (IsLeftBehind() || (isInCamera && timeAttack_ >= kBetweenAttacks)) Advance();
}

void Boss3_2::OnClipEnd() {
  if (state() == EState::Attack) Advance();
}

// After the last waypoint it stays there, and goes on diving and surfacing.
void Boss3_2::HeadForNextPoint() {
  battlefield::SetListed(*this, false);
  time_ = 0;
  attacksLeft_ = RandomUpTo(1, 2);
  // step then still names the last waypoint, so Sail finds it reached as soon as the dive is over.
  if (step + 1 == std::ssize(arrPos)) return;
  const float right = arrPos[++step]->position().x + battlefield::HalfArena().x;
  LevelCamera().NewBoundaryRight(std::max(right, kLeastBoundary), /*isTween=*/true);
}

void Boss3_2::Travel(float deltaTime) {
  // It keeps its height for 3 s, then dives, and sails only once it is down. LaunchShips is called
  // on each frame after the wait and relies on its own cooldown.
  if (time_ < kBeforeDiving) return;
  LaunchShips();
  if (!FloatTo(kDived, deltaTime)) return;
  Expose(false);
  Sail(kTravelSpeed * deltaTime);
}

void Boss3_2::Sail(float distance) {
  // With its own height in the target only x is left to cover, so the heights of the waypoints
  // play no part.
  const Vec2 point{arrPos[step]->position().x, GetPosition().y};
  flight::MoveToward(object(), point, distance);
  if (flight::ReachedToTarget(GetPosition(), point)) Stop();
}

void Boss3_2::Stop() {
  time_ = timeAttack_ = 0;
  Expose(true);
  Advance();
}

bool Boss3_2::FloatTo(float height, float deltaTime) {
  const Vec2 point{GetPosition().x, height};
  flight::MoveToward(object(), point, kFloatSpeed * deltaTime);
  return flight::ReachedToTarget(GetPosition(), point);
}

void Boss3_2::OnClipEvent(const std::string& name) {
  // Each event fires one pair of tubes, so a clip that sends shut1 and shut2 once each makes four
  // rockets. A name other than shut1 counts as the second pair.
  ShootRocket(name == "shut1" ? "Gun_tip03" : "Gun_tip04");
  ShootRocket(name == "shut1" ? "Gun_tip01" : "Gun_tip02");
}

void Boss3_2::ShootRocket(std::string_view bone) {
  const Vec2 tube = skeletonAnimation->FindBone(bone).position();
  const Vec2 target = TargetPosition();
  Game().bulletManager->CreateRocketEnemy(tube).SetFire(0, target, cacheEnemy->Damage,
                                                        target.x < tube.x ? kRocketLean : 0);
}

void Boss3_2::LaunchShips() {
  int ships = 0;
  parts_.ForEach<MiniBoss5_2>([&ships](MiniBoss5_2&) { ++ships; });
  // It tops up to two: with one ship left, one more is made. The cooldown restarts only when ships
  // were launched.
  if (coolDown_ > 0 || ships >= kShips) return;
  for (; ships < kShips; ++ships) CreateShip();
  coolDown_ = kBetweenLaunches;
}

void Boss3_2::CreateShip() {
  const Rect beyond = flight::Sky(-kBeyondView);
  const Vec2 place{RandomBelow(0, 2) == 1 ? beyond.max.x : beyond.min.x,
                   beyond.Center().y + RandomReal(0, 2)};
  MiniBoss5_2& ship = parts_.Take<MiniBoss5_2>(MiniBoss5_2::kTemplate, place);
  ship.cacheEnemyData =
      std::make_shared<EnemyDataInfo>(EnemyDataInfo{.type = static_cast<int>(ETypeEnemy::MINI_SHIP),
                                                    .ismove = true,
                                                    .level = kShipLevel,
                                                    .pos_x = place.x,
                                                    .pos_y = place.y});
  ship.InitEnemy(/*isMiniBoss=*/false);
}

void Boss3_2::OnHit() {
  BossFrame::OnHit();
  if (HP < MaxHP() / 2) stagecraft::ShowRage(*skeletonAnimation);
}

void Boss3_2::Fall() {
  if (lastWeapon == EWeapon::LASER) {
    Game().mMission->isLaserBoss = true;
    // The flag is already set when the check starts. In the tutorial it is set too, but no check
    // follows.
    if (!GameMode::Instance().IsTutorial()) Game().mMission->StartCheck();
  }
  EnterNow(EState::Die);
  EndLevel();
}

Routine Boss3_2::DeathSequence() {
  for (const Blast& blast : kBlasts) {
    Game().fxManager->ShowFxNoSpine01(0, GetPosition() + Vec2{blast.x, 1}, {1, 1});
    co_await Seconds(blast.pause);
  }
}

}  // namespace game
