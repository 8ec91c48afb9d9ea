/*
 * Finds the level's traps, sets them up and passes on the time to those that count it. OnUpdate
 * does nothing until OnInit has run. Stones come by a way back: a DalanManager stepped here calls
 * CreateDalan.
 */
#include "level/traps/TrapManager.h"

#include <utility>

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "level/traps/BayChong.h"
#include "level/traps/BayDap.h"
#include "level/traps/BayPhunLua.h"
#include "level/traps/DalanManager.h"
#include "level/traps/TrapGround.h"

namespace game {

void TrapManager::OnInit() {
  // Repeated calls do nothing until OnDestroyObject clears the flag; then the lists are gathered
  // afresh.
  if (std::exchange(isinit, true)) return;
  dalanManager = world().FindAll<DalanManager>();
  ListBayChong = world().FindAll<BayChong>();
  ListTrapGround = world().FindAll<TrapGround>();
  ListBayDap = world().FindAll<BayDap>();
  listPhunLua = world().FindAll<BayPhunLua>();
  for (const auto& spikes : ListBayChong) spikes->OnInit();
  for (const auto& floor : ListTrapGround) floor->OnInit();
  // These and the jets below are set up here but get no call from OnUpdate.
  for (const auto& stamper : ListBayDap) stamper->InitObject();
  for (const auto& jet : listPhunLua) jet->InitObject();
}

void TrapManager::OnUpdate(float deltaTime) {
  if (!isinit) return;
  for (const auto& launcher : dalanManager) launcher->OnUpdate(deltaTime);
  for (const auto& spikes : ListBayChong) spikes->OnUpdate(deltaTime);
  for (const auto& floor : ListTrapGround) floor->OnUpdate(deltaTime);
}

void TrapManager::CreateDalan(Vec2 place) {
  ListDaLan.Take("Traps/Parts/Stone", object(), place).OnInit();
}

}  // namespace game
