/*
 * Closes the gap when a barrel goes, and sets the obstacle to match what is left.
 */
#include "level/props/ThungXangGroup.h"

#include "engine/physics/Body.h"
#include "level/props/ThungXang.h"

namespace game {

void ThungXangGroup::RemoveObject(const ThungXang& thungxang) {
  std::erase(ListThungXang, &thungxang);
  for (const Ref<ThungXang>& barrel : ListThungXang)
    if (barrel && !barrel->isMain && barrel->GetPosition().y > thungxang.GetPosition().y)
      barrel->rigidbody2D()->type = Body::Type::Dynamic;
  // Three left: wall only. One left: jump only. None: neither.
  if (GroupJump) GroupJump->Switch(ListThungXang.size() == 1);
  GroupWall->Switch(ListThungXang.size() > 1);
}

}  // namespace game
