#pragma once

#include <string>

#include "engine/Text.h"

namespace game {

// Minutes and seconds, with two digits or more each: "01:15".
inline std::string ClockText(float time) {
  const int seconds = static_cast<int>(time);
  const auto digits = [](int number) { return engine::Text(number <= 9 ? "0" : "", number); };
  return engine::Text(digits(seconds / 60), ':', digits(seconds % 60));
}

}  // namespace game
