#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// One of a soldier's values as a bar that grows.
class InforOptionCharactor final : public Component {
 public:
  std::array<Ref<UiRect>, 2> lines;  // the next level, and the value
  Ref<Label> txtValue, txtValueNew;
  int MAX_VALUE = 0;  // of a full bar

  void Show(int idCharactor, int option);   // from nothing
  void Show2(int idCharactor, int option);  // from where Show left it

  BOOST_DESCRIBE_CLASS(InforOptionCharactor, (), (lines, txtValue, txtValueNew, MAX_VALUE), (), ())

 private:
  float WidthOf(float value) const;
  void Grow(float fromWidth, float value, bool remembers);

  float oldValue = 0;  // the width that it last had
};

}  // namespace game
