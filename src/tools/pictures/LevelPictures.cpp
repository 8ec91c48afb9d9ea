#include <algorithm>
#include <filesystem>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Text.h"
#include "engine/World.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"
#include "tools/pictures/Pictures.h"

namespace game {

// Each level early, in its middle and near its end, as the scripted player passes through.
namespace {

constexpr float kMoments[] = {0.2f, 0.55f, 0.88f};  // of the time that he takes
constexpr int kSmallWidth = 640, kSmallHeight = 360;

// Returns how many frames were played. `look` is told the number of each.
int PlayUnhurt(const std::string& scene, const std::function<void(World&, int)>& look) {
  Playthrough game(/*seed=*/1, std::make_shared<ScriptedPlayer>());
  PrepareLevel(scene);
  game.Start(scene);
  int frames = 0;
  while (game.Frame()) {
    if (!IsGameRunning()) continue;
    LocalSoldier().HP = LocalSoldier()._PlayerData->HPMax();
    look(game.world(), ++frames);
  }
  return frames;
}

void ShootSmall(World& world, const std::filesystem::path& file) {
  Screen screen(kSmallWidth, kSmallHeight);
  world.Get<Drawing>().DrawOn(screen);
  if (!screen.SaveShot(file)) throw std::runtime_error(Text("cannot write ", file.string()));
}

}  // namespace

void LevelPictures(const std::filesystem::path& folder, std::string_view only) {
  std::filesystem::create_directories(folder);
  const std::vector<std::string> scenes = LevelScenes();
  const bool isOneScene = std::ranges::find(scenes, only) != scenes.end();
  for (const std::string& scene : scenes) {
    if (isOneScene ? scene != only : scene.find(only) == std::string::npos) continue;
    const float frames = static_cast<float>(PlayUnhurt(scene, [](World&, int) {}));
    size_t taken = 0;
    PlayUnhurt(scene, [&](World& world, int frame) {
      if (taken < std::size(kMoments) && static_cast<float>(frame) >= kMoments[taken] * frames)
        ShootSmall(world, folder / Text(scene, "-", ++taken, ".png"));
    });
  }
}

}  // namespace game
