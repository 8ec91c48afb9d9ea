#pragma once

#include <type_traits>
#include <utility>

#include "core/persistence/EncipheredPreference.h"
#include "core/persistence/ProfileText.h"
#include "engine/Text.h"

namespace game {

// One saved value. It is read once, at construction, and written through whenever it changes. The
// first construction ever writes the default. A damaged value reads as the default; a damaged text
// as absent.
template <class T>
class BaseProfileDataType {
 public:
  BaseProfileDataType(std::string_view tag, T defaultValue)
      : preference_(tag), data_(std::move(defaultValue)) {
    preference_.Exists() ? getFromPlayerPrefs(tag) : saveToPlayerPrefs();
  }
  BaseProfileDataType(const BaseProfileDataType&) = delete;

  const T& Data() const { return data_; }
  operator const T&() const { return data_; }

  void setValue(T value) {
    if (!IsSame(value)) save(std::move(value));
  }
  // Writes even what is in memory already.
  void save(T value) {
    data_ = std::move(value);
    saveToPlayerPrefs();
  }
  bool isHasValue() const { return preference_.Exists(); }
  std::string ToString() const;  // of what is in memory; an absent text is empty

 private:
  static constexpr bool kIsString = std::is_same_v<T, std::optional<std::string>>;

  bool IsSame(const T& value) const {
    constexpr float kSamePlace = 1e-10f;  // squared distance
    if constexpr (std::is_same_v<T, Vec2>) {
      return (value - data_).SquaredLength() < kSamePlace;
    } else {
      return value == data_;
    }
  }
  void getFromPlayerPrefs(std::string_view tag);
  void saveToPlayerPrefs();

  EncipheredPreference preference_;
  T data_;
};

using IntProfileData = BaseProfileDataType<std::int32_t>;
using LongProfileData = BaseProfileDataType<std::int64_t>;
using FloatProfileData = BaseProfileDataType<float>;
using DoubleProfileData = BaseProfileDataType<double>;
using BoolProfileData = BaseProfileDataType<bool>;
using StringProfileData = BaseProfileDataType<std::optional<std::string>>;
using DateTimeProfileData = BaseProfileDataType<LocalTime>;
using Vector2ProfileData = BaseProfileDataType<Vec2>;
using Vector3ProfileData = BaseProfileDataType<std::array<float, 3>>;
using Vector4ProfileData = BaseProfileDataType<std::array<float, 4>>;
using QuaternionProfileData = Vector4ProfileData;
using RectProfileData = Vector4ProfileData;  // x, y, width, height

extern template class BaseProfileDataType<std::int32_t>;
extern template class BaseProfileDataType<std::int64_t>;
extern template class BaseProfileDataType<float>;
extern template class BaseProfileDataType<double>;
extern template class BaseProfileDataType<bool>;
extern template class BaseProfileDataType<std::optional<std::string>>;
extern template class BaseProfileDataType<LocalTime>;
extern template class BaseProfileDataType<Vec2>;
extern template class BaseProfileDataType<std::array<float, 3>>;
extern template class BaseProfileDataType<std::array<float, 4>>;

}  // namespace game
