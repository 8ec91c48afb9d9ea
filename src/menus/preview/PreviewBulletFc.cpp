/*
 * Flies a shell that bursts into fragments on its first hit, with the same class serving for both.
 * OnInit tells them apart by isMain, which sets the reach and what a hit does. A shell calls
 * Burst, which requests the fragments from PreviewWeapon; a fragment only leaves a small blast.
 */
#include "menus/preview/PreviewBulletFc.h"

#include "menus/preview/PreviewWeapon.h"

namespace game {
namespace {

constexpr float kShellReach = 5;     // units
constexpr float kFragmentReach = 2;  // units
constexpr float kFragmentScale = 0.7f;
constexpr float kBlastScale = 0.8f;

// Fragments leave evenly to all sides.
struct Fan {
  int count;
  float first;  // degrees from the shell's heading
};
// By rank: 4 fragments at -45, 45, 135 and 225 degrees, 5 from 0 in steps of 72, or 6 from -30 in
// steps of 60.
constexpr std::array<Fan, 3> kFanOfRank{{{4, -45}, {5, 0}, {6, -30}}};

}  // namespace

void PreviewBulletFc::OnInit(int gunRank, Vec2 direction, float angle, float scale, bool isShell,
                             Ref<Collider> ignored) {
  rank = gunRank;
  isMain = isShell;
  igroneColl = std::move(ignored);
  object().SetLocalScale({scale, scale});
  object().SetRotation(AngleOf(direction) + angle);
  timeLeft = (isMain ? kShellReach : kFragmentReach) / speed;
}

void PreviewBulletFc::OnUpdate(float deltaTime) {
  object().SetPosition(object().position() + object().right() * (speed * deltaTime));
  timeLeft -= deltaTime;
  // A shell that hits nothing within its reach, 0.5 s at speed 10, vanishes without bursting.
  if (timeLeft <= 0) object().Switch(false);
}

void PreviewBulletFc::TriggerEntered(Collider& other) {
  // Fragments start at the collider that the shell has hit and would otherwise end on it at once.
  if (igroneColl == &other) return;
  if (isMain) {
    Burst(other);
  } else {
    PreviewWeapon::Instance()->CreateFxNo2(1, 2, object().position(), kBlastScale);
  }
  object().Switch(false);  // only now, or it would be used again as one of its own fragments
}

void PreviewBulletFc::Burst(Collider& hit) {
  PreviewWeapon& stage = *PreviewWeapon::Instance();
  const Vec2 place = object().position();
  stage.CreateFxNo1(place, kBlastScale);
  const Fan fan = kFanOfRank.at(rank);
  for (int i = 0; i < fan.count; ++i)
    stage.CreateBulletFc(rank, place, object().right(), fan.first + 360.0f * i / fan.count,
                         kFragmentScale, false, hit);
}

}  // namespace game
