#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game::Profile::UI {

// A small panel that tells the player one thing about himself.
class Panel : public Component {
 public:
  Ref<SceneObject> root;
  std::function<void(bool)> callback;  // after a popup that the panel has opened
};

class AchievementProfile : public Panel {
 public:
  std::vector<Ref<Image>> imgLastAchievement;
  Ref<Label> txtCompleted;

  void Show(Ref<SceneObject> root, std::function<void(bool)> callback);
  void ShowAchievement();

  BOOST_DESCRIBE_CLASS(AchievementProfile, (), (imgLastAchievement, txtCompleted, ShowAchievement),
                       (), ())
};

}  // namespace game::Profile::UI
