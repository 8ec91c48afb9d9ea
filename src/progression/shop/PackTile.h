#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "menus/shell/CardBase.h"
#include "progression/shop/SKU.h"

namespace game {

// A pack on offer, with all that it holds.
class PackTile : public Component {
 public:
  SKU sku{};
  Ref<Label> txtName, txtButton;
  std::vector<Ref<CardBase>> cards;
  Ref<Button> button;

  void Show(std::function<void()> obtained = {});
  void OnBuy();

  BOOST_DESCRIBE_CLASS(PackTile, (), (sku, txtName, txtButton, cards, button, OnBuy), (), ())

 private:
  void ShowButton();

  std::function<void()> obtained_;
};

// The pack so many places after another.
constexpr SKU PackAfter(SKU first, int places) { return SKU{static_cast<int>(first) + places}; }

}  // namespace game
