/*
 * Makes the path of a table and reads its text, plain or enciphered. Both steps look at the same
 * switch, so it must not change between them: a path of one kind would be sought in the folder of
 * the other.
 */
#include "core/data/ReadTable.h"

#include "core/SplashScreen.h"
#include "core/persistence/DataEncryption.h"
#include "core/persistence/ProfileManager.h"

namespace game {

// A reference, so a change made in `SplashScreen` holds here at once.
bool& Tables::isLoadResourceDecrypt = SplashScreen::_isLoadResourceDecrypt;

std::string Tables::Path(const TablePath& path, std::string_view baseName, int index) {
  return Text(isLoadResourceDecrypt ? path.Decrypt : path.Encrypt, baseName,
              index < 0 ? "" : std::to_string(index));
}

std::string Tables::Read(const std::string& path, std::string_view extension) {
  const FileStore& content = *World::Current().services.content;
  // What is enciphered has a folder of its own, since the build makes it.
  std::optional<std::string> text = content.Read(
      isLoadResourceDecrypt ? Text("tables/", path, extension) : Text("enciphered/", path));
  if (!text) throw DataError(path + ": there is no such table");
  if (!isLoadResourceDecrypt) text = ProfileManager::dataEncryption().decrypt2(*text);
  if (!text) throw DataError(path + ": it cannot be deciphered");
  return *text;
}

}  // namespace game
