/*
 * Holds one font asset beside an object's other components, described under its member name for
 * reflection.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/ui/Font.h"

namespace game {

class OriginalFontStorage : public Component {
 public:
  Asset<Font> originalFont;

  BOOST_DESCRIBE_CLASS(OriginalFontStorage, (), (originalFont), (), ())
};

}  // namespace game
