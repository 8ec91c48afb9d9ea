#pragma once

#include <string>
#include <string_view>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// Asks for the advert at a level's end, and tells how it went.
class LevelCompleteAdTrial : public Component {
 public:
  void TestLevelComplete(bool isWin);
  void CheckAdStatus();

 protected:
  struct Wording {
    std::string_view begins;    // behind the outcome
    std::string_view closed;    // likewise
    std::string_view finished;  // in the log
    std::string_view status;
  };

  explicit LevelCompleteAdTrial(const Wording& wording) : wording_(wording) {}
  void UpdateStatus(const std::string& message);
  virtual Ref<Label> StatusLabel() const = 0;

 private:
  const Wording wording_;
};

}  // namespace game
