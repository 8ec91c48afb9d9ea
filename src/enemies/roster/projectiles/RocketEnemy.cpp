/*
 * Steers a rocket by setting its body's velocity along its nose, with OnUpdate also driven at the
 * physics step through FixedUpdateObject. SetFire must come first: it picks the collider and
 * sprite for the kind of rocket and resets the turning. Turning stops once the rocket is below its
 * target or close to it. A direct hit hurts the one struck, while other contacts hurt players
 * within the splash radius.
 */
#include "enemies/roster/projectiles/RocketEnemy.h"

#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "fx/AudioController.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/camera/CameraController.h"
#include "player/ISkill.h"

namespace game {
namespace {

constexpr float kFirstTurn = 2.5f;
constexpr float kTooNear = 0.5f;  // units from its target it flies straight on
constexpr float kFarOff = 7;      // units above or below the view's centre
constexpr float kSplash = 1.5f;   // units
constexpr float kVolume = 0.2f;
enum Blast { kOnGround = 0, kOnKorrin = 6 };

}  // namespace

void RocketEnemy::SetFire(int type, Vec2 target, float damage, float angle) {
  target_ = target;
  damage_ = damage;
  turn_ = kFirstTurn;
  turnGrowth_ = 0;
  object().SetRotation(angle);
  // Exactly the collider whose index equals type is left on, so a reused rocket does not keep the
  // shape of its last kind.
  for (size_t i = 0; i < arrCollider.size(); ++i)
    arrCollider[i]->Switch(static_cast<int>(i) == type);
  const size_t difficulty = GameMode::Instance().EMode();
  // A difficulty beyond the table keeps the present sprite, but type must exist in the chosen row,
  // or at() throws.
  if (difficulty < sprites.size()) spriteRenderer->sprite = sprites[difficulty].at(type);
  AudioController::Instance().PlaySound(_AudioRocket, kVolume, PanOf(object().position()));
  isInit = true;
}

void RocketEnemy::OnUpdate(float deltaTime) {
  if (!isInit) return;
  const Vec2 position = object().position();
  if (std::abs(position.y - LevelCamera().Position().y) >= kFarOff) return object().Switch(false);
  // Below the target's height it no longer turns, so it cannot circle back up to a point it has
  // passed.
  if (position.y >= target_.y && Distance(position, target_) > kTooNear) Steer(deltaTime);
  rigidbody2D()->velocity = object().up() * speed;
}

void RocketEnemy::Steer(float deltaTime) {
  const float wanted = AngleOf(target_ - object().position()) - 90;
  const float now = object().rotation();
  // Closes a share of the remaining angle: at 2.5 and a 0.02 s step that is 5%. The clamp keeps a
  // long step from turning past the target.
  object().SetRotation(now + DeltaAngle(now, wanted) * Clamp01(turn_ * deltaTime));
  // The growth itself grows, which adds about t²/2 to turn_: after one second it has risen from
  // 2.5 to about 3.
  turnGrowth_ += deltaTime * deltaTime;
  turn_ += turnGrowth_;
}

void RocketEnemy::TriggerEntered(Collider& other) {
  const SceneObject& met = OwnerOf(other);
  const bool isRising = rigidbody2D()->velocity.y > 0;
  // Borders never stop it, and ground does not while it climbs, so it can rise through a platform
  // and burst on the way down.
  if (!isInit || met.layer() == LayerInt::BORDER || (met.layer() == LayerInt::GROUND && isRising))
    return;
  const bool isKorrin = met.tag == TagString::KORRIN;
  const Vec2 place = object().position();
  if (isKorrin || met.tag == TagString::GROUND) {
    ShowExplosion(isKorrin ? kOnKorrin : kOnGround, place);
    object().Switch(false);
  }
  const Ref<ISkill> skill = met.Find<ISkill>();
  // An invisible player still sets off the explosion above; only the damage is withheld.
  if (skill && skill->IsInVisible()) return;
  if (!isKorrin) return HurtKorrins(place, kSplash, damage_, EWeapon::ROCKET);
  if (const Ref<IHealth> health = met.Find<IHealth>())
    health->AddHealthPoint(-damage_, EWeapon::ROCKET);
}

}  // namespace game
