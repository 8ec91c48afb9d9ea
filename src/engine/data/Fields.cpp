/*
 * Holds the readers that need no template: the loop over an object's keys, the look-up of
 * components, and the forms of vectors, colours, layers and bindings. ReadFields matches each key
 * to a Field and catches what its reader throws, so the remaining fields are still read. The
 * single readers throw on bad input and leave the reporting to their caller.
 */
#include "engine/data/Fields.h"

#include <algorithm>
#include <cctype>
#include <charconv>
#include <numeric>

#include "engine/World.h"
#include "engine/data/Catalogue.h"
#include "engine/data/NamedCall.h"
#include "engine/data/NowRead.h"

namespace engine {
namespace {

// Counts the insertions, removals and replacements that turn a into b. One row is enough: it holds
// the distances to each start of b, and diagonal keeps the older value that the last step
// overwrote. "helth" and "health" are 1 apart.
int EditDistance(std::string_view a, std::string_view b) {
  std::vector<int> row(b.size() + 1);
  std::iota(row.begin(), row.end(), 0);
  for (size_t i = 0; i < a.size(); ++i) {
    int diagonal = std::exchange(row[0], static_cast<int>(i) + 1);
    for (size_t j = 0; j < b.size(); ++j)
      diagonal = std::exchange(row[j + 1],
                               std::min({diagonal + (a[i] != b[j]), row[j] + 1, row[j + 1] + 1}));
  }
  return row.back();
}

}  // namespace

Ref<SceneObject> FieldContext::FindObject(const std::string&) const { return nullptr; }

namespace detail {

bool EqualIgnoringCase(std::string_view a, std::string_view b) {
  return std::equal(a.begin(), a.end(), b.begin(), b.end(), [](unsigned char x, unsigned char y) {
    return std::tolower(x) == std::tolower(y);
  });
}

// A float stored directly would widen to a double and show 0.1f as 0.10000000149; its shortest
// text, parsed again, does not.
void WriteShortest(Json& json, float value) { json = Json::parse(Text(value)); }

// " (health?)" when a known name is close, else nothing.
std::string Nearest(std::string_view name, const std::vector<std::string_view>& known) {
  constexpr int kClose = 3;
  const auto nearest =
      std::min_element(known.begin(), known.end(), [name](std::string_view a, std::string_view b) {
        return EditDistance(name, a) < EditDistance(name, b);
      });
  // The end comes back when there are no known names, so it is tested before it is read.
  if (nearest == known.end() || EditDistance(name, *nearest) > kClose) return "";
  return Text(" (", *nearest, "?)");
}

void ReadFields(const Json& json, void* target, const std::vector<Field>& fields,
                FieldContext& context) {
  if (!json.is_object()) throw DataError(Text("fields are needed, not ", json.dump()));
  for (const auto& [key, value] : json.items()) {
    const auto field = std::find_if(fields.begin(), fields.end(), [&key = key](const Field& f) {
      return EqualIgnoringCase(f.name, key);
    });
    if (field != fields.end()) {
      try {
        field->read(target, value, context);
      } catch (const std::exception& failure) {
        context.Report(Text(key, ": ", failure.what()));
        ++NowRead::mistakes;
      }
    } else if (context.strictness == FieldContext::Strictness::Scene) {
      std::vector<std::string_view> known;
      for (const Field& f : fields) known.push_back(f.name);
      context.Report(Text("unknown field \"", key, "\"", Nearest(key, known)));
      ++NowRead::mistakes;
    }
  }
}

Ref<Component> FindComponent(const std::string& path, const FieldContext& context,
                             const std::function<bool(Component&)>& fits) {
  const Ref<SceneObject> object = context.FindObject(path);
  if (!object) return nullptr;
  // The first component that fits is taken, in the object's own order.
  for (const auto& component : object->components())
    if (fits(*component)) return component.get();
  return nullptr;
}

}  // namespace detail

void ReadJson(const Json& json, Vec2& value, FieldContext&) {
  if (!json.is_array() || json.size() != 2) throw DataError("a pair of numbers is needed");
  // Both numbers are read before the assignment, so a wrong one leaves value as it was.
  value = {json[0].get<float>(), json[1].get<float>()};
}

void WriteJson(Json& json, const Vec2& value) { json = {value.x, value.y}; }

void ReadJson(const Json& json, Rect& value, FieldContext&) {
  if (!json.is_array() || json.size() != 4) throw DataError("left, bottom, right, top are needed");
  value = {{json[0].get<float>(), json[1].get<float>()},
           {json[2].get<float>(), json[3].get<float>()}};
}

void ReadJson(const Json& json, Margins& value, FieldContext& context) {
  if (json.is_number()) {
    const float width = json.get<float>();
    value = {width, width, width, width};
    return;
  }
  Rect sides;
  ReadJson(json, sides, context);
  value = {sides.min.x, sides.min.y, sides.max.x, sides.max.y};
}

std::optional<Color> ParseColor(std::string_view text) {
  std::uint32_t bits = 0;
  if ((text.size() != 7 && text.size() != 9) || text[0] != '#') return std::nullopt;
  const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), bits, 16);
  // from_chars stops at the first character that is no hex digit, so "#ff88zz" ends early and is
  // refused.
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  // A missing alpha becomes full: #ff8800 turns into ff8800ff, which gives red 1, green 136 / 255,
  // blue 0 and alpha 1.
  if (text.size() == 7) bits = bits << 8 | 0xff;
  const auto channel = [bits](int shift) {
    return static_cast<float>(bits >> shift & 0xff) / 255.0f;
  };
  return Color{channel(24), channel(16), channel(8), channel(0)};
}

