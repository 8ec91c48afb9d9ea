/*
 * Declares the panels for a player's rank, VIP level, account and map stars. The rank and VIP
 * panels are filled by Show, which stores a root and a callback in members inherited from Panel.
 * The account panel is filled by its two load methods instead, and its Show is empty.
 */
#pragma once

#include "engine/ui/Slider.h"
#include "menus/profile/AchievementProfile.h"

namespace game::Profile::UI {

class RankProfile : public Panel {
 public:
  Ref<Label> txtName, txtExp;
  Ref<Image> imgIcon;
  Ref<Slider> slider;

  void Show(Ref<SceneObject> root, std::function<void(bool)> callback);
  void ShowDailyQuest();

  BOOST_DESCRIBE_CLASS(RankProfile, (), (txtName, txtExp, imgIcon, slider, ShowDailyQuest), (), ())
};

class VipProfile : public Panel {
 public:
  Ref<Label> txtExp;
  Ref<Image> imgIcon;
  Ref<Slider> slider;
  Ref<Image> imgThongBao;  // a gift waits

  void Show(Ref<SceneObject> root, std::function<void(bool)> callback);
  // Also runs when the VIP popup closes, so the mark follows gifts taken there.
  void CheckThongBao();
  void ShowPopup();

  BOOST_DESCRIBE_CLASS(VipProfile, (), (txtExp, imgIcon, slider, imgThongBao, ShowPopup), (), ())
};

// The account's picture and name, once they are known.
class UserProfile : public Panel {
 public:
  Ref<Image> imgIcon;
  Ref<Label> txtName;

  void Show() {}
  void OnLoadUserAvatar();
  void OnLoadUserName();

  BOOST_DESCRIBE_CLASS(UserProfile, (), (imgIcon, txtName, OnLoadUserAvatar, OnLoadUserName), (),
                       ())
};

class MapProfile : public Panel {
 public:
  std::vector<Ref<Label>> txtStar;

  void Show() {}

  BOOST_DESCRIBE_CLASS(MapProfile, (), (txtStar), (), ())
};

}  // namespace game::Profile::UI
