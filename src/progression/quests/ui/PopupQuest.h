/*
 * Declares the quest window, whose public entry points all go through the private Open. A plain
 * Show lands on the daily tab without a callback.
 */
#pragma once

#include "engine/ui/Label.h"
#include "progression/popups/WidePopup.h"

namespace game {

class AchievementUI;
class DailyQuest;
class RankUI;

// Where daily quests and achievements are followed and claimed.
class PopupQuest : public WidePopup {
 public:
  static constexpr std::string_view kTemplate = "Popup/Quests";
  enum Tab { Daily, Achievements };

  Ref<Label> txtTitle;
  Ref<DailyQuest> dailyQuest;
  Ref<RankUI> rankUI;
  Ref<AchievementUI> achievementUI;
  Ref<SceneObject> objAlertAchieventment, objAlertDailyQuest;
  // Each Open overwrites it, and the default argument is an empty function, so a callback from an
  // earlier opening does not run for a later one.
  std::function<void(bool)> callback2;  // when it closes

  void Show() override { ShowDailyQuest(); }
  void ShowDailyQuest(std::function<void(bool)> closed = {}) { Open(Daily, std::move(closed)); }
  void ShowAchievement(std::function<void(bool)> closed = {}) {
    Open(Achievements, std::move(closed));
  }
  // Takes a plain int. Daily selects the daily quests, and any other value selects the
  // achievements.
  void ShowTab(int tab);
  void ShowThongBao();  // the badges of the tabs
  void OnClose() override;

  BOOST_DESCRIBE_CLASS(PopupQuest, (WidePopup),
                       (txtTitle, dailyQuest, rankUI, achievementUI, objAlertAchieventment,
                        objAlertDailyQuest, ShowTab),
                       (), ())

 private:
  void Open(Tab tab, std::function<void(bool)> closed);
  void Refresh();
};

}  // namespace game
