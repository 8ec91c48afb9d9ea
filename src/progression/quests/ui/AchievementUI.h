#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

class ElementAchievement;

// The tab of the achievements.
class AchievementUI : public Component {
 public:
  Ref<SceneObject> obj_ListAchievement, obj_ActiveAchievement;
  Ref<SceneObject> rows;
  std::vector<Ref<ElementAchievement>> elements;  // by achievement; made at the first showing

  void Show(const std::function<void(bool)>& callback,
            const std::function<void(bool)>& callbackRank);
  void Hide();
  void Resort();

  BOOST_DESCRIBE_CLASS(AchievementUI, (), (obj_ListAchievement, obj_ActiveAchievement, rows), (),
                       ())
};

}  // namespace game
