/*
 * Runs a mech that walks in from the right and then draws one state after another from weighted
 * odds. OnStartState aims and resets the timer, OnUpdateState hands each frame to the step of the
 * current state, and that step calls ChangeState when it is done. The weapons are child objects
 * that are switched on to strike, and their hits come back through OnAttack. The thrown fist keeps
 * a state of its own in `fist_`, because on a remote copy it may fly on after the boss has gone to
 * its next state.
 */
#include "bosses/heavy_mech/Boss5_1.h"

#include <cmath>

#include "bosses/frame/Omen.h"
#include "bosses/heavy_mech/HeavyMechOdds.h"
#include "bosses/heavy_mech/SkillBoss5_1.h"
#include "engine/Random.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Physics.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "fx/PingPongColorSpine.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/camera/Arena.h"
#include "multiplayer/match/CoOpManager.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

// The order is fixed: the place of a row is the state's number. The states of the fight come
// first, so that one comparison with RUN_BACK tells them from the rest. "Down" is played by name
// in the dive of OnTramp.
constexpr BossState kStates[] = {
    {"Laser", BossState::kAttack},
    {"Cut", BossState::kAttack},
    {"Boxing", BossState::kAttack},
    {"Jump", BossState::kAttack, BossState::kLoops},
    {"Idle", BossState::kMove, BossState::kLoops},
    {"Walk", BossState::kMove, BossState::kLoops},
    {"RunBack", BossState::kMove, BossState::kLoops},
    {"Begin", BossState::kAside, BossState::kLoops},
    {"Down", BossState::kAside, BossState::kLoops},
    {"Death", BossState::kAside},
};

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "Hit",
                                 .inPvp = {.damage = 5},
                                 .inCoOp = {.damage = 1},
                                 .quest = BossQuest{4, 0}};

constexpr float kEntranceGravity = 3;
constexpr float kFromEdge = 2;       // units: as far as it walks in, and backs off
constexpr float kWindUp = 0.3f;      // s
constexpr float kStrikeTime = 0.3f;  // s
constexpr float kIdleTime = 1.67f;   // s
constexpr float kArmsLength = 2;     // units from its target, where it stops
constexpr float kRetreatHaste = 1.5f;
constexpr float kUnseenHaste = 3;
constexpr float kRageHaste = 1.3f;

constexpr Vec2 kToss{2, 4};           // units/s
constexpr float kFistIgnites = 1;     // s into the throw
constexpr float kFistBoost = 3;       // a second; its speed grows by the square of this
constexpr float kFistRange = 9;       // units from the middle of the arena
constexpr float kLongestFlight = 3;   // s
constexpr float kLeapHeight = 6;      // units
constexpr float kLeapCeiling = 4;     // units above the middle of the arena
constexpr float kLandsShort = 0.25f;  // units
constexpr float kDiveHaste = 4;

constexpr float kFlashTime = 0.3f;  // s
constexpr Color kFlashColor{1, 0, 0, 1};

void Sound(const Asset<SoundClip>& clip) { AudioController::Instance().PlaySound(clip, 1); }

}  // namespace

Boss5_1::Boss5_1() : BossOnFoot(kSettings) {}

float Boss5_1::GetDamage(Skill skill) const {
  // The ratio is applied to the current stat at each call, so a change to the stat shows at once.
  return Whole(ratioDamages[skill] * cacheEnemy->Damage);
}

float Boss5_1::GetSpeed(Skill skill) const { return Whole(ratioSpeeds[skill] * cacheEnemy->Speed); }

void Boss5_1::InitBoss() {
  // The order must be that of `Skill`, which is used as the index here.
  const std::array weapons{lazerBoss, cutBoss, boxingBoss, trampBoss};
  for (const Skill skill : {Laser, Cut, Boxing, Tramp})
    weapons[skill]->AttackDamage = [this, skill](IHealth& health) { OnAttack(skill, health); };
  // Noted before the first throw, since TakeFistBack returns the fist to this place.
  boxingLocalPos_ = boxingBoss->object().localPosition();
  Flip(false);
  EnterNow(EState::Begin);
}

void Boss5_1::ChangeState() {
  PutWeaponsAway();
  // Set before Advance: until OnStartState clears it, OnUpdateState only asks to advance again and
  // does not repeat the finished step.
  isWaiting_ = true;
  Advance();
}

