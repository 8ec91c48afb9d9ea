#include "tools/Sentry.h"

#include <cmath>
#include <utility>

#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "tools/BossFight.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

void LetGoOfKeys(Input& input) {
  for (const Key key : {Key::Down, Key::Space, Key::C}) input.SetKey(key, false);
}

}  // namespace

void Sentry::Poll(Input& input) {
  constexpr float kRoom = 1;      // units from the edge
  constexpr float kThere = 0.2f;  // units
  constexpr int kPatience = 120;  // frames, before what bars his way
  if (!hasArrived_ && guide_) return FollowGuide(input);
  if (!IsGameRunning()) return;
  if (guide_ && !FightingBoss()) return FollowBoss(input);
  const CameraController& view = *CameraController::Instance();
  if (!x_) x_ = Lerp(view.LeftCamera() + kRoom, view.RightCamera() - kRoom, post_);

  const float x = GameManager::Instance()->player->GetPosition().x;
  const float toGo = *x_ - x;
  const bool isThere = std::abs(toGo) < kThere;
  const bool isStuck = std::abs(x - std::exchange(lastX_, x)) < 0.01f;
  if (!isThere && isStuck && ++heldUp_ > kPatience) x_ = x;
  input.SetKey(Key::Left, !isThere && toGo < 0);
  input.SetKey(Key::Right, !isThere && toGo > 0);
  input.SetKey(Key::Space, !isThere && isStuck);
  input.SetKey(Key::X, isThere);
}

// What he found on the way stays in its holster.
void Sentry::FollowGuide(Input& input) {
  KeepSoldierGoing();
  guide_->Poll(input);
  if (!IsGameRunning() || !FightingBoss()) return;
  HealSoldier();
  LocalSoldier()._PlayerInput->SwitchGun(/*isDefault=*/true);
  hasArrived_ = true;
  LetGoOfKeys(input);
}

void Sentry::FollowBoss(Input& input) {
  guide_->Poll(input);
  x_.reset();
  if (FightingBoss()) LetGoOfKeys(input);
}

}  // namespace game
