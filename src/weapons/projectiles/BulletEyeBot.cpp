/*
 * Launches the drone's shot with the damage and speed it is handed, and settles on impact whether
 * the hit is critical and which effect to show.
 */
#include "weapons/projectiles/BulletEyeBot.h"

#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "fx/ShowExplosion.h"
#include "player/PlayerBooster.h"
#include "player/PlayerMain.h"

namespace game {

void BulletEyeBot::OnInitNPC(PlayerMain& player, Vec2 Direction, float Damaged, float Speed) {
  OnInit(player, Direction, 0, /*hasDamage=*/true);
  // Set after OnInit, so that the drone's own figures have the last word.
  this->Damaged = Damaged;
  this->Speed = Speed;
}

void BulletEyeBot::Hit(Collider& other) {
  constexpr float kCritical = 0.2f;  // chance, with the booster
  const Vec2 target = other.object().position();
  // Armour rules a critical hit out; otherwise it takes the booster and a one in five chance.
  // Damage 10 then becomes 30.
  isCritical =
      !IsArmoured(other) && RandomReal(0, 1) <= kCritical && player->_PlayerBooster->IsCritical;
  if (isCritical) Damaged *= 3;
  const bool isHurt = Hurt(other, EWeapon::EyeBotBullet);
  if (isHurt && isCritical) fx().CreateCritical(target);
  if (IsArmoured(other)) {
    constexpr int kSparks = 3;
    ShowExplosion(kSparks, object().position());
  } else if (isHurt) {
    ShowBlast(object().position());
  }
  object().Switch(false);
}

}  // namespace game
