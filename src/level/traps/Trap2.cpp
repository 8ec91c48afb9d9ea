/*
 * One class plays two roles, told apart by isParrent. The block waits for the player, drops to Y
 * and then switches off its child parts; such a part hurts a Korrin on collision and then gives up
 * its collider.
 */
#include "level/traps/Trap2.h"

#include <cmath>
#include <utility>

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {

void Trap2::OnUpdate() {
  constexpr float kNear = 3;      // units
  constexpr float kDropping = 5;  // units/s
  if (!IsGameRunning() || !isParrent || isStop) return;
  // Only the horizontal distance counts, and the |= keeps the block falling after he has moved
  // away.
  isThrown |= std::abs(object().position().x - LocalSoldier().GetPosition().x) <= kNear;
  const Vec2 place = object().localPosition();
  // A block at rest stops here, so its parts are switched off just in the frame of arrival.
  if (!isThrown || place.y == Y) return;
  object().SetLocalPosition({place.x, MovedToward(place.y, Y, kDropping * FrameTime())});
  if (object().localPosition().y != Y) return;
  for (const Ref<Trap2>& part : object().FindAllInChildren<Trap2>())
    if (!part->isParrent) part->object().Switch(false);  // its teeth are in the ground
}

void Trap2::Collided(const Collision& collision) {
  // The flag is set last, so touching anything else does not use up the one hit.
  if (isParrent || !IsKorrin(collision.other) || std::exchange(isFirst, true)) return;
  Hurt(collision.other, DAMAGE);
  object().Find<Collider>()->Switch(false);  // it would pin him down
}

}  // namespace game
