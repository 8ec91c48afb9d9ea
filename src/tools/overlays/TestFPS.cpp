/*
 * Counts frames over an interval of the device's clock and shows the rounded rate, once the splash
 * screen, if any, is done.
 */
#include "tools/overlays/TestFPS.h"

#include <chrono>
#include <cmath>

#include "engine/data/SceneFiles.h"

namespace game {

Routine TestFPS::Count() {
  const Ref<Label> label = CreateFromTemplate("Test/Fps", object())->FindInChildren<Label>();
  co_await Until([this] { return !splass || splass->isDone; });
  while (true) {
    const long firstFrame = world().frameNumber();
    const UtcTime begin = world().services.clock->Utc();
    co_await Seconds(frequency);
    const std::chrono::duration<float> passed = world().services.clock->Utc() - begin;
    // A clock that stood still or was set back gives no usable divisor, so that reading is
    // dropped.
    if (passed.count() <= 0) continue;
    label->text = fps =
        Text("FPS: ", std::lround((world().frameNumber() - firstFrame) / passed.count()));
  }
}

}  // namespace game
