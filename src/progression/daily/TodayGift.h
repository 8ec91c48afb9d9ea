#pragma once

#include <boost/describe/class.hpp>

#include "menus/shell/CardBase.h"

namespace game {

// A day of the gift calendar.
class TodayGift : public Component {
 public:
  Ref<SceneObject> obj_Done, ObjBoder, obj_Shadow;  // the mark animates itself
  Ref<Image> imgBG;
  Asset<Sprite> sprite_BGToDay, sprite_BGNotToDay;
  Ref<CardBase> cardReward;
  Ref<Label> txt_Day;
  bool isClampedToDay = false;  // it was claimed today

  void OnShowCardReward(int amount, Item item);
  void Done();
  void NotDone();
  void ToDay();
  void SetTextToday();
  void SetDayText(int dayNumber);  // from 1

  BOOST_DESCRIBE_CLASS(TodayGift, (),
                       (obj_Done, ObjBoder, obj_Shadow, imgBG, sprite_BGToDay, sprite_BGNotToDay,
                        cardReward, txt_Day),
                       (), ())

 private:
  void Dress(bool isWaiting, bool isShaded);
};

}  // namespace game
