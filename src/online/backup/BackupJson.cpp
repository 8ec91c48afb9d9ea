/*
 * Turns a backup into JSON and back by walking the described public members of its structs, so a
 * member that is described is saved and read without further code. Written and Read call
 * themselves for nested structs and optionals, and Read also for the elements of arrays. Reading
 * is strict: the first field that is missing or has the wrong type throws a DataError with its
 * name.
 */
#include <limits>

#include "online/backup/UserSaveToFirebase.h"
#include "online/promotion/WyJsonUtil.h"

namespace game::Database::Backup {
namespace {

// Unlike a table, a backup names every field, and one bad field spoils all of it.

template <class T>
using KeysOf = boost::describe::describe_members<T, boost::describe::mod_public>;

template <class T>
Json Written(const T& value) {
  if constexpr (boost::describe::has_describe_members<T>::value) {
    Json record = Json::object();
    boost::mp11::mp_for_each<KeysOf<T>>([&](auto key) {
      // A field that comes out as null, such as an empty optional, is left out. Read takes a
      // missing field for an empty optional, so the two agree.
      if (Json field = Written(value.*key.pointer); !field.is_null())
        record[key.name] = std::move(field);
    });
    return record;
  } else if constexpr (detail::kIsOptional<T>) {
    return value ? Written(*value) : Json();
  } else {
    return value;
  }
}

// Ignores case and returns the first match. The record must be an object, which Read checks before
// it calls this. The null is static because a reference to it is returned.
const Json& FieldOf(const Json& record, std::string_view name) {
  static const Json absent;
  for (auto field = record.begin(); field != record.end(); ++field)
    if (detail::EqualIgnoringCase(field.key(), name)) return *field;
  return absent;
}

template <class T>
void Read(const Json& json, T& value, std::string_view name) {
  const auto require = [name](bool holds) {
    if (!holds) throw DataError(Text(name, " is missing or wrong"));
  };
  if constexpr (boost::describe::has_describe_members<T>::value) {
    require(json.is_object());
    boost::mp11::mp_for_each<KeysOf<T>>(
        [&](auto key) { Read(FieldOf(json, key.name), value.*key.pointer, key.name); });
  } else if constexpr (detail::kIsOptional<T>) {
    if (json.is_null()) {
      value.reset();
    } else {
      Read(json, value.emplace(), name);
    }
  } else if constexpr (detail::kIsArray<T>) {
    // A longer array is accepted and its surplus ignored, while a shorter one is refused.
    require(json.is_array() && json.size() >= value.size());
    // Elements carry the name of their array, so an error names the array and not the position.
    for (size_t i = 0; i < value.size(); ++i) Read(json[i], value[i], name);
  } else if constexpr (std::is_same_v<T, bool>) {
    require(json.is_boolean());
    value = json.get<bool>();
  } else if constexpr (std::is_arithmetic_v<T>) {
    // A whole-number field refuses 3.0, while a floating-point field also takes 3.
    require(std::is_integral_v<T> ? json.is_number_integer() : json.is_number());
    const double number = json.get<double>();
    // The range is checked before the cast, so for a 32-bit int 2147483648 is refused and doesn't
    // wrap.
    require(number >= std::numeric_limits<T>::lowest() && number <= std::numeric_limits<T>::max());
    value = static_cast<T>(number);
  } else {
    require(json.is_string());
    value = json.get<std::string>();
  }
}

}  // namespace

std::string UserSaveToFirebase::ToJson() const {
  // Without the replace handler, dump throws on text that is not valid UTF-8, and one broken name
  // would stop the whole backup.
  return Written(*this).dump(-1, ' ', false, Json::error_handler_t::replace);
}

UserSaveToFirebase UserSaveToFirebase::FromJson(std::string_view json) {
  UserSaveToFirebase backup;
  // Reads into a fresh object, so when a field throws, the half-filled backup is dropped and the
  // caller gets nothing of it.
  Read(WyJsonUtil::Parse(json), backup, "the backup");
  return backup;
}

}  // namespace game::Database::Backup
