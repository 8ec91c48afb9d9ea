#pragma once

#include "engine/data/Binding.h"
#include "engine/ui/Element.h"
#include "engine/ui/TouchListener.h"

namespace engine {

// Something to tap. It gives way under the finger with all that stands below it.
class Pressable : public Element, public TouchListener {
 public:
  bool interactable = true;  // else it looks dull and does nothing

  bool isPressed() const { return isPressed_; }

  void EachFrame() override;
  void WhenSwitchedOff() override;
  void ChangeLook(Look& look) const override;
  void Pressed(const Finger&) override { isPressed_ = interactable; }
  void Released(const Finger&) override { isPressed_ = false; }
  void Clicked(const Finger&) override {
    if (interactable) Choose();
  }

  BOOST_DESCRIBE_CLASS(Pressable, (Element), (interactable), (), ())

 protected:
  virtual void Choose() = 0;

 private:
  bool isPressed_ = false;
  float depth_ = 0;  // 0 to 1
};

}  // namespace engine
