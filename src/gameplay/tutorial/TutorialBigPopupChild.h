#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "core/Game.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"

namespace game {

// One side of a dialogue. A tap while it is typed completes the text; the next one moves on.
class TutorialBigPopupChild : public Component {
 public:
  Ref<Label> txtTalk;
  Ref<SoundSource> soundTyping;
  bool isMap = false;        // the text stands at once
  Ref<SceneObject> objSkip;  // appears when it moves on; may be absent

  void Show(std::string text, int idAvatar, std::function<void()> callback);
  void Hide();  // a tap

  BOOST_DESCRIBE_CLASS(TutorialBigPopupChild, (), (txtTalk, soundTyping, isMap, objSkip, Hide), (),
                       ())

 private:
  std::string text_;
  std::function<void()> callback_;
  RoutineHandle typing_;
};

}  // namespace game
