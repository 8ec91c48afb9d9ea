/*
 * Controls a spider that hatches, runs, leaps and strikes. CheckAttack is the one place that
 * chooses between striking, running and leaping; it is asked after hatching, after a rest and near
 * the end of a run. Clips carry the other states on through OnComplete, except the rise and fall
 * of a leap, which Leap ends by speed and by ground. Strike deals the damage of both the landing
 * and the blows. The order of the states matters, since ranges and increments of _state are used.
 */
#include "enemies/roster/creatures/NhenNho.h"

#include "core/data/AtLevel.h"
#include "core/data/ReadTable.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kNearestBirth = 3;  // units from the middle of the view
constexpr float kFarthestBirth = 6;
constexpr float kBirthDepth = 10;       // units that it looks down for ground
constexpr float kStrikeDistance = 2;    // units at which it tries
constexpr float kStrikeReach = 1.5f;    // and hits
constexpr float kLeapRange = 1.3f;      // s of running
constexpr float kLeapAstray = 0.1f;     // of its speed
constexpr float kLeapSpeed = 5;         // units/s upwards
constexpr float kLeapFall = 11;         // units/s that it has lost after a second
constexpr float kLandingReach = 0.75f;  // units
constexpr float kLandingLook = 1;       // units above its feet from which it looks for ground
constexpr int kDeathEffect = 5;

}  // namespace

void NhenNho::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  // The table is read once and kept for later lives. The mode's factor scales damage and health,
  // but not speed.
  if (stats_.empty())
    stats_ = ReadTable<EnemyCharactor>(SPaths::PathEnemyDefault, type().name).enemy;
  const Enemy& row = AtLevel(stats_, cacheEnemyData->level);
  const float factor = GameMode::GetMode();
  InitObject(row.Damage * factor, row.HP * factor, row.Speed, PlaceOfBirth(), {}, false);
}

// It hatches in view, wherever it was asked for.
Vec2 NhenNho::PlaceOfBirth() const {
  const CameraController& camera = LevelCamera();
  Vec2 place = GetPosition();
  const float aside = place.x - camera.Position().x;
  if (std::abs(aside) >= camera.Size().sizeX) {
    // It stays on the side where it was asked for. With the view's middle at 50 and a place too
    // far to the right, it hatches at an x from 53 to 56.
    place.x = camera.Position().x + std::copysign(RandomReal(kNearestBirth, kFarthestBirth), aside);
    place.y = FloorAt(place.x).value_or(place.y);
  }
  return FootingBelow(place, kBirthDepth).value_or(place);
}

void NhenNho::InitObject(float damage, float hp, float speed, Vec2 position, Hide hide,
                         bool useByBoss) {
  this->useByBoss = useByBoss;
  OnHide = std::move(hide);
  BeginLife({hp, damage, speed}, position);
  // The body's collider stays off until the Born clip has completed.
  bodyCollider2D->Switch(false);
  Face(PlayerX());
  Enter(Born);
}

void NhenNho::OnUpdate(float deltaTime) {
  if (!isInit || !IsGameRunning()) return;
  // A lost spider is just switched off, without the CalculatorToDie that a kill in Hit calls.
  if (IsLost(deltaTime)) return Die();
  if (!isInCamera && !useByBoss) return;
  // This range needs Attack2_2, Attack2_3 and Attack2_4 to stay neighbours in EState.
  if (_state >= Attack2_2 && _state <= Attack2_4) return Leap(deltaTime);
  const float step = cacheEnemy->Speed * deltaTime;
  WalkTo(GetPosition().x + FreeWay(_state == Run ? step * _momentX : Lunge(step)));
  // It decides anew when the player is within a second of running, or when it has run past him.
  if (_state == Run && (DistanceToPlayer() <= cacheEnemy->Speed || !IsPlayerAhead())) CheckAttack();
}

// Without it, it would sting the air for ever from just beyond its reach.
float NhenNho::Lunge(float step) const {
  const bool isStriking = _state == Attack3_1 || _state == Attack3_2;
  if (!isStriking || DistanceToPlayer() <= kStrikeReach) return 0;
  // MovedToward keeps the lunge from carrying it beyond the player's x.
  return MovedToward(GetPosition().x, PlayerX(), step) - GetPosition().x;
}

