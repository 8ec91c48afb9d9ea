/*
 * Flies a rocket across the view and hurts the player on contact. Shoot places it and UpdateObject
 * moves it until it leaves the view on the far side. The straight path is kept in pos, apart from
 * the weaving that is added when the object is placed.
 */
#include "level/jetpack/RocketJetpack.h"

#include <cmath>

#include "enemies/machinery/Battlefield.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameMode.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "weapons/EWeapon.h"

namespace game {
namespace {

constexpr float kRocketStarts = 7;  // units from the middle of the view
constexpr float kRocketEnds = 8;
constexpr int kRocketBlast = 5;

}  // namespace

float RocketJetpack::HeightAtStart(float y) {
  return battlefield::AboveGround({LevelCamera().camPos.x + kRocketStarts, y}).y;
}

void RocketJetpack::Shoot(float y) {
  Shoot({LevelCamera().camPos.x + kRocketStarts, HeightAtStart(y)}, true);
}

void RocketJetpack::Shoot(Vec2 position, bool isRight) {
  this->isRight = isRight;
  isShoot = true;
  pos = position;
  object().SetPosition(position);
  object().SetLocalScale({isRight ? 1.0f : -1.0f, 1});
  PlayIfHeard(mAudio);
}

void RocketJetpack::UpdateObject() {
  if (!isShoot) return;
  // A rocket from the right flies left, against its own right direction.
  pos += object().right() * (isRight ? -MoveSpeed : MoveSpeed) * FrameTime();
  pos = battlefield::AboveGround(pos);
  // The sine is added to the object's position alone; added to pos, it would pile up from frame to
  // frame.
  object().SetPosition(pos + object().up() * std::sin(LevelTime() * frequency) * magnitude);
  const float ahead = pos.x - LevelCamera().camPos.x;
  // With the camera at 100, a rocket from the right goes at x below 92: at 91.9, ahead is -8.1,
  // which turned round exceeds 8. Switching off also clears isShoot.
  if ((isRight ? -ahead : ahead) > kRocketEnds) object().Switch(false);
}

void RocketJetpack::TriggerEntered(Collider& other) {
  if (!IsKorrin(other)) return;
  Hurt(other, DAMAGE * GameMode::GetMode(), EWeapon::ROCKET);
  ShowExplosion(kRocketBlast, object().position());
  LevelCamera().Shake(CameraController::Explosion);
  object().Switch(false);
}

}  // namespace game
