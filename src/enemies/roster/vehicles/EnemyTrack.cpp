/*
 * Runs a truck that stops to let soldiers off in batches and then drives away to the right. Its
 * trigger zone starts it through `Init`; from there `OnUpdate` goes through unloading, waiting and
 * leaving, with `time_` as the clock of the first two. `mEnemy_` counts its soldiers still
 * fighting and holds back new batches. It can be destroyed until it starts to leave, and then
 * explodes while its death clip runs.
 */
#include "enemies/roster/vehicles/EnemyTrack.h"

#include <algorithm>

#include "enemies/BaseEnemy2.h"
#include "enemies/EnemyManager.h"
#include "enemies/LevelGrowth.h"
#include "enemies/MapSkin.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/camera/CameraZone.h"
#include "engine/physics/Collider.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameState.h"

namespace game {
namespace {

using namespace battlefield;

constexpr float kHealth = 300;      // in the first level
constexpr int kMostSoldiers = 4;    // fighting, for more to get off
constexpr float kShortestWait = 1;  // s between two batches
constexpr float kLongestWait = 3;
constexpr float kStartTime = 3;     // s until the empty truck drives off
constexpr float kSpeed = 6;         // units/s
constexpr float kGone = 12;         // units from the view's centre
constexpr float kBlastTime = 0.5f;  // s between two explosions

constexpr struct {
  ETypeEnemy kind;
  float leastVision, mostVision;  // units
} kSoldiers[] = {
    {ETypeEnemy::TANKER, 3, 9}, {ETypeEnemy::GRENADES, 3, 9}, {ETypeEnemy::KNIFE, 0.5f, 1.25f}};

constexpr struct {
  int kind;
  float side;
} kBlasts[] = {{0, 0}, {0, -1}, {5, 1}, {0, -1}, {5, 1}};

}  // namespace

void EnemyTrack::AtCreation() {
  BaseEnemySpine::AtCreation();
  WearMapSkin(*skeletonAnimation);
  skeletonAnimation->clipCompleted.Add(this, &EnemyTrack::HandleComplete);
  skeletonAnimation->clipEvent.Add(this, [this](TrackEntry&, const std::string& name) {
    if (name == "idle") skeletonAnimation->color.a = 0;  // its clip must run on
  });
  if (!triggerZone) return;
  triggerZone->entered.Add(this, [this] {
    // The zone can be entered again, and a truck that already has its data must not start over.
    if (!cacheEnemy) Init();
  });
}

void EnemyTrack::AtStart() {
  auto& trucks = EnemyManager::Instance()->ListTrack;
  // The search keeps the truck from being listed twice.
  if (std::find(trucks.begin(), trucks.end(), this) == trucks.end()) trucks.push_back(this);
}

void EnemyTrack::Init() {
  if (isInit) return;
  isDead = isStored = false;
  InitEnemy({.enemy = {{.HP = GrownHealth(static_cast<float>(TOTAL_HP), kHealth)}}});
  ID = static_cast<int>(ETypeEnemy::ENEMY_TRACK);
  HoldCheckpoint(*this);
  isInit = true;
  step_ = Step::Unloading;
  time_ = 0;
  countEnemy_ = TOTAL_ENEMY;
  SetIdle();
  Play(0, IdleAnim);
  SwitchBed(true);
  box->Switch(true);
  meshRenderer->sortingOrder = 0;
}

void EnemyTrack::InitEnemy(const EnemyCharactor& DataEnemy) {
  BaseEnemySpine::InitEnemy(DataEnemy, 0);
  WearMapSkin(*skeletonAnimation);
  skeletonAnimation->flipX = false;
}

// The bed is the ground the soldiers stand on and the layer drawn with it, so both change
// together.
void EnemyTrack::SwitchBed(bool on) {
  objColliderGround->Switch(on);
  objLayer10->object().Switch(on);
}

void EnemyTrack::OnUpdate(float deltaTime) {
  if (!isInit || State != IDLE || !IsGameRunning()) return;
  time_ += deltaTime;
  switch (step_) {
    case Step::Unloading:
      return Unload();
    case Step::Waiting:
      if (time_ >= kStartTime) step_ = Step::Leaving;
      return;
    case Step::Leaving:
      return Leave(deltaTime);
  }
}

void EnemyTrack::Unload() {
  // A batch of two may start with one soldier left and bring the count to -1, so the test is not
  // for 0 alone. The truck does not wait for its soldiers to fall.
  if (countEnemy_ <= 0) {
    SwitchBed(false);
    Play(0, WalkAnim, /*isLooping=*/true);
    step_ = Step::Waiting;
    time_ = 0;
  } else if (time_ >= TimeCreate && mEnemy_ < kMostSoldiers) {
    TimeCreate = RandomReal(kShortestWait, kLongestWait);
    time_ = 0;
    for (int batch = RandomUpTo(1, 2); batch > 0; --batch, --countEnemy_) CreateEnemy();
  }
}

void EnemyTrack::CreateEnemy() {
  const auto& [kind, leastVision, mostVision] = kSoldiers[RandomBelow(0, std::size(kSoldiers))];
  BaseEnemy2& soldier = *Deploy(kind, tfPosCreateEnemy->position(), leastVision, mostVision);
  soldier.isTrucker = true;
  ++mEnemy_;
  // He counts until he dies or is taken away, whichever comes first.
  soldier.hideCallback = [truck = Ref(this)] {
    if (truck) --truck->mEnemy_;
  };
  soldier.OnEnemyDeaded.push_back([&soldier] {
    // The exchange empties the callback before it is called, so a soldier who dies and is then
    // taken away is subtracted once.
    if (const auto countDown = std::exchange(soldier.hideCallback, {})) countDown();
  });
}

void EnemyTrack::Leave(float deltaTime) {
  box->Switch(false);
  // From here on `Hit` returns at once, so a truck that drives off cannot be destroyed.
  isDead = true;
  object().SetPosition(GetPosition() + Vec2{kSpeed * deltaTime, 0});
  // With the centre at 100 it is switched off beyond 112, measured from where the view is now.
  if (GetPosition().x > ArenaCenter().x + kGone) object().Switch(false);
}

void EnemyTrack::Hit(float) {
  if (isDead) return;
  SetHit();
  if (!JustDied()) return;
  StartRoutine(ShowEffectDie());
  SwitchBed(false);
  box->Switch(false);
  // Once the state is no longer IDLE, `OnUpdate` stops unloading and driving.
  SetDie();
}

Routine EnemyTrack::ShowEffectDie() {
  for (const auto& blast : kBlasts) {
    // The side gives the direction and the random factor the distance: -1 lands 0.5 to 1.5 units
    // to the left, 0 on the truck itself.
    ShowExplosion(blast.kind, GetPosition() + Vec2{blast.side * RandomReal(0.5f, 1.5f), 0});
    co_await Seconds(kBlastTime);
  }
}

void EnemyTrack::HandleComplete(TrackEntry& entry) {
  // The end of the death clip is what removes a destroyed truck; without that clip it would stay.
  if (&entry.clip() == DeadAnim) return object().Switch(false);
  // Looping clips also report each round as complete, and they must keep their track.
  if (!entry.isLooping()) skeletonAnimation->Clear(entry.track());
}

void EnemyTrack::WhenSwitchedOff() {
  // A truck that drove off counts here like a destroyed one. One that was not started does not,
  // nor does one switched off because the world closes.
  if (isInit && !world().isClosing()) ++Game().TotalEnemyKilled;
  isStored = true;
  BaseEnemySpine::WhenSwitchedOff();
}

}  // namespace game
