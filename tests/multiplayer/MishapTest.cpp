/*
 * Strikes a match with one mishap at one stage and checks what becomes of the match and of the
 * gold. Each row of the table is joined with each of the six stages, which makes 14 * 6 = 84
 * cases. ReachStage stops the match at the wanted point, Happen brings the mishap about, Endure
 * lets the waits run out, and WhatFollowed reads the sequel from the scene. A match that goes on
 * is then won, so that its settlement is checked as well.
 */
#include <boost/describe/enum.hpp>
#include <boost/describe/enum_to_string.hpp>

#include "core/persistence/ProfileManager.h"
#include "multiplayer/lobby/LobbyMainPanel.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "multiplayer/match/MatchManager.h"
#include "tests/multiplayer/MatchTest.h"
#include "tools/BossFight.h"

namespace game {
namespace {

// Waiting: for the other, who still loads. Over: we have won.
BOOST_DEFINE_ENUM_CLASS(Stage, Lobby, Loading, Waiting, Countdown, Running, Over)
BOOST_DEFINE_ENUM_CLASS(Mishap, HeLeaves, TheMasterLeaves, HeIsKilled, HeDropsAndReturns,
                        WeDropAndReturn, TheServerDies, TheServerCloses)
enum Sequel { InLobby, Refunded, GoesOn, Won, Lost };

struct Row {
  bool isCoOp;
  Mishap mishap;
  // Indexed by the number of the Stage, so the columns must keep the order of its enumerators: a
  // race in which he is killed at Countdown, stage 3, reads the fourth entry, Won.
  Sequel byStage[6];
};
// Without this overload googletest would print the raw bytes of a Row with each parameter.
void PrintTo(const Row&, std::ostream*) {}
constexpr bool kRace = false, kCoOp = true;

// A silence is noticed after five seconds, which is longer than the lobby or the countdown takes.
// clang-format off
constexpr Row kRows[] = {
    //                                  Lobby     Loading   Waiting   Countdown Running Over
    {kRace, Mishap::HeLeaves,          {InLobby,  Refunded, Refunded, Refunded, Won,    Won}},
    {kRace, Mishap::TheMasterLeaves,   {InLobby,  Refunded, Refunded, Refunded, Won,    Won}},
    {kRace, Mishap::HeIsKilled,        {Refunded, Refunded, Refunded, Won,      Won,    Won}},
    {kRace, Mishap::HeDropsAndReturns, {GoesOn,   GoesOn,   GoesOn,   GoesOn,   GoesOn, Won}},
    {kRace, Mishap::WeDropAndReturn,   {InLobby,  GoesOn,   GoesOn,   GoesOn,   GoesOn, Won}},
    {kRace, Mishap::TheServerDies,     {InLobby,  Lost,     Lost,     Lost,     Lost,   Won}},
    {kRace, Mishap::TheServerCloses,   {InLobby,  Lost,     Lost,     Lost,     Lost,   Won}},
    {kCoOp, Mishap::HeLeaves,          {InLobby,  GoesOn,   GoesOn,   GoesOn,   GoesOn, Won}},
    {kCoOp, Mishap::TheMasterLeaves,   {InLobby,  GoesOn,   GoesOn,   GoesOn,   GoesOn, Won}},
    {kCoOp, Mishap::HeIsKilled,        {GoesOn,   GoesOn,   GoesOn,   GoesOn,   GoesOn, Won}},
    {kCoOp, Mishap::HeDropsAndReturns, {GoesOn,   GoesOn,   GoesOn,   GoesOn,   GoesOn, Won}},
    {kCoOp, Mishap::WeDropAndReturn,   {InLobby,  Lost,     Lost,     Lost,     Lost,   Won}},
    {kCoOp, Mishap::TheServerDies,     {InLobby,  Lost,     Lost,     Lost,     Lost,   Won}},
    {kCoOp, Mishap::TheServerCloses,   {InLobby,  Lost,     Lost,     Lost,     Lost,   Won}},
};
// clang-format on

class MishapTest : public MatchTest, public testing::WithParamInterface<std::tuple<Row, int>> {
 protected:
  const Row row = std::get<0>(GetParam());
  const Stage stage{std::get<1>(GetParam())};

  void ReachStage() {
    Meet(row.isCoOp, /*isRivalFirst=*/row.mishap == Mishap::TheMasterLeaves);
    game.world().FindFirst<LobbyMainPanel>()->EnableCreateFakePlayer = false;
    if (stage == Stage::Lobby) return game.Wait(0.3f);
    if (stage == Stage::Loading) return LeaveLobby();
    Load();
    game.Wait(0.5f);
    if (stage == Stage::Waiting) return;
    // One second in, the countdown is still running; it lasts three when the rival sets it.
    if (stage == Stage::Countdown) return CountDown(), game.Wait(1);
    Begin();
    if (stage == Stage::Over) Win();
  }

