/*
 * Switches a piece of scenery on near the camera and off away from it, and can do the same for its
 * single sprites. OnUpdate handles the whole object, while CheckMapView compares each sprite's
 * stored bounds with the view.
 */
#include "level/scenery/MapElement.h"

namespace game {
namespace {

constexpr Vec2 kReferenceScreen{1280, 720};  // pixels
constexpr float kUnitsPerPixel = 0.01f;
constexpr float kSharesOfScreen = 1.75f;  // of which one is added to an element on each side

}  // namespace

void MapElement::AtCreation() {
  if (!canControlSpriteVisible) return;
  listSprite = object().FindAllInChildren<SpriteRenderer>();
  // Both lists share one index, so they must keep the same length.
  listViewPos.resize(listSprite.size());
  for (size_t i = 0; i < listSprite.size(); ++i) CaculatorViewPos(static_cast<int>(i));
}

void MapElement::CaculatorViewPos(int spriteId) {
  const SpriteRenderer& renderer = *listSprite[spriteId];
  if (!renderer.sprite) return;
  const Rect bounds = renderer.Bounds();
  listViewPos[spriteId] = {bounds.min.x, bounds.min.y, bounds.max.x, bounds.max.y};
}

void MapElement::CheckMapView() {
  if (!canControlSpriteVisible || !object().isActive()) return;
  const ViewPos& view = LevelCamera().viewPos;
  for (size_t i = 0; i < listSprite.size(); ++i) {
    if (!listSprite[i]) continue;
    // Sprites that stand still keep the bounds taken at creation.
    if (canMove) CaculatorViewPos(static_cast<int>(i));
    const bool isVisible = listViewPos[i].Meets(view);
    if (listSprite[i]->isSwitchedOn() != isVisible) listSprite[i]->Switch(isVisible);
  }
}

void MapElement::OnUpdate(Vec2 SizeOffset) {
  if (IsNear(SizeOffset)) {
    object().Switch(true);
  } else if (!isPreview || !IsAhead()) {
    object().Switch(false);
  }
}

bool MapElement::IsNear(Vec2 SizeOffset) const {
  // With an offset of 2 by 2 the half size is about 9.3 by 6.1 units: 1280 / 1.75 * 0.01 + 2 and
  // 720 / 1.75 * 0.01 + 2.
  const Vec2 half = SizeOffset + kReferenceScreen / kSharesOfScreen * kUnitsPerPixel;
  const auto [sizeX, sizeY] = LevelCamera().Size();
  const Rect view = Rect::Around(LevelCamera().Position(), {2 * sizeX, 2 * sizeY});
  return Rect::Around(object().position(), half * 2).Overlaps(view);
}

bool MapElement::IsAhead() const {
  const CameraController& camera = LevelCamera();
  switch (camera.orientaltion) {
    case CameraController::HORIZONTAL:
      return camera.Position().x < object().position().x;
    case CameraController::VERTICAL:
      // A piece level with the camera no longer counts as ahead.
      return camera.Position().y < object().position().y;
    default:
      return true;
  }
}

}  // namespace game
