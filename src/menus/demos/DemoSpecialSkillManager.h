#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Copies.h"
#include "core/InScene.h"

namespace game {

class DemoBaseObject;
class DemoBomb;
class DemoBullet1;
class DemoEfBomb;

// Shows a skill in action, in a window over the menu, and closes it after a while.
class DemoSpecialSkillManager final : public Component, public InScene<DemoSpecialSkillManager> {
 public:
  Ref<SceneObject> demoSpecialCam;  // the view of the stage
  Ref<SceneObject> panelDemoSkill;
  std::vector<Ref<DemoBaseObject>> demoSpecialObjs;
  Ref<SceneObject> pieces;  // parent of bombs, shots and blasts
  float timeShow = 8;       // s
  int testId = 0;           // what a developer's space key shows

  bool IsOpen() const { return panelDemoSkill->isActive(); }
  void Show(int charId);
  void Close();

  void CreateBomb(Vec2 position);
  void CreateBullet(Vec2 position, float degrees);
  void CreateEffect(Vec2 onStage, bool isBombEf);

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(DemoSpecialSkillManager, (),
                       (demoSpecialCam, panelDemoSkill, demoSpecialObjs, pieces, timeShow, testId,
                        Show, Close),
                       (), ())

 private:
  void ClearStage();

  Copies<DemoBomb> bombs_;
  Copies<DemoBullet1> bullets_;
  Copies<DemoEfBomb> effects_;
};

}  // namespace game
