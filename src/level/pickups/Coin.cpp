/*
 * Throws a coin up, lets it age while the game runs and switches it off when it is too old or the
 * player touches it. Show must begin each use, as it resets the speed, colour and age that the
 * last one left.
 */
#include "level/pickups/Coin.h"

#include "core/EventDispatcher.h"
#include "core/data/TagString.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "gameplay/GameState.h"
#include "player/PlayerBooster.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kBlinkTime = 7;     // s until it begins to blink
constexpr float kLifeTime = 10;     // s
constexpr float kBlinkSpeed = 5;    // changes a second
constexpr float kMagnetReach = 4;   // units
constexpr float kMagnetSpeed = 10;  // units/s

}  // namespace

void Coin::Show() {
  Body& body = *rigidbody2D();
  body.velocity = {};
  const auto jump = static_cast<float>(RandomBelow(300, 400));
  // A jump of 300 gets a sideways push between -150 and 150.
  body.ApplyForce({RandomReal(-0.5f, 0.5f) * jump, jump});
  // The last use may have ended in the unseen half of a blink.
  sprite->color = {};
  timeautoHide = 0;
}

void Coin::OnUpdate(float deltaTime) {
  if (!IsGameRunning()) return;
  timeautoHide += deltaTime;
  // Blinking lasts from second 7 until the coin goes, just after second 10.
  if (timeautoHide >= kBlinkTime) Blink();
  if (timeautoHide > kLifeTime) return object().Switch(false);
  FlyToMagnet();
}

void Coin::Blink() {
  sprite->color = Color{}.WithAlpha(PingPong(LevelTime() * kBlinkSpeed, 1) > 0.5f ? 1 : 0);
}

void Coin::FlyToMagnet() {
  const Ref<PlayerMain>& player = Game().player;
  if (!player || !player->_PlayerBooster->IsMagnet) return;
  const Vec2 place = object().position();
  // Coins farther off than 4 units stay put, even with the magnet on.
  if (Distance(place, player->Origin()) <= kMagnetReach)
    object().SetPosition(MovedToward(place, player->Origin(), kMagnetSpeed * FrameTime()));
}

void Coin::TriggerEntered(Collider& other) { PickUp(other); }
void Coin::Collided(const Collision& collision) { PickUp(collision.other); }

void Coin::PickUp(const Collider& other) {
  // A coin already switched off is ignored, so a trigger and a collision together count once.
  if (other.object().tag != TagString::KORRIN || !object().isSwitchedOn()) return;
  EventDispatcher::PostEvent(EventID::COIN_COLLECTED);
  object().Switch(false);
}

}  // namespace game
