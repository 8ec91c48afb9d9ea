#pragma once

#include <array>
#include <functional>

#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/camera/NumericBoundaries.h"

namespace engine {
class Camera;
class CameraRig;
}

namespace game {

class ParallaxLayer;

// What the play camera sees, in world units.
struct ViewPos {
  float minX = 0, minY = 0, maxX = 0, maxY = 0;
};

// The play camera: it opens the level checkpoint by checkpoint and never lets the player go far
// back. Everybody reads this frame's view from its fields.
class CameraController : public Component, public InScene<CameraController> {
 public:
  static constexpr int kOrder = order::kCameraController;
  enum Orientation { NONE, HORIZONTAL, VERTICAL };
  enum ShakeType { BulletPlayer, GrenadePlayer, ShakeEnemy, Explosion, Strong };
  struct Extent {
    float sizeX = 0, sizeY = 0;  // half of the view
  };

  Orientation orientaltion = HORIZONTAL;
  bool isInit = false;
  bool isVerticalDown = false;
  bool isCompleted = false;
  bool isMapEnded = false;
  bool freeBottomNumeric = false;
  bool isSkipNextCheckPoint = false;
  bool StopMoveLeftBoundary = false;
  float followOffsetX = 0;
  float followOffsetY = 0.5f;
  Vec2 posMaxCamera;  // the furthest it has been
  ViewPos viewPos;
  Vec2 camPos;
  Extent _cameraSize;
  Ref<Camera> mCamera;
  Ref<CameraRig> rig;
  Ref<ParallaxLayer> parallaxLayer1;
  std::array<Ref<SceneObject>, 4> border;  // left, right, top, bottom

  bool IsInView(const Ref<SceneObject>& target) const;
  Vec2 Position() const { return camPos; }
  Extent Size() const { return _cameraSize; }
  float LeftCamera() const;
  float RightCamera() const;
  float TopCamera() const;
  float BottomCamera() const;
  void SetSize(float size);
  Vec2 GetPosEnemyRandomLeft() const;
  Vec2 GetPosEnemyRandomRight() const;
  void Shake(ShakeType type);
  void FadeCameraFx(std::function<void()> callback, std::function<void()> completed);
  void AddPlayer(const Ref<SceneObject>& tfPlayer, float offsetY);
  void NewCheckpoint(bool isTween, float v);
  void NewBoundaryRight(float x, bool isTween);
  void BeginCamera();
  void ResetCamera();

  void AtCreation() override;
  void AfterUpdates() override;

 private:
  void CacheSizeAndViewPos();
};

}  // namespace game
