/*
 * Drives a crawling enemy that alternates between moving and attacking. OnUpdate moves it until
 * Crawl ends the way and starts an attack, OnEvent lets the shot or the flame go in the middle of
 * that clip, and OnComplete picks the next way when the clip is over. Both boxes and the flame are
 * shared by these steps: the bite is on during Chase, the flame from the event on, and Disarm
 * clears them between attacks and at death. Leaving play by death or by getting lost ends in
 * WhenSwitchedOff, which tells the owner through hide.
 */
#include "enemies/roster/creatures/EnemySau.h"

#include "core/data/LayerInt.h"
#include "enemies/EnemyManager.h"
#include "enemies/FadeAway.h"
#include "enemies/boxes/AttackBox.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Body.h"
#include "fx/FxManager.h"
#include "fx/PingPongColorSpine.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kBiteShare = 0.1f;   // of its damage, each physics step
constexpr float kStopDistance = 2;   // units from the player
constexpr float kChaseDistance = 3;  // up to which it follows him after an attack
constexpr float kFlameDistance = 4;
constexpr float kShortestMove = 2;  // units
constexpr float kLongestMove = 4;
constexpr float kRoomLeft = 6;  // units from the middle of the view
constexpr float kRoomRight = 3;
constexpr float kSpitSpeed = 2;     // times its own
constexpr int kSpit = 10;           // kind of bullet
constexpr float kFlashTime = 0.3f;  // s
constexpr int kDeathLoops = 4;

}  // namespace

void EnemySau::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  const auto [hp, damage, speed] = StrengthAt(cacheEnemyData->level);
  Init(hp, speed, damage, GetPosition(), {}, false);
  OnEnemyDeaded.push_back([this] {
    // A death goes either to EnemyManager or straight into the total from here, depending on how
    // the enemy was made.
    if (isCreateWithJson) return EnemyManager::CountDeath(*this);
    ++Game().TotalEnemyKilled;
  });
}

void EnemySau::Init(float hp, float speed, float damage, Vec2 position, Hide hideAction,
                    bool useByBoss) {
  this->useByBoss = useByBoss;
  hide = std::move(hideAction);
  BeginLife({hp, damage, speed}, position);
  object().SetLayer(LayerInt::ENEMY);
  Enlist();
  // This has to come before Chase, which switches the bite on again.
  Disarm();
  rigidbody2D()->type = Body::Type::Kinematic;  // until it is seen
  rigidbody2D()->velocity = {};
  _countAnimDiePlay = 0;
  Chase();
}

void EnemySau::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (_state == Die) {
    // Three death loops play in full. During the fourth the body lies on the FALLEN layer and
    // fades, and OnComplete switches it off when that loop ends.
    if (_countAnimDiePlay < kDeathLoops - 1) return;
    object().SetLayer(LayerInt::FALLEN);
    return FadeAway(*skeletonAnimation);
  }
  if (IsLost(deltaTime)) return object().Switch(false);
  if (isInCamera) rigidbody2D()->type = Body::Type::Dynamic;
  if (_state == Run1 || _state == Run2) Crawl(deltaTime);
}

void EnemySau::Chase() {
  // The player's x is taken once, so it crawls to where he was and does not follow him on the way.
  _targetX = PlayerX();
  sauAttack->Active(cacheEnemy->Damage * kBiteShare, /*oneHit=*/false);
  Face(_targetX);
  Enter(Run1, /*loop=*/true);
}

void EnemySau::MoveOn() {
  const float middle = LevelCamera().Position().x;
  const float x = GetPosition().x;
  // The way leads toward the middle of the view. With the middle at 100 and the worm at 99 it
  // draws a target from 101 to 103; from 104 it draws one from 100 to 102. The clamp keeps targets
  // within 94 to 103.
  const float way = std::copysign(RandomReal(kShortestMove, kLongestMove), middle - x);
  _targetX = std::clamp(x + way, middle - kRoomLeft, middle + kRoomRight);
  Face(_targetX);
  Enter(Run2, /*loop=*/true);
}

void EnemySau::Crawl(float deltaTime) {
  const float x = MovedToward(GetPosition().x, _targetX, cacheEnemy->Speed * deltaTime);
  object().SetPosition({x, GetPosition().y});
  // The exact comparison relies on MovedToward giving back the target itself on arrival. Coming
  // within 2 units of the player ends the way early, on Run2 as well.
  if (x != _targetX && DistanceToPlayer() > kStopDistance) return;
  sauAttack->Deactive();
  Face(PlayerX());
  // Having arrived with the player 3 units off it breathes fire, at 6 units it spits.
  Enter(DistanceToPlayer() <= kFlameDistance ? Attack2 : Attack1);
}

// The event's name is ignored: the state alone tells which attack the clip belongs to.
void EnemySau::OnEvent(const std::string& /*name*/) {
  if (_state == Attack1) CreateBullet();
  if (_state != Attack2) return;
  particleFlame->Play();
  flameAttack->Active(cacheEnemy->Damage, /*oneHit=*/true);
}

void EnemySau::CreateBullet() const {
  GameManager& game = Game();
  const Vec2 mouth = firePoint->position();
  game.bulletManager->CreateBulletEnemy(kSpit, (game.player->Origin() - mouth).Normalized(), mouth,
                                        cacheEnemy->Damage, cacheEnemy->Speed * kSpitSpeed, 0);
}

void EnemySau::OnComplete() {
  if (_state == Attack1 || _state == Attack2) {
    Disarm();
    if (DistanceToPlayer() > kChaseDistance) {
      MoveOn();
    } else {
      Chase();
    }
  } else if (_state == Die && ++_countAnimDiePlay == kDeathLoops) {
    object().Switch(false);
    CalculatorToDie(/*isKorrinKill=*/!useByBoss, /*isTrucker=*/false);
  }
}

void EnemySau::OnHit(float /*damage*/, EWeapon /*weapon*/) {
  // HP alone decides here, so the damage must have been taken off before the call.
  if (HP > 0) return PingPongColorSpine::Instance().PingPongColor(skeletonAnimation, kFlashTime);
  SetDie();
  Disarm();
  Game().fxManager->ShowFxNo01(Origin(), 1);
  Enter(Die, /*loop=*/true);
}

void EnemySau::Disarm() {
  sauAttack->Deactive();
  flameAttack->Deactive();
  particleFlame->Stop();
}

void EnemySau::Pause(bool pause) {
  Creature::Pause(pause);
  particleFlame->Pause(pause);
}

void EnemySau::WhenSwitchedOff() {
  // This is read before the base class runs, so nothing that it resets can change the answer. A
  // closing world does not call hide.
  const bool ends = isInit && !world().isClosing();
  Creature::WhenSwitchedOff();
  if (ends && hide) hide(*this);
}

}  // namespace game
