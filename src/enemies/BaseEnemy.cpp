/*
 * Carries an enemy through a life, from its set-up until its object is switched off. Wounds enter
 * through AddHealthPoint, which changes the health, lets the kind react in Hit and then tells the
 * listeners of a death. Reward, kill credit and checkpoint count each hang on a flag that is taken
 * by exchange, so that several ways to die cannot pay twice. ResetLife clears flags and listeners
 * alike, so what belongs to a new life must be set after it.
 */
#include "enemies/BaseEnemy.h"

#include "core/data/AtLevel.h"
#include "enemies/KillCredit.h"
#include "enemies/LevelGrowth.h"
#include "enemies/LevelSpawner.h"
#include "enemies/LineBloodEnemy.h"
#include "engine/draw/Painter.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/Skeleton.h"
#include "fx/AudioController.h"
#include "fx/AudioManager.h"
#include "fx/FxManager.h"
#include "gameplay/Combo.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "level/pickups/CoinManager.h"
#include "level/pickups/GiftsManager.h"
#include "progression/quests/Mission.h"

namespace game {
namespace {

constexpr size_t kRoomInChain = 32;  // so that the thunder does not allocate in a crowd
constexpr int kSortingOrder = 6;
constexpr float kAheadX = 3;  // units beyond the view at which an enemy stands still
constexpr float kAheadY = 2;
constexpr float kTargetTime = 1;    // s for which the player's side aims at the same point
constexpr float kFlashTime = 0.3f;  // s
constexpr float kFlashSpeed = 10;   // half flashes a second
constexpr Color colorHit{1, 0, 0, 1};

}  // namespace

void BaseEnemy::Start(std::shared_ptr<EnemyDataInfo> record, std::function<void()> hideCallback) {
  ListLigntingConnected.reserve(kRoomInChain);
  // Written back into the shared record, so everyone who holds it sees the new level.
  record->level = StrengthRow(record->level);
  // The place must be set before Init, which may read it: BaseEnemy2 chooses by it which way to
  // face.
  object().SetPosition({record->pos_x, record->pos_y});
  object().Switch(true);
  ending_ = {};
  this->hideCallback = std::move(hideCallback);
  Init(std::move(record));
}

// The amount is signed: a wound is negative. Nothing happens to one who is dead, not yet set up or
// outside the camera, except that EWeapon::EXCEPTION also reaches those outside.
void BaseEnemy::AddHealthPoint(float hp, EWeapon weapon) {
  // Repeated for those who never went through Start; it costs nothing once the room is there.
  ListLigntingConnected.reserve(kRoomInChain);
  if (State == DIE || !cacheEnemy || (!isInCamera && weapon != EWeapon::EXCEPTION)) return;
  if (AddHealthPointAction) AddHealthPointAction(hp, weapon);
  // Must be set before Hit, where a kind may die and have the kill credited to this weapon.
  lastWeapon = weapon;
  HP += hp;
  if (Skeleton* skeleton = dynamic_cast<Skeleton*>(meshRenderer.get()); skeleton && hp < 0)
    skeleton->Flash();
  Hit(hp);
  if (HP <= 0) TellDeath();
  // The row keeps its health without the factor of the game mode, so the full length of the bar
  // needs it here again.
  if (lineBloodEnemy) lineBloodEnemy->Show(HP, cacheEnemy->HP * GameMode::GetMode(), true);
}

void BaseEnemy::TellDeath() {
  if (isMainLignting) Game().fxManager->ReleaseEffectLighting();
  if (!OnEnemyDeaded.empty()) {
    // The list is swapped out first, so a listener may add another without disturbing the loop.
    // Later hits on a dead enemy find the list empty and tell nobody twice.
    told_.swap(OnEnemyDeaded);
    for (const auto& listener : told_) listener();
    told_.clear();
  }
  isMainLignting = false;
  ListLigntingConnected.clear();
}

void BaseEnemy::InitEnemy(const EnemyCharactor& DataEnemy, int Level) {
  if (rigidbody2D()) rigidbody2D()->type = Body::Type::Dynamic;
  cacheEnemy = AtLevel(DataEnemy.enemy, Level);
  cacheEnemy->Vision();
  HP = cacheEnemy->HP * GameMode::GetMode();
  if (cacheEnemyData) ID = cacheEnemyData->type;
  ResetLife();
}

// A table of one row, read at level 0, so that a placed enemy takes the same path as the others.
// Its health is scaled by the game mode too.
void BaseEnemy::InitPlaced(float health) { InitEnemy({.enemy = {{.HP = health}}}, 0); }

void BaseEnemy::ResetLife() {
  if (lineBloodEnemy) {
    lineBloodEnemy->object().Switch(true);
    lineBloodEnemy->Reset();
  }
  if (meshRenderer) meshRenderer->sortingOrder = kSortingOrder;
  isParachuter = false;
  // Listeners added before this point are lost, and so is isCreateWithJson below; a spawner sets
  // both after Init.
  OnEnemyDeaded.clear();
  // Far enough back that the first GetTarget of a running level chooses a new point.
  timeGetTarget_ = -kTargetTime;
  isCreateWithJson = false;
  hasShow = false;
  ending_ = {};
}

// The flag is taken only when the health is gone, so asking a living enemy uses nothing up.
bool BaseEnemy::JustDied() { return HP <= 0 && !std::exchange(ending_.hasDied, true); }

void BaseEnemy::SetRun() {
  if (State != DIE) State = RUN;
}

void BaseEnemy::SetIdle() {
  State = IDLE;
  if (rigidbody2D() && rigidbody2D()->type == Body::Type::Dynamic) rigidbody2D()->velocity = {};
}

void BaseEnemy::SetDie() {
  State = DIE;
  if (lineBloodEnemy) lineBloodEnemy->Hide();
}

void BaseEnemy::SetAttack() {
  if (rigidbody2D() && rigidbody2D()->type == Body::Type::Dynamic) rigidbody2D()->velocity = {};
}

void BaseEnemy::FindParts(Ref<Skeleton>& skeleton) {
  if (!skeleton) skeleton = object().FindInChildren<Skeleton>();
  // The skeleton is looked up first because it stands in for a drawable that the template does not
  // name.
  if (!meshRenderer) meshRenderer = skeleton;
  if (!lineBloodEnemy) lineBloodEnemy = object().FindInChildren<LineBloodEnemy>();
  if (!tfOrigin) tfOrigin = object().Child("Origin");
}

Vec2 BaseEnemy::GetPosition() const { return object().position(); }

Vec2 BaseEnemy::Origin() const { return tfOrigin ? tfOrigin->position() : GetPosition(); }

// Keeps one randomly chosen point for a second, so that aim does not jump about with each call.
// Without points the aim is the origin.
Vec2 BaseEnemy::GetTarget() {
  if (tfTarget.empty()) return Origin();
  if (LevelTime() - timeGetTarget_ > kTargetTime) {
    timeGetTarget_ = LevelTime();
    idCacheTarget_ = RandomBelow(0, static_cast<int>(tfTarget.size()));
  }
  return GetPosition() + tfTarget[idCacheTarget_]->localPosition();
}

// Who waits far ahead of the view needs no physics. Who walks there does, or no wall would stop
// him.
void BaseEnemy::CheckWithCamera() {
  const bool waits = IsFarAhead() && !(cacheEnemyData && cacheEnemyData->ismove);
  if (rigidbody2D()) rigidbody2D()->type = waits ? Body::Type::Static : Body::Type::Dynamic;
  // Stays true for the rest of the life, even after the enemy has left the view.
  hasShow |= isInCamera;
}

bool BaseEnemy::IsFarAhead() const {
  const CameraController& camera = LevelCamera();
  const Vec2 way = GetPosition() - camera.Position();
  switch (camera.orientaltion) {
    case CameraController::HORIZONTAL:
      // With the camera at 10 and a size of 8, this is true beyond 21. Only the right side counts
      // here, and only the upper one in a vertical level.
      return way.x > camera.Size().sizeX + kAheadX;
    case CameraController::VERTICAL:
      return way.y > camera.Size().sizeY + kAheadY;
    case CameraController::NONE:
      break;
  }
  return false;
}

// Each call advances the timer. It starts at 1, past the flash, so nothing shows until it is set
// back to 0. From there the colour is red at 0.1 s, plain at 0.2 s and nearly red again just
// before 0.3 s.
Color BaseEnemy::PingPongColor() {
  timePingPongColor += FrameTime();
  if (timePingPongColor >= kFlashTime) return {};
  return Lerp(Color(), colorHit, PingPong(timePingPongColor * kFlashSpeed, 1));
}

void BaseEnemy::CalculatorToDie(bool isKorrinKill, bool isTrucker) {
  // A death that is not the player's returns before the flag is taken, so it does not count as
  // paid.
  if (!isKorrinKill || std::exchange(ending_.isPaid, true)) return;
  GameManager& game = Game();
  EnemyDataInfo none;  // for those who stand in the scene
  EnemyDataInfo& record = cacheEnemyData ? *cacheEnemyData : none;
  if (record.gift && game.giftManager)
    game.giftManager->Create(GetPosition().x, GetPosition().y, record.gift_value);
  // Cleared in the record itself, which outlives this call, so the same record does not drop its
  // coins again.
  if (std::exchange(record.DropCoin, false) && game.coinManager)
    game.coinManager->CreateCoin(record.ValueCoin, Origin().x, Origin().y);
  ++game.CountEnemyDie;
  if (game.hudManager) game.hudManager->combo->ShowCombo(lastWeapon);
  if (game.audioManager) game.audioManager->PlayEnemyDie(PanOf(GetPosition()));
  if (isTrucker && game.mMission) ++game.mMission->CountKillEnemyTruck;
  CheckMission();
}

void BaseEnemy::CheckMission() {
  // Has its own flag, apart from the payment, so a kind may call this by itself and
  // CalculatorToDie will not credit the kill again.
  if (!std::exchange(ending_.isCredited, true)) CreditKill(ID, lastWeapon);
}

void BaseEnemy::ResetIfStuck() {
  if (boxCollider) boxCollider->Switch(true);
  // With no health left, JustDied would report a death before the first wound.
  HP = std::max(HP, 1.0f);
}

void BaseEnemy::CountOff() {
  // Enemies that no checkpoint counts never had the flag and change nothing.
  if (std::exchange(isCreateWithJson, false)) LevelSpawner::CountOff(CheckPoint);
}

// However it ends, it is no longer there to be beaten or aimed at.
void BaseEnemy::WhenSwitchedOff() {
  isInit = false;
  CountOff();
  if (const Ref<GameManager>& game = GameManager::Instance()) std::erase(game->ListEnemy, this);
  // The callback is taken out before it runs, so it may start this enemy again and leave a new
  // callback in place. While the world closes it is dropped without being called.
  if (const auto hidden = std::exchange(hideCallback, {}); hidden && !world().isClosing()) hidden();
}

}  // namespace game
