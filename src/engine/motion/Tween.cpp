/*
 * Starts tweens and changes them through handles. The static functions place a plan in the Tweens
 * system of the object's world, and the chained calls find that plan by its id and alter it. A
 * handle holds nothing but the id, so its copies steer the same tween, and calls after the end
 * change nothing. The properties are pairs of functions through which a plan reads its start and
 * writes each step.
 */
#include "engine/motion/Tween.h"

#include "engine/motion/Appearance.h"
#include "engine/motion/Tweens.h"

namespace engine {
namespace {

using Values = TweenedProperty::Values;

// The last two values stay 0; they are blended too, but a writer of pairs leaves them out.
Values Pair(Vec2 v) { return {v.x, v.y}; }

}  // namespace

const TweenedProperty TweenedProperty::kPosition{
    [](SceneObject& object) { return Pair(object.position()); },
    [](SceneObject& object, const Values& v) {
      object.SetPosition({v[0], v[1]});
    }};
// Takes y afresh at each write, so that a tween of x can run beside one of y.
const TweenedProperty TweenedProperty::kX{
    [](SceneObject& object) { return Values{object.position().x}; },
    [](SceneObject& object, const Values& v) {
      object.SetPosition({v[0], object.position().y});
    }};
const TweenedProperty TweenedProperty::kY{
    [](SceneObject& object) { return Values{object.position().y}; },
    [](SceneObject& object, const Values& v) {
      object.SetPosition({object.position().x, v[0]});
    }};
const TweenedProperty TweenedProperty::kLocalPosition{
    [](SceneObject& object) { return Pair(object.localPosition()); },
    [](SceneObject& object, const Values& v) {
      object.SetLocalPosition({v[0], v[1]});
    }};
const TweenedProperty TweenedProperty::kLocalX{
    [](SceneObject& object) { return Values{object.localPosition().x}; },
    [](SceneObject& object, const Values& v) {
      object.SetLocalPosition({v[0], object.localPosition().y});
    }};
const TweenedProperty TweenedProperty::kLocalY{
    [](SceneObject& object) { return Values{object.localPosition().y}; },
    [](SceneObject& object, const Values& v) {
      object.SetLocalPosition({object.localPosition().x, v[0]});
    }};
const TweenedProperty TweenedProperty::kScale{
    [](SceneObject& object) { return Pair(object.localScale()); },
    [](SceneObject& object, const Values& v) {
      object.SetLocalScale({v[0], v[1]});
    }};
// The closing `true` marks an angle: from 350 to 10 degrees, the goal becomes 370, and the turn
// goes 20 degrees forward instead of 340 back.
const TweenedProperty TweenedProperty::kTurn{
    [](SceneObject& object) { return Values{object.localRotation()}; },
    [](SceneObject& object, const Values& v) { object.SetLocalRotation(v[0]); }, true};
const TweenedProperty TweenedProperty::kColor{
    [](SceneObject& object) {
      // Needs an Appearance on the object, as kAlpha does.
      const Color color = object.Find<Appearance>()->GetColor();
      return Values{color.r, color.g, color.b, color.a};
    },
    [](SceneObject& object, const Values& v) {
      object.Find<Appearance>()->SetColor({v[0], v[1], v[2], v[3]});
    }};
const TweenedProperty TweenedProperty::kAlpha{
    [](SceneObject& object) { return Values{object.Find<Appearance>()->GetColor().a}; },
    [](SceneObject& object, const Values& v) {
      // Reads the color again at each step, so that changes of red, green and blue by others
      // survive a fade.
      const Ref<Appearance> look = object.Find<Appearance>();
      look->SetColor(look->GetColor().WithAlpha(v[0]));
    }};

namespace {

// Passes the address of the property, which the plan keeps; it has to outlive the tween, as the
// constants above do.
Tween Start(SceneObject& object, const TweenedProperty& property, const Values& to, float seconds) {
  return object.world().Get<Tweens>().Start(object, &property, to, seconds);
}

}  // namespace

Tween Tween::Move(SceneObject& object, Vec2 to, float seconds) {
  return Start(object, TweenedProperty::kPosition, Pair(to), seconds);
}
Tween Tween::MoveX(SceneObject& object, float to, float seconds) {
  return Start(object, TweenedProperty::kX, {to}, seconds);
}
Tween Tween::MoveY(SceneObject& object, float to, float seconds) {
  return Start(object, TweenedProperty::kY, {to}, seconds);
}
Tween Tween::MoveLocal(SceneObject& object, Vec2 to, float seconds) {
  return Start(object, TweenedProperty::kLocalPosition, Pair(to), seconds);
}
Tween Tween::MoveLocalX(SceneObject& object, float to, float seconds) {
  return Start(object, TweenedProperty::kLocalX, {to}, seconds);
}
Tween Tween::MoveLocalY(SceneObject& object, float to, float seconds) {
  return Start(object, TweenedProperty::kLocalY, {to}, seconds);
}
Tween Tween::Scale(SceneObject& object, Vec2 to, float seconds) {
  return Start(object, TweenedProperty::kScale, Pair(to), seconds);
}
Tween Tween::Turn(SceneObject& object, float toDegrees, float seconds) {
  return Start(object, TweenedProperty::kTurn, {toDegrees}, seconds);
}
Tween Tween::Recolor(SceneObject& object, const Color& to, float seconds) {
  return Start(object, TweenedProperty::kColor, {to.r, to.g, to.b, to.a}, seconds);
}
Tween Tween::Fade(SceneObject& object, float toAlpha, float seconds) {
  return Start(object, TweenedProperty::kAlpha, {toAlpha}, seconds);
}

Tween Tween::Value(SceneObject& owner, float from, float to, float seconds,
                   std::function<void(float)> eachStep) {
  // Without a property nothing reads a start, so `from` must be set here. The owner only decides
  // how long the tween lives and when it is held.
  Tween tween = owner.world().Get<Tweens>().Start(owner, nullptr, {to}, seconds);
  return tween.Set([&](TweenPlan& plan) {
    plan.from = {from};
    plan.eachStep = std::move(eachStep);
  });
}

void Tween::CancelAllOf(const SceneObject& object) {
  // Only marks the plans. They leave the list at the end of a step, so a callback may call this
  // while the list is being walked. `then` is not called.
  object.world().Get<Tweens>().ForEachOf(object, [](TweenPlan& plan) { plan.isOver = true; });
}

bool Tween::IsAnyRunningOn(const SceneObject& object) {
  bool isAny = false;
  // Delayed and paused tweens count as well, since only those that are over are skipped.
  object.world().Get<Tweens>().ForEachOf(object, [&isAny](const TweenPlan&) { isAny = true; });
  return isAny;
}

// Runs the change at once or not at all, which is why callers may capture their arguments by
// reference and move out of them.
template <class Change>
Tween& Tween::Set(const Change& change) {
  // Ids begin at 1, so 0 is the empty handle; it returns before a world is needed.
  if (!id_) return *this;
  if (TweenPlan* plan = World::Current().Get<Tweens>().Find(*this)) change(*plan);
  return *this;
}

Tween& Tween::With(Ease ease) {
  return Set([ease](TweenPlan& plan) { plan.ease = ease; });
}
Tween& Tween::With(Curve curve) {
  return Set([&curve](TweenPlan& plan) { plan.curve = std::move(curve); });
}
Tween& Tween::Delay(float seconds) {
  // Sets the clock below zero: after Delay(0.5) it runs from -0.5, and nothing is read or written
  // until it has passed 0. It replaces the time already run, so call it right after the start.
  return Set([seconds](TweenPlan& plan) { plan.elapsed = -seconds; });
}
Tween& Tween::Repeat(int times) {
  // Counts all rounds, the first included: Repeat(3) plays three times.
  return Set([times](TweenPlan& plan) { plan.ways = times; });
}
Tween& Tween::BackAndForth(int ways) {
  return Set([ways](TweenPlan& plan) {
    // Counts single ways, so 2 goes there and back and ends at the start.
    plan.ways = ways;
    plan.turnsBack = true;
  });
}
Tween& Tween::EvenWhileHeld() {
  return Set([](TweenPlan& plan) { plan.ignoresHold = true; });
}
Tween& Tween::Then(std::function<void()> call) {
  // Replaces an earlier callback; a tween that runs forever never reaches it.
  return Set([&call](TweenPlan& plan) { plan.then = std::move(call); });
}

void Tween::Pause() {
  // The clock stands still, also during the delay.
  Set([](TweenPlan& plan) { plan.isPaused = true; });
}
void Tween::Resume() {
  Set([](TweenPlan& plan) { plan.isPaused = false; });
}
void Tween::Cancel() {
  // The object stays as the last step left it.
  Set([](TweenPlan& plan) { plan.isOver = true; });
}
bool Tween::IsRunning() const { return id_ && World::Current().Get<Tweens>().Find(*this); }

}  // namespace engine
