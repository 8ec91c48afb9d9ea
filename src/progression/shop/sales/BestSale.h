/*
 * Switches a sale tile on and off and rewrites its countdown after updates.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/ui/Label.h"
#include "progression/popups/PopupParts.h"
#include "progression/shop/PackTile.h"

namespace game {

// A pack that is on offer until midnight.
class BestSale : public Component {
 public:
  Ref<PackTile> pack;
  Ref<Label> txtTimeCountdown;

  // The callback is handed on to the pack, which is how the popup that owns the tile gets to close
  // itself after a purchase.
  void OnShow(std::function<void()> obtained) {
    object().Switch(true);
    pack->Show(std::move(obtained));
  }
  void OnClose() { object().Switch(false); }

  void AfterUpdates() override { txtTimeCountdown->text = Text('(', TimeLeftToday(), ')'); }

  BOOST_DESCRIBE_CLASS(BestSale, (), (pack, txtTimeCountdown), (), ())
};

}  // namespace game
