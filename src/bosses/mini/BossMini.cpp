/*
 * Drives a gunner who walks to a spot near the right edge and then shoots, jumps, drops or walks
 * among four platforms. `OnStartState` sets up a move, `OnUpdateState` steps it and calls
 * `Advance` when it is over, and `ChooseState` picks the next; the ends of clips play no part.
 * `Fire` is a routine that runs beside the states, so `isFiring_`, not the state, tells whether he
 * is shooting. `idBoxStay_` holds the platform he last landed on, which jumps, walks and landings
 * depend on.
 */
#include "bosses/mini/BossMini.h"

#include "bosses/BossManager.h"
#include "bosses/frame/Stagecraft.h"
#include "bosses/mini/BulletBossMini.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/HUDManager.h"
#include "level/camera/Arena.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

// In the order of `EState`. The four moves he picks from must come before Idle, because
// `ChooseState` and `SwitchState` take Idle as their limit.
constexpr BossState kStates[] = {
    {"Aim", kAttack, kLoops}, {"Jump", kAttack, kLoops}, {"Down", kMove, kLoops},
    {"Walk", kMove, kLoops},  {"Idle", kAside, kLoops},  {"Death", kAside},
    {"Hit", kAside},
};

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "Hit",
                                 .drop = BossSettings::kNoDrop,
                                 .unlock = BossSettings::kNever,
                                 .quest = BossQuest{2, 0}};

constexpr int kShotTrack = 3;
constexpr float kWarningTime = 2;  // s
constexpr float kMostHaste = 2;
constexpr float kRageBelow = 0.5f;  // of his health

// Units.
constexpr float kFromEdge = 2;  // of the arena, where his entrance ends
constexpr float kTooNear = 2.5f;
constexpr float kOutskirts = 4;  // from the middle of the arena
constexpr float kStroll = 2;
constexpr float kBrink = 1;
constexpr float kWalkRoom = 5;  // from the middle of the arena
constexpr float kSole = 0.2f;
constexpr float kHeadroom = 10;
constexpr float kFiresInJump = 2;  // above or below the target

constexpr std::array kJumpSpeeds{8.0f, 6.75f, 8.0f, 6.5f};  // units/s upward, by platform
constexpr float kFastestJump = 5;                           // units/s to the side
constexpr float kLift = 4.75f;  // units/s for each unit up to a platform

constexpr std::string_view kBullet = "GameObject/Bosses/BulletBossMini";
constexpr float kBulletSpeed = 4;     // of his own
constexpr float kFastestBullet = 10;  // units/s
constexpr float kShotDelay = 0.12f;   // s
constexpr float kAfterShot = 0.1f;    // s
constexpr float kFan = 30;            // degrees
constexpr float kSecondBarrel = 0.15f;

SceneObject& Warning() { return *Game().hudManager->WarningBoss; }

}  // namespace

BossMini::BossMini() : BossFrame(kSettings) {}

void BossMini::InitEnemy() { Game().bossManager->Start(*this); }

void BossMini::InitBoss() {
  // This speed sets his walk and also that of his bullets, which have a limit of their own.
  cacheEnemy->Speed *= std::min(GameMode::GetMode(), kMostHaste);
  Warning().Switch(true);
  After(kWarningTime, [] { Warning().Switch(false); });
  Expose(true);
  EnterNow(EState::Walk);
}

void BossMini::SwitchState(int index) {
  // 3 gives Walk, while 5 gives Idle: Death and Hit can't be entered from here.
  if (!IsDead()) Enter(index >= 0 && EState{index} < EState::Idle ? EState{index} : EState::Idle);
}

void BossMini::FlipEnemy(bool looksRight) { stagecraft::Face(*skeletonAnimation, looksRight); }

float BossMini::FromMiddle() const { return GetPosition().x - Arena::Middle(); }

