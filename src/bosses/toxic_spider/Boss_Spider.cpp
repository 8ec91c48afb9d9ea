/*
 * Moves the spider between running, resting and attacks that are played in stages. When a state is
 * over, Advance has ChooseState pick the next one by the distances to the target and to the middle
 * of the arena. OnStartState fixes the facing and the goal, and OnUpdateState carries the spider
 * there. Clip events lay spiders and fire rockets, whereas bombs fall by a timer during the dash.
 * Sides and goals are reckoned from the middle of the arena, so they mirror themselves.
 */
#include "bosses/toxic_spider/Boss_Spider.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/toxic_spider/BombSpider.h"
#include "bosses/toxic_spider/RocketSpider.h"
#include "enemies/roster/creatures/NhenNhay.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

// The rows follow the order of EState, and the stages of an attack stand next to each other
// because ChooseState reaches the following stage by adding one. A row put between them would
// break the chain.
constexpr BossState kStates[] = {
    {"attack3", kAside},     {"attack1-1"},   {"attack1-2", kAttack, kLoops, {"lay"}},
    {"attack1-3"},           {"attack3-1"},   {"attack3-2", kAttack, kLoops, {"rocket"}},
    {"attack3-3"},           {"attack3-1-1"}, {"die", kAside},
    {"hit", kAside},         {"idle"},        {"run", kMove, kLoops},
    {"run2", kMove, kLoops}, {"dash-1"},      {"dash-2", kAttack, kLoops},
    {"walk", kMove, kLoops},
};

constexpr std::string_view kRocket = "GameObject/Bosses/RocketSpider";
constexpr std::string_view kBomb = "GameObject/Bosses/BombSpider";
constexpr std::string_view kSpider = "GameObject/Enemies/NhenNhay";

constexpr BossSettings kSettings{
    .states = kStates, .flinch = "hit", .quest = BossQuest{0, 3}, .brings = {kSpider}};

// Units from the middle of the arena.
constexpr float kEntranceEnds = 4;
constexpr float kCentre = 2;
constexpr float kWalkEnds = 5;
constexpr float kLayingPlace = 7;

constexpr float kFar = 6;         // units from the target
constexpr float kBeyondView = 4;  // units
constexpr float kBombBehind = 4;  // units
constexpr float kRunSpeed = 2;    // of its row's
constexpr float kDashSpeed = 3;
constexpr float kFirstBomb = 0.25f;  // of the time between two
constexpr float kBombHaste = 0.2f;   // for each step of difficulty
constexpr float kSpidersInHealth = 15;
constexpr float kRageBelow = 0.5f;  // of its health
constexpr int kTubes = 3;

Boss_Spider::EState Either(Boss_Spider::EState one, Boss_Spider::EState other) {
  return RandomBelow(0, 2) == 0 ? one : other;
}

}  // namespace

Boss_Spider::Boss_Spider() : BossFrame(kSettings) {}

void Boss_Spider::InitBoss() {
  Expose(true);
  EnterNow(EState::Run);
}

Boss_Spider::EState Boss_Spider::ChooseState() const {
  using enum EState;
  switch (state()) {
    case Attack1_3:
    case Attack3_3:
    case Run_Attack2_2:
      return ChooseMove();
    case Idle:
    case Run:
    case Walk:
      return ChooseAttack();
    case Attack3_1_1:
      // This opening joins the attack at its firing stage; the row after its own is the death.
      return Attack3_2;
    case Run2:
      return Attack1_1;
    default:
      // Goes on to the next stage, such as from Attack1_1 to Attack1_2 and then Attack1_3.
      return EState{stateNumber() + 1};
  }
}

Boss_Spider::EState Boss_Spider::ChooseAttack() const {
  // Rockets are for a target at least 6 units away, or for a spider within 2 units of the middle.
  // Otherwise it backs off to lay spiders or dashes, with even chances.
  const bool isFar = std::abs(GetPosition().x - TargetPosition().x) >= kFar;
  if (isFar || std::abs(FromMiddle()) < kCentre)
    return Either(EState::Attack3_1, EState::Attack3_1_1);
  return Either(EState::Run2, EState::Run_Attack2_1);
}

Boss_Spider::EState Boss_Spider::ChooseMove() const {
  // Out of view, as after a dash, it has to run back in before anything else.
  if (!isInCamera) return EState::Run;
  return std::abs(FromMiddle()) < kCentre ? EState::Walk : Either(EState::Idle, EState::Run);
}

// Walking leads to 5 units from the middle on its own side, and backing off to 4 units beyond the
// arena's edge. A run in view crosses over: from 3 units right of the middle it goes to a spot 1
// to 5 units left. Out of view it comes back in on its own side.
float Boss_Spider::GetTargetX() const {
  const float middle = Arena::Middle();
  if (state() == EState::Walk) return middle + Side() * kWalkEnds;
  if (state() == EState::Run2) return middle + Side() * (Arena::HalfWidth() + kBeyondView);
  return middle + (isInCamera ? -Side() : Side()) * RandomReal(1, kWalkEnds);
}

float Boss_Spider::FromMiddle() const { return GetPosition().x - Arena::Middle(); }

void Boss_Spider::Face(float x) { stagecraft::Face(*skeletonAnimation, GetPosition().x < x); }

