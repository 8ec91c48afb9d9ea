#pragma once

namespace game {

void AddQuestComponents();

}  // namespace game
