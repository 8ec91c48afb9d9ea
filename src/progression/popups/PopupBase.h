#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "rtl_text/TextLocalization.h"

namespace game {

// A window that opens over a form or over the game.
class PopupBase : public Component {
 public:
  int idPopup = 0;
  bool isActive = false;           // from `Show` until `OnClose`
  std::function<void()> OnClosed;  // stays until the next opener replaces it
  bool isSkipDisActive = false;    // it hides itself in a way of its own
  std::vector<TextLocalization> listTextLocalization;

  virtual void Show();
  // Closes first and tells afterwards, so that who is told may open it again.
  virtual void OnClose();
  void Localization() const;

  BOOST_DESCRIBE_CLASS(PopupBase, (),
                       (idPopup, isSkipDisActive, listTextLocalization, Show, OnClose), (), ())
};

}  // namespace game
