/*
 * Prints the mistakes found in the chosen levels, one to a line with the scene's name, then their
 * number. It returns true only if there are none.
 */
#include "tools/trials/CheckLevels.h"

#include <cstdio>
#include <string>
#include <vector>

#include "engine/FileStore.h"
#include "tools/levels/CampaignCheck.h"
#include "tools/levels/LevelCheck.h"
#include "tools/levels/LevelTrial.h"
#include "tools/trials/Arguments.h"

namespace game {

bool CheckLevels(Arguments& arguments) {
  const std::string only = arguments.Word("");
  arguments.Finish();
  size_t count = 0;
  for (const std::string& scene : only.empty() ? LevelScenes() : ChosenScenes(only)) {
    for (const std::string& mistake : CheckLevel(scene)) {
      std::printf("%s: %s\n", scene.c_str(), mistake.c_str());
      ++count;
    }
  }
  // What the whole campaign leaves unused says nothing about a single level, so it is looked for
  // only without a name. Each find counts as a mistake.
  if (only.empty()) {
    for (const std::string& unused : UnusedInCampaign(*OpenContent())) {
      std::printf("no level holds %s\n", unused.c_str());
      ++count;
    }
  }
  std::printf("%zu mistakes\n", count);
  return count == 0;
}

}  // namespace game
