/*
 * Small components for trying out one engine feature each: texture scrolling, tweens, a sprite
 * reference and dragging. They do not depend on one another; each works on its own fields and on
 * the object it sits on.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/World.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/ui/TouchListener.h"

namespace game {

// Scrolls a texture by its width a second.
class TestAll : public Component {
 public:
  Ref<MeshRenderer> ren;
  Asset<Sprite> texture;
  Vec2 offset;
  Vec2 tilling{1, 1};

  // Does nothing, but the description below names it, so neither can go without the other.
  void SetMat() {}

  void AtStart() override {
    ren->material.tiling = tilling;
    ren->material.texture = texture;
  }
  // Falls by 1 a second whatever the frame rate, and the result is copied to the field for
  // reading.
  void EachFrame() override { offset = ren->material.offset -= Vec2{FrameTime(), 0}; }

  BOOST_DESCRIBE_CLASS(TestAll, (), (ren, texture, tilling, SetMat), (), ())
};

// The other way.
class TestCon : public Component {
 public:
  Ref<MeshRenderer> mat;
  Vec2 offset;

  void EachFrame() override { offset = mat->material.offset += Vec2{FrameTime(), 0}; }

  BOOST_DESCRIBE_CLASS(TestCon, (), (mat), (), ())
};

// An endless tween, until `tweenOverride` cancels it.
class TempTestingCancel : public Component {
 public:
  bool isTweening = false;
  bool tweenOverride = false;

  void AtStart() override {
    constexpr Vec2 kWay{3, 3};
    constexpr float kSeconds = 2;
    Tween::Move(object(), object().position() + kWay, kSeconds).Repeat();
  }
  void EachFrame() override {
    // Asked before the cancelling, so it is still true in the frame that cancels and false from
    // the next. While tweenOverride stays set, tweens started on the object later are cancelled as
    // well.
    isTweening = Tween::IsAnyRunningOn(object());
    if (tweenOverride) Tween::CancelAllOf(object());
  }

  BOOST_DESCRIBE_CLASS(TempTestingCancel, (), (tweenOverride), (), ())
};

// Has no behavior; it just keeps a reference that can be set by name.
class TestSprite : public Component {
 public:
  Ref<SpriteRenderer> spriteRen;

  BOOST_DESCRIBE_CLASS(TestSprite, (), (spriteRen), (), ())
};

class ClickFlyJetPack : public Component, public DragListener {
 public:
  void Dragged(const Finger&) override { Log::Info("dkm"); }

  BOOST_DESCRIBE_CLASS(ClickFlyJetPack, (), (), (), ())
};

}  // namespace game
