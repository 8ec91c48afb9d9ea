#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/InScene.h"
#include "engine/Component.h"
#include "gameplay/ShowInforMission.h"

namespace game {

// Gives each notice to the first free panel. If all are busy, it is dropped.
class UIShowInforManager : public Component, public InScene<UIShowInforManager> {
 public:
  std::vector<Ref<ShowInforMission>> showInforMission;

  Ref<ShowInforMission> FreePanel() const;
  void ShowMission(int coin, int ms, int exp, const std::string& strMission);
  void ShowUnlock(const std::string& str);
  void OnShowAchievement(const std::string& strDesc, const std::string& urlIcon);
  void OnShowDailyQuest(const std::string& strDesc, Item item, int amount);
  // For a boss's end and the result: they stand at the edges from now on, over no button. The last
  // place is that of the buttons that come seconds later.
  void MakeWay();

  BOOST_DESCRIBE_CLASS(UIShowInforManager, (), (showInforMission), (), ())
};

}  // namespace game
