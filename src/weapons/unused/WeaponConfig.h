#pragma once

namespace game {

struct WeaponConfig {};

}  // namespace game
