#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/Log.h"

namespace engine {

// Takes every line of the log for as long as it lives.
class LogCapture {
 public:
  LogCapture() : LogCapture([](Log::Level, std::string_view) {}) {}  // for nobody to read
  explicit LogCapture(Log::Sink sink) : before_(Log::SetSink(std::move(sink))) {}
  // Notes what is as grave as this, or graver.
  explicit LogCapture(std::vector<std::string>& lines, Log::Level least = Log::Level::Info)
      : LogCapture([&lines, least](Log::Level level, std::string_view line) {
          if (level >= least) lines.emplace_back(line);
        }) {}
  ~LogCapture() { Log::SetSink(before_); }
  LogCapture(const LogCapture&) = delete;
  LogCapture& operator=(const LogCapture&) = delete;

 private:
  const Log::Sink before_;
};

}  // namespace engine
