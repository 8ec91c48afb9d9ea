#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "core/Game.h"
#include "engine/Input.h"
#include "engine/Random.h"
#include "engine/Ref.h"

namespace engine {
class TouchControl;
}

namespace game {

class OptionControl;

// Plays on the glass of a phone what another would do with keys. One thumb walks, and rests on its
// stick meanwhile; the other does all else, one thing after another.
class Thumbs : public InputSource {
 public:
  Thumbs(std::shared_ptr<InputSource> player, std::uint64_t seed);
  void Poll(Input& input) override;

 private:
  struct Thumb {
    int finger;
    bool slides;  // from one control to the next, without leaving the glass
    Ref<TouchControl> goal = nullptr;
    bool presses = false;  // else it hovers
    int framesAway = 0;    // until it is there
    bool isDown = false;
    int framesSoFar = 0;  // down or up: no thumb trembles
    Vec2 push{};          // of a stick, 1 to its rim
    Vec2 pixels{};

    void GoTo(const Ref<TouchControl>& control, bool presses = true);
    void Touch(Input& input);
  };

  void Walk(const OptionControl& controls);
  void Act(const OptionControl& controls);
  void NoteErrands(const OptionControl& controls);
  void Push(Vec2 wish);

  std::shared_ptr<InputSource> player_;
  Input keys_;  // that he would press
  Random random_;
  Thumb left_{.finger = 1, .slides = true}, right_{.finger = 2, .slides = false};
  Vec2 wish_;                               // for the stick: its push is never as exact
  std::vector<Ref<TouchControl>> errands_;  // buttons to be tapped, the first one first
};

}  // namespace game
