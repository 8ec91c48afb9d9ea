/*
 * Keeps a text in the current World's preferences, with key and content enciphered by
 * ProfileManager's cipher. The key is enciphered once, at construction, and the other methods
 * reuse it, so the cipher must exist before an object is made.
 */
#include "core/persistence/EncipheredPreference.h"

#include "core/Game.h"
#include "core/persistence/DataEncryption.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "engine/data/Preferences.h"

namespace game {

// Finding a value again relies on equal tags giving equal keys. If enciphering fails, value()
// throws.
EncipheredPreference::EncipheredPreference(std::string_view tag)
    : encryptedTag_(ProfileManager::dataEncryption().encrypt(tag).value()) {}

bool EncipheredPreference::Exists() const {
  return World::Current().preferences.Has(encryptedTag_);
}

std::optional<std::string> EncipheredPreference::Read(std::string_view tag) const {
  auto text =
      ProfileManager::dataEncryption().decrypt(World::Current().preferences.GetText(encryptedTag_));
  if (!text) Log::Warning("the saved value \"", tag, "\" is damaged; its default takes its place");
  return text;
}

void EncipheredPreference::Write(std::string_view text) {
  World::Current().preferences.Set(encryptedTag_,
                                   ProfileManager::dataEncryption().encrypt(text).value());
}

}  // namespace game
