#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Both log what PersianFixer makes of the marks that part letters.
class QuickTestZWNJ : public Component {
 public:
  void AtStart() override;

  BOOST_DESCRIBE_CLASS(QuickTestZWNJ, (), (), (), ())
};

// This one also fixes the scene's labels that hold such a mark.
class TestPersianZWNJ : public Component {
 public:
  void FixAllZWNJIssues();

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(TestPersianZWNJ, (), (FixAllZWNJIssues), (), ())
};

}  // namespace game
