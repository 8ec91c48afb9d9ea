#pragma once

#include <functional>

#include "engine/Math.h"
#include "engine/motion/Curve.h"

namespace engine {

class SceneObject;

// A change over some seconds of game time:
//   gate = Tween::MoveLocalX(door, 0, 5).With(Ease::SineInOut).Then([this] { OpenMap(); });
// It belongs to its object, ends without a word when that is destroyed, and stands still while that
// is held. It starts from what it finds when its delay is over. Of several tweens that change the
// same, the latest wins.
class Tween {
 public:
  static constexpr int kForever = 0;

  static Tween Move(SceneObject& object, Vec2 to, float seconds);  // in the world
  static Tween MoveX(SceneObject& object, float to, float seconds);
  static Tween MoveY(SceneObject& object, float to, float seconds);
  static Tween MoveLocal(SceneObject& object, Vec2 to, float seconds);
  static Tween MoveLocalX(SceneObject& object, float to, float seconds);
  static Tween MoveLocalY(SceneObject& object, float to, float seconds);
  static Tween Scale(SceneObject& object, Vec2 to, float seconds);
  static Tween Turn(SceneObject& object, float toDegrees, float seconds);  // the shortest way round
  static Tween Recolor(SceneObject& object, const Color& to, float seconds);
  static Tween Fade(SceneObject& object, float toAlpha, float seconds);
  static Tween Value(SceneObject& owner, float from, float to, float seconds,
                     std::function<void(float)> eachStep);

  static void CancelAllOf(const SceneObject& object);
  static bool IsAnyRunningOn(const SceneObject& object);

  // The empty handle, or one of a tween that is over, does nothing.
  Tween() = default;
  Tween& With(Ease ease);
  Tween& With(Curve curve);  // over the time 0 to 1
  Tween& Delay(float seconds);
  Tween& Repeat(int times = kForever);  // each time from the start
  Tween& BackAndForth(int ways = kForever);
  Tween& EvenWhileHeld();
  Tween& Then(std::function<void()> call);  // after the last way, not when cancelled

  void Pause();
  void Resume();
  void Cancel();
  bool IsRunning() const;  // paused ones too

 private:
  friend class Tweens;
  explicit Tween(long id) : id_(id) {}
  template <class Change>
  Tween& Set(const Change& change);

  long id_ = 0;
};

}  // namespace engine
