/*
 * Drives a foot soldier through shared states, each looked up by number in his kind's own list.
 * Enter only sets that number; StartState reads it to set facing, motion and clip. Each update
 * checks his vertical speed and steps him sideways. A finished clip, a reached target, a landing
 * or a second turn in quick succession leads to ChangeState, which offers an attack first and
 * otherwise lets GoOn choose by the state he leaves. Freezing and death cut into this and call
 * LetGo, which frees him from rope or parachute and restores the default gravity.
 */
#include "enemies/Infantry.h"

#include <limits>

#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "enemies/Arrival.h"
#include "enemies/EnemyManager.h"
#include "enemies/FadeAway.h"
#include "enemies/roster/infantry/DayDu.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/layout/Indoors.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using enum ESoldier;

constexpr float kNearView = 3;      // units beyond the view from which it walks in
constexpr float kFarWalk = 3;       // units: it hurries when it has farther to go
constexpr float kAtPost = 0.5f;     // units from where it appeared
constexpr float kRopeReach = 0.2f;  // units from the soldier to his rope
constexpr float kBelowTop = 1;      // units from the view's top: who comes from above it
constexpr float kBulletSpeed = 4;   // times the soldier's own
constexpr float kSteepest = 0.5f;   // a normal's height on the steepest floor
constexpr float kStanding = 0.01f;  // units/s: who moves less stands
constexpr float kFalling = -1;      // units/s
constexpr int kRunsOn = 3;          // frames of falling in which its legs go on
constexpr float kTurnPause = 0.5f;  // s: who must turn again so soon is shut in
constexpr int kStopped = 8;         // frames without any way after which its legs rest
// Lower than any place, so that the next look in RestLegs counts as way made.
constexpr float kNowhere = -std::numeric_limits<float>::infinity();
constexpr float kAtTarget = 0.1f;  // units from its target at which a heavy walk ends,
constexpr float kAtPlayer = 1;     // and from the player

}  // namespace

bool Chance(int times, int of) { return RandomBelow(0, of) < times; }

void Infantry::AtCreation() {
  BaseEnemy2::AtCreation();
  // Without a seat sitCollider stays null, and Sit then leaves the body's collider alone.
  if (!sitCollider && Has(Idle_Walk)) sitCollider = object().Child("Seat")->Find<Collider>();
  muzzle_ = skeletonAnimation->FindBone(strBoneGuntip1);
  barrel_ = skeletonAnimation->FindBone(strBoneGuntip2);
}

// One that may move decides at once where to go; one that holds its place takes up a pose.
void Infantry::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  BaseEnemy2::Init(std::move(enemyDataInfo));
  dayDu_ = nullptr;
  Sit(false);
  // This state serves only as the one that ChangeState leaves: from a rest GoOn comes to
  // LeaveRest, from a walk to Rest, which stands or sits him down.
  Enter(cacheEnemyData->ismove ? Either(Idle, Idle_Walk) : Either(Walk1, Walk));
  ChangeState();
}

void Infantry::SetParachuter(float gravity) {
  StepOutOfLedge(object());
  SetGravity(gravity);
  isParachuter = true;
  // Out of a hull in view, a parachute would open behind its roof.
  const bool hasSky =
      !IsIndoors(GetPosition()) && GetPosition().y > LevelCamera().viewPos.maxY - kBelowTop;
  // Who has a rope still takes the parachute in one of four cases, if there is sky and his kind
  // has the state.
  if (!Has(Day1) || (hasSky && Has(Parachute) && Chance(1, 4))) {
    Enter(hasSky ? Parachute : Jump3);
    // He falls without a parachute here, so the gravity of a slow drop does not apply.
    if (!hasSky) SetGravity(gravityDefault);
  } else {
    Enter(Day1);
    const Vec2 reach{Flip() ? -kRopeReach : kRopeReach, 0};
    dayDu_ = EnemyManager::Instance()->CreateDayDu(GetPosition() + reach);
  }
  isChangeState = true;
  // Played directly, because ChangeState would already leave the state just entered, and
  // StartState would not loop this clip.
  Play(state(), kBody, /*loop=*/true);
}

