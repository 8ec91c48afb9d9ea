/*
 * Loops the idle clip and, when ShowIce is called, plays the ice clip until its completion brings
 * Thaw.
 */
#include "menus/preview/PreviewEnemy.h"

namespace game {

void PreviewEnemy::AtCreation() {
  skeletonAnimation->Play(0, animIdle, true);
  skeletonAnimation->clipCompleted.Add(this, &PreviewEnemy::Thaw);
}

void PreviewEnemy::ShowIce() {
  // Further ice hits do not restart the clip.
  if (isIce) return;
  isIce = true;
  skeletonAnimation->Play(0, animIce);
}

void PreviewEnemy::Thaw(TrackEntry&) {
  // The signal is not tied to the ice clip, so completions while not frozen are ignored.
  if (!isIce) return;
  isIce = false;
  skeletonAnimation->Play(0, animIdle, true);
}

}  // namespace game
