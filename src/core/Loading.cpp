/*
 * Tells whether a panel or the title still covers the scene, and each time the panel is switched
 * on, fits it to the screen and picks a random tip.
 */
#include "core/Loading.h"

#include "core/SplashScreen.h"
#include "core/ThisPlatform.h"
#include "engine/World.h"
#include "rtl_text/Localization.h"

namespace game {

bool Loading::IsOn() {
  const World& world = World::Current();
  const bool mayBegin = world.levelTime() == 0;  // a scene shows its panel in its first frame
  return mayBegin || world.FindFirst<Loading>() || world.FindFirst<SplashScreen>();
}

void Loading::WhenSwitchedOn() {
  if (objCanvasTutorial) objCanvasTutorial->Switch(false);
  // Goes from 0.9 on a 4:3 screen to 1.1 on 16:9 and longer ones.
  const float scale = 0.9f + 0.2f * ThisPlatform::Length01();
  rect_Foreground->object().SetLocalScale({scale, scale});
  constexpr int kFirstTip = static_cast<int>(Localization0::Loading_Tip_1);
  constexpr int kLastTip = static_cast<int>(Localization0::Loading_Tip_20);
  text->text = GetText(Localization0{RandomUpTo(kFirstTip, kLastTip)});
}

}  // namespace game
