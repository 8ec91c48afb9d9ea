#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "core/Singleton.h"
#include "engine/draw/Picture.h"

namespace game {

// Writes the screen beside the saved game and offers it to other applications. Where the device
// cannot do that, the player is told where the picture lies.
class Share : public Singleton<Share> {
 public:
  std::string ScreenshotName = "screenshot.png";

  void ShareScreenshotWithText(const std::string& text);
  void Screenshot();
  void Save_Screenshot(const Picture& picture);  // under a name with the time in it
  void NativeShare_Image(const std::string& path);
  void Clear_SavedScreenShots();

  float width() const { return world().services.device->ScreenSize().x; }  // pixels
  float height() const { return world().services.device->ScreenSize().y; }

  BOOST_DESCRIBE_CLASS(Share, (), (ScreenshotName, Screenshot), (), ())

 private:
  Routine Capture(std::function<void(const Picture&)> use);
  std::string Write(const std::string& file,
                    const Picture& picture);  // its full path; empty: failed
};

}  // namespace game
