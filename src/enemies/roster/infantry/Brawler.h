#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "enemies/Infantry.h"
#include "engine/Layers.h"

namespace game {

// A foot soldier who chases the player and strikes at close range.
//
// His hit boxes stay switched off: they only say where a blow lands while he looks right.
class Brawler : public Infantry {
 public:
  LayerMask contactFilter;  // what his blows reach

  BOOST_DESCRIBE_CLASS(Brawler, (Infantry), (contactFilter), (), ())

 protected:
  explicit Brawler(const std::vector<ESoldier>& states);

  void LeaveRest() override;
  bool CanReachPlayer(float reach) const;
  void Strike(const BoxCollider& box, float damage);
};

}  // namespace game
