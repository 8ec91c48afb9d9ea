/*
 * Puts the blade on the side that the soldier faces and lets one swing hurt a single target.
 */
#include "weapons/guns/Knife.h"

#include "engine/SceneObject.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/profiles/EWeaponProfile.h"

namespace game {

void Knife::Show(PlayerMain& player, TrackEntry& entry) {
  // Moved before the trigger goes on; the height stays as it was.
  const float x = player._PlayerSpine->FlipX() ? XOffset : 0;
  object().SetLocalPosition({x, object().localPosition().y});
  Blade::Show(player, entry);
}

void Knife::TriggerEntered(Collider& other) {
  if (!isActive()) return;  // this swing has struck already
  const bool isHammer = player->_PlayerData->IDKnife == EWeaponProfile::HUMMER;
  // Only a blow that landed ends the swing; after touching a tank the blade can still hit somebody
  // else.
  if (Cut(other, 1, isHammer ? EWeapon::HUMMER : EWeapon::AXE)) object().Switch(false);
}

}  // namespace game
