#pragma once

#include "bosses/BossKinds.h"
#include "bosses/frame/BossFrame.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"
#include "engine/data/SceneFiles.h"

namespace game {

// Reads a boss's files while the map loads. When he enters, the others do not wait for us.
inline void PreloadBoss(EBoss boss) {
  const BossKind* kind = FindBossKind(boss);
  if (!kind) return;
  engine::SceneObject& made = *engine::CreateFromTemplate(engine::Text("GameObject/", kind->name));
  made.Find<BossFrame>()->MakeReady();
  made.Destroy();
}

}  // namespace game
