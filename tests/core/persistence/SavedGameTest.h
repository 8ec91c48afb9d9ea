#pragma once

#include <gtest/gtest.h>

#include "core/persistence/CipherSettings.h"
#include "core/persistence/DataEncryption.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "engine/data/Preferences.h"

namespace game {

// A game that has just started for the first time. Values can be looked up behind its back.
class SavedGameTest : public testing::Test {
 protected:
  SavedGameTest() { ProfileManager::init(kSettings); }
  ~SavedGameTest() override { ProfileManager::shutdown(); }

  void StartAgain() {
    ProfileManager::shutdown();
    ProfileManager::init(kSettings);
  }
  std::string Key(const std::string& tag) { return *ProfileManager::dataEncryption().encrypt(tag); }
  std::string Stored(const std::string& tag) {
    return ProfileManager::dataEncryption().decrypt(world.preferences.GetText(Key(tag))).value();
  }
  void Store(const std::string& tag, const std::string& plain) {
    world.preferences.Set(Key(tag), *ProfileManager::dataEncryption().encrypt(plain));
  }

  static inline const CipherSettings kSettings{"password", "salt-salt"};
  World world;
};

}  // namespace game
