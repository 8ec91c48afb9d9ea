#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Event.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Physics.h"

namespace game {

// A beam for scenery: it aims by itself, ends at what it meets, and hurts nobody.
class LaserCustom : public Component {
 public:
  using LaserHitTriggerHandler = Event<const RayHit&>::Handler;

  Ref<LineRenderer> laserLineRenderer;     // both lie along the x axis of their objects
  Ref<LineRenderer> laserLineRendererArc;  // a wavy line around the beam
  int laserArcSegments = 20;               // also the beam's length while it meets nothing
  bool laserActive = false;
  bool ignoreCollisions = false;
  Ref<SceneObject> targetGo;
  float laserTexOffsetSpeed = 1;  // widths of the texture a second
  Ref<ParticleSystem> hitSparkParticleSystem;
  float laserArcMaxYDown = 0;
  float laserArcMaxYUp = 0;
  float maxLaserRaycastDistance = 20;
  bool laserRotationEnabled = false;       // it aims at `targetGo`
  bool lerpLaserRotation = false;          // gradually
  float turningRate = 3;                   // shares of the remaining angle a second
  float collisionTriggerInterval = 0.25f;  // s between two events
  bool useArc = false;

  Event<const RayHit&> OnLaserHitTriggered;

  void SetLaserState(bool enabledStatus);

  void AtStart() override;
  void EachFrame() override;
  void WhenSwitchedOff() override { waitingForTriggerTime_ = false; }

  BOOST_DESCRIBE_CLASS(LaserCustom, (),
                       (laserLineRenderer, laserLineRendererArc, laserArcSegments, laserActive,
                        ignoreCollisions, targetGo, laserTexOffsetSpeed, hitSparkParticleSystem,
                        laserArcMaxYDown, laserArcMaxYUp, maxLaserRaycastDistance,
                        laserRotationEnabled, lerpLaserRotation, turningRate,
                        collisionTriggerInterval, useArc),
                       (), ())

 private:
  void Aim();
  void SetLength(float length);
  void SetLaserEndToTargetLocation(const RayHit& hit);
  void SetLaserToDefaultLength();
  void SetLaserArcVertices(float distancePoint, bool useHitPoint);
  void HitTrigger(float triggerInterval, const RayHit& hit);

  float startLaserTextureXScale_ = 1;  // repeats a unit of length
  int startLaserSegmentLength_ = 0;
  bool waitingForTriggerTime_ = false;
  Random random_;  // its own: looks must not change what happens
};

}  // namespace game