BossMini::EState BossMini::ChooseState() const {
  using enum EState;
  const Vec2 away = GetPosition() - TargetPosition();
  // With the target level and at least 2.5 units to the side he always fires, even twice in a row.
  // Level means that he stands less than 1 unit below it or 0.2 above.
  if (away.y > -1 && away.y < kSole && std::abs(away.x) >= kTooNear) return Fire;
  const bool mayJump = !IsAbove() || std::abs(FromMiddle()) <= kOutskirts;
  // Draws until a move fits. The loop ends, since Fire and Walk have no condition but to differ
  // from the current state, and one of them always does.
  while (true) {
    const EState next{RandomBelow(0, static_cast<int>(Idle))};
    if (next != state() && (next != Down || IsAbove()) && (next != Jump || mayJump)) return next;
  }
}

void BossMini::OnStartState() {
  timeInState_ = 0;
  isInAir_ = state() == EState::Jump || state() == EState::Down;
  // A drop starts from rest; a jump sets its own velocity right after this.
  velocity_ = {};
  if (state() == EState::Jump) Jump();
  if (state() == EState::Walk) targetX_ = WalkTarget();
  if (state() == EState::Fire && !isFiring_) StartRoutine(Fire());  // else he goes on from a jump
  BossFrame::OnStartState();
}

void BossMini::OnUpdateState(float deltaTime) {
  if (!isBegin_) return WalkIn(deltaTime);
  FlipEnemy(GetPosition().x < TargetPosition().x);
  timeInState_ += deltaTime;
  if (IsAbove() && !isInAir_) KeepOffBrink(deltaTime);
  bool isOver = false;
  if (state() == EState::Walk) {
    isOver = stagecraft::StepToward(object(), targetX_, cacheEnemy->Speed * deltaTime);
  } else if (state() == EState::Idle) {
    // A blow with a hand weapon ends the pause early. The exchange uses the flag up, so that it
    // cuts only one pause short.
    isOver = std::exchange(damageByKnife_, false) || timeInState_ >= timeStay;
  } else if (isInAir_) {
    isOver = Fly(deltaTime);
  } else {
    // Fire lasts until the routine is done, including one that was started in a jump.
    isOver = !isFiring_;
  }
  if (isOver) Advance();
}

void BossMini::WalkIn(float deltaTime) {
  const float x = Arena::Bounds().max.x - kFromEdge;
  isBegin_ = stagecraft::StepToward(object(), x, cacheEnemy->Speed * deltaTime);
  // His first move is always Fire; `ChooseState` has no say in it.
  if (isBegin_) Enter(EState::Fire);
}

// Toward the other side of the arena, or straight up to the platform above him.
void BossMini::Jump() {
  const float off = FromMiddle();
  const auto roof =
      world().Get<Physics>().CastRay(GetPosition() + Vec2{0, kSole}, {0, 1}, kHeadroom, groundMask);
  // From an upper platform, or with nothing overhead, he always crosses. Under a platform he
  // crosses two times in three when within 4 units of the middle, and otherwise goes straight up.
  const bool crosses = IsAbove() || !roof || (std::abs(off) < kOutskirts && RandomBelow(0, 3) != 0);
  if (crosses) {
    const float speed =
        off * (std::abs(off) <= kOutskirts / 2 ? -4 : -2.5f) * (IsAbove() ? 1.2f : 1);
    velocity_ = {std::clamp(speed, -kFastestJump, kFastestJump), kJumpSpeeds[idBoxStay_]};
  } else {
    // A platform 2 units up gives 9.5 units/s.
    velocity_ = {0, roof->distance * kLift};
  }
  if (std::abs(GetPosition().y - TargetPosition().y) <= kFiresInJump) StartRoutine(Fire());
}

// He rises through platforms and lands on them, and never leaves the span of the lower ones.
bool BossMini::Fly(float deltaTime) {
  const Vec2 from = GetPosition();
  velocity_.y += Physics::kGravity * deltaTime;
  Vec2 to = from + velocity_ * deltaTime;
  to.x = std::clamp(to.x, listGroundBox[0]->bounds().min.x, listGroundBox[1]->bounds().max.x);
  for (int id = 0; id < std::ssize(listGroundBox) && isInAir_; ++id) {
    const Rect box = listGroundBox[id]->bounds();
    // Platforms 2 and 3 are the upper ones, which a drop has to pass.
    const bool dropsThrough = state() == EState::Down && id >= 2;
    if (dropsThrough || to.x < box.min.x || to.x > box.max.x) continue;
    // He lands only while falling, and only if this step takes him to the top or below it from no
    // more than `kSole` beneath it. With the top at 2, a step from 2.1 to 1.95 lands and puts him
    // at 2.
    if (velocity_.y > 0 || from.y < box.max.y - kSole || to.y > box.max.y) continue;
    to.y = box.max.y;
    idBoxStay_ = id;
    isInAir_ = false;
  }
  object().SetPosition(to);
  if (!isInAir_) object().Child("Landing")->Switch(true);
  return !isInAir_;
}

