#pragma once

#include <cstdint>
#include <string>

#include "core/Game.h"

namespace engine {
class FileStore;
}

namespace game {

// What the data cipher is made from. Saved games and enciphered tables can be read only with the
// values they were written with. They are never logged, not even in messages about a broken file.
struct CipherSettings {
  std::string password;
  std::string salt;  // at least 8 bytes
  std::int32_t xorKey = 0;

  // From "settings/cipher.json"; throws DataError when that cannot be used.
  static CipherSettings Read(const FileStore& content);
};

}  // namespace game
