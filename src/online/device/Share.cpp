/*
 * Takes a picture of the game, stores it as PNG and passes it to the device's share sheet. Both
 * ways in start Capture, which runs on as a routine and hands the picture to a callback; the
 * callback writes the file and ends in Offer. An empty path carries a failed write through to
 * Offer, which tells the player.
 */
#include "online/device/Share.h"

#include <cstdio>

#include "core/Calendar.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Png.h"
#include "engine/draw/Screen.h"
#include "online/OnlineServices.h"
#include "platform/system/StoredFiles.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr const char* kType = "image/png";

std::string TimeInName(LocalTime time) {
  using namespace std::chrono;
  // Splits the time into whole days and the rest, so the date and the clock can be formatted
  // apart, padded with zeros.
  const auto day = floor<days>(time);
  const year_month_day date(day);
  const hh_mm_ss clock(floor<seconds>(time - day));
  char text[64];
  std::snprintf(text, sizeof text, "%02u-%02u-%04d_%02d:%02d:%02d", unsigned(date.day()),
                unsigned(date.month()), int(date.year()), int(clock.hours().count()),
                int(clock.minutes().count()), int(clock.seconds().count()));
  return text;
}

void Tell(std::string content) {
  PopupManager::Instance()->ShowDialog(nullptr, Dialog2::kMessage, std::move(content),
                                       GetText(Localization0::Share));
}

// A failed write is reported first, then the sheet is tried, and only without a sheet is the
// player shown the path.
void Offer(const platform::SharedFile& file) {
  if (file.path.empty()) return Tell(GetText(Localization0::Picture_Not_Saved));
  platform::ShareSheet& sheet = *OnlineServices::Instance().shareSheet;
  if (sheet.IsAvailable()) return sheet.Open(file);
  Tell(GetText(Localization0::Picture_Saved_To, {WithoutMarkup(file.path)}));
}

}  // namespace

// Draws the game again on a screen of its own once the frame has ended. That screen is local, so
// the callback must finish with the picture before it returns.
Routine Share::Capture(std::function<void(const Picture&)> use) {
  co_await EndOfFrame();
  Screen screen(static_cast<int>(width()), static_cast<int>(height()));
  world().Get<Drawing>().DrawOn(screen);
  use(screen.Shot());
}

std::string Share::Write(const std::string& file, const Picture& picture) {
  FileStore& saves = *world().services.saves;
  return saves.Write(file, EncodePng(picture)) ? platform::FullPath(saves, file) : "";
}

void Share::ShareScreenshotWithText(const std::string& text) {
  platform::RemoveFile(*world().services.saves, ScreenshotName);
  // The text is copied because the callback runs after this method has returned.
  StartRoutine(Capture([this, text](const Picture& picture) {
    Offer({.message = text, .path = Write(ScreenshotName, picture), .type = kType});
  }));
}

void Share::Screenshot() {
  StartRoutine(Capture([this](const Picture& picture) { Save_Screenshot(picture); }));
}

void Share::Save_Screenshot(const Picture& picture) {
  // The time in front keeps pictures from different seconds apart.
  NativeShare_Image(Write(Text(TimeInName(LocalNow()), '_', ScreenshotName), picture));
}

void Share::NativeShare_Image(const std::string& path) {
  Offer({.message = "Test text",
         .path = path,
         .subject = "Test subject.",
         .type = kType,
         .chooserTitle = "Select sharing app"});
}

// Removes every file ending in .png at the top of the store, whoever wrote it.
void Share::Clear_SavedScreenShots() {
  for (const std::string& file : platform::FilesAtTop(*world().services.saves))
    if (file.ends_with(".png")) platform::RemoveFile(*world().services.saves, file);
}

}  // namespace game
