// Lets the scripted player play a level without a window, and tells how it went.
#include <charconv>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <string_view>

#include "AllComponents.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "rtl_text/UltimatePersianRTL.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"

namespace game {
namespace {

constexpr const char* kUsage =
    "./test play LEVEL [--seed N] [--still] [--shots DIR]\n"
    "  --still   he only stands there\n"
    "  --shots   writes a picture of every second\n";

struct Plan {
  std::string level;
  std::uint64_t seed = 1;
  bool isStill = false;
  std::filesystem::path shots;
};

bool ReadPlan(int count, char** arguments, Plan& plan) {
  for (int i = 1; i < count; ++i) {
    const std::string_view option = arguments[i];
    if (option == "--still") {
      plan.isStill = true;
    } else if (option == "--shots" && i + 1 < count) {
      plan.shots = arguments[++i];
    } else if (option == "--seed" && i + 1 < count) {
      const std::string_view number = arguments[++i];
      const char* const end = number.data() + number.size();
      const auto read = std::from_chars(number.data(), end, plan.seed);
      if (read.ec != std::errc() || read.ptr != end) return false;
    } else if (plan.level.empty() && !option.starts_with("-")) {
      plan.level = option;
    } else {
      return false;
    }
  }
  return !plan.level.empty();
}

void Shoot(World& world, Screen& screen, const std::filesystem::path& folder) {
  world.Get<Drawing>().DrawOn(screen);
  char name[16];
  std::snprintf(name, sizeof name, "%03d.png", static_cast<int>(std::lround(world.levelTime())));
  screen.SaveShot(folder / name);
}

const char* NameOf(EGamePlay state) {
  return state == EGamePlay::WIN ? "won" : state == EGamePlay::LOST ? "lost" : "not finished";
}

int Play(const Plan& plan) {
  if (!plan.shots.empty()) std::filesystem::create_directories(plan.shots);
  const auto start = std::chrono::steady_clock::now();
  Screen screen(1280, 720);
  Playthrough game(plan.seed, plan.isStill ? nullptr : std::make_shared<ScriptedPlayer>());
  game.Start(plan.level);
  for (long frame = 1; game.Frame(); ++frame)
    if (!plan.shots.empty() && frame % 60 == 0) Shoot(game.world(), screen, plan.shots);
  const std::chrono::duration<float> taken = std::chrono::steady_clock::now() - start;

  const Playthrough::Score& score = game.score();
  std::printf(
      "%s: %s in %.0f s, %d kills, %.0f damage taken, %d coins, %d stars"
      " (%.0f times real time, %d errors)\n",
      plan.level.c_str(), NameOf(score.state), score.seconds, score.kills, score.damage,
      score.coins, score.stars, game.world().levelTime() / taken.count(), Log::guardsCaught);
  const bool isOver = score.state == EGamePlay::WIN || score.state == EGamePlay::LOST;
  return isOver && Log::guardsCaught == 0 ? 0 : 1;
}

}  // namespace
}  // namespace game

int main(int count, char** arguments) {
  game::Plan plan;
  if (!game::ReadPlan(count, arguments, plan)) {
    std::fputs(game::kUsage, stderr);
    return 2;
  }
  game::AddAllComponents();
  game::UltimatePersianRTL::Initialize();
  return game::Play(plan);
}
