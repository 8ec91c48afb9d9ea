/*
 * Gives a mover the path of this object while the player's x lies between the path's ends and the
 * mover is free. The ends are measured once at start, so the first point has to be the left one
 * and the path has to stay where it is.
 */
#include "level/unused/PathAutoActive.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/motion/SplineMover.h"
#include "engine/motion/SplinePath.h"
#include "gameplay/GameManager.h"
#include "player/PlayerMain.h"

namespace game {

void PathAutoActive::AtStart() {
  if (!targetSplineMove) targetSplineMove = world().FindFirst<SplineMover>();
  pathManager = object().Find<SplinePath>();
  pathStartX = object().pose().Point(pathManager->points.at(0)).x;
  pathEndX = object().pose().Point(pathManager->points.back()).x;
}

void PathAutoActive::EachFrame() {
  if (!CheckSetNewPath()) return;
  SetNewPathForNPC();
  ++activeCnt;
}

bool PathAutoActive::CheckActivatorIsInPath() const {
  const Ref<PlayerMain>& player = Game().player;
  return player && player->GetPosition().x >= pathStartX && player->GetPosition().x <= pathEndX;
}

bool PathAutoActive::CheckSetNewPath() const {
  const Ref<SplinePath>& current = targetSplineMove->path;
  // A mover is free without a path, on a looping one, or at the end of its path; a one-way run is
  // not interrupted.
  const bool isFree = !current || current->loop != Loop::None || targetSplineMove->hasFinished();
  // A path that does not loop is handed over once; a looping one can return after another has
  // replaced it.
  return CheckActivatorIsInPath() && current != pathManager && isFree &&
         (pathManager->loop != Loop::None || activeCnt == 0);
}

}  // namespace game
