/*
 * Plays the gunship's flight as one routine: wait, fly in, fire for TIME_LIFE seconds, wait, fly
 * off. The shots are not timed here. The attack clip raises events, and HandleEvent turns those it
 * knows into bullets from the matching gun.
 */
#include "menus/demos/DemoAirplaneSp.h"

#include "engine/skeleton/Bone.h"
#include "menus/demos/DemoSpecialSkillManager.h"

namespace game {
namespace {

constexpr float kFirstWait = 0.5f;  // s
constexpr float kLastWait = 1;      // s
constexpr float kArriving = 2;      // of the way left, each second
constexpr float kLeaving = 1;       // the same
constexpr float kNear = 0.1f;       // units

struct Gun {
  std::string_view event, tip, breech;
};
// Ties an event of the attack clip to two bones of a gun. The names have to match the skeleton's
// own.
constexpr Gun kGuns[] = {
    {"shoot01", "Gun_tip01", "Gun_tip01_01"}, {"shoot02", "Gun_tip02", "Gun_tip02_02"},
    {"shoot03", "Gun_tip03", "Gun_tip03_03"}, {"shoot04", "Gun_tip04", "Gun_tip04_04"},
    {"shoot05", "Gun_tip05", "Gun_tip05_05"}, {"shoot06", "Gun_tip06", "Gun_tip06_07"}};

}  // namespace

// Subscribed once at creation, while Init runs at every switching on; subscribing there would fire
// several bullets for one event.
void DemoAirplaneSp::AtCreation() {
  skeletonAnimation->clipEvent.Add(this, &DemoAirplaneSp::HandleEvent);
}

// The base notes the starting place, so it has to run before the flight moves the plane.
void DemoAirplaneSp::Init() {
  DemoBaseObject::Init();
  StartRoutine(Fly());
}

Routine DemoAirplaneSp::Fly() {
  skeletonAnimation->Play(0, runAnim, true);
  co_await Seconds(kFirstWait);
  co_await Approach(posTarget, kArriving);
  skeletonAnimation->Play(0, attackAnim, true);
  co_await Seconds(TIME_LIFE);
  skeletonAnimation->Play(0, runAnim, true);
  co_await Seconds(kLastWait);
  co_await Approach(posTarget2, kLeaving);
}

// Covers a share of the way left in each frame, so the plane slows as it nears. With share 2 and a
// frame of 0.02 s that is 4 percent.
Routine DemoAirplaneSp::Approach(Vec2 place, float share) {
  // Such steps shrink without quite arriving, so the loop ends within kNear of the place.
  while (Distance(object().localPosition(), place) > kNear) {
    // The clamp keeps a long frame from overshooting: 2 * 0.6 s would be 1.2 of the way, and is
    // held at 1.
    object().SetLocalPosition(Lerp(object().localPosition(), place, Clamp01(share * FrameTime())));
    co_await NextFrame();
  }
}

void DemoAirplaneSp::HandleEvent(TrackEntry&, const std::string& event) {
  for (const Gun& gun : kGuns) {
    if (gun.event != event) continue;
    const Vec2 tip = skeletonAnimation->FindBone(gun.tip).position();
    const Vec2 breech = skeletonAnimation->FindBone(gun.breech).position();
    // The bullet flies along the barrel, from breech to tip, as the clip holds it at that moment.
    DemoSpecialSkillManager::Instance()->CreateBullet(tip, AngleOf(tip - breech));
  }
}

}  // namespace game
