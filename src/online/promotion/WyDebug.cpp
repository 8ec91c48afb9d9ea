/*
 * Gathers log messages in one text and shows it on a label, which is made from a template at the
 * first message that arrives while the log is enabled.
 */
#include "online/promotion/WyDebug.h"

#include "engine/data/SceneFiles.h"

namespace game {

WyDebug& WyDebug::Instance() {
  static Ref<WyDebug> instance;
  return FindOrCreate(instance, "ScreenLogger");
}

void WyDebug::LogMessage(const std::string& msg, bool clearScreen, bool /*error*/) {
  constexpr int kLinesPerPage = 50;
  if (!enableLog) return;
  if (clearScreen) {
    logMessage = msg;
  } else {
    lineCount = (lineCount + 1) % kLinesPerPage;
    // Without clearScreen, the fiftieth message brings the count back to 0, so it wipes the 49
    // before it and opens the new page.
    if (lineCount == 0) logMessage.clear();
    logMessage += '\n' + msg;
  }
  if (!label_) label_ = CreateFromTemplate("Promotion/Log", object())->FindInChildren<Label>();
  label_->text = WithoutMarkup(logMessage);
}

}  // namespace game
