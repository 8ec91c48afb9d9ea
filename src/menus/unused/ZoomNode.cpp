/*
 * Resizes an item's rect from the size it had at creation, scales its direct children alike, and
 * ignores a size equal to the last one.
 */
#include "menus/unused/ZoomNode.h"

#include "engine/SceneObject.h"

namespace game {

void ZoomNode::AtCreation() {
  if (!rectTransNode) rectTransNode = UiRect::Of(object());
  normalSize = rectTransNode->size;
}

void ZoomNode::SetSizeNode(float size) {
  if (size == oldSize) return;
  oldSize = size;
  rectTransNode->size = normalSize * size;
  for (int i = 0; i < object().childCount(); ++i) object().Child(i)->SetLocalScale({size, size});
}

}  // namespace game
