#pragma once

#include <boost/describe/class.hpp>
#include <optional>
#include <string>

#include "bosses/frame/BossFrame.h"
#include "level/camera/CameraController.h"

namespace game {

class Omen;

// A boss that walks, leaps and turns round. It turns by its scale, so that its boxes and omens turn
// with it: its template has them on the right. It follows the ground, and steps over pits.
class BossOnFoot : public BossFrame {
 public:
  using BossFrame::BossFrame;

  float Facing() const;  // 1 is right, -1 left
  void Flip(bool facesRight);
  bool isEnraged() const { return isEnraged_; }

  BOOST_DESCRIBE_CLASS(BossOnFoot, (BossFrame), (), (), ())

 protected:
  static constexpr int kAimTrack = 2;

  float X() const { return GetPosition().x; }
  float DistanceToTarget() const;  // along the ground
  void FaceTarget();

  float FootingAt(float x);
  void WalkBy(float way);
  bool WalkTo(float x, float step);  // true once it is there
  // One frame in the air. True once it is on the ground again.
  bool Fly(Vec2& velocity, float gravityScale, float deltaTime);

  Bone BoneOf(const std::string& name) const { return skeletonAnimation->FindBone(name); }
  Vec2 HeadingOf(const std::string& muzzle, const std::string& rear) const;
  void FireBullet(int type, Vec2 muzzle, Vec2 heading, float damage, float speed) const;
  // Hurts who is no higher than the place, and within `reach` of it to either side.
  static void Pound(Vec2 place, float reach, float damage);
  // Shows the omen of its landing. That is its child, and must be put in place after each move.
  static void MarkLanding(Omen& omen, float secondsToLand);

  // Shows the child "Fury", and lays the clip "rage" over all others. True the first time.
  bool Enrage();
  static void Blast(Vec2 place, float scale = 1);
  void Disarm() override;

 private:
  std::optional<float> ground_;  // its height where there last was any
  bool isEnraged_ = false;
};

}  // namespace game
