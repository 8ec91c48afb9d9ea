/*
 * Carries keys and touches from one frame to the next: BeginFrame ages the old state, then the
 * source reports the new one.
 */
#include "engine/Input.h"

#include <algorithm>

namespace engine {

void Input::BeginFrame(InputSource* source) {
  before_ = held_;
  typed_.clear();
  wheel_ = {};
  // An ended touch stays for the rest of its frame and goes here.
  std::erase_if(touches_, [](const Touch& touch) { return touch.phase == Touch::Phase::Ended; });
  for (Touch& touch : touches_) touch.phase = Touch::Phase::Held;
  if (source) source->Poll(*this);
}

void Input::SetTouch(int finger, Vec2 position, bool isDown) {
  const auto touch = std::find_if(touches_.begin(), touches_.end(),
                                  [finger](const Touch& t) { return t.finger == finger; });
  if (touch == touches_.end()) {
    if (isDown) touches_.push_back({finger, position, Touch::Phase::Began});
    return;
  }
  if (!isDown) {
    touch->phase = Touch::Phase::Ended;
  } else if (touch->phase == Touch::Phase::Held && touch->position != position) {
    // A touch that began in this frame keeps Began even if it moves.
    touch->phase = Touch::Phase::Moved;
  }
  touch->position = position;
}

}  // namespace engine
