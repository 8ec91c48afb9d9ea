/*
 * Shows a gun that can be picked up for a limited time and puts it in the player's second slot.
 * Show starts the clock, OnUpdate switches the gun off when time is up, and a touch hands it over
 * if the player can use it. Only one showing runs at a time, until the object is switched off.
 */
#include "level/pickups/ItemGun.h"

#include "core/data/GameConfig.h"
#include "core/data/TagString.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "fx/AudioManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"

namespace game {
namespace {

constexpr Vec2 kJump{0, 300};  // force
constexpr int kRandomGuns = 5;

}  // namespace

void ItemGun::AtCreation() {
  if (ShowOnStart) Show(ShowRandom ? RandomBelow(0, kRandomGuns) : ID);
}

void ItemGun::Show(int id) {
  // A gun already on show keeps its kind and its clock.
  if (isInit_) return;
  isInit_ = true;
  timeClear_ = 0;
  ID = id;
  for (size_t i = 0; i < objGunItem.size(); ++i) objGunItem[i]->Switch(static_cast<int>(i) == id);
  rigidbody2D()->velocity = {};
  rigidbody2D()->ApplyForce(kJump);
}

void ItemGun::OnUpdate(float deltaTime) {
  if (!isInit_) return;
  timeClear_ += deltaTime;
  if (timeClear_ >= GameConfig::TIME_CLEAR_ITEM_GUN) object().Switch(false);
}

void ItemGun::TriggerEntered(Collider& other) {
  if (ID < 0 || !isInit_ || other.object().tag != TagString::KORRIN) return;
  const Ref<PlayerMain> player = other.object().Find<PlayerMain>();
  if (!player) return Log::Info("Player is null");
  // A player whose second set lacks this gun leaves it lying.
  if (!player->Guns.at(1)->Has(ID)) return;
  Game().audioManager->Items();
  // Set before the switch below, so that the new ID is already in place.
  player->_PlayerData->IDGUN2 = ID;
  const bool isCoOp = GameMode::Instance().modePlay == GameMode::CoOpMode;
  const Ref<SyncKorrinState> others = player->Sender();
  if (isCoOp && others) others->SendRpc_SwitchGun(false, ID);
  // In co-op the local switch is made only if there is a sender to tell the others.
  if (!isCoOp || others) player->_PlayerInput->SwitchGun(false);
  object().Switch(false);
}

// One that is only out of reach of the camera comes back as it was.
void ItemGun::WhenSwitchedOff() {
  if (!object().isSwitchedOn()) isInit_ = false;
}

}  // namespace game
