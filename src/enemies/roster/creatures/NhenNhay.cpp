/*
 * Moves a spider in hops that are simulated here, by its own speed and gravity, while _isJump is
 * set. Landing in Fly clears the flag and plays the landing clip; OnComplete then goes on through
 * ChooseNext to a rest, a new crouch or the fuse, and the end of the crouch sets the flag again.
 * Having once been at the player, it burns and bursts at its next choice. A kill goes straight to
 * the burst, which then hurts nobody.
 */
#include "enemies/roster/creatures/NhenNhay.h"

#include "enemies/HurtKorrins.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "fx/PingPongColorSpine.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kFoundDistance = 0.2f;  // units
constexpr float kGravity = 9.8f;        // units/s²
// With the gravity above, these speeds give hops of about 1.0 to 2.2 units in height.
constexpr float kLeastJump = 4.5f;      // units/s
constexpr float kMostJump = 6.5f;
constexpr float kBodySize = 0.4f;     // units from its feet to its middle, and on to its front
constexpr float kBlastRadius = 1.5f;  // units
constexpr float kScorchDepth = 5;     // units down to the ground that its blast is shown on
constexpr float kFlashTime = 0.2f;    // s
constexpr int kDeathEffect = 5;

}  // namespace

void NhenNhay::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  const auto [hp, damage, speed] = StrengthAt(cacheEnemyData->level);
  Init(damage, speed, hp, false, GetPosition(), {}, false);
}

void NhenNhay::Init(float damage, float speed, float hp, bool flip, Vec2 position, OnHide onHide,
                    bool useByBoss) {
  this->useByBoss = useByBoss;
  hide = std::move(onHide);
  BeginLife({hp, damage, speed}, position);
  if (useByBoss) Enlist();
  SetFlip(!flip);
  _foundKorrin = false;
  _veloY = 0;
  _isJump = true;
  // It begins in the falling state with no upward speed, so its first move is a drop to the
  // ground.
  Enter(Jump3);
}

void NhenNhay::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (IsLost(deltaTime)) return object().Switch(false);
  // Once set, this stays set until the next Init, so a player who runs off no longer stops the
  // burst.
  _foundKorrin |= DistanceToPlayer() < kFoundDistance;
  if (_isJump) Fly(deltaTime);
}

void NhenNhay::Fly(float deltaTime) {
  const Vec2 middle = GetPosition() + Vec2{0, kBodySize};
  Vec2 way{Ahead() * cacheEnemy->Speed * deltaTime, _veloY * deltaTime};
  // Over the player or against a wall it keeps rising or falling but goes no further to the side.
  if (_foundKorrin || world().Get<Physics>().CastRay(middle, {Ahead(), 0}, kBodySize, maskGround))
    way.x = 0;
  _veloY -= kGravity * deltaTime;
  if (_veloY < 0 && _state == Jump2) Enter(Jump3);
  // The look down starts at the body's middle and grows with the fall: a step of 0.1 down gives
  // 0.5, which ends exactly where the feet would get to. A fast fall thus does not slip through
  // the ground.
  const auto ground = FootingBelow(middle + Vec2{way.x, 0}, kBodySize - way.y);
  // Ground is ignored while it rises, or it would land again in the step in which it takes off.
  if (way.y > 0 || !ground) return object().SetPosition(GetPosition() + way);
  object().SetPosition(*ground);
  _isJump = false;
  // The speed of the next hop is drawn now and waits until Jump1 has completed.
  _veloY = RandomReal(kLeastJump, kMostJump);
  Enter(Jump5);
}

void NhenNhay::OnComplete() {
  switch (_state) {
    case Attack1:
      return Enter(Attack2);
    case Attack2:
      if (State != DIE) HurtKorrins(GetPosition(), kBlastRadius, cacheEnemy->Damage, EWeapon::NONE);
      return Hide();
    case Idle:
      // A rest is followed by a hop or the fuse, so it does not rest twice in a row.
      return ChooseNext(/*mayRest=*/false);
    case Jump1:
      _isJump = true;
      return Enter(Jump2);
    case Jump4:
      return Enter(Jump5);
    case Jump5:
      return ChooseNext(/*mayRest=*/true);
  }
}

void NhenNhay::ChooseNext(bool mayRest) {
  if (_foundKorrin) return Enter(Attack1, /*loop=*/true);
  Face(PlayerX());
  Enter(mayRest && RandomUpTo(0, 4) == 1 ? Idle : Jump1);
}

void NhenNhay::Hit(float /*damage*/) {
  if (HP > 0) return PingPongColorSpine::Instance().PingPongColor(skeletonAnimation, kFlashTime);
  SetDie();
  // A spider killed in the air stops there and bursts on the spot.
  _isJump = false;
  Enter(Attack2);
}

void NhenNhay::Hide() {
  FxManager& effects = *Game().fxManager;
  if (State == DIE) {
    ShowExplosion(kDeathEffect, GetPosition());
  } else {
    // The effect goes on the ground up to 5 units beneath it, or at its own position if there is
    // none.
    effects.ShowEffNo02(FootingBelow(Origin(), kScorchDepth).value_or(GetPosition()), {1, 1});
  }
  object().Switch(false);
  CalculatorToDie(/*isKorrinKill=*/!useByBoss, /*isTrucker=*/false);
}

void NhenNhay::WhenSwitchedOff() {
  const bool ends = isInit && !world().isClosing();
  if (ends) TellDeath();
  Creature::WhenSwitchedOff();
  if (ends && hide) hide(*this);
}

}  // namespace game
