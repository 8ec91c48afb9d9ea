/*
 * Plays the revival clip once and calls back when the clip raises its "nhan-vat" event.
 */
#include "player/effects/PlayerHoiSinh.h"

namespace game {

void PlayerHoiSinh::AtCreation() {
  // Without the base call the effect would never hide itself.
  PlayerEffect::AtCreation();
  skeleton->clipEvent.Add(this, [this](TrackEntry&, const std::string& event) {
    if (event == "nhan-vat" && onStartEvent_) onStartEvent_();
  });
}

void PlayerHoiSinh::OnPlay(std::function<void()> OnStartEvent) {
  onStartEvent_ = std::move(OnStartEvent);
  Show(1);
}

}  // namespace game
