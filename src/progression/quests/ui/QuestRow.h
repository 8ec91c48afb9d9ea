/*
 * Declares a row that shows a quest but does not decide about claiming: a press of the claim
 * button is passed on to whoever set claimPressed.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "menus/shell/CardBase.h"
#include "progression/quests/DailyQuestManager.h"

namespace game {

// A daily quest in its list.
class QuestRow : public Component {
 public:
  Ref<Label> txtMission, txtTotal, txtGo, txtClaim;
  std::vector<Ref<SceneObject>> objClaim;  // by state: go, claim, claimed
  Ref<Image> imgLine;
  Ref<SceneObject> objProgress;
  Ref<CardBase> itemReward;
  EIDPopup IDPopup{};
  // It must be set before the claim button can be pressed, since OnClaim calls it without a test
  // and an empty std::function throws.
  std::function<void()> claimPressed;

  void Show(const DailyQuestManager::InforQuest& quest, DailyQuestManager::Progress progress,
            EIDPopup idPopup);
  void SetState(int state);
  void OnClaim() { claimPressed(); }
  void OnGoPopup();

  BOOST_DESCRIBE_CLASS(QuestRow, (),
                       (txtMission, txtTotal, txtGo, txtClaim, objClaim, imgLine, objProgress,
                        itemReward, OnClaim, OnGoPopup),
                       (), ())
};

}  // namespace game
