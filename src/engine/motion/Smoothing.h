#pragma once

#include <limits>

#include "engine/Math.h"
#include "engine/World.h"

// Values that follow a target from frame to frame. The caller keeps the value and its velocity.
namespace engine {

constexpr float kAnySpeed = std::numeric_limits<float>::infinity();

namespace detail {

// One step of a critically damped spring, by a close approximation of e^x.
template <class T>
T SpringStep(T current, T target, T& velocity, float smoothTime, float step) {
  const float omega = 2 / std::max(smoothTime, 0.0001f);
  const float x = omega * step;
  const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
  const T distance = current - target;
  const T pull = (velocity + distance * omega) * step;
  velocity = (velocity - pull * omega) * decay;
  return target + (distance + pull) * decay;
}

}  // namespace detail

// Approaches the target in about `smoothTime` seconds, without overshoot.
inline float Smoothed(float current, float target, float& velocity, float smoothTime,
                      float maxSpeed = kAnySpeed, float step = FrameTime()) {
  const float reach = maxSpeed * smoothTime;
  const float within = std::clamp(target, current - reach, current + reach);
  const float next = detail::SpringStep(current, within, velocity, smoothTime, step);
  if ((target > current) != (next > target)) return next;
  velocity = 0;
  return target;
}

inline Vec2 Smoothed(Vec2 current, Vec2 target, Vec2& velocity, float smoothTime,
                     float maxSpeed = kAnySpeed, float step = FrameTime()) {
  const float reach = maxSpeed * smoothTime;
  const Vec2 way = target - current;
  const Vec2 within = way.Length() > reach ? current + way.Normalized() * reach : target;
  const Vec2 next = detail::SpringStep(current, within, velocity, smoothTime, step);
  if (Dot(way, next - target) <= 0) return next;
  velocity = {};
  return target;
}

// Degrees, the shortest way round.
inline float SmoothedAngle(float current, float target, float& velocity, float smoothTime,
                           float maxSpeed = kAnySpeed, float step = FrameTime()) {
  return Smoothed(current, current + DeltaAngle(current, target), velocity, smoothTime, maxSpeed,
                  step);
}

// Goes straight for the target, by at most `maxStep`.
inline float MovedToward(float current, float target, float maxStep) {
  return std::abs(target - current) <= maxStep ? target
                                               : current + std::copysign(maxStep, target - current);
}

inline Vec2 MovedToward(Vec2 current, Vec2 target, float maxStep) {
  const Vec2 way = target - current;
  const float distance = way.Length();
  return distance <= maxStep ? target : current + way * (maxStep / distance);
}

inline float AngleMovedToward(float current, float target, float maxStep) {
  return MovedToward(current, current + DeltaAngle(current, target), maxStep);
}

}  // namespace engine
