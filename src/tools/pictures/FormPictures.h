#pragma once

#include <filesystem>
#include <functional>
#include <string_view>

#include "tools/Session.h"

namespace game {

// Takes pictures such as "Campaign-fa-1280.png": in each language, on three screens.
// For each, `prepare` gets a new session, with the language chosen and the menus' tutorials done,
// starts a scene and clicks its way to what is to be seen. What `FaultsOfTexts` finds is logged and
// fails the run. With `only`, just those are taken whose file name holds that word.
void ShootForm(const std::filesystem::path& folder, std::string_view only, std::string_view name,
               const std::function<void(Session&)>& prepare);

}  // namespace game
