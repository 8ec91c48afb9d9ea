#pragma once

namespace game {

void AddPreviewComponents();

}  // namespace game
