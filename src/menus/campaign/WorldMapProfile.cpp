/*
 * Ties each chest's claimed flag to a saved value, false by default; difficulty 1, chest 2 and map
 * 3 give a key ending in Hard.2.levelmap.3.
 */
#include "menus/campaign/WorldMapProfile.h"

#include "core/MakeArray.h"

namespace game {

WorldMapProfile::WorldMapProfile(int map)
    : isClaimed_(MakeArray<3>([map](int mode) {
        return MakeArray<3>([map, mode](int chest) {
          constexpr std::array kModes{"Normal.", "Hard.", "SuperHard."};
          return BoolProfileData(
              Text("com.zandor.quillet.WorldMapProfile.", kModes[mode], chest, ".levelmap.", map),
              false);
        });
      })) {}

}  // namespace game
