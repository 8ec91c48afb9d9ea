/*
 * Runs the bindings in `clicked` each time the button is chosen, through Choose.
 */
#pragma once

#include "engine/ui/Pressable.h"

namespace engine {

class Button : public Pressable {
 public:
  Bindings clicked;

  BOOST_DESCRIBE_CLASS(Button, (Pressable), (clicked), (), ())

 protected:
  void Choose() override { clicked(); }
};

}  // namespace engine