void Boss5_1::ChangeState(int drawn) {
  // Takes 0 to 6, Laser to RunBack. The entrance, the death and numbers outside the table are
  // ignored, as is anything that arrives after its death.
  if (!IsDead() && drawn >= 0 && EState{drawn} <= EState::RUN_BACK) Enter(drawn);
}

int Boss5_1::NextState() {
  if (state() == EState::Begin) return static_cast<int>(EState::ATTACK);
  // Out of view it does nothing but walk toward its target.
  if (!isInCamera) return static_cast<int>(EState::RUN);

  using enum HeavyMechOdds::Mood;
  HeavyMechOdds::Mood mood = isEnraged() ? kRage : kCalm;
  if (attackCount_ > 0) mood = isEnraged() ? kRageAfterAttack : kCalmAfterAttack;
  // Comes last because it overrides the moods above: after `maxAttack` attacks in a row it is
  // spent, enraged or not.
  if (attackCount_ >= maxAttack) mood = kSpent;
  HeavyMechOdds odds =
      HeavyMechOdds::For(mood, DistanceToTarget(), std::abs(X() - Arena::Middle()));
  if (state() == EState::IDLE) odds.weights[stateNumber()] = 0;  // never twice in a row
  return odds.Draw();
}

void Boss5_1::OnStartState() {
  BossOnFoot::OnStartState();
  // The entrance leaves before Expose, so the mech cannot be hit until its first state of the
  // fight.
  if (state() == EState::Begin || IsDead()) return;
  PutWeaponsAway();
  // Goes nowhere, but sets it on the ground, as a copy may be given a new state in the middle of a
  // leap.
  WalkBy(0);
  Expose(true);

  // Has to come before Leap, which uses the facing to choose the side on which it lands.
  FaceTarget();
  isWaiting_ = false;
  timer_ = 0;
  // Counts attacks in a row: attack, attack, walk gives 1, 2, 0.
  attackCount_ = stateNow().role == BossState::kAttack ? attackCount_ + 1 : 0;
  // The aim is fixed here, 1 unit above the target's position; a target that moves away later is
  // not followed.
  if (state() == EState::ATTACK_3) targetMove_ = TargetPosition() + Vec2{0, 1};
  if (state() == EState::JUMP) Leap();
  if (state() == EState::RUN_BACK) effWalkBack->Switch(true);
}

void Boss5_1::OnUpdateState(float deltaTime) {
  // The fist moves ahead of the state's own step, whichever state that is by now.
  if (fist_ == Fist::kFlying || fist_ == Fist::kOvertaken) {
    FlyFist(deltaTime);
    if (!isChangeState) return;
  }
  // A copy that was waiting may have become the one that draws.
  if (isWaiting_) return Advance();
  timer_ += deltaTime;
  switch (state()) {
    case EState::Begin:
      return WalkIn(deltaTime);
    case EState::ATTACK:
      return Strike(*lazerBoss);
    case EState::ATTACK_2:
      return Strike(*cutBoss);
    case EState::ATTACK_3:
      return OnBoxing(deltaTime);
    case EState::JUMP:
      return OnTramp(deltaTime);
    case EState::RUN:
      return Approach(deltaTime);
    case EState::RUN_BACK:
      return Retreat(deltaTime);
    default:
      if (timer_ >= kIdleTime) ChangeState();
  }
}

void Boss5_1::WalkIn(float deltaTime) {
  // It falls until it first touches the ground, and from then on walks to 2 units short of the
  // right edge.
  if (!isGround_) {
    isGround_ = Fly(velocity_, kEntranceGravity, deltaTime);
  } else if (WalkTo(Arena::Bounds().max.x - kFromEdge, cacheEnemy->Speed * deltaTime)) {
    LevelCamera().Shake(CameraController::Explosion);
    ChangeState();
  }
}

void Boss5_1::Strike(SkillBoss5_1& weapon) {
  // Off until 0.3 s, on until 0.6 s, then the state ends. The end is checked first, so that the
  // weapon is not switched on again after ChangeState has put it away.
  if (timer_ >= kWindUp + kStrikeTime) return ChangeState();
  weapon.object().Switch(timer_ >= kWindUp);
}

