/*
 * Switches on the child whose index is the rank and all others off.
 */
#include "weapons/guns/FlameJet.h"

#include "engine/SceneObject.h"

namespace game {

void FlameJet::ShowRank(int rank) {
  for (int look = 0; look < object().childCount(); ++look)
    object().Child(look)->Switch(look == rank);
}

}  // namespace game
