/*
 * Moves a flying boss between hovering and runs to the left of the view, and times its attacks.
 * FirstMove brings it to the middle and leads to Idle, where two countdowns decide: timeToFan_
 * calls for the fan of bullets, timeToRun_ for a run with mines at its end. Moves end on arrival
 * and attacks with their clip, and ChooseState names what follows.
 */
#include "bosses/sunray/Boss4_1.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/Flight.h"
#include "bosses/sunray/BombBoss4_1.h"
#include "bosses/sunray/BulletBoss4_1.h"
#include "bosses/sunray/DeadSun.h"
#include "engine/World.h"
#include "engine/motion/Tween.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

constexpr BossState kStates[] = {
    {"arrive", kMove, kLoops},
    {"idle", kMove, kLoops},
    {"run", kMove, kLoops},
    {"attack01", kAttack, kOnce, {"shoot01"}},  // mines
    {"attack02", kAttack, kOnce, {"shoot02"}},  // the fan
    {"attack03", kAttack, kOnce, {"shoot01"}},  // mines, with more to come
    {"die", kAside},
};

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "hit",
                                 .row = 5,
                                 .inPvp = {},
                                 .drop = BossSettings::kNoDrop,
                                 .unlocks = EBoss::Sun_Ray,
                                 .quest = BossQuest{3, 2}};

constexpr std::string_view kBombBones[] = {"bone10", "bone11"};
constexpr int kWhirlTrack = 3;
constexpr float kFromEdge = 2;  // units
constexpr int kBlast = 5;
constexpr float kReelsFor = 2;          // s before it drops
constexpr float kBetweenBlasts = 0.5f;  // s

}  // namespace

Boss4_1::Boss4_1() : BossFrame(kSettings) {}

void Boss4_1::InitBoss() {
  timeToRun_ = time_idle;
  skeletonAnimation->Play(kWhirlTrack, "whirl", /*isLooping=*/true);
  EnterNow(EState::FirstMove);
}

Boss4_1::EState Boss4_1::ChooseState() const {
  switch (state()) {
    case EState::Idle:
      // Idle ends when either countdown is over; if both are, the run wins.
      return timeToRun_ <= 0 ? EState::Run : EState::Attack2;
    case EState::Run:
      // Attack3 leads to another run, so the mines keep coming until Attack1 is drawn, with even
      // odds each time.
      return RandomBelow(0, 2) == 1 ? EState::Attack1 : EState::Attack3;
    case EState::Attack2:
      return isInCamera ? EState::Idle : EState::Run;
    case EState::Attack3:
      return EState::Run;
    default:
      return EState::Idle;
  }
}

void Boss4_1::OnStartState() {
  BossFrame::OnStartState();
  if (state() == EState::Idle) Expose(true);
  if (state() == EState::Attack2) timeToFan_ = time_attack;
  if (state() != EState::Run) return;
  timeToRun_ = time_idle;
  if (!std::exchange(hasRun_, true)) skeletonAnimation->Play(0, "attack01");
}

void Boss4_1::OnUpdateState(float deltaTime) {
  timeToFan_ -= deltaTime;
  if (state() == EState::FirstMove) return DoMove(flight::Sky().Center().x, deltaTime);
  if (state() == EState::Run) return DoMove(flight::Sky().min.x + kFromEdge, deltaTime);
  // FirstMove and Run have returned by now, so this countdown stands still during them, while
  // timeToFan_ goes on.
  timeToRun_ -= deltaTime;
  if (state() == EState::Idle && std::min(timeToFan_, timeToRun_) <= 0) Advance();
}

void Boss4_1::DoMove(float x, float deltaTime) {
  const Vec2 target{x, GetPosition().y};
  // Each frame covers a share of what is left, so it slows down as it arrives: at speed 2 and 0.02
  // s that is 4%, or 0.2 of 5 units. The clamp keeps a long frame from overshooting.
  object().SetPosition(Lerp(GetPosition(), target, Clamp01(cacheEnemy->Speed * deltaTime)));
  if (flight::ReachedToTarget(GetPosition(), target)) Advance();
}

void Boss4_1::OnClipEvent(const std::string& name) {
  if (name == "shoot02")
    return BulletBoss4_1::Scatter(parts_, *skeletonAnimation, cacheEnemy->Damage,
                                  cacheEnemy->Speed_Bullet);
  // Any other event drops two mines, one from each bone.
  for (const std::string_view bone : kBombBones)
    Game().bombManager->CreateBombBoss4_1(skeletonAnimation->FindBone(bone).position());
}

void Boss4_1::OnClipEnd() {
  if (stateNow().playing == kOnce) Advance();
}

void Boss4_1::OnHit() {
  BossFrame::OnHit();
  if (HP < MaxHP() / 2) stagecraft::ShowRage(*skeletonAnimation);
}

void Boss4_1::Disarm() {
  // The mines come from bombManager and not from parts_, so they are looked up in the world.
  // Switching them off skips Explode, so they do no damage.
  for (const Ref<BombBoss4_1>& bomb : world().FindAll<BombBoss4_1>()) bomb->object().Switch(false);
  BossFrame::Disarm();
}

void Boss4_1::Fall() {
  skeletonAnimation->Clear(kWhirlTrack);
  Tween::MoveY(object(), HeightToDropFrom(object()), kReelsFor).With(Ease::SineInOut);
  EnterNow(EState::Die);
  EndLevel();
}

Routine Boss4_1::DeathSequence() {
  const auto explode = [this](float x, int y) {
    ShowExplosion(kBlast,
                  skeletonAnimation->FindBone("hub").position() + Vec2{x, static_cast<float>(y)});
  };
  // The loop has no end of its own: a round of four blasts takes 1.5 s and repeats for as long as
  // the routine is kept running.
  for (;;) {
    explode(-1, RandomUpTo(-2, 1));
    explode(2, RandomUpTo(-2, 1));
    co_await Seconds(kBetweenBlasts);
    explode(0, 0);
    co_await Seconds(kBetweenBlasts);
    explode(-2, RandomUpTo(-2, 1));
    co_await Seconds(kBetweenBlasts);
  }
}

}  // namespace game
