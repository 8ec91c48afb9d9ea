#pragma once

#include "weapons/profiles/MeleProfile.h"

namespace game {

struct DaoProfile final : MeleProfile {  // not on offer
  DaoProfile() : MeleProfile({"Dao", 0, 0}) {}
};

}  // namespace game
