#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "progression/daily/SpinWait.h"

namespace game {

// Counts the seconds that the game has run today. There is one, which stays through all scenes.
class TimePlay : public Component {
 public:
  static inline int timeRunGame = 0;      // s
  static inline int timeGachaFree = 0;    // s since the last crate for a video
  static inline int timeVideoReward = 0;  // s since the last video gift

  static void Restart(int& counter);  // one of these; it is saved at once
  static void Save();

  void AtCreation() override;
  void EachFrame() override { spinWait_.Step(); }
  void ApplicationPaused(bool paused) override;
  void ApplicationQuits() override { Save(); }

  BOOST_DESCRIBE_CLASS(TimePlay, (), (), (), ())

 private:
  Routine CountSeconds();

  SpinWait spinWait_;
};

}  // namespace game
