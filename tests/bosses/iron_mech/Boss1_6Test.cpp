#include "bosses/iron_mech/Boss1_6.h"

#include <gtest/gtest.h>

#include <vector>

namespace game {
namespace {

TEST(Boss1_6Test, ItsRoundGrowsAsItsHealthGoesDown) {
  using enum Boss1_6::E_State;
  using Round = std::vector<Boss1_6::E_State>;
  const std::pair<float, Round> cases[] = {
      {1, {Fire_1, Laser1, Dam}},
      {5.0f / 7, {Fire_1, Dam_quet, Om, Laser1, Dam}},
      {3.0f / 7, {Fire_1, Dam_quet, Laser1, Om, BongDuoi_1, Dam}},
  };
  for (const auto& [health, wanted] : cases) {
    Round round{Boss1_6::Successor(Dam, health)};
    while (round.size() < wanted.size()) round.push_back(Boss1_6::Successor(round.back(), health));
    EXPECT_EQ(round, wanted) << health;
  }
}

}  // namespace
}  // namespace game
