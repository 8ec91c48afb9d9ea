/*
 * Runs a transport helicopter through a repeating pass: Approach from the right, Hover while it
 * drops snipers, FlyOn with a random mix of soldiers, then Away until Restart puts it back.
 * EachFrame calls OnUpdate, which advances time_ and hands over to Fly, and Fly hands over to
 * DropDue. Enter changes the step and zeroes time_, so each step counts its own time. Hit ends the
 * cycle at death; gravity then moves the wreck until TriggerEntered or EachFrame switches it off.
 */
#include "enemies/roster/aircraft/EnemyHelicopter.h"

#include "bosses/BossManager.h"
#include "core/data/TagString.h"
#include "enemies/BaseEnemy2.h"
#include "enemies/EnemyManager.h"
#include "enemies/LevelGrowth.h"
#include "enemies/MapSkin.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/InLevel.h"
#include "progression/quests/Mission.h"

namespace game {
namespace {

using namespace battlefield;

constexpr float kHealth = 1200;      // in the first level
constexpr float kBelowTop = 1;       // units
constexpr float kHoverDistance = 5;  // units from the view's centre
constexpr float kGone = 4;           // units beyond its edges
constexpr Vec2 kReturn{10, 2};       // from its centre
constexpr float kAwayTime = 10;      // s
constexpr float kDropTime = 1;       // s between two soldiers
constexpr int kSnipers = 3;          // that it drops while it hovers
constexpr float kSniperChance = 0.3f;
constexpr float kGrenadierChance = 0.3f;
constexpr float kLookDown = 1000;  // units
constexpr float kToDoor = 1.6f;    // units down from its middle to the feet of who leaves it
constexpr float kParachuteGravity = 0.5f;
constexpr float kWreckGravity = 3;
constexpr int kBlast = 0;

bool IsBossFighting() {
  const Ref<BossManager>& bosses = Game().bossManager;
  return bosses && bosses->IsFighting();
}

}  // namespace

void EnemyHelicopter::AtStart() {
  EnemyManager& enemies = *EnemyManager::Instance();
  if (!enemies.enemy_helicopter) enemies.enemy_helicopter = this;
  // Before Init has run, isInit is false, so mesh and collider stay off; if Init came first, they
  // stay on.
  meshRenderer->Switch(isInit);
  bodyCollider2D->Switch(isInit);
}

void EnemyHelicopter::Init() {
  meshRenderer->Switch(true);
  bodyCollider2D->Switch(true);
  InitPlaced(GrownHealth(TOTAL_HP, kHealth));
  WearMapSkin(*skeletonAnimation);
  State = RUN;
  isInit = true;
  Enter(Step::Approach);
  ShowHealth();
  SetListed(*this, true);
}

void EnemyHelicopter::Restart() {
  countEnemy_ = 0;
  // The height given here is brief, as the next Fly sets it to just below the top of the view.
  object().SetPosition(ArenaCenter() + kReturn);
  Enter(Step::Approach);
}

void EnemyHelicopter::Enter(Step step) {
  step_ = step;
  time_ = 0;
  skeletonAnimation->Play(0, step == Step::Hover ? "Hover" : "Fly", /*isLooping=*/true);
}

void EnemyHelicopter::EachFrame() {
  OnUpdate(FrameTime());
  // OnUpdate does nothing once State is DIE, so a wreck that misses the ground is caught here, 4
  // units below the view.
  const bool isInPit = State == DIE && GetPosition().y < ArenaCenter().y - HalfArena().y - kGone;
  if (isInPit) object().Switch(false);
}

void EnemyHelicopter::OnUpdate(float deltaTime) {
  if (!isInit || State == DIE || !IsGameRunning()) return;
  time_ += deltaTime;
  if (step_ != Step::Away) return Fly(deltaTime);
  if (time_ >= kAwayTime) Restart();
}

void EnemyHelicopter::Fly(float deltaTime) {
  const float x = GetPosition().x - (step_ == Step::Hover ? 0 : Speed * deltaTime);
  object().SetPosition({x, ArenaCenter().y + HalfArena().y - kBelowTop});
  // This is tested while hovering too, so a helicopter that the moving view leaves behind also
  // goes Away.
  if (x < ArenaCenter().x - HalfArena().x - kGone) return Enter(Step::Away);
  if (step_ != Step::Approach) return DropDue();
  if (std::abs(x - ArenaCenter().x) <= kHoverDistance) Enter(Step::Hover);
}

void EnemyHelicopter::DropDue() {
  // Enter zeroed time_ when the hover began, so the first soldier comes a second later.
  if (time_ < kDropTime) return;
  time_ = 0;
  const bool isOverGround = GroundBelow(GetPosition(), kLookDown, layerMask).has_value();
  if (isOverGround) {
    // A draw of 0 makes each soldier of the hover a sniper. After it, 0.2 gives a sniper, 0.45 a
    // grenadier (below 0.3 + 0.3) and 0.8 the third kind.
    const float draw = step_ == Step::Hover ? 0 : RandomReal(0, 1);
    if (draw < kSniperChance) {
      CreateEnemy();
    } else if (draw < kSniperChance + kGrenadierChance) {
      CreateEnemy2();
    } else {
      CreateEnemy3();
    }
    ++countEnemy_;
  }
  // With no ground below, it does not wait for its three snipers but flies on at once.
  if (step_ == Step::Hover && (!isOverGround || countEnemy_ >= kSnipers)) Enter(Step::FlyOn);
}

void EnemyHelicopter::Drop(ETypeEnemy kind, float leastVision, float mostVision) {
  Deploy(kind, GetPosition() - Vec2{0, kToDoor}, leastVision, mostVision)
      ->SetParachuter(kParachuteGravity);
}

void EnemyHelicopter::ShowHealth() const {
  const Ref<BossManager>& bosses = Game().bossManager;
  if (bosses && !IsBossFighting())  // the bar is the boss's then
    bosses->ShowLineBloodBoss(std::max(HP, 0.0f), cacheEnemy->HP * GameMode::GetMode());
}

void EnemyHelicopter::Hit(float) {
  ShowHealth();
  if (!JustDied()) return void(skeletonAnimation->Play(1, "Hit"));
  if (const auto& mission = Game().mMission) {
    mission->isDestroyCH_47 = true;
    mission->timeDestroyCH_47 = mission->TimeGamePlay;
    if (!GameMode::Instance().IsTutorial()) mission->StartCheck();
  }
  SetDie();
  SetListed(*this, false);
  if (!IsBossFighting()) Game().hudManager->HideLineBoss();
  skeletonAnimation->Play(0, "Die");
  // Fly no longer sets the position after death, so gravity can pull the wreck down.
  rigidbody2D()->gravityScale = kWreckGravity;
}

void EnemyHelicopter::TriggerEntered(Collider& other) {
  if (State != DIE || other.object().tag != TagString::GROUND) return;
  ShowExplosion(kBlast, GetPosition());
  Game().fxManager->ShowExplosionSpine(GetPosition(), /*isSecond=*/false);
  object().Switch(false);
}

}  // namespace game
