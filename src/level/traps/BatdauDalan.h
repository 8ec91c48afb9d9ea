/*
 * Passes the player's entry into this trigger on to the DalanManager as OnBegin(). No entry is
 * remembered here, so each one of his calls it again.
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

// From here on stones roll.
class BatdauDalan : public Component {
 public:
  Ref<DalanManager> dalanManager;

  void TriggerEntered(Collider& other) override {
    if (IsKorrin(other)) dalanManager->OnBegin();
  }

  BOOST_DESCRIBE_CLASS(BatdauDalan, (), (dalanManager), (), ())
};

}  // namespace game
