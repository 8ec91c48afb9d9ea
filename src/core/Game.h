#pragma once

// Everything outside the engine lives in `game` and uses the engine's names as its own.
namespace engine {}
namespace game {
using namespace engine;
}
