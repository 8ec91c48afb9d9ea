#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "core/MyMessage.h"
#include "engine/World.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"
#include "rtl_text/TextLocalization.h"

namespace game {

class Combo;
class GoGoController;

// What a play scene shows over the play. While it works, it also brings the scene's events to those
// who act on them.
class HUDManager : public Component {
 public:
  bool isInit = false;
  Ref<SceneObject> txtStart;
  Ref<Slider> slideHp;
  Ref<SceneObject> BGWarningHP;
  std::vector<Ref<SceneObject>> avatar;  // by soldier
  Ref<Label> txtTotalBullet;
  std::vector<Ref<SceneObject>> bullets;  // ten, for what is left in the magazine
  Ref<Label> textTime;
  Ref<Combo> combo;
  Ref<GoGoController> gogoController;
  Ref<SceneObject> UITop_Left;
  Ref<SceneObject> UITop_Right;

  Ref<SceneObject> LineBlood;  // a boss's health
  std::vector<Ref<Image>> arrLineBloodBoss;
  Ref<SceneObject> WarningBoss;
  Ref<Button> btnSkipPreviewBoss;
  std::vector<Ref<SceneObject>> arrTargetEffect;

  static constexpr Vec2 kStart{0, -1.9f};  // of every level

  Ref<SceneObject> objLoading;
  Ref<Label> textLoading;

  std::vector<TextLocalization> listTextLocalization;

  int Max_Hp_Booster = -1;  // medkits left in this level; -1 until the boosters are set up
  float Map_Length = 0;     // the way to the end of the map

  void InitObject();
  void DestroyObject();

  void ShowControl();
  void ShowControlStartGame();
  void ShowControlWithTutorial();
  void HideControl();

  Routine ShowEffectTarget(std::vector<Vec2> positions, float mTime);  // one each `mTime` s
  void ClearEffectTarget();
  void HideLineBoss();
  void ShowSkipPreviewBoss(std::function<void()> action);
  void HideSkipPreviewBoss();

  // Leaves the play scene; from the tutorial always to the campaign's map.
  void OnLoadScene(std::string_view nameScene);
  void OnResumeGame();
  void OnPause();
  // The jump button flies the jetpack; these only give its own button something to call.
  void OnTouchDownFlyJetpack() {}
  void OnTouchUpFlyJetpack() {}

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(HUDManager, (),
                       (txtStart, slideHp, BGWarningHP, avatar, txtTotalBullet, bullets, textTime,
                        combo, gogoController, UITop_Left, UITop_Right, LineBlood, arrLineBloodBoss,
                        WarningBoss, btnSkipPreviewBoss, arrTargetEffect, objLoading, textLoading,
                        listTextLocalization, OnPause),
                       (), ())

 private:
  void HpValueChange(const MyMessage&);
  void BulletValueChange();
  void ShowAnimGogo(const MyMessage& message);
  void ShowTop(bool isShown);
  // Calls `visit` with the id, the target and the method of each event's listener.
  template <class Visit>
  void ForEachListener(const Visit& visit);

  Ref<SceneLoad> async_;
};

}  // namespace game
