#pragma once

#include <gtest/gtest.h>

#include "engine/LogCapture.h"

namespace engine {

// Whatever is logged as grave as this, or graver, fails the test.
class CleanLog : LogCapture {
 public:
  explicit CleanLog(Log::Level least)
      : LogCapture([least](Log::Level level, std::string_view line) {
          if (level >= least) ADD_FAILURE() << line;
        }) {}
};

}  // namespace engine
