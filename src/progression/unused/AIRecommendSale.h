#pragma once

#include <array>

#include "core/persistence/ProfileManager.h"

namespace game {

// Guesses which gun to offer. Each answer makes the same one less likely next time.
class AIRecommendSale {
 public:
  using Guns = decltype(ProfileManager::weaponsRifle);
  using Scores = std::array<float, 5>;

  static AIRecommendSale& Instance();

  float scoreTypeGun = 0.5f;
  Scores listScoreGun1{0, 1, 1, 1, 1};
  Scores listScoreGun2{1, 1, 1, 1, 1};

  bool TypeGun(int powerGun1, int powerGun2);  // true: a special gun
  int IDGun1(int map);
  int IDGun2(int map);
  static bool isUnlockedAllGun(const Guns& list);
};

}  // namespace game
