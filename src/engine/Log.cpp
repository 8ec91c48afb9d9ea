/*
 * Hands each line to the sink, or prints it to stderr when there is none, and counts errors and
 * caught failures.
 */
#include "engine/Log.h"

#include <cstdio>

#include "engine/LoggedErrors.h"

namespace engine {
namespace {

Log::Sink sink;

}  // namespace

int Log::guardsCaught = 0;

Log::Sink Log::SetSink(Sink newSink) { return std::exchange(sink, std::move(newSink)); }

void Log::Write(Level level, std::string_view line) {
  // Counted before the sink is called, so a capture hides no error from the count.
  if (level == Level::Error) ++loggedErrors;
  if (sink) return sink(level, line);
  static constexpr const char* kMarks[] = {"", "warning: ", "error: "};
  // A string_view need not end in a zero, hence the explicit length.
  std::fprintf(stderr, "%s%.*s\n", kMarks[static_cast<int>(level)], static_cast<int>(line.size()),
               line.data());
}

void ReportCaught(std::string_view where, const std::exception& failure) {
  ++Log::guardsCaught;
  Log::Error(where, ": ", failure.what());
}

}  // namespace engine
