/*
 * Runs the bunker's fight as a chain of states, each tied to a clip. OnStartState prepares the
 * guns and the laser for the state just entered, OnUpdateState works the beam, and clip events
 * fire the guns. When a clip ends, OnClipEnd either lets it loop again or advances, and
 * ChooseState names what follows. The choice rests on oldAttack_ and isCrazy_, which outlast the
 * single states.
 */
#include "bosses/war_bunker/Boss_WarBunker.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/BulletBi.h"
#include "bosses/parts/HurtKorrin.h"
#include "enemies/roster/creatures/EnemySau.h"
#include "enemies/roster/projectiles/RocketEnemy.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/LaserHandMade.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

// The rows stand in the order of EState, whose values are the state numbers; a state added to one
// must go to the same place in the other.
constexpr BossState kStates[] = {
    {"attack1", kAttack, kOnce, {"attack1"}},
    {"attack2-1"},
    {"attack2-2", kAttack, kLoops},
    {"attack2-3"},
    {"attack3-1"},
    {"attack3-2", kAttack, kLoops},
    {"attack3-3"},
    {"die", kAside},
    {"hit", kAside},
    {"idle"},
    {"open"},
    {"close", kAside},
};

constexpr std::string_view kWorm = "GameObject/Enemies/EnemySau";
constexpr float kWormsInHealth = 12;

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "hit",
                                 .drop = BossSettings::kAtCamera,
                                 .quest = BossQuest{0, 3},
                                 .brings = {kWorm}};

constexpr float kRageBelow = 0.6f;  // of its health
constexpr float kRageHaste = 1.3f;

constexpr int kRocketKind = 1;
constexpr float kRocketScale = 1.5f;
constexpr float kRocketAngle = 90;  // degrees

constexpr int kLaserLoops = 2;
constexpr float kLaserReach = 100;   // units
constexpr float kFirstWidth = 0.2f;  // units
constexpr float kFullWidth = 1;
constexpr float kLastWidth = 0.1f;
constexpr float kWideningTime = 0.3f;  // s

}  // namespace

Boss_WarBunker::Boss_WarBunker() : BossFrame(kSettings) {}

// Seen before its fight, it is still shut.
void Boss_WarBunker::AtStart() {
  // A time scale of 0 holds the opening clip at its first frame.
  if (!isInit) skeletonAnimation->Play(0, "open")->timeScale = 0;
}

void Boss_WarBunker::InitBoss() { EnterNow(EState::Open); }

Boss_WarBunker::EState Boss_WarBunker::ChooseState() {
  using enum EState;
  // The flag is only ever added to, so the rage stays even if health rises again. With a maximum
  // of 1000 it starts below 600, not at 600 itself.
  isCrazy_ |= HP < kRageBelow * MaxHP();
  if (isCrazy_) stagecraft::ShowRage(*skeletonAnimation);
  // While calm, the round is guns, idle, laser, idle, worms, idle. In a rage the idles drop out
  // and worms come after each of the others: guns, worms, laser, worms. For that, oldAttack_ must
  // keep the guns or the laser during enraged worms, so Attack3_3 records itself only when calm.
  switch (state()) {
    case Open:
      return Attack1;
    case Attack1:
    case Attack2_3:
      oldAttack_ = state() == Attack1 ? Attack1 : Attack2_1;
      return isCrazy_ ? Attack3_1 : Idle;
    case Attack3_3:
      if (isCrazy_) return oldAttack_ == Attack1 ? Attack2_1 : Attack1;
      oldAttack_ = Attack3_1;
      return Idle;
    case Idle:
      return oldAttack_ == Attack1 ? Attack2_1 : oldAttack_ == Attack2_1 ? Attack3_1 : Attack1;
    default:
      // Steps within one attack follow each other in the enum, as Attack2_1, Attack2_2 and
      // Attack2_3 do, so the next number is the next step.
      return EState{stateNumber() + 1};
  }
}

void Boss_WarBunker::OnStartState() {
  // Every state starts again at the first gun. OnClipEvent moves on by one with each shot, and
  // at() throws if a clip has more shots than there are guns.
  gunId_ = 0;
  skeletonAnimation->timeScale = state() == EState::Attack1 && isCrazy_ ? kRageHaste : 1;
  objWarningLaser->Switch(state() == EState::Attack2_1);
  if (state() == EState::Attack2_2) {
    laser->ActiveEff();
    laser->SetSize(kFirstWidth);
    // The far end lies one unit beyond the left edge of the view, level with the muzzle. It is set
    // once on entry and does not follow the camera afterwards.
    endPointLaser_ = {LevelCamera().viewPos.minX - 1, transLaserPoint->position().y};
    ShowLaser(kFirstWidth, 0);
  } else if (state() != EState::Attack2_3) {
    // Attack2_3 is left out because the beam must stay visible there while it narrows; any other
    // state puts it out.
    HideLaser();
  }
  BossFrame::OnStartState();
}

