/*
 * Gives the state of the present game and whether it is running, so that callers need no null
 * checks of their own.
 */
#pragma once

#include "gameplay/GameManager.h"
#include "gameplay/GameStateManager.h"

namespace game {

// NONE outside a play scene.
inline EGamePlay GameState() {
  const Ref<GameManager>& game = GameManager::Instance();
  return game && game->StateManager ? game->StateManager->EState : EGamePlay::NONE;
}

inline bool IsGameRunning() { return GameState() == EGamePlay::RUNNING; }

}  // namespace game
