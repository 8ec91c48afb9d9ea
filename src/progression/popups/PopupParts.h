#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/SceneObject.h"
#include "progression/rewards/InforReward.h"

namespace game {

class CardBase;

// What the popups of gifts, quests and shops have in common.

std::vector<InforReward> LinesOf(std::span<const Item> items, std::span<const int> amounts,
                                 int vipLevel = -1);
void GrantAll(std::span<const InforReward> lines, std::string_view location);
// Cards that are left over are hidden.
void FillCards(std::span<const Ref<CardBase>> cards, std::span<const InforReward> lines);

void ShowOnly(std::span<const Ref<SceneObject>> objects, int index);
float PartOf(int reached, int goal);  // for a bar: 0 to 1, and full without a goal
void RefreshTopBar();                 // where there is one
void HoldPurse(bool isHeld);          // in it

std::string MinutesAndSeconds(int seconds);  // "01:05"
// At 13:20:10 "10h 39m 50s", or "10:39:50" outside English. After midnight no time is left until
// the next start.
std::string TimeLeftToday();

}  // namespace game
