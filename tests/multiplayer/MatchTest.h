/*
 * Takes one game and one scripted rival step by step into a match and out of it. Meet puts both in
 * a room, Load waits for our scene, Begin runs the countdown until the match is on, and Play
 * chains the three; each step relies on the state that the one before has reached.
 */
#pragma once

#include <gtest/gtest.h>

#include "gameplay/GameManager.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "player/PlayerMain.h"
#include "tools/match/Contestant.h"
#include "tools/match/Rival.h"

namespace game {

// The whole game, from its main menu on, against or beside another player.
class MatchTest : public testing::Test {
 protected:
  static constexpr int kStake = Contestant::kStake;

  MatchTest() { rival.Accompany(game); }
  // The count is compared with that at construction, so a test fails if it changed meanwhile.
  ~MatchTest() override { EXPECT_EQ(Log::guardsCaught, caughtBefore_); }

  static PlayerMain& soldier() { return LocalSoldier(); }

  // The game opens the room, unless the rival is to be its master.
  void Meet(bool isCoOp, bool isRivalFirst = false) {
    if (isRivalFirst) rival.Seek(isCoOp);
    Contestant::AskForMatch(game, isCoOp);
    ASSERT_TRUE(game.WaitUntil([] { return Room().InRoom(); }));
    if (!isRivalFirst) rival.Seek(isCoOp);
    ASSERT_TRUE(game.WaitUntil([] { return Room().players().size() == 2; }));
  }
  void LeaveLobby() {
    if (rival.client->IsMaster()) rival.client->RaiseEvent(0, {}, platform::Receivers::All);
    ASSERT_TRUE(game.WaitUntil([&] { return game.world().sceneName() != "UIPvp"; }));
  }
  void Load() {
    LeaveLobby();
    ASSERT_TRUE(game.WaitUntil([] { return *PvP_LocalPlayer::Instance().LoadedScene; }));
  }
  void CountDown() {
    rival.ReportLoaded();
    // A rival who is not master only reports that he has loaded.
    if (rival.client->IsMaster())
      rival.client->SetRoomProperties(
          {{"CountdownTime", 3.0f}, {"StartTime", static_cast<float>(rival.client->Time())}});
  }
  void Begin() {
    CountDown();
    ASSERT_TRUE(game.WaitUntil(Contestant::IsMatchOn));
    soldier().isBatTu = true;
  }
  void Play(bool isCoOp, bool isRivalFirst = false) {
    Meet(isCoOp, isRivalFirst);
    Load();
    Begin();
  }
  static void Die() {
    // Begin sets this flag, so it is cleared before the health is taken.
    soldier().isBatTu = false;
    soldier().AddHealthPoint(-1e6f, EWeapon::NONE);
  }
  std::optional<EndMission> End(float seconds = 30) {
    game.WaitUntil([] { return Contestant::Outcome().has_value(); }, seconds);
    return Contestant::Outcome();
  }

  // Declared before the game, so he is built first and destroyed last.
  Rival rival;
  Contestant game{{}};

 private:
  int caughtBefore_ = Log::guardsCaught;
};

}  // namespace game
