#pragma once

namespace game {

class Arguments;

// Starts a server and two games, each on a bad line of its own, and lets scripted players go from
// the menu to the result. True if both tell the same story.
bool PlayMatch(Arguments& arguments);
// One of those games, in real time. It prints what it sees of the boss, and how it ended.
bool PlayContestant(Arguments& arguments);

}  // namespace game
