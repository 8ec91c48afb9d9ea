#include "tools/trials/ListenToLevels.h"

#include <cstdio>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include "bosses/BossKinds.h"
#include "engine/World.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "tools/BossFight.h"
#include "tools/Hearing.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/PlayLevel.h"
#include "tools/trials/ShareOut.h"

namespace game {
namespace {

std::unique_ptr<Playthrough> Begin(const std::string& name, int seed,
                                   const Conditions& conditions) {
  const auto player = std::make_shared<ScriptedPlayer>();
  const BossKind* boss = FindBossKind(name);
  if (!boss) return StartLevel(name, seed, player, conditions);
  if (conditions.gun) throw std::invalid_argument("bosses are fought with the first gun");
  auto fight = std::make_unique<Playthrough>(seed, player, conditions.screen);
  PrepareBossFight(*boss, conditions.mode);
  fight->Start(std::string(boss->scene));
  return fight;
}

Balance Listen(const std::string& scene, int seed, const Conditions& conditions, bool isDetailed,
               const std::string& file) {
  const auto fight = Begin(scene, seed, conditions);
  const SoundRecording& heard = fight->world().Get<Sounds>().Record();
  while (fight->Frame()) {
  }
  if (!file.empty()) heard.WriteWav(file);
  if (isDetailed)
    for (const auto& [path, times, loudness] : SoundsIn(heard))
      std::printf("%6d times %6.1f LUFS  %s\n", times, loudness, path.c_str());
  std::fflush(stdout);
  return BalanceOf(heard);
}

}  // namespace

bool ListenToLevels(Arguments& arguments) {
  const Conditions conditions = ReadConditions(arguments);
  const int seed = arguments.Number("--seed", 1);
  const std::string file = arguments.Value("--wav");
  const std::vector<std::string> scenes = ChosenScenes(arguments.Word(""));
  arguments.Finish();
  const bool isOne = scenes.size() == 1;
  const auto take = [&scenes](int job, const Balance& balance) {
    std::printf("%-10s %5.1f LUFS, the gun %4.1f dB over the music, held back for %4.1f%%\n",
                scenes[job].c_str(), balance.loudness, balance.gunOverMusic,
                100 * balance.heldBack);
    std::fflush(stdout);
  };
  ShareOut<Balance>(
      static_cast<int>(scenes.size()),
      [&](int job) { return Listen(scenes[job], seed, conditions, isOne, isOne ? file : ""); },
      take);
  return true;
}

}  // namespace game
