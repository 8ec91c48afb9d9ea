#pragma once

#include "bosses/BossKinds.h"
#include "engine/Text.h"
#include "engine/data/SceneFiles.h"

namespace game {

// Reads a boss's files while the map loads. When he enters, the others do not wait for us.
inline void PreloadBoss(EBoss boss) {
  if (const BossKind* kind = FindBossKind(boss))
    engine::CreateFromTemplate(engine::Text("GameObject/", kind->name))->Destroy();
}

}  // namespace game
