#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// Keeps the label of its object fixed with RTLTMPro.
class RTLTextComponent : public Component {
 public:
  void FixTextImmediate();
  Routine FixTextAfterDelay();
  void RegisterTextChangeCallback() {}  // labels tell nobody; `AfterUpdates` looks

  void AtCreation() override { label_ = object().Find<Label>(); }
  void AtStart() override { FixTextImmediate(); }
  void WhenSwitchedOn() override;
  void AfterUpdates() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(RTLTextComponent, (), (), (), ())

 private:
  Ref<Label> label_;
  std::string lastOriginalText_;
  std::string lastFixedText_;
};

}  // namespace game
