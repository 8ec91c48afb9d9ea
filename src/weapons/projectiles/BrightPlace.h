#pragma once

namespace game {

// Whether this fight has a bright sky or snow behind it, where added light does not show.
bool IsPlaceBright();

}  // namespace game
