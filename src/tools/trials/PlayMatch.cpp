/*
 * Plays one match between two child processes of this same program and judges whether both saw it
 * alike. PlayMatch steps the room server on a thread and gives each child a relay to it; each
 * child runs PlayContestant, whose Reporter prints lines that begin with "stall", "boss", "feet"
 * or "end". Follow reads those lines into a Story once the child has ended, and the two stories
 * are then compared. The printed words and their order are the protocol between the two halves, so
 * a change to one needs the same change in the other.
 */
#include "tools/trials/PlayMatch.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <filesystem>
#include <sstream>
#include <thread>
#include <utility>

#include "bosses/frame/BossFrame.h"
#include "gameplay/GameState.h"
#include "gameplay/result/PopupWinLost.h"
#include "multiplayer/Room.h"
#include "platform/rooms/RoomServer.h"
#include "player/PlayerMain.h"
#include "tools/BossFight.h"
#include "tools/ScriptedPlayer.h"
#include "tools/match/Contestant.h"
#include "tools/match/FeetWatch.h"
#include "tools/match/Relay.h"
#include "tools/trials/Arguments.h"

namespace game {
namespace {

using Clock = std::chrono::steady_clock;

constexpr float kLongestStart = 90;    // s from the press in the lobby
constexpr float kLongestMatch = 1800;  // s
constexpr double kLongestLag = 1;      // s that one sees the boss healthier than the other
constexpr double kRounding = 0.002;    // of the boss's health: hits travel in 16 bits
constexpr double kMostTraffic = 5;     // kB a second from one who fights a boss
constexpr int kCoOpGold = 3000;
constexpr int kFramesPerShot = 300;

// The steady clock counts from one origin for all processes of the machine, so times printed by
// the two games and those of the server can be compared directly.
double Now() { return std::chrono::duration<double>(Clock::now().time_since_epoch()).count(); }

bool IsCoOp(const std::string& word) {
  if (word != "pvp" && word != "coop") throw std::invalid_argument(Text("unknown: ", word));
  return word == "coop";
}

// A time in which a busy machine let a game or the server stand still.
struct Stall {
  double from = 0;  // s
  double to = 0;
};

// Measures the time between two calls, the first one counted from construction. A gap of 0.1 s or
// more is a stall; a frame at 60 a second takes about 0.017 s.
class StallWatch {
 public:
  // To be asked many times a second.
  std::optional<Stall> SinceLastAsked() {
    constexpr double kShortest = 0.1;  // s
    // Braces evaluate from left to right: the exchange hands out the old time and stores the new
    // one, which the second value then reads.
    const Stall gap{std::exchange(asked_, Now()), asked_};
    return gap.to - gap.from >= kShortest ? std::optional(gap) : std::nullopt;
  }

