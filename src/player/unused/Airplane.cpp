/*
 * Flies a plane in from its start point and has it hover where it meets a FOUND_WALL trigger,
 * which is also when the jump callback runs. After 1 s it leaves at 10 units/s instead of 5, and
 * is switched off once out of view.
 */
#include "player/unused/Airplane.h"

#include "core/data/TagString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundSource.h"

namespace game {
namespace {

constexpr float kHover = 1;          // s
constexpr float kLeavingSpeed = 10;  // units/s

}  // namespace

void Airplane::OnGameBegin(std::function<void()> OnJumpNow) {
  OnJumpNow_ = std::move(OnJumpNow);
  isDropPlayer_ = false;
  object().SetPosition(tfBegin->position());
  object().Switch(true);
  if (ProfileManager::settingProfile->IsMusic) mAudio->Play();
}

void Airplane::EachPhysicsStep() {
  if (object().IsHeld()) return;
  if (!isHold_) {
    object().SetPosition(object().position() + Vec2{speed_ * kPhysicsStep, 0});
  } else if ((held_ += kPhysicsStep) > kHover) {
    isHold_ = false;
    speed_ = kLeavingSpeed;
  }
}

void Airplane::TriggerEntered(Collider& other) {
  if (other.object().tag != TagString::FOUND_WALL) return;
  // Switched off so that the same trigger cannot stop the plane again.
  other.object().Switch(false);
  isHold_ = isDropPlayer_ = true;
  OnJumpNow_();
}

void Airplane::BecameInvisible() {
  // Being out of view counts only after the stop; before it, the plane flies on.
  if (isDropPlayer_) object().Switch(false);
}

}  // namespace game
