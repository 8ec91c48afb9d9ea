#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "gameplay/ShowInforMission.h"

namespace game {

// Checks the translations of "GUI/Phrases", and opens the pages of the notice with them.
class TestShowInforMission : public Component {
 public:
  Ref<ShowInforMission> showInforMission;
  std::string icon = "UI/Icon/StarFull";  // of the achievement

  void ShowTestUnlock();
  void ShowTestAchievement();
  void ShowTestDailyQuest();

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(TestShowInforMission, (),
                       (icon, ShowTestUnlock, ShowTestAchievement, ShowTestDailyQuest), (), ())
};

}  // namespace game
