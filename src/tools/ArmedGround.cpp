/*
 * Puts a chosen gun of a chosen rank into the soldier's hands on the proving ground. A main gun
 * becomes the current one in the saved profile and arrives when the soldier loads that profile
 * again. A special gun has its level set there too, but is dropped as a gift and picked up in
 * play.
 */
#include "tools/ArmedGround.h"

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/pickups/ItemGun.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using Id = EWeaponProfile;

// Main and special guns have separate profile lists, so an id means something only together with
// `isSpecial`.
constexpr GunKind kGuns[] = {
    {"M4A1", false, Id::M4A1, EWeapon::M4A1},
    {"Machine", false, Id::MACHINE, EWeapon::MACHINE},
    {"Ice", false, Id::ICE, EWeapon::ICE},
    {"Spread", false, Id::SPREAD_GUN, EWeapon::SPREAD_GUN},
    {"MGL140", false, Id::MGL140, EWeapon::MGL140},
    {"Ct9", false, Id::CT9, EWeapon::CT_9},
    {"Flame", true, Id::FLAME, EWeapon::FLAME},
    {"Sniper", true, Id::SNIPER, EWeapon::SNIPER},
    {"Laser", true, Id::LASER, EWeapon::LASER},
    {"Fc10", true, Id::FC10, EWeapon::FC_10},
    {"Rocket", true, Id::ROCKET, EWeapon::ROCKET},
    {"Thunder", true, Id::THUNDER, EWeapon::THUNDER},
};

}  // namespace

// The table lives as long as the program, so the span stays valid.
std::span<const GunKind> GunKinds() { return kGuns; }

SceneObject& DropGun(const GunKind& kind) {
  SceneObject& gift = *CreateFromTemplate("GameObject/Items/ItemGun");
  gift.SetPosition(LocalSoldier().Origin());
  gift.Switch(true);
  gift.Find<ItemGun>()->Show(kind.id);
  return gift;
}

void ArmedGround::Arm(const GunKind& kind, int rank) {
  const auto& profiles =
      kind.isSpecial ? ProfileManager::weaponsSpecial : ProfileManager::weaponsRifle;
  // Has to come before `LoadProfile`, so that the soldier gets the new level. Rank 2 means twice
  // WEAPON_LEVEL_RANKUP levels, rank 0 level 0.
  profiles.at(kind.id)->SetLevelUpgrade(rank * GameConfig::WEAPON_LEVEL_RANKUP);
  if (!kind.isSpecial) ProfileManager::rifleGunCurrentId->setValue(kind.id);
  soldier().LoadProfile();
  soldier()._PlayerSpine->Reskin();
  if (!kind.isSpecial) return;
  const SceneObject& gift = DropGun(kind);
  // `gift` is read after the pickup, so taking it has to switch the object off rather than destroy
  // it.
  Fight(1, [&] { return !gift.isActive(); });
}

CacheGunProfile& ArmedGround::gun() {
  return *soldier().GunCurrent->WeaponCurrent().cacheGunProfile;
}

BaseEnemy& ArmedGround::SpawnRifleman(float x) {
  return Spawn(EnemyKinds()[FindEnemyKind(static_cast<int>(ETypeEnemy::TANKER))], x,
               /*moves=*/false);
}

void ArmedGround::Hold(Key key, bool isDown) {
  // Copies the key and its state into the action, which then doesn't depend on these arguments.
  Act([=](Input& input) { input.SetKey(key, isDown); });
}

}  // namespace game
