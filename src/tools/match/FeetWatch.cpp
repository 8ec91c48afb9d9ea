/*
 * Compares a soldier's body animation with his sideways way since the last call. Running without
 * moving, or moving while he stands, makes a streak that any other frame ends.
 */
#include "tools/match/FeetWatch.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/skeleton/Skeleton.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {

void FeetWatch::Look(const PlayerMain& soldier) {
  constexpr float kStep = 1 * kFrameTime;  // units a frame, of the slowest walk
  constexpr int kUnseen = 4;               // frames
  const Ref<TrackEntry> body = soldier.skeletonAnimation->Entry(PlayerSpine::TRACK_BODY);
  // The place is stored before the early return, so a frame without a body animation does not
  // lengthen the next way.
  const Vec2 way = soldier.GetPosition() - std::exchange(place_, soldier.GetPosition());
  if (!body) return;
  ++seen_;
  const KorrinWeapon& gun = soldier.GunCurrent->WeaponCurrent();
  const bool runs = std::ranges::count(gun.anim_runs_normal, body->name()) > 0;
  const bool stands = body->name() == gun.idle || body->name() == gun.idle_sit;
  const bool moves = std::abs(way.x) > kStep;
  lasts_ = (moves ? stands : runs) ? lasts_ + 1 : 0;
  // The first four frames of a streak are free: one of six frames adds two slips, at the fifth and
  // the sixth.
  slips_ += lasts_ > kUnseen;
}

}  // namespace game
