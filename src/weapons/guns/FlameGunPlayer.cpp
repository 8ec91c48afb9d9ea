/*
 * Burns in ticks: each one spends a round, makes a single critical roll and hurts everybody with
 * health who touches the flame's collider. Setting up the gun also picks the look of the fire by
 * rank.
 */
#include "weapons/guns/FlameGunPlayer.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "weapons/guns/FlameJet.h"
#include "weapons/projectiles/Blast.h"

namespace game {

FlameGunPlayer::FlameGunPlayer()
    : StreamGun("Frame", &SyncKorrinState::SendRpc_FlameGun_ChangeFireActiveStatus,
                &SyncKorrinState::SendRpc_FlameGun_ChangeFirePos) {}

void FlameGunPlayer::OnInit(WeaponProfile& profile, PlayerMain& player) {
  // Comes first, since the next line reads the cached profile.
  StreamGun::OnInit(profile, player);
  ObjectFire->Find<FlameJet>()->ShowRank(cacheGunProfile->RankUpgrade());
}

void FlameGunPlayer::OnCreateBullet() {
  if (!Tick()) return;
  cacheGunProfile->SpendBullet();
  // One roll for the whole tick: at damage 4 a critical takes 12 from every victim.
  const auto [damage, isCritical] = cacheGunProfile->GetTrueDamage();
  const auto burning = world().Get<Physics>().FindTouching(*collider2d, layerMask);
  ForEachOwner(burning, [&](const SceneObject& owner) {
    const Ref<IHealth> victim = owner.Find<IHealth>();
    // Things without health may touch the flame too and are passed over.
    if (!victim) return;
    victim->AddHealthPoint(-damage, EWeapon::FLAME);
    if (isCritical) Game().fxManager->CreateCritical(owner.position());
  });
}

}  // namespace game
