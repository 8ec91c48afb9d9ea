/*
 * Counts time between OnBegin and OnStop and asks TrapManager for a stone at each full interval.
 */
#include "level/traps/DalanManager.h"

#include <utility>

#include "level/traps/TrapManager.h"

namespace game {
namespace {

constexpr float kBetweenStones = 4;  // s

}  // namespace

void DalanManager::OnBegin() {
  // The full counter lets the first stone roll at the next update; a repeated call changes
  // nothing.
  if (!std::exchange(isbegin, true)) timeCounter = kBetweenStones;
}

void DalanManager::OnUpdate(float deltaTime) {
  if (!isbegin || (timeCounter += deltaTime) < kBetweenStones) return;
  timeCounter = 0;
  TrapManager::Instance()->CreateDalan(tfNguonPhat->position());
}

}  // namespace game
