/*
 * Keeps one eye-bot for the local soldier and another for a remote partner, so a call for one
 * leaves the other's alone. A living bot just gets its life refilled; otherwise a new one is
 * created, placed, started and listed.
 */
#include "player/support/CallEyeBotSupport.h"

#include "core/data/SPaths.h"
#include "engine/SceneObject.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "player/support/EyeBotSupporter.h"

namespace game {
namespace {

constexpr Vec2 kArrival{-12.6f, 1};  // units from the middle of the view
constexpr float kScale = 0.7f;

}  // namespace

void CallEyeBotSupport::CallSupport(PlayerMain& player) {
  Ref<EyeBotSupporter>& support = player.IsRemotePlayer ? supportOfPartner_ : support_;
  if (support && support->IsAlive()) return support->Refill();
  support = CreateFromTemplate(SPaths::SUPPORTER_EYEBOT)->Find<EyeBotSupporter>();
  SceneObject& drone = support->object();
  drone.SetLocalScale({kScale, kScale});
  drone.SetPosition(LevelCamera().Position() + kArrival);
  // Follows SetPosition, because OnBegin takes the current place as the first follow target.
  support->OnBegin(player);
  Game().ListKorrin.push_back(support);
}

}  // namespace game
