/*
 * Stops a DalanManager when a Korrin enters the zone.
 */
#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "level/traps/DalanManager.h"

namespace game {

class DalanManager;

// From here on no more stones roll.
class DungDalan : public Component {
 public:
  Ref<DalanManager> dalanManager;

  void TriggerEntered(Collider& other) override {
    // Stones already rolling go on. A later OnBegin fills the counter again, so its first stone
    // comes at once.
    if (IsKorrin(other)) dalanManager->OnStop();
  }

  BOOST_DESCRIBE_CLASS(DungDalan, (), (dalanManager), (), ())
};

}  // namespace game
