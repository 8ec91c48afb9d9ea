/*
 * Makes a barrel an enemy when the camera first sees it, and takes it out when it is shot or left
 * behind. Either way it leaves its group before it is destroyed, so that the barrels above can
 * fall. A falling barrel comes to rest in Collided.
 */
#include "level/props/ThungXang.h"

#include <string>

#include "core/data/TagString.h"
#include "enemies/ETypeEnemy.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collision.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/pickups/Gift.h"
#include "level/pickups/GiftsManager.h"
#include "level/props/ThungXangGroup.h"

namespace game {

void ThungXang::Init() {
  if (State == DIE) return;
  InitPlaced(HP_Current);
  ID = static_cast<int>(ETypeEnemy::THUNGXANG_DECORATE);
  rigidbody2D()->type = Body::Type::Kinematic;
}

void ThungXang::AfterUpdates() {
  if (!IsGameRunning()) return;
  // isInit makes sure that the barrel is listed as an enemy only once.
  if (!isInit && isInCamera && State != DIE) {
    Game().ListEnemy.push_back(this);
    isInit = true;
    Init();
  }
  if (isInit) sprite->color = PingPongColor();
}

void ThungXang::BecameInvisible() {
  // A barrel that was never activated, or a world that is closing, needs no removal.
  if (!isInit || world().isClosing()) return;
  const CameraController& camera = LevelCamera();
  // Leaving by another edge doesn't count. With minX at 10 in a horizontal level, a barrel at x =
  // 11 goes and one at 12 stays.
  const bool isLeftBehind = camera.orientaltion == CameraController::VERTICAL
                                ? GetPosition().y < camera.viewPos.minY + 1
                                : GetPosition().x <= camera.viewPos.minX + 1;
  if (!isLeftBehind) return;
  if (thungxangGroup) thungxangGroup->RemoveObject(*this);
  object().Destroy();
}

void ThungXang::Hit(float /*damage*/) {
  constexpr int kBarrelBlast = 6;
  timePingPongColor = 0;
  if (!JustDied()) return;
  // The group compares heights with this barrel, so it must still exist here.
  if (thungxangGroup) thungxangGroup->RemoveObject(*this);
  CheckMission();
  State = DIE;
  ShowExplosion(kBarrelBlast, Origin());
  if (isGiftHP) Game().giftManager->Create(GetPosition().x, GetPosition().y, Gift::HP);
  object().Destroy();
}

void ThungXang::Collided(const Collision& collision) {
  const std::string& tag = collision.other.object().tag;
  const Ref<Body> below = collision.other.body();
  // Ground stops the fall, and so does a TANK object unless its body is dynamic.
  if (tag != TagString::GROUND &&
      (tag != TagString::TANK || (below && below->type == Body::Type::Dynamic)))
    return;
  rigidbody2D()->type = Body::Type::Kinematic;
  rigidbody2D()->velocity = {};
  // A barrel on the ground is never set falling by its group.
  isMain = tag == TagString::GROUND;
}

}  // namespace game
