#pragma once

namespace platform {

void AddRoomComponents();

}  // namespace platform
