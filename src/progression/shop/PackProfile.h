#pragma once

#include <span>

#include "core/persistence/RangedProfileData.h"

namespace game {

// A pack on offer: how often it should be drawn, and whether the player has it.
struct PackProfile {
  explicit PackProfile(std::string_view path)
      : Weight(Text(path, ".Pack14"), 500, 0), IsBuy(Text(path, ".BuyPack"), false) {}

  RangedProfileData Weight;
  BoolProfileData IsBuy;
};

// Gives each pack a try in turn, so the first ones are favoured; -1 when none is lucky.
int DrawPack(std::span<const PackProfile> packs);

}  // namespace game
