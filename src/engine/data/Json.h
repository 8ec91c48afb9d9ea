#pragma once

// Slow to compile: only .cpp files and the headers of this folder include it.
#include <nlohmann/json.hpp>

namespace engine {

using Json = nlohmann::ordered_json;

}  // namespace engine
