#pragma once

#include <vector>

#include "progression/popups/WidePopup.h"

namespace game {

class TodayGift;

// The calendar of gifts. Whoever closes it while a gift waits gets the gift.
class PopupDailyGift : public WidePopup {
 public:
  static constexpr std::string_view kTemplate = "Popup/DailyGift";
  static inline bool isReadyShowDailySale = false;  // an offer may follow it

  std::vector<Ref<TodayGift>> Gifts;  // by day
  Ref<SceneObject> objButtonClaim, objBtnClose, objText;

  void Show() override;
  void OnClose() override;
  void ShowGiftToday();  // claims it
  void RewardSuccess(bool isDoubleReward);
  void DelayShow();  // marks the days

  static bool IsDoneAll();
  static void ClearAndNewStart();  // the next week, on a day after the last gift of this one

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PopupDailyGift, (WidePopup),
                       (Gifts, objButtonClaim, objBtnClose, objText, ShowGiftToday), (), ())

 private:
  void ShowButtons();
  void OnClick(bool isDoubleReward);
};

}  // namespace game
