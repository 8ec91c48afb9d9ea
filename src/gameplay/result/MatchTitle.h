#pragma once

#include <cstdint>
#include <string>

namespace game {

enum class EBoss : std::int32_t;

std::string NameOf(EBoss boss);  // in the interface's language
// What is played: "Campaign 2-2 (Boss: Iron Mech)".
std::string MatchTitle(int maxPlayers = 2);

}  // namespace game
