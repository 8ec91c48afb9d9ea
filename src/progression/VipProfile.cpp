/*
 * Gives each of nine VIP levels a saved flag that starts as true, so a gift counts as unclaimed
 * until it is received.
 */
#include "progression/VipProfile.h"

#include "core/MakeArray.h"

namespace game {

VipProfile::VipProfile()
    : hasGift_(MakeArray<9>([](int level) {
        return BoolProfileData(Text("korrin.inapp.vip.hasgif", level), true);
      })) {}

}  // namespace game