void ReadJson(const Json& json, Color& value, FieldContext&) {
  const std::string text = json.get<std::string>();
  const std::optional<Color> color = ParseColor(text);
  if (!color) throw DataError(Text("a colour like #ff8800 is needed, not ", text));
  value = *color;
}

void ReadJson(const Json& json, LayerMask& value, FieldContext& context) {
  if (json == "All") {
    value = LayerMask::All();
    return;
  }
  // Starting from nothing, the named layers replace the old mask. Layer 3 adds the bit 1 << 3,
  // which is 8.
  value = {};
  for (const Json& name : json) {
    const int layer = context.world ? context.world->layers.Find(name.get<std::string>()) : -1;
    if (layer < 0) throw DataError(Text("there is no layer ", name.dump()));
    value.bits |= 1u << layer;
  }
}

void ReadJson(const Json& json, Binding& value, FieldContext& context) {
  const std::string call = json.at("call");
  // Without a dot, both halves below are the whole text, since npos + 1 wraps to 0, and the
  // look-up ends in the error.
  const size_t dot = call.find('.');
  const ComponentClass* kind = Catalogue::Find(call.substr(0, dot));
  const Operation* operation = kind ? kind->FindOperation(call.substr(dot + 1)) : nullptr;
  if (!operation) throw DataError(Text("there is no operation ", call));
  const std::string path = json.at("to");
  const Ref<Component> target = detail::FindComponent(
      path, context, [kind](Component& component) { return kind->IsInstance(component); });
  // The target is looked up now and not when the event comes, so its object must be findable while
  // the binding is read.
  if (!target) throw DataError(Text("there is no ", kind->type->name, " at \"", path, "\""));
  // A missing "with" is bound as null, which is how ArgumentOf knows to take the event's value.
  value.call =
      NamedCall{call, operation->bind(target, json.contains("with") ? json["with"] : Json())};
}

void ReadJson(const Json& json, Bindings& value, FieldContext& context) {
  // A list replaces the calls, as reading a vector clears it first; a single binding is added to
  // them.
  if (json.is_array()) return ReadValue(json, value.calls, context);
  ReadValue(json, value.calls.emplace_back(), context);
}

}  // namespace engine
