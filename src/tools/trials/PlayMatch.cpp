#include "tools/trials/PlayMatch.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <filesystem>
#include <sstream>
#include <thread>

#include "bosses/frame/BossFrame.h"
#include "gameplay/result/PopupWinLost.h"
#include "multiplayer/Room.h"
#include "platform/rooms/RoomServer.h"
#include "tools/BossFight.h"
#include "tools/ScriptedPlayer.h"
#include "tools/match/Contestant.h"
#include "tools/match/Relay.h"
#include "tools/trials/Arguments.h"

namespace game {
namespace {

using Clock = std::chrono::steady_clock;

constexpr float kLongestMatch = 1800;  // s
constexpr double kLongestLag = 1;      // s that one sees the boss healthier than the other
constexpr double kRounding = 0.002;    // of the boss's health: hits travel in 16 bits
constexpr int kFramesPerLook = 6;

double Now() { return std::chrono::duration<double>(Clock::now().time_since_epoch()).count(); }

bool IsCoOp(const std::string& word) {
  if (word != "pvp" && word != "coop") throw std::invalid_argument(Text("unknown: ", word));
  return word == "coop";
}

struct Story {
  struct Look {
    double time = 0;    // s
    double health = 0;  // of the boss, 0 to 1
  };
  std::vector<Look> looks;
  std::string outcome = "failed";
  int gold = 0;
  double seconds = 0;
};

// Runs this program once more, and reads what it prints.
Story Follow(std::vector<std::string> words) {
  std::vector<char*> arguments;
  for (std::string& word : words) arguments.push_back(word.data());
  arguments.push_back(nullptr);
  const std::unique_ptr<FILE, int (*)(FILE*)> output(std::tmpfile(), std::fclose);
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  posix_spawn_file_actions_adddup2(&actions, fileno(output.get()), STDOUT_FILENO);
  pid_t child = 0;
  int status = posix_spawn(&child, "/proc/self/exe", &actions, nullptr, arguments.data(), environ);
  posix_spawn_file_actions_destroy(&actions);
  if (status == 0) waitpid(child, &status, 0);

  Story story;
  std::rewind(output.get());
  for (char text[256]; status == 0 && std::fgets(text, sizeof text, output.get());) {
    std::istringstream line(text);
    std::string kind;
    line >> kind;
    if (kind == "end") line >> story.outcome >> story.gold >> story.seconds;
    if (Story::Look look; kind == "boss" && line >> look.time >> look.health)
      story.looks.push_back(look);
  }
  return story;
}

// The longest time until the other saw the boss as weak as this one had.
double LongestLag(const Story& one, const Story& other) {
  double longest = 0;
  auto caughtUp = other.looks.begin();
  for (const Story::Look& look : one.looks) {
    while (caughtUp != other.looks.end() && caughtUp->health > look.health + kRounding) ++caughtUp;
    if (caughtUp == other.looks.end()) break;
    longest = std::max(longest, caughtUp->time - look.time);
  }
  return longest;
}

bool AgreeOnRace(const Story& a, const Story& b) {
  const auto isPaid = [](const Story& story) {
    return story.gold == (story.outcome == "won" ? Contestant::kStake : -Contestant::kStake);
  };
  return a.outcome != b.outcome && isPaid(a) && isPaid(b);
}

bool AgreeOnBoss(const Story& a, const Story& b) {
  if (a.looks.empty() || b.looks.empty()) return false;
  const double lag = std::max(LongestLag(a, b), LongestLag(b, a));
  std::printf("one saw the boss's health at most %.2f s after the other\n", lag);
  const bool isWon = a.outcome == "won";
  return a.outcome == b.outcome && lag <= kLongestLag && (a.looks.back().health == 0) == isWon &&
         (b.looks.back().health == 0) == isWon;
}

}  // namespace

bool PlayMatch(Arguments& arguments) {
  const int seed = arguments.Number("--seed", 1);
  const Relay::Line line{arguments.Number("--loss", 0), arguments.Number("--delay", 0)};
  const std::filesystem::path shots = arguments.Value("--shots");
  const std::string mode = arguments.Word();
  arguments.Finish();
  const bool isCoOp = IsCoOp(mode);

  platform::RoomServer server(Text(platform::RoomServer::kThisMachine, ":0"));
  const std::jthread serving([&](std::stop_token stop) { server.Run(stop); });
  Story stories[2];
  size_t bytes[2];
  const auto play = [&](int index) {
    Relay relay(server.port(), line, seed + index);
    stories[index] = Follow({"play", "contestant", mode, "--seed", Text(2 * seed + index),
                             "--rooms", Text(platform::RoomServer::kThisMachine, ':', relay.port()),
                             "--shots", shots.empty() ? "" : shots / Text(index + 1)});
    relay.Stop();
    bytes[index] = relay.bytesToServer();
  };
  std::jthread first(play, 0);
  std::this_thread::sleep_for(std::chrono::seconds(5));  // two who seek at once open two rooms
  play(1);
  first.join();

  const auto& [a, b] = stories;
  const bool agree = a.outcome != "failed" && b.outcome != "failed" &&
                     (isCoOp ? AgreeOnBoss(a, b) : AgreeOnRace(a, b));
  const double seconds = std::max({a.seconds, b.seconds, 1.0});
  std::printf("%s: %s with %+d gold, %s with %+d gold, after %.0f s, at most %.1f kB/s sent: %s\n",
              mode.c_str(), a.outcome.c_str(), a.gold, b.outcome.c_str(), b.gold, seconds,
              static_cast<double>(std::max(bytes[0], bytes[1])) / seconds / 1000,
              agree ? "they agree" : "THEY DISAGREE");
  return agree;
}

bool PlayContestant(Arguments& arguments) {
  Contestant game({.seed = static_cast<std::uint64_t>(arguments.Number("--seed", 1))});
  Rooms::address = arguments.Value("--rooms");
  const std::filesystem::path shots = arguments.Value("--shots");
  const bool isCoOp = IsCoOp(arguments.Word());
  arguments.Finish();

  Contestant::AskForMatch(game, isCoOp);
  game.HandOver(std::make_shared<ScriptedPlayer>());
  const Clock::time_point start = Clock::now();
  double began = 0;
  long frame = 0;
  const auto keepPace = [&] {
    std::this_thread::sleep_until(start + std::chrono::microseconds(++frame * 1'000'000 / 60));
    if (began == 0 && Contestant::IsMatchOn()) began = Now();
    if (!shots.empty() && frame % 300 == 0) game.Shoot(shots / Text(1000 + frame / 60, ".png"));
    if (const Ref<BossFrame> boss = BossOfScene();
        boss && boss->isInit && (frame % kFramesPerLook == 0 || boss->IsDead()))
      std::printf("boss %.3f %.5f\n", Now(), boss->HP / boss->MaxHP());
    return Contestant::Outcome().has_value();
  };
  if (!game.WaitUntil(keepPace, kLongestMatch)) return false;

  const EndMission outcome = *Contestant::Outcome();
  const bool isWon = outcome == EndMission::PvPWin || outcome == EndMission::CoOpWin;
  std::printf("end %s %d %.1f\n", isWon ? "won" : "lost", game.GoldGained(),
              began == 0 ? 0 : Now() - began);
  game.WaitUntil([&] { return keepPace() && !Room().IsOn(); });
  game.Wait(10);
  if (!shots.empty()) game.Shoot(shots / "result.png");
  return true;
}

}  // namespace game
