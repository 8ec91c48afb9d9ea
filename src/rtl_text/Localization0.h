#pragma once

#include <cstdint>
#include <nlohmann/json_fwd.hpp>
#include <string_view>

#include "core/Game.h"

namespace engine {
class FieldContext;
}

namespace game {

// Every text of the game by name; its number is its row in "tables/GUI/Localization.json".
enum class Localization0 : std::int32_t {
#define TEXT_ID(name, number) name = number,
#include "rtl_text/Localization0Ids.inc"
#undef TEXT_ID
};

constexpr int kTextCount = 0
#define TEXT_ID(name, number) +1
#include "rtl_text/Localization0Ids.inc"
#undef TEXT_ID
    ;

std::string_view NameOf(Localization0 id);  // empty for a number without a name
// Scenes and tables may name a text or give its number.
void ReadJson(const nlohmann::ordered_json& json, Localization0& id, FieldContext& context);

}  // namespace game
