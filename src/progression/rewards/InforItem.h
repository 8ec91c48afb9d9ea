#pragma once

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// A tooltip that goes by itself.
class InforItem : public Component {
 public:
  Ref<Label> txtInfor;

  void Show(float x, float y, std::string text);  // hides it if it is shown
  void Show(std::string text);
  void Hide() { object().Switch(false); }

  BOOST_DESCRIBE_CLASS(InforItem, (), (txtInfor, Hide), (), ())

 private:
  void ShowFor(float seconds, std::string text);
};

}  // namespace game
