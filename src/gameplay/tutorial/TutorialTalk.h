#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

// A bubble with a face and a text, which moves on by itself a second after it is typed.
class TutorialTalk : public Component {
 public:
  std::vector<Asset<Sprite>> icons;
  Ref<Image> icon;
  Ref<Label> txtTalk;
  Ref<SoundSource> soundTyping;
  bool isMap = false;  // the text stands at once, and waits for a tap

  // `time` is that of one letter, in seconds.
  void Show(std::string text, int idIcon, float time, std::function<void()> callback);
  void Hide();  // a tap

  BOOST_DESCRIBE_CLASS(TutorialTalk, (), (icons, icon, txtTalk, soundTyping, isMap, Hide), (), ())

 private:
  Routine Talk(std::string text, float time);

  std::function<void()> callback_;
};

}  // namespace game
