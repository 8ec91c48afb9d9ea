/*
 * Spreads one target point over the scripts of a gate: where the soldier goes on, how far the
 * camera may follow and which backdrop comes next. AtCreation sets this up and makes the next
 * backdrop, switched off for now. ShowBeyond runs when the gate starts to open the new part; only
 * then do the camera's boundaries move and Level17 get its two layers.
 */
#include "level/layout/Passage.h"

#include "engine/SceneObject.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/data/SceneFiles.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/camera/SwitchDirectionCamera.h"
#include "level/gates/GateCampaign.h"
#include "level/gates/StartGateCampaign.h"
#include "level/scenery/ParallaxLayer.h"
#include "level/scripts/Level17.h"

namespace game {
namespace {

constexpr float kSeenPastGate = 3.2f;  // units
constexpr float kSeenBehind = 3;
constexpr float kSeenBelow = 1.7f;

}  // namespace

void Passage::AtCreation() {
  GateCampaign& gate = *object().Find<GateCampaign>();
  gate.RestartPos->SetPosition(to);
  gate.posMaxCamera = to.x;
  gate.OnOpenNewMapStarted.Add(this, &Passage::ShowBeyond);
  object().Find<StartGateCampaign>()->RightBoundaryCameraStop =
      object().position().x + kSeenPastGate;
  if (const Ref<SwitchDirectionCamera> turn = object().Find<SwitchDirectionCamera>()) {
    // With to.x at 50 and the default width, the shaft's view runs from 47 to 60.
    turn->LeftBoundary = to.x - kSeenBehind;
    turn->RightBoundary = turn->LeftBoundary + width;
  }
  if (const Ref<SceneObject> next = backdrop.empty() ? nullptr : CreateFromTemplate(backdrop)) {
    beyond_ = next->Find<ParallaxLayer>();
    next->Switch(false);
  }
}

void Passage::ShowBeyond() {
  LevelCamera().SetBoundaries({.left = to.x - kSeenBehind});
  if (object().Find<SwitchDirectionCamera>())
    LevelCamera().SetBoundaries({.bottom = to.y - kSeenBelow});
  Level17& swap = *object().Find<Level17>();
  swap.Layer1 = LevelCamera().parallaxLayer1;
  // Without a backdrop of its own the present layer is cloned, so that the swap has two separate
  // ones.
  swap.Layer2 = beyond_ ? beyond_ : Clone(swap.Layer1);
}

}  // namespace game
