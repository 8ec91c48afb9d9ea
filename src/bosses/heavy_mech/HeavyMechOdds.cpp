/*
 * Picks the Heavy Mech's next move by weighted lot. For() finds the row of weights that fits its
 * mood and the two distances, and Draw() turns those weights into the index of one move.
 */
#include "bosses/heavy_mech/HeavyMechOdds.h"

#include <algorithm>
#include <numeric>

#include "core/Game.h"
#include "engine/Random.h"

namespace game {
namespace {

// Distances are never negative, so a limit of -1 lets each of them pass.
constexpr float kAny = -1;

struct Row {
  HeavyMechOdds::Mood mood;
  float targetBeyond;   // units
  float middleAtLeast;  // units: near the edge of the arena there is no room to retreat
  HeavyMechOdds odds;
};

// The first row that fits counts.
// clang-format off
constexpr Row kRows[] = {
    //                                              laser cut fist stomp stand walk retreat
    {HeavyMechOdds::kCalm,            4,    kAny, {{ 9,   0,  0,   0,    1,    0,   0}}},
    {HeavyMechOdds::kCalm,            2.5f, kAny, {{ 7,   9,  0,   0,    2,    0,   0}}},
    {HeavyMechOdds::kCalm,            kAny, kAny, {{ 0,   9,  0,   0,    1,    0,   0}}},
    {HeavyMechOdds::kCalmAfterAttack, 5,    kAny, {{ 9,   0,  0,   0,    2,    2,   0}}},
    {HeavyMechOdds::kCalmAfterAttack, 3,    4,    {{ 5,   5,  0,   0,    2,    2,   0}}},
    {HeavyMechOdds::kCalmAfterAttack, 3,    kAny, {{ 6,   6,  0,   0,    2,    2,   2}}},
    {HeavyMechOdds::kCalmAfterAttack, kAny, 4,    {{ 0,  10,  0,   0,    2,    0,   0}}},
    {HeavyMechOdds::kCalmAfterAttack, kAny, kAny, {{ 0,   9,  0,   0,    1,    0,   2}}},
    {HeavyMechOdds::kRage,            5,    kAny, {{10,   0,  9,   0,    2,    0,   0}}},
    {HeavyMechOdds::kRage,            2.5f, kAny, {{ 6,   6,  6,   6,    2,    0,   0}}},
    {HeavyMechOdds::kRage,            kAny, kAny, {{ 0,   4,  0,   4,    0,    0,   0}}},
    {HeavyMechOdds::kRageAfterAttack, 5,    kAny, {{ 6,   0,  6,   0,    3,    3,   0}}},
    {HeavyMechOdds::kRageAfterAttack, 3,    4,    {{ 4,   4,  0,   0,    4,    4,   0}}},
    {HeavyMechOdds::kRageAfterAttack, 3,    kAny, {{ 4,   4,  4,   4,    2,    2,   2}}},
    {HeavyMechOdds::kRageAfterAttack, kAny, 4,    {{ 0,   5,  0,   6,    3,    0,   0}}},
    {HeavyMechOdds::kRageAfterAttack, kAny, kAny, {{ 0,   6,  0,   6,    2,    0,   2}}},
    {HeavyMechOdds::kSpent,           5,    kAny, {{ 0,   0,  0,   0,    5,    7,   0}}},
    {HeavyMechOdds::kSpent,           3,    3,    {{ 0,   0,  0,   0,    5,    5,   0}}},
    {HeavyMechOdds::kSpent,           3,    kAny, {{ 0,   0,  0,   0,    5,    5,   5}}},
    {HeavyMechOdds::kSpent,           kAny, 3,    {{ 0,   0,  0,   0,    1,    0,   0}}},
    {HeavyMechOdds::kSpent,           kAny, kAny, {{ 0,   0,  0,   0,    5,    0,   5}}},
};
// clang-format on

}  // namespace

// Rows run from far to near within a mood, so the order matters. Calm after an attack, 3.5 from
// the target and 4.5 from the middle, the row for 5 fails and the next fits; at 2 from the middle
// the one after it does, which allows a retreat.
HeavyMechOdds HeavyMechOdds::For(Mood mood, float toTarget, float toMiddle) {
  const auto fits = [=](const Row& row) {
    return row.mood == mood && !(toTarget <= row.targetBeyond || toMiddle < row.middleAtLeast);
  };
  // The result is used unchecked: each mood must keep a last row with kAny twice.
  return std::ranges::find_if(kRows, fits)->odds;
}

// Weights 5, 5, 0, 0, 2, 2, 0 add up to 14. A lot of 11 falls to 6, 1, 1, 1 and then -1, which
// gives move 4. A weight of 0 can't be drawn, and at least one must be positive or the loop runs
// past the end.
int HeavyMechOdds::Draw() const {
  int lot = RandomBelow(0, std::accumulate(weights.begin(), weights.end(), 0));
  int move = 0;
  while ((lot -= weights[move]) >= 0) ++move;
  return move;
}

}  // namespace game
