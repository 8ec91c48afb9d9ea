/*
 * Builds a curve from JSON and works out its value at a moment. Plain numbers are stored at times
 * from 0 to 1, so At divides by the length first; pairs keep their times as given.
 */
#include "Recipe.h"

#include <algorithm>
#include <cmath>

Curve::Curve(const nlohmann::json& json) {
  if (!json.is_array()) {
    points_ = {{0, json.get<float>()}};
    return;
  }
  if (json.empty()) throw std::runtime_error("a curve needs values");
  // The first entry decides for all; a mixed array throws.
  isSpread_ = json[0].is_number();
  for (const auto& entry : json) {
    if (isSpread_) {
      // Three values lie at 0, 0.5 and 1. The maximum keeps a single value from dividing by 0.
      const float steps = std::max(1.0f, static_cast<float>(json.size() - 1));
      points_.push_back({static_cast<float>(points_.size()) / steps, entry.get<float>()});
    } else {
      points_.push_back({entry.at(0).get<float>(), entry.at(1).get<float>()});
    }
  }
}

float Curve::At(float time, float length) const {
  if (isSpread_) time /= length;
  // The strict comparison keeps the two times below apart, so their difference is never 0.
  const auto next = std::find_if(points_.begin(), points_.end(),
                                 [&](const Point& point) { return point.time > time; });
  if (next == points_.begin()) return points_.front().value;
  if (next == points_.end()) return points_.back().value;
  const Point& last = next[-1];
  const float part = (time - last.time) / (next->time - last.time);
  // Halfway from 100 to 400 is 200 by ratio, but 250 in a straight line, which is left for values
  // of 0 or less.
  if (last.value > 0 && next->value > 0)
    return last.value * std::pow(next->value / last.value, part);
  return last.value + (next->value - last.value) * part;
}
