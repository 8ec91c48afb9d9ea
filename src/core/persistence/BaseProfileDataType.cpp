/*
 * Moves a saved value between memory and its enciphered preference, by way of text. Optional
 * strings pass as they are, while the other types go through ProfileText and ParseProfileText.
 */
#include "core/persistence/BaseProfileDataType.h"

namespace game {

template <class T>
void BaseProfileDataType<T>::getFromPlayerPrefs(std::string_view tag) {
  std::optional<std::string> text = preference_.Read(tag);
  if constexpr (kIsString) {
    data_ = std::move(text);
  } else if (text) {
    // data_ still holds the default here, so text that cannot be parsed leaves it in place.
    data_ = ParseProfileText<T>(*text).value_or(data_);
  }
}

template <class T>
std::string BaseProfileDataType<T>::ToString() const {
  if constexpr (kIsString) {
    return data_.value_or("");
  } else {
    return ProfileText(data_);
  }
}

template <class T>
void BaseProfileDataType<T>::saveToPlayerPrefs() {
  if constexpr (kIsString) {
    // An absent string has no text to store, so the preference is left untouched.
    if (data_) preference_.Write(*data_);
  } else {
    preference_.Write(ProfileText(data_));
  }
}

// The member bodies are in this file, so a new type needs a line here, besides its extern twin in
// the header, or it does not link.
template class BaseProfileDataType<std::int32_t>;
template class BaseProfileDataType<std::int64_t>;
template class BaseProfileDataType<float>;
template class BaseProfileDataType<double>;
template class BaseProfileDataType<bool>;
template class BaseProfileDataType<std::optional<std::string>>;
template class BaseProfileDataType<LocalTime>;
template class BaseProfileDataType<Vec2>;
template class BaseProfileDataType<std::array<float, 3>>;
template class BaseProfileDataType<std::array<float, 4>>;

}  // namespace game
