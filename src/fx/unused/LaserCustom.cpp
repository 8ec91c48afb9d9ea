/*
 * Drives a beam that each frame scrolls its texture, turns towards its target, casts a ray and
 * takes its length from the hit or from a default. `AtStart` has to come first, since it saves the
 * texture scale and segment count that later frames use. A hit with the arc switched on overwrites
 * `laserArcSegments`, and a miss puts the saved count back.
 */
#include "fx/unused/LaserCustom.h"

namespace game {
namespace {

constexpr float kArcStep = 1.2f;      // units between the arc's points
constexpr float kSlowestWave = 0.5f;  // radians/s
constexpr float kFastestWave = 1.3f;

}  // namespace

void LaserCustom::SetLaserState(bool enabledStatus) {
  laserActive = enabledStatus;
  laserLineRenderer->Switch(enabledStatus);
  if (laserLineRendererArc) laserLineRendererArc->Switch(enabledStatus);
  if (hitSparkParticleSystem) hitSparkParticleSystem->emits = enabledStatus;
}

void LaserCustom::AtStart() {
  startLaserTextureXScale_ = laserLineRenderer->materials.at(0).tiling.x;
  startLaserSegmentLength_ = laserArcSegments;
}

void LaserCustom::EachFrame() {
  if (!laserActive || object().IsHeld()) return;
  laserLineRenderer->materials.at(0).offset.x -= FrameTime() * laserTexOffsetSpeed;
  Aim();
  const auto hit = world().Get<Physics>().CastRay(object().position(), object().right(),
                                                  maxLaserRaycastDistance);
  // With `ignoreCollisions` a hit is dropped here, so it neither shortens the beam nor raises the
  // event.
  if (!hit || ignoreCollisions) return SetLaserToDefaultLength();
  SetLaserEndToTargetLocation(*hit);
  if (!waitingForTriggerTime_) HitTrigger(collisionTriggerInterval, *hit);
}

void LaserCustom::Aim() {
  if (!laserRotationEnabled || !targetGo) return;
  const float now = object().rotation();
  const float turn = DeltaAngle(now, AngleOf(targetGo->position() - object().position()));
  // At a rate of 3, a frame of 0.02 s covers 0.06 of the remaining angle, so 5.4 of 90 degrees.
  // The clamp keeps a long frame from turning past the target.
  object().SetRotation(now + turn * (lerpLaserRotation ? Clamp01(FrameTime() * turningRate) : 1));
}

void LaserCustom::SetLength(float length) {
  laserLineRenderer->points = {{0, 0}, {length, 0}};
  // Tiling grows with the length, so the texture is not stretched: 0.5 repeats a unit over 10
  // units make 5.
  laserLineRenderer->materials.at(0).tiling = {length * startLaserTextureXScale_, 1};
}

void LaserCustom::SetLaserEndToTargetLocation(const RayHit& hit) {
  const float length = Distance(laserLineRenderer->object().position(), hit.point);
  SetLength(length);
  if (useArc) laserArcSegments = static_cast<int>(length);
  SetLaserArcVertices(length, /*useHitPoint=*/true);
  if (!hitSparkParticleSystem) return;
  hitSparkParticleSystem->object().SetPosition(hit.point);
  hitSparkParticleSystem->emits = true;
}

void LaserCustom::SetLaserToDefaultLength() {
  SetLength(static_cast<float>(laserArcSegments));
  laserArcSegments = startLaserSegmentLength_;
  SetLaserArcVertices(0, /*useHitPoint=*/false);
  if (hitSparkParticleSystem) hitSparkParticleSystem->emits = false;
}

void LaserCustom::SetLaserArcVertices(float distancePoint, bool useHitPoint) {
  if (laserLineRendererArc) laserLineRendererArc->Switch(useArc);
  if (!useArc) return;
  std::vector<Vec2>& points = laserLineRendererArc->points;
  points.resize(std::max(laserArcSegments, 0));
  for (int i = 1; i < laserArcSegments; ++i) {
    const float wave = std::sin(LevelTime() * random_.Real(kSlowestWave, kFastestWave) + i);
    // Both limits are 0 by default, which keeps the arc flat until they are set.
    points[i] = {i * kArcStep, std::min(std::max(wave, laserArcMaxYDown), laserArcMaxYUp)};
  }
  // A length of 7.8 gives 7 points, the last of which would lie at 6 * 1.2 = 7.2; it is moved to
  // 7.8 to meet the hit. A single point stays, as it is the arc's start.
  if (useHitPoint && points.size() > 1) points.back() = {distancePoint, 0};
}

void LaserCustom::HitTrigger(float triggerInterval, const RayHit& hit) {
  waitingForTriggerTime_ = true;
  After(triggerInterval, [this] { waitingForTriggerTime_ = false; });
  OnLaserHitTriggered(hit);
}

}  // namespace game
