#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "player/controls/ControllerSetting.h"
#include "rtl_text/TextLocalization.h"

namespace game {

class CardInforResult;

// The pause panel. The scene stands still as long as its object is active.
class InforGamePlay : public Component {
 public:
  std::vector<TextLocalization> listTextLocalization;
  Ref<SceneObject> objPause;       // all but the count down
  Ref<ControllerSetting> control;  // covers it while it is open
  Ref<Label> txtTime;              // s until play goes on
  Ref<Label> txt_ModePlay;
  Ref<Label> txtWorldMap;
  Ref<SceneObject> obj_Campaign, obj_BossMode;
  std::vector<Ref<CardInforResult>> campaignResult;  // by mission
  Ref<Label> nameBoss;
  int TotalEnemy = 0;  // in the waves of this level
  Ref<Image> img_Boss;
  Ref<SceneObject> obj_ImgBoss;
  std::vector<Ref<SceneObject>> Levels;  // marks, by campaign level; there may be fewer

  void Init();
  void Show();
  void OnContinue();
  void OnMenu();
  void ContinueToMenu();
  void Hide();
  void OnWorldMap();
  void StartAutoNextLevel() { OnWorldMap(); }
  void ShowSettingController();

  void WhenSwitchedOn() override;
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(InforGamePlay, (),
                       (listTextLocalization, objPause, control, txtTime, txt_ModePlay, txtWorldMap,
                        obj_Campaign, obj_BossMode, campaignResult, nameBoss, img_Boss, obj_ImgBoss,
                        Levels, Hide, OnContinue, OnMenu, OnWorldMap, ShowSettingController),
                       (), ())

 private:
  void ShowWhatIsPlayed();
  void ShowBoss();
  Routine IEWaitGameRunning();

  RoutineHandle resuming_;
};

}  // namespace game
