#pragma once

namespace game {

void AddControlEditorComponents();

}  // namespace game
