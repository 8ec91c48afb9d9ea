#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

class InforItem;
class QuestRow;

// The tab of the daily quests.
class DailyQuest : public Component {
 public:
  Ref<SceneObject> obj_ListDailyQuest, obj_ActiveDailyQuest;
  Ref<SceneObject> rows;
  Ref<Label> txtTimer;
  Ref<InforItem> inforItem;
  std::vector<Ref<QuestRow>> Mission;  // by slot; made at the first showing

  void Show(std::function<void()> callback);  // which runs when a reward has been shown
  void Hide();
  void GetReward(int slot);
  void OnSorting();
  void ShowInforExp(int slot);
  void HideInfor();

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(DailyQuest, (),
                       (obj_ListDailyQuest, obj_ActiveDailyQuest, rows, txtTimer, inforItem,
                        ShowInforExp, HideInfor),
                       (), ())

 private:
  std::function<void()> callback_;
};

}  // namespace game
