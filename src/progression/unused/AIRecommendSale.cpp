/*
 * Recommends a gun type and a gun from running scores in one shared instance. Each answer changes
 * the scores, so asking twice can give two different results.
 */
#include "progression/unused/AIRecommendSale.h"

#include <algorithm>

#include "engine/Math.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

int Recommend(AIRecommendSale::Scores& scores, const AIRecommendSale::Guns& guns, int favoured) {
  // From 0, 1, 1, 1, 1 with no gun owned and gun 0 favoured, the first of the equal best is gun 1.
  // It falls to 0.8, so the next call gives gun 2.
  scores.at(favoured) += 0.1f;
  for (size_t i = 0; i < scores.size(); ++i)
    scores[i] = Clamp01(scores[i] - (guns[i]->GetGunBuy() ? 1.f : 0.f));
  const auto best = std::ranges::max_element(scores);
  *best -= 0.2f;
  return static_cast<int>(best - scores.begin());
}

}  // namespace

AIRecommendSale& AIRecommendSale::Instance() {
  static AIRecommendSale instance;
  return instance;
}

bool AIRecommendSale::TypeGun(int powerGun1, int powerGun2) {
  scoreTypeGun += powerGun1 >= powerGun2 ? 0.1f : -0.1f;
  if (isUnlockedAllGun(ProfileManager::weaponsRifle)) scoreTypeGun = 1;
  // Comes second, so it wins when both lists are fully owned, and the answer is then a main gun.
  if (isUnlockedAllGun(ProfileManager::weaponsSpecial)) scoreTypeGun = 0;
  const bool isSpecial = scoreTypeGun > 0.5f;
  scoreTypeGun += isSpecial ? -0.3f : 0.3f;
  return isSpecial;
}

int AIRecommendSale::IDGun1(int map) {
  return Recommend(listScoreGun1, ProfileManager::weaponsRifle, std::min(map, 1));
}

int AIRecommendSale::IDGun2(int map) {
  return Recommend(listScoreGun2, ProfileManager::weaponsSpecial, std::min(map, 4));
}

bool AIRecommendSale::isUnlockedAllGun(const Guns& list) {
  return std::ranges::all_of(list, [](const auto& gun) { return gun->GetGunBuy(); });
}

}  // namespace game