void Boss_Spider::OnStartState() {
  switch (state()) {
    case EState::Attack3_1:
    case EState::Attack3_1_1:
      // Each volley begins with the first tube, whichever opening led to it.
      rocketId_ = 0;
      Face(TargetPosition().x);
      break;
    case EState::Run:
      targetX_ = isBegin_ ? GetTargetX() : Arena::Middle();
      Face(targetX_);
      break;
    case EState::Run2:
      targetX_ = GetTargetX();
      // Cleared for each retreat, or BackOff would take the way out for the way back and end too
      // early.
      isComingBack_ = false;
      Face(Arena::Middle());
      break;
    case EState::Run_Attack2_1:
    case EState::Run_Attack2_2:
      // The first bomb comes after a quarter of the usual wait: with 1 s between two, after 0.25
      // s.
      coolDownBomb_ = coolDownbomb * kFirstBomb;
      Face(Arena::Middle());
      break;
    case EState::Walk:
      targetX_ = GetTargetX();
      break;
    default:
      break;
  }
  BossFrame::OnStartState();
}

void Boss_Spider::OnUpdateState(float deltaTime) {
  const float step = cacheEnemy->Speed * deltaTime;
  if (!isBegin_) return WalkIn(kRunSpeed * step);
  if (state() == EState::Run2) return BackOff(kRunSpeed * step);
  if (state() == EState::Run_Attack2_2) return Dash(deltaTime);
  if (state() != EState::Run && state() != EState::Walk) return;
  if (stagecraft::StepToward(object(), targetX_, state() == EState::Run ? kRunSpeed * step : step))
    Advance();
}

void Boss_Spider::WalkIn(float step) {
  Face(Arena::Middle());
  stagecraft::StepToward(object(), Arena::Middle(), step);
  // The entrance is over within 4 units of the middle, not at the middle itself, and the first
  // attack follows.
  isBegin_ = std::abs(FromMiddle()) <= kEntranceEnds;
  if (isBegin_) Advance();
}

// It turns around out of sight, and comes back with its rear first.
void Boss_Spider::BackOff(float step) {
  if (!stagecraft::StepToward(object(), targetX_, step)) return;
  // The flag splits the two arrivals: the first, out of view, turns the spider outward and sets
  // the way back, and the second ends the state.
  if (std::exchange(isComingBack_, true)) return Advance();
  Face(GetPosition().x + Side());
  // With an arena 10 units to either side, it runs out to 14 and returns to 7. If it is no further
  // out than 7, the goal stays where it is and the next frame ends the state.
  if (std::abs(FromMiddle()) > kLayingPlace) targetX_ = Arena::Middle() + Side() * kLayingPlace;
}

void Boss_Spider::Dash(float deltaTime) {
  // The facing set at the start of the state gives the direction, so the dash crosses the middle
  // and ends only when the spider has left the view.
  const Vec2 ahead{skeletonAnimation->flipX ? -1.0f : 1.0f, 0};
  object().SetPosition(GetPosition() + ahead * (kDashSpeed * cacheEnemy->Speed * deltaTime));
  if (!isInCamera) return Advance();
  if ((coolDownBomb_ -= deltaTime) > 0) return;
  // Each level takes a fifth off the wait: 1 s becomes 0.6 s at level 2.
  coolDownBomb_ = coolDownbomb * (1 - kBombHaste * static_cast<float>(_level));
  parts_.Take<BombSpider>(kBomb, GetPosition() - ahead * kBombBehind)
      .Init(ahead.x > 0, cacheEnemy->Damage * pDamageBomb);
}

void Boss_Spider::OnClipEvent(const std::string& name) {
  if (name == "no") {
    LevelCamera().Shake(CameraController::ShakeEnemy);
    Game().fxManager->ShowFxNoSpine01(0, GetPosition(), {1.5f, 1.5f});
  }
  // The state decides, not the event's name, so one looping clip can lay or fire once in each
  // round.
  if (state() == EState::Attack1_2) LaySpider();
  if (state() == EState::Attack3_2) FireRocket();
}

void Boss_Spider::OnClipEnd() {
  const bool repeats = state() == EState::Attack1_2 || state() == EState::Attack3_2;
  // Laying and firing repeat until the loops exceed the level, so a higher level brings more of
  // them. Other looping states are ended by OnUpdateState, and clips that play once end here.
  if (repeats ? loops() > _level : stateNow().playing == kOnce) Advance();
}

void Boss_Spider::LaySpider() {
  const Vec2 place = skeletonAnimation->FindBone(nhenNhayCreatePoin).position();
  parts_.Take<NhenNhay>(kSpider, place)
      .Init(cacheEnemy->Damage * pDamageNhenNhay, cacheEnemy->Speed * pSpeedNheNhay,
            Whole(MaxHP() / kSpidersInHealth), /*flip=*/skeletonAnimation->flipX, place, {},
            /*useByBoss=*/true);
}

void Boss_Spider::FireRocket() {
  const Vec2 muzzle = skeletonAnimation->FindBone(rocketPoints[rocketId_]).position();
  // Muzzles are entries 0 to 2 and rears 3 to 5, so tube 1 pairs entries 1 and 4; the line from
  // rear to muzzle is the heading.
  const Vec2 rear = skeletonAnimation->FindBone(rocketPoints[rocketId_ + kTubes]).position();
  parts_.Take<RocketSpider>(kRocket, muzzle)
      .Init(rocketId_, cacheEnemy->Damage * pDamageRocket, cacheEnemy->Speed * pSpeedRocket,
            muzzle - rear);
  rocketId_ = (rocketId_ + 1) % kTubes;
}

void Boss_Spider::OnHit() {
  // The rage shows strictly below half: 49 of 100 brings it on, 50 does not yet.
  if (HP < kRageBelow * MaxHP()) stagecraft::ShowRage(*skeletonAnimation);
  BossFrame::OnHit();
}

void Boss_Spider::Fall() {
  skeletonAnimation->ClearAll();
  EnterNow(EState::Die);
}

}  // namespace game
