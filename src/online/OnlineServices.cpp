/*
 * Keeps one holder of the online services across scenes, made on first use. Settings are read at
 * creation because AtStart passes them on to attribution.
 */
#include "online/OnlineServices.h"

#include "core/data/ReadAsset.h"

namespace game {

OnlineServices& OnlineServices::Instance() {
  static Ref<OnlineServices> instance;
  return FindOrCreate(instance, "OnlineServices");
}

void OnlineServices::AtCreation() {
  object().OutliveScenes();
  object().RunWhileHeld(true);
  // If nothing can be read, the settings keep their defaults.
  if (const auto read = ReadAsset<OnlineSettings>(world(), "settings/online.json"))
    settings = *read;
}

void OnlineServices::AtStart() {
  attribution->Start(settings.attributionKey, settings.attributionAppId, /*collectsImei=*/false);
  attribution->ReportLaunch();
}

}  // namespace game
