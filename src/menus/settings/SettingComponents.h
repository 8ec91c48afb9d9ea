#pragma once

namespace game {

void AddSettingComponents();

}  // namespace game
