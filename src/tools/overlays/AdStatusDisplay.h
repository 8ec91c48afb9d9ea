#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// Tells in the label of its object which full-screen adverts are ready.
class AdStatusDisplay : public Component {
 public:
  bool showAdStatus = true;
  float updateInterval = 2;  // s

  void UpdateStatusNow();
  void ToggleDisplay();

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(AdStatusDisplay, (),
                       (showAdStatus, updateInterval, UpdateStatusNow, ToggleDisplay), (), ())

 private:
  Routine KeepRefreshing();

  Ref<Label> statusText_;
  RoutineHandle refreshing_;
};

}  // namespace game
