#pragma once

#include <string>

#include "engine/Math.h"

namespace engine {

// What the game asks of the machine it runs on.
class Device {
 public:
  virtual ~Device() = default;
  virtual Vec2 ScreenSize() const { return {1280, 720}; }  // pixels
  virtual std::string Id() const { return "device"; }      // the same at every start
  virtual void KeepAwake(bool) {}
  virtual void ShowKeyboard(bool) {}  // while it is shown, text can be typed
  // Opens a web, store or mail address outside the game; false when nothing could.
  virtual bool OpenLink(const std::string&) { return false; }
};

}  // namespace engine
