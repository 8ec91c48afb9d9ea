#pragma once

#include <vector>

#include "core/Game.h"
#include "engine/ui/TouchControl.h"
#include "player/EControl.h"

namespace game::CustomControl {

// A control in the editor. It follows the finger within its own half of the screen.
class CustomPosControl : public TouchControl {
 public:
  EControl control{};
  EOptionControl option{};
  std::vector<Ref<TouchControl>> listsButtonFollow;
  std::vector<Ref<SceneObject>> objHighLights;  // shown while it is held

  void Save() const;
  void ResetControl();
  void LoadValue();
  void UpdateSpacing();

  void WhenSwitchedOn() override { LoadValue(); }
  void Pressed(const Finger& finger) override;
  void Held(const Finger& finger) override;
  void Released(const Finger&) override { Highlight(false); }

  BOOST_DESCRIBE_CLASS(CustomPosControl, (TouchControl),
                       (control, option, listsButtonFollow, objHighLights), (), ())

 private:
  void Highlight(bool isOn) const;
  Vec2 WithFollowersOnScreen(Vec2 corner) const;

  Vec2 offset_;  // pixels from the finger to the lower left corner
};

}  // namespace game::CustomControl
