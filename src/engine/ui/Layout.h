#pragma once

#include "engine/draw/Painter.h"
#include "engine/ui/Element.h"

namespace engine {

// Places the elements right below it that are switched on.
class Layout : public Element {
 public:
  Margins padding;
  Spot align = Spot::Center;  // of the whole in the room there is, and of each element in its own
  bool isMirrored = false;    // it begins at the right

  BOOST_DESCRIBE_CLASS(Layout, (Element), (padding, align, isMirrored), (), ())

 protected:
  Rect Room() const;  // its rectangle without the padding
  template <class Visit>
  void ForEachChild(const Visit& visit) const;
  // Lays an element into a part of the room.
  void Place(UiRect& child, const Rect& part) const;
};

template <class Visit>
void Layout::ForEachChild(const Visit& visit) const {
  for (int i = 0; i < object().childCount(); ++i) {
    const Ref<SceneObject> child = object().Child(i);
    if (!child->isSwitchedOn()) continue;
    if (const Ref<Element> element = child->Find<Element>()) {
      visit(element->rect());
    } else if (const Ref<UiRect> rect = child->Find<UiRect>()) {
      visit(*rect);
    }
  }
}

}  // namespace engine
