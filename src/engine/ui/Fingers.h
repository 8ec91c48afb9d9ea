#pragma once

#include <vector>

#include "engine/World.h"
#include "engine/ui/TouchListener.h"

namespace engine {

class Canvas;
class CanvasLayer;

// Leads what fingers do to the topmost elements under them, before anything else in a frame.
class Fingers : public System {
 public:
  static constexpr Place kPlace = Place::Touches;
  static constexpr int kMouse = 0;  // the finger that it is
  explicit Fingers(World& world) : world_(world) {}
  void Step(float seconds) override;
  // Lets those who waited on an empty place press what has appeared under them.
  void TouchAgain();
  // Something was bought or won: whoever taps on at that place `IsTappingOn` until he pauses for
  // half a second. What costs something or starts a video waits for that, all else works at once.
  void AwaitPause() { isTappingOn_ = true; }
  void EndPause() { isTappingOn_ = false; }  // where a button hides for a moment instead
  // For as long buttons answer no finger at all: it was meant for the fight that has just stopped.
  void Rest();
  bool IsTappingOn() const { return isTappingOn_ && sinceTouch_ < kPause; }
  float sinceTouch() const { return sinceTouch_; }
  // As a finger on its middle. A key taps on wherever a finger was before, also if it finds none.
  void TapByKey(const Ref<SceneObject>& element);
  // The topmost object that a finger would touch there.
  Ref<SceneObject> ObjectAt(Vec2 pixels) const {
    return FindHit(LayersFromTheTop(), pixels).object;
  }
  // Whether a finger on the middle of an element would press it, or what stands below it.
  bool CanReach(const SceneObject& element) const;
  static Vec2 PixelsOf(const SceneObject& element);  // its middle

 private:
  struct Contact {
    Finger finger;
    Ref<Canvas> canvas;
    Ref<SceneObject> touched;  // the topmost object where it came down
    Ref<SceneObject> pressed;  // what listens there
    Ref<SceneObject> dragged;
    bool hasLeft = false;  // it has moved so far that it may drag
  };
  struct Hit {
    Ref<SceneObject> object;
    Ref<Canvas> canvas;
  };

  std::vector<Ref<CanvasLayer>> LayersFromTheTop() const;
  static Hit FindHit(const std::vector<Ref<CanvasLayer>>& layers, Vec2 pixels);
  Hit FindMeant(const Finger& finger) const;
  void CountTap(Vec2 pixels);
  void Begin(int finger, Vec2 pixels);
  void Press(Contact& contact);
  void Move(Contact& contact, Vec2 pixels);
  void Slide(Contact& contact);
  void Release(Contact& contact);
  void End(Contact& contact);

  static constexpr float kPause = 0.5f;  // s

  World& world_;
  std::vector<Contact> contacts_;
  float restLeft_ = 0;         // s
  float sinceTouch_ = kPause;  // s since the last finger came down
  Vec2 lastTouch_;             // pixels
  bool isTappingOn_ = false;   // there, and without a pause since the last rest
};

}  // namespace engine
