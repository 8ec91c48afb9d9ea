#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <functional>

#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/camera/CameraRig.h"
#include "engine/motion/Tween.h"

namespace engine {
class CameraTransitions;
}

namespace game {

class ParallaxLayer;

// What the play camera sees, in world units.
struct ViewPos {
  float minX = 0, minY = 0, maxX = 0, maxY = 0;

  bool Spans(float x) const { return minX <= x && x <= maxX; }
  bool Meets(const ViewPos& other) const {
    return minX <= other.maxX && maxX >= other.minX && minY <= other.maxY && maxY >= other.minY;
  }
};

// The play camera: it opens the level checkpoint by checkpoint and never lets the player go far
// back. Everybody reads this frame's view from its fields.
class CameraController : public Component, public InScene<CameraController> {
 public:
  static constexpr int kOrder = order::kCameraController;
  enum Orientation { NONE, HORIZONTAL, VERTICAL };
  BOOST_DESCRIBE_NESTED_ENUM(Orientation, NONE, HORIZONTAL, VERTICAL)
  enum ShakeType { BulletPlayer, GrenadePlayer, ShakeEnemy, Explosion, Strong };
  struct Extent {
    float sizeX = 0, sizeY = 0;  // half of the view
  };

  Orientation orientaltion = HORIZONTAL;  // the way that the level takes
  bool isInit = false;
  bool isVerticalDown = false;
  bool isCompleted = false;
  bool isMapEnded = false;            // the boundaries stay as they are
  bool freeBottomNumeric = false;     // one may go back down a vertical level
  bool isSkipNextCheckPoint = false;  // a gate leads to where the checkpoints do not count
  float followOffsetX = 0;
  float followOffsetY = 0.5f;
  Vec2 posMaxCamera;  // the furthest it has been
  ViewPos viewPos;
  Vec2 camPos;
  Extent _cameraSize;
  Ref<Camera> mCamera;
  Ref<Camera> cameraChild;  // shows the same part of the scene as the main one; may be absent
  Ref<CameraRig> rig;
  Ref<CameraTransitions> cameraFX;
  Ref<ParallaxLayer> parallaxLayer1;
  std::array<Ref<SceneObject>, 4> border;  // left, right, top, bottom

  bool IsInView(const Ref<SceneObject>& target) const;
  bool IsClimb() const { return orientaltion == VERTICAL && !isVerticalDown; }
  Vec2 Position() const { return camPos; }
  Extent Size() const { return _cameraSize; }
  // The view keeps to these sides, whatever becomes of the level's own boundaries meanwhile, until
  // the hold is dropped: by the fight, lift or gate that keeps it, or with it.
  [[nodiscard]] ViewHold HoldView(const ViewSides& sides);
  void FreeView();                             // from all holds: the level goes on elsewhere
  bool StopMoveLeftBoundary() const;           // is the view held?
  void SetBoundaries(const ViewSides& sides);  // the level's own, from now on
  // Where the view may reach, with all that is held.
  float LeftCamera() const;
  float RightCamera() const;
  float TopCamera() const;
  float BottomCamera() const;
  void SetSize(float size);
  Vec2 GetPosEnemyRandomLeft() const;
  Vec2 GetPosEnemyRandomRight() const;
  void Shake(ShakeType type);
  // Goes dark, calls `callback`, comes back and calls `completed`.
  void FadeCameraFx(std::function<void()> callback, std::function<void()> completed);
  void AddPlayer(const Ref<SceneObject>& tfPlayer, float offsetY);
  // Opens the level up to the current checkpoint. `v` is the speed in vertical levels, units/s.
  void NewCheckpoint(bool isTween, float v);
  void NewBoundaryRight(float x, bool isTween);
  void BeginCamera();
  void ResetCamera();
  void ResetCameraPro() {}  // the rig keeps nothing from map to map

  void AtCreation() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(CameraController, (),
                       (orientaltion, isVerticalDown, freeBottomNumeric, followOffsetX,
                        followOffsetY, parallaxLayer1, border),
                       (), ())

 private:
  void CacheSizeAndViewPos();
  void FollowZoom();
  void PlaceBorder();
  void CloseWayBack();
  void KeepGroundInView();
  void MoveBoundary(float NumericBoundaries::*boundary, float to, bool isTween, float speed);

  Tween opening_;
};

inline CameraController& LevelCamera() { return *CameraController::Instance(); }

}  // namespace game
