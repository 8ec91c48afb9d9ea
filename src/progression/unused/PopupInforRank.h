#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// Explains ranks. All that it says stands in its template.
class PopupInforRank : public PopupBase {
  BOOST_DESCRIBE_CLASS(PopupInforRank, (PopupBase), (), (), ())
};

}  // namespace game
