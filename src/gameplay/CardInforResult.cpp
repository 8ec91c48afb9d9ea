/*
 * Fills one card either as a star mission or as another line of a result, using the same labels
 * and panels for both. `ShowMission` and `ShowValue` each set the visibility of the value, the
 * reward and the completed mark, so none of these is left over from an earlier call.
 */
#include "gameplay/CardInforResult.h"

#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "progression/quests/StarMission.h"
#include "rtl_text/Localization.h"

namespace game {

void CardInforResult::ShowMission(const MissionData& mission, bool isCompleted) {
  txt_Description->text = GetText(mission.idDesc, mission.valueDesc);
  txt_Description->color = isCompleted ? colorTextCompleted : Color();
  txt_Gold->text = Text(mission.gold);
  txt_Exp->text = Text(ExpOf(mission));
  txt_Value->object().Switch(false);
  obj_TabCampaign->Switch(!isCompleted);
  obj_Completed->Switch(isCompleted);
  ShowStar(isCompleted);
}

void CardInforResult::ShowStar(bool isEarned) {
  img_Star->sprite = isEarned ? sprite_StarOn : sprite_StarOff;
}

void CardInforResult::ShowValue(const std::string& description, std::string_view icon) {
  txt_Description->text = description;
  txt_Value->object().Switch(true);
  txt_Value->text.clear();
  obj_TabCampaign->Switch(false);
  obj_Completed->Switch(false);
  img_Star->sprite = world().resources.Load<Sprite>(icon);
}

// Computed on each call and never written back, so asking twice cannot double it twice: 30 gives
// 60 both times.
int CardInforResult::ExpOf(const MissionData& mission) {
  return Game().isDoubleExp ? mission.Exp * 2 : mission.Exp;
}

}  // namespace game
