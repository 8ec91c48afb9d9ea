#include "player/support/CallEyeBotSupport.h"

#include "core/data/SPaths.h"
#include "engine/SceneObject.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/camera/CameraController.h"
#include "player/support/EyeBotSupporter.h"

namespace game {
namespace {

constexpr Vec2 kArrival{-12.6f, 1};  // units from the middle of the view
constexpr float kScale = 0.7f;

}  // namespace

void CallEyeBotSupport::CallSupport(PlayerMain& player) {
  const bool isCoOp = GameMode::Instance().modePlay == GameMode::CoOpMode;
  if (support_ && support_->IsAlive() && !isCoOp) return support_->Refill();
  support_ = CreateFromTemplate(SPaths::SUPPORTER_EYEBOT)->Find<EyeBotSupporter>();
  SceneObject& drone = support_->object();
  drone.SetLocalScale({kScale, kScale});
  drone.SetPosition(CameraController::Instance()->Position() + kArrival);
  support_->OnBegin(player);
  GameManager::Instance()->ListKorrin.push_back(support_);
}

}  // namespace game