// It tosses the fist into the air, where that turns toward the target and ignites.
void Boss5_1::OnBoxing(float deltaTime) {
  SceneObject& fist = boxingBoss->object();
  // A fist left over from an earlier throw may fly on through the wind-up, and is taken back only
  // when the new toss begins.
  if (fist_ == Fist::kHeld || fist_ == Fist::kOvertaken) {
    if (timer_ <= kWindUp) return;
    TakeFistBack();
    fist_ = Fist::kTossed;
    velocity_ = {Facing() * kToss.x, kToss.y};
    fist.Switch(true);
    Sound(audioTayDam);
  }
  if (fist_ != Fist::kTossed) return;
  velocity_.y += Physics::kGravity * deltaTime;
  fist.SetPosition(fist.position() + velocity_ * deltaTime);
  const Vec2 way = (targetMove_ - fist.position()).Normalized();
  // The fist is a child of the mech, which mirrors it. Facing left with the target straight to the
  // left, the way (-1, 0) becomes (1, 0) and the angle 0.
  fist.SetLocalRotation(AngleOf({way.x * Facing(), way.y}));
  // The timer includes the wind-up, so the toss itself lasts from 0.3 s to 1 s.
  if (timer_ <= kFistIgnites) return;
  fist_ = Fist::kFlying;
  fistTime_ = 0;
  // From here the flight is kept in world coordinates, so that the mech's own moves do not carry
  // the fist along.
  fistPlace_ = fist.position();
  fistFacing_ = Facing();
  velocity_ = way * GetSpeed(Boxing);
}

void Boss5_1::FlyFist(float deltaTime) {
  fistTime_ += deltaTime;
  const float boost = kFistBoost * fistTime_;
  // After 0.5 s the boost is 1.5 and the fist flies at 3.25 times its first speed, after 1 s at 10
  // times.
  fistPlace_ += velocity_ * ((boost * boost + 1) * deltaTime);
  // The mech, who carries it, may have turned round meanwhile.
  const float mirrored = Facing() * fistFacing_;
  SceneObject& fist = boxingBoss->object();
  // Thrown to the right by a mech that now faces left, it gets -1, which cancels the mech's own
  // mirroring.
  fist.SetLocalScale({mirrored, 1});
  fist.SetLocalRotation(mirrored * AngleOf({velocity_.x * fistFacing_, velocity_.y}));
  fist.SetPosition(fistPlace_);
  if (std::abs(fistPlace_.x - Arena::Middle()) > kFistRange || fistTime_ > kLongestFlight)
    EndThrow();
}

void Boss5_1::TakeFistBack() {
  fist_ = Fist::kHeld;
  boxingBoss->object().Switch(false);
  boxingBoss->object().SetLocalPosition(boxingLocalPos_);
  boxingBoss->object().SetLocalScale({1, 1});
}

void Boss5_1::EndThrow() {
  // Must be read before TakeFistBack resets it. An overtaken fist belongs to a state that is
  // already past, so its end must not cut short the current one.
  const bool endsState = fist_ == Fist::kFlying;
  TakeFistBack();
  if (endsState) ChangeState();
}

void Boss5_1::Leap() {
  // Lands on the near side: facing right with the target at 10, it comes down at 9.75.
  const float x = TargetPosition().x - Facing() * kLandsShort;
  targetDown_ = {x, FootingAt(x)};
  targetMove_ = targetDown_ + Vec2{0, kLeapHeight};
  // At speed 12 and 6 units from the top, the climb takes 0.5 s and the dive 6 / 48 = 0.125 s, so
  // the omen is told 0.625 s.
  timeStartDown_ = Distance(GetPosition(), targetMove_) / GetSpeed(Tramp);
  MarkLanding(*landing, timeStartDown_ + kLeapHeight / (kDiveHaste * GetSpeed(Tramp)));
  landing->object().SetPosition(targetDown_);
  RaiseDust();
}

void Boss5_1::OnTramp(float deltaTime) {
  const float step = GetSpeed(Tramp) * deltaTime;
  Vec2 place = GetPosition();
  // Once it is this high it stops, sideways too, and hangs there until the time for the dive has
  // come, even if `targetMove_` lies higher.
  if (place.y < Arena::Bounds().Center().y + kLeapCeiling)
    place = MovedToward(place, targetMove_, step);
  const bool dives = timer_ > timeStartDown_;
  if (dives) place = MovedToward(place, targetDown_, kDiveHaste * step);
  object().SetPosition(place);
  landing->object().SetPosition(targetDown_);

  // The weapon being off marks the first frame of the dive, so the clip starts only once.
  if (dives && !trampBoss->object().isSwitchedOn()) {
    skeletonAnimation->Play(0, "Down", /*isLooping=*/true);
    trampBoss->object().Switch(true);
  }
  // The exact comparison relies on MovedToward ending on the target itself.
  if (!dives || place != targetDown_) return;
  LevelCamera().Shake(CameraController::Explosion);
  RaiseDust();
  ChangeState();
}

