#pragma once

#include <exception>
#include <functional>
#include <string_view>
#include <utility>

#include "engine/Text.h"

namespace engine {

// The developer's log, in three levels. Players never read it.
class Log {
 public:
  enum class Level { Info, Warning, Error };
  using Sink = std::function<void(Level, std::string_view)>;

  static void Write(Level level, std::string_view line);
  template <class... Parts>
  static void Info(const Parts&... parts) {
    Write(Level::Info, Text(parts...));
  }
  template <class... Parts>
  static void Warning(const Parts&... parts) {
    Write(Level::Warning, Text(parts...));
  }
  template <class... Parts>
  static void Error(const Parts&... parts) {
    Write(Level::Error, Text(parts...));
  }

  // Sends every line elsewhere, until the returned sink is set again. An absent sink prints.
  static Sink SetSink(Sink sink);

  // How many failures `Guarded` has caught since the program began.
  static int guardsCaught;
};

void ReportCaught(std::string_view where, const std::exception& failure);

// Runs an optional step: a failure inside is logged with its place, and the caller goes on.
template <class Step>
bool Guarded(std::string_view where, Step&& step) {
  try {
    std::forward<Step>(step)();
    return true;
  } catch (const std::exception& failure) {
    ReportCaught(where, failure);
    return false;
  }
}

}  // namespace engine