void Infantry::StartState() {
  BaseEnemy2::StartState();
  bool isLooping = false;
  switch (state()) {
    case Idle_Walk:
      Sit(true);
      [[fallthrough]];
    case Idle:
    case Aim_Target:
    case Attack:
    case Other:
      isMove = false;
      FacePlayer();
      break;
    case Jump1: {
      isMove = true;
      const float pull = Gravity() * std::abs(Physics::kGravity);
      // The speed that just reaches jumpDistance under this pull, from v² = 2·h·g: a height of 2
      // and a pull of 10 give the root of 40, about 6.3 units/s.
      rigidbody2D()->velocity = {0, std::sqrt(2 * jumpDistance * pull)};
      break;
    }
    case Walk1:
    case Walk2:
    case Walk:
      isMove = isLooping = true;
      farthest_ = kNowhere;
      framesStopped_ = 0;
      // Step follows the facing for Walk1 and Walk2, so he must look towards the target before the
      // first step.
      SetFlip(pos.x > targetX_);
      break;
    default:
      break;
  }
  PlayAnim(state_, kBody, isLooping);
}

void Infantry::OnUpdate(float deltaTime) {
  BaseEnemy2::OnUpdate(deltaTime);
  if (isDie) FadeAway(*skeletonAnimation);
}

void Infantry::UpdateState(float deltaTime) {
  // Steps are made by position, so speed to the side means that he slides: down a slope, where he
  // shall stand, or off an edge.
  if (std::abs(rigidbody2D()->velocity.x) > kStanding && HasFooting()) rigidbody2D()->velocity = {};
  const float rise = rigidbody2D()->velocity.y;
  if (state() == Jump2 && rise <= kStanding) ChangeState();
  // Ends a fall that has come to rest without a contact that would have called Land.
  if (state() == Jump3 && std::abs(rise) < kStanding) Land();
  // Counts falling frames in a row, and any other frame starts over. The fourth one makes it a
  // fall, so a small step down does not interrupt the walk.
  framesFalling_ = IsWalking() && rise < kFalling ? framesFalling_ + 1 : 0;
  if (framesFalling_ > kRunsOn) {
    // Entered without ChangeState, so isMove stays on and Step carries him on sideways while he
    // falls.
    Enter(Jump3);
    PlayAnim(state_, kBody, /*loop=*/false);
  }
  RestLegs();
  if (isMove) Step(deltaTime);
}

bool Infantry::HasFooting() const {
  constexpr float kKnee = 0.3f;  // units
  constexpr LayerMask kFloors = LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE);
  const Vec2 knee = GetPosition() + Vec2{0, kKnee};
  // Looks from 0.3 units above his position to 0.3 below it, so a floor that he has sunk into a
  // little is found too.
  return GroundBelow(knee, 2 * kKnee, kFloors).has_value();
}

// What stops a walker lets him stand until he jumps over it.
void Infantry::RestLegs() {
  constexpr float kWay = 0.01f;  // units: one who pushes against a wall trembles
  const bool wasStopped = framesStopped_ > kStopped;
  // Mirrored when he looks left, so that way made raises the number in both directions: from x = 5
  // to x = 4 it goes from -5 to -4.
  const float ahead = Flip() ? -pos.x : pos.x;
  if (!IsWalking() || ahead > farthest_ + kWay) {
    farthest_ = ahead;
    framesStopped_ = 0;
  }
  const bool isStopped = ++framesStopped_ > kStopped;
  // Only the clip changes, and only at the moment when he stops or gets going again. state_
  // remains a walk, so Step keeps pushing and OnStuckMove can still start the jump.
  if (isStopped != wasStopped && IsWalking())
    PlayAnim(isStopped ? IndexOf(Either(Idle, Idle_Walk)) : state_, kBody, /*loop=*/true);
}

void Infantry::Step(float deltaTime) {
  const float step = Pace() * cacheEnemy->Speed * deltaTime;
  if (state() == Walk) {
    pos.x = MovedToward(pos.x, targetX_, step);
    if (std::abs(pos.x - targetX_) <= kAtTarget || IsAtPlayer()) ChangeState();
    return;
  }
  pos.x += Flip() ? -step : step;
  // A step may pass the target, so the walk ends once he is beyond it on the side he faces. Jumps
  // are carried on by the same step, but they end by landing and not here.
  if (IsWalking() && (Flip() ? pos.x < targetX_ : pos.x > targetX_)) ChangeState();
}

