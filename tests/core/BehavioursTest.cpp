/*
 * Tests small components of the core, each in a World of its own. What a component depends on is
 * passed in as a service: scenes held in memory for FactoryObject, and a TestScreen of a chosen
 * size for those that fit themselves to the screen. Countdowns are checked by running the world
 * for a set time.
 */
#include <gtest/gtest.h>

#include <set>

#include "core/CoreComponents.h"
#include "core/FactoryObject.h"
#include "core/Loading.h"
#include "core/ThisPlatform.h"
#include "core/unused/DisableForSeconds.h"
#include "core/unused/FillSizeCamera.h"
#include "engine/data/SceneFiles.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

struct TestScreen : Device {
  explicit TestScreen(Vec2 size) : size(size) {}
  Vec2 ScreenSize() const override { return size; }
  Vec2 size;
};

TEST(FactoryObjectTest, KeepsItsCopiesAndShowsAsManyAsAreNeeded) {
  AddCoreComponents();
  // The scene comes from memory. Its Card is switched off, so a copy counts as shown only if
  // CreateObj switches it on.
  const auto files = std::make_shared<MemoryFiles>();
  files->files["scenes/order.json"] = R"(["Result"])";
  files->files["scenes/Result.json"] = R"({"objects": [
      {"name": "Rewards", "at": [5, 0], "FactoryObject": {"objBase": "Card"}},
      {"name": "Card", "off": true, "at": [1, 1]}]})";
  World world{Services{.content = files, .scenes = std::make_shared<SceneFiles>(files)}};
  world.LoadScene("Result");
  world.Frame();
  const Ref<FactoryObject> rewards = world.Find("Rewards")->Find<FactoryObject>();

  const auto shown = [&] {
    int count = 0;
    for (int i = 0; i < rewards->object().childCount(); ++i)
      count += rewards->object().Child(i)->isActive();
    return count;
  };
  rewards->CreateObj(5);
  EXPECT_EQ(shown(), 5);
  // The template stands at (1, 1) and its parent at (5, 0): a copy takes the parent's place,
  // without the template's offset.
  EXPECT_EQ(rewards->object().Child(4)->position(), (Vec2{5, 0}));
  rewards->CreateObj(2);
  EXPECT_EQ(shown(), 2);
  rewards->CreateObj(6);
  // Asking for 5, 2 and 6 leaves six children and not thirteen, so earlier copies are used again.
  EXPECT_EQ(rewards->object().childCount(), 6);
  rewards->DestroyAll();
  EXPECT_EQ(rewards->object().childCount(), 0);
}

TEST(DisableForSecondsTest, ANewCountdownReplacesTheOldOne) {
  World world;
  DisableForSeconds& hint = world.Create("hint").Add<DisableForSeconds>();
  hint.timeDisable = 0.8f;  // s, so it stays for a whole one
  hint.StartCountdown();
  world.RunFor(0.9f);
  hint.StartCountdown();
  world.RunFor(0.9f);
  // 1.8 s after the first start its countdown would long be over, but the second runs from 0.9 s
  // to 1.9 s. The last 0.2 s lead past that.
  EXPECT_TRUE(hint.object().isActive());
  world.RunFor(0.2f);
  EXPECT_FALSE(hint.object().isActive());
}

TEST(ScreenTest, LargeAndLongScreensAreTold) {
  // The scale is the screen over 1280 by 720, each axis for itself, but not below 1: 2520 / 1280 =
  // 1.96875, while 1024 / 1280 = 0.8 stays at 1.
  const struct {
    Vec2 screen, scale;
    bool isLong;
  } cases[] = {{{1024, 600}, {1, 1}, false},
               {{1920, 1080}, {1.5f, 1.5f}, false},
               {{2520, 1200}, {1.96875f, 1200 / 720.0f}, true}};
  for (const auto& [screen, scale, isLong] : cases) {
    World world{Services{.device = std::make_shared<TestScreen>(screen)}};
    EXPECT_EQ(world.Create("sky").Add<FillSizeCamera>().object().localScale(), scale);
    EXPECT_EQ(ThisPlatform::IsIphoneX(), isLong);
  }
}

TEST(LoadingTest, ShowsATipAndFillsTheScreen) {
  const struct {
    Vec2 screen;
    float scale;
  } cases[] = {{{1024, 768}, 0.9f}, {{2000, 1000}, 1.1f}};
  for (const auto& [screen, scale] : cases) {
    World world{Services{.device = std::make_shared<TestScreen>(screen), .content = OpenContent()}};
    SceneObject& panel = world.Create("panel");
    // The panel stays off until text and rect_Foreground are set, so that Loading finds them when
    // it is switched on.
    panel.Switch(false);
    Loading& loading = panel.Add<Loading>();
    loading.text = panel.Add<Label>();
    loading.rect_Foreground = UiRect::Of(panel);
    panel.Switch(true);
    EXPECT_NEAR(panel.localScale().x, scale, 1e-3f);
    std::set<std::string> tips;
    // Any of the twenty texts from 4 to 23 will do, so the test does not depend on which one is
    // picked.
    for (int id = 4; id <= 23; ++id) tips.insert(GetText(Localization0{id}));
    EXPECT_TRUE(tips.contains(loading.text->text)) << loading.text->text;
  }
}

}  // namespace
}  // namespace game