void Boss_WarBunker::OnUpdateState(float deltaTime) {
  if (state() == EState::Attack2_3) ShowLaser(kLastWidth, deltaTime);
  if (state() != EState::Attack2_2) return;
  ShowLaser(kFullWidth, deltaTime);
  // The hit is tested along a line to the left from the muzzle, whatever the width of the beam at
  // that moment.
  const auto hit =
      world().Get<Physics>().CastRay(transLaserPoint->position(), {-1, 0}, kLaserReach, korrinMask);
  if (hit) HurtKorrin(*hit->collider, Whole(cacheEnemy->Damage * pDamageLaser));
}

void Boss_WarBunker::ShowLaser(float size, float deltaTime) {
  // veloSize_ carries over from call to call, so the width changes smoothly even when the target
  // switches from full to last width.
  laser->SetSize(Smoothed(laser->GetSize(), size, veloSize_, kWideningTime));
  laser->OnShow(deltaTime, transLaserPoint->position(), endPointLaser_);
}

void Boss_WarBunker::HideLaser() {
  laser->DisableEff();
  laser->Off();
}

void Boss_WarBunker::OnClipEvent(const std::string& name) {
  if (name != "attack1") return;
  LevelCamera().Shake(CameraController::GrenadePlayer);
  Shoot(transGuns.at(gunId_++)->position());
}

void Boss_WarBunker::Shoot(Vec2 muzzle) {
  const float damage = Whole(cacheEnemy->Damage * pDamageBi);
  if (RandomBelow(0, 2) == 0) {
    // Both numbers are drawn into locals first, because C++ does not fix the order in which
    // arguments are evaluated; drawn inside the call, they could swap places in the random
    // sequence.
    const float lift = RandomReal(0, 1);
    const float bounce = RandomReal(5, 7);
    parts_.Take<BulletBi>(BulletBi::kTemplate, muzzle)
        .Init(damage, Whole(cacheEnemy->Speed * pSpeedBi), lift, bounce, /*isMoveLeft=*/true);
    return;
  }
  RocketEnemy& rocket = Game().bulletManager->CreateRocketEnemy(muzzle);
  rocket.object().SetLocalScale({kRocketScale, kRocketScale});
  rocket.SetFire(kRocketKind, TargetPosition(), damage, kRocketAngle);
}

void Boss_WarBunker::OnClipEnd() {
  if (state() == EState::Open) Expose(true);
  // The beam's clip is repeated until loops() reaches 2.
  if (state() == EState::Attack2_2 && loops() < kLaserLoops) return;
  if (state() == EState::Attack3_2) {
    // The worm comes out before the test, so each end of this clip brings one, the last included.
    // A higher _level makes the state last longer and so lets out more.
    LetOutWorm();
    if (loops() <= _level) return;
  }
  Advance();
}

void Boss_WarBunker::LetOutWorm() {
  const Vec2 place = transSauCreatePoin->position();
  parts_.Take<EnemySau>(kWorm, place)
      .Init(Whole(MaxHP() / kWormsInHealth), Whole(cacheEnemy->Speed * pSpeedSau),
            Whole(cacheEnemy->Damage * pDamageSau), place, {}, /*useByBoss=*/true);
}

void Boss_WarBunker::Disarm() {
  // The beam and its warning are switched off here because no later state change may come to do
  // it.
  HideLaser();
  objWarningLaser->Switch(false);
  BossFrame::Disarm();
}

void Boss_WarBunker::Fall() {
  skeletonAnimation->ClearAll();
  EnterNow(EState::Die);
}

// The level ends between the two rows of blasts: after the first has been awaited, and before the
// second begins. Both lists are locals of the coroutine, so they live on while it waits.
Routine Boss_WarBunker::DeathSequence() {
  const std::vector<stagecraft::DeathBlast> first = {{transGuns.at(1), {}, 0.15f},
                                                     {transGuns.at(1), {1.5f, -1}, 0.15f},
                                                     {transGuns.at(0), {}, 0.15f},
                                                     {transGuns.at(0), {1.5f, -1}, 0.15f},
                                                     {transLaserPoint, {}, 0.35f}};
  const std::vector<stagecraft::DeathBlast> last = {{transSauCreatePoin, {}, 0.35f},
                                                    {transGuns.at(0), {0.5f, 0}, 0.35f},
                                                    {transGuns.at(1), {0.5f, 0.5f}}};
  co_await stagecraft::ShowBlasts(first);
  EndLevel();
  co_await stagecraft::ShowBlasts(last);
}

}  // namespace game
