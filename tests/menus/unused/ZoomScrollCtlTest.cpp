/*
 * Builds a carousel of five items by hand, drags it, and checks that it settles with one item in
 * the middle and tells that item so.
 */
#include "menus/unused/ZoomScrollCtl.h"

#include <gtest/gtest.h>

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "tools/Session.h"

namespace game {
namespace {

TEST(ZoomScrollCtlTest, ADraggedListComesToRestWithAnItemInTheMiddle) {
  Session session;
  World& world = session.world();
  Ref<ZoomScrollCtl> carousel;
  int told = -1;
  world.Build([&] {
    SceneObject& canvas = world.Create("Canvas");
    canvas.Add<Canvas>();
    SceneObject& view = world.Create("View", canvas);
    UiRect::Of(view).size = {600, 200};
    view.Add<Image>();
    view.Add<ScrollView>().horizontal = true;
    carousel = view.Add<ZoomScrollCtl>();
    SceneObject& content = world.Create("Content", view);
    carousel->rectTransContent = UiRect::Of(content);
    carousel->horizontalLGContent = content.Add<Row>();
    for (int i = 0; i < 5; ++i) {
      SceneObject& item = world.Create("Item", content);
      UiRect::Of(item).size = {200, 200};
      // Only the item that comes to the middle is noted, so the order in which the old and the new
      // one are told does not matter.
      carousel->nodes.emplace_back(item.Add<ZoomNode>())->actionMider = [&told, i](bool isMiddle) {
        if (isMiddle) told = i;
      };
    }
  });
  session.Wait(3);
  EXPECT_EQ(told, 0);

  // The drag goes 230 pixels to the left and need not end exactly on an item. The list then has to
  // settle by itself until item 1 stands at pixel 640.
  session.Drag({800, 360}, {570, 360}, 4);
  session.Wait(3);
  EXPECT_EQ(told, 1);
  EXPECT_NEAR(session.PixelsOf(carousel->nodes[1]->object()).x, 640, 2);
}

}  // namespace

}  // namespace game
