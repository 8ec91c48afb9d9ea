#pragma once

#include <array>
#include <functional>
#include <memory>
#include <vector>

#include "engine/World.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Tween.h"

namespace engine {

// What a tween changes of its object.
struct TweenedProperty {
  using Values = std::array<float, 4>;
  Values (*read)(SceneObject& object);
  void (*write)(SceneObject& object, const Values& values);
  bool isAngle = false;

  static const TweenedProperty kPosition, kX, kY, kLocalPosition, kLocalX, kLocalY, kScale, kTurn,
      kColor, kAlpha;
};

struct TweenPlan {
  long id = 0;
  Ref<SceneObject> object;
  const TweenedProperty* property = nullptr;  // without one, only `eachStep` gets the value
  TweenedProperty::Values from{};
  TweenedProperty::Values to{};
  double elapsed = 0;  // s; below 0 during the delay
  float seconds = 1;   // one way
  int ways = 1;
  Ease ease = Ease::Linear;
  Curve curve;  // in place of `ease`
  bool turnsBack = false;
  bool ignoresHold = false;
  bool isPaused = false;
  bool hasBegun = false;
  bool isOver = false;
  std::function<void(float)> eachStep;
  std::function<void()> then;
};

// Runs all tweens, in the order in which they were started.
class Tweens : public System {
 public:
  static constexpr Place kPlace = Place::Tweens;
  explicit Tweens(World&) {}
  void Step(float seconds) override;

  Tween Start(SceneObject& object, const TweenedProperty* property,
              const TweenedProperty::Values& to, float seconds);
  TweenPlan* Find(Tween tween) const;  // null when it is over
  template <class Visit>
  void ForEachOf(const SceneObject& object, const Visit& visit) const {
    for (const auto& plan : running_)
      if (!plan->isOver && plan->object == &object) visit(*plan);
  }

 private:
  void Advance(TweenPlan& plan, float seconds);
  void ForgetEnded();

  std::vector<std::unique_ptr<TweenPlan>> running_;  // their ids grow
  std::vector<std::unique_ptr<TweenPlan>> spare_;    // used again, so that play does not allocate
};

}  // namespace engine
