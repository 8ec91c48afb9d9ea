#pragma once

#include "player/controls/OptionControl.h"

namespace game {

// A stick to move, another to aim and fire.
class OptionControl3 : public OptionControl {
 public:
  void ShowWithTutorial() override;

  BOOST_DESCRIBE_CLASS(OptionControl3, (OptionControl), (), (), ())

 private:
  void SetAimStick(float alpha);
};

}  // namespace game
