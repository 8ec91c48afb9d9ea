#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Passes kills and beaten bosses on to quests and achievements, and saves their counts whenever
// play stops. It stays through all scenes.
class QuestListener : public Component {
 public:
  void AtCreation() override;
  void AfterUpdates() override;
  void ApplicationPaused(bool /*paused*/) override { Save(); }
  void ApplicationQuits() override { Save(); }

  BOOST_DESCRIBE_CLASS(QuestListener, (), (), (), ())

 private:
  void Save();

  bool mayHaveCounted_ = false;  // since the last save
};

}  // namespace game
