/*
 * Checks which language the popup manager sets when it is created, and which number it leaves in
 * the preferences.
 */
#include "progression/popups/PopupManager.h"

#include <gtest/gtest.h>

#include "rtl_text/Localization.h"

namespace game {
namespace {

TEST(PopupManagerTest, TheInterfaceIsPersianUnlessAnotherLanguageWasChosen) {
  const struct {
    int saved;
    Language language;
    int savedThen;
  } cases[] = {{-1, Language::Persian, 7}, {0, Language::English, 0}, {42, Language::Persian, 42}};
  for (const auto& [saved, language, savedThen] : cases) {
    World world({.content = OpenContent()});
    // -1 means that nothing is saved, and then 7 must be written; the unknown 42 stays saved
    // although Persian is used.
    if (saved >= 0) world.preferences.Set("language_default", saved);
    world.Create("PopupManager").Add<PopupManager>();
    EXPECT_EQ(Localization::language, language) << saved;
    EXPECT_EQ(world.preferences.GetInt("language_default"), savedThen) << saved;
  }
  Localization::language = Language::Persian;
}

}  // namespace
}  // namespace game
