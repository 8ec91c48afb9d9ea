/*
 * Raises the soldier's health to 30000 in a running level and checks that KillOutright still
 * leaves exactly 0, neither a remainder nor a negative number.
 */
#include "level/InLevel.h"

#include <gtest/gtest.h>

#include "gameplay/GameState.h"
#include "player/PlayerMain.h"
#include "tools/Session.h"

namespace game {
namespace {

TEST(InLevelTest, WhatKillsOutrightKillsTheToughestSoldier) {
  Session game;
  game.Start("Level 0");
  ASSERT_TRUE(game.WaitUntil(IsGameRunning));
  LocalSoldier().HP = 30000;
  KillOutright(LocalSoldier());
  EXPECT_EQ(LocalSoldier().HP, 0);
}

}  // namespace
}  // namespace game
