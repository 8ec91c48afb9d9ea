#include "multiplayer/race/Handicap.h"

#include <algorithm>

#include "enemies/BaseEnemy.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"

namespace game {

Handicap Handicap::OfLocalPlayer() {
  constexpr float kGunPower = 2200;  // of a newcomer to races
  constexpr float kHealth = 3200;    // of one whom the tables hurt as much as they should
  const PvP_LocalPlayer& player = PvP_LocalPlayer::Instance();
  return {.health = std::max(static_cast<float>(*player.GunPower) / kGunPower, 1.0f),
          .damage = player.MaxHP / kHealth};
}

void Handicap::Burden(BaseEnemy& enemy) const {
  enemy.HP *= health;
  enemy.cacheEnemy->HP *= health;
  enemy.cacheEnemy->Damage *= damage;
}

}  // namespace game
