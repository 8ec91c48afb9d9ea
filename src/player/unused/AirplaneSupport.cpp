/*
 * Runs the gun-ship through three phases: it glides to its station, holds it while firing, and
 * leaves to the right. Fly moves it according to the phase, and Enter changes the phase together
 * with its clock and clip. The shots do not come from Fly but from events in the clips, which
 * HandleEvent matches to a barrel. Places are relative to the view, so the plane keeps up with the
 * camera.
 */
#include "player/unused/AirplaneSupport.h"

#include "core/persistence/ProfileManager.h"
#include "engine/skeleton/Bone.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "player/AirplaneSkillProfile.h"
#include "weapons/projectiles/BulletManager.h"
#include "weapons/projectiles/BulletWithTail.h"

namespace game {
namespace {

// In halves of the view, from its middle.
constexpr Vec2 kEntry{-5.0f / 3, 2.0f / 3};
// In a view 12 units wide a half is 6, so the station is 3 units left of the middle and the entry
// 10, which is outside.
constexpr Vec2 kStation{-0.5f, 2.0f / 3};
constexpr Vec2 kExit{2, 2.0f / 3};

constexpr float kComingRate = 5;  // of the way left, each second
constexpr float kLeavingRate = 3;
constexpr float kArrived = 0.1f;         // units
constexpr float kLongestArrival = 1.5f;  // s: it never quite catches up with a view that moves
constexpr float kFiringTime = 10;        // s
constexpr float kFarewell = 1;           // s before it leaves
constexpr float kTutorialDamage = 5;
constexpr int kTutorialBullets = 10;
constexpr int kMostSpeed = 14;  // units/s

struct Barrel {
  std::string_view event, muzzle, rear;
  // With 4 bullets the fourth barrel joins in but the fifth does not; the tutorial's 10 let all
  // five fire.
  int fromBullets;  // the number of bullets from which on it fires
  int leastSpeed;
  bool mixes;  // every fifth shot, by chance, is of the second kind
};
constexpr Barrel kBarrels[] = {
    {"shoot01", "Gun_tip01", "Gun_tip01_01", 0, 8, true},
    {"shoot02", "Gun_tip02", "Gun_tip02_02", 0, 8, true},
    {"shoot03", "Gun_tip03", "Gun_tip03_03", 0, 8, true},
    {"shoot04", "Gun_tip04", "Gun_tip04_04", 4, 8, true},
    {"shoot06", "Gun_tip06", "Gun_tip06_07", 5, 10, false},
};

Vec2 InUnits(Vec2 halves) {
  const CameraController::Extent half = LevelCamera().Size();
  return Scaled(halves, {half.sizeX, half.sizeY});
}

}  // namespace

void AirplaneSupport::CallSupport() {
  isShowDemo = false;
  AppearAt(InUnits(kEntry));
  // The plane can be called again, and the handler must not be registered a second time.
  if (!skeletonAnimation->clipEvent.IsHeardBy(this))
    skeletonAnimation->clipEvent.Add(this, &AirplaneSupport::HandleEvent);
  Enter(kComing);
}

void AirplaneSupport::SetCompleted() {
  isShowDemo = false;
  Enter(kLeaving);
}

void AirplaneSupport::Enter(Phase phase) {
  Step = phase;
  // The limits in Fly count from the start of each phase.
  timeInStep_ = 0;
  skeletonAnimation->Play(0, phase == kFiring ? attackAnim : runAnim, /*isLooping=*/true);
}

void AirplaneSupport::Fly(float deltaTime) {
  timeInStep_ += deltaTime;
  switch (Step) {
    case kComing:
      // A frame of 0.02 s covers a tenth of the gap that is left, so the plane slows down as it
      // gets near.
      MoveToward(kStation, kComingRate * deltaTime);
      if (Distance(FromMiddleOfView(), InUnits(kStation)) <= kArrived ||
          timeInStep_ > kLongestArrival)
        Enter(kFiring);
      return;
    case kFiring:
      // A share of 1 puts it right on the station each frame, which ties it to the moving view.
      MoveToward(kStation, 1);
      // In a demo the time runs on without effect until SetCompleted ends the phase.
      if (timeInStep_ >= kFiringTime && !isShowDemo) Enter(kLeaving);
      return;
    case kLeaving:
      // During this second its position is left alone, so a moving view slides past it.
      if (timeInStep_ < kFarewell) return;
      MoveToward(kExit, kLeavingRate * deltaTime);
      if (!skeletonAnimation->isVisible()) object().Destroy();
  }
}

void AirplaneSupport::MoveToward(Vec2 place, float share) {
  // Without the clamp a long frame would overshoot: 0.3 s at a rate of 5 gives a share of 1.5.
  object().SetPosition(object().position() +
                       (InUnits(place) - FromMiddleOfView()) * Clamp01(share));
}

void AirplaneSupport::HandleEvent(TrackEntry&, const std::string& name) {
  const auto barrel = std::ranges::find(kBarrels, name, &Barrel::event);
  if (barrel == std::end(kBarrels) || !IsGameRunning()) return;
  const AirplaneSkillProfile& profile = *ProfileManager::airplaneSkillProfile;
  const bool isTutorial = GameMode::Instance().IsTutorial();
  if ((isTutorial ? kTutorialBullets : profile.NumberBullet()) < barrel->fromBullets) return;

  const Vec2 muzzle = skeletonAnimation->FindBone(barrel->muzzle).position();
  // The line from the rear bone to the muzzle gives the direction, so the shot follows the gun as
  // the clip moves it.
  const Vec2 way = (muzzle - skeletonAnimation->FindBone(barrel->rear).position()).Normalized();
  const float damage = isTutorial ? kTutorialDamage : profile.Damaged();
  const float speed = RandomUpTo(barrel->leastSpeed, kMostSpeed);
  BulletManager& bullets = *Game().bulletManager;
  if (barrel->mixes && RandomUpTo(0, 4) == 0) {
    bullets.CreatBulletWithTail2(way, muzzle, damage, speed);
  } else {
    bullets.CreatBulletWithTail(way, muzzle, damage, speed);
  }
}

}  // namespace game