void Boss5_1::Approach(float deltaTime) {
  constexpr float kTooNear = 1;  // units
  if (isEnraged() && DistanceToTarget() < kTooNear) return ChangeState();
  // The facing stays as it was when the state began. Facing right with the target at 10 it heads
  // for 8, and does not turn if the target runs past it.
  Move(TargetPosition().x - Facing() * kArmsLength, cacheEnemy->Speed * deltaTime);
}

void Boss5_1::Retreat(float deltaTime) {
  // Backs off toward the edge behind it: facing right in an arena from -10 to 10, it goes to -8.
  Move(Arena::Middle() - Facing() * (Arena::HalfWidth() - kFromEdge),
       kRetreatHaste * cacheEnemy->Speed * deltaTime);
}

void Boss5_1::Move(float x, float step) {
  // Threefold steps out of view shorten the time in which the player cannot see it.
  if (WalkTo(x, isInCamera ? step : kUnseenHaste * step)) ChangeState();
}

void Boss5_1::OnAttack(Skill skill, IHealth& health) {
  if (skill == Boxing && fist_ == Fist::kHeld) return;  // it has hit somebody in this step
  if (skill == Cut) Sound(audioChemTrung);
  Sound(audioBanTrung);
  const GameManager& game = Game();
  PingPongColorSpine::Instance().PingPongColor(game.player->skeletonAnimation, kFlashTime, Color(),
                                               kFlashColor);
  health.AddHealthPoint(-GetDamage(skill), EWeapon::ROCKET);
  if (skill != Boxing) return;
  // Has to come before EndThrow, which moves the fist back to the mech and away from the place of
  // the hit.
  game.fxManager->ShowFxNoSpine01(1, boxingBoss->object().position(), {1, 1});
  EndThrow();
}

void Boss5_1::PutWeaponsAway() {
  for (const Ref<SkillBoss5_1>& skill : {lazerBoss, cutBoss, trampBoss})
    skill->object().Switch(false);
  effWalkBack->Switch(false);
  // Here another device sets the pace, so the fist may finish its flight although the state has
  // changed. Where the states are drawn, it is taken back at once.
  if (IsRemoteBoss && fist_ == Fist::kFlying) fist_ = Fist::kOvertaken;
  if (fist_ != Fist::kOvertaken) TakeFistBack();
}

void Boss5_1::RaiseDust() const {
  effJumpAnimator->Switch(false);
  effJumpAnimator->Switch(true);
}

void Boss5_1::OnHit() {
  // Looked up before the hit is passed on, which may start the flinch anew. Under rapid fire the
  // sound waits until the last flinch is over.
  const Ref<TrackEntry> flinch = skeletonAnimation->Entry(1);
  if (!flinch || flinch->isComplete()) Sound(audioBiBan);
  BossOnFoot::OnHit();
  // With 1000 at most, it rages at 499 but not at 500. Enrage is true only once, so the speed and
  // the limit are raised a single time.
  if (HP >= MaxHP() / 2 || !Enrage()) return;
  cacheEnemy->Speed *= kRageHaste;
  ++maxAttack;
}

void Boss5_1::Disarm() {
  PutWeaponsAway();
  // PutWeaponsAway spares an overtaken fist, which could still hurt after the death.
  TakeFistBack();
  BossOnFoot::Disarm();
}

void Boss5_1::Fall() {
  EnterNow(EState::DIE);
  // Called here because this DeathSequence does not do it.
  EndLevel();
}

Routine Boss5_1::DeathSequence() {
  constexpr Vec2 kAtHip{-0.62f, 1.82f};
  constexpr float kAtHead = 4.4f;
  for (int pass = 0; pass < 3; ++pass) {
    // Read anew in each pass, as a mech killed in the air is still dropping during the first
    // blasts.
    const Vec2 feet = GetPosition();
    Blast(feet + kAtHip);
    co_await Seconds(0.25f);
    Blast(feet + Vec2{RandomReal(-1, 1), kAtHead});
    co_await Seconds(0.5f);
  }
}

void Boss5_1::OnClipEndWhenDead(const TrackEntry& entry) {
  const GameMode& mode = GameMode::Instance();
  // Clips on other tracks may end as well, so only the end of the death clip itself finishes a
  // co-op match.
  if (entry.name() == stateNow().clip && !mode.IsSingle() && mode.modePlay == GameMode::CoOpMode)
    CoOpManager::Instance()->EndOfGame(true);
}

}  // namespace game
