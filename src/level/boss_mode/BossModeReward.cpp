/*
 * Ties the reward of one boss to saved values: the state starts as kNeverWon, and gem counts have
 * keys ending in boss and difficulty, as in 4.2.
 */
#include "level/boss_mode/BossModeReward.h"

#include "core/MakeArray.h"

namespace game {

BossModeReward::BossModeReward(int id)
    : StateReward(Text("com.tessely.zandor.quillet.BossModeReward.StateGetReward.", id), 0),
      timesGetGem_(MakeArray<3>([id](int mode) {
        return IntProfileData(
            Text("com.tessely.zandor.quillet.BossModeReward.timesGetGem.", id, ".", mode), 0);
      })) {}

}  // namespace game
