#include "progression/daily/SpinWait.h"

#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "progression/daily/SpinProfile.h"

namespace game {

void SpinWait::Step() {
  constexpr float kTick = 0.99f;  // s
  if (!ProfileManager::isInit || !ProfileManager::spinProfile) return;
  SpinProfile& spin = *ProfileManager::spinProfile;
  if (spin.Free() || (sinceTick_ += kFrameTime) <= kTick) return;
  sinceTick_ = 0;
  spin.WaitTime.Note(spin.WaitTime - 1);  // needs no saving: a start begins it anew
  if (spin.WaitTime <= 0) spin.SetFree(true);
}

}  // namespace game
