#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "level/scenery/MaterialParallax.h"

namespace game {

// The backdrop of a level. Its layers stay with the camera, and their pictures pass by, the near
// ones faster.
class ParallaxLayer : public Component {
 public:
  static constexpr int kOrder = order::kFollowers;

  std::vector<MaterialParallax> materialParallaxes;
  std::vector<MaterialParallax> materialClouds;  // drift by themselves as well
  std::vector<Asset<Sprite>> textures;           // of this level, by layer; absent ones stay
  std::vector<Asset<Sprite>> cloudTextures;
  Color cloudColor;
  bool hasHorizon = false;  // then its pictures do not pass by in a climb
  bool isFlowCamera = true;
  bool isAuto = true;             // passes by even while the camera stands still
  Ref<SceneObject> tfbackground;  // stays with the camera on the axis across the level
  Ref<SceneObject> tfChild;       // grows with the view

  void OnDisableBG();
  void StartAuto();
  void StopAuto();
  void ActiveAllObject();

  void AtCreation() override;
  void AtStart() override;
  void AfterUpdates() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(ParallaxLayer, (),
                       (materialParallaxes, materialClouds, textures, cloudTextures, cloudColor,
                        hasHorizon, isFlowCamera, isAuto, tfbackground, tfChild, StartAuto,
                        StopAuto),
                       (), ())

 private:
  void AddFolds();
  void Scroll(float Vec2::*axis, float way);
  void Dress(std::vector<MaterialParallax>& layers, const std::vector<Asset<Sprite>>& pictures);

  bool isInit_ = false;
  float bgMaxSpeed_ = 0;
  Vec2 previous_;  // place of the camera
};

}  // namespace game
