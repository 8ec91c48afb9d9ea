#pragma once

#include <memory>

#include "engine/Device.h"
#include "engine/FileStore.h"
#include "engine/app/Window.h"

namespace engine {

// The computer that the game's window is on.
class WindowDevice : public Device {
 public:
  // The device gets its id at the first start, and keeps it beside the saves.
  WindowDevice(std::shared_ptr<Window> window, FileStore& saves);

  Vec2 ScreenSize() const override { return window_->Size(); }
  std::string Id() const override { return id_; }
  void KeepAwake(bool isKeptAwake) override;
  void ShowKeyboard(bool isShown) override;
  bool OpenLink(const std::string& address) override;

 private:
  const std::shared_ptr<Window> window_;
  const std::string id_;
};

}  // namespace engine
