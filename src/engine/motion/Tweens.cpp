/*
 * Keeps the running plans and moves each on once a step. Start appends a plan, Step lets Advance
 * read, blend and write its values, and ForgetEnded then moves finished plans to the spares.
 * Ending a tween only sets `isOver`, so plans stay in place while callbacks run.
 */
#include "engine/motion/Tweens.h"

#include <algorithm>

namespace engine {
namespace {

constexpr double kTolerance = 1e-4;  // s: sixty frames of 1/60 s make one second

TweenedProperty::Values Between(const TweenedProperty::Values& from,
                                const TweenedProperty::Values& to, float t) {
  TweenedProperty::Values values;
  for (size_t i = 0; i < values.size(); ++i) values[i] = Lerp(from[i], to[i], t);
  return values;
}

// How far the present way has come, 0 to 1, from the side on which the tween started.
float Progress(const TweenPlan& plan) {
  const double done = plan.elapsed / plan.seconds;
  // At the end the division may fall just short of a whole number, so the last way counts as
  // complete: two ways back and forth give way 1, t = 1 and a result of exactly 0.
  const int way = plan.isOver ? plan.ways - 1 : static_cast<int>(done);
  const float t = plan.isOver ? 1 : static_cast<float>(done - way);
  return plan.turnsBack && way % 2 == 1 ? 1 - t : t;
}

}  // namespace

Tween Tweens::Start(SceneObject& object, const TweenedProperty* property,
                    const TweenedProperty::Values& to, float seconds) {
  // Shared by all worlds and growing, so the list stays sorted by id for the search in Find.
  static long lastId = 0;
  std::unique_ptr<TweenPlan> plan;
  if (spare_.empty()) {
    plan = std::make_unique<TweenPlan>();
  } else {
    plan = std::move(spare_.back());
    spare_.pop_back();
  }
  plan->id = ++lastId;
  plan->object = object;
  plan->property = property;
  plan->to = to;
  // At least one frame, as Progress divides by it.
  plan->seconds = std::max(seconds, kFrameTime);
  running_.push_back(std::move(plan));
  return Tween(lastId);
}

TweenPlan* Tweens::Find(Tween tween) const {
  const auto found = std::lower_bound(running_.begin(), running_.end(), tween.id_,
                                      [](const auto& plan, long id) { return plan->id < id; });
  const bool isRunning = found != running_.end() && (*found)->id == tween.id_ && !(*found)->isOver;
  return isRunning ? found->get() : nullptr;
}

void Tweens::Step(float seconds) {
  const size_t count = running_.size();  // those that start now begin in the next frame
  for (size_t i = 0; i < count; ++i) {
    // Callbacks may start tweens and make the vector move its pointers, but the plan itself stays
    // where it is.
    TweenPlan& plan = *running_[i];
    if (!plan.object) plan.isOver = true;
    if (plan.isOver || plan.isPaused || (!plan.ignoresHold && plan.object->IsHeld())) continue;
    // A tween that fails ends here instead of failing again in each frame.
    if (!Guarded("tween", [&] { Advance(plan, seconds); })) plan.isOver = true;
  }
  ForgetEnded();
}

void Tweens::Advance(TweenPlan& plan, float seconds) {
  plan.elapsed += seconds;
  if (plan.elapsed < kTolerance) return;
  // Read only now, so that changes made during the delay count.
  if (plan.property && !plan.hasBegun) {
    plan.from = plan.property->read(*plan.object);
    if (plan.property->isAngle) plan.to[0] = plan.from[0] + DeltaAngle(plan.from[0], plan.to[0]);
  }
  plan.hasBegun = true;
  // Two ways of 0.5 s end once 0.9999 s have passed.
  const bool isLast =
      plan.ways != Tween::kForever && plan.elapsed > plan.ways * plan.seconds - kTolerance;
  // Set before the callbacks, to which the handle of a finished tween already looks over.
  plan.isOver = isLast;
  const float t = Progress(plan);
  const auto values =
      Between(plan.from, plan.to, plan.curve.IsEmpty() ? Eased(plan.ease, t) : plan.curve.At(t));
  if (plan.property) plan.property->write(*plan.object, values);
  if (plan.eachStep) plan.eachStep(values[0]);
  if (isLast && plan.then) plan.then();
}

void Tweens::ForgetEnded() {
  size_t kept = 0;
  for (auto& plan : running_) {
    // Clearing the plan also lets go of what its callbacks hold and readies it for Start.
    if (plan->isOver) {
      *plan = {};
      spare_.push_back(std::move(plan));
    } else {
      // Closes the gaps without changing the order, on which Find relies.
      running_[kept++] = std::move(plan);
    }
  }
  running_.resize(kept);
}

}  // namespace engine
