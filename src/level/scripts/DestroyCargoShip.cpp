/*
 * Takes the player from one ship to the next once the enemy waves are done. On NORMAL the second
 * ship is put in place at once. Otherwise Burn holds the view, waits and lets the second ship
 * glide in, while EachFrame sets off blasts; when it has arrived the first ship sinks, and that
 * ends both the blasts and the hold. The place of revival moves along with these steps.
 */
#include "level/scripts/DestroyCargoShip.h"

#include "engine/Math.h"
#include "engine/Random.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/layout/Carrier.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kCalm = 4;  // s before it burns
constexpr float kRescueTime = 6;
constexpr float kBetweenBlasts = 0.5f;
constexpr float kSinking = 0.5f;  // units/s
constexpr float kAboard = 6.2f;   // units to each side of its middle
constexpr float kAwash = -1;
constexpr float kSunk = -5;
constexpr float kBlastsSeenWithin = 10;
constexpr float kOpeningToNextShip = 5;  // units/s
constexpr int kShipBlast = 5;

}  // namespace

Carrier::Way DestroyCargoShip::WayOfRide() const {
  return {object().position(), object().position() + posCargoShip2 * 1.5f};  // to its bow
}

void DestroyCargoShip::AtStart() {
  // The handler that was there is copied into the new one before it is replaced, and still runs
  // first.
  autoSpawnEnemies->OnCompleted = [this, before = autoSpawnEnemies->OnCompleted] {
    if (before) before();
    ChangeShips();
  };
}

void DestroyCargoShip::ChangeShips() {
  ReviveAt(1);
  tfCargoShip2->Switch(true);
  if (GameMode::Instance().EMode() != GameMode::NORMAL) {
    const float x = object().position().x;
    // The view may not go further than 6.2 units to either side of the ship. Burn opens the right
    // side after the calm, and the left stays shut until the ship has sunk.
    hold_ = LevelCamera().HoldView({.left = x - kAboard, .right = x + kAboard});
    return void(StartRoutine(Burn()));
  }
  LevelCamera().NewCheckpoint(true, kOpeningToNextShip);
  ReviveAt(2);
  tfCargoShip2->SetLocalPosition({posCargoShip2.x, tfCargoShip2->localPosition().y});
}

Routine DestroyCargoShip::Burn() {
  co_await Seconds(kCalm);
  hold_->right.reset();
  LevelCamera().NewCheckpoint(true, kOpeningToNextShip);
  isInit = true;
  // The first blast thus comes half a second after the fire starts, at the earliest.
  timeDelayExplosion = LevelTime();
  Game().StateManager->descr =
      Tween::MoveLocalX(*tfCargoShip2, posCargoShip2.x, kRescueTime).Then([this] {
        // Sinking starts only when the second ship has arrived, 6 s after the fire began.
        isRemoveCargoShip1 = true;
        ReviveAt(2);
      });
}

void DestroyCargoShip::ReviveAt(size_t place) {
  for (size_t i = 0; i < revivals.size(); ++i)
    if (revivals[i]) revivals[i]->Switch(i == place);
}

void DestroyCargoShip::EachFrame() {
  if (!isInit || !IsGameRunning()) return;
  if (isRemoveCargoShip1) Sink();
  // The time is not renewed while the soldier is too far away, so a blast follows at once when he
  // comes within 10 units.
  if (LevelTime() - timeDelayExplosion < kBetweenBlasts ||
      Distance(LocalSoldier().GetPosition(), tfCargoShip->position()) > kBlastsSeenWithin)
    return;
  timeDelayExplosion = LevelTime();
  for (int blasts = RandomUpTo(1, 2); blasts > 0; --blasts)
    ShowExplosion(kShipBlast,
                  tfExplosion.at(RandomBelow(0, static_cast<int>(tfExplosion.size())))->position(),
                  1.5f);
}

void DestroyCargoShip::Sink() {
  const Vec2 place = tfCargoShip->localPosition() - Vec2{0, kSinking * FrameTime()};
  tfCargoShip->SetLocalPosition(place);
  // The deck stops carrying at -1, though the ship goes on down to -5. From a height of 0 that is
  // after 2 s and 10 s.
  for (const Ref<Collider>& deck : arrCollider2D) deck->Switch(place.y > kAwash);
  if (place.y >= kSunk) return;
  isInit = false;
  hold_.reset();
}

}  // namespace game
