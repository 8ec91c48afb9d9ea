/*
 * Draws the laser beam and deals its damage. Switching it on picks material, width and spark
 * colour by rank. From then on AfterUpdates lets Burn follow a ray through all it meets, hurting
 * targets on the way, and hands the end point to the drawing.
 */
#include "weapons/guns/LineLaserPlayer.h"

#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "fx/LaserHandMade.h"
#include "gameplay/GameState.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr int kBestLook = 2;
constexpr int kLevelsOfLook = 10;
constexpr float kWidth = 0.4f;  // units
constexpr float kWidthPerLook = 0.15f;

bool StopsTheBeam(const Collider& collider) {
  const int layer = collider.object().layer();
  const std::string& tag = TagOf(collider);
  return layer == LayerInt::TANK || layer == LayerInt::BORDER || tag == TagString::BOSS ||
         tag == TagString::TANK;
}

}  // namespace

const CacheGunProfile& LineLaserPlayer::gun() const {
  return *player->GunCurrent->WeaponCurrent().cacheGunProfile;
}

// A gun that is still for sale shows itself at its best.
int LineLaserPlayer::Look() const {
  if (player) return gun().RankUpgrade();
  const WeaponProfile& saved = *ProfileManager::weaponsSpecial.at(EWeaponProfile::LASER);
  // Whole division turns a saved level into a rank: level 25 gives 25 / 10 = 2.
  return saved.GetGunBuy() ? saved.GetLevelUpgrade() / kLevelsOfLook : kBestLook;
}

void LineLaserPlayer::WhenSwitchedOn() {
  const int look = Look();
  laser->SetMainMaterials(look);
  // Rank 2 gives a width of 0.4 + 2 * 0.15 = 0.7 units.
  laser->SetSize(kWidth + look * kWidthPerLook);
  laser->SetMainTextureTilling({0.5f, 1});
  // There must be a colour for the rank in use, or at() throws.
  for (const Ref<ParticleSystem>& sparks : particles) sparks->startColor = colors.at(look);
  laser->ActiveEff();
}

void LineLaserPlayer::WhenSwitchedOff() {
  if (!laser) return;
  laser->DisableEff();
  laser->Off();
}

void LineLaserPlayer::AfterUpdates() {
  if (object().IsHeld()) return;
  const Vec2 start = object().position();
  laser->OnShow(kPhysicsStep, start, Burn(start, object().right()));
}

Vec2 LineLaserPlayer::Burn(Vec2 start, Vec2 direction) {
  // In a pause the ray is still followed to its end, so the beam stays drawn, but nobody is hurt.
  const bool hurts = player && GameState() != EGamePlay::PAUSE;
  const SceneObject* last = nullptr;  // he is hurt once, however many colliders he has
  for (const RayHit& hit :
       world().Get<Physics>().CastRayThrough(start, direction, maxLaserRaycastDistance)) {
    if (!hit.collider) continue;
    const SceneObject& owner = OwnerOf(*hit.collider);
    // Asked before Hurt, so that the answer cannot depend on what the damage does to the target.
    const bool isStopped = StopsTheBeam(*hit.collider);
    if (hurts && &owner != last) Guarded("laser", [&] { Hurt(*hit.collider); });
    last = &owner;
    // Comes after the damage, so a boss or tank that ends the beam is still hurt by it.
    if (isStopped) return hit.point;
  }
  return start + direction * maxLaserRaycastDistance;
}

void LineLaserPlayer::Hurt(const Collider& target) const {
  const Ref<IHealth> health = FindOwner<IHealth>(target);
  if (!health || TagOf(target) == TagString::KORRIN) return;
  // Rolled anew for each target and frame, so one may take a critical hit while the next does not.
  const auto [damage, isCritical] = gun().GetTrueDamage();
  if (isCritical) Game().fxManager->CreateCritical(target.object().position());
  // A remote soldier's beam still reports its hit, but with 0, so it takes no health here.
  health->AddHealthPoint(player->IsRemotePlayer ? 0 : -damage, EWeapon::LASER);
}

}  // namespace game
