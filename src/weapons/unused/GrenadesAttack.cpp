/*
 * Takes the bomb's damage from the health owner of a collider that enters the trigger.
 */
#include "weapons/unused/GrenadesAttack.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"

namespace game {

void GrenadesAttack::TriggerEntered(Collider& other) {
  const std::string& side = bombScript->object().tag;
  const bool isKorrin = TagOf(other) == TagString::KORRIN;
  // BOMB_PLAYER spares what is tagged KORRIN; BOMB_ENEMY spares everything else, barrels excepted.
  const bool isSpared = side == (isKorrin ? TagString::BOMB_PLAYER : TagString::BOMB_ENEMY);
  if (isSpared && TagOf(other) != TagString::EXPLOSIVE) return;
  if (const Ref<IHealth> target = FindOwner<IHealth>(other))
    target->AddHealthPoint(-bombScript->Damage(), EWeapon::BOMB);
}

}  // namespace game
