#pragma once

#include <string>

namespace engine {

// Hands a web, mail or store address to the desktop. Any other kind is refused, as it could start a
// program. False if it was refused or nothing could open it.
bool OpenLinkOutside(const std::string& address);

}  // namespace engine
