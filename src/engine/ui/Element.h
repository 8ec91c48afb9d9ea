#pragma once

#include <boost/describe/class.hpp>

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/ui/UiRect.h"

namespace engine {

class Painter;

// How an element and all below it are shown and touched.
struct Look {
  Color tint;
  Affine map;  // from where things stand to where they are drawn
  bool isInteractable = true;
  bool blocksTouches = true;  // else fingers reach what lies behind
};

// A component of the interface. A canvas arranges and draws the elements below it, parents first.
class Element : public Component {
 public:
  UiRect& rect() const;

  void AtCreation() override { rect(); }
  virtual void Arrange() {}
  virtual void ChangeLook(Look&) const {}
  virtual void Draw(Painter&) {}
  // Whether what stands below is shown and touched only inside this element's rectangle.
  virtual bool Clips() const { return false; }
  virtual bool AcceptsTouches() const { return false; }
  // The size that fits what it shows.
  virtual float PreferredWidth() const { return 0; }
  virtual float PreferredHeight() const { return 0; }

  BOOST_DESCRIBE_CLASS(Element, (), (), (), ())

 private:
  mutable Ref<UiRect> rect_;
};

// Calls `visit` for each working element of an object. It may add components.
template <class Visit>
void ForEachElement(const SceneObject& object, const Visit& visit) {
  for (size_t i = 0; i < object.components().size(); ++i) {
    Component& component = *object.components()[i];
    if (component.type().isElement && component.isActive()) visit(static_cast<Element&>(component));
  }
}

}  // namespace engine
