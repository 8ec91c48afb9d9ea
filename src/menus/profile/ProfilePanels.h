#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"

// Small panels that tell the player one thing about himself.
namespace game::Profile::UI {

class Panel : public Component {
 public:
  Ref<SceneObject> root;
  std::function<void(bool)> callback;  // after a popup that the panel has opened
};

class RankProfile : public Panel {
 public:
  Ref<Label> txtName, txtExp;
  Ref<Image> imgIcon;
  Ref<Slider> slider;

  void Show(Ref<SceneObject> root, std::function<void(bool)> callback);

  BOOST_DESCRIBE_CLASS(RankProfile, (), (txtName, txtExp, imgIcon, slider), (), ())
};

class VipProfile : public Panel {
 public:
  Ref<Label> txtExp;
  Ref<Image> imgIcon;
  Ref<Slider> slider;
  Ref<Image> imgThongBao;  // a gift waits

  void Show(Ref<SceneObject> root, std::function<void(bool)> callback);
  void CheckThongBao();
  void ShowPopup();

  BOOST_DESCRIBE_CLASS(VipProfile, (), (txtExp, imgIcon, slider, imgThongBao, ShowPopup), (), ())
};

}  // namespace game::Profile::UI
