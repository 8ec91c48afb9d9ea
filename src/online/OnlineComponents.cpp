#include "online/OnlineComponents.h"

#include "engine/data/Catalogue.h"
#include "online/backend/PlayfabManager.h"
#include "online/backend/RemoteConfigFirebase.h"

namespace game {

void AddOnlineComponents() { Catalogue::Add<PlayfabManager, RemoteConfigFirebase>(); }

}  // namespace game
