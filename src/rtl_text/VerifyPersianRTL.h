#pragma once

#include <boost/describe/class.hpp>
#include <string_view>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// For developers: put into a scene, it logs which Persian texts lack the Persian font.
class VerifyPersianRTL : public Component {
 public:
  static void VerifySystem();  // logs whether the manager is there, and alone
  static bool HasPersian(std::string_view text);

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(VerifyPersianRTL, (), (), (), ())

 private:
  void CheckFonts() const;
};

}  // namespace game
