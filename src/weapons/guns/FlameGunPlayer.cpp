#include "weapons/guns/FlameGunPlayer.h"

#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"
#include "weapons/guns/FlameJet.h"

namespace game {

FlameGunPlayer::FlameGunPlayer()
    : StreamGun("Frame", &SyncKorrinState::SendRpc_FlameGun_ChangeFireActiveStatus,
                &SyncKorrinState::SendRpc_FlameGun_ChangeFirePos) {}

void FlameGunPlayer::OnInit(WeaponProfile& profile, PlayerMain& player) {
  StreamGun::OnInit(profile, player);
  ObjectFire->Find<FlameJet>()->ShowRank(cacheGunProfile->RankUpgrade());
}

void FlameGunPlayer::OnCreateBullet() {
  if (!Tick()) return;
  cacheGunProfile->SpendBullet();
  const auto [damage, isCritical] = cacheGunProfile->GetTrueDamage();
  FindBurning();
  for (const Ref<BaseEnemy>& enemy : burning_) {
    if (!enemy) continue;
    enemy->AddHealthPoint(-damage, EWeapon::FLAME);
    if (isCritical) GameManager::Instance()->fxManager->CreateCritical(enemy->GetPosition());
  }
}

// Each of them once, however many of his colliders the flame touches.
void FlameGunPlayer::FindBurning() {
  const auto touched =
      world().Get<Physics>().FindTouching(*collider2d, player->layerAttackOnlyEnemy);
  burning_.clear();
  for (const Ref<BaseEnemy>& enemy : GameManager::Instance()->ListEnemy) {
    const auto isHis = [&](const Ref<Collider>& part) {
      return FindOwner<BaseEnemy>(*part) == enemy;
    };
    if (enemy && std::any_of(touched.begin(), touched.end(), isHis)) burning_.push_back(enemy);
  }
}

}  // namespace game
