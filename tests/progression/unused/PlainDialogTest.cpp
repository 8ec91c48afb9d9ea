/*
 * Checks that the function which receives the answer may show the same dialog again without the
 * first closing it.
 */
#include "progression/unused/PlainDialog.h"

#include <gtest/gtest.h>

namespace game {
namespace {

TEST(PlainDialogTest, AnAnswerMayOpenItAgain) {
  World world;
  auto& dialog = world.Create("Dialog").Add<UIManager::Popup::Dialog2>();
  dialog.groupButton1 = world.Create("One");
  dialog.groupButton2 = world.Create("Two");
  dialog.txtTitle = dialog.txtContent = world.Create("Text").Add<Label>();
  dialog.Show([&](bool isYes) { dialog.Show(nullptr, 0, isYes ? "yes" : "no", ""); }, 1, "?", "");
  // Cancelling answers with false, so the text becomes "no". Hiding the dialog after that answer
  // would close the new question too.
  dialog.OnCancel();
  EXPECT_TRUE(dialog.object().isActive());
  EXPECT_EQ(dialog.txtContent->text, "no");
  EXPECT_FALSE(dialog.groupButton2->isActive());
}

}  // namespace
}  // namespace game
