#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "player/unused/UIDrag.h"

namespace game::CustomControl {

// Something that the free editor moves, sizes and fades. Its changes last as long as it does.
class UIPosition : public Component, public TouchListener {
 public:
  std::function<void(UIPosition&)> OnTouch;
  Ref<UIDrag> uiDrag;  // absent: only the arrows move it
  std::vector<Ref<Image>> images;
  Ref<Image> imgHightlight;
  Vec2 anchoredPos;
  float scale = 1;
  Color color;

  void SetPosition(Vec2 position);
  void SetSize(float size);
  void SetAlpha(float alpha);
  void Default() { imgHightlight->object().Switch(false); }
  void Save() {}
  void LoadData() {}

  void WhenSwitchedOn() override;
  void Pressed(const Finger&) override;

  BOOST_DESCRIBE_CLASS(UIPosition, (), (uiDrag, images, imgHightlight), (), ())
};

}  // namespace game::CustomControl
