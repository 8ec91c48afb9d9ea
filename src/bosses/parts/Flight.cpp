/*
 * Holds the small steps of flying about: the room to fly in, the player's place, a move and a test
 * of arrival.
 */
#include "bosses/parts/Flight.h"

#include "enemies/machinery/Battlefield.h"
#include "engine/Random.h"
#include "engine/motion/Smoothing.h"
#include "level/camera/Arena.h"

namespace game::flight {

Rect Sky(float inset) {
  const Rect arena = Arena::Bounds();
  return Rect::Around(arena.Center(), arena.Size() - 2 * Vec2{inset, inset});
}

Vec2 SeenPlayer() {
  Vec2 place = battlefield::PlayerPosition();
  // Only x is guessed, and anew on each call, so a steady goal has to be kept by the caller.
  if (battlefield::IsPlayerUnseen()) place.x = RandomReal(Sky().min.x, Sky().max.x);
  return place;
}

void MoveToward(SceneObject& flier, Vec2 target, float distance) {
  flier.SetPosition(MovedToward(flier.position(), target, distance));
}

bool ReachedToTarget(Vec2 current, Vec2 target) {
  constexpr float kNear = 0.1f;  // units
  return Distance(current, target) < kNear;
}

}  // namespace game::flight
