#pragma once

#include "weapons/profiles/MeleProfile.h"

namespace game {

// A knife that is not on offer.
struct DaoProfile final : MeleProfile {
  DaoProfile() : MeleProfile({"Dao", 0, 0}) {}
};

}  // namespace game
