#pragma once

#include "core/Game.h"

namespace engine {
class Collider;
}

namespace game {

// Whether the collider is that of someone on the player's side who is not invisible.
bool IsSeenKorrin(const Collider& other);
// Hurts him if so, and tells whether it did.
bool HurtKorrin(const Collider& other, float damage);

}  // namespace game
