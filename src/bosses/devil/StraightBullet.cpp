/*
 * Flies a bullet in a straight line until it meets the ground or a soldier, or leaves the arena by
 * a wide margin. InitObject has to come first, as it sets damage and velocity; the other ways all
 * end in Hide, which switches the object off.
 */
#include "bosses/devil/StraightBullet.h"

#include "bosses/parts/Flight.h"
#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kLostBeyond = 6;  // units outside the arena; the devil may fire from there
constexpr int kBlast = 5;

}  // namespace

void StraightBullet::InitObject(float damage, float speed, Vec2 direction) {
  damage_ = damage;
  // Normalized, so the length of the given direction does not alter the speed.
  velocity_ = direction.Normalized() * speed;
  object().SetRotation(AngleOf(direction));
  isInit = true;
}

void StraightBullet::OnUpdate(float deltaTime) {
  Fly(velocity_ * deltaTime);
  // The negative margin widens the arena; a bullet lost out there goes without a blast.
  if (isInit && !flight::Sky(-kLostBeyond).Contains(object().position())) Hide(false);
}

void StraightBullet::Meet(Collider& other) {
  if (TagOf(other) == TagString::GROUND) return Hide(true);
  if (TagOf(other) != TagString::KORRIN) return;
  if (const Ref<IHealth> health = FindOwner<IHealth>(other))
    health->AddHealthPoint(-damage_, EWeapon::NONE);
  Hide(true);
}

void StraightBullet::Hide(bool showEff) {
  if (showEff)
    Game().fxManager->ShowEffect(kBlast, object().position(), {1, 1},
                                 /*isShake=*/false, /*isPlaySound=*/false);
  object().Switch(false);
}

}  // namespace game