// The factor on Speed: at a speed of 1.5, a Walk1 beside a Walk2 makes 3 units/s, a lone Walk1
// only 1.5. States that neither walk nor jump give 0, so even with isMove set they do not advance.
float Infantry::Pace() const {
  if (IsJumping()) return Has(Walk) ? 1 : 2;
  if (state() == Walk1 && Has(Walk2)) return 2;
  return IsWalking() ? 1 : 0;
}

void Infantry::ChangeState() {
  if (isDie) return;
  // Gets up before the next state is chosen; StartState seats him again if that is Idle_Walk.
  Sit(false);
  if (!isAttack || !EnterAttack()) GoOn();
  BaseEnemy2::ChangeState();
}

// Chooses by the state that he is leaving, so state_ must still hold the old one here. The virtual
// methods called below are where a kind puts in its own plans.
void Infantry::GoOn() {
  switch (state()) {
    case Hit_Ice:
    case Idle:
    case Idle_Walk:
    case Day2:
      return LeaveRest();
    case Jump1:
      return Enter(Jump2);
    case Jump2:
      return Enter(Jump3);
    case Jump3:
    case Walk1:
    case Walk2:
    case Walk:
      isMove = false;
      return Rest();
    case Parachute:
      return Chance(1, 2) ? Enter(Either(Idle, Idle_Walk)) : LeaveParachute();
    case Day1:
      return Enter(Day2);
    // The attacks end here, and so do the kind's own states, which all read as Other.
    default:
      return LeaveAttack();
  }
}

void Infantry::LeaveRest() {
  if (!cacheEnemyData->ismove) return HoldPlace();
  if (canAttack) {
    Advance();
  } else {
    WalkIntoView();
  }
}

void Infantry::HoldPlace() {
  // Stands up or sits down in turn; a kind with only one of the two poses gets the same one again.
  Enter(state() == Idle ? Either(Idle_Walk, Idle) : Either(Idle, Idle_Walk));
}

void Infantry::Advance() { GoTo(StepToCentre({2, 5})); }

void Infantry::Rest() { Enter(Chance(1, 2) ? Either(Idle, Idle_Walk) : Either(Idle_Walk, Idle)); }

void Infantry::LeaveParachute() { HurryTo(StepToCentre({1, 3})); }

void Infantry::RepeatAttack(int cycles) {
  // The first run was started on entering the state. With 3 cycles the clip is replayed at counts
  // 1 and 2, and the third end resets the count and moves on.
  if (++attackCount < cycles) return PlayAnim(state_, kBody, /*loop=*/false);
  attackCount = 0;
  ResetTimeReload();
  ChangeState();
}

void Infantry::OnComplete(TrackEntry& entry) {
  const int clip = NumberOf(entry);
  // Looked up by the finished clip and not by state_, because clips also run on other tracks, and
  // Die plays its clip without entering a state.
  switch (states_[clip]) {
    case Idle:
    case Idle_Walk:
    case Day2:
    case Jump1:
    case Hit_Ice:
      if (clip == state_ && isChangeState) ChangeState();  // else it has another plan already
      break;
    case Death:
    case Death_Elec:
    case Death_Fire:
    case Death_Bomb:
    case Death_Bomb2:
    case Death_Ice:
      object().Switch(false);
      break;
    default:
      break;
  }
}

void Infantry::OnStuckMove() {
  if (!IsWalking()) return;
  Enter(Jump1);
  // While this is off, OnComplete does not lead on from Jump1.
  isChangeState = false;
}

void Infantry::OnPowerUp() { Play(PowerUp, kPower); }

void Infantry::Hit() {
  BaseEnemy2::Hit();
  // One already frozen neither flinches nor freezes anew, so the ice clip runs to its end.
  if (IsFrozen()) return;
  if (lastWeapon == EWeapon::ICE || lastWeapon == EWeapon::GRENADE_ICE) return Freeze();
  // Runs on a track of its own, so the state and the body's clip go on beneath the flinch.
  Play(lastWeapon == EWeapon::THUNDER ? Hit_Elec : ESoldier::Hit, kHurt);
}

void Infantry::Freeze() {
  isMove = false;
  LetGo();
  SetEmptyAnim(kBody, 0);
  // The state must match the clip played below, and isChangeState must be on, or OnComplete would
  // ignore the clip's end and he would stay frozen.
  Enter(Hit_Ice);
  isChangeState = true;
  Play(Hit_Ice, kHurt);
}