 private:
  double asked_ = Now();
};

// What one game told. The outcome stays "failed" unless an "end" line arrives, so a game that
// broke off is recognized without further signs.
struct Story {
  struct Look {
    double time = 0;    // s
    double health = 0;  // of the boss, 0 to 1
  };
  std::vector<Look> looks;  // one for each change
  std::vector<Stall> stalls;
  std::string outcome = "failed";
  int gold = 0;
  int crates = 0;
  double seconds = 0;
  double traffic = 0;  // kB a second that he sent, at the busiest
  // Frames a minute in which feet and ground disagree: his own, and his partner's as he sees him
  double ownFeet = 0;
  double partnersFeet = 0;
};

// Runs this program once more, and reads what it prints.
Story Follow(std::vector<std::string> words) {
  // These point into words, which is the function's own copy and outlives the child. The list has
  // to end with a null.
  std::vector<char*> arguments;
  for (std::string& word : words) arguments.push_back(word.data());
  arguments.push_back(nullptr);
  // A file instead of a pipe takes any amount of output while nobody reads, so waiting for the
  // child first can't block it.
  const std::unique_ptr<FILE, int (*)(FILE*)> output(std::tmpfile(), std::fclose);
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  posix_spawn_file_actions_adddup2(&actions, fileno(output.get()), STDOUT_FILENO);
  pid_t child = 0;
  // Holds the error of the spawn at first, then the child's exit status. Either one, if not 0,
  // skips the reading below and leaves the story at "failed".
  int status = posix_spawn(&child, "/proc/self/exe", &actions, nullptr, arguments.data(), environ);
  posix_spawn_file_actions_destroy(&actions);
  if (status == 0) waitpid(child, &status, 0);

  Story story;
  // The child wrote through the same open file, so the position stands at the end of its output.
  std::rewind(output.get());
  for (char text[256]; status == 0 && std::fgets(text, sizeof text, output.get());) {
    std::istringstream line(text);
    std::string kind;
    line >> kind;
    if (kind == "end") line >> story.outcome >> story.gold >> story.crates >> story.seconds;
    if (kind == "feet") line >> story.ownFeet >> story.partnersFeet;
    // A line counts only if both numbers can be read.
    if (Stall stall; kind == "stall" && line >> stall.from >> stall.to)
      story.stalls.push_back(stall);
    if (Story::Look look; kind == "boss" && line >> look.time >> look.health)
      story.looks.push_back(look);
  }
  return story;
}

// In which nobody stood still. The stalls are sorted by their start.
double TimeAwake(double from, double to, const std::vector<Stall>& stalls) {
  double awake = 0;
  for (const Stall& stall : stalls) {
    awake += std::max(std::min(stall.from, to) - from, 0.0);
    from = std::max(from, stall.to);
  }
  return awake + std::max(to - from, 0.0);
}

// The longest time until the other saw the boss as weak as this one had.
double LongestLag(const Story& one, const Story& other, const std::vector<Stall>& stalls) {
  double longest = 0;
  // Moves only forward, which works because the health in one's looks falls with time. If one saw
  // 0.5 at 20 s, and the other 0.51 at 20.1 s and 0.501 at 20.4 s, the first is above 0.502 and is
  // passed over, the second ends the search: a lag of 0.4 s.
  auto caughtUp = other.looks.begin();
  for (const Story::Look& look : one.looks) {
    while (caughtUp != other.looks.end() && caughtUp->health > look.health + kRounding) ++caughtUp;
    // The other never saw the boss this weak. That doesn't count as lag here; AgreeOnBoss looks at
    // the last health of both instead.
    if (caughtUp == other.looks.end()) break;
    longest = std::max(longest, TimeAwake(look.time, caughtUp->time, stalls));
  }
  return longest;
}

// A race has one winner and one loser, so the outcomes must differ, and the stake must have gone
// from the one to the other.
bool AgreeOnRace(const Story& a, const Story& b) {
  const auto isPaid = [](const Story& story) {
    return story.gold == (story.outcome == "won" ? Contestant::kStake : -Contestant::kStake);
  };
  return a.outcome != b.outcome && isPaid(a) && isPaid(b);
}

bool AgreeOnBoss(const Story& a, const Story& b, std::vector<Stall> stalls) {
  // Without a look there is nothing to compare, and isSound below reads the last one.
  if (a.looks.empty() || b.looks.empty()) return false;
  for (const Story* story : {&a, &b})
    stalls.insert(stalls.end(), story->stalls.begin(), story->stalls.end());
  // The server's stalls and those of both games are now in one list, in the order that TimeAwake
  // needs.
  std::ranges::sort(stalls, {}, &Stall::from);
  const double lag = std::max(LongestLag(a, b, stalls), LongestLag(b, a, stalls));
  std::printf(
      "one saw the boss's health at most %.2f s after the other (%.2f s with the machine's "
      "stalls)\n",
      lag, std::max(LongestLag(a, b, {}), LongestLag(b, a, {})));

  std::printf(
      "feet slip for %.0f and %.0f frames a minute, on the partner's screen for %.0f and %.0f\n",
      a.ownFeet, b.ownFeet, b.partnersFeet, a.partnersFeet);

  // Each winner draws his own prize: gold or a crate.
  const auto isSound = [isWon = a.outcome == "won"](const Story& story) {
    // The boss must be at exactly 0 after a win and above it after a loss. A win is worth 3000 in
    // either form, 3000 gold or no gold and 1 crate; a loss brings nothing.
    return (story.looks.back().health == 0) == isWon && story.traffic <= kMostTraffic &&
           story.gold + story.crates * kCoOpGold == (isWon ? kCoOpGold : 0);
  };
  return a.outcome == b.outcome && lag <= kLongestLag && isSound(a) && isSound(b);
}

std::string Summary(const Story& story) {
  return Text(story.outcome, " with ", story.gold > 0 ? "+" : "", story.gold, " gold",
              story.crates > 0 ? Text(" and ", story.crates, " crate") : "");
}

// Holds a game to real time, and prints what it sees.
class Reporter {
 public:
  Reporter(Session& game, std::filesystem::path shots) : game_(game), shots_(std::move(shots)) {}

  bool WaitUntil(const std::function<bool()>& isOver, float seconds = 20) {
    // The comma runs the work between frames first, before each question whether the wait is over.
    return game_.WaitUntil([&] { return BetweenFrames(), isOver(); }, seconds);
  }
  double OwnFeet() const { return own_.SlipsPerMinute(); }
  double PartnersFeet() const { return partner_.SlipsPerMinute(); }

