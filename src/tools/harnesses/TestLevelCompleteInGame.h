#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/KeyNames.h"
#include "tools/harnesses/LevelCompleteAdTrial.h"

namespace game {

// By keys.
class TestLevelCompleteInGame : public LevelCompleteAdTrial {
 public:
  TestLevelCompleteInGame();

  Key testWinKey = Key::F1;
  Key testLoseKey = Key::F2;
  Key checkAdStatusKey = Key::F3;
  Ref<Label> statusText;

  static void SimulateLevelComplete(bool playerWon);

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(TestLevelCompleteInGame, (),
                       (testWinKey, testLoseKey, checkAdStatusKey, statusText), (), ())

 private:
  Ref<Label> StatusLabel() const override { return statusText; }
};

}  // namespace game
