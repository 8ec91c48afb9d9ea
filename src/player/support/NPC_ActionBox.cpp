/*
 * Passes an order to the ally who walks into the trigger. The contact must have the KORRIN tag and
 * carry both a soldier marked as NPC and an NPC_FakeControl, so a human player has no effect. Tell
 * then starts a jump, a skill or a timed hold.
 */
#include "player/support/NPC_ActionBox.h"

#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "player/PlayerMain.h"
#include "player/support/NPC_FakeControl.h"

namespace game {
namespace {

constexpr float kRandomTime = 5;  // s

// On the ally's own clock, since the box may be gone before the time is over.
void Hold(NPC_FakeControl& ally, void (NPC_FakeControl::*button)(bool), float seconds) {
  // Presses now and lets go later: with a SitTime of 2, Sit(true) comes at once and Sit(false) 2 s
  // afterwards.
  std::invoke(button, ally, true);
  ally.After(seconds, [&ally, button] { std::invoke(button, ally, false); });
}

}  // namespace

void NPC_ActionBox::AtCreation() {
  if (Action != RANDOM) return;
  // Drawn once at creation, so the box keeps this action from then on. RANDOM has to be replaced
  // here, since Tell does nothing for it.
  Action = static_cast<NPC_Action>(RandomUpTo(JUMP, SKILL));
  SitTime = IdleTime = ShootTime = kRandomTime;
}

void NPC_ActionBox::TriggerEntered(Collider& other) {
  if (TagOf(other) != TagString::KORRIN) return;
  const Ref<PlayerMain> soldier = other.object().Find<PlayerMain>();
  const Ref<NPC_FakeControl> ally = other.object().Find<NPC_FakeControl>();
  if (!soldier || !ally) return Log::Info("Player is null");
  if (!soldier->isNPC) return Log::Info("Player is not NPC");
  Tell(*ally);
  if (Action != JUMP && Action != SHOOT) object().Switch(false);
}

void NPC_ActionBox::Tell(NPC_FakeControl& ally) const {
  if (Action == JUMP) ally.StartRoutine(ally.TouchJump());
  if (Action == SIT) Hold(ally, &NPC_FakeControl::Sit, SitTime);
  if (Action == IDLE) Hold(ally, &NPC_FakeControl::SetIdle, IdleTime);
  if (Action == SHOOT) Hold(ally, &NPC_FakeControl::SetShoot, ShootTime);
  if (Action == SKILL) ally.ShowSkill();
}

}  // namespace game
