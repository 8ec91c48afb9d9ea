/*
 * Keeps the saved state, total and flags of one quest slot on one day, under keys made from both;
 * Reset is needed before a day's first use.
 */
#include "progression/quests/DailyQuestProfile.h"

#include "core/MakeArray.h"

namespace game {
namespace {

std::string Key(std::string_view what, int slot, int dayOfYear) {
  return Text("com.mirodane.kelvastor2.dailyquest.", what, ".numbermission", slot, ".day",
              dayOfYear);
}

}  // namespace

DailyQuestProfile::DailyQuestProfile(int slot, int dayOfYear, bool namesBosses)
    : State(Key("state", slot, dayOfYear), NOT_DONE, NOT_DONE, COMPLETED),
      Total(Key("total", slot, dayOfYear)),
      Mode(MakeArray<3>([&](int mode) {
        return BoolProfileData(Text(Key("mode", slot, dayOfYear), "id.", mode), false);
      })) {
  // Flags for bosses 0 to 3 are made only on request; otherwise the list stays empty, and looking
  // up a boss with at() throws.
  constexpr int kBossesInMap = 4;
  for (int boss = 0; namesBosses && boss < kBossesInMap; ++boss)
    IDLevelProfile.emplace_back(Text("com.mirodane.kelvastor2.dailyquest.missionboss.number", slot,
                                     ".day", dayOfYear, "Boss.Map.IDBoss", boss),
                                false);
}

void DailyQuestProfile::Reset() {
  State.setValue(NOT_DONE);
  Total.setValue(0);
  for (BoolProfileData& mode : Mode) mode.setValue(false);
  for (BoolProfileData& boss : IDLevelProfile) boss.setValue(false);
}

// Sets exactly one flag and clears the others, so difficulty 1 gives false, true, false.
void DailyQuestProfile::SetMode(int difficulty) {
  for (int mode = 0; mode < std::ssize(Mode); ++mode) Mode[mode].setValue(mode == difficulty);
}

}  // namespace game
