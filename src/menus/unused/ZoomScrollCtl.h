#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/ui/Row.h"
#include "engine/ui/ScrollView.h"
#include "menus/unused/ZoomNode.h"

namespace game {

// Makes a carousel of the scroll view on its object: when the list comes to rest, the item nearest
// to the middle moves there. The content's pivot lies in the middle of the view at x = 0.
class ZoomScrollCtl final : public Component, public DragListener {
 public:
  Ref<ScrollView> scrollRect;
  std::vector<Ref<ZoomNode>> nodes;
  Ref<UiRect> rectTransContent;
  Ref<Row> horizontalLGContent;
  float scaleSize = 1;  // of the item in the middle
  int idNodeMid = 0;

  void GoToNode(int node);
  void ShowNode(int node);  // a moment later
  void OnDrag() { isDrag = true; }
  void OnEndDrag();

  void AtStart() override;
  void WhenSwitchedOn() override;
  void EachFrame() override;
  void Dragged(const Finger&) override { OnDrag(); }
  void DragEnded(const Finger&) override { OnEndDrag(); }

  BOOST_DESCRIBE_CLASS(ZoomScrollCtl, (),
                       (scrollRect, nodes, rectTransContent, horizontalLGContent, scaleSize,
                        GoToNode, ShowNode),
                       (), ())

 private:
  void FindMiddleNode();
  void MoveToTarget();

  float speedToMid = 10;
  int idTarget = 0;
  bool isEndDrag = false;
  bool isDrag = false;
  bool isGoToTarget = false;
};

}  // namespace game
