#pragma once

#include <vector>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// Explains weapons. All that it says stands in its template.
class PopupInforWeapon : public Component {
 public:
  std::vector<Ref<Label>> titleWeapons, txtContentInfor;

  BOOST_DESCRIBE_CLASS(PopupInforWeapon, (), (titleWeapons, txtContentInfor), (), ())
};

}  // namespace game
