#pragma once

#include <array>
#include <vector>

#include "engine/Resources.h"
#include "weapons/projectiles/Bullet.h"

namespace engine {
class SoundClip;
}

namespace game {

// The shot of most enemies. Its type tells what fired it: 0 is a rifle, from 5 on come machines.
class BulletEnemy final : public Bullet {
 public:
  // By type, for each difficulty.
  std::vector<Asset<Sprite>> sprites;
  std::vector<Asset<Sprite>> sprites2;
  std::vector<Asset<Sprite>> sprites3;
  Asset<SoundClip> _AudioM4A1;

  void InitObject() override;
  void SetValue(int type, Vec2 pos, Vec2 Direction, float Damage, float Speed, float angle);
  void SetSkipGround() { SkipGround = true; }  // it flies through ground and platforms
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletEnemy, (Bullet), (sprites, sprites2, sprites3, _AudioM4A1), (), ())

 protected:
  void Meet(Collider& other) override;

 private:
  int type = 0;
  bool SkipGround = false;
  float _coolDownHide = 0;  // s left
};

}  // namespace game
