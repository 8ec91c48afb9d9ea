#include "core/Loading.h"

#include "core/ThisPlatform.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "engine/World.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

// The first fights bring the lessons that the tutorial leaves out, in the order of the texts.
Localization0 NextTip() {
  constexpr int kLessons = 8;
  constexpr int kFirst = static_cast<int>(Localization0::Loading_Tip_1);
  constexpr int kLast = static_cast<int>(Localization0::Loading_Tip_20);
  const int fights = ProfileManager::userProfile->TotalGame;
  return Localization0{fights < kLessons ? kFirst + fights : RandomUpTo(kFirst, kLast)};
}

}  // namespace

void Loading::WhenSwitchedOn() {
  if (objCanvasTutorial) objCanvasTutorial->Switch(false);
  const float scale = 0.9f + 0.2f * ThisPlatform::Length01();
  rect_Foreground->object().SetLocalScale({scale, scale});
  text->text = GetText(NextTip());
}

}  // namespace game
