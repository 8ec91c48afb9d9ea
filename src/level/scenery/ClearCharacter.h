#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/physics/Collider.h"

namespace game {

// Kills the enemies that a climbing view leaves below it.
class ClearCharacter : public Component {
 public:
  bool isFlowCamera = false;

  void AfterUpdates() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(ClearCharacter, (), (isFlowCamera), (), ())
};

}  // namespace game
