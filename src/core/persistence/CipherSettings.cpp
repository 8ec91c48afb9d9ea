/*
 * Loads the cipher's password, salt and key from JSON and refuses an incomplete set. A missing
 * file is parsed as empty text, which yields no object, so it ends in the same DataError as a
 * malformed one.
 */
#include "core/persistence/CipherSettings.h"

#include "engine/FileStore.h"
#include "engine/data/Fields.h"
#include "engine/data/Json.h"

namespace game {

CipherSettings CipherSettings::Read(const FileStore& content) {
  const std::string path = "settings/cipher.json";
  constexpr size_t kShortestSalt = 8;  // bytes
  // The parser's own messages quote what they found, so they are not passed on.
  const Json json =
      Json::parse(content.Read(path).value_or(""), nullptr, /*allow_exceptions=*/false);
  const auto has = [&json](const char* key, auto isRight) {
    // The order matters: a const Json must not be indexed with an absent key.
    return json.is_object() && json.contains(key) && (json[key].*isRight)();
  };
  if (!has("password", &Json::is_string) || !has("salt", &Json::is_string) ||
      !has("xorKey", &Json::is_number_integer))
    throw DataError(path + ": a password, a salt and a whole xorKey are needed");
  const CipherSettings settings{json["password"], json["salt"], json["xorKey"]};
  // 7 bytes are refused, 8 pass.
  if (settings.salt.size() < kShortestSalt) throw DataError(path + ": the salt is too short");
  return settings;
}

}  // namespace game
