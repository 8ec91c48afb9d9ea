/*
 * Binds a gun to its soldier and answers what his animation asks of it: whether the ground pose
 * applies, which shooting clip fits the rank and where the gun sits. OnInit has to run first,
 * since the other methods read the player, profile cache or bone that it sets.
 */
#include "weapons/guns/KorrinWeapon.h"

#include "engine/physics/CharacterController.h"
#include "gameplay/GameManager.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"

namespace game {

void KorrinWeapon::OnInit(WeaponProfile& profile, PlayerMain& player) {
  this->player = player;
  cacheGunProfile = std::make_unique<CacheGunProfile>(profile, player);
  boneOriginGun = player._PlayerSpine->FindBone("aim-constraint-target");
}

// In the air, too, as long as his body does something else than jump.
bool KorrinWeapon::IsGrounded() const {
  constexpr int kInTheAir = 1;
  if (player->_controller->isGrounded() || Game().isJetpackMode) return true;
  const Ref<TrackEntry> body = player->_PlayerSpine->GetEntry(PlayerSpine::TRACK_BODY);
  return body && body->name() != player->GunCurrent->GetAnimJump(kInTheAir);
}

const std::string& KorrinWeapon::GetAnimShoot() const {
  // A rank without a clip of its own falls back to the first: with two clips, rank 2 plays clip 0.
  // An empty list makes at() throw.
  const size_t rank = cacheGunProfile->RankUpgrade();
  return amim_shoot.at(rank < amim_shoot.size() ? rank : 0);
}

Vec2 KorrinWeapon::GetOriginGun() const { return boneOriginGun.position(); }

}  // namespace game
