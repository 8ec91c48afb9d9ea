/*
 * Registers the advert components with the `Catalogue`, among them the placard from the platform
 * layer.
 */
#include "online/adverts/AdvertComponents.h"

#include "engine/data/Catalogue.h"
#include "online/adverts/AdiveryManager.h"
#include "online/adverts/AdiveryManagerSetup.h"
#include "platform/adverts/AdvertPlacard.h"

namespace game {

void AddAdvertComponents() {
  Catalogue::Add<AdiveryManager, AdiveryManagerSetup, platform::AdvertPlacard>();
}

}  // namespace game
