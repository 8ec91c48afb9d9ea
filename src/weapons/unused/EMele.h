#pragma once

namespace game {

// The places in ProfileManager::melesProfile: hammer, axe and sword.
enum class EMele { BuaGo, Riu, Kiem };

}  // namespace game
