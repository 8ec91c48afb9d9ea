#include "core/persistence/ProfileManager.h"

#include <stdexcept>

#include "core/persistence/DataEncryption.h"

namespace game {

std::unique_ptr<DataEncryption> ProfileManager::dataEncryption_;

void ProfileManager::init(const CipherSettings& settings) {
  if (dataEncryption_) return;
  dataEncryption_ = std::make_unique<DataEncryption>(settings);
}

void ProfileManager::shutdown() { dataEncryption_.reset(); }

const DataEncryption& ProfileManager::dataEncryption() {
  if (!dataEncryption_) throw std::logic_error("saved values are used before ProfileManager::init");
  return *dataEncryption_;
}

}  // namespace game
