#pragma once

#include <bitset>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Math.h"

namespace engine {

// The keys that the game knows. Back is Escape on a desktop.
enum class Key {
  Back, Space, Enter, Left, Right, Up, Down,
  A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
  F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
  Count
};

// One finger on the screen, or the mouse with its button held. Positions are pixels from the
// bottom left corner of the screen.
struct Touch {
  enum class Phase { Began, Moved, Held, Ended };
  int finger = 0;
  Vec2 position;
  Phase phase = Phase::Began;
};

// The mouse wheel in one frame.
struct Wheel {
  Vec2 position;      // pixels, as of a touch
  float notches = 0;  // away from the player
};

class Input;

// Where keys and touches come from: the device, a script, or nowhere.
class InputSource {
 public:
  virtual ~InputSource() = default;
  // Called once a frame; reports through `SetKey` and `SetTouch`.
  virtual void Poll(Input& input) = 0;
};

// What the player does in this frame.
class Input {
 public:
  bool IsHeld(Key key) const { return held_[Index(key)]; }
  bool WentDown(Key key) const { return held_[Index(key)] && !before_[Index(key)]; }
  bool WentUp(Key key) const { return !held_[Index(key)] && before_[Index(key)]; }
  const std::vector<Touch>& touches() const { return touches_; }
  // What was typed as text in this frame; '\b' takes the last character back, '\n' ends the line.
  const std::string& typed() const { return typed_; }
  const Wheel& wheel() const { return wheel_; }

  void BeginFrame(InputSource* source);
  void SetKey(Key key, bool isHeld) { held_[Index(key)] = isHeld; }
  void SetTouch(int finger, Vec2 position, bool isDown);
  void Type(std::string_view text) { typed_ += text; }
  void TurnWheel(Vec2 position, float notches) { wheel_ = {position, wheel_.notches + notches}; }

 private:
  static constexpr size_t Index(Key key) { return static_cast<size_t>(key); }
  std::bitset<static_cast<size_t>(Key::Count)> held_;
  std::bitset<static_cast<size_t>(Key::Count)> before_;
  std::vector<Touch> touches_;
  std::string typed_;
  Wheel wheel_;
};

}  // namespace engine
