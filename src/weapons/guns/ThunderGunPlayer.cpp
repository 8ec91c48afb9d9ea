/*
 * Fires a bolt at the first thing in its line and lets it leap from a living enemy to others
 * nearby. Aim and drawing follow every working frame, while damage and bullets wait for PayTick.
 * TargetEnemy is the enemy under the bolt; he carries the chain list and a main flag, which
 * DropTarget clears before another takes his place.
 */
#include "weapons/guns/ThunderGunPlayer.h"

#include "enemies/BaseEnemy.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "fx/LightningBoltScript.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/camera/CameraController.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kReach = 3000;  // units
constexpr float kLeap = 5;      // units from the target
constexpr size_t kFullChain = 3;

FxManager& Effects() { return *Game().fxManager; }

bool IsAlive(const Ref<BaseEnemy>& enemy) {
  return enemy && enemy->object().isActive() && enemy->HP > 0;
}

// Takes the nearer of the two borders ahead. From (0, 0) along (0.6, 0.8), with borders at x = 6
// and y = 4, the lengths are 10 and 5, so the bolt ends at (3, 4). A zero component is skipped, as
// it would divide by zero.
Vec2 EdgeOfView(Vec2 from, Vec2 direction) {
  const ViewPos& view = LevelCamera().viewPos;
  float length = kReach;
  if (direction.x != 0)
    length = std::min(length, ((direction.x > 0 ? view.maxX : view.minX) - from.x) / direction.x);
  if (direction.y != 0)
    length = std::min(length, ((direction.y > 0 ? view.maxY : view.minY) - from.y) / direction.y);
  // From beyond a border the length can be negative; the bolt then ends where it starts instead of
  // running backwards.
  return from + direction * std::max(length, 0.0f);
}

}  // namespace

void ThunderGunPlayer::OnInit(WeaponProfile& profile, PlayerMain& player) {
  ContinuousGun::OnInit(profile, player);
  // The effects may be absent, in which case there is nothing to prepare.
  if (const Ref<FxManager>& effects = Game().fxManager) effects->CreateFxLighting();
}

void ThunderGunPlayer::OnCreateBullet() {
  const auto [start, direction] = Aim();
  const auto hit = world().Get<Physics>().CastRay(start, direction, kReach, layerMask);
  const Ref<BaseEnemy> enemy = hit ? FindOwner<BaseEnemy>(*hit->collider) : nullptr;
  Vec2 end = hit ? hit->point : EdgeOfView(start, direction);
  // On a living enemy the bolt ends at his target point rather than where the ray touched him.
  if (IsAlive(enemy)) end = enemy->GetTarget();
  if (const Ref<SyncKorrinState> others = network())
    others->SendRpc_ThunderGun_OnCreateBullet(start, end);
  SetLightningLine(start, end);
  if (IsAlive(enemy)) return HitEnemy(*enemy);
  // Has to come before DropTarget, which empties TargetEnemy. The effects are thus released once,
  // when the enemy is lost.
  if (TargetEnemy) Effects().ReleaseEffectLighting();
  DropTarget();
  // PayTick comes first, so a bolt into the void costs bullets too.
  if (PayTick() && hit) Break(*hit->collider);
}

// Barrels and crates are no enemies, and no bolt leaps on from them.
void ThunderGunPlayer::Break(const Collider& scenery) {
  if (const Ref<IHealth> prop = FindOwner<IHealth>(scenery))
    prop->AddHealthPoint(-cacheGunProfile->GetTrueDamage().damage, EWeapon::THUNDER);
}

void ThunderGunPlayer::HitEnemy(BaseEnemy& enemy) {
  // The old target must lose his chain and flag before he is replaced; the same target keeps his
  // chain from frame to frame.
  if (TargetEnemy != &enemy) DropTarget();
  TargetEnemy = enemy;
  // Set before UpdateChain, which passes over flagged enemies and so does not link the target to
  // himself.
  enemy.isMainLignting = true;
  UpdateChain();
  Effects().ShowEffectLighting(*player, enemy, lightningScript->EndPosition);
  if (PayTick()) Shock();
}

bool ThunderGunPlayer::PayTick() {
  if (!Tick()) return false;
  // In the tutorial a tick does its damage without costing a bullet.
  if (!GameMode::Instance().IsTutorial()) cacheGunProfile->SpendBullet();
  return true;
}

// The dead leave even a full chain; else they would keep their share from the living.
void ThunderGunPlayer::UpdateChain() {
  auto& chain = TargetEnemy->ListLigntingConnected;
  const auto isLost = [this](const Ref<BaseEnemy>& other) {
    return !IsAlive(other) || !other->isInCamera ||
           Distance(TargetEnemy->Origin(), other->Origin()) >= kLeap;
  };
  std::erase_if(chain, std::not_fn(IsAlive));
  // A full chain skips the test for distance and view, so its living members stay linked even if
  // they walk off.
  if (chain.size() >= kFullChain) return;
  std::erase_if(chain, isLost);
  for (const Ref<BaseEnemy>& other : Game().ListEnemy)
    if (!isLost(other) && !other->isMainLignting && std::ranges::count(chain, other) == 0)
      chain.push_back(other);
}

// The chain shares the damage once more. It is gone if the target dies of his.
void ThunderGunPlayer::Shock() {
  // One roll serves the whole shock, so target and chain are critical together.
  const CacheGunProfile::Hit hit = cacheGunProfile->GetTrueDamage();
  const auto strike = [&hit](BaseEnemy& enemy, size_t sharers) {
    if (hit.isCrit) Effects().CreateCritical(enemy.GetPosition());
    enemy.AddHealthPoint(-hit.damage / sharers, EWeapon::THUNDER);
  };
  BaseEnemy& target = *TargetEnemy;
  strike(target, 1);
  const auto& chain = target.ListLigntingConnected;
  // With a damage of 30 the target takes 30 and each of three others 10. The size is read again on
  // every pass, so a chain emptied meanwhile ends the loop.
  for (size_t i = 0; i < chain.size(); ++i) strike(*chain[i], chain.size());
}

void ThunderGunPlayer::DropTarget() {
  const Ref<BaseEnemy> target = std::exchange(TargetEnemy, nullptr);
  if (!target) return;
  target->ListLigntingConnected.clear();
  target->isMainLignting = false;
}

void ThunderGunPlayer::SetLightningLine(Vec2 StartPosition, Vec2 EndPosition) {
  lightningScript->OnInit(player);
  lightningScript->SetEnds(StartPosition, EndPosition);
}

void ThunderGunPlayer::ReleaseGun() {
  // Rest may call this again while the bolt is off; the check keeps the release from being sent
  // more than once.
  if (!lightningScript->object().isSwitchedOn()) return;
  if (const Ref<SyncKorrinState> others = network()) others->SendRpc_ThunderGun_OnRelease();
  lightningScript->object().Switch(false);
}

void ThunderGunPlayer::OnRelease() {
  DropTarget();
  ReleaseGun();
}

}  // namespace game
