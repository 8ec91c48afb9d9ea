#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/Math.h"
#include "engine/app/InputChange.h"

struct SDL_Window;
struct SDL_KeyboardEvent;
union SDL_Event;

namespace engine {

// The game's window, and what the player does in it. The mouse counts as a finger.
class Window : public InputSource {
 public:
  // Throws if there is no display.
  explicit Window(const std::string& title);
  ~Window() override;

  SDL_Window& handle() const { return *window_; }
  Vec2 Size() const;  // pixels that the game fills

  // Takes in what happened since the last call.
  void ReadEvents();
  // Sleeps until something happens, but no longer than that.
  void WaitForEvents(double seconds);
  void Poll(Input& input) override;

  bool isClosed() const { return isClosed_; }
  // The player is in another window.
  bool isLeft() const { return isLeft_; }

 private:
  void Read(const SDL_Event& event);
  void ReadKey(const SDL_KeyboardEvent& event);
  void Leave();
  void SwitchFullscreen();
  // `place` goes from (0, 0), top left, to (1, 1).
  void NoteFinger(std::int64_t device, Vec2 place, bool isDown);

  SDL_Window* window_ = nullptr;
  std::vector<InputChange> changes_;
  std::string typed_;
  Wheel wheel_;
  std::vector<std::int64_t> fingers_;  // the device's numbers of the fingers that are down
  bool isClosed_ = false;
  bool isLeft_ = false;
};

}  // namespace engine
