#pragma once

#include <boost/describe/class.hpp>

#include "menus/shell/CardBase.h"

namespace game {

// One line of the table of a weapon or a soldier: icon, title, number and two bars.
class CardAttributeWeapon final : public CardBase {
 public:
  // As they are shown.
  float valueCurrent = 0;
  float valueNext = 0;      // at the next level
  float valueMax = 0;       // of a full bar
  float valueMineMax = 0;   // at the last level
  float valueNextRank = 0;  // at the end of the next rank
  std::string unit;         // after each number
  Ref<Label> txt_ValueNext;
  Ref<SceneObject> obj_Arrow;
  Ref<Image> img_CoreMax;
  Ref<UiRect> rect_ValueBar;

  // The present value among the best of its kind.
  void ShowValues();
  // These show another line in a popup, or hide with it.
  void ShowUpgradeOf(const CardAttributeWeapon& line);
  void ShowBeforeRankUp(const CardAttributeWeapon& line);
  void ShowAfterRankUp(const CardAttributeWeapon& line, float value);

  BOOST_DESCRIBE_CLASS(CardAttributeWeapon, (CardBase),
                       (txt_ValueNext, obj_Arrow, img_CoreMax, rect_ValueBar), (), ())

 private:
  void TakeOver(const CardAttributeWeapon& line);
  std::string Written(float number) const;
  void WriteAmount(float number, float limit);
  void FillBars(float front, float back);
};

// How full a bar is. Where nothing is needed it is full.
inline float FillOf(float have, float need) { return need > 0 ? Clamp01(have / need) : 1; }

}  // namespace game
