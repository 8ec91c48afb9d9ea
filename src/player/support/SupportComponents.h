#pragma once

namespace game {

void AddSupportComponents();

}  // namespace game
