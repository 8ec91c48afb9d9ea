#include "multiplayer/race/Handicap.h"

#include <algorithm>
#include <cmath>

#include "enemies/BaseEnemy.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"

namespace game {

Handicap Handicap::OfLocalPlayer() {
  constexpr float kGunPower = 2200;  // of a newcomer to races
  constexpr float kHealth = 1900;
  constexpr float kCatchUp = 0.9f;  // below 1, so that each upgrade is still worth its price
  const auto factor = [](float own, float newcomers) {
    return std::pow(std::max(own / newcomers, 1.0f), kCatchUp);
  };
  const PvP_LocalPlayer& player = PvP_LocalPlayer::Instance();
  return {.health = factor(static_cast<float>(*player.GunPower), kGunPower),
          .damage = factor(player.MaxHP, kHealth)};
}

void Handicap::Burden(BaseEnemy& enemy) const {
  enemy.HP *= health;
  enemy.cacheEnemy->HP *= health;
  enemy.cacheEnemy->Damage *= damage;
}

}  // namespace game
