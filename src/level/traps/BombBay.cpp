/*
 * Lets a bomb fall with growing speed until it touches the player or the ground, hurts those
 * beneath it, and hides. Init() must come before each use, as it arms the bomb and sets the
 * callback that Hide() calls.
 */
#include "level/traps/BombBay.h"

#include <cmath>
#include <functional>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "player/BaseCharactor.h"
#include "weapons/EWeapon.h"

namespace game {
namespace {

constexpr float kLongestFall = 5;  // s
constexpr float kBombReach = 1.5f;

}  // namespace

void BombBay::Init(float damage, float speed, std::optional<Vec2> target,
                   std::function<void()> hide) {
  this->damage = damage;
  this->speed = speed;
  this->hide = std::move(hide);
  isInit = true;
  target_ = target.value_or(Vec2{});
  warning->Switch(target.has_value());
  warning->SetPosition(target_);
  After(kLongestFall, [this] { AutoDisable(); });
}

void BombBay::OnUpdate(float deltaTime) {
  object().SetPosition(object().position() + Vec2{0, speed * deltaTime});
  // Set again after the bomb has moved, so the mark stays at the place of the strike.
  warning->SetPosition(target_);
  speed += gravityScale * Physics::kGravity * deltaTime;
}

void BombBay::Hide() {
  // Lets the callback run once per Init(); BayBomb lowers its count there, and a second call would
  // make it too low.
  if (!std::exchange(isInit, false)) return;
  object().Switch(false);
  hide();
}

void BombBay::TriggerEntered(Collider& other) {
  const std::string& tag = other.object().tag;
  if (tag == TagString::GULF) return Hide();
  if (!isInit || (tag != TagString::KORRIN && tag != TagString::GROUND)) return;
  GameManager& game = Game();
  const Vec2 place = object().position();
  // Loops over a copy, so a change of the list caused by the damage cannot disturb it.
  for (const Ref<BaseCharactor>& korrin : std::vector(game.ListKorrin)) {
    const Ref<IHealth> health = korrin.As<IHealth>();
    // A bomb at x 10 reaches those between 8.5 and 11.5, if they are not above it.
    if (health && std::abs(korrin->GetPosition().x - place.x) < kBombReach &&
        korrin->GetPosition().y <= place.y)
      health->AddHealthPoint(-damage, EWeapon::NONE);
  }
  game.fxManager->ShowFxNoSpine01(0, place, {1, 1});
  Hide();
}

}  // namespace game
