/*
 * Puts a medkit at the stand from two starting healths: 500 becomes 600 with the full hundred,
 * while 950 is cut off at 1000.
 */
#include "level/pickups/Gift.h"

#include <gtest/gtest.h>

#include "player/PlayerMain.h"
#include "tools/ProvingGround.h"

namespace game {
namespace {

TEST(GiftTest, AMedkitHealsAHundredAndNoneHealsBeyondFullHealth) {
  ProvingGround ground;
  const auto healthAfterOne = [&](float before) {
    ground.soldier().HP = before;
    ground.Place("Props/Medkit", ProvingGround::kStand.x);
    ground.Wait(0.2f);
    return ground.soldier().HP;
  };
  EXPECT_EQ(healthAfterOne(500), 600);
  EXPECT_EQ(healthAfterOne(950), 1000);
}

}  // namespace
}  // namespace game
