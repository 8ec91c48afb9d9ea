#pragma once

#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// The whole game without a window, and a user's hand on it. Whatever the hand cannot do, such as
// click on what is hidden or covered, throws.
class Session {
 public:
  struct Setup {
    std::uint64_t seed = 1;
    Vec2 screen{1280, 720};  // pixels
  };

  Session() : Session(Setup{}) {}
  explicit Session(const Setup& setup);
  ~Session();

  World& world() { return *world_; }
  SteppedClock& clock() { return *clock_; }  // goes on with the frames

  // Without a name the game starts as it does for a player, and the wait for the menu is included.
  void Start(std::string_view scene = {});
  // Ends the program without notice, as a dead battery does, and starts it again on what it saved.
  void Restart(std::string_view scene = {});

  std::function<void()> beforeFrame;  // what else goes on meanwhile
  void Frame();
  void Wait(float seconds);
  bool WaitUntil(const std::function<bool()>& isOver, float seconds = 20);  // false: it never was
  void WaitForScene(std::string_view name);

  // The active object that a finger can reach and whose path ends so: "Settings/Close".
  Ref<SceneObject> Find(std::string_view pathEnd);
  std::vector<Ref<SceneObject>> Pressables();  // all that a finger can reach
  // Waits a few seconds for it to come within reach.
  void Click(std::string_view pathEnd);
  void Click(const SceneObject& object);
  void Tap(Vec2 pixels);
  void Drag(Vec2 fromPixels, Vec2 toPixels, float seconds = 0.3f);
  void Press(Key key);
  void Type(std::string_view text);
  // Does something to the input in the next frame, and runs that frame.
  void Act(std::function<void(Input&)> act);
  // Lets another play from now on, such as the scripted player; nobody takes the keys back.
  void HandOver(std::shared_ptr<InputSource> player);

  Vec2 PixelsOf(const SceneObject& object);  // its middle
  void Shoot(const std::filesystem::path& file);

 private:
  struct Hand;
  bool IsInReach(const SceneObject& object);
  void Boot(std::shared_ptr<Preferences> preferences);
  void End();

  Setup setup_;
  std::shared_ptr<SteppedClock> clock_ = std::make_shared<SteppedClock>();
  std::shared_ptr<FileStore> saves_ = std::make_shared<MemoryFiles>();
  std::shared_ptr<Hand> hand_;
  std::optional<World> world_;
  long frames_ = 0;
};

}  // namespace game
