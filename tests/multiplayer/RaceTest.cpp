#include "core/persistence/ProfileManager.h"
#include "gameplay/result/MatchResult.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "multiplayer/match/PVPManager.h"
#include "multiplayer/race/PVPMap.h"
#include "tests/multiplayer/MatchTest.h"
#include "tools/ScriptedPlayer.h"

namespace game {
namespace {

using enum EndMission;
using platform::Receivers;

struct RaceTest : MatchTest {
  void RivalWins() {
    for (const RoomPlayer& player : rival.client->players())
      rival.client->SetProperties(
          player,
          {{"IS_WINNER_PROP", player == rival.client->localPlayer()}, {"IS_END_GAME_PROP", true}});
    rival.client->RaiseEvent(PVPManager::END_GAME, {}, Receivers::All);
  }
  static void Finish() { PVPManager::Instance()->EndOfGame(true); }
};

TEST_F(RaceTest, ALonePlayerLosesToABotWhenHeDies) {
  Contestant::AskForMatch(game, /*isCoOp=*/false);
  ASSERT_TRUE(game.WaitUntil(Contestant::IsMatchOn, 45));
  EXPECT_EQ(game.GoldGained(), -kStake);
  EXPECT_EQ(End(300), PvPLost);
  EXPECT_EQ(game.GoldGained(), -kStake);
  game.Wait(10);
  game.Click("Restart");
  game.WaitForScene("UIPvp");
  EXPECT_FALSE(Room().IsOn());
}

TEST_F(RaceTest, ALonePlayerWinsWhenTheBotFalls) {
  Contestant::AskForMatch(game, /*isCoOp=*/false);
  ASSERT_TRUE(game.WaitUntil(Contestant::IsMatchOn, 45));
  soldier().isBatTu = true;
  PvP_LocalPlayer::Instance().EnemyTurn = 40;  // beyond the wave of any bot's death
  PVPManager::Instance()->currentPvpMap->isInit = false;
  EXPECT_EQ(End(1000), PvPWin);
  EXPECT_EQ(game.GoldGained(), kStake);
}

TEST_F(RaceTest, TheNextMapFollowsTheBoss) {
  Play(/*isCoOp=*/false);
  game.HandOver(std::make_shared<ScriptedPlayer>());
  const int waveOfTheFirstMap = 4;
  ASSERT_TRUE(game.WaitUntil([] { return PVPManager::Instance()->currentMapIdx == 1; }, 400));
  ASSERT_TRUE(game.WaitUntil([] { return !GameManager::Instance()->ListEnemy.empty(); }));
  EXPECT_EQ(*PlayerFacts(rival.client->PlayerOf(1)).EnemyTurn, waveOfTheFirstMap + 1);
}

TEST(MatchResultTest, PointsGrowWithTheScore) {
  EXPECT_EQ(MatchResult::PointsAt(0, 0), 14);
  EXPECT_EQ(MatchResult::PointsAt(1000, 2), 25);
}

enum class Stage { Lobby, Loading, Countdown, Running };

struct Mishap {
  const char* name;
  Stage stage;
  void (*happen)(class RaceMishapTest&);
  std::optional<EndMission> outcome;  // none: he is in the lobby again
  int gold;                           // in stakes
};

class RaceMishapTest : public RaceTest, public testing::WithParamInterface<Mishap> {
 public:
  using RaceTest::Die, RaceTest::Finish, RaceTest::game, RaceTest::rival, RaceTest::RivalWins;
};
using T = RaceMishapTest;

void Leaves(T& t) { t.rival.client->Disconnect(); }
void IsKilled(T& t) { t.rival.rooms.CutOff(Rival::kRival, true); }
void LineDies(T& t) { t.rival.rooms.CutOff(Rival::kGame, true); }
void LineReturns(T& t) {
  LineDies(t);
  t.game.Wait(9);
  t.rival.rooms.CutOff(Rival::kGame, false);
  t.game.Wait(3);
  EXPECT_TRUE(Room().InRoom());
}
void DieAhead(T& t) {
  t.game.Wait(5);
  t.rival.Say({{"ENEMY_TURN_TIME_PROP", 2}});
  t.game.Wait(0.5f);
  T::Die();
  t.game.Wait(1);
  EXPECT_FALSE(Contestant::Outcome());
}

const Mishap kMishaps[] = {
    {"HeLeavesTheLobby", Stage::Lobby, Leaves, {}, 0},
    {"TheServerDiesInTheLobby", Stage::Lobby, [](T& t) { LineDies(t), t.game.Wait(7); }, {}, 0},
    {"HeLeavesWhileItLoads", Stage::Loading, Leaves, {}, 0},
    {"HeIsKilledWhileItLoads", Stage::Loading, IsKilled, {}, 0},
    {"HeNeverGetsReady", Stage::Loading, [](T&) {}, {}, 0},
    {"TheServerDiesWhileItLoads", Stage::Loading, LineDies, PvPLost, -1},
    {"HeLeavesInTheCountdown", Stage::Countdown, Leaves, {}, 0},
    {"HeLeaves", Stage::Running, Leaves, PvPWin, 1},
    {"HeIsKilled", Stage::Running, IsKilled, PvPWin, 1},
    {"TheServerDies", Stage::Running, LineDies, PvPLost, -1},
    {"TheLineReturns", Stage::Running, [](T& t) { LineReturns(t), T::Finish(); }, PvPWin, 1},
    {"HeWinsWhileTheLineIsDown", Stage::Running, [](T& t) { t.RivalWins(), LineReturns(t); },
     PvPLost, -1},
    {"BothFinishAndHeIsHeardFirst", Stage::Running,
     [](T& t) { t.RivalWins(), t.game.Frame(), T::Finish(); }, PvPLost, -1},
    {"BothFinishAndHeIsHeardLast", Stage::Running, [](T& t) { T::Finish(), t.RivalWins(); }, PvPWin,
     1},
    {"HeIsThreeWavesAhead", Stage::Running,
     [](T& t) {
       t.rival.Say({{"ENEMY_TURN_PROP", 3}});
     },
     PvPLost, -1},
    {"DeadButNeverOvertaken", Stage::Running, DieAhead, PvPWin, 1},
    {"DeadAndOvertaken", Stage::Running,
     [](T& t) {
       DieAhead(t), t.rival.Say({{"ENEMY_TURN_TIME_PROP", 5}});
     },
     PvPLost, -1},
    {"HeRaisesTheStake", Stage::Running,
     [](T& t) {
       t.rival.client->SetRoomProperties({{"C1", 99'999}});
     },
     PvPWin, 1},
    {"HeTalksNonsense", Stage::Running,
     [](T& t) {
       t.rival.Say({{"ENEMY_TURN_PROP", INT32_MIN}, {"ENEMY_TURN_TIME_PROP", "late"}});
       t.rival.client->RaiseEvent(PVPManager::END_GAME, {}, Receivers::All);
       t.game.Wait(1);
       T::Finish();
     },
     PvPWin, 1},
};

TEST_P(RaceMishapTest, EndsWithTheStakeSettledOnce) {
  const Mishap& mishap = GetParam();
  Meet(/*isCoOp=*/false);
  if (mishap.stage == Stage::Loading) game.WaitForScene("PvpPlay");
  if (mishap.stage >= Stage::Countdown) Load();
  if (mishap.stage == Stage::Countdown) rival.ReportLoaded(), game.Wait(1);
  if (mishap.stage == Stage::Running) Begin();
  mishap.happen(*this);

  if (mishap.outcome) {
    EXPECT_EQ(End(60), mishap.outcome);
    game.Wait(10);
    EXPECT_EQ(ProfileManager::pvpProfile->Score, mishap.outcome == PvPWin ? 14 : 0);
  } else if (mishap.stage == Stage::Lobby) {
    game.Wait(5);
    EXPECT_EQ(game.world().sceneName(), "UIPvp");
  } else {
    ASSERT_TRUE(game.WaitUntil([&] { return static_cast<bool>(game.Find("Ok")); }, 40));
    game.Wait(25);
    game.Click("Ok");
    game.WaitForScene("UIPvp");
  }
  EXPECT_EQ(game.GoldGained(), mishap.gold * kStake);
}

INSTANTIATE_TEST_SUITE_P(, RaceMishapTest, testing::ValuesIn(kMishaps),
                         [](const auto& info) { return info.param.name; });

}  // namespace
}  // namespace game
