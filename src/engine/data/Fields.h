/*
 * Turns JSON into C++ values and back, choosing the form at compile time from the type. ReadValue
 * tries a type's own ReadJson, then the built-in kinds, and takes what is left as a described
 * record, whose fields come back to ReadValue one by one. FieldsOf reduces a record to a list of
 * names and plain function pointers, so the loop over the keys is written once, outside the
 * templates. Bad input is thrown; ReadFields catches it for each field, and ReadRecord adds the
 * place to what still gets out.
 */
#pragma once

#include <array>
#include <boost/describe.hpp>
#include <boost/mp11.hpp>
#include <functional>
#include <map>
#include <optional>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/Layers.h"
#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Resources.h"
#include "engine/World.h"
#include "engine/data/Binding.h"
#include "engine/data/Json.h"

// Reads and writes described types. One BOOST_DESCRIBE_CLASS or BOOST_DESCRIBE_STRUCT line serves
// scene files, data assets and tables alike. A type that is written in its own way has a function
//   void ReadJson(const Json& json, T& value, FieldContext& context);
// beside it, and `void WriteJson(Json& json, const T& value);` if it is ever written.
namespace engine {

class DataError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Where a value stands, and what is around it.
class FieldContext {
 public:
  enum class Strictness { Table, Scene };  // tables ignore unknown keys, scenes report them
  explicit FieldContext(std::string place, Strictness strictness = Strictness::Table,
                        World* world = nullptr)
      : place(std::move(place)), strictness(strictness), world(world) {}
  virtual ~FieldContext() = default;

  // The base finds nothing; a context that can resolve paths overrides it.
  virtual Ref<SceneObject> FindObject(const std::string& path) const;
  // "Level 3: Soldiers/EnemyAkm: what" into the log.
  void Report(std::string_view what) const { Log::Error(place, ": ", what); }

  std::string place;
  Strictness strictness;
  // May be null, and then neither assets nor layer names can be read.
  World* world;
};

namespace detail {

template <class T>
constexpr bool kIsVector = false;
template <class T>
constexpr bool kIsVector<std::vector<T>> = true;
template <class T>
constexpr bool kIsArray = false;
template <class T, size_t N>
constexpr bool kIsArray<std::array<T, N>> = true;
template <class T>
constexpr bool kIsOptional = false;
template <class T>
constexpr bool kIsOptional<std::optional<T>> = true;
template <class T>
constexpr bool kIsMap = false;
// Only string keys match, as JSON objects have no others.
template <class T>
constexpr bool kIsMap<std::map<std::string, T>> = true;
template <class T>
constexpr bool kIsAsset = false;
template <class T>
constexpr bool kIsAsset<Asset<T>> = true;
template <class T>
constexpr bool kIsRef = false;
template <class T>
constexpr bool kIsRef<Ref<T>> = true;

Ref<Component> FindComponent(const std::string& path, const FieldContext& context,
                             const std::function<bool(Component&)>& fits);
std::string Nearest(std::string_view name, const std::vector<std::string_view>& known);
bool EqualIgnoringCase(std::string_view a, std::string_view b);
void WriteShortest(Json& json, float value);  // 0.1f as 0.1, and 2 without a point

}  // namespace detail

std::optional<Color> ParseColor(std::string_view text);  // "#rrggbb" or "#rrggbbaa"

void ReadJson(const Json& json, Vec2& value, FieldContext& context);
void ReadJson(const Json& json, Rect& value, FieldContext& context);
// [left, bottom, right, top], or one number for all sides.
void ReadJson(const Json& json, Margins& value, FieldContext& context);
void ReadJson(const Json& json, Color& value, FieldContext& context);
void ReadJson(const Json& json, LayerMask& value, FieldContext& context);
void ReadJson(const Json& json, Binding& value, FieldContext& context);
void ReadJson(const Json& json, Bindings& value, FieldContext& context);
inline void ReadJson(const Json& json, Json& value, FieldContext&) { value = json; }
void WriteJson(Json& json, const Vec2& value);

// Declared early because ReadValue and ReadFields call each other for nested records.
template <class T>
void ReadFields(const Json& json, T& target, FieldContext& context);
template <class T>
void WriteFields(Json& json, const T& source);

template <class T>
void ReadValue(const Json& json, T& value, FieldContext& context) {
  // This comes first, so a type's own reader wins over the branches below. It has to be declared
  // before ReadValue is first used with that type, or the type falls through to them.
  if constexpr (requires { ReadJson(json, value, context); }) {
    ReadJson(json, value, context);
  } else if constexpr (std::is_same_v<T, bool> || std::is_same_v<T, std::string>) {
    value = json.get<T>();
  } else if constexpr (std::is_arithmetic_v<T>) {
    // Without this check, true would be read as 1.
    if (!json.is_number()) throw DataError(Text("a number is needed, not ", json.dump()));
    value = json.get<T>();
  } else if constexpr (std::is_enum_v<T>) {
    T read{};
    if (json.is_number()) read = static_cast<T>(json.get<int>());
    // Described enumerators pass, given as number or name; for another number, enum_to_string
    // returns the null that it was handed as default.
    const bool isKnown =
        json.is_number() ? boost::describe::enum_to_string(read, nullptr) != nullptr
                         : boost::describe::enum_from_string(json.get<std::string>().c_str(), read);
    if (!isKnown) throw DataError(Text("there is no ", TypeName(typeid(T)), " ", json.dump()));
    value = read;
  } else if constexpr (detail::kIsVector<T>) {
    if (!json.is_array()) throw DataError("a list is needed");
    // The list replaces the entries that value had, defaults included.
    value.clear();
    value.reserve(json.size());
    for (const Json& entry : json) ReadValue(entry, value.emplace_back(), context);
  } else if constexpr (detail::kIsArray<T>) {
    // A shorter list is accepted and changes only the front: [5] read into 1, 2, 3 gives 5, 2, 3.
    if (!json.is_array() || json.size() > value.size())
      throw DataError(Text("a list of ", value.size(), " is needed"));
    for (size_t i = 0; i < json.size(); ++i) ReadValue(json[i], value[i], context);
  } else if constexpr (detail::kIsOptional<T>) {
    if (json.is_null()) return value.reset();
    // The content starts fresh, so fields that the JSON leaves out take their defaults and not
    // what stood there before.
    ReadValue(json, value.emplace(typename T::value_type{}), context);
  } else if constexpr (detail::kIsMap<T>) {
    // Unlike a list, this merges: keys that are not named keep their entries.
    for (const auto& [key, entry] : json.items()) ReadValue(entry, value[key], context);
  } else if constexpr (detail::kIsAsset<T>) {
    using Content = std::remove_const_t<typename T::element_type>;
    if (!context.world) throw DataError("content cannot be loaded here");
    value = context.world->resources.template Load<Content>(json.get<std::string>());
  } else if constexpr (detail::kIsRef<T>) {
    using Target = std::remove_reference_t<decltype(*value)>;
    if (json.is_null()) return void(value = nullptr);
    const std::string path = json.get<std::string>();
    if constexpr (std::is_same_v<Target, SceneObject>) {
      value = context.FindObject(path);
    } else {
      value = detail::FindComponent(path, context, [](Component& component) {
                return dynamic_cast<Target*>(&component) != nullptr;
              }).template As<Target>();
    }
    // A path that leads nowhere has already set value to null before this throws.
    if (!value)
      throw DataError(Text("there is no ", TypeName(typeid(Target)), " at \"", path, "\""));
  } else {
    ReadFields(json, value, context);
  }
}

// Picks a form by type as ReadValue does, but has no branch for assets and references. Enumerators
// become numbers, which ReadValue takes back if they are described.
template <class T>
void WriteValue(Json& json, const T& value) {
  if constexpr (requires { WriteJson(json, value); }) {
    WriteJson(json, value);
  } else if constexpr (std::is_enum_v<T>) {
    json = static_cast<int>(value);
  } else if constexpr (std::is_same_v<T, float>) {
    // This has to stand before the arithmetic branch, which would take a float too and store it
    // widened.
    detail::WriteShortest(json, value);
  } else if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string>) {
    json = value;
  } else if constexpr (detail::kIsVector<T> || detail::kIsArray<T>) {
    json = Json::array();
    for (const auto& entry : value) WriteValue(json.emplace_back(), entry);
  } else if constexpr (detail::kIsOptional<T>) {
    // An empty one leaves json untouched. The callers here pass in a null, so null is what stays,
    // and ReadValue turns it back into empty.
    if (value) WriteValue(json, *value);
  } else if constexpr (detail::kIsMap<T>) {
    json = Json::object();
    for (const auto& [key, entry] : value) WriteValue(json[key], entry);
  } else {
    WriteFields(json, value);
  }
}

