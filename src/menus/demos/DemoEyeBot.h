/*
 * Holds what the eye-bot's act is built from: the clips by name, the points it flies between and
 * aims at, and the template of its shots. AtCreation has to come before Init, because the handler
 * it adds carries the act from clip to clip.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Copies.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/skeleton/Skeleton.h"
#include "menus/demos/DemoBaseObject.h"

namespace game {

// The eye-bot: it comes in, takes aim and fires from both guns.
class DemoEyeBot final : public DemoBaseObject {
 public:
  Ref<Skeleton> skeletonAnimation;
  // OnComplete tells clips apart by name: if the first equalled the third, stopping would lead
  // back to flight and no shot would follow.
  std::string walkAnim1, walkAnim2, walkAnim3;  // start, flight and stop
  std::string aimAnim, fireAnim;
  Ref<SceneObject> start, end, boneTarget, headGun1, headGun2;
  std::string bulletTemplate;

  void Init() override;

  void AtCreation() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(DemoEyeBot, (DemoBaseObject),
                       (skeletonAnimation, walkAnim1, walkAnim2, walkAnim3, aimAnim, fireAnim,
                        start, end, boneTarget, headGun1, headGun2, bulletTemplate),
                       (), ())

 private:
  void OnComplete(TrackEntry& entry);
  void Shoot();

  Copies<SpriteRenderer> bullets_;
};

}  // namespace game
