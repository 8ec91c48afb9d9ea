/*
 * Pins down what the superseded text passes do. The templates build a fresh World for each text or
 * pass, put a Label in it, load a scene and compare the label's text afterwards. The last test
 * installs UltimatePersianRTL beside two old components and checks that it disables them and
 * tidies label texts while it runs.
 */
#include <gtest/gtest.h>

#include "rtl_text/PersianFixer.h"
#include "rtl_text/UltimatePersianRTL.h"
#include "rtl_text/superseded/ImprovedPersianRTL_DISABLED.h"
#include "rtl_text/superseded/InstantPersianFix_DISABLED.h"
#include "rtl_text/superseded/OptimizedPersianRTL_DISABLED.h"
#include "rtl_text/superseded/RTLTMPro.h"
#include "rtl_text/superseded/RTLTextComponent.h"
#include "rtl_text/superseded/SimplePersianManager.h"
#include "rtl_text/superseded/SinglePersianRTLSystem.h"

namespace game {
namespace {

// Unlike PersianFixer, this reshaper joins across U+200C: the letter before it gets the medial
// form FBFF, and only the bar gives the final form FBFD. Persian digits after a word are mirrored,
// so 123 is drawn 321, but a text of digits alone stays.
TEST(SupersededTest, TheOldReshaperKeepsItsWays) {
  const std::pair<const char*, const char*> cases[] = {
      {"", ""},
      {"سلام دنیا", "\uFE8E\uFBFF\uFEE7\u062F \u0645\uFEFB\u0633"},
      {"مرحله ۱۲۳", "\u06F3\u06F2\u06F1 \uFEEA\uFEE0\uFEA3\uFEAE\uFEE3"},
      {"می\u200Cخواهم", "\uFEE2\uFEEB\u0627\uFEEE\uFEA8\uFBFF\uFEE3"},
      {"می|خواهم", "\uFEE2\uFEEB\u0627\uFEEE\uFEA7\uFBFD\uFEE3"},
      {"۱۲۳", "۱۲۳"},
      {"۱۲:۳۰", "۰۳:۲۱"},
      {"Level 5", "5 Level"}};
  for (const auto& [typed, fixed] : cases) EXPECT_EQ(RTLTMPro::FixText(typed), fixed) << typed;
  EXPECT_EQ(InstantPersianFix_DISABLED::FixPersianText("ab\u200C12"), "21 ba");
  // The Latin run moves to the front with its leading space and keeps its order; only the Persian
  // letters are reversed.
  EXPECT_EQ(SimplePersianFixer::ReverseText("دو ab"), " abود");
}

// Two scene loads must leave the text as one call of fix makes it, since a second turn would bring
// back the typing order. In the second text no letter changes its shape, so a pass cannot tell
// from joined forms that it has been there already.
template <class Pass>
void ExpectFixedOnce(superseded::Fixer fix) {
  for (const char* typed : {"بازی دو", "دور زود"}) {  // the second has no joined form
    World world;
    Label& label = world.Create("Label").Add<Label>();
    label.text = typed;
    label.object().Add<Pass>();
    for (int scene = 0; scene < 2; ++scene) {
      world.sceneLoaded("Any");
      world.RunFor(1);
      EXPECT_EQ(label.text, fix(typed)) << TypeOf<Pass>().name;
    }
  }
}

TEST(SupersededTest, EachPassFixesATextOnce) {
  ExpectFixedOnce<ImprovedPersianRTL_DISABLED>(PersianFixer::Fix);
  ExpectFixedOnce<OptimizedPersianRTL_DISABLED>(PersianFixer::Fix);
  ExpectFixedOnce<InstantPersianFix_DISABLED>(InstantPersianFix_DISABLED::FixPersianText);
  ExpectFixedOnce<SinglePersianRTLSystem>(RTLTMPro::FixText);
  ExpectFixedOnce<SimplePersianManager>(SimplePersianFixer::ReverseText);
  ExpectFixedOnce<RTLTextComponent>(RTLTMPro::FixText);
  // The cache belongs to the class and not to a World, so it would outlast this test.
  UltimatePersianRTL::ClearCache();
}

// The pass sits on an object of its own, so it has to find the label through the world. Any change
// to the text counts, whether or not the tags survive it.
template <class Pass>
bool RewritesRichText() {
  const std::string typed = "<color=red>بازی</color> دو";
  World world;
  Label& label = world.Create("Label").Add<Label>();
  label.text = typed;
  world.Create("Pass").Add<Pass>();
  world.sceneLoaded("Any");
  world.RunFor(1);
  return label.text != typed;
}

TEST(SupersededTest, OnlyOnePassRewritesARichText) {
  EXPECT_TRUE(RewritesRichText<OptimizedPersianRTL_DISABLED>());
  EXPECT_FALSE(RewritesRichText<ImprovedPersianRTL_DISABLED>());
  EXPECT_FALSE(RewritesRichText<InstantPersianFix_DISABLED>());
  EXPECT_FALSE(RewritesRichText<SinglePersianRTLSystem>());
  EXPECT_FALSE(RewritesRichText<SimplePersianManager>());
}

TEST(SupersededTest, TheLiveManagerSwitchesThemOffAndCleansJoiners) {
  World world;
  const Ref<Component> alone = world.Create("Old RTL").Add<RTLTextComponent>();
  const Ref<Component> guest = world.Create("Managers").Add<ImprovedPersianRTL_DISABLED>();
  UltimatePersianRTL::Install();
  // A Ref turns false once its component is gone, so the first one was destroyed, while the second
  // still exists and is merely inactive.
  EXPECT_FALSE(alone);
  EXPECT_FALSE(guest->isActive());

  Label& typed = world.Create("Typed").Add<Label>();
  Label& fixed = world.Create("Fixed").Add<Label>();
  typed.text = "جایزه\u200Cها";
  world.sceneLoaded("Any");
  // Set after the scene has loaded, so only work that the manager repeats while running can remove
  // the joiner U+200D. The non-joiner U+200C in the other label must stay, because it parts
  // letters.
  fixed.text = "\uFE8E\u200D\uFEE3";
  world.RunFor(0.6f);
  EXPECT_EQ(typed.text, "جایزه\u200Cها");
  EXPECT_EQ(fixed.text, "\uFE8E\uFEE3");
}

}  // namespace
}  // namespace game