 private:
  void BetweenFrames() {
    // Each frame's time is reckoned from the start, not from the last frame, so small delays don't
    // add up: frame 90 is due at 1.5 s. After a stall the due times lie in the past, and the game
    // runs without sleep until it has caught up.
    std::this_thread::sleep_until(start_ + std::chrono::microseconds(++frame_ * 1'000'000 / 60));
    if (const auto stall = watch_.SinceLastAsked())
      std::printf("stall %.3f %.3f\n", stall->from, stall->to);
    // The exchange stores the health whether or not it changed, so a line is printed only for a
    // change. The stored value starts at 0, so the first sight of a living boss is printed too.
    if (const Ref<BossFrame> boss = BossOfScene();
        boss && std::exchange(health_, boss->HP) != boss->HP)
      std::printf("boss %.3f %.5f\n", Now(), boss->HP / boss->MaxHP());
    if (IsGameRunning())
      for (const Ref<BaseCharactor>& korrin : Game().ListKorrin)
        if (const Ref<PlayerMain> soldier = korrin.As<PlayerMain>(); soldier && soldier->IsInit())
          (soldier->IsRemotePlayer ? partner_ : own_).Look(*soldier);
    // One picture every 5 s. Counting from 1000 keeps the names in order when sorted: frame 300
    // gives 1005.png.
    if (!shots_.empty() && frame_ % kFramesPerShot == 0)
      game_.Shoot(shots_ / Text(1000 + frame_ / 60, ".png"));
  }

  Session& game_;
  const std::filesystem::path shots_;
  const Clock::time_point start_ = Clock::now();
  long frame_ = 0;
  StallWatch watch_;
  FeetWatch own_, partner_;
  float health_ = 0;  // of the boss, as last printed
};

}  // namespace

bool PlayMatch(Arguments& arguments) {
  const int seed = arguments.Number("--seed", 1);
  const Relay::Line line{arguments.Number("--loss", 0), arguments.Number("--delay", 0)};
  const std::filesystem::path shots = arguments.Value("--shots");
  const std::string mode = arguments.Word();
  arguments.Finish();
  const bool isCoOp = IsCoOp(mode);

  platform::RoomServer server(Text(platform::RoomServer::kThisMachine, ":0"));
  // Written by the serving thread alone, and read only after that thread has been joined, so it
  // needs no lock.
  std::vector<Stall> stalls;
  std::jthread serving([&](std::stop_token stop) {
    for (StallWatch watch; !stop.stop_requested(); server.Step(/*waitMilliseconds=*/20))
      if (const auto stall = watch.SinceLastAsked()) stalls.push_back(*stall);
  });
  Story stories[2];
  const auto play = [&](int index) {
    Relay relay(server.port(), line, seed + index);
    // Doubling keeps the seeds of different matches apart: seed 3 gives the games 6 and 7, seed 4
    // gives 8 and 9. The relay exists by now, since the child is told its port.
    stories[index] = Follow({"play", "contestant", mode, "--seed", Text(2 * seed + index),
                             "--rooms", Text(platform::RoomServer::kThisMachine, ':', relay.port()),
                             "--shots", shots.empty() ? "" : shots / Text(index + 1)});
    relay.Stop();
    stories[index].traffic = relay.PeakToServer() / 1000;
  };
  std::jthread first(play, 0);
  play(1);
  first.join();
  // Assigning an empty thread asks the old one to stop and joins it; only then are the stalls
  // complete.
  serving = {};

  const auto& [a, b] = stories;
  // Two failed games would have equal outcomes, so they are ruled out first.
  const bool agree = a.outcome != "failed" && b.outcome != "failed" &&
                     (isCoOp ? AgreeOnBoss(a, b, stalls) : AgreeOnRace(a, b));
  std::printf("%s: %s, %s, after %.0f s, at most %.1f kB/s sent: %s\n", mode.c_str(),
              Summary(a).c_str(), Summary(b).c_str(), std::max(a.seconds, b.seconds),
              std::max(a.traffic, b.traffic), agree ? "they agree" : "THEY DISAGREE");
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
  Reporter reporter(game, shots);
  // A match against bots counts as none, as the partner would be missing from it. The exception
  // means that no "end" line is printed.
  if (!reporter.WaitUntil(Contestant::IsMatchOn, kLongestStart) || Room().isOffline())
    throw std::runtime_error(
        Text("no match began; he is in ", game.world().sceneName(), " with ",
             Room().isOffline() ? "bots" : Text(Room().players().size(), " in the room")));
  const double began = Now();
  if (!reporter.WaitUntil([] { return Contestant::Outcome().has_value(); }, kLongestMatch))
    throw std::runtime_error("the match does not end");

  const EndMission outcome = *Contestant::Outcome();
  const bool isWon = outcome == EndMission::PvPWin || outcome == EndMission::CoOpWin;
  std::printf("end %s %d %d %.1f\n", isWon ? "won" : "lost", game.GoldGained(), game.CratesGained(),
              Now() - began);
  std::printf("feet %.0f %.0f\n", reporter.OwnFeet(), reporter.PartnersFeet());
  // Gives the room up to the default 20 s to close; the match is already told, so the answer
  // doesn't matter.
  reporter.WaitUntil([] { return !Room().IsOn(); });
  game.Wait(10);
  if (!shots.empty()) game.Shoot(shots / "result.png");
  // Losing is no failure here: the verdict belongs to PlayMatch, which hears both sides.
  return true;
}

}  // namespace game
