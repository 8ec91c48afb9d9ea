/*
 * Listens for clips that start on the skeleton and runs one routine for each matching cue, which
 * waits for its moment and then gives sound and blast.
 */
#include "enemies/machinery/MachineCues.h"

#include "engine/skeleton/Skeleton.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"

namespace game {

void MachineCues::AtCreation() {
  skeleton_ = object().Find<Skeleton>();
  skeleton_->clipStarted.Add(this, [this](TrackEntry& entry) {
    for (const Cue& cue : cues)
      if (cue.clip == entry.name() && isActive()) StartRoutine(Give(cue, entry));
  });
}

void MachineCues::EachFrame() {
  constexpr int kTrack = Skeleton::kTracks - 1;
  // Looks each frame, so the loop comes back after something has cleared all tracks.
  if (!always.empty() && !skeleton_->Entry(kTrack))
    skeleton_->Play(kTrack, always, /*isLooping=*/true);
}

Routine MachineCues::Give(const Cue& cue, Ref<TrackEntry> entry) {
  while (entry && entry->time() < cue.time) co_await NextFrame();
  // A clip that is gone before the cue's time takes the cue with it.
  if (!entry || !skeleton_->isVisible()) co_return;
  if (cue.sound)
    AudioController::Instance().PlaySound(cue.sound, volume, PanOf(object().position()));
  // Mirrors the place when the skeleton looks left.
  const Vec2 place = object().pose().Point({skeleton_->flipX ? -cue.at.x : cue.at.x, cue.at.y});
  if (cue.blast > 0) Game().fxManager->ShowFxNo01(place, cue.blast);
}

}  // namespace game
