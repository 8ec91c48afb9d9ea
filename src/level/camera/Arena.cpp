#include "level/camera/Arena.h"

#include "engine/SceneObject.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameMode.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {

Ref<Arena> Arena::shown_;

void Arena::Show(Vec2 foot, float viewSize, float seconds) {
  constexpr float kUsualScreen = 16.0f / 9;
  constexpr float kToGround = 0.6f;  // of what a narrow screen shows more: above the controls
  CameraController& camera = *CameraController::Instance();
  if (!shown_) shown_ = camera.object().Add<Arena>();
  const Vec2 half{viewSize * kUsualScreen, viewSize};
  shown_->bounds_ = Rect::Around(foot + Vec2{0, half.y}, 2 * half);

  const auto [halfWidth, halfHeight] = camera.Size();
  const float size = std::max(viewSize, half.x * halfHeight / halfWidth);
  const float bottom = foot.y - kToGround * 2 * (size - viewSize);
  camera.SetBoundaries({.top = bottom + 2 * size, .bottom = bottom});
  camera.rig->ZoomTo(size, seconds);
}

Rect Arena::Bounds() {
  if (shown_) return shown_->bounds_;
  const ViewPos& view = CameraController::Instance()->viewPos;
  return {{view.minX, view.minY}, {view.maxX, view.maxY}};
}

void Arena::KeepOffRight(float room) {
  // In a match nobody leads the soldier in from the left.
  if (shown_ && GameMode::Instance().IsSingle()) shown_->keptFree_ = room;
}

// Not before he is on his side of it: he may be there when the boss wakes, or not yet have run in.
void Arena::EachFrame() {
  constexpr float kRoom = 1;  // units
  if (keptFree_ == 0 || barrier_) return;
  const Vec2 place{bounds_.max.x - keptFree_, bounds_.Center().y};
  if (LocalSoldier().GetPosition().x >= place.x - kRoom) return;
  barrier_ = CreateFromTemplate("GameObject/Bosses/Barrier");
  barrier_->SetPosition(place);
}

void Arena::OpenRight() {
  if (!shown_) return;
  shown_->keptFree_ = 0;
  if (shown_->barrier_) shown_->barrier_->Destroy();
}

}  // namespace game
