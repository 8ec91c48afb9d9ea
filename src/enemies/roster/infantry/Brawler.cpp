/*
 * Gives close-range soldiers their choice between holding and chasing, a reach test and the blow
 * itself. Strike searches the physics world with a box that serves just as a measure, and hurts
 * the owners of the colliders that it finds.
 */
#include "enemies/roster/infantry/Brawler.h"

#include <algorithm>

#include "enemies/Owner.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr size_t kMostVictims = 3;  // of one blow

}  // namespace

Brawler::Brawler(const std::vector<ESoldier>& states) : Infantry(states) { entryWay_ = {1, 3}; }

// Beside the player each walk would end as it begins.
void Brawler::LeaveRest() {
  if (canAttack && IsAtPlayer()) return HoldPlace();
  Chase(/*spread=*/1);
}

bool Brawler::CanReachPlayer(float reach) const {
  const Ref<PlayerMain>& player = Game().player;
  // The reach is measured between the two origins, and a soldier who is rising reaches nobody.
  return !IsRising() && player && Distance(Origin(), player->Origin()) <= reach;
}

void Brawler::Strike(const BoxCollider& box, float damage) {
  // The box is laid out for a look to the right, so its x offset is mirrored when he is flipped.
  const Vec2 offset{Flip() ? -box.offset.x : box.offset.x, box.offset.y};
  std::array<Ref<IHealth>, kMostVictims> victims;
  size_t count = 0;
  for (const Ref<Collider>& met : world().Get<Physics>().FindInBox(box.object().position() + offset,
                                                                   box.size, 0, contactFilter)) {
    const Ref<IHealth> victim = met ? FindOwner<IHealth>(*met) : nullptr;
    // One victim may own several colliders; remembering him keeps a blow from hurting him twice.
    if (!victim || std::ranges::find(victims, victim) != victims.end()) continue;
    victim->AddHealthPoint(-damage, EWeapon::NONE);
    victims[count] = victim;
    // Stopping at three also keeps count within the array.
    if (++count == kMostVictims) break;
  }
}

}  // namespace game
