/*
 * Creates the shared boss of a co-operative map at its marked position, provided the boss is one
 * of three that have a networked template.
 */
#include "multiplayer/match/CoOpMap.h"

#include "bosses/BossKinds.h"
#include "multiplayer/Room.h"

namespace game {

std::string CoOpMap::BossPath() const {
  const bool isShared =
      boss == EBoss::Iron_Mech || boss == EBoss::Heavy_Mech || boss == EBoss::Ultron;
  const BossKind* kind = isShared ? FindBossKind(boss) : nullptr;
  return kind ? Text("GameObject/", kind->name, "_Online") : "";
}

void CoOpMap::CreatOnlineBoss() const {
  // An empty path, from an unlisted or unknown boss, creates nothing.
  if (const std::string path = BossPath(); !path.empty())
    Rooms::Instance().InstantiateRoomObject(path, tfCreateBoss->position());
}

}  // namespace game
