/*
 * Turns keys and touches into movement, aim and shots for one soldier. Each frame Move handles the
 * legs, then Aim sets arms and gun according to isShooting_, which the touch handlers change.
 * Input does not fire directly: the shooting clip raises an event, and the handler added in
 * AtStart calls Shoot, so the animation sets the rate of fire.
 */
#include "tools/RangeControls.h"

#include "engine/World.h"
#include "engine/data/SceneFiles.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "tools/RangeBullet.h"

namespace game {
namespace {

constexpr float kFall = 26;  // units per second, each second: crisper than the world's gravity
enum Track { kLegs, kArms, kGun };

}  // namespace

void RangeControls::AtStart() {
  skeleton_ = soldier->object().Find<Skeleton>();
  skeleton_->aimAt = target;
  skeleton_->clipEvent.Add(this, [this](TrackEntry&, const std::string& event) {
    if (event.starts_with("Shoot")) Shoot();
  });
  camera->AddTarget(&soldier->object());
  camera->CutToGoal();
  // NextGun steps on before it selects, so starting from the last gun gives the first: with three,
  // (2 + 1) % 3 = 0. The list must not be empty.
  gun_ = guns.size() - 1;
  NextGun();
}

void RangeControls::NextGun() {
  gun_ = (gun_ + 1) % guns.size();
  const std::string& gun = guns[gun_];
  // "M4A1-2" gives the kind "M4A1" and the bone "GunTip_M4A1-1", whatever the look.
  gunKind_ = gun.substr(0, gun.find('-'));
  skeleton_->skin = gun;
  muzzle_ = skeleton_->FindBone("GunTip_" + gunKind_ + "-1");
  gunPicture->sprite = world().resources.Load<Sprite>("Soldier/Guns/" + gun);
}

void RangeControls::EachFrame() {
  Move();
  Aim();
}

void RangeControls::Move() {
  const Input& input = world().input;
  const int run = input.IsHeld(Key::D) - input.IsHeld(Key::A);
  Vec2 velocity{static_cast<float>(run) * runSpeed, soldier->velocity().y - kFall * FrameTime()};
  // Set after gravity has been applied, so that a jump starts with the full jumpSpeed.
  if (soldier->isGrounded() && input.WentDown(Key::W)) velocity.y = jumpSpeed;
  if (input.WentDown(Key::S)) soldier->IgnoreOneWayPlatforms();
  soldier->Move(velocity * FrameTime());

  // While he shoots, Held decides which way he faces, and so he can run backwards.
  if (run != 0 && !isShooting_) skeleton_->flipX = run < 0;
  const bool isBackwards = run == (skeleton_->flipX ? 1 : -1);
  if (!soldier->isGrounded())
    Show(kLegs, "Jump_Air");
  else if (run == 0)
    Show(kLegs, "Idle");
  else
    Show(kLegs, isBackwards ? "Run_Back" : "Run");
}

void RangeControls::Held(const Finger& finger) {
  isShooting_ = true;
  target->SetPosition(finger.world);
  skeleton_->flipX = finger.world.x < soldier->object().position().x;
}

void RangeControls::Aim() {
  if (isShooting_) {
    Show(kArms, "Aim");
    Show(kGun, "Shoot_" + guns[gun_]);
  } else if (skeleton_->Entry(kArms)) {
    skeleton_->Clear(kArms, 0.2f);
    skeleton_->Clear(kGun, 0.1f);
  }
}

void RangeControls::Show(int track, const std::string& clip) {
  // Callers ask for their clip every frame, and playing it again each time would keep restarting
  // it.
  if (!skeleton_->IsPlaying(track, clip)) skeleton_->Play(track, clip, /*isLooping=*/true);
}

void RangeControls::Shoot() {
  const Ref<SceneObject> bullet = CreateFromTemplate("Range/Bullet");
  bullet->SetPosition(muzzle_.position());
  bullet->Find<RangeBullet>()->FlyTo(DirectionOf(muzzle_.rotation()));
  camera->Shake(0);
  soldier->object().Find<SoundSource>()->PlayOnce(
      world().resources.Load<SoundClip>("Guns/" + gunKind_));
}

}  // namespace game
