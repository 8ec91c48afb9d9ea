/*
 * Answers for the machine through the game window, SDL and the desktop's link opener. The id is
 * settled once, while the object is built, and does not change afterwards.
 */
#include "engine/app/WindowDevice.h"

#include <SDL_keyboard.h>
#include <SDL_video.h>

#include <random>

#include "engine/app/LinkOpener.h"

namespace engine {
namespace {

std::string MakeId() {
  constexpr int kLength = 32;
  std::random_device random;
  std::string id;
  while (id.size() < kLength) id += "0123456789abcdef"[random() % 16];
  return id;
}

// An absent or empty file counts as no id. Then one is made and written at once, so that the next
// start with the same store finds it.
std::string KeepId(FileStore& saves) {
  constexpr const char* kFile = "device-id";
  const std::string known = saves.Read(kFile).value_or("");
  if (!known.empty()) return known;
  const std::string made = MakeId();
  saves.Write(kFile, made);
  return made;
}

}  // namespace

WindowDevice::WindowDevice(std::shared_ptr<Window> window, FileStore& saves)
    : window_(std::move(window)), id_(KeepId(saves)) {}

void WindowDevice::KeepAwake(bool isKeptAwake) {
  if (isKeptAwake) {
    SDL_DisableScreenSaver();
  } else {
    SDL_EnableScreenSaver();
  }
}

void WindowDevice::ShowKeyboard(bool isShown) {
  if (isShown) {
    SDL_StartTextInput();
  } else {
    SDL_StopTextInput();
  }
}

// A desktop has no market, and its opener would fail where nobody sees it.
bool WindowDevice::OpenLink(const std::string& address) {
  return !address.starts_with("market://") && OpenLinkOutside(address);
}

}  // namespace engine
