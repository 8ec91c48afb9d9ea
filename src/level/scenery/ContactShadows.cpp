/*
 * Draws a shadow on the floor under each visible player, enemy and boss. Draw gathers the fighters
 * from the game manager, and DrawBelow casts a ray down from each to find the place, tilt and
 * size. Nothing is stored between frames.
 */
#include "level/scenery/ContactShadows.h"

#include <algorithm>

#include "bosses/BossManager.h"
#include "core/data/Floors.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/BaseCharactor.h"

namespace game {
namespace {

constexpr float kHighest = 7;       // units above the floor at which it is gone
constexpr float kAboveSole = 0.3f;  // units: soles may lie a little below the floor
constexpr float kOfPicture = 0.7f;  // a picture reaches further than the body

}  // namespace

void ContactShadows::Draw(Painter& painter) {
  const Ref<GameManager>& game = GameManager::Instance();
  if (!game || !shadow) return;
  for (const Ref<BaseCharactor>& korrin : game->ListKorrin)
    if (korrin) DrawBelow(painter, korrin->skeletonAnimation);
  for (const Ref<BaseEnemy>& enemy : game->ListEnemy)
    if (enemy) DrawBelow(painter, enemy->meshRenderer);
  // He is listed only while he can be hit.
  const Ref<BaseBoss> boss = game->bossManager ? game->bossManager->Boss : nullptr;
  // A listed boss has had his shadow in the loop above; a second one would darken it.
  if (boss && std::ranges::find(game->ListEnemy, boss) == game->ListEnemy.end())
    DrawBelow(painter, boss->meshRenderer);
}

void ContactShadows::DrawBelow(Painter& painter, const Ref<Drawable>& fighter) const {
  if (!fighter || !fighter->isVisible()) return;
  // The raised start lets the ray still meet a floor that lies just above the soles.
  const Vec2 sole = fighter->object().position() + Vec2{0, kAboveSole};
  const auto floor = world().Get<Physics>().CastRay(sole, {0, -1}, kHighest, kFloors);
  // No floor within 7 units, or a hit right at the start, gives no shadow.
  if (!floor || floor->distance == 0) return;
  // A fighter 2 units wide over a shadow picture 1 unit wide gives a scale of 1.4.
  const float width = fighter->Bounds().Size().x * kOfPicture / shadow->size.x;
  // At 3.5 units the shadow has half its size and half its opacity.
  const float nearness = 1 - floor->distance / kHighest;
  // Level ground has its normal at 90 degrees, which makes the slope 0.
  const float slope = AngleOf(floor->normal) - 90;
  painter.DrawSprite(*shadow, Affine::Of(floor->point, slope, Vec2{width, 1} * nearness),
                     Color().WithAlpha(nearness));
}

Rect ContactShadows::Bounds() const {
  const Ref<CameraController>& camera = CameraController::Instance();
  if (!camera) return kNowhere;
  return {{camera->viewPos.minX, camera->viewPos.minY},
          {camera->viewPos.maxX, camera->viewPos.maxY}};
}

}  // namespace game
