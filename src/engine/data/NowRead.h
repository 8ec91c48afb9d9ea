#pragma once

#include <string>

namespace engine {

// The component whose fields are being read, for whoever finds something amiss with them.
struct NowRead {
  static inline std::string place;  // "Level 3: Soldiers/EnemyAkm (EnemyAkm)"
  static inline int mistakes = 0;   // fields that are unknown or could not be read, of all so far
};

}  // namespace engine
