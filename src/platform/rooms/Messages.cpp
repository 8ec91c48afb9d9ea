/*
 * Turns messages into bytes and back by walking their types at compile time. `Write` and `Read`
 * choose a branch by type and must mirror each other, since neither names nor types of members are
 * sent. Both ends therefore need the same members and variant kinds in the same order. `Encode`
 * and `Decode` start the walk at the outermost variant, and `Decode` turns any `BadMessage` into
 * an empty result.
 */
#include "platform/rooms/Messages.h"

#include <boost/describe.hpp>
#include <boost/mp11.hpp>

#include "platform/rooms/Wire.h"

namespace platform::message {
namespace {

template <class T>
concept Variant = requires {
  std::variant_size<T>::value;
};
template <class T>
concept Record = boost::describe::has_describe_members<T>::value;

template <class T, class Visit>
void ForEachMember(T& record, const Visit& visit) {
  using namespace boost::describe;
  // Members are visited in the order of their description, which is thus their order in the bytes.
  // `const` is taken off because descriptions belong to the plain type.
  boost::mp11::mp_for_each<describe_members<std::remove_const_t<T>, mod_public>>(
      [&](auto member) { visit(record.*member.pointer); });
}

template <class T>
void Write(WireWriter& out, const T& value) {
  if constexpr (std::is_same_v<T, std::monostate>) {
  } else if constexpr (std::is_same_v<T, std::int32_t>) {
    // Negative numbers pass as unsigned ones: -1 becomes 4294967295, and `Read` casts it back.
    out.Packed(static_cast<std::uint32_t>(value));
  } else if constexpr (std::is_integral_v<T>) {
    // Takes the other integers, `bool` and enumerations' plain bytes aside from `int32_t`, which
    // must be tested first; a wider type would lose its upper bits here.
    out.Byte(value);
  } else if constexpr (std::is_floating_point_v<T>) {
    out.Real(value);
  } else if constexpr (std::is_same_v<T, std::string>) {
    out.Text(value);
  } else if constexpr (std::is_same_v<T, Bytes>) {
    out.Run(value);
  } else if constexpr (Variant<T>) {
    // The index tells the reader which kind follows, so moving a kind within the variant changes
    // the format.
    out.Byte(static_cast<std::uint8_t>(value.index()));
    std::visit([&](const auto& held) { Write(out, held); }, value);
  } else if constexpr (Record<T>) {
    ForEachMember(value, [&](const auto& member) { Write(out, member); });
  } else if constexpr (std::is_same_v<T, Properties::value_type>) {
    Write(out, value.first);
    Write(out, value.second);
  } else {
    out.Packed(value.size());
    for (const auto& entry : value) Write(out, entry);
  }
}

template <class T>
void Read(WireReader& in, T& value) {
  if constexpr (std::is_same_v<T, std::monostate>) {
  } else if constexpr (std::is_same_v<T, std::int32_t>) {
    value = static_cast<std::int32_t>(in.Packed(UINT32_MAX));
  } else if constexpr (std::is_integral_v<T>) {
    value = static_cast<T>(in.Byte());
  } else if constexpr (std::is_same_v<T, float>) {
    value = in.Float();
  } else if constexpr (std::is_same_v<T, double>) {
    value = in.Double();
  } else if constexpr (std::is_same_v<T, std::string>) {
    value = in.Text();
  } else if constexpr (std::is_same_v<T, Bytes>) {
    const auto run = in.Run();
    value.assign(run.begin(), run.end());
  } else if constexpr (Variant<T>) {
    constexpr size_t kKinds = std::variant_size_v<T>;
    // `mp_with_index` needs an index below `kKinds`, hence the limit: 2 for three kinds. `emplace`
    // makes that kind the current one before its content is read into it.
    boost::mp11::mp_with_index<kKinds>(
        in.Packed(kKinds - 1), [&](auto kind) { Read(in, value.template emplace<kind>()); });
  } else if constexpr (Record<T>) {
    ForEachMember(value, [&](auto& member) { Read(in, member); });
  } else if constexpr (std::is_same_v<T, Properties>) {
    // The key is read first, to find the entry that the value is read into; a repeated key reads
    // into the same entry again.
    for (size_t left = in.Count(); left > 0; --left) Read(in, value[in.Text()]);
  } else {
    for (size_t left = in.Count(); left > 0; --left) Read(in, value.emplace_back());
  }
}

}  // namespace

Bytes Encode(const Any& message) {
  constexpr size_t kUsualSize = 64;
  WireWriter out;
  out.bytes.reserve(kUsualSize);
  Write(out, message);
  // A member of a local is not moved by a plain `return`, so without `std::move` the bytes would
  // be copied.
  return std::move(out.bytes);
}

std::optional<Any> Decode(std::span<const std::uint8_t> bytes) {
  try {
    WireReader in(bytes);
    Any message;
    Read(in, message);
    // Bytes left over after a complete message make it invalid as well.
    if (in.rest().empty()) return message;
  } catch (const BadMessage&) {
  }
  return std::nullopt;
}

}  // namespace platform::message
