#pragma once

#include "player/BaseCharactor.h"
#include "player/ISkill.h"
#include "player/ISpeed.h"

namespace game {

class PlayerEffectTrungDoc;

// A soldier who can be slowed, poisoned and made invisible.
class BaseKorrin : public BaseCharactor, public ISpeed, public ISkill {
 public:
  float ScaleSpeed = 1;
  bool isInVisible = false;
  Ref<PlayerEffectTrungDoc> AnimTrungDoc;

  void TrungDoc();

  void OnUpdate(float deltaTime) override;
  void DownSpeed() override;
  void Normal_Speed() override;
  void NormalSpeed() override;
  void DownSpeed(float down_percent) override;
  void UpSpeed(float up_percent) override;
  float GetSpeedScale() const override { return ScaleSpeed; }
  bool IsInVisible() const override { return isInVisible; }
  void ParticlesTouched(ParticleSystem& particles) override;

  BOOST_DESCRIBE_CLASS(BaseKorrin, (BaseCharactor), (AnimTrungDoc), (), ())

 private:
  void UpdateBaseKorrin(float deltaTime);

  bool isPoisoned_ = false;
  float timePoisoned_ = 0;  // s since the smoke last touched him
};

}  // namespace game
