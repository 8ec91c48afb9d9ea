#pragma once

namespace game {

// In the order of ProfileManager::grenadesProfile.
enum class EGrenade { Basic, Ice, Fire, Smoke };

}  // namespace game
