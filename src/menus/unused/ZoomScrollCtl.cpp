/*
 * Watches the scroll view frame by frame and brings one item to the middle. While the list is
 * dragged, rolls on or moves to a target, the nearest item is found anew and the items are told
 * whether they are it. Once the finger is off and the list is slow, GoToNode switches the scroll
 * view off; MoveToTarget then shifts the content and switches the view on again at the end.
 */
#include "menus/unused/ZoomScrollCtl.h"

#include "engine/motion/Smoothing.h"

namespace game {
namespace {

constexpr float kShowDelay = 0.5f;   // s
constexpr float kSmoothTime = 0.3f;  // s
constexpr float kRestingSpeed = 50;  // interface units a second
constexpr float kNear = 1;           // interface units

}  // namespace

void ZoomScrollCtl::WhenSwitchedOn() {
  if (!scrollRect) scrollRect = object().Find<ScrollView>();
  std::erase(nodes, nullptr);
  if (idNodeMid == 0) GoToNode(0);
}

// The first and the last item can reach the middle, too.
void ZoomScrollCtl::AtStart() {
  if (!horizontalLGContent || nodes.empty()) return;
  const float room = scrollRect->rect().Width() - scaleSize * nodes.front()->normalSize.x;
  Margins& padding = horizontalLGContent->padding;
  // A view 800 wide with items of 200 and a scale of 1.5 leaves 500, so each side gets 251.
  padding.left = padding.right = std::trunc(room / 2) + 1;
  horizontalLGContent->Arrange();
}

void ZoomScrollCtl::GoToNode(int node) {
  if (node < 0 || node >= std::ssize(nodes)) return;
  isDrag = isEndDrag = false;
  idTarget = node;
  isGoToTarget = true;
  // Off during the move, so that the view's own scrolling doesn't pull against MoveToTarget.
  scrollRect->Switch(false);
}

void ZoomScrollCtl::ShowNode(int node) {
  After(kShowDelay, [this, node] { GoToNode(node); });
}

void ZoomScrollCtl::OnEndDrag() {
  isEndDrag = true;
  isDrag = false;
}

void ZoomScrollCtl::EachFrame() {
  if (isDrag || isEndDrag || isGoToTarget) FindMiddleNode();
  if (isEndDrag && std::abs(scrollRect->velocity.x) <= kRestingSpeed) GoToNode(idNodeMid);
  if (isGoToTarget) MoveToTarget();
}

void ZoomScrollCtl::FindMiddleNode() {
  const float shift = rectTransContent->object().localPosition().x;
  float minDistance = std::numeric_limits<float>::max();
  for (int i = 0; i < std::ssize(nodes); ++i) {
    const float distance = std::abs(nodes[i]->object().localPosition().x + shift);
    // Of two items equally near, the later one wins. With the content at -150, items at 0 and 200
    // are 150 and 50 away, so the second is chosen.
    if (distance > minDistance) continue;
    minDistance = distance;
    idNodeMid = i;
  }
  for (int i = 0; i < std::ssize(nodes); ++i)
    if (nodes[i]->actionMider) Guarded("carousel", [&] { nodes[i]->actionMider(i == idNodeMid); });
}

void ZoomScrollCtl::MoveToTarget() {
  SceneObject& content = rectTransContent->object();
  const float target = -nodes[idTarget]->object().localPosition().x;
  Vec2 place = content.localPosition();
  place.x = Smoothed(place.x, target, speedToMid, kSmoothTime);
  content.SetLocalPosition(place);
  if (std::abs(place.x - target) >= kNear) return;
  isGoToTarget = false;
  scrollRect->Switch(true);
}

}  // namespace game
