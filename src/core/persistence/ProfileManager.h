#pragma once

#include <memory>

namespace game {

class DataEncryption;
struct CipherSettings;

// Owns everything that the game saves.
class ProfileManager {
 public:
  // Once; later calls change nothing.
  static void init(const CipherSettings& settings);
  // Forgets everything, as the end of the program does.
  static void shutdown();

  static const DataEncryption& dataEncryption();

 private:
  static std::unique_ptr<DataEncryption> dataEncryption_;
};

}  // namespace game
