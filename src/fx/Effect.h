#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/Resources.h"

namespace engine {
class SoundClip;
}

namespace game {

// Something to look at, once: particles and animators that play from the moment it is switched on.
// It hides when its time is over.
class Effect : public Component {
 public:
  float life = 1;  // s
  Asset<SoundClip> sound;
  float volume = 0.2f;

  // Begins again, over what is still to be seen.
  void Prolong();
  // For those who keep copies of their own. The callback runs once, when it hides.
  void Init(Vec2 pos, Vec2 scale, std::function<void()> hideCallback = {});
  void Show(Vec2 pos, std::function<void()> hideCallback = {});
  void PlayParticle();
  void StopParticle();
  void OnEventCompleted();  // for an animation that ends before its time is over

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Effect, (), (life, sound, volume, OnEventCompleted), (), ())

 private:
  std::function<void()> hideCallback_;
};

// They differ only in their templates.
using EffectExplosion = Effect;
using EffectExplosion1 = Effect;
using ExplosionSpine1 = Effect;
using FxBullet = Effect;
using FxCritical = Effect;
using FxGrenadeBase = Effect;
using FxGrenadeBasic = Effect;
using FxGrenadeIce = Effect;
using FxGrenadeToxic = Effect;
using FxIce = Effect;
using FxNo_Anim = Effect;
using FxNo_Particle = Effect;

}  // namespace game
