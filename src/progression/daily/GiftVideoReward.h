#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "menus/shell/CardBase.h"
#include "progression/rewards/InforReward.h"

namespace game {

// A step of the ladder of gifts for videos.
class GiftVideoReward : public Component {
 public:
  enum State { NOT_READY, READY_TO_COUNTDOWN, READY_TO_CLAIM, COMPLETED };
  static constexpr int kSteps = 5;

  int TimeGetReward = 0;                         // s of play after the step before
  std::vector<Ref<SceneObject>> objButtonState;  // by state
  Ref<Label> txtTime, txt_ReadyToClaim, txt_NotReady;
  std::vector<Ref<CardBase>> cardReward;
  State state = NOT_READY;

  // The ladder as it is saved
  static void StartOverOnNewDay();
  static int RewardCurrent();  // the step to claim next; `kSteps` when all are claimed
  static void SaveState(int step, State state);
  static void OnReset(int step) { SaveState(step, NOT_READY); }

  void Oninit(int step);
  void ReCheckButton();
  void OnUpdate();
  void OnClaim();

  BOOST_DESCRIBE_CLASS(GiftVideoReward, (),
                       (TimeGetReward, objButtonState, txtTime, txt_ReadyToClaim, txt_NotReady,
                        cardReward, OnClaim),
                       (), ())

 private:
  static void GetReward(int step);

  int step_ = 0;
};

}  // namespace game