void Infantry::Die(bool isKorrin) {
  BaseEnemy2::Die(isKorrin);
  LetGo();
  Sit(false);
  // Clears all tracks, or a flinch or an aiming pose could still lie over the death clip.
  SetEmptyAnims(0);
  PlayAnim(DeathBy(lastWeapon), kBody, /*loop=*/false);
}

int Infantry::DeathBy(EWeapon weapon) const {
  switch (weapon) {
    case EWeapon::GRENADE_M61:
    case EWeapon::GRENADE_CHEMICAL:
    case EWeapon::ROCKET:
    case EWeapon::MGL140:
      // Draws one of the two bomb deaths evenly; a kind that lacks the drawn one falls back to
      // Death.
      return IndexOf(Either(Chance(1, 2) ? Death_Bomb : Death_Bomb2, Death));
    case EWeapon::GRENADE_ICE:
    case EWeapon::ICE:
      return IndexOf(Death_Ice);
    case EWeapon::GRENADE_MOLOYOV:
    case EWeapon::FLAME:
      return IndexOf(Death_Fire);
    case EWeapon::THUNDER:
      return IndexOf(Death_Elec);
    default:
      return IndexOf(Death);
  }
}

void Infantry::TriggerEntered(Collider& other) {
  const std::string& tag = other.object().tag;
  if (tag == TagString::GULF) return object().Switch(false);  // nobody comes back from there
  if ((tag == TagString::FOUND_GULF || tag == TagString::FOUND_WALL) && isMove) Turn({1, 3});
  if (tag == TagString::FOUND_JUMP) {
    // Frees him first, so that the jump runs under the default gravity and not under that of the
    // drop.
    if (state() == Parachute || state() == Day1) LetGo();
    Enter(Jump1);
    isChangeState = false;
    isMove = true;
  }
}

void Infantry::Collided(const Collision& collision) {
  // Contacts while he takes off or rises are passed over, since the ground he is leaving would
  // otherwise end the jump.
  switch (state()) {
    case Jump3:
    case Parachute:
    case Day1:
      Land();
      break;
    case Walk1:
    case Walk2:
    case Walk:
      // A level floor has a normal of height 1, a wall one of 0. At 0.5 the slope is 60 degrees,
      // and anything steeper turns him round.
      if (collision.normal.y < kSteepest) Turn({2, 4});
      break;
    default:
      break;
  }
}

void Infantry::Land() {
  rigidbody2D()->velocity = {};
  LetGo();
  ChangeState();
}

// Goes back the way it came, or rests where it cannot.
void Infantry::Turn(Span way) {
  // The time is stored at each attempt, also at one that ends in a rest. After a turn at 10.0 s,
  // another at 10.3 s comes too soon and makes him rest.
  if (LevelTime() - std::exchange(timeTurned_, LevelTime()) < kTurnPause) return ChangeState();
  // Must come before SetFlip, because StepBack takes its direction from the present facing.
  targetX_ = StepBack(way);
  farthest_ = kNowhere;
  SetFlip(!Flip());
}

// May be called when he hangs on nothing; it then merely sets the defaults again.
void Infantry::LetGo() {
  if (dayDu_) dayDu_->Off();
  dayDu_ = nullptr;
  isParachuter = false;
  SetGravity(gravityDefault);
}

void Infantry::Sit(bool sits) {
  if (!sitCollider) return;
  sitCollider->object().Switch(sits);
  // Exactly one of the two colliders is on, so a seated soldier cannot be hit where he would
  // stand.
  bodyCollider2D->Switch(!sits);
}

float Infantry::StepToCentre(Span way) const {
  const float x = GetPosition().x;
  const float step = RandomReal(way.least, way.most);
  // Measured from himself, so he may pass the centre: with the centre at 10 and a step of 3, he
  // goes from 4 to 7, but from 9 to 12.
  return x < LevelCamera().Position().x ? x + step : x - step;
}

float Infantry::BesideCentre(Span way) const {
  const float centre = LevelCamera().Position().x;
  const float step = RandomReal(way.least, way.most);
  // Measured from the centre: with it at 10 and a step of 3, he goes to 7 from anywhere on the
  // left and to 13 from the right.
  return GetPosition().x < centre ? centre - step : centre + step;
}

