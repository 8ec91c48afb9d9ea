#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "progression/rewards/Item.h"

namespace game {

// A notice over the play, with a page for each kind. It is free again when its animation ends.
class ShowInforMission : public Component {
 public:
  enum Page { MISSION, UNLOCK, ACHIEVEMENT, DAILY_QUEST };

  std::vector<Ref<SceneObject>> childObject;  // by Page
  Ref<FrameAnimator> anim;
  bool isShow = false;

  Ref<Label> txtMission, txtCoin, txtMS, txtExp;
  Ref<Label> txtTitleUnlock, txtUnlock;
  Ref<Label> txtDescAchievement;
  Ref<Image> imgIconAchievement;
  Ref<Label> txtDescDailyQuest, txtValue;
  std::vector<Ref<SceneObject>> imgIconDailyQuest;  // gold, gem

  void Show(int coin, int ms, int exp, const std::string& strMission);
  void ShowUnlock(const std::string& str, const std::string& strtitle);
  void ShowAchievement(const std::string& strDecs, const std::string& urlIcon);
  void ShowDailyQuest(const std::string& strDecs, Item item, int amount);
  void OnCompleted();

  BOOST_DESCRIBE_CLASS(ShowInforMission, (),
                       (childObject, anim, txtMission, txtCoin, txtMS, txtExp, txtTitleUnlock,
                        txtUnlock, txtDescAchievement, imgIconAchievement, txtDescDailyQuest,
                        txtValue, imgIconDailyQuest, OnCompleted),
                       (), ())

 private:
  bool Open(Page page);  // false: it is still taken
};

}  // namespace game
