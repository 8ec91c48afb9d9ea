#include "online/OnlineComponents.h"

#include "engine/data/Catalogue.h"
#include "online/PlayfabManager.h"
#include "online/RemoteConfigFirebase.h"

namespace game {

void AddOnlineComponents() { Catalogue::Add<PlayfabManager, RemoteConfigFirebase>(); }

}  // namespace game
