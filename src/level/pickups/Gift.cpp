/*
 * Pops a pickup box into the air showing one picture, then gives its benefit to the first
 * KORRIN-tagged object that touches it. Trigger and solid contacts both end in PickUp, and a box
 * that falls below the camera is switched off untaken.
 */
#include "level/pickups/Gift.h"

#include "core/data/TagString.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "fx/AudioManager.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerJetpack.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kHealth = 100;
constexpr Vec2 kJump{0, 200};  // force

}  // namespace

void Gift::Show(int eType) {
  this->eType = eType;
  for (size_t i = 0; i < objItem.size(); ++i) objItem[i]->Switch(static_cast<int>(i) == eType);
  // Speed left from an earlier showing would otherwise add to the jump.
  rigidbody2D()->velocity = {};
  rigidbody2D()->ApplyForce(kJump);
}

void Gift::EachFrame() {
  if (object().IsHeld()) return;
  if (object().position().y < LevelCamera().BottomCamera()) object().Switch(false);
}

void Gift::TriggerEntered(Collider& other) { PickUp(other); }
void Gift::Collided(const Collision& collision) { PickUp(collision.other); }

void Gift::PickUp(const Collider& other) {
  // A second contact after the pickup finds the box switched off and gives nothing.
  if (other.object().tag != TagString::KORRIN || !object().isSwitchedOn()) return;
  object().Switch(false);
  if (eType == HP) {
    if (const Ref<IHealth> health = other.object().Find<IHealth>())
      health->AddHealthPoint(kHealth, EWeapon::NONE);
  } else {
    // Goes to the local soldier, whoever touched the box.
    LocalSoldier()._PlayerJetpack->AddPower();
    Game().audioManager->Items();
  }
}

}  // namespace game
