#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"

namespace game {

// A plain panel inside a form, which tells when it closes.
class FormMenu : public Component {
 public:
  std::function<void()> OnClosed;

  void Show() { object().Switch(true); }
  void OnClose() {
    Log::Info("OnClosed: ", static_cast<bool>(OnClosed), " Name: ", object().name);
    if (OnClosed) OnClosed();
    object().Switch(false);
  }

  BOOST_DESCRIBE_CLASS(FormMenu, (), (Show, OnClose), (), ())
};

}  // namespace game
