#pragma once

#include "weapons/projectiles/Shell.h"

namespace game {

class CustomBulletSpriteMaterial;

// The FC-10's shell. It bursts into fragments where it hits, or at the edge of the view.
class BulletFc final : public Shell {
 public:
  Ref<CustomBulletSpriteMaterial> customBulletSpriteMat;
  Asset<SoundClip> clipNo;  // of the burst

  void OnUpdate(float deltaTime) override;
  void Attack(const Ref<Collider>& coll);  // the fragments spare what it hit

  BOOST_DESCRIBE_CLASS(BulletFc, (Shell), (customBulletSpriteMat, clipNo), (), ())

 private:
  void Launch(int rank) override;
  void Meet(Collider& other) override;

  int rank = 0;
};

}  // namespace game
