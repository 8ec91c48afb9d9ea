#pragma once

#include <vector>

#include "core/Game.h"
#include "engine/Ref.h"

namespace game {

class CardBase;
struct RankInfor;

// Shows what a rank pays on the first cards, and hides the others.
void ShowRankCards(const RankInfor& rank, const std::vector<Ref<CardBase>>& cards);

}  // namespace game
