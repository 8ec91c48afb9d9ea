/*
 * Moves a shell straight ahead while its core grows and its side balls weave. OnInit arms the
 * balls and gives them OnAttack as callback; OnUpdate then runs the flight. The shell is switched
 * off when its reach is used up or when no armed ball is left.
 */
#include "menus/preview/PreviewBulletCt.h"

#include "engine/motion/Smoothing.h"
#include "menus/preview/PreviewWeapon.h"

namespace game {
namespace {

constexpr float kReach = 5;  // units
constexpr float kFirstScale = 0.1f;
constexpr float kGrownScale = 0.99f;
constexpr float kGrowTime = 0.2f;  // s
constexpr float kWeaveSpeed = 2;   // ways a second
constexpr float kMainHitScale = 1.5f;
constexpr float kSideHitScale = 0.8f;

}  // namespace

void PreviewBulletCt::OnInit(int rank, Vec2 direction) {
  object().SetRotation(AngleOf(direction));
  childScale = kFirstScale;
  tfChild->SetLocalScale({childScale, childScale});
  // Rank 0 arms only the main ball, rank 2 all three; a higher rank makes at() throw.
  for (int i = 0; i <= rank; ++i)
    units.at(i)->Init([this](Vec2 point, bool isMain) { OnAttack(point, isMain); }, i == 0);
  timeLeft = kReach / Speed;
}

void PreviewBulletCt::OnUpdate(float deltaTime) {
  Grow(deltaTime);
  Weave(deltaTime);
  object().SetPosition(object().position() + object().right() * (Speed * deltaTime));
  timeLeft -= deltaTime;
  if (timeLeft <= 0) object().Switch(false);
}

void PreviewBulletCt::Grow(float deltaTime) {
  childScale = Smoothed(childScale, 1, veloChildScale, kGrowTime, kAnySpeed, deltaTime);
  if (childScale >= kGrownScale) childScale = 1;
  tfChild->SetLocalScale({childScale, childScale});
}

void PreviewBulletCt::Weave(float deltaTime) {
  time += kWeaveSpeed * deltaTime;
  const float phase = PingPong(time, 1);
  // Eases the ends of the weave: phase 0.25 becomes 0.156, which with a range of 1 gives a height
  // of -0.69. The second side ball mirrors it at 0.69, and they cross at phase 0.5.
  const float height = Lerp(-pingpongRange, pingpongRange, phase * phase * (3 - 2 * phase));
  units[1]->object().SetLocalPosition({0, height});
  units[2]->object().SetLocalPosition({0, -height});
}

void PreviewBulletCt::OnAttack(Vec2 point, bool isMain) {
  PreviewWeapon& stage = *PreviewWeapon::Instance();
  if (isMain) stage.CreateFxMainCt(point, 1);
  stage.CreateFxNo2(0, 1, point, isMain ? kMainHitScale : kSideHitScale);
  // A ball that hits has already cleared its isInit, so the last one to hit ends the shell.
  if (std::ranges::none_of(units, [](const auto& unit) { return unit->isInit; }))
    object().Switch(false);
}

}  // namespace game