float Infantry::StepBack(Span way) const {
  const float step = RandomReal(way.least, way.most);
  return GetPosition().x + (Flip() ? step : -step);
}

void Infantry::StrollTo(float x) {
  targetX_ = x;
  Enter(Either(Walk2, Either(Walk1, Walk)));
}

void Infantry::HurryTo(float x) {
  targetX_ = x;
  Enter(Either(Walk1, Walk));
}

void Infantry::GoTo(float x) {
  // A way of 4.5 units is hurried, one of 2.5 strolled, so the 2 to 5 units of Advance may give
  // either.
  if (std::abs(x - GetPosition().x) > kFarWalk) {
    HurryTo(x);
  } else {
    StrollTo(x);
  }
}

// Far from it he paces to and fro. Steps back alone would lead him out of the level, for at each
// rest he turns to the player.
void Infantry::WalkIntoView() {
  if (IsNearView()) return HurryTo(BesideCentre(entryWay_));
  const float post = cacheEnemyData->pos_x;
  StrollTo(std::abs(GetPosition().x - post) > kAtPost ? post : StepBack({1, 2}));
}

void Infantry::Chase(float spread) {
  if (!cacheEnemyData->ismove) return HoldPlace();
  if (canAttack) return GoTo(PlayerX() + RandomReal(-spread, spread));
  if (isInCamera) {
    GoTo(PlayerX());
  } else {
    WalkIntoView();
  }
}

bool Infantry::IsWalking() const { return state() == Walk1 || state() == Walk2 || state() == Walk; }

bool Infantry::IsNearView() const {
  const CameraController& camera = LevelCamera();
  if (camera.StopMoveLeftBoundary()) return true;  // to a fight he comes by himself
  const Vec2 way = GetPosition() - camera.Position();
  switch (camera.orientaltion) {
    case CameraController::HORIZONTAL:
      // Only the side ahead has a limit; whoever is behind the view counts as near at any
      // distance.
      return way.x <= camera.Size().sizeX + kNearView;
    case CameraController::VERTICAL:
      return camera.isVerticalDown ? way.y > -camera.Size().sizeY : way.y < camera.Size().sizeY;
    case CameraController::NONE:
      break;
  }
  return false;
}

void Infantry::FacePlayer() {
  const Ref<PlayerMain>& player = Game().player;
  if (player) SetFlip(GetPosition().x > player->GetPosition().x);
}

bool Infantry::IsAtPlayer() const { return std::abs(GetPosition().x - PlayerX()) <= kAtPlayer; }

bool Infantry::FacesPlayer() const {
  const Ref<PlayerMain>& player = Game().player;
  return player && Flip() == (GetPosition().x >= player->GetPosition().x);
}

Vec2 Infantry::AimGoal() const {
  Vec2 way = LocalSoldier().Origin() - GetPosition();
  if (Flip()) way.x = -way.x;
  // In his own terms, with x counted ahead of him. The lower bound keeps a player close by or
  // behind from bending the aim back: at modeLv 0 the goal lies at least 1 unit ahead, at 1 half a
  // unit.
  return {std::max(way.x, 1 - 0.5f * modeLv), way.y};
}

float Infantry::PlayerX() const {
  const Ref<PlayerMain>& player = Game().player;
  // Without a player the centre of the view stands in, so walks still have a goal.
  return player ? player->GetPosition().x : LevelCamera().Position().x;
}

void Infantry::ShootBullet(int type, const engine::Bone& muzzle, const engine::Bone& barrel) {
  // The line from the rear bone to the muzzle gives the direction, so the shot follows the gun as
  // the clip holds it.
  Game().bulletManager->CreateBulletEnemy(type, muzzle.position() - barrel.position(),
                                          muzzle.position(), cacheEnemy->Damage,
                                          kBulletSpeed * cacheEnemy->Speed, /*angle=*/0);
}

bool Infantry::Has(ESoldier state) const { return IndexOf(state) < std::ssize(states_); }

void Infantry::Play(ESoldier state, int track, bool loop) { PlayAnim(IndexOf(state), track, loop); }

int Infantry::IndexOf(ESoldier state) const {
  // A state that the kind lacks gives the size of the list, which Has tests for; that number must
  // not be used to read states_.
  return static_cast<int>(std::find(states_.begin(), states_.end(), state) - states_.begin());
}

}  // namespace game
