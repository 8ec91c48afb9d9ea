#pragma once

#include <span>
#include <string_view>
#include <vector>

#include "enemies/ETypeEnemy.h"

namespace game {

// One kind of enemy that EnemyManager can make. To add one: write its class in enemies/roster/ and
// its template in assets/templates/GameObject/Enemies/, both under the name that its table has in
// assets/tables/Charactor/Enemies/, name the class in its folder's list of components, and the
// template in its row here.
struct EnemyKind {
  // How it counts for its checkpoint: as a target in the list of enemies, without being one, or
  // already when it appears. One that is placed in a scene does not count.
  enum Account { Listed, Unlisted, AtOnce, Placed };

  ETypeEnemy type;
  std::string_view name;   // of its class
  std::string_view group;  // the object that holds its copies; kinds may share one
  std::string_view path;   // of its template
  Account account = Listed;
};

// In the order in which they act.
std::span<const EnemyKind> EnemyKinds();
// Those that a scene holds by their template. They start and run by themselves.
std::span<const EnemyKind> PlacedEnemyKinds();
// Both.
std::vector<EnemyKind> AllEnemyKinds();

// -1 if nothing of that type can be spawned.
int FindEnemyKind(int type);

}  // namespace game
