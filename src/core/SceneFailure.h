#pragma once

#include <string>

#include "core/Game.h"
#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// What becomes of a scene that cannot be played: it is covered by a message, and then the menu
// opens. Where there is no menu to go to, the program ends with that message.
class SceneFailure : public Component, public InScene<SceneFailure> {
 public:
  static void Report(World& world, const std::string& reason);  // the first one of a scene counts
  static void ReportFile(World& world, const std::string& file);

  void AtStart() override;

 private:
  std::string reason_;
};

}  // namespace game
