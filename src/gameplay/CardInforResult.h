#pragma once

#include "menus/shell/CardBase.h"

namespace game {

struct MissionData;

// A star mission, or another line of a result.
class CardInforResult : public CardBase {
 public:
  Ref<Image> img_Star;
  Ref<Label> txt_Value, txt_Gold, txt_Exp;
  Ref<SceneObject> obj_TabCampaign;  // what the mission pays
  Ref<SceneObject> obj_Completed;
  Asset<Sprite> sprite_StarOn, sprite_StarOff;
  Color colorTextCompleted;

  void ShowMission(const MissionData& mission, bool isCompleted);
  void ShowStar(bool isEarned);
  // The value itself is still empty.
  void ShowValue(const std::string& description, std::string_view icon);

  static int ExpOf(const MissionData& mission);  // as boosters make it

  BOOST_DESCRIBE_CLASS(CardInforResult, (CardBase),
                       (img_Star, txt_Value, txt_Gold, txt_Exp, obj_TabCampaign, obj_Completed,
                        sprite_StarOn, sprite_StarOff, colorTextCompleted),
                       (), ())
};

}  // namespace game
