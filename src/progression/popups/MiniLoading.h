#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// Keeps fingers from the screen while something takes long.
class MiniLoading : public PopupBase {
  BOOST_DESCRIBE_CLASS(MiniLoading, (PopupBase), (), (), ())
};

}  // namespace game
