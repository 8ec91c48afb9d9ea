/*
 * Declares a list row that remembers its index and hands it to a callback when its button is
 * clicked.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/ui/Label.h"
#include "engine/ui/RawImage.h"

namespace game {

struct AdsItem;

// One game's row in the list.
class CrossAdsItem : public Component {
 public:
  using OnItemClick = std::function<void(int index)>;

  Ref<RawImage> icon;
  Ref<Label> title, description;

  void SetAdapter(const AdsItem& adsItem, OnItemClick onClick, int itsIndex);
  // SetAdapter must have run first with a real callback, as calling an empty std::function throws.
  void OnButtonClick() { onClickDel(index); }

  BOOST_DESCRIBE_CLASS(CrossAdsItem, (), (icon, title, description, OnButtonClick), (), ())

 private:
  OnItemClick onClickDel;
  int index = 0;
};

}  // namespace game