  void Happen() {
    switch (row.mishap) {
      case Mishap::HeLeaves:
      case Mishap::TheMasterLeaves:
        return rival.client->Disconnect();
      case Mishap::HeIsKilled:
        return rival.rooms.CutOff(Rival::kRival, true);
      case Mishap::HeDropsAndReturns:
        rival.rooms.CutOff(Rival::kRival, true);
        // Nine seconds outlast the five after which a silence is noticed, so he returns to a match
        // that already knows of his absence.
        Endure(9);
        rival.rooms.CutOff(Rival::kRival, false);
        rival.client->ReconnectAndRejoin();
        Endure(1);
        // In the stages before Countdown nobody has reported him as loaded yet, so he does it once
        // he is back.
        return rival.ReportLoaded();
      case Mishap::WeDropAndReturn:
        // Our line stays cut for 6 + 3 = 9 seconds. At Waiting the rival reports in the midst of
        // that silence; at Loading he reports only three seconds after the line is back.
        rival.rooms.CutOff(Rival::kGame, true);
        Endure(6);
        if (stage == Stage::Waiting) CountDown();  // without us
        Endure(3);
        rival.rooms.CutOff(Rival::kGame, false);
        Endure(3);
        if (stage == Stage::Loading) CountDown();
        return;
      case Mishap::TheServerDies:
        rival.rooms.CutOff(Rival::kRival, true);
        return rival.rooms.CutOff(Rival::kGame, true);
      case Mishap::TheServerCloses:
        return rival.rooms.Close();
    }
  }

  // The condition returns false each time, so the wait lasts its full length while the flag is set
  // again at every check. The manager and the player are tested first because the lobby or a scene
  // still loading may have neither.
  void Endure(float seconds) {
    const auto protect = [] {
      if (GameManager::Instance() && Game().player) soldier().isBatTu = true;
      return false;
    };
    game.WaitUntil(protect, seconds);
  }

  void Win() {
    game.world().FindFirst<MatchManager>()->EndOfGame(true);
    ASSERT_TRUE(End());
  }

  // The order matters: the lobby is recognised first, then an outcome, then a running match. What
  // remains must be a notice whose Ok leads back to the lobby, and that counts as Refunded.
  Sequel WhatFollowed() {
    if (game.world().sceneName() == "UIPvp") return InLobby;
    if (const auto outcome = Contestant::Outcome())
      return outcome == EndMission::PvPWin || outcome == EndMission::CoOpWin ? Won : Lost;
    if (Contestant::IsMatchOn()) return GoesOn;
    game.Click("Ok");
    game.WaitForScene("UIPvp");
    return Refunded;
  }
};

TEST_P(MishapTest, EndsWithTheStakeSettledOnce) {
  ReachStage();
  Happen();
  Endure(26);  // longer than any wait for the other
  const Sequel sequel = WhatFollowed();
  ASSERT_EQ(sequel, row.byStage[static_cast<int>(stage)]);
  if (sequel == GoesOn) {
    if (row.isCoOp) EXPECT_TRUE(BossOfScene());
    Win();
  }

  const bool isWon = sequel == Won || sequel == GoesOn;
  if (row.isCoOp) {
    // Exactly one prize is due, either gold or a crate: 3000 / 3000 + 0 and 0 / 3000 + 1 both give
    // 1, while two prizes would give 2.
    EXPECT_EQ(game.GoldGained() / 3000 + game.CratesGained(), isWon ? 1 : 0);
  } else {
    // InLobby and Refunded must both leave the purse as it was.
    EXPECT_EQ(game.GoldGained(), isWon ? kStake : sequel == Lost ? -kStake : 0);
    EXPECT_EQ(ProfileManager::pvpProfile->Score, isWon ? 14 : 0);
  }
}

INSTANTIATE_TEST_SUITE_P(, MishapTest,
                         testing::Combine(testing::ValuesIn(kRows), testing::Range(0, 6)),
                         [](const auto& info) {
                           using boost::describe::enum_to_string;
                           // Gives names such as Race_HeIsKilled_Countdown, which differ for each
                           // pair of row and stage, as googletest demands.
                           const Row& row = std::get<0>(info.param);
                           return Text(row.isCoOp ? "CoOp_" : "Race_",
                                       enum_to_string(row.mishap, ""), '_',
                                       enum_to_string(Stage{std::get<1>(info.param)}, ""));
                         });

}  // namespace
}  // namespace game
