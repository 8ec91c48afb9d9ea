#include "enemies/roster/infantry/DayDu.h"

#include <algorithm>

#include "engine/World.h"
#include "engine/draw/LineRenderer.h"
#include "engine/motion/Smoothing.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

constexpr float kLongest = 20;       // units down to the ground
constexpr float kAboveGround = 1;    // units
constexpr float kSmoothTime = 0.5f;  // s
constexpr float kHangTime = 3;       // s, if nobody lands before
constexpr float kArrived = 0.1f;     // units
constexpr float kLength = 40;        // units
constexpr float kToHull = 1;         // units from the feet of a man who leaves it
constexpr float kAboveView = 1;

}  // namespace

void DayDu::AtCreation() { lines_ = object().FindAllInChildren<LineRenderer>(); }

void DayDu::Init() {
  const Vec2 position = object().position();
  const std::optional<Vec2> ground = GroundBelow(position, kLongest, maskGround);
  posTarget_ =
      ground ? *ground + Vec2{0, kAboveGround} : Vec2{position.x, LevelCamera().Position().y};
  // Out of the sky, or out of a hull that is seen.
  const bool isSeen = position.y < LevelCamera().viewPos.maxY - kAboveView;
  top_ = position.y + (isSeen ? kToHull : kLength);
  veloSmooth_ = {};
  timeShown_ = 0;
  show_ = true;
}

void DayDu::OnUpdate(float deltaTime) {
  const float length = std::max(0.0f, top_ - object().position().y);
  for (const Ref<LineRenderer>& line : lines_) line->points.back().y = length;
  if (show_ && (timeShown_ += deltaTime) > kHangTime) Off();
  const Vec2 position = object().position();
  if (Distance(position, posTarget_) >= kArrived) {
    object().SetPosition(
        Smoothed(position, posTarget_, veloSmooth_, kSmoothTime, kAnySpeed, deltaTime));
  } else if (!show_) {
    object().Switch(false);
  }
}

void DayDu::Off() {
  if (!std::exchange(show_, false)) return;
  posTarget_.y += 2 * LevelCamera().Size().sizeY;
}

}  // namespace game
