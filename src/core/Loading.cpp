#include "core/Loading.h"

#include "engine/World.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

// 0.9 on a 4:3 screen, 1.1 on a 16:9 one and on longer ones.
float ForegroundScale(Vec2 screen) {
  const float length = (screen.x / screen.y - 1.333f) / 0.444f;
  return 0.9f + 0.2f * Clamp01(length);
}

}  // namespace

void Loading::WhenSwitchedOn() {
  if (objCanvasTutorial) objCanvasTutorial->Switch(false);
  const float scale = ForegroundScale(world().services.device->ScreenSize());
  rect_Foreground->object().SetLocalScale({scale, scale});
  constexpr int kFirstTip = static_cast<int>(Localization0::Loading_Tip_1);
  constexpr int kLastTip = static_cast<int>(Localization0::Loading_Tip_20);
  text->text = GetText(Localization0{RandomUpTo(kFirstTip, kLastTip)});
}

}  // namespace game
