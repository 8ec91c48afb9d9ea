#include "multiplayer/race/Handicap.h"

#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "level/InLevel.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "player/KorrinProfile.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {

Handicap Handicap::OfLocalPlayer() {
  // Of an enemy in the first level: in a race more of them come at once, a level stronger with each
  // wave.
  constexpr float kStrength = 0.21f;
  const PvP_LocalPlayer& player = PvP_LocalPlayer::Instance();
  const auto firstGun = static_cast<float>(ProfileManager::weaponsRifle[0]->PowerByLevel(0));
  const float firstHealth = ProfileManager::korrins[0]->GetOptionByLevel(0, 0);
  // All balls of a shot hit an enemy nearby, and one of them an enemy far away.
  const float hits = (LocalSoldier().Guns.at(0)->WeaponCurrent().Hits() + 1) / 2;
  return {.health = kStrength * hits * static_cast<float>(*player.GunPower) / firstGun,
          .damage = kStrength * player.MaxHP / firstHealth};
}

void Handicap::Burden(BaseEnemy& enemy) const {
  enemy.HP *= health;
  enemy.cacheEnemy->HP *= health;
  enemy.cacheEnemy->Damage *= damage;
}

}  // namespace game
