#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "core/data/DataEVL.h"
#include "core/data/LevelData.h"
#include "engine/Layers.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/sound/SoundSource.h"

namespace game {

class LaserHandMade;

// A turret that shows a red line, and then fires a beam along it.
class TrapLaserNew : public CachingComponent {
 public:
  Asset<DataEVL> data;  // else its own table
  int level = kAsTheLevel;
  float timeAttack = 0.5f;  // s
  LayerMask mask;
  Ref<Drawable> gunRenderer;
  bool useFx = false;
  Ref<SceneObject> start, end;
  Ref<LaserHandMade> laser;
  Ref<SoundSource> audioSource;
  Ref<SceneObject> omen;  // shown shortly before each shot

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(TrapLaserNew, (),
                       (data, level, timeAttack, mask, gunRenderer, useFx, start, end, laser,
                        audioSource, omen),
                       (), ())

 private:
  const EVL& row() const;
  void WakeIfNear();
  void Aim();
  void Fire();
  void Change(bool fires);
  Routine ChangeLaser();

  bool isInit = false;  // it has woken
  bool _isAttack = false;
  bool _showLaser = false;
  float _coolDown = 0;  // s until it changes
};

}  // namespace game
