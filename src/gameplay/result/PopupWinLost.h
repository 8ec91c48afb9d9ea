#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

enum class EndMission {
  CampaignLost,
  CampaignWin,
  BossModeLost,
  BossModeWin,
  PvPWin,
  PvPLost,
  CoOpWin,
  CoOpLost,
};

// What is shown at the end of every match.
class PopupWinLost : public Component {
 public:
  EndMission state{};
  void OnShow();

  BOOST_DESCRIBE_CLASS(PopupWinLost, (), (), (), ())
};

}  // namespace game
