/*
 * Counts frame time up to `seconds`, then closes itself and reports whether that time was reached.
 */
#include "platform/adverts/AdvertPlacard.h"

#include <cmath>

#include "engine/World.h"

namespace platform {

void AdvertPlacard::Begin(bool isRewarded, std::function<void(bool)> closed) {
  closed_ = std::move(closed);
  prize->Switch(isRewarded);
}

void AdvertPlacard::EachFrame() {
  watched_ += engine::kFrameTime;
  if (watched_ >= seconds) return Close();
  progress->value = watched_ / seconds;
  // Rounded up: with 4.2 of 5 s watched it reads 1, and never 0 before the end.
  secondsLeft->text = engine::Text(static_cast<int>(std::ceil(seconds - watched_)));
}

void AdvertPlacard::Close() {
  const auto closed = std::exchange(closed_, nullptr);
  object().Destroy();
  if (closed) closed(watched_ >= seconds);
}

}  // namespace platform
