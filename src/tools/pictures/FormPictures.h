#pragma once

#include <functional>
#include <string_view>

#include "tools/Session.h"
#include "tools/pictures/Album.h"

namespace game {

// Adds pictures such as "Campaign-fa-1280.png": in each language, on three screens.
// For each, `prepare` gets a new session, with the language chosen and the menus' tutorials done,
// starts a scene and clicks its way to what is to be seen. What `FaultsOfTexts` finds is a fault.
void AddForm(Album& album, std::string_view name, const std::function<void(Session&)>& prepare);

}  // namespace game
