/*
 * Lists each enemy that enters once, and resets the AI of those still listed when it is switched
 * off.
 */
#include "enemies/unused/WallResetAIEnemy.h"

#include <algorithm>

#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {

void WallResetAIEnemy::TriggerEntered(Collider& other) {
  const Ref<BaseEnemy> enemy = FindOwner<BaseEnemy>(other);
  if (!enemy || object().tag == TagString::FOUND_JUMP) return;
  if (std::count(ListBaseEnemy.begin(), ListBaseEnemy.end(), enemy) > 0) return;
  ListBaseEnemy.push_back(enemy);
  // The dead leave the list, so they are not reset later; the wall may be gone by then, hence the
  // test.
  enemy->OnEnemyDeaded.push_back([wall = Ref(this), enemy] {
    if (wall) std::erase(wall->ListBaseEnemy, enemy);
  });
}

void WallResetAIEnemy::WhenSwitchedOff() {
  for (const Ref<BaseEnemy>& enemy : ListBaseEnemy)
    if (enemy) enemy->ResetAIEnemy(/*isResetPosition=*/false);
}

}  // namespace game
