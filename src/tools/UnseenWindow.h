#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/draw/Screen.h"
#include "tools/TallySurface.h"

namespace game {

// Takes the place of a window, and tells what one would have had to do.
class UnseenWindow {
 public:
  struct Cost {
    double screens = 0;  // painted, counting each pixel as often as something covers it
    int batches = 0;
  };
  Cost Draw(World& world);  // the scene as it stands

  // To be called before each frame. Watches for pages that go to the screen in the middle of play
  // or of a form, when no loading panel hides the wait: "Level 5: art/Bosses.3".
  void Follow(World& world);
  const std::vector<std::string>& latePages() const { return latePages_; }

 private:
  TallySurface& tally_ = *new TallySurface({1280, 720});
  Screen screen_{std::unique_ptr<Surface>(&tally_)};
  std::vector<std::string> latePages_;
  std::string scene_;
  bool isWaitFelt_ = false;  // in the last frame
};

}  // namespace game
