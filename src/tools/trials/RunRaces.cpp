/*
 * Runs one race per seed, each in a process of its own, and prints the result, the maps and the
 * time spent in each wave. Run prepares a save that fits the chosen level, asks for a match from
 * the menu, hands the soldier to a person or to a held trigger, and gathers the figures in a check
 * that is made as the race goes on. RunRaces only reads the options and counts the wins.
 */
#include "tools/trials/RunRaces.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <stdexcept>

#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/match/PVPManager.h"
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
#include "tools/trials/Shots.h"

namespace game {
namespace {

constexpr int kLevel = 13;            // the first that one may race before
constexpr float kLongestStart = 60;   // s
constexpr float kLongestRace = 1800;  // s
constexpr float kResultTime = 8;      // s that its pictures show

// Holds the trigger, and does nothing else.
class Firing : public InputSource {
 public:
  void Poll(Input& input) override { input.SetKey(Key::X, true); }
};

constexpr int kMostWaves = 30;

// Returns from another process as plain bytes, which is why the maps and seconds are arrays of
// fixed size.
struct Race {
  bool isWon = false;
  std::array<char, PVPManager::numPvpMap> maps{};  // the variant of each
  int wave = 0;                                    // that he came to
  std::array<float, kMostWaves + 1> seconds{};     // that he stood in each
};

struct Racer {
  const Limits* person;  // or else he just holds the trigger
  int level;             // of the campaign, that he is about to play
  bool isUnhurt;
  Vec2 screen;
  Shots shots;
};

Race Run(std::uint64_t seed, const Racer& racer) {
  Rival service;  // who is nobody's rival here: without another player a bot comes
  Session game({.seed = seed, .screen = racer.screen});
  service.Accompany(game);
  SetTutorialsDone(game.world(), true);
  // The save is made ready before the menu opens: the levels won and the power reached both follow
  // from the racer's level.
  MakeRich();
  WinLevels(racer.level);
  ReachPower(PowerManager::TotalPowerRequireCampaign(GameMode::NORMAL, racer.level));
  KeepUpWithGun();
  game.Start("Menu");
  Contestant::AskForMatch(game, /*isCoOp=*/false);
  if (!game.WaitUntil(Contestant::IsMatchOn, kLongestStart))
    throw std::runtime_error("no race began");
  if (racer.person) {
    game.HandOver(std::make_shared<Person>(*racer.person, seed));
  } else {
    game.HandOver(std::make_shared<Firing>());
  }
  Race race;
  // One digit for each map: variant 2 becomes '2'.
  for (size_t map = 0; map < race.maps.size(); ++map)
    race.maps[map] = static_cast<char>('0' + PVPManager::Instance()->PvpMaps.at(map));
  long frame = 0;
  // Asked again and again during the race, so it also takes pictures, heals and keeps the figures;
  // each call stands for one frame.
  const auto isOver = [&] {
    racer.shots.Take(game.world(), frame++);
    // Content that a build replaces meanwhile leads back to the menus.
    if (!GameManager::Instance()) throw std::runtime_error("the race broke off");
    if (racer.isUnhurt) HealSoldier();
    // The lower bound keeps the wave from falling back, the upper one keeps it inside seconds:
    // after wave 6 a turn of 4 stays 6, and 35 becomes 30.
    race.wave = std::clamp(*PvP_LocalPlayer::Instance().EnemyTurn, race.wave, kMostWaves);
    // After his death the race may go on, but his time doesn't.
    if (LocalSoldier().HP > 0) race.seconds[race.wave] += kFrameTime;
    return Contestant::Outcome().has_value();
  };
  if (!game.WaitUntil(isOver, kLongestRace)) throw std::runtime_error("the race does not end");
  race.isWon = IsWin(*Contestant::Outcome());
  // The condition is never true, so this wait lasts its full time and pictures go on with the next
  // frame number.
  if (!racer.shots.folder.empty())
    game.WaitUntil([&] { return racer.shots.Take(game.world(), frame++), false; }, kResultTime);
  return race;
}

}  // namespace

bool RunRaces(Arguments& arguments) {
  const int seed = arguments.Number("--seed", 1);
  const int seeds = arguments.Number("--seeds", 10);
  const Racer racer{.person = arguments.Person(),
                    .level = arguments.Number("--level", kLevel),
                    .isUnhurt = arguments.Flag("--unhurt"),
                    .screen = arguments.Screen(),
                    .shots = Shots::Read(arguments)};
  arguments.Finish();

  int won = 0;
  ShareOut<Race>(
      seeds, [=](int job) { return Run(seed + job, racer); },
      [&](int job, const Race& race) {
        // This runs in the parent process, in the order of the seeds, so it can count in a local
        // variable; a count made in the work would be lost with its process.
        won += race.isWon;
        std::printf("seed %d: %s on maps %.*s, seconds in each wave:", seed + job,
                    race.isWon ? "won" : "lost", static_cast<int>(race.maps.size()),
                    race.maps.data());
        for (int wave = 0; wave <= race.wave; ++wave) std::printf(" %.0f", race.seconds[wave]);
        std::printf("\n");
        std::fflush(stdout);
      });
  std::printf("%d of %d races won\n", won, seeds);
  // Losing races is a result, not a failure. A race that breaks off makes ShareOut throw instead.
  return true;
}

}  // namespace game
