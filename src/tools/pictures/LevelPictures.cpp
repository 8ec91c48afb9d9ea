/*
 * Plays each level twice with the same seed and a scripted player. The first run just counts
 * frames, and from the counts come three moments; the second run draws the world when it reaches
 * them. This holds only as long as both runs go alike, so `look` must not change the world.
 */
#include <array>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/Text.h"
#include "engine/World.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"
#include "tools/pictures/Album.h"

namespace game {

// Each level early, in its middle and near its end, as the scripted player passes through. Only the
// last picture is of a boss.
namespace {

constexpr int kSmallWidth = 640, kSmallHeight = 360;

// Returns how many frames were played. `look` is told the number of each.
int PlayUnhurt(const std::string& scene, const std::function<void(World&, int)>& look) {
  Playthrough game(/*seed=*/1, std::make_shared<ScriptedPlayer>());
  PrepareLevel(scene);
  game.Start(scene);
  int frames = 0;
  while (game.Frame()) {
    // Frames in which the game is not running are left uncounted, so the numbers measure play
    // alone.
    if (!IsGameRunning()) continue;
    HealSoldier();
    look(game.world(), ++frames);
  }
  return frames;
}

// Example: if the map has not ended by the last of 1000 frames, the moments are about 200, 550 and
// 880. If it ends after 1000 of 1400 frames, they are 300, 750 and 1200, the last one halfway
// through what follows.
std::array<float, 3> FramesToShoot(const std::string& scene) {
  int onTheWay = 0;
  const int all = PlayUnhurt(scene, [&onTheWay](World&, int frame) {
    if (!LevelCamera().isMapEnded) onTheWay = frame;
  });
  const auto way = static_cast<float>(onTheWay);
  if (onTheWay == all) return {0.2f * way, 0.55f * way, 0.88f * way};
  return {0.3f * way, 0.75f * way, (way + static_cast<float>(all)) / 2};
}

void ShootSmall(World& world, const std::filesystem::path& file) {
  Screen screen(kSmallWidth, kSmallHeight);
  world.Get<Drawing>().DrawOn(screen);
  if (!screen.SaveShot(file)) throw std::runtime_error(Text("cannot write ", file.string()));
}

void ShootLevel(const std::string& scene, const std::filesystem::path& folder) {
  const std::array<float, 3> moments = FramesToShoot(scene);
  size_t taken = 0;
  PlayUnhurt(scene, [&](World& world, int frame) {
    // The moments are fractions, so a frame is compared with >= and not for equality. `taken`
    // moves on with each shot, which numbers the files 1 to 3 and keeps a moment from being shot
    // twice.
    if (taken < moments.size() && static_cast<float>(frame) >= moments[taken])
      ShootSmall(world, folder / Text(scene, "-", ++taken, ".png"));
  });
}

}  // namespace

void LevelPictures(Album& album) {
  for (const std::string& scene : LevelScenes())
    album.push_back(
        {scene, [scene](const std::filesystem::path& folder) { ShootLevel(scene, folder); }});
}

}  // namespace game
