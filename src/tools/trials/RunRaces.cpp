#include "tools/trials/RunRaces.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <stdexcept>

#include "engine/Log.h"
#include "gameplay/GameMode.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "player/PlayerMain.h"
#include "progression/rewards/PowerManager.h"
#include "tools/BossFight.h"
#include "tools/Person.h"
#include "tools/Saves.h"
#include "tools/levels/LevelTrial.h"
#include "tools/match/Contestant.h"
#include "tools/match/Rival.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/ShareOut.h"

namespace game {
namespace {

constexpr int kLevel = 13;            // that he is about to play
constexpr float kHealth = 2;          // of a new soldier's: he has upgraded him nine times
constexpr float kLongestStart = 60;   // s
constexpr float kLongestRace = 1800;  // s

// Holds the trigger, and does nothing else.
class Firing : public InputSource {
 public:
  void Poll(Input& input) override { input.SetKey(Key::X, true); }
};

constexpr int kMostWaves = 30;

struct Race {
  bool isWon = false;
  int wave = 0;                                 // that he came to
  std::array<float, kMostWaves + 1> seconds{};  // that he stood in each
};

Race Run(std::uint64_t seed, const Limits* person, bool isUnhurt) {
  Rival service;  // who is nobody's rival here: without another player a bot comes
  Session game({.seed = seed});
  service.Accompany(game);
  SetTutorialsDone(game.world(), true);
  MakeRich();
  WinLevels(kLevel);
  ReachPower(PowerManager::TotalPowerRequireCampaign(GameMode::NORMAL, kLevel));
  ReachHealth(kHealth);
  game.Start("Menu");
  Contestant::AskForMatch(game, /*isCoOp=*/false);
  if (!game.WaitUntil(Contestant::IsMatchOn, kLongestStart))
    throw std::runtime_error("no race began");
  if (person) {
    game.HandOver(std::make_shared<Person>(*person, seed));
  } else {
    game.HandOver(std::make_shared<Firing>());
  }
  Race race;
  const auto isOver = [&] {
    if (isUnhurt) HealSoldier();
    race.wave = std::clamp(*PvP_LocalPlayer::Instance().EnemyTurn, race.wave, kMostWaves);
    if (LocalSoldier().HP > 0) race.seconds[race.wave] += kFrameTime;
    return Contestant::Outcome().has_value();
  };
  if (!game.WaitUntil(isOver, kLongestRace)) throw std::runtime_error("the race does not end");
  race.isWon = IsWin(*Contestant::Outcome());
  return race;
}

}  // namespace

bool RunRaces(Arguments& arguments) {
  const std::string name = arguments.Value("--as");
  const Limits* person = name.empty() ? nullptr : &LimitsOf(name);
  const int seed = arguments.Number("--seed", 1);
  const int seeds = arguments.Number("--seeds", 10);
  const bool isUnhurt = arguments.Flag("--unhurt");
  arguments.Finish();

  const Log::Sink usual = Log::SetSink([](Log::Level, std::string_view) {});
  int won = 0;
  ShareOut<Race>(
      seeds, [=](int job) { return Run(seed + job, person, isUnhurt); },
      [&](int job, const Race& race) {
        won += race.isWon;
        std::printf("seed %d: %s, seconds in each wave:", seed + job, race.isWon ? "won" : "lost");
        for (int wave = 0; wave <= race.wave; ++wave) std::printf(" %.0f", race.seconds[wave]);
        std::printf("\n");
        std::fflush(stdout);
      });
  Log::SetSink(usual);
  std::printf("%d of %d races won\n", won, seeds);
  return true;
}

}  // namespace game
