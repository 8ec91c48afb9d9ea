/*
 * Steps, pauses and clears the minions and projectiles that are in use, each kind in its own
 * lists. Switching a part off is what ends it, and leaves its copy free for the next Take.
 */
#include "bosses/frame/BossParts.h"

#include "engine/skeleton/Skeleton.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr int kMinionBurst = 5;

}  // namespace

void BossParts::Step(float deltaTime) {
  const auto step = [deltaTime](auto& part) {
    // A part that is switched on but not yet set up is left alone.
    if (part.isInit) part.OnUpdate(deltaTime);
  };
  ForEachOf(minions_, step);
  ForEachOf(projectiles_, step);
}

void BossParts::Pause(bool pause) {
  ForEachOf(minions_, [pause](BaseEnemy& minion) { minion.Pause(pause); });
  ForEachOf(projectiles_, [pause](Projectile& projectile) {
    if (pause) {
      projectile.OnPause();
    } else {
      projectile.OnResume();
    }
    // Resuming sets the speed to 1, whatever it was before the pause.
    if (const Ref<Skeleton> skeleton = projectile.object().Find<Skeleton>())
      skeleton->timeScale = pause ? 0 : 1;
  });
}

void BossParts::Burst(BaseEnemy& minion) {
  ShowExplosion(kMinionBurst, minion.GetPosition());
  minion.object().Switch(false);
}

void BossParts::Clear() {
  ForEachOf(minions_, Burst);
  ForEachOf(projectiles_, [](Projectile& projectile) { projectile.object().Switch(false); });
}

SceneObject& BossParts::Group() {
  // Made at the first Take and shared by all later ones.
  if (!group_) group_ = World::Current().Create("BossParts");
  return *group_;
}

}  // namespace game
