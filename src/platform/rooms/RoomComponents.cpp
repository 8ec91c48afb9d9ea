/*
 * Registers the two networking components with the engine's catalogue in a single call.
 */
#include "platform/rooms/RoomComponents.h"

#include "engine/data/Catalogue.h"
#include "platform/rooms/NetworkFollower.h"

namespace platform {

void AddRoomComponents() { engine::Catalogue::Add<NetworkFollower, NetworkView>(); }

}  // namespace platform
