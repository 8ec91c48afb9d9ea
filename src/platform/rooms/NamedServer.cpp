/*
 * Picks the room server's address: one already set on `Rooms` wins, then the entry in the settings
 * file, and failing both it is empty.
 */
#include "platform/rooms/NamedServer.h"

#include <stdexcept>

#include "engine/data/Json.h"
#include "platform/rooms/Rooms.h"

namespace platform {

using namespace engine;

std::string NamedServer() {
  if (!Rooms::address.empty()) return Rooms::address;
  const FileStore& content = *World::Current().services.content;
  const std::string settings = content.Read("settings/rooms.json").value_or("{}");
  const Json entries = Json::parse(settings, nullptr, /*allow_exceptions=*/false);
  // Malformed text does not throw above but parses to a discarded value, which is no object
  // either.
  if (!entries.is_object()) throw std::runtime_error("settings/rooms.json is damaged");
  return entries.value("address", "");
}

}  // namespace platform
