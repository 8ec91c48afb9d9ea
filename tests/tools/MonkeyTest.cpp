/*
 * Lets Monkey play for two minutes from a fixed seed, as a new and as a rich player, and expects
 * no faults and clicks in several scenes.
 */
#include "tools/Monkey.h"

#include <gmock/gmock.h>

namespace game {
namespace {

class MonkeyTest : public testing::TestWithParam<bool> {};

TEST_P(MonkeyTest, FindsNoFaultInTwoMinutes) {
  Monkey monkey(/*seed=*/1, /*isRich=*/GetParam());
  monkey.Play(120);
  EXPECT_THAT(monkey.faults(), testing::IsEmpty());
  EXPECT_GT(monkey.clicksByScene().size(), 1u);
}

INSTANTIATE_TEST_SUITE_P(NewAndRich, MonkeyTest, testing::Bool());

}  // namespace
}  // namespace game
