/*
 * Sets the program's global locale to the classic one and logs a sample number and date as a
 * check.
 */
#include "core/CultureFix.h"

#include <ctime>
#include <iomanip>
#include <locale>
#include <sstream>

#include "engine/Clock.h"

namespace game {
namespace {

std::string DateAndTime(LocalTime time) {
  const std::time_t seconds =
      std::chrono::floor<std::chrono::seconds>(time).time_since_epoch().count();
  std::tm parts{};
  // The time is already local, so it is split up as if it were UTC; localtime_r would apply the
  // zone a second time.
  gmtime_r(&seconds, &parts);
  std::ostringstream text;
  text << std::put_time(&parts, "%m/%d/%Y %H:%M:%S");
  return text.str();
}

}  // namespace

void CultureFix::InitializeCulture() {
  Guarded("[CultureFix] Failed to initialize culture", [] {
    Log::Info("[CultureFix] Initializing culture settings...");
    // Streams made from now on take this locale, while those that already exist keep their own.
    std::locale::global(std::locale::classic());
    Log::Info("[CultureFix] Culture set to InvariantCulture. Current culture: ",
              std::locale().name());
    Log::Info("[CultureFix] Number format: 1234.56 = ", ToInvariantString(1234.56));
    Log::Info("[CultureFix] Date format: ", DateAndTime(engine::DeviceClock().Local()));
  });
}

}  // namespace game
