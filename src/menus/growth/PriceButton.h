#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <functional>

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "rtl_text/TextLocalization.h"
#include "weapons/profiles/MoneyUpgrade.h"

namespace game {

// A button that names what it costs, in one currency or two.
class PriceButton final : public Component {
 public:
  std::array<Ref<Image>, 2> icons;
  std::array<Ref<Label>, 2> amounts;
  TextLocalization caption;
  Ref<SceneObject> tip;  // the player can afford it
  Ref<SceneObject> lock;
  Asset<Sprite> spriteOpen, spriteLocked;

  // Without a first price there is nothing to buy, and it hides.
  void Offer(MoneyUpgrade first, MoneyUpgrade second = {});
  void OfferLike(const PriceButton& other);
  void ShowLocked(bool isLocked);  // money alone does not buy it yet
  bool IsOffered() const { return prices_[0].value > 0; }
  void OnClick(std::function<void()> call) {
    object().Find<Button>()->clicked.Add(std::move(call));
  }

  BOOST_DESCRIBE_CLASS(PriceButton, (),
                       (icons, amounts, caption, tip, lock, spriteOpen, spriteLocked), (), ())

 private:
  std::array<MoneyUpgrade, 2> prices_;
};

}  // namespace game
