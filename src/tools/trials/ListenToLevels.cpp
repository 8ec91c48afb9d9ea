/*
 * Has the scripted player fight in each chosen scene, records the sound and prints one line of
 * balance for it. ShareOut spreads the scenes, Listen() plays and measures one, and take prints
 * its line. The trial only measures and judges nothing, so it returns true however the fights end.
 */
#include "tools/trials/ListenToLevels.h"

#include <cstdio>
#include <memory>
#include <string>
#include <vector>

#include "bosses/BossKinds.h"
#include "engine/World.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "tools/Hearing.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/ShareOut.h"

namespace game {
namespace {

Balance Listen(const std::string& scene, int seed, const Conditions& conditions, bool isDetailed,
               const std::string& file) {
  const auto player = std::make_shared<ScriptedPlayer>();
  // A name is tried as a boss first; one that is no boss is started as a level.
  const BossKind* boss = FindBossKind(scene);
  const auto fight = boss ? StartBoss(*boss, seed, player, conditions)
                          : StartLevel(scene, seed, player, conditions);
  // Recording has to begin before the first frame, or the opening sounds would be missing. The
  // reference stays with the running recording and fills up during the loop below.
  const SoundRecording& heard = fight->world().Get<Sounds>().Record();
  // The body is empty because Frame() does the work and returns false when the fight is over.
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
  const Conditions conditions = arguments.OfFight();
  const int seed = arguments.Number("--seed", 1);
  const std::string file = arguments.Value("--wav");
  const std::vector<std::string> scenes = ChosenScenes(arguments.Word(""));
  arguments.Finish();
  // The list of sounds and the file are for a single scene only; several scenes would all write to
  // the same file.
  const bool isOne = scenes.size() == 1;
  const auto take = [&scenes](int job, const Balance& balance) {
    // The part held back is a fraction, so 0.125 is printed as 12.5%.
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
