#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// Forces the interface to Persian, and saves that.
class SetPersianLanguage : public Component {
 public:
  void AtCreation() override;
  void AtStart() override;

  BOOST_DESCRIBE_CLASS(SetPersianLanguage, (), (), (), ())

 private:
  void Force();
  Routine ApplyPersianRTLFix();
  void ApplyRTLToAllTexts() const;  // only counts them
  void CheckForNewTexts() const;
  static void RemoveOldComponents(Label&) {}  // `UltimatePersianRTL` has taken that over
};

}  // namespace game
