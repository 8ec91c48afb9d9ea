/*
 * Checks races against a bot and against the rival: how they begin, how waves and maps follow each
 * other, and how they are settled. The single tests set up the match through the fixture and then
 * often change the map or the room's properties directly. The many ways to end a race stand in a
 * table of small functions, which RaceEndingTest plays on a running match before it compares
 * outcome, score, win rate and gold.
 */
#include "bosses/frame/BossFrame.h"
#include "core/data/ReadTable.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy2.h"
#include "enemies/EnemyManager.h"
#include "enemies/roster/projectiles/BombAirplane.h"
#include "enemies/waves/Enemy.h"
#include "enemies/waves/Turn.h"
#include "gameplay/HUDManager.h"
#include "gameplay/result/MatchResult.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "multiplayer/match/PVPManager.h"
#include "multiplayer/race/AutoSpawnPvp.h"
#include "multiplayer/race/PVPMap.h"
#include "tests/multiplayer/MatchTest.h"
#include "tools/BossFight.h"
#include "tools/ScriptedPlayer.h"

namespace game {
namespace {

using enum EndMission;
using platform::Receivers;

struct RaceTest : MatchTest {
  // Marks every player in the room as finished and himself alone as the winner, and only then
  // raises the event, so the properties are sent ahead of it.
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
  // The stake is gone as soon as the match is on. Losing must cost nothing more, hence the same
  // figure after the end.
  EXPECT_EQ(game.GoldGained(), -kStake);
  EXPECT_FALSE(game.Find("BatTu")) << "that button is for developers";
  // The match was not started through Begin, which would have set isBatTu.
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
  // The stake was taken at the start, so a win has to pay it twice: -kStake + 2 * kStake = kStake.
  EXPECT_EQ(game.GoldGained(), kStake);
}

TEST_F(RaceTest, TheNextMapFollowsTheBoss) {
  Play(/*isCoOp=*/false);
  // Taken before the boss appears, to be compared once the next map has begun.
  const float viewSize = LevelCamera().Size().sizeY;
  PVPManager::Instance()->currentPvpMap->boss = EBoss::T_REX;
  game.HandOver(std::make_shared<ScriptedPlayer>());
  const int waveOfTheFirstMap = 4;
  ASSERT_TRUE(game.WaitUntil([] { return BossOfScene() && BossOfScene()->isInit; }, 200));
  const BossFrame& boss = *BossOfScene();
  // In a race the boss has five times the health that the first entry of its own table gives.
  EXPECT_FLOAT_EQ(
      boss.MaxHP(),
      5 * ReadTable<EnemyCharactor>({boss.Data_Encrypt, boss.Data_Decrypt}).enemy[0].HP);
  ASSERT_TRUE(game.WaitUntil([] { return PVPManager::Instance()->currentMapIdx == 1; }, 200));
  ASSERT_TRUE(game.WaitUntil([] { return !Game().ListEnemy.empty(); }));
  // Read through the rival's client, so this is what he is told of us: wave 4 + 1 = 5, counted on
  // across the change of map.
  EXPECT_EQ(*PlayerFacts(rival.client->PlayerOf(1)).EnemyTurn, waveOfTheFirstMap + 1);
  EXPECT_FALSE(Game().hudManager->LineBlood->isActive());
  EXPECT_FLOAT_EQ(LevelCamera().Size().sizeY, viewSize);
}

TEST_F(RaceTest, ItsDangersGrowWithTheWaveAlone) {
  Play(/*isCoOp=*/false);
  // Puts a BombAirplane on the soldier with isBatTu off and returns the health that he loses
  // within a second. The flag is set again afterwards, so that nothing else hurts him between two
  // measurements.
  const auto bombCosts = [&] {
    Ref<BombAirplane> bomb;
    game.WaitUntil([&] { return (bomb = game.world().FindFirst<BombAirplane>()) != nullptr; });
    const float health = soldier().HP;
    soldier().isBatTu = false;
    bomb->object().SetPosition(soldier().GetPosition());
    EXPECT_TRUE(game.WaitUntil([&] { return soldier().HP < health; }, 1));
    soldier().isBatTu = true;
    return health - soldier().HP;
  };
  const float usual = bombCosts();

  constexpr int kWave = 3;
  PVPMap& map = *PVPManager::Instance()->currentPvpMap;
  // The old spawner and its enemies have to go first, or the second measurement could find a bomb
  // of the first wave and show no growth.
  map.autoSpawnEnemy.front()->object().Switch(false);
  EnemyManager::Instance()->OnClearEnemy();
  game.Wait(12);  // until nothing of the first wave flies about
  PvP_LocalPlayer::Instance().EnemyTurn = kWave;
  map.Init(kWave);
  // A bomb that took 50 at first must take 65 now, 1.3 times as much.
  EXPECT_FLOAT_EQ(bombCosts() / usual, 65.0f / 50);
  const auto& enemies = Game().ListEnemy;
  ASSERT_TRUE(game.WaitUntil([&] { return !enemies.empty(); }));
  const BaseEnemy2& enemy = *enemies.front().As<BaseEnemy2>();
  EXPECT_EQ(enemy.HP, enemy.data->datas.at(kWave).hp);
  EXPECT_EQ(enemy.cacheEnemy->Damage, enemy.data->datas.at(kWave).damage);
}

TEST_F(RaceTest, NobodyElseEndsItBeforeItBegins) {
  Meet(/*isCoOp=*/false);
  Load();
  // Player 1 is the game, which opened the room. The rival declares it finished while the
  // countdown has yet to start, and Begin must still see the match come on.
  rival.client->SetProperties(rival.client->PlayerOf(1), {{"IS_END_GAME_PROP", true}});
  game.Wait(0.5f);
  Begin();
}

TEST_F(RaceTest, OneWhoKeepsUsWaitingCostsNoStake) {
  Meet(/*isCoOp=*/false);
  Load();
  // Each round moves the start far away again and waits ten seconds, 30 in all. By then the game
  // must have given up and left the room.
  for (int round = 0; round < 3; ++round, game.Wait(10))
    rival.client->SetRoomProperties({{"CountdownTime", 60.0f}, {"StartTime", 1e6f}});
  EXPECT_FALSE(Room().IsOn());
  game.Click("Ok");
  game.WaitForScene("UIPvp");
  EXPECT_EQ(game.GoldGained(), 0);
}

TEST_F(RaceTest, EachTurnOfAWaveKeepsItsOwnEnemies) {
  Meet(/*isCoOp=*/false);
  // Set before Load, so the map is chosen with these numbers in the room; the lines below need a
  // current map all the same.
  Room().SetRoomProperties({{"PVP_MAPS", platform::Numbers{-7, 99}}});
  Load();
  AutoSpawnPvp& wave =
      *PVPManager::Instance()->currentPvpMap->object().FindAllInChildren<AutoSpawnPvp>().back();
  wave.OnInit();
  ASSERT_EQ(wave.turns.size(), 2);
  // The first turn is looked at when both exist, so whatever the second had changed in it would
  // show.
  for (const auto& marker : wave.turns[0]->enemies) EXPECT_EQ(marker->Type, ETypeEnemy::SNIPER);
}

// Builds its own pair, because the fixture's game takes the default screen. At 1024 by 768 the
// view is taller than the arena: its top must meet the arena's top, and the surplus must lie below
// the ground.
TEST(RaceOnNarrowScreenTest, NothingFallsFromHigherUp) {
  Rival rival;
  Contestant game({.screen = {1024, 768}});
  rival.Accompany(game);
  Contestant::AskForMatch(game, /*isCoOp=*/false);
  ASSERT_TRUE(game.WaitUntil(Contestant::IsMatchOn, 45));
  const auto [min, max] = Arena::Bounds();
  const CameraController& camera = LevelCamera();
  EXPECT_FLOAT_EQ(camera.TopCamera(), max.y);
  EXPECT_NEAR(camera.viewPos.maxY, max.y, 0.1f);
  EXPECT_LT(camera.viewPos.minY, min.y);
}

TEST(MatchResultTest, PointsGrowWithTheScore) {
  EXPECT_EQ(MatchResult::PointsAt(0, 0), 14);
  EXPECT_EQ(MatchResult::PointsAt(1000, 2), 25);
}

// The parameter type is declared on the spot, as the class comes later and itself needs Ending.
// Lambdas without captures convert to this plain pointer.
struct Ending {
  const char* name;
  void (*happen)(class RaceEndingTest&);
  EndMission outcome;
};

// Makes the fixture's protected members public, so that the free functions and lambdas of the
// table can reach them.
class RaceEndingTest : public RaceTest, public testing::WithParamInterface<Ending> {
 public:
  using RaceTest::Die, RaceTest::Finish, RaceTest::game, RaceTest::rival, RaceTest::RivalWins;
};
using T = RaceEndingTest;

// Nine seconds are long enough for the silence to be noticed, and three more are given for the
// return to the room.
void LineReturns(T& t) {
  t.rival.rooms.CutOff(Rival::kGame, true);
  t.game.Wait(9);
  t.rival.rooms.CutOff(Rival::kGame, false);
  t.game.Wait(3);
  EXPECT_TRUE(Room().InRoom());
}
// The rival reports a time of 2 before we die, which leaves us ahead but not yet the winner: he
// may still overtake us, so no outcome may exist a second later.
void DieAhead(T& t) {
  t.game.Wait(5);
  t.rival.Say({{"ENEMY_TURN_TIME_PROP", 2}});
  t.game.Wait(0.5f);
  T::Die();
  t.game.Wait(1);
  EXPECT_FALSE(Contestant::Outcome());
}

// Writes a fresh countdown of 45 seconds every second, for up to 46 rounds. The outcome has to
// come although no such countdown ever runs out.
void RestartTheCountdown(T& t) {
  DieAhead(t);
  for (int second = 0; second < 46 && !Contestant::Outcome(); ++second, t.game.Wait(1))
    t.rival.client->SetRoomProperties(
        {{"CountdownTime", 45.0f}, {"StartTime", static_cast<float>(t.rival.client->Time())}});
  EXPECT_TRUE(Contestant::Outcome());
}

void WriteInOurName(T& t) {
  t.rival.client->SetProperties(t.rival.client->PlayerOf(1), {{"HP_PROP", 0.0f},
                                                              {"ALIVE_PROP", false},
                                                              {"LOADED_SCENE_PROP", false},
                                                              {"ENEMY_TURN_PROP", -3}});
  t.game.Wait(1);
}

// The commas run from left to right, and that order decides some endings: with a frame between his
// victory and our Finish he is heard first and we lose, while with our Finish first we win.
const Ending kEndings[] = {
    {"HeWinsWhileTheLineIsDown", [](T& t) { t.RivalWins(), LineReturns(t); }, PvPLost},
    {"BothFinishAndHeIsHeardFirst", [](T& t) { t.RivalWins(), t.game.Frame(), T::Finish(); },
     PvPLost},
    {"BothFinishAndHeIsHeardLast", [](T& t) { T::Finish(), t.RivalWins(); }, PvPWin},
    {"TheServerDiesWithTheLastBoss",
     [](T& t) { t.rival.rooms.CutOff(Rival::kGame, true), T::Finish(); }, PvPWin},
    {"HeIsThreeWavesAhead",
     [](T& t) {
       t.rival.Say({{"ENEMY_TURN_PROP", 3}});
     },
     PvPLost},
    {"DeadButNeverOvertaken", DieAhead, PvPWin},
    {"DeadAndHeRestartsTheCountdown", RestartTheCountdown, PvPWin},
    {"DeadAndOvertaken",
     [](T& t) {
       // The same report as in DieAhead, but now 5 instead of 2, which puts him past us.
       DieAhead(t), t.rival.Say({{"ENEMY_TURN_TIME_PROP", 5}});
     },
     PvPLost},
    {"DeadWhileHeSaysThatHeStillLoads",
     [](T& t) {
       t.rival.Say({{"LOADED_SCENE_PROP", false}}), DieAhead(t);
     },
     PvPWin},
    {"DeadAndHeLeaves", [](T& t) { DieAhead(t), t.rival.client->Disconnect(); }, PvPWin},
    {"HeRaisesTheStake",
     [](T& t) {
       // The stake was paid before this, so the gain is still expected to be kStake.
       t.rival.client->SetRoomProperties({{"C1", 99'999}});
     },
     PvPWin},
    {"HeWritesInOurName", [](T& t) { WriteInOurName(t), LineReturns(t), T::Finish(); }, PvPWin},
    {"HeTalksNonsense",
     [](T& t) {
       // A wave far below zero and a text in place of a number, then an end without any winner
       // named. None of it may end the race before our own Finish.
       t.rival.Say({{"ENEMY_TURN_PROP", INT32_MIN}, {"ENEMY_TURN_TIME_PROP", "late"}});
       t.rival.client->RaiseEvent(PVPManager::END_GAME, {}, Receivers::All);
       t.game.Wait(1);
       T::Finish();
     },
     PvPWin},
};

TEST_P(RaceEndingTest, SettlesTheStakeOnce) {
  Play(/*isCoOp=*/false);
  GetParam().happen(*this);
  EXPECT_EQ(End(60), GetParam().outcome);
  // Time for a second settlement to show itself, if there were one.
  game.Wait(10);
  const bool isWon = GetParam().outcome == PvPWin;
  EXPECT_EQ(ProfileManager::pvpProfile->Score, isWon ? 14 : 0);
  EXPECT_EQ(ProfileManager::pvpProfile->WinRate, isWon ? 100 : 0);
  EXPECT_EQ(game.GoldGained(), isWon ? kStake : -kStake);
}

INSTANTIATE_TEST_SUITE_P(, RaceEndingTest, testing::ValuesIn(kEndings),
                         [](const auto& info) { return info.param.name; });

}  // namespace
}  // namespace game
