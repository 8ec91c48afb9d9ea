#pragma once

namespace game {

void AddShopComponents();

}  // namespace game
