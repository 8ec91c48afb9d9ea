/*
 * Lets a prop fall once the player is near, flashes it red when hit, and blows it up when its
 * health runs out. The blast may hurt others and leave a health gift before the object is
 * destroyed.
 */
#include "level/props/Explosive.h"

#include <cmath>

#include "enemies/IHealth.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/pickups/Gift.h"
#include "level/pickups/GiftsManager.h"
#include "player/PlayerMain.h"
#include "weapons/EWeapon.h"
#include "weapons/projectiles/Blast.h"

namespace game {
namespace {

constexpr float kPropWakes = 8;       // units from the player
constexpr float kPropFlashes = 0.5f;  // s
constexpr float kReach = 1;           // units
constexpr int kPropBlast = 4;

}  // namespace

void Explosive::AtCreation() {
  if (rigidbody2D()) rigidbody2D()->type = Body::Type::Kinematic;
}

void Explosive::EachFrame() {
  const Ref<PlayerMain>& player = Game().player;
  // Nothing turns the body back, so it stays dynamic when the player walks away.
  if (rigidbody2D() && player &&
      std::abs(player->GetPosition().x - object().position().x) <= kPropWakes)
    rigidbody2D()->type = Body::Type::Dynamic;
  OnUpdate();
}

void Explosive::PingPongColor() {
  timePingPongColor += FrameTime();
  // For half a second after a hit the colour swings between white and red, taking 0.1 s each way.
  const float pale = timePingPongColor < kPropFlashes ? 1 - PingPong(LevelTime() * 10, 1) : 1;
  sprite->color = {1, pale, pale, 1};
}

void Explosive::AddHealthPoint(float hp, EWeapon /*lastWeapon*/) {
  // HP is already used up when the blast goes off, so a blast that reaches this prop again can't
  // set it off twice.
  if (HP <= 0) return;
  timePingPongColor = 0;
  if ((HP += hp) <= 0) BlowUp();
}

void Explosive::BlowUp() {
  const Vec2 place = sprite->Bounds().Center();
  ShowExplosion(kPropBlast, place);
  if (isBomb) {
    ForEachInBlast(place, kReach, layerMask, [this](SceneObject& reached) {
      if (const Ref<IHealth> health = reached.Find<IHealth>())
        health->AddHealthPoint(-Damage, EWeapon::BOMB);
    });
  }
  if (isGift) Game().giftManager->Create(place.x, place.y, Gift::HP);
  object().Destroy();
}

}  // namespace game
