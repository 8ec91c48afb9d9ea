/*
 * Base for tests that play a real level through a Session: Play starts it and brings it to the
 * running state, after which a test waits for events or takes the controls over.
 */
#pragma once

#include <gtest/gtest.h>

#include <memory>
#include <string>

#include "AllComponents.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Session.h"
#include "tools/levels/LevelTrial.h"

namespace game {

// A whole level, in which the scripted player goes on and nothing hurts him.
class PlayedLevelTest : public testing::Test {
 protected:
  static void SetUpTestSuite() { AddAllComponents(); }
  void TearDown() override { GameMode::Instance() = {}; }

  // ASSERT_TRUE leaves only this method: if play does not begin, isBatTu stays unset and the
  // test's own body still goes on.
  void Play(const std::string& scene) {
    PrepareLevel(scene);
    game.Start(scene);
    game.HandOver(std::make_shared<ScriptedPlayer>());
    ASSERT_TRUE(game.WaitUntil(IsGameRunning));
    LocalSoldier().isBatTu = true;
  }
  bool Reaches(EGamePlay state, float seconds = 90) {
    return game.WaitUntil([state] { return GameState() == state; }, seconds);
  }
  template <class T>
  T& The() {
    return *game.world().FindFirst<T>();
  }

  Session game;
};

}  // namespace game
