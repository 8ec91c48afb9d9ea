#pragma once

#include "core/FactoryObject.h"
#include "progression/popups/PopupBase.h"

namespace game {

// Tells what is new in a newer version, and leads to the store.
class PopupWarningUpdateGame : public PopupBase {
 public:
  Ref<FactoryObject> notes;  // of labels

  void Show() override;
  void UpdateGame();

  BOOST_DESCRIBE_CLASS(PopupWarningUpdateGame, (PopupBase), (notes, UpdateGame), (), ())
};

}  // namespace game
