#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/FindOrCreate.h"
#include "engine/ui/Label.h"

namespace game {

// The promotion's log, written over the screen where a scene switches it on.
class WyDebug : public Component {
 public:
  static WyDebug& Instance();
  static void Write(const std::string& msg) { Instance().LogMessage(msg, false); }

  bool enableLog = false;
  std::string logMessage;

  void LogMessage(const std::string& msg, bool /*error*/) { LogMessage(msg, false, false); }
  void LogMessage(const std::string& msg, bool clearScreen, bool error);

  BOOST_DESCRIBE_CLASS(WyDebug, (), (enableLog), (), ())

 private:
  int lineCount = 0;
  Ref<Label> label_;
};

}  // namespace game
