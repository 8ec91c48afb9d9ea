#pragma once

#include <boost/describe/class.hpp>
#include <map>
#include <optional>
#include <string>

#include "core/data/DataEVL.h"
#include "enemies/BaseEnemy.h"
#include "engine/Layers.h"
#include "engine/skeleton/Skeleton.h"

namespace engine {
class SoundClip;
}

namespace game {

// What all beasts share. A state's number is also that of its clip, so a kind's skeleton lists its
// clips in the order of the kind's `EState`.
class Creature : public BaseEnemy {
 public:
  Asset<DataEVL> data;  // else the table under the name of its class
  Ref<Skeleton> skeletonAnimation;
  float skeletonTimeScale = 1;
  LayerMask maskGround;
  std::map<std::string, Asset<SoundClip>> audioClips;  // by clip

  void Pause(bool pause) override;
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Creature, (BaseEnemy), (data, skeletonTimeScale, maskGround, audioClips), (),
                       ())

 protected:
  struct Strength {
    float hp, damage, speed;
  };

  virtual void OnEvent(const std::string& /*name*/) {}
  virtual void OnComplete() {}  // of the clip of its state

  Strength StrengthAt(int level);  // on this difficulty
  void BeginLife(const Strength& strength, Vec2 position);
  void Enlist();
  void PlayAnim(int track, bool loop);  // the clip of its state
  void PlaySound();
  void Enter(int state, bool loop = false);  // with clip and sound

  // It turns with everything below its child "Front".
  void Face(float x);
  void SetFlip(bool looksLeft) override;
  float Ahead() const { return skeletonAnimation->flipX ? -1 : 1; }
  void WalkTo(float x);  // for those without a body: it keeps to the ground, or sinks
  std::optional<Vec2> FootingBelow(Vec2 from, float depth) const;
  // True once it has been out of view for too long in all, or has fallen out of the level.
  bool IsLost(float deltaTime);

  static float PlayerX();
  float DistanceToPlayer() const { return std::abs(GetPosition().x - PlayerX()); }

  int _state = 0;
  bool useByBoss = false;  // it stays, and its death is worth nothing

 private:
  Ref<SceneObject> front_;
  float _coolDownHide = 0;  // s that it may still spend out of view
};

}  // namespace game
