#pragma once

#include <string_view>

#include "core/persistence/BaseProfileDataType.h"
#include "engine/data/Json.h"

namespace game {

// A saved tree of any shape. A damaged one reads as null, and null is never written.
class CustomProfileData {
 public:
  CustomProfileData(std::string_view tag, const Json& defaultValue)
      : text_(tag, TextOf(defaultValue)) {}

  Json Data() const {
    const Json tree = Json::parse(text_.Data().value_or(""), nullptr, /*allow_exceptions=*/false);
    return tree.is_discarded() ? Json() : tree;
  }
  void setValue(const Json& value) { text_.setValue(TextOf(value)); }

 private:
  static std::optional<std::string> TextOf(const Json& value) {
    return value.is_null() ? std::nullopt : std::optional(value.dump());
  }

  StringProfileData text_;
};

}  // namespace game
