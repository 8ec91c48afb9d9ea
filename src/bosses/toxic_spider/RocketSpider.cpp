/*
 * Sends a rocket up along its heading and, once it is high above the arena, turns it toward the
 * local soldier. Dive fixes the aim and the point of impact once, so the rocket can be dodged, and
 * the mark stays on that point. Its speed grows throughout the flight.
 */
#include "bosses/toxic_spider/RocketSpider.h"

#include "bosses/frame/Stagecraft.h"
#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "enemies/Owner.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kUnseenTime = 7;       // s, in all
constexpr float kAcceleration = 9.8f;  // units/s²
constexpr float kCeiling = 9;          // units above the middle of the arena
constexpr float kBlastRadius = 1.5f;   // units
constexpr int kGroundBlast = 0;

}  // namespace

void RocketSpider::Init(int id, float damage, float speed, Vec2 direction) {
  SetValue(object().position(), direction, damage, speed);
  id_ = id;
  isDiving_ = false;
  counter_time_hide = kUnseenTime;
  mark->Switch(false);
}

void RocketSpider::OnUpdate(float deltaTime) {
  // The 7 s out of view are a total, and coming back into view does not refill them.
  if (!IsInView() && (counter_time_hide -= deltaTime) <= 0) return Hide();
  Fly(object().right() * (Speed * deltaTime));
  Speed += kAcceleration * deltaTime;
  const float height = object().position().y - Arena::Bounds().Center().y;
  if (!isDiving_ && height > kCeiling) Dive();
  if (isDiving_) stagecraft::Pin(*mark, impact_);
}

void RocketSpider::Dive() {
  // The three tubes spread their aim: ids 0, 1 and 2 fall 1 unit right of the soldier, on him, and
  // 1 unit left.
  const Vec2 aim = LocalSoldier().Origin() + Vec2{static_cast<float>(1 - id_), 0};
  isDiving_ = true;
  object().SetRotation(AngleOf(aim - object().position()));
  // Without ground within 9 units below, the mark goes to the aim itself.
  impact_ = GroundBelow(aim, kCeiling, maskGround).value_or(aim);
  mark->Switch(true);
}

void RocketSpider::Meet(Collider& other) {
  const Vec2 place = object().position();
  Hide();
  // By now the rocket is already hidden, so something unseen still uses it up, but without a blast
  // or damage.
  if (IsUnseen(other)) return;
  HurtKorrins(place, kBlastRadius, Damage, EWeapon::NONE);
  if (TagOf(other) == TagString::GROUND) return ShowHit(kGroundBlast);
  fx().ShowExplosionSpine(place, /*isSecond=*/false);
}

}  // namespace game
