/*
 * Keeps the unlocked flag and best star count of a level as saved values, each under a key built
 * from level, version and difficulty.
 */
#include "menus/campaign/MapProfile.h"

#include "core/MakeArray.h"
#include "core/data/GameInfor.h"

namespace game {
namespace {

std::string Key(std::string_view what, const std::string& level, int mode) {
  constexpr std::array kModes{"", "HARD", "SUPER_HARD"};
  return Text(what, level, GameInfor::VERSION, kModes[mode]);
}

}  // namespace

MapProfile::MapProfile(const std::string& level)
    : isUnLocked_(MakeArray<3>([&level](int mode) {
        // Despite the word in the key, a stored true means that the level is open.
        return BoolProfileData(Key("korrin_locked", level, mode), false);
      })),
      numberStar_(MakeArray<3>([&level](int mode) {
        return RangedProfileData(Key("korrin_star", level, mode), 0, 0, 3);
      })) {}

void MapProfile::SetStar(int mode, int stars) {
  // Replaying with 2 stars after earning 3 keeps the 3.
  if (stars > GetStar(mode)) numberStar_.at(mode).setValue(stars);
}

}  // namespace game
