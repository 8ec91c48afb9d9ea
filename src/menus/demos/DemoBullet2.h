#pragma once

#include <boost/describe/class.hpp>

#include "menus/demos/DemoBullet1.h"

namespace game {

// The point of a gunship's shot.
class DemoBullet2 final : public Component {
 public:
  Ref<DemoBullet1> parent;

  void TriggerEntered(Collider&) override { parent->OnHide(true); }

  BOOST_DESCRIBE_CLASS(DemoBullet2, (), (parent), (), ())
};

}  // namespace game
