#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Passes kills and beaten bosses on to quests and achievements. It stays through all scenes.
class QuestListener : public Component {
 public:
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(QuestListener, (), (), (), ())
};

}  // namespace game
