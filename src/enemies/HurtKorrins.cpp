/*
 * Goes through the player's side by index, measures from the blast's centre to the chosen point of
 * each active member, and passes the damage on as negative health.
 */
#include "enemies/HurtKorrins.h"

#include "enemies/IHealth.h"
#include "gameplay/GameManager.h"

namespace game {

void HurtKorrins(Vec2 center, float radius, float damage, EWeapon weapon,
                 Vec2 (BaseCharactor::*point)() const) {
  const auto& korrins = Game().ListKorrin;
  for (size_t i = 0; i < korrins.size(); ++i) {  // one who dies may leave the list
    const Ref<BaseCharactor> korrin = korrins[i];
    if (!korrin || !korrin->object().isActive()) continue;
    // Who stands exactly at the radius is still hurt.
    if (Distance((*korrin.*point)(), center) > radius) continue;
    if (const Ref<IHealth> health = korrin.As<IHealth>()) health->AddHealthPoint(-damage, weapon);
  }
}

}  // namespace game
