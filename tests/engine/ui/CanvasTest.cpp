/*
 * A canvas is drawn into a notebook here, and the colors of its pictures tell what was drawn and
 * in which order. The first test changes one scene step by step, so each check builds on the
 * changes before it. The second makes sure that asking a new canvas for its bounds leaves its
 * object as it was.
 */
#include "engine/ui/Canvas.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/CanvasGroup.h"
#include "tests/engine/ui/UiTest.h"

namespace engine {
namespace {

using testing::ElementsAre;

struct CanvasTest : UiTest {
  std::vector<Color> ColorsDrawn() {
    Notebook notebook;
    world.Find("Canvas")->Find<Canvas>()->Draw(notebook);
    std::vector<Color> colors;
    for (const Notebook::Picture& picture : notebook.pictures) colors.push_back(picture.color);
    return colors;
  }
  static constexpr Color kRed{1, 0, 0}, kGreen{0, 1, 0}, kBlue{0, 0, 1};
};

TEST_F(CanvasTest, EverythingBelowIsDrawnInItsOrderWithTheLookAround) {
  Load(
      R"({"name": "Panel", "UiRect": {"size": [100, 100]}, "Image": {"color": "#ff0000"}, "children": [
             {"name": "Hero", "scale": 100, "SpriteRenderer": {"color": "#00ff00", "sortingLayer": "Background"}}]},
          {"name": "Front", "UiRect": {"size": [50, 50]}, "Image": {"color": "#0000ff"}})");
  SpriteRenderer& hero = *Get("Panel/Hero")->Find<SpriteRenderer>();
  // The JSON gives the hero only a color and a layer, so it needs a sprite to be drawn.
  hero.sprite = std::make_shared<Sprite>(Sprite{.size = {1, 1}});
  EXPECT_THAT(ColorsDrawn(), ElementsAre(kRed, kGreen, kBlue));
  world.Frame();
  EXPECT_FALSE(hero.isVisible());  // the world leaves it to the canvas

  // The alpha reaches the hero below the panel too, but not Front, which stands beside it.
  Get("Panel")->Add<CanvasGroup>().alpha = 0.5f;
  EXPECT_THAT(ColorsDrawn(), ElementsAre(kRed.WithAlpha(0.5f), kGreen.WithAlpha(0.5f), kBlue));

  // With a layer of its own, the panel and all below it leave the canvas's own drawing.
  Get("Panel")->Add<CanvasLayer>();
  EXPECT_THAT(ColorsDrawn(), ElementsAre(kBlue));
  world.Find("Canvas")->Find<Canvas>()->isHidden = true;
  EXPECT_THAT(ColorsDrawn(), testing::IsEmpty());
}

TEST_F(CanvasTest, APictureOfItsFirstFrameAddsNothingToIt) {
  SceneObject& object = world.Create("New");
  const Canvas& canvas = object.Add<Canvas>();
  const size_t parts = object.components().size();
  canvas.Bounds();
  EXPECT_EQ(object.components().size(), parts);
}

}  // namespace
}  // namespace engine
