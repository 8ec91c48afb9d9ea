#pragma once

#include "engine/motion/Appearance.h"
#include "engine/ui/Element.h"
#include "engine/ui/TextLayout.h"

namespace engine {

// A text of the interface.
class Label : public Element, public TextStyle, public Colored<Label> {
 public:
  std::string text;
  bool wraps = true;       // at the rectangle's width, if it was given one
  bool grows = false;      // letter by letter, so no word may change its line
  float smallestSize = 0;  // down to which the letters may shrink to fit; 0: never

  bool Fits() const { return Layout().Fits(); }

  void Draw(Painter& painter) override;
  float PreferredWidth() const override;
  float PreferredHeight() const override;

  BOOST_DESCRIBE_CLASS(Label, (Element, TextStyle), (text, wraps, grows, smallestSize), (), ())

 private:
  const TextLayout& Layout() const;
  mutable TextLayout layout_;
};

}  // namespace engine