struct Field {
  std::string_view name;
  // The owner must be of the type that FieldsOf made the list for, since the reader casts it back
  // without a check.
  void (*read)(void* owner, const Json& json, FieldContext& context);
};

namespace detail {

void ReadFields(const Json& json, void* target, const std::vector<Field>& fields,
                FieldContext& context);

}  // namespace detail

template <class T>
const std::vector<Field>& FieldsOf() {
  static const std::vector<Field> fields = [] {
    using namespace boost::describe;
    std::vector<Field> list;
    // Lists data members without functions, private and inherited ones included, as far as the
    // type describes them.
    boost::mp11::mp_for_each<describe_members<T, mod_any_access | mod_inherited>>([&](auto member) {
      using Member = decltype(member);
      list.push_back({Member::name, [](void* owner, const Json& json, FieldContext& context) {
                        ReadValue(json, static_cast<T*>(owner)->*Member::pointer, context);
                      }});
    });
    return list;
  }();
  return fields;
}

// Fields that the text does not name keep their values. A bad entry is reported and skipped.
template <class T>
void ReadFields(const Json& json, T& target, FieldContext& context) {
  detail::ReadFields(json, &target, FieldsOf<T>(), context);
}

// Leaves out what a new record has anyway.
template <class T>
void WriteFields(Json& json, const T& source) {
  using namespace boost::describe;
  json = Json::object();
  // Comparing with a fresh T as JSON needs no operator==. A ShakePreset whose seconds are 0.5 and
  // whose other fields are untouched is written with "seconds" alone, so changing a default in the
  // code also changes what records written earlier mean.
  const T fresh{};
  boost::mp11::mp_for_each<describe_members<T, mod_public | mod_inherited>>([&](auto member) {
    Json value, usual;
    WriteValue(value, source.*member.pointer);
    WriteValue(usual, fresh.*member.pointer);
    if (value != usual) json[member.name] = std::move(value);
  });
}

// A whole record from text, or a DataError that says what is wrong with the text.
template <class T>
T ReadRecord(std::string_view text, std::string place) {
  T record;
  FieldContext context(std::move(place));
  try {
    // In a described record, bad fields are reported by ReadFields and do not reach the catch;
    // text that is no JSON, or no object, does.
    ReadValue(Json::parse(text), record, context);
  } catch (const std::exception& failure) {
    // The place is taken from the context, as the parameter has been moved into it.
    throw DataError(Text(context.place, ": ", failure.what()));
  }
  return record;
}

}  // namespace engine
