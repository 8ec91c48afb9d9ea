/*
 * Runs the eye-bot's act as a chain of endings. Init starts the flight in, and the end of its
 * first clip brings the flight loop. The end of the movement plays the stopping clip, whose own
 * end starts aiming and firing. After that, each completion of the fire clip brings the next pair
 * of shots.
 */
#include "menus/demos/DemoEyeBot.h"

namespace game {
namespace {

enum Track { kFlight, kAim, kFire };

constexpr float kFlightTime = 2;   // s
constexpr float kReach = 5;        // units
constexpr float kShotTime = 0.3f;  // s

}  // namespace

void DemoEyeBot::AtCreation() {
  skeletonAnimation->clipCompleted.Add(this, &DemoEyeBot::OnComplete);
}

void DemoEyeBot::Init() {
  object().SetLocalPosition(start->localPosition());
  DemoBaseObject::Init();
  skeletonAnimation->Play(kFlight, walkAnim1);
  Tween::MoveLocal(object(), end->localPosition(), kFlightTime).With(Ease::CubicOut).Then([this] {
    skeletonAnimation->Play(kFlight, walkAnim3);
  });
}

void DemoEyeBot::OnComplete(TrackEntry& entry) {
  if (entry.name() == walkAnim1) {
    skeletonAnimation->Play(kFlight, walkAnim2, true);
  } else if (entry.name() == walkAnim3) {
    skeletonAnimation->Play(kFlight, skeletonAnimation->firstClip, true);
    skeletonAnimation->Play(kAim, aimAnim);
    skeletonAnimation->Play(kFire, fireAnim, true);
    Shoot();
  } else if (entry.name() == fireAnim) {
    Shoot();
  }
}

void DemoEyeBot::Shoot() {
  // Measured from the first gun alone, so the shots of both guns fly parallel. Each covers 5 units
  // in 0.3 s, about 17 units a second.
  const Vec2 direction = (boneTarget->position() - headGun1->position()).Normalized();
  for (const Ref<SceneObject>& gun : {headGun1, headGun2}) {
    SceneObject& bullet = bullets_.Take(bulletTemplate, object(), gun->position()).object();
    bullet.SetRotation(AngleOf(direction));
    Tween::MoveLocal(bullet, bullet.localPosition() + direction * kReach, kShotTime)
        .Then([&bullet] { bullet.Switch(false); });
  }
}

void DemoEyeBot::WhenSwitchedOff() {
  // Left running, the movement could still end and play the stopping clip.
  Tween::CancelAllOf(object());
  skeletonAnimation->ClearAll();
  for (const Ref<SpriteRenderer>& bullet : object().FindAllInChildren<SpriteRenderer>()) {
    Tween::CancelAllOf(bullet->object());
    bullet->object().Switch(false);
  }
}

}  // namespace game