float NhenNho::FreeWay(float way) const {
  constexpr Vec2 kHead{0.5f, 0.4f};  // units from its feet
  const auto wall = world().Get<Physics>().CastRay(
      GetPosition() + Vec2{0, kHead.y}, {std::copysign(1.0f, way), 0}, kHead.x, maskGround);
  return wall ? 0 : way;
}

void NhenNho::Leap(float deltaTime) {
  // The loss grows with the square of the time: the speed is 0 after about 0.67 s and 6 units/s
  // downwards after 1 s. It is back at its starting height after about 1.17 s.
  const float veloY = kLeapSpeed - kLeapFall * _timeJump * _timeJump;
  _timeJump += deltaTime;
  object().SetPosition(GetPosition() +
                       Vec2{FreeWay(cacheEnemy->Speed * _momentX * deltaTime), veloY * deltaTime});
  if (_state == Attack2_3 && veloY <= 0) Enter(Attack2_4);
  // Landing is possible in Attack2_4 alone, so the ground it has just left does not end the leap.
  if (_state != Attack2_4) return;
  // Looking from a unit above the feet finds ground that the last step has sunk them into, and the
  // next line lifts it back onto it.
  const auto ground = FootingBelow(GetPosition() + Vec2{0, kLandingLook}, kLandingLook);
  if (!ground) return;
  object().SetPosition(*ground);
  Strike(kLandingReach);
  Enter(Attack2_5);
}

void NhenNho::CheckAttack() {
  // A player behind it is struck without turning round. At a speed of 3, a player 2 units away is
  // struck, one at 3.5 is leapt at, and one at 4 is run after, because the leap's limit is 3.9.
  if (DistanceToPlayer() <= kStrikeDistance) return Enter(IsPlayerAhead() ? Attack3_1 : Attack3_2);
  Face(PlayerX());
  _momentX = Ahead();
  if (DistanceToPlayer() > cacheEnemy->Speed * kLeapRange) return Enter(Run, /*loop=*/true);
  // The leap goes at 0.9 to 1.1 of its speed, so it may fall a little short of the player or
  // beyond him.
  _momentX += RandomReal(-kLeapAstray, kLeapAstray);
  _timeJump = 0;
  Enter(Attack2_1);
}

void NhenNho::OnComplete() {
  switch (_state) {
    case Born:
      bodyCollider2D->Switch(true);
      return CheckAttack();
    case Idle:
      return CheckAttack();
    case Attack2_1:
    case Attack2_2:
      // The next state is the next enumerator, so crouch, take-off and rise must follow each other
      // in EState.
      return Enter(_state + 1);
    case Attack2_5:
    case Attack3_1:
    case Attack3_2:
    case Attack4:
      return Enter(Idle);
  }
}

void NhenNho::OnEvent(const std::string& /*name*/) {
  // A blow counts just for the side that it covers: a player who has changed sides since it began
  // is not hit.
  if (_state == (IsPlayerAhead() ? Attack3_1 : Attack3_2)) Strike(kStrikeReach);
}

void NhenNho::Strike(float reach) const {
  PlayerMain& player = LocalSoldier();
  const float rise = std::abs(player.GetPosition().y - GetPosition().y);
  // The limit on height is 1.5 units for a landing too, whatever reach is passed.
  if (DistanceToPlayer() <= reach && rise <= kStrikeReach && !player.IsInVisible())
    player.AddHealthPoint(-cacheEnemy->Damage, EWeapon::NONE);
}

void NhenNho::Hit(float /*damage*/) {
  if (HP > 0) {
    // Hurt is played on track 1 and not through Enter, so _state and the move in progress go on.
    skeletonAnimation->Play(1, skeletonAnimation->data->clips.at(Hurt));
    return;
  }
  SetDie();
  ShowExplosion(kDeathEffect, GetPosition());
  CalculatorToDie(/*isKorrinKill=*/!useByBoss, /*isTrucker=*/false);
  Die();
}

void NhenNho::Die() { object().Switch(false); }

void NhenNho::WhenSwitchedOff() {
  // This is read before the base class runs, as in the other creatures, so OnHide still follows
  // for a spider that was in play.
  const bool ends = isInit && !world().isClosing();
  if (ends) TellDeath();
  Creature::WhenSwitchedOff();
  if (ends && OnHide) OnHide(*this);
}

}  // namespace game