// Who has landed on the edge of a platform skids until both feet stand on it.
void BossMini::KeepOffBrink(float deltaTime) {
  const Rect box = listGroundBox[idBoxStay_]->bounds();
  // Away from the edges the clamp returns his own place, and he doesn't move.
  const float x = std::clamp(GetPosition().x, box.min.x + kBrink, box.max.x - kBrink);
  stagecraft::StepToward(object(), x, kFastestJump * deltaTime);
}

float BossMini::WalkTarget() const {
  const Rect box = listGroundBox[idBoxStay_]->bounds();
  float x = GetPosition().x + (RandomBelow(0, 2) == 0 ? -kStroll : kStroll);
  if (x <= box.min.x + kBrink || x >= box.max.x - kBrink)
    x = FromMiddle() > 0 ? box.min.x + kBrink : box.max.x - kBrink;
  // This middle is that of the gap between the lower platforms, not `Arena::Middle`.
  const float middle = (listGroundBox[0]->bounds().max.x + listGroundBox[1]->bounds().min.x) / 2;
  return std::clamp(x, middle - kWalkRoom, middle + kWalkRoom);
}

Routine BossMini::Fire() {
  isFiring_ = true;
  // Drawn once for all volleys, at one in three. Three volleys take 0.66 s and make nine bullets
  // as fans, else six.
  const bool isFan = RandomBelow(0, 3) == 1;
  for (int volley = 0; volley < numberBulletPerShot; ++volley) {
    skeletonAnimation->Play(kShotTrack, "Attack");
    co_await Seconds(kShotDelay);
    CreateBullet(0, 0);
    if (isFan) {
      CreateBullet(0, kFan);
      CreateBullet(0, -kFan);
    } else {
      CreateBullet(kSecondBarrel, 0);
    }
    co_await Seconds(kAfterShot);
  }
  isFiring_ = false;
}

void BossMini::CreateBullet(float deltaY, float angle) {
  const Vec2 tip = skeletonAnimation->FindBone("Gun_tip01").position();
  // The two bones give the line of the barrel, read anew for each bullet, so shots follow the gun
  // as it moves.
  const Vec2 barrel = tip - skeletonAnimation->FindBone("Gun_tip02").position();
  BulletBossMini& bullet = parts_.Take<BulletBossMini>(kBullet, tip);
  bullet.InitObject();
  bullet.SetValue(tip + Vec2{0, deltaY}, barrel, cacheEnemy->Damage,
                  std::min(kBulletSpeed * cacheEnemy->Speed, kFastestBullet), angle);
}

void BossMini::OnHit() {
  // The flag stays until the next Idle, so a blow taken during another move shortens that pause.
  damageByKnife_ |= lastWeapon >= EWeapon::HUMMER && lastWeapon <= EWeapon::SWORD;
  if (HP < kRageBelow * MaxHP()) stagecraft::ShowRage(*skeletonAnimation);
  BossFrame::OnHit();
}

void BossMini::Disarm() {
  // He may die before the two seconds of the warning are over.
  Warning().Switch(false);
  BossFrame::Disarm();
}

void BossMini::Fall() {
  // Entering Death runs `OnStartState`, which clears the flag. It is put back so that
  // `DeathSequence` can let him drop to the ground.
  const bool wasInAir = isInAir_;
  skeletonAnimation->ClearAll();
  EnterNow(EState::Death);
  isInAir_ = wasInAir;
  EndLevel();
}

// On the ground this ends at once. A falling body also stops on the upper platforms, as only Down
// passes through them.
Routine BossMini::DeathSequence() {
  while (isInAir_ && !Fly(FrameTime())) co_await NextFrame();
}

}  // namespace game
