#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/data/DataEVL.h"
#include "enemies/BaseEnemy.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// What machines share that neither walk nor drive: a table of strengths, and a skeleton whose clips
// stand in the order of the kind's `EState`.
//
// What a template does not say is looked up: the parts on its object and below, and the table in
// "Charactor/Enemies/" under the name of the kind's class.
class Machine : public BaseEnemy {
 public:
  Asset<DataEVL> data;
  Ref<Skeleton> skeletonAnimation;

  void Pause(bool pause) override { skeletonAnimation->timeScale = pause ? 0 : 1; }
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Machine, (BaseEnemy), (data, skeletonAnimation), (), ())

 protected:
  virtual void OnEvent(const std::string& /*name*/) {}
  virtual void OnComplete(int /*state*/) {}  // of the clip that has ended

  // Full health by a row of its table, the paint of this map, and no clip.
  void BeginLife(int level);
  void PlayAnim(int state, int track, bool loop = false);
  void Face(float x) { skeletonAnimation->flipX = x < GetPosition().x; }
  void GainPower(float deltaTime);
  float ReloadTime() const;  // s, the shorter the more power it has

  int mode_ = 0;  // its power: from the difficulty up to 2

 private:
  float timeCounterUpgrade_ = 0;  // s at this power
};

}  // namespace game
