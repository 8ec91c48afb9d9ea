#include "tools/UnseenWindow.h"

#include "core/data/SceneString.h"
#include "engine/World.h"
#include "engine/draw/Drawing.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

// A scene that has just taken over was never drawn: the last one still stands on the screen. Play
// lies behind its loading panel at first, and in the dark between two maps of a race. Behind the
// title the menu's pages are sent on purpose.
bool IsWaitFelt(const World& world) {
  const Ref<GameManager>& game = GameManager::Instance();
  return world.levelTime() > 0 && world.sceneName() != SceneString::SPLASHSREEN &&
         (!game || (game->isInit && LevelCamera().isInit));
}

}  // namespace

UnseenWindow::Cost UnseenWindow::Draw(World& world) {
  const double painted = tally_.painted;
  const int batches = screen_.batches();
  world.Get<Drawing>().DrawOn(screen_);
  const double pixels = tally_.size().x * tally_.size().y;
  return {(tally_.painted - painted) / pixels, screen_.batches() - batches};
}

void UnseenWindow::Follow(World& world) {
  if (isWaitFelt_)
    for (const std::string& page : tally_.sent) latePages_.push_back(Text(scene_, ": ", page));
  tally_.sent.clear();
  scene_ = world.sceneName();
  isWaitFelt_ = IsWaitFelt(world);
  world.Get<Drawing>().SetScreen(&screen_);
}

}  // namespace game
